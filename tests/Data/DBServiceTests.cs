/*
 * Checks DBService against real database files in the session's folder: reading configuration,
 * storing rows, the update tasks and recovery from damage. Recovery tests first bring the database
 * into being with getInstance, then change files inside the action given to session.Restart, while
 * the database is closed. The next getInstance opens whatever is there, and the test looks at
 * which rows survived. The good copy lies beside the database under the ending .good, and .new is
 * used while a copy is being put in place.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class DBServiceTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// This property hides System.IO.File inside the class, so calls to the file API below need the
    /// full name.
    /// </summary>
    string File => Path.Combine(session.Folder, DBService.DB_FILE_NAME);

    public void Dispose() => session.Dispose();

    [Fact]
    public void All_configuration_of_the_game_reads_back_as_records()
    {
        DBService database = DBService.getInstance();
        // The row types are known only at run time, so GetList is bound to each by reflection. The
        // result is cast to the non-generic ICollection, which gives a count without knowing the
        // type.
        int rows = ConfigurationTables.All.Sum(table =>
            ((System.Collections.ICollection)typeof(DBService).GetMethod(nameof(DBService.GetList))!.MakeGenericMethod(table).Invoke(database, null)!).Count);

        // A lower bound rather than an exact count, so that changes to the configuration don't
        // break the test.
        Assert.True(rows > 5000, $"only {rows} rows");
        DBHeroConfig knight = database.GetHeros().Single(hero => hero.hero_name_code == "Knight");
        Assert.Equal("DecisiveStrike", knight.unique_skill.skill_name);
        Assert.Equal(1, knight.data.available);
    }

    [Fact]
    public void Rows_keep_their_values_and_their_order_when_they_are_stored_again()
    {
        DBService database = DBService.getInstance();
        var gloves = new DBPlayerGloves { uid = "b", level = 2, bonus_stat = [("ATK", 10), ("atk", 5), ("HP", 2.5)] };
        database.AddNewItems([gloves, new DBPlayerGloves { uid = "a" }]);
        gloves.level = 3;
        // Storing the same uid again replaces the row but leaves it in front of "a", as the order
        // below shows.
        database.AddNewItem(gloves);
        database.AddNewItem(new DBMail { id = 7, expire_time = new DateTime(2027, 1, 2), gift = [new() { item_type = "ruby", amount = 5 }] });
        session.Restart();

        List<DBPlayerGloves> stored = DBService.getInstance().GetList<DBPlayerGloves>();
        Assert.Equal(["b", "a"], stored.Select(row => row.uid));
        Assert.Equal(3, stored[0].level);
        // ATK is given twice in different letter case; the first value, 10, counts and the 5 is
        // neither added nor put in its place.
        Assert.Equal([(HeroMainStat.ATK, 10), (HeroMainStat.HP, 2.5)], stored[0].GetListBonus());
        DBMail mail = DBService.getInstance().GetList<DBMail>().Single();
        Assert.Equal((new DateTime(2027, 1, 2), 5), (mail.expire_time, mail.gift[0].amount));
    }

    [Fact]
    public void A_list_that_cannot_be_stored_changes_nothing_and_is_told()
    {
        DBService database = DBService.getInstance();
        database.ReplaceItems([new DBPlayerHero { uid = "old" }]);

        // The second "new" breaks the unique key after the old rows are due to go, so the
        // replacement must be undone as a whole for "old" to remain.
        Assert.Throws<DatabaseException>(() => database.ReplaceItems([new DBPlayerHero { uid = "new" }, new DBPlayerHero { uid = "new" }]));
        Assert.Equal("old", database.GetPlayerHeros().Single().uid);
        // An empty list to save changes nothing, whereas null given to ReplaceItems below empties
        // the table.
        database.SavePlayerHeros([]);
        Assert.Single(database.GetPlayerHeros());
        database.ReplaceItems<DBPlayerHero>(null);
        Assert.Empty(database.GetPlayerHeros());
    }

    [Fact]
    public void Tasks_are_numbered_and_found_while_they_wait()
    {
        DBService database = DBService.getInstance();
        (string name, int status, int retries)[] tasks = [("a", TaskConstant.TASK_STATUS_PENDING, 0), ("b", TaskConstant.TASK_STATUS_COMPLETE, 0), ("a", TaskConstant.TASK_STATUS_PENDING, 6)];
        // No id is given, so the database numbers the tasks 1, 2 and 3 in this order.
        foreach (var (name, status, retries) in tasks)
            database.InsertNew(new DBUpdateTask { name_code = name, type = "override", status = status, retry_count = retries });

        // A limit of 0 means no limit on retries. With 5, task 3 drops out because it has been
        // tried 6 times; task 2 is complete and never appears.
        Assert.Equal([1, 3], database.GetPendingUpdateTask(0).Select(task => task.id));
        Assert.Equal([1], database.GetPendingUpdateTask(5).Select(task => task.id));
        Assert.Equal([1, 3], database.GetPendingTaskByNameCode("a", "override", 0).Select(task => task.id));
        // With a data argument the stored data must match too, not just name and type.
        Assert.Empty(database.GetPendingTaskByNameCode("a", "override", "other data", 0));

        DBUpdateTask first = database.GetPendingUpdateTask(0)[0];
        first.status = TaskConstant.TASK_STATUS_COMPLETE;
        database.UpdateItem(first);
        Assert.Equal([3], database.GetPendingUpdateTask(0).Select(task => task.id));
    }

    [Fact]
    public void Tutorials_are_found_in_any_letter_case()
    {
        DBTutorial tutorial = DBService.getInstance().GetList<DBTutorial>()[0];
        Assert.Equal(tutorial.id, DBService.getInstance().GetTutorialByTrigger(tutorial.trigger.ToUpperInvariant())!.id);
        Assert.NotEmpty(DBService.getInstance().GetTutorialActions(tutorial.tutorialId));
    }

    /// <summary>
    /// Imitates a file from an earlier state: a column is missing, one is unknown, two tables are
    /// gone, a configuration table is empty and the content version is lower. Opening it must
    /// repair this without losing the player's row.
    /// </summary>
    [Fact]
    public void An_old_file_is_widened_and_gets_the_configuration_of_today()
    {
        DBService.getInstance().AddNewItem(new DBPlayer { uid = "me", username = "Guest", country_code = "BR" });
        session.Restart(() =>
        {
            using var old = new Database(File);
            old.Run("alter table DBPlayer drop column country_code");
            old.Run("alter table DBPlayer add column forgotten text");
            old.Run("drop table DBMail");
            old.Run("drop table DBPet");
            old.Run("delete from DBSkill");
            old.ContentVersion = 5;
        });

        DBService database = DBService.getInstance();
        // The column was dropped along with "BR", so it comes back with an empty text, not null.
        Assert.Equal(("Guest", ""), (database.GetPlayer("me")!.username, database.GetPlayer("me")!.country_code));
        // Mail belongs to the player and returns as an empty table, while pets and skills are
        // configuration and are filled again.
        Assert.Empty(database.GetList<DBMail>());
        Assert.NotEmpty(database.GetList<DBPet>());
        Assert.NotEmpty(database.GetList<DBSkill>());
    }

    [Theory]
    [InlineData(true, "Guest", "the last good copy takes the place")]
    [InlineData(false, null, "without a copy the game begins anew")]
    public void A_damaged_file_is_kept_and_replaced(bool hasCopy, string? name, string why)
    {
        DBService.getInstance().AddNewItem(new DBPlayer { uid = "me", username = "Guest" });
        if (hasCopy) DBService.getInstance().KeepGoodCopy();
        session.Restart(() => System.IO.File.WriteAllText(File, "this was a database once"));

        // Without a copy there's no player row, so the conditional access gives null and equals
        // the expected name.
        Assert.True(name == DBService.getInstance().GetPlayer("me")?.username, why);
        // The unreadable file is set aside under a name with "damaged" in it rather than deleted.
        Assert.Single(Directory.GetFiles(session.Folder, "*.damaged-*"));
    }

    /// <summary>
    /// Neither an empty file nor plain text is a usable database, so the copy has to be passed over
    /// and a new game started.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("this was a copy once")]
    public void A_lost_file_with_a_damaged_copy_begins_anew(string copy)
    {
        DBService.getInstance();
        session.Restart(() =>
        {
            System.IO.File.Delete(File);
            System.IO.File.WriteAllText(File + ".good", copy);
        });
        Assert.NotEmpty(DBService.getInstance().GetHeros());
    }

    /// <summary>
    /// Here the database itself is intact and just the copy is empty. Null means that no player
    /// exists yet, which is the normal state before a first game.
    /// </summary>
    [Fact]
    public void An_empty_copy_keeps_nobody_from_beginning()
    {
        DBService.getInstance();
        session.Restart(() => System.IO.File.WriteAllText(File + ".good", ""));
        Assert.Null(DBHelper.GetGameData());
    }

    [Fact]
    public void Damage_outside_the_players_tables_is_found_at_the_start()
    {
        DBService.getInstance().AddNewItem(new DBPlayer { uid = "me", username = "Guest" });
        session.Restart(() =>
        {
            long start;
            // SQLite numbers pages from 1, so page 3 with 4096 bytes a page begins at byte 8192.
            // The block closes the database before the file is written to directly.
            using (var database = new Database(File))
                start = database.Number("select (rootpage - 1) * page_size from sqlite_schema, pragma_page_size where name = 'DBHeroConfig'");
            using FileStream stream = System.IO.File.OpenWrite(File);
            stream.Position = start;
            // Overwrites the start of the table's root page, header included, and leaves the rest
            // of the file as it was.
            stream.Write(new byte[100]);
        });

        Assert.NotEmpty(DBService.getInstance().GetHeros());
        // The player's row was never copied with KeepGoodCopy, so it must have been rescued from
        // the damaged file.
        Assert.Equal("Guest", DBService.getInstance().GetPlayer("me")?.username);
    }

    [Fact]
    public void A_damaged_file_of_the_program_costs_the_player_nothing()
    {
        DBService.getInstance().AddNewItem(new DBPlayer { uid = "me", username = "Guest" });
        DBService.getInstance().KeepGoodCopy();
        session.Restart();
        string packaged = Path.Combine(session.Folder, "packaged.db");
        // The first 5000 bytes keep a proper beginning, so the file looks like a database but is
        // cut short.
        System.IO.File.WriteAllBytes(packaged, System.IO.File.ReadAllBytes(BuiltContent.PathOf(DBService.DB_FILE_NAME))[..5000]);

        var file = new PlayerDatabaseFile(File, packaged, [typeof(DBGameData)]);
        // The fault lies in the packaged file, so opening must stop with an error and leave the
        // player's database and its good copy alone, as the last two checks confirm.
        Assert.Throws<InvalidDataException>(file.Open);

        Assert.True(file.HasGoodCopy);
        Assert.Equal("Guest", DBService.getInstance().GetPlayer("me")?.username);
    }

    [Fact]
    public void A_copy_that_could_not_be_put_in_place_is_tried_again()
    {
        DBService database = DBService.getInstance();
        database.AddNewItem(new DBPlayer { uid = "me", username = "Guest" });
        database.KeepGoodCopy();
        // A directory under the name needed for the new file makes the copying fail.
        string obstacle = Directory.CreateDirectory(File + ".new").FullName;
        Assert.ThrowsAny<Exception>(() => database.ReturnToGoodCopy());
        Directory.Delete(obstacle);
        // The failed return isn't forgotten: the next getInstance gets the player's row once the
        // obstacle is gone.
        Assert.Equal("Guest", DBService.getInstance().GetPlayer("me")!.username);
    }

    [Fact]
    public void A_first_copy_that_was_cut_short_does_not_count()
    {
        // Leaves what an interrupted first start would: no database, just an incomplete .new file,
        // which must not be taken for a finished one.
        System.IO.File.WriteAllBytes(File + ".new", System.IO.File.ReadAllBytes(BuiltContent.PathOf(DBService.DB_FILE_NAME))[..5000]);
        Assert.NotEmpty(DBService.getInstance().GetHeros());
    }

    [Fact]
    public void What_a_kill_has_left_of_a_copy_keeps_nobody_from_the_last_good_one()
    {
        DBService.getInstance().AddNewItem(new DBPlayer { uid = "me", username = "Guest" });
        DBService.getInstance().KeepGoodCopy();
        session.Restart(() =>
        {
            System.IO.File.Delete(File);
            byte[] journalOfNewFile = new byte[512];
            Convert.FromHexString("D9D505F920A163D7" + "000000000000000000000000" + "0000020000001000").CopyTo(journalOfNewFile, 0);
            // SQLite takes a file with this ending for the rollback journal of the database beside
            // it. Left in place, it could be applied to the next .new file and spoil the copy
            // being restored.
            System.IO.File.WriteAllBytes(File + ".new-journal", journalOfNewFile);
        });
        Assert.Equal("Guest", DBService.getInstance().GetPlayer("me")?.username);
    }

    [Fact]
    public void While_the_file_cannot_be_opened_the_game_goes_on_and_may_try_again()
    {
        // A directory in place of the database file makes every attempt to open it fail.
        Directory.CreateDirectory(File);
        Assert.ThrowsAny<Exception>(DBHelper.GetGameData);
        // Must not throw although no database is open, since the game goes on running.
        DBHelper.SaveWhatIsDue();
        Directory.Delete(File);
        // The earlier failure isn't remembered: this call opens a new database, which has no
        // player yet.
        Assert.Null(DBHelper.GetGameData());
    }
}
