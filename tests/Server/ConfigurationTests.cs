/*
 * Checks which balance tables from a server replace those of the game, and when. The tests write
 * configuration.json into the server folder of a temporary session, let
 * APIHelper.UpdateGameVersion fetch it and read tables and versions back through DBHelper. Several
 * restart the session in between, since a table can be stored now and come into use at the next
 * start. The constructor writes NewBalance first; a test that needs other content overwrites it
 * before asking.
 */
namespace Velduran.Tests;

public sealed class ConfigurationTests : IDisposable
{
    /// <summary>
    /// Hero and skill stand at version 1 beforehand, so both are newer here. The skill row has a
    /// word where its id belongs, and for that the table must be refused despite its version 3.
    /// </summary>
    const string NewBalance = """
        {"research": {"version": 2, "rows": []},
         "hero": {"version": 2, "rows": [{"id": 1, "hero_name_code": "Knight", "rarity": 9}, {"id": 2, "hero_name_code": "Ninja"}]},
         "weapon": {"version": 1, "rows": []},
         "common": {"version": 2, "rows": [{"id": 1, "name": "base_gold_drop", "value": "3"}]},
         "skill": {"version": 3, "rows": [{"id": "many"}]}}
        """;

    readonly TemporarySession session = new();

    public ConfigurationTests()
    {
        Directory.CreateDirectory(Path.Combine(session.Folder, "server"));
        File.WriteAllText(Path.Combine(session.Folder, "server", "configuration.json"), NewBalance);
    }

    public void Dispose() => session.Dispose();

    static int Version(string name) => DBHelper.GetList<DBConfigVersion>().Single(table => table.name == name).version;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Tables_that_changed_are_taken_whole_and_a_running_game_keeps_its_own(bool hasBegun)
    {
        int skills = DBHelper.GetList<DBSkill>().Count, heroes = DBHelper.GetList<DBHeroConfig>().Count;
        Assert.Equal(1, GameUtils.CalcBaseGoldValue());
        Assert.True(APIHelper.UpdateGameVersion(() => hasBegun).Result());
        // In a running game the old hero count and the gold value 1 remain; otherwise 2 heroes and
        // the value 3 hold at once. After the restart both cases must agree.
        Assert.Equal(hasBegun ? (heroes, 1) : (2, 3), (DBHelper.GetList<DBHeroConfig>().Count, GameUtils.CalcBaseGoldValue()));
        session.Restart();

        Assert.Equal([("Knight", 9), ("Ninja", 0)], DBHelper.GetList<DBHeroConfig>().Select(hero => (hero.hero_name_code, hero.rarity)));
        Assert.Empty(DBHelper.GetList<DBResearch>());
        Assert.Equal((2, 2), (Version("hero"), Version("research")));
        Assert.Equal((skills, 1), (DBHelper.GetList<DBSkill>().Count, Version("skill")));
    }

    [Theory]
    [InlineData("hero"), InlineData("chapter"), InlineData("enemy"), InlineData("common")]
    public void An_empty_table_is_not_taken_where_nobody_could_play_without(string table)
    {
        // The blank between the last braces is needed: after two dollar signs, two closing braces
        // side by side cannot stand as plain text.
        File.WriteAllText(Path.Combine(session.Folder, "server", "configuration.json"), $$"""{"{{table}}": {"version": 2, "rows": []} }""");
        Assert.True(APIHelper.UpdateGameVersion().Result());
        session.Restart();
        Assert.Equal(1, Version(table));
        int[] rows = [DBHelper.GetList<DBHeroConfig>().Count, DBHelper.GetList<DBChapter>().Count, DBHelper.GetList<DBEnemy>().Count, DBHelper.GetList<DBGameConfig>().Count];
        Assert.DoesNotContain(0, rows);
    }

    [Fact]
    public void A_server_can_send_every_table()
    {
        Type[] neverSent = [typeof(DBMissionConfig), typeof(DBLeaderBoardUser), typeof(DBPatrol)];
        // Except keeps the order of ConfigurationTables.All, so neverSent has to name its types in
        // that order.
        Assert.Equal(neverSent, ConfigurationTables.All.Except(typeof(UpdateData).GetFields().Select(static table => table.FieldType.GetGenericArguments()[0])));
    }

    [Fact]
    public void Versions_are_told_apart_by_their_names()
    {
        DBHelper.ReplaceItems<DBConfigVersion>([new("hero", 2), new("pet", 3)]);
        Assert.Equal((2, 3), (Version("hero"), Version("pet")));
    }

    [Fact]
    public void Without_a_reply_everything_stays()
    {
        using var server = new LoopbackServer { Instead = _ => (200, """{"success":1}""") };
        Assert.False(APIHelper.UpdateGameVersion().Result());
        Assert.Equal(1, Version("hero"));
    }
}
