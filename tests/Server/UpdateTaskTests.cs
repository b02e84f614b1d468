/*
 * Checks the queue that carries the player's changes to the server: what is merged, told again,
 * given up and taken up again. TaskCreator notes a change as a DBUpdateTask row, UpdateTaskMgr
 * sends the rows while Answers plays the game, and the tests then look at the rows left, at the
 * requests, or at what the server hands back through LoadPlayerData or LoginDevice. Many tests
 * call InitData and PlayUntilTold first, so that the rows of the new player are gone before the
 * part that matters. A restart of the session parts what was stored from what was only in memory.
 */
using System.Diagnostics;

namespace Velduran.Tests;

public sealed class UpdateTaskTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    static List<string> Waiting => DBService.getInstance().GetPendingUpdateTask(UpdateTaskMgr.TASK_RETRY_COUNT).ConvertAll(task => $"{task.name_code}:{task.data}");

    [Fact]
    public void One_task_stands_for_all_changes_of_a_thing_while_it_waits()
    {
        for (int i = 0; i < 3; i++)
        {
            TaskCreator.AddTaskUpdateGameData();
            TaskCreator.AddTaskUpdateHeroId("anna");
            TaskCreator.AddTaskAddGlovesItems("left");
        }
        TaskCreator.AddTaskUpdateHeroId("bert");
        TaskCreator.AddDeleteEquipmentItems(["sword", "bow"]);

        // Three rounds leave one row for the game data and one for anna, because a later row would
        // say the same. The gloves keep three, since each addition counts. Bert has his own row
        // because the data differs, and one deletion of two items is one row.
        Assert.Equal([
            "task_update_game_data:", "task_update_hero_id:anna", "task_add_player_gloves_item:left", "task_add_player_gloves_item:left",
            "task_add_player_gloves_item:left", "task_update_hero_id:bert", """task_delete_player_equipment_item:{"item_list":["sword","bow"]}"""], Waiting);
    }

    [Fact]
    public void What_changes_while_it_is_being_told_is_told_again()
    {
        using var server = new LoopbackServer();
        OfflineMgr.InitData("");
        // The new player's rows go out before Instead is set, so told counts nothing but the
        // hero's.
        Answers.PlayUntilTold();
        int told = 0;
        using var risen = new ManualResetEventSlim();
        server.Instead = _ =>
        {
            Interlocked.Increment(ref told);
            // Holds back the reply until the second change has been noted. Were that change merged
            // into the row already under way, told would stay at 1 and the server would never hear
            // of it.
            risen.Wait();
            return (200, """{"success":1}""");
        };

        TaskCreator.AddTaskUpdateHeroId(DBHelper.GetList<DBPlayerHero>().Single().uid);
        Answers.PlayUntil(() => told == 1);
        TaskCreator.AddTaskUpdateHeroId(DBHelper.GetList<DBPlayerHero>().Single().uid);
        risen.Set();
        Answers.PlayUntilTold();
        Assert.Equal(2, told);
    }

    [Fact]
    public void Progress_comes_back_from_the_server_when_this_device_has_lost_it()
    {
        DBGameData guest = OfflineMgr.InitData("");
        // A new player has 150 rubies, so 850 more make the 1000 that must come back at the end.
        DBHelper.IncreaseRuby(guest, 850, "shop");
        var won = new BaseRewardData { equipments = [new() { uid = "sword", playerUid = guest.playerUid, e_name_code = "old_sword_1" }], helmet = [new() { uid = "pot", playerUid = guest.playerUid }] };
        // SaveBaseReward puts the items on the device and UpdateReward notes them for the server.
        // Without the second call nothing could come back.
        DBHelper.SaveBaseReward(won);
        TaskCreator.UpdateReward(won);
        Answers.PlayUntilTold();
        session.Restart(() =>
        {
            // The star also takes files that the database keeps beside it under a longer name.
            foreach (string file in Directory.GetFiles(session.Folder, DBService.DB_FILE_NAME + "*")) File.Delete(file);
        });

        Assert.Null(DBHelper.GetGameData());
        Assert.True(APIHelper.LoadPlayerData().Result().ok);
        // A second restart shows that what the server sent was stored and not only held in memory.
        session.Restart();
        Assert.Equal(1000, DBHelper.GetGameData()!.ruby);
        Assert.Equal("old_sword_1", Assert.Single(DBHelper.GetList<DBPlayerEquipmentItem>()).e_name_code);
        Assert.Equal(("pot", "Knight"), (DBHelper.GetList<DBPlayerHelmet>().Single().uid, DBHelper.GetList<DBPlayerHero>().Single().hero_name_code));
    }

    [Theory]
    [InlineData("gone")]
    [InlineData("damaged")]
    public void A_server_that_has_forgotten_the_player_hears_everything_again(string itsFile)
    {
        string file = Path.Combine(session.Folder, "server", "server.db");
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        session.Restart(() =>
        {
            if (itsFile == "gone") File.Delete(file);
            else File.WriteAllText(file, "Once upon a time");
        });

        // Only the game data is noted here, yet the hero must be on the server afterwards. A
        // server that no longer knows the player therefore has to set off the telling of
        // everything.
        TaskCreator.AddTaskUpdateGameData();
        Answers.PlayUntilTold();
        Answers.PlayUntilTold();
        Assert.Single(APIHelper.LoadPlayerData().Result().reply!.data!.player_heros!);
    }

    [Fact]
    public void What_the_server_refuses_is_given_up_after_six_tries_and_holds_up_the_rest_no_longer()
    {
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        // The row belongs to another player, so the server refuses it at each try. It stands ahead
        // of the game data and would block it if it were tried for ever.
        TaskCreator.AddTaskUpdateStamina(new() { uid = "x", playerUid = "somebody else" });
        TaskCreator.AddTaskUpdateGameData();
        var results = new List<bool>();
        // The callback hears one result for each try: six times false for the refused row, then
        // true for the game data behind it, which makes the seven awaited below.
        UpdateTaskMgr.getInstance().ImmediatelyRunTask(results.Add);
        Answers.PlayUntilTold();
        Answers.PlayUntil(() => results.Count == 7);

        Assert.Equal([false, false, false, false, false, false, true], results);
    }

    /// <summary>As if the token were over, though each new one is refused as well.</summary>
    [Fact]
    public void A_route_that_takes_no_token_does_not_keep_the_record_from_the_server()
    {
        using var server = new LoopbackServer();
        DBGameData player = OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        (server.OnlyAt, server.Instead) = (Routes.API_V2_UPDATE_HERO, static _ => (200, """{"error_code":3}"""));
        TaskCreator.AddTaskUpdateHeroId(DBHelper.GetList<DBPlayerHero>().Single().uid);
        player.ruby = 77;
        TaskCreator.AddTaskUpdateGameData();
        Assert.True(UpdateTaskMgr.getInstance().TellEverything().Result());
        Assert.Equal(77, APIHelper.LoginDevice().Result().reply!.data!.game_data!.ruby);
    }

    [Fact]
    public void After_a_file_that_could_not_be_read_for_a_moment_telling_goes_on()
    {
        using var server = new LoopbackServer();
        OfflineMgr.InitData("");
        // Makes sure that the manager exists before its table goes away.
        UpdateTaskMgr.getInstance();
        DBHelper.PersitGameData();
        // With the table renamed, reading the tasks fails while the game plays on. The name comes
        // back afterwards, and a new task must still get through, which PlayUntilTold shows by
        // coming to its end.
        session.Change("alter table DBUpdateTask rename to hidden");
        session.Play(6);
        session.Change("alter table hidden rename to DBUpdateTask");
        TaskCreator.AddTaskUpdateGameData();
        Answers.PlayUntilTold();
    }

    [Fact]
    public void What_was_given_up_and_is_tried_again_leaves_no_older_row_on_the_server()
    {
        // The same pack is bought twice, so its count goes from 1 to 2. The row given up belongs
        // to count 1. If it were sent as it stood after the restart, it would put 1 over the 2 the
        // server already has.
        var pack = new DBPlayerStamina { uid = "pack", playerUid = OfflineMgr.InitData("").playerUid };
        Answers.PlayUntilTold();
        Buy();
        GiveUp();
        Buy();
        Answers.PlayUntilTold();

        session.Restart();
        Answers.PlayUntilTold();
        Assert.Equal(2, APIHelper.LoadPlayerData().Result().reply!.data!.player_staminas!.Single().count);

        void Buy()
        {
            pack.count++;
            DBHelper.AddNewItem(pack);
            TaskCreator.AddTaskUpdateStamina(pack);
        }
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void The_end_of_the_game_tells_what_was_played_but_waits_for_no_silent_server(bool answers)
    {
        using var server = new LoopbackServer();
        DBGameData player = OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        player.ruby = 77;
        // A null reply leaves the request without an answer.
        if (!answers) server.Instead = static _ => null;
        var time = Stopwatch.StartNew();
        UpdateTaskMgr.getInstance().TellAtEnd(TimeSpan.FromSeconds(answers ? 30 : 0.3));
        // The upper bound lies just under the limit of 30 seconds, so with an answering server
        // TellAtEnd must return when all is told and not sit out its time.
        Assert.InRange(time.Elapsed.TotalSeconds, 0, 29);

        server.Instead = null;
        session.Restart();
        // 77 got through before the end. With the silent server it still has the 150 rubies of a
        // new player.
        Assert.Equal(answers ? 77 : 150, APIHelper.LoginDevice().Result().reply!.data!.game_data!.ruby);
        Assert.False(APIHelper.IsSaveAwaited);
    }

    [Fact]
    public void What_was_given_up_is_told_before_the_player_leaves()
    {
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        DBPlayerHero knight = DBHelper.GetList<DBPlayerHero>().Single();
        knight.level = 7;
        // The task carries only the uid, so the level of 7 has to be read from the hero when the
        // row is told.
        TaskCreator.AddTaskUpdateHeroId(knight.uid);
        GiveUp();

        // The row is beyond its tries by now, and TellEverything must take it along all the same.
        Assert.True(UpdateTaskMgr.getInstance().TellEverything().Result());
        Assert.Equal(7, APIHelper.LoadPlayerData().Result().reply!.data!.player_heros!.Single().level);
    }

    [Fact]
    public void After_an_outage_the_record_is_told_once_and_nothing_waits_behind_its_copies()
    {
        OfflineMgr.InitData("");
        Answers.PlayUntilTold();
        for (int change = 0; change < 3; change++)
        {
            TaskCreator.AddTaskUpdateGameData();
            GiveUp();
        }
        // These copies go in past TaskCreator, which would have merged them.
        for (int copy = 0; copy < 3; copy++) DBHelper.AddNewItem(new DBUpdateTask { name_code = TaskConstant.TASK_UPDATE_GAME_DATA, type = TaskConstant.TYPE_OVERRIDE });
        DBHelper.PersitGameData();
        // This server starts only now, so Asked holds nothing from before the restart.
        using var server = new LoopbackServer { Instead = _ => (200, """{"success":1}""") };
        session.Restart();
        Answers.PlayUntilTold();
        // Exactly one request may go to this route. Requests to other routes do not matter here.
        Assert.Single(server.Asked, Routes.API_V2_UPDATE_GAME_DATA);
    }

    /// <summary>
    /// Puts the one waiting row beyond its tries without playing through them. Single throws when
    /// no row or several wait, so the queue has to be told empty before the change that is to be
    /// given up.
    /// </summary>
    static void GiveUp()
    {
        DBUpdateTask refused = DBService.getInstance().GetPendingUpdateTask(0).Single();
        refused.retry_count = UpdateTaskMgr.TASK_RETRY_COUNT + 1;
        DBService.getInstance().UpdateItem(refused);
    }

    [Fact]
    public void A_change_of_the_account_is_noted_once_and_only_with_the_next_save()
    {
        OfflineMgr.InitData("");
        DBHelper.PersitGameData();
        TaskCreator.AddTaskUpdatePlayerData(new() { ["username"] = "Anna" });
        // Looks at what a killed game would leave behind. The change was noted after the last
        // save, so it must be lost together with the rest of that unsaved state.
        Assert.Empty(AfterKill.See(session, () => TaskCreator.AccountChanges));
        DBHelper.PersitGameData();
        Assert.Single(TaskCreator.AccountChanges);
    }

    [Fact]
    public void The_last_of_several_names_is_the_one_that_stays()
    {
        OfflineMgr.InitData("").ruby = 5000;
        Answers.PlayUntilTold();
        TaskCreator.AddTaskUpdatePlayerData(new() { ["country_code"] = "PT" });
        // The last name equals the first on purpose. If an equal change were dropped as already
        // noted, Bert would be the last one told.
        foreach (string name in (string[])["Anna", "Bert", "Anna"]) OfflineLogic.CheckName(name);
        // Signing in comes before the queue is played out, and the server's older name must not
        // replace the new one on the device.
        Assert.True(APIHelper.LoginDevice().Result().ok);
        Assert.Equal("Anna", DBHelper.GetPlayer()!.username);

        Answers.PlayUntilTold();
        DBPlayer known = APIHelper.LoginDevice().Result().reply!.data!.player!;
        // The country was noted apart from the names and must not be lost when they are merged.
        Assert.Equal(("Anna", "PT"), (known.username, known.country_code));
    }

    [Fact]
    public void A_task_that_nobody_can_send_is_set_aside()
    {
        OfflineMgr.InitData("");
        // Written straight to the table under a name that no sender takes. It must leave the
        // queue, or it would wait there for good.
        DBHelper.AddNewItem(new DBUpdateTask { name_code = "task_update_chest" });
        TaskCreator.AddTaskAddOfferItem(new() { uid = "1", playerUid = DBHelper.GetPlayerId() });
        Answers.PlayUntilTold();
        Assert.Empty(DBService.getInstance().GetPendingUpdateTask(0));
    }
}
