namespace Velduran.Tests;

public sealed class ProgressTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void What_a_guest_earns_spends_and_wins_is_there_after_a_restart()
    {
        DBGameData guest = OfflineMgr.InitData("");
        Assert.Equal((500, 150, 1), (guest.gold, guest.ruby, guest.level));

        DBHelper.IncreaseGold(guest, 1000, "battle");
        DBHelper.DecreaseGold(guest, 300, "upgrade");
        DBHelper.DecreaseRuby(guest, 50, "summon");
        guest.data!.SetSkillLevel("firering", 3);
        UserData.SetDataInt("best_world", 2);
        DBHelper.SaveBaseReward(new() { equipments = [new() { uid = "sword", e_name_code = "old_sword_1" }] });
        session.Restart();

        DBGameData found = DBHelper.GetGameData()!;
        Assert.Equal((1200, 100, 1500), (found.gold, found.ruby, found.total_gold));
        Assert.Equal(3, found.data!.GetSkillLevel("firering", true));
        Assert.Equal(2, UserData.GetBestWorld());
        Assert.Equal("old_sword_1", DBHelper.GetItemById<DBPlayerEquipmentItem>("sword")!.e_name_code);
        Assert.Equal("Knight", Assert.Single(DBHelper.GetList<DBPlayerHero>()).hero_name_code);
        Assert.Equal("Guest", DBHelper.GetPlayer()!.username);
    }

    [Theory]
    [InlineData("the record's text is damaged")]
    [InlineData("the file is gone")]
    [InlineData("the settings are gone")]
    public void Damage_costs_no_player_the_progress(string damage)
    {
        DBHelper.IncreaseRuby(OfflineMgr.InitData(""), 850, "shop");
        session.Restart(damage switch
        {
            "the file is gone" => () => File.Delete(Path.Combine(session.Folder, DBService.DB_FILE_NAME)),
            "the settings are gone" => () => File.Delete(Path.Combine(session.Folder, "preferences.json")),
            _ => () => Change("update DBGameData set db_data = '{broken'"),
        });

        Assert.Equal(1000, DBHelper.GetGameData()!.ruby);
        Assert.Single(DBHelper.GetList<DBPlayerHero>());
    }

    void Change(string sql)
    {
        using var database = new Database(Path.Combine(session.Folder, DBService.DB_FILE_NAME));
        database.Run(sql);
    }
}
