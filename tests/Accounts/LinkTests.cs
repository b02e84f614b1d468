/*
 * Plays sign-ins with the practice provider and checks whose progress is left on the device and on
 * the server. The usual path makes guests with NewPlayer or LinkedPlayer, signs in through the
 * popups with SignInAs, and compares Belongings before and after. Where a sign-in leads to a new
 * session, the test follows into it before it looks. Tests of failures put their own replies into
 * a LoopbackServer once the players they need exist.
 */
using static Velduran.Routes;

namespace Velduran.Tests;

public sealed class LinkTests : AccountTest
{
    /// <summary>
    /// Buttons of PopupLinkFB: Keep lets the save on the device win, Take the one of the account.
    /// </summary>
    const string Keep = "btnOverrideServer", Take = "btnSyncServer";

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_new_account_is_attached_and_signing_in_again_loses_nothing(bool overHttp)
    {
        using LoopbackServer? server = overHttp ? new() : null;
        LinkedPlayer();
        Assert.Equal(("practice:anna", "Anna"), (DBHelper.GetPlayer()!.auth_id, DBHelper.GetPlayer()!.username));
        Assert.Equal(("", LoginProvider.None), (LoginManager.GetLoginData()!.ftoken, LoginManager.FindConnected()));

        // Raised from 7000 to 7005 on the device only. Signing in again must keep this newer
        // state, and the name in capitals must lead to the same account.
        DBHelper.GetGameData()!.ruby += 5;
        string latest = Belongings;
        SignInAs("ANNA");
        session.FollowIntoNext();
        Assert.Equal(latest, Belongings);
        // Deletes the local database and loads again, which proves that the server holds the 7005
        // too.
        Assert.Equal(latest, OnlyFromServer());
    }

    [Theory]
    [InlineData(Keep, false), InlineData(Take, false), InlineData(Keep, true), InlineData(Take, true)]
    public void Of_two_saves_the_chosen_one_stays_whole_and_is_the_accounts(string choice, bool overHttp)
    {
        using LoopbackServer? server = overHttp ? new() : null;
        // The order matters: Anna's save reaches the server first, then Bert takes her place on
        // the device, so the two saves differ.
        string anna = LinkedPlayer(), bert = NewPlayer("Pirate", 20), chosen = choice == Keep ? bert : anna;

        SignInAs("Anna");
        Click<PopupLinkFB>(choice);
        session.FollowIntoNext();
        Assert.Equal(chosen, AfterKill.See(session, () => Belongings));
        ReachHome();
        Assert.Equal((chosen, "practice:anna"), (Belongings, DBHelper.GetPlayer()!.auth_id));
        Assert.Equal(chosen, OnlyFromServer());

        OfflineMgr.InitData("");
        // Goes through First instead of Link, and no choice comes up: the account already holds
        // the chosen save.
        SignInAs("Anna", SignInSequence.First);
        session.FollowIntoNext();
        Assert.Equal(chosen, Belongings);
    }

    [Theory]
    [InlineData("Bert"), InlineData("Anna")]
    public void From_a_run_a_new_account_fights_on_and_another_players_save_does_not_inherit_the_run(string account)
    {
        string anna = LinkedPlayer(), bert = NewPlayer("Pirate", 20);
        SceneConfig.LoadScene(new SceneHome());
        // Without IsForEveryone the settings hide btnLink, as checked below. SignInAs puts in a
        // device that has it set, so the button can be clicked later.
        SignInService.Device = new PracticeSignIn();
        RunSample.Play(RunSample.Trial, static () => PopupSettingInGame.getInstance().Show());
        Assert.False(Shown<PopupSettingInGame>().Find("btnLink")!.Active, "a desktop has no provider");
        GameDataManager.getInstance().SaveMission(isClearData: false, timePlayed: 1);
        Assert.True(GameDataManager.IsSavedMission());

        // This sequence only presses the button and reports true at once, so its result tells
        // nothing about the sign-in; the checks below wait for what the game does.
        SignInAs(account, static () =>
        {
            PopupSettingInGame.getInstance().Show();
            Click<PopupSettingInGame>("btnLink");
            return Task.FromResult(true);
        });
        // Anna's account has a save on the server, so a choice is asked and her save drops Bert's
        // run. "Bert" is new there, so nothing is asked.
        if (account == "Anna")
        {
            Click<PopupLinkFB>(Take);
            session.FollowIntoNext();
            Assert.Equal((anna, false), (Belongings, GameDataManager.IsSavedMission()));
            return;
        }
        // The player stays the same, so there is no next session to follow: the run goes on once
        // the settings are closed and the clock runs.
        Answers.PlayUntil(static () => !PopupSettingInGame.getInstance().IsShown && !Stage.Clock.IsPaused);
        Assert.Equal((bert, "practice:bert", true), (Belongings, DBHelper.GetPlayer()!.auth_id, PerkRun.IsOn));
    }

    [Fact]
    public void Choosing_neither_is_no_error_and_changes_nothing()
    {
        LinkedPlayer();
        string bert = NewPlayer("Pirate", 20), token = APIHelper.GetPlayerToken();
        Task<bool> signingIn = SignInAs("Anna");
        Shown<PopupLinkFB>().Hide();

        Assert.False(signingIn.Result());
        // The two nulls stand for no message shown and no new session begun.
        Assert.Equal((bert, token, null, null), (Belongings, APIHelper.GetPlayerToken(), PopupMessage.Existing, GameSession.Current.Next));
    }

