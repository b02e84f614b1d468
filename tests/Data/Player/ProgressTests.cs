/*
 * Checks that a player's progress outlives restarts, damaged files, a locked database, a full disk
 * and a second running game. Most tests make a guest with OfflineMgr.InitData, change it through
 * DBHelper and call session.Restart, optionally with an action that harms the files between the
 * two games. What is then read through DBHelper comes from storage, so records fetched before the
 * restart belong to the earlier game. Changes are stored by PersitGameData or by the restart
 * itself.
 */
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
        // Equipment is kept as a row of its own and not inside the player's record, so it is
        // looked up separately after the restart.
        DBHelper.SaveBaseReward(new() { equipments = [new() { uid = "sword", e_name_code = "old_sword_1" }] });
        session.Restart();

        DBGameData found = DBHelper.GetGameData()!;
        // 500 + 1000 - 300 = 1200 gold and 150 - 50 = 100 ruby. The total still includes the 300
        // that were spent: 1200 + 300 = 1500.
        Assert.Equal((1200, 100, 1500), (found.gold, found.ruby, found.total_gold));
        Assert.Equal(3, found.data!.GetSkillLevel("firering", true));
        Assert.Equal(2, UserData.GetBestWorld());
        Assert.Equal("old_sword_1", DBHelper.GetItemById<DBPlayerEquipmentItem>("sword")!.e_name_code);
        Assert.Equal("Knight", Assert.Single(DBHelper.GetList<DBPlayerHero>()).hero_name_code);
        Assert.Equal("Guest", DBHelper.GetPlayer()!.username);
    }

    [Theory]
    [InlineData("the record's text is damaged")]
    [InlineData("the record's text is empty")]
    [InlineData("a letter has an impossible date")]
    [InlineData("the file is gone")]
    [InlineData("the settings are gone")]
    [InlineData("the file is empty")]
    [InlineData("the settings name somebody else")]
    public void Damage_costs_no_player_the_progress(string damage)
    {
        DBHelper.IncreaseRuby(OfflineMgr.InitData(""), 850, "shop");
        DBHelper.AddNewItem(new DBMail { id = 7 });
        // The last arm also takes any text without an arm of its own, so a new case needs both its
        // InlineData and its arm here, or it would only repeat the damaged text.
        session.Restart(damage switch
        {
            "the file is gone" => () => File.Delete(Path.Combine(session.Folder, DBService.DB_FILE_NAME)),
            "the settings are gone" => () => File.Delete(Path.Combine(session.Folder, "preferences.json")),
            "the file is empty" => () => File.WriteAllBytes(Path.Combine(session.Folder, DBService.DB_FILE_NAME), []),
            "the settings name somebody else" => () =>
                File.WriteAllText(Path.Combine(session.Folder, "preferences.json"), """{"game_player_id": "stranger"}"""),
            "the record's text is empty" => () => session.Change("update DBGameData set db_data = null"),
            "a letter has an impossible date" => () => session.Change($"update DBMail set expire_time = {long.MaxValue}"),
            _ => () => session.Change("update DBGameData set db_data = '{broken'"),
        });

        // The start of 150 and the 850 added make 1000, so a freshly made guest could not pass for
        // the old one.
        Assert.Equal(1000, DBHelper.GetGameData()!.ruby);
        Assert.NotNull(DBHelper.GetGameData()!.data);
        Assert.Single(DBHelper.GetList<DBPlayerHero>());
        Assert.Single(DBHelper.GetList<DBMail>());
    }

    /// <summary>Whoever also had a good copy that could not be read was asked to try again, for ever.</summary>
    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_no_copy_has_whole_costs_only_the_values_that_cannot_be_read(bool hasCopy)
    {
        DBHelper.IncreaseRuby(OfflineMgr.InitData(""), 850, "shop");
        DBHelper.AddNewItem(new DBMail { id = 7, title = "Hello" });
        session.Restart(() =>
        {
            // long.MaxValue is more than the ticks that a DateTime can hold, so this one column
            // cannot be read back while the rest of the row can.
            session.Change($"update DBMail set expire_time = {long.MaxValue}");
            string save = Path.Combine(session.Folder, DBService.DB_FILE_NAME);
            // With a copy, the damaged file takes the place of the good one, so both have the same
            // flaw; without it there is nothing to fall back on. Both ways must end alike.
            if (hasCopy) File.Copy(save, session.GoodCopy, overwrite: true);
            else File.Delete(session.GoodCopy);
        });

        DBMail letter = Assert.Single(DBHelper.GetList<DBMail>());
        // Only the impossible date is given up, for the default of a new DBMail. The title in the
        // same row and the ruby are kept.
        Assert.Equal((1000, "Hello", new DBMail().expire_time), (DBHelper.GetGameData()!.ruby, letter.title, letter.expire_time));
        // The damaged files are set aside under this name. The same count after one more restart
        // shows that the save was mended and is not treated as damaged again.
        int kept = Directory.GetFiles(session.Folder, "*.damaged-*").Length;
        Assert.True(kept > 0);
        session.Restart();
        Assert.Equal((1000, kept), (DBHelper.GetGameData()!.ruby, Directory.GetFiles(session.Folder, "*.damaged-*").Length));
    }

    [Fact]
    public void A_copy_that_cannot_be_renewed_never_keeps_the_progress_from_being_saved()
    {
        DBGameData guest = OfflineMgr.InitData("");
        DBHelper.AddNewItem(new DBMail { id = 7 });
        DBHelper.PersitGameData();
        // Harms the file while the game is running and after a save, so the flaw is met when the
        // copy is renewed and not when loading.
        session.Change($"update DBMail set expire_time = {long.MaxValue}");
        DBHelper.IncreaseRuby(guest, 850, "shop");
        // Taken before the restart, because GameSession.Current belongs to the next game
        // afterwards.
        SavedProgress progress = GameSession.Current.Progress;
        session.Restart();

        // The ruby is read from the table itself, which shows that it was stored and not merely
        // remembered.
        Assert.Equal((1000, "Your progress is saved."), (session.Number("select ruby from DBGameData"), $"{progress}"));
    }

    [Fact]
    public void What_happens_while_another_program_writes_to_the_file_is_saved_when_it_lets_go()
    {
        DBGameData guest = OfflineMgr.InitData("");
        DBHelper.PersitGameData();
        using var other = new Database(Path.Combine(session.Folder, DBService.DB_FILE_NAME));
        // From here on the other connection blocks writing, so the save below has to fail and must
        // report it. The changes stay in memory until a later save succeeds.
        other.HoldBack();
        DBHelper.DecreaseRuby(guest, 100, "summon");
        DBHelper.SaveBaseReward(new() { gloves = [new() { uid = "bought" }] });
        DBHelper.PersitGameData();
        Assert.True(GameSession.Current.Progress.HasFailed);

        // Lets go only after the restart has begun, so the closing game has to keep trying for at
        // least that long.
        Task letsGo = Task.Delay(300).ContinueWith(_ => other.TakeBack());
        session.Restart();
        // Had the restart given up early, this task would still be waiting. Its completion shows
        // that the restart lasted until the file was free.
        Assert.True(letsGo.IsCompletedSuccessfully);
        Assert.Equal(50, DBHelper.GetGameData()!.ruby);
        Assert.Equal("bought", Assert.Single(DBHelper.GetListDBPlayerGloves()).uid);
    }

    [Fact]
    public void Rows_that_cannot_be_read_never_become_the_good_copy()
    {
        OfflineMgr.InitData("");
        DBHelper.AddNewItem(new DBPlayerGloves { uid = "left" });
        session.Restart(() => session.Change("update DBPlayerGloves set db_bonus_stat = '{broken'"));
        // Loads the record from the save with the broken row. The restart that follows would be
        // the moment to copy that save over the good one, and then the gloves would be lost for
        // good.
        DBHelper.GetGameData();
        session.Restart();

        Assert.Equal("left", Assert.Single(DBHelper.GetListDBPlayerGloves()).uid);
    }

    [Theory]
    [InlineData("a text")]
    [InlineData("the table")]
    [InlineData("a page")]
    public void Configuration_that_cannot_be_read_comes_from_the_game_and_is_mended_at_the_next_start(string damaged)
    {
        OfflineMgr.InitData("");
        // The three kinds of damage reach deeper each time: one column, the whole table, and the
        // bytes of the table's first page.
        session.Restart(damaged switch
        {
            "a text" => () => session.Change("update DBHeroConfig set db_data = '{broken'"),
            "the table" => () => session.Change("drop table DBHeroConfig"),
            _ => () => OverwriteFirstPageOf("DBHeroConfig"),
        });
        // Won while the configuration is broken. Mending the table must not put an older file in
        // place of this row.
        DBHelper.AddNewItem(new DBPlayerGloves { uid = "won meanwhile" });
        Assert.NotEmpty(DBHelper.GetListHeroConfigs());
        DBHelper.IncreaseRuby(DBHelper.GetGameData(), 850, "shop");
        DBHelper.PersitGameData();
        session.Restart();

        // Asks DBService instead of DBHelper, to see that the heroes are back after the second
        // start.
        Assert.NotEmpty(DBService.getInstance().GetHeros());
        Assert.Equal(1000, DBHelper.GetGameData()!.ruby);
        Assert.Single(DBHelper.GetListDBPlayerGloves());
    }

    [Fact]
    public void What_a_failed_save_took_back_is_stored_with_the_next_one()
    {
        DBGameData guest = OfflineMgr.InitData("");
        DBHelper.AddNewItem(new DBPlayerGloves { uid = "scrapped" });
        DBHelper.PersitGameData();
        session.FillDisk();

        // An update, an insertion and a deletion are all pending while the disk is full, since
        // each has to be repeated by a later save.
        DBHelper.DecreaseRuby(guest, 100, "summon");
        DBHelper.SaveBaseReward(new() { gloves = [new() { uid = "bought" }] });
        DBHelper.DeletePlayerGlovesId("scrapped");
        DBHelper.PersitGameData();
        // A second failure in a row must not drop what the first one left over.
        DBHelper.PersitGameData();
        session.FreeDisk();
        session.Restart();

        Assert.Equal(50, DBHelper.GetGameData()!.ruby);
        Assert.Equal("bought", Assert.Single(DBHelper.GetListDBPlayerGloves()).uid);
    }

    [Fact]
    public void Rows_that_nobody_waits_for_are_part_of_the_next_save()
    {
        OfflineMgr.InitData("");
        // The tasks are dropped on purpose. The restart must still store all three, and in this
        // order, because the deletion concerns a row that the first call adds.
        _ = DBHelper.SaveBaseRewardAsync(new() { equipments = [new() { uid = "used up" }], helmet = [new() { uid = "cap" }] });
        _ = DBHelper.AddNewItemAsync(new DBPlayerEquipmentItem { uid = "kept" });
        _ = DBHelper.DeletePlayerEquipmentIdsAsync(["used up"]);
        session.Restart();

        Assert.Equal("kept", Assert.Single(DBHelper.GetList<DBPlayerEquipmentItem>()).uid);
        Assert.Single(DBHelper.GetListDBPlayerHelmet());
    }

    [Fact]
    public void A_second_game_stays_out_of_the_folder_while_the_first_runs()
    {
        // A claim lasts until it is disposed. Null means that somebody else holds the folder, and
        // the end of this block makes it free for the next claim.
        using (IDisposable? first = PlayerFolder.Claim(session.Folder))
        {
            Assert.NotNull(first);
            Assert.Null(PlayerFolder.Claim(session.Folder));
        }
        using IDisposable? next = PlayerFolder.Claim(session.Folder);
        Assert.NotNull(next);
    }

    /// <summary>
    /// Fills the table's root page with zeros, which damages that table while the rest of the file
    /// stays as it was.
    /// </summary>
    void OverwriteFirstPageOf(string table)
    {
        string path = Path.Combine(session.Folder, DBService.DB_FILE_NAME);
        long page, size;
        // The database is closed before the file is written to directly, so the two do not get in
        // each other's way.
        using (var database = new Database(path))
            (page, size) = (database.Number("select rootpage from sqlite_schema where name = ?", table), database.Number("pragma page_size"));
        using FileStream file = File.OpenWrite(path);
        // SQLite counts pages from 1, so page 5 at 4096 bytes begins at byte 16384.
        file.Position = (page - 1) * size;
        file.Write(new byte[size]);
    }
}
