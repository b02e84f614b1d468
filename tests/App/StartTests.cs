/*
 * Plays the start of the game from SceneSplash to the home scene under different conditions: a
 * new, lost or broken save, a full disk, a failing or slow server, newer progress from another
 * device. Each test has its own TemporarySession; session.Restart ends the running game and begins
 * the next on the same folder, and an action passed to it changes files in between. Tests that
 * need a server with known progress call MeetServer or PlayOnAnotherDevice first, and a
 * LoopbackServer can then make requests fail or wait. The Answers helpers play on until a
 * condition or a popup is reached.
 */
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class StartTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// Looked up on each use, because a restart replaces the current session and with it the stage.
    /// </summary>
    static Stage Stage => GameSession.Current.Stage;

    /// <summary>From the splash to the home screen.</summary>
    static void Start()
    {
        Stage.Open(new SceneSplash());
        ReachHome();
    }

    static void ReachHome()
    {
        Answers.PlayUntil(() => SceneConfig.GetCurScene() == SceneConfig.SCENE_HOME);
        Stage.Advance(0.02f);
    }

    [Fact]
    public void A_new_player_comes_to_the_battle_and_finds_it_again_later()
    {
        Start();
        DBGameData player = DBHelper.GetGameData()!;
        Assert.Equal(("chapter 1_1_1", 1), ($"{InGameBase.instance!.m_BattleController.Mode}", player.data!.session_count));
        DBHelper.IncreaseGold(player, 1234, "test");
        player.data.current_story_mode_chapter.SaveStoryModeChapter(1, 1, 3, false, false);
        double gold = player.gold;
        string uid = player.playerUid;

        session.Restart();
        Start();
        // The player is fetched again after the restart, so the values compared come from the
        // stored save and not from the object still in memory.
        player = DBHelper.GetGameData()!;
        Assert.Equal((uid, gold, 2), (player.playerUid, player.gold, player.data!.session_count));
        Assert.Equal("chapter 1_1_3", $"{InGameBase.instance!.m_BattleController.Mode}");
    }

    [Fact]
    public void The_first_steps_of_a_new_player_are_each_reported_once_and_under_the_chosen_group()
    {
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), """{"map_segment": 7}"""));
        Start();
        Answers.PlayUntil(() => PopupTutorialMask.m_IsShowing);
        JObject[] reports = session.Reports();
        string[] steps = ["load_FB_remote_success", "FO", "tutorial_0", "flash_to_tut", "flash_to_home", "tutorial_10"];
        // Filtering keeps order and repeats, so a step that is reported twice or too early breaks
        // the comparison, while other events are ignored.
        Assert.Equal(steps, reports.Select(report => $"{report["event"]}").Where(steps.Contains));
        Assert.Equal("7", reports[^1]["username"]);
    }

    [Fact]
    public void A_start_that_fails_makes_no_new_player_and_can_be_tried_again()
    {
        Start();
        string uid = DBHelper.GetPlayerId();
        string save = Path.Combine(session.Folder, DBService.DB_FILE_NAME);
        // A directory under the name of the save makes opening it fail, which differs from a save
        // that is merely missing.
        session.Restart(() =>
        {
            File.Move(save, save + ".elsewhere");
            Directory.CreateDirectory(save);
        });
        Stage.Open(new SceneSplash());
        // Home is not waited for, as it must not come: 50 frames of 0.02 s give the start one
        // second to fail and ask.
        for (int frame = 0; frame < 50; frame++) Stage.Advance(0.02f);
        Assert.True(PopupMessage.Existing is { IsShown: true });

        // The directory has to go first, or the save could not be moved back; the tap then retries
        // with the old player's file in place.
        Directory.Delete(save);
        File.Move(save + ".elsewhere", save);
        Assert.True(Stage.Interface.Finger.Tap((UiNode)PopupMessage.Existing!.Find("btnRight")!));
        ReachHome();
        Assert.Equal(uid, DBHelper.GetGameData()!.playerUid);
    }

    [Fact]
    public void A_first_start_that_can_store_nothing_asks_about_the_disk()
    {
        // The directory blocks the name ending in .new, so the game cannot write a file there. It
        // is deleted before the answer, because btnRight tries again.
        string obstacle = session.Save + ".new";
        Directory.CreateDirectory(obstacle);
        Stage.Open(new SceneSplash());
        Answers.PlayUntilAsked();
        Assert.Contains(KitTests.All<Label>(PopupMessage.Existing!), label => label.Text.Contains("disk full"));
        Directory.Delete(obstacle);
        Answers.Give("btnRight");
        ReachHome();
    }

    [Theory]
    [InlineData("is gone"), InlineData("cannot be read")]
    public void A_device_that_has_lost_its_progress_gets_it_back_from_the_server(string save)
    {
        Start();
        DBHelper.IncreaseRuby(DBHelper.GetGameData(), 850, "test");
        DBHelper.ForceSaveGameData();
        Answers.PlayUntilTold();
        var before = (DBHelper.GetPlayerId(), DBHelper.GetGameData()!.ruby);
        session.Restart(save == "is gone" ? LoseProgress : BreakProgress);

        Start();
        Assert.Equal(before, (DBHelper.GetPlayerId(), DBHelper.GetGameData()!.ruby));
    }

    [Fact]
    public void Progress_that_only_a_silent_server_has_is_given_up_only_on_purpose()
    {
        MeetServer();
        string uid = DBHelper.GetPlayerId();
        session.Restart(LoseProgress);
        using var server = new LoopbackServer { Instead = _ => (500, "") };

        Stage.Open(new SceneSplash());
        Answers.Give("btnLeft");
        // The first answer gives nothing up yet: login and player id are still there. It takes
        // btnRight at the next question to start a new player.
        Assert.Equal((true, uid), (APIHelper.IsLoggedIn(), DBHelper.GetPlayerId()));
        Answers.Give("btnRight");
        ReachHome();
        Assert.NotEqual(uid, DBHelper.GetPlayerId());
    }

    [Theory]
    [InlineData("", null, "nobody is asked")]
    [InlineData("config1 config0", "btnLeft", "the milder wish counts: play anyway")]
    [InlineData("config1", "btnRight", "only trying again leads on")]
    public void A_server_that_fails_keeps_players_out_only_where_that_is_wanted(string require_online, string? button, string why)
    {
        MeetServer();
        string uid = DBHelper.GetPlayerId();
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), $$"""{"require_online": "{{require_online}}"}"""));
        using var server = new LoopbackServer { Instead = _ => (500, "") };

        Stage.Open(new SceneSplash());
        // The popup is examined while it is open, and the server is healed before the button is
        // pressed, so that trying again can succeed. With an empty setting no popup is expected,
        // and the server keeps failing all the way to home.
        if (button != null) Answers.Give(button, before: () =>
        {
            Assert.True(PopupMessage.Existing!.Find("btnLeft")!.Active == (button == "btnLeft"), why);
            server.Instead = null;
        });
        ReachHome();
        Assert.Equal(uid, DBHelper.GetGameData()!.playerUid);
    }

    [Fact]
    public void What_another_device_told_comes_by_itself_as_long_as_this_one_has_nothing_of_its_own()
    {
        using LoopbackServer server = PlayOnAnotherDevice();
        DBHelper.PersitGameData(); // there is a good copy of this start before the save comes
        Start();
        Assert.Equal(850, DBHelper.GetGameData()!.ruby);
        DBHelper.ForceSaveGameData();
        Answers.PlayUntilTold();
        Assert.Null(PopupLinkFB.Existing);

        // Ending without an orderly close must bring back neither the old 1 ruby nor a question:
        // the save taken over has to be in the files by now.
        Kill();
        Start();
        Assert.Equal(850, DBHelper.GetGameData()!.ruby);
        Assert.Null(PopupLinkFB.Existing);
    }

    [Fact]
    public void Whoever_leaves_while_the_kept_adventure_is_being_told_is_asked_nothing_more()
    {
        // Works as a gate: the route named in OnlyAt is answered only after this completes, so the
        // game can be ended in the middle of telling.
        var rest = new TaskCompletionSource();
        using LoopbackServer server = PlayOnAnotherDevice();
        DBHelper.PersitGameData();
        session.Restart();
        DBHelper.ForceSaveGameData(); // there is a good copy of this start before the choice
        (server.OnlyAt, server.Hesitates) = (Routes.API_V2_UPDATE_HERO, rest.Task);
        Stage.Open(new SceneSplash());
        Choose("btnOverrideServer");
        Answers.PlayUntil(() => server.Asked.Contains(Routes.API_V2_UPDATE_HERO));
        Assert.True(DBService.getInstance().IsPlayed); // so the end of the game tells the rest

        Kill();
        rest.SetResult();
        Start();
        Assert.Null(PopupLinkFB.Existing);
        Answers.PlayUntilTold();
        // The choice was to keep this device's adventure, so the server ends with its 1 ruby in
        // place of 850.
        Assert.Equal(1, APIHelper.FetchSave(APIHelper.GetPlayerToken()).Result().reply!.data!.game_data!.ruby);
    }

    /// <summary>The next session finds the files as they are at this moment.</summary>
    void Kill()
    {
        // The bytes are taken while the game still runs. The restart then closes it normally,
        // which may write more, so the files are deleted and the earlier bytes put back.
        string[] files = Directory.GetFiles(session.Folder, DBService.DB_FILE_NAME + "*");
        byte[][] killed = [.. files.Select(ReadShared)];
        session.Restart(() =>
        {
            LoseProgress();
            for (int i = 0; i < files.Length; i++) File.WriteAllBytes(files[i], killed[i]);
        });

        static byte[] ReadShared(string file)
        {
            // The game may still have the files open; File.ReadAllBytes would share them for
            // reading only and can fail against an open writer.
            using var stream = new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
            using var copy = new MemoryStream();
            stream.CopyTo(copy);
            return copy.ToArray();
        }
    }

    [Fact]
    public void What_the_server_never_got_is_not_replaced_unasked_and_is_told_no_more_afterwards()
    {
        using LoopbackServer server = PlayOnAnotherDevice();
        // An untold task counts as progress of this device's own, so the start asks where it would
        // otherwise take the server's 850 rubies by itself. After btnSyncServer the task has to be
        // gone, or its route would appear in Asked.
        session.Restart(() => session.Change($$"""
            insert into DBUpdateTask (name_code, type, data, status, retry_count)
            values ('{{TaskConstant.TASK_DELETE_PLAYER_EQUIPMENT_ITEM}}', 'increment', '{"item_list": ["kept elsewhere"]}', 0, 6)
            """));
        Stage.Open(new SceneSplash());
        Choose("btnSyncServer");
        ReachHome();
        Answers.PlayUntilTold();
        Assert.DoesNotContain(Routes.API_V2_DELETE_EQUIPMENT_ITEM, server.Asked);
    }

    [Fact]
    public void A_server_that_went_back_to_a_backup_hears_everything_again()
    {
        MeetServer();
        string server = ServerFile.In(session.Folder), backup = server + ".backup";
        // The backup holds the hero as it was before level 7. Putting it back later makes the
        // server forget what the game has already told it.
        session.Restart(() => File.Copy(server, backup));
        DBService.getInstance().BeginToPlay();
        DBPlayerHero knight = DBHelper.GetList<DBPlayerHero>().Single();
        knight.level = 7;
        DBHelper.AddNewItem(knight);
        TaskCreator.AddTaskUpdateHeroId(knight.uid);
        DBHelper.ForceSaveGameData();
        Answers.PlayUntilTold();

        session.Restart(() => File.Move(backup, server, overwrite: true));
        Start();
        Answers.PlayUntilTold();
        Assert.Equal(7, APIHelper.LoadPlayerData().Result().reply!.data!.player_heros!.Single().level);
    }

    [Theory]
    [InlineData("btnSyncServer", 850, 1), InlineData("btnOverrideServer", 1, 0)]
    public void A_server_that_keeps_newer_progress_to_itself_keeps_nobody_out_and_later_the_player_chooses(string button, int chosen, int kept)
    {
        using LoopbackServer server = PlayOnAnotherDevice();
        (server.OnlyAt, server.Instead) = (Routes.API_V2_LOAD_PLAYER_DATA, static _ => (500, ""));
        Stage.Open(new SceneSplash());
        Answers.Give("btnLeft");
        ReachHome();
        Assert.Equal(1, DBHelper.GetGameData()!.ruby);
        DBHelper.ForceSaveGameData();
        Assert.False(UpdateTaskMgr.getInstance().TellEverything().Result());

        server.Instead = null;
        session.Restart();
        Stage.Open(new SceneSplash());
        Choose(button);
        ReachHome();
        Assert.Equal(chosen, DBHelper.GetGameData()!.ruby);
        Assert.Equal(chosen, APIHelper.FetchSave(APIHelper.GetPlayerToken()).Result().reply!.data!.game_data!.ruby);
        // Taking the server's save replaces the one played here, which is kept as one .before-
        // file; overriding the server replaces nothing here, so there is none.
        Assert.Equal(kept, Directory.GetFiles(session.Folder, "*.before-*").Length); // what was played here meanwhile
    }

    static void Choose(string button)
    {
        Answers.PlayUntil(static () => PopupLinkFB.Existing is { IsShown: true });
        ((Button)PopupLinkFB.Existing!.Find(button)!).Click();
    }

    [Theory]
    [InlineData(1), InlineData(4), InlineData(5)]
    public void Who_is_refused_plays_on(int code)
    {
        MeetServer();
        string uid = DBHelper.GetPlayerId();
        using var server = new LoopbackServer { Instead = _ => (200, $$"""{"error_code": {{code}}}""") };
        session.Restart();
        Start();
        Assert.Equal(uid, DBHelper.GetGameData()!.playerUid);
    }

    /// <summary>The rankings and a letter's gift belong to the older progress, so the server hears of neither.</summary>
    [Fact]
    public void A_login_that_is_answered_late_still_brings_the_newer_progress()
    {
        var rest = new TaskCompletionSource();
        using LoopbackServer server = PlayOnAnotherDevice();
        (server.OnlyAt, server.Hesitates) = (Routes.API_LOGIN, rest.Task);
        Start();
        Assert.Equal(1, DBHelper.GetGameData()!.ruby);
        Task ranking = RankingUtils.UpdateOwnSeason();
        // 1 ruby plus 100 from the letter. After the switch the same letter gives 850 + 100 = 950,
        // which works only if the server never heard of the first claim.
        Assert.Equal(101, ClaimWelcome());
        rest.SetResult();
        // TryAsk is called only once the ranking is done, and then again on each check until it
        // returns true.
        Answers.PlayUntil(() => ranking.IsCompleted && OtherDevice.TryAsk());
        Choose("btnSyncServer");
        // The choice leads into a new game, so the test's session has to follow before home can be
        // waited for.
        session.FollowIntoNext();
        ReachHome();
        Assert.Equal(850, DBHelper.GetGameData()!.ruby);
        Assert.Equal(950, ClaimWelcome());

        static double ClaimWelcome()
        {
            Assert.True(MailUtils.LoadMail().Result());
            MailUtils.ClaimAll();
            return DBHelper.GetGameData()!.ruby;
        }
    }

    [Fact]
    public void A_late_answer_to_who_has_left_keeps_no_new_player_waiting()
    {
        var rest = new TaskCompletionSource();
        using LoopbackServer server = PlayOnAnotherDevice();
        (server.OnlyAt, server.Hesitates) = (Routes.API_LOGIN, rest.Task);
        var login = APIHelper.LoginDevice();
        // The new player is made while the login still waits. The answer then concerns the
        // previous one, so it may succeed but must not set the flag for reloading.
        OfflineMgr.InitData("");
        rest.SetResult();
        Assert.True(login.Result().ok);
        Assert.False(GamePlayerPrefs.IsShouldReloadPlayerData());
    }

    /// <summary>The other one has 850 rubies, this one still 1.</summary>
    LoopbackServer PlayOnAnotherDevice()
    {
        // Both devices are played in one folder: this one's save with 1 ruby is set aside as
        // 'here', play goes on to 850 rubies until the server knows, then the old save comes back.
        // The LoopbackServer is made last, so its Asked list holds no request from this
        // preparation; the caller disposes it.
        string here = Path.Combine(session.Folder, "here");
        MeetServer(rubies: 1);
        session.Restart(() => File.Copy(session.Save, here));
        DBService.getInstance().BeginToPlay();
        DBHelper.GetGameData()!.ruby = 850;
        DBHelper.ForceSaveGameData();
        Answers.PlayUntilTold();
        session.Restart(() =>
        {
            LoseProgress();
            File.Move(here, session.Save);
        });
        return new LoopbackServer();
    }

    [Theory]
    [InlineData("btnRight", true), InlineData("btnLeft", false)]
    public void An_interrupted_run_stays_unless_the_player_says_no(string button, bool stays)
    {
        OfflineMgr.InitData("");
        GamePlayerPrefs.SaveCurMissionStats("""{"cur_act": 1, "challenge_index": 1, "current_round": 2, "level": 1, "exp_level_up": 30}""");
        Stage.Open(new SceneSplash());
        Answers.Give(button);
        ReachHome();
        Assert.Equal((stays, stays), (GameDataManager.IsSavedMission(), GameDataManager.getInstance().isContinueGame));
    }

    [Fact]
    public void That_the_server_rests_stays_to_be_read_whatever_else_the_start_asks()
    {
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), """{"server_maintain": 1, "server_maintain_msg": "Back at noon"}"""));
        OfflineMgr.InitData("");
        GamePlayerPrefs.SaveCurMissionStats("""{"cur_act": 1, "challenge_index": 1, "current_round": 2, "level": 1, "exp_level_up": 30}""");
        Stage.Open(new SceneSplash());
        Answers.Give("btnLeft");
        ReachHome();
        Assert.True(Stage.Interface.Finger.Tap((UiNode)PopupUpdate.Existing!.Find("btnRight")!));
        Assert.False(PopupUpdate.Existing.IsShown);
    }

    [Fact]
    public void What_older_versions_stored_is_taken_over_once()
    {
        OfflineMgr.InitData("");
        // Written straight to the database without a task, so the server learns of the upgrade
        // only if CheckOnOpenGame hands it over.
        DBHelper.AddNewItem(new DBPlayerUpgrade { uid = "1", playerUid = DBHelper.GetPlayerId(), upgrade_name = "RerollPerk" });
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_FIRST_DROP_FINISH, 2);
        StartupCheck.CheckOnOpenGame();
        Answers.PlayUntilTold();
        Assert.Single(APIHelper.LoadPlayerData().Result().reply!.data!.player_upgrades!);

        // The old value is set to 0 to show that a second check does not copy it over the stored
        // 2; the default -1 would reveal a missing entry.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_FIRST_DROP_FINISH, 0);
        StartupCheck.CheckOnOpenGame();
        Assert.Equal(2, UserData.GetDataInt(UserData.FIRST_DROP_FINISH, -1));
        Assert.DoesNotContain(DBService.getInstance().GetPendingUpdateTask(0), task => task.name_code == TaskConstant.TASK_UPDATE_PLAYER_UPGRADE);
    }

    static void MeetServer(int rubies = 0)
    {
        OfflineMgr.InitData("").ruby = rubies;
        Answers.PlayUntilTold();
    }

    void LoseProgress()
    {
        foreach (string file in Directory.GetFiles(session.Folder, DBService.DB_FILE_NAME + "*")) File.Delete(file);
    }

    /// <summary>In the good copy, too.</summary>
    void BreakProgress()
    {
        // The extra brace makes the stored text invalid JSON while the database itself stays
        // readable. The good copy gets the same, or the start could recover from it without the
        // server.
        session.Change("update DBGameData set db_data = '{' || db_data");
        File.Copy(session.Save, session.GoodCopy, overwrite: true);
    }

    [Fact]
    public void A_new_day_counts_once()
    {
        Start();
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        int days = player.login_day_count;
        // Start has already counted today, so the first check finds nothing new. The old date then
        // makes exactly one further check count.
        Assert.False(StartupCheck.CheckNewDay());
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_CURRENT_GAME_DATE, "2020_1_1_0");
        Assert.True(StartupCheck.CheckNewDay());
        Assert.False(StartupCheck.CheckNewDay());
        Assert.Equal(days + 1, player.login_day_count);
    }
}