    [Theory]
    [InlineData(null, API_LOGIN_WITH_FB, 0, null, "slow")]
    [InlineData(null, API_LOGIN_WITH_FB, 200, "<html>", "nonsense")]
    [InlineData(null, API_LOGIN_WITH_FB, 200, """{"success":1}""", "a success without a token")]
    [InlineData(null, null, -1, null, "gone")]
    [InlineData(Keep, API_LOGIN_WITH_FB, 503, "", "gone after the choice")]
    [InlineData(Keep, API_LOGIN_WITH_FB, 200, """{"success":1,"data":{"token":"x|y","player":{"uid":"z"}}}""", "a token that is not the player's")]
    [InlineData(Take, API_V2_LOAD_PLAYER_DATA, 0, null, "the save never comes")]
    [InlineData(Take, API_V2_LOAD_PLAYER_DATA, 200, """{"success":1,"data":{"player":""", "the save is cut short")]
    [InlineData(Take, API_V2_LOAD_PLAYER_DATA, 200, """{"success":1,"data":{}}""", "the save is empty")]
    public void A_server_that_fails_at_any_step_is_told_and_costs_nothing(string? choice, string? path, int status, string? text, string why)
    {
        if (why == "the save is empty") ExpectError("incomplete");
        using var server = new LoopbackServer { OnlyAt = path };
        LinkedPlayer();
        string bert = NewPlayer("Pirate", 20), token = APIHelper.GetPlayerToken();
        // Without a choice the failure is there from the first request. With one it must wait
        // until PopupLinkFB is shown, since that popup needs a login that was answered properly.
        if (choice == null) Fail();

        SignInAs("Anna");
        if (choice != null)
        {
            Shown<PopupLinkFB>();
            Fail();
            Click<PopupLinkFB>(choice);
        }
        // Every kind of failure is told with the same code, and Bert keeps both his belongings and
        // his token.
        AssertTold(ErrorCode.NO_REPLY);
        Assert.True(GameSession.Current.Next == null, why);
        Assert.Equal((bert, token), AfterKill.See(session, () => (Belongings, APIHelper.GetPlayerToken())));

        void Fail()
        {
            if (status < 0) server.Vanish();
            if (status == 0) APIService.getInstance().REQUEST_TIME_OUT = 3;
            server.Instead = _ => text == null ? null : (status, text);
        }
    }

    [Fact]
    public void A_server_that_keeps_the_device_under_the_accounts_id_hides_none_of_its_rows()
    {
        using var server = new LoopbackServer();
        // Belongings starts with the player's id, so the expected text is the old one with that id
        // replaced.
        string bert = NewPlayer("Pirate", 20), renamed = bert.Replace(DBHelper.GetPlayerId(), "account");
        // The first login is refused with code 3 and the second succeeds under the id "account". A
        // third would throw on the empty queue.
        var replies = new Queue<string>(["""{"error_code":3,"data":{}}""", """{"success":1,"data":{"token":"account|secret","player":{"uid":"account"}}}"""]);
        server.Instead = path => path == API_LOGIN_WITH_FB ? (200, replies.Dequeue()) : (503, "");

        SignInAs("Anna");
        session.FollowIntoNext();
        Assert.Equal((renamed, "Guest", "account|secret"), (Belongings, DBHelper.GetPlayer()!.username, APIHelper.GetPlayerToken()));
        Assert.All(DBHelper.GetList<DBPlayerHelmet>(), helmet => Assert.Equal("account", helmet.playerUid));
        // Other paths answer 503, so the helmet must still be waiting to be sent.
        Assert.Contains(DBService.getInstance().GetPendingUpdateTask(0), task => task.data == "helmet-of-Pirate");
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_sign_in_that_was_cut_short_never_mixes_two_players(bool saveComes)
    {
        using var server = new LoopbackServer { OnlyAt = API_V2_LOAD_PLAYER_DATA };
        string anna = LinkedPlayer(), annasToken = APIHelper.GetPlayerToken(), bert = NewPlayer("Pirate", 20);
        OfflineLogic.CheckName("Bert"); // a task that any token could carry
        // Sets up a sign-in that stopped halfway: the token is Anna's already, while the data and
        // the waiting task are still Bert's.
        APIHelper.SetPlayerToken(annasToken);
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_SIGNING_IN, APIHelper.PlayerIdOf(annasToken));
        session.Restart();
        if (!saveComes) server.Instead = _ => (500, "");

        // Must fail, or Bert's task would be sent under Anna's token.
        Assert.False(UpdateTaskMgr.getInstance().TellEverything().Result());
        Stage.Open(new SceneSplash());
        if (!saveComes) Click<PopupMessage>("btnLeft");
        ReachHome();
        // From here on the server answers by itself again, which OnlyFromServer needs.
        server.Instead = null;
        Assert.Equal(saveComes ? anna : bert, Belongings);
        // OnlyFromServer runs first, so the name is read from the reloaded save. "Bert" there
        // shows that his waiting task arrived under his own id.
        Assert.Equal(saveComes ? (anna, "Anna") : (bert, "Bert"), (OnlyFromServer(), DBHelper.GetPlayer()!.username));
    }

    [Fact]
    public void The_server_in_the_program_believes_no_real_provider()
    {
        LinkedPlayer();
        // The id is that of Anna's existing account, but under another provider; both ways to log
        // in must refuse it.
        var forged = new LoginData { login_provider = (int)LoginProvider.Google, f_user_id = "practice:anna" };
        Assert.Equal((123, 123), (APIHelper.LoginWithFirebaseAsync(forged).Result().error_code, APIHelper.LoginWithFirebaseFirstAsync(forged).Result().error_code));
    }
}
