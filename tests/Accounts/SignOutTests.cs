/*
 * Checks clearing all data and logging out, with and without a linked account. Both ways are
 * started through the popups and, when they succeed, lead to a following session that the test
 * enters with FollowIntoNext. A failing server must leave the player and the current session as
 * they are. Belongings sums up the player in one string, so that the states before and after can
 * be compared.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SignOutTests : AccountTest
{
    [Theory]
    [InlineData(true), InlineData(false)]
    public void After_clearing_nothing_old_returns_but_the_address_of_the_server(bool isKnown)
    {
        using var server = new LoopbackServer();
        if (isKnown) LinkedPlayer();
        else SamplePlayer.At(1, 3, 5);
        string old = DBHelper.GetPlayerId();
        // Switched off so that finding MUSIC on again later proves that the settings were reset
        // too.
        GameSetting.getInstance().SaveSetting_Music(false);

        ClearData();
        session.FollowIntoNext();
        Assert.Equal(SceneConfig.SCENE_LOGIN, SceneConfig.GetCurScene());
        Assert.Equal((null, "", null), AfterKill.See(session, () => (DBHelper.GetGameData(), APIHelper.GetPlayerToken(), LoginManager.GetLoginData())));
        Assert.Equal((true, false), (GameSetting.getInstance().MUSIC, APIService.getInstance().IsInside));

        Assert.True(SignInAs("Anna", SignInSequence.First).Result()); // the account is a new one again
        session.Restart();
        Stage.Open(new SceneSplash());
        ReachHome();
        // Signing in with the same account after clearing must not bring the old player back.
        Assert.NotEqual(old, DBHelper.GetPlayerId());
        Assert.Equal(($"{DBHelper.GetPlayerId()} 150 Knight", "Anna"), (Belongings, DBHelper.GetPlayer()!.username));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_server_that_fails_stops_clearing_and_logging_out(bool clears)
    {
        using var server = new LoopbackServer();
        string anna = LinkedPlayer();
        // Set only after LinkedPlayer, which needs a server that answers; from here on requests
        // get a 500.
        server.Instead = _ => (500, "");
        if (clears) ClearData();
        else LogOut();

        AssertTold(ErrorCode.NO_REPLY);
        // Nothing was lost, and no following session was prepared.
        Assert.Equal((anna, null), (Belongings, GameSession.Current.Next));
    }

    [Fact]
    public void Who_logs_out_finds_the_very_last_ruby_again_or_plays_as_a_guest()
    {
        LinkedPlayer();
        // Changed just before logging out and not saved here, so the log-out itself has to bring
        // this ruby to the server.
        DBHelper.GetGameData()!.ruby += 1;
        string anna = Belongings;
        LogOut();
        session.FollowIntoNext();
        SignInAs("Anna", SignInSequence.First);
        session.FollowIntoNext();
        Assert.Equal(anna, Belongings);

        ReachHome();
        LogOut();
        session.FollowIntoNext();
        // Taps again and again until a tap reaches the button.
        Answers.PlayUntil(() => Stage.Interface.Finger.Tap((UiNode)Stage.Scene.Find("btnPlayNow")!));
        ReachHome();
        Assert.Equal("Guest", DBHelper.GetPlayer()!.username);
    }

    static void ClearData()
    {
        PopupSettings.getInstance().ShowSettings(isInGame: true);
        Click<PopupSettings>("btnAccount");
        Click<PopupLoginSelect>("btnClearData");
        Click<PopupMessage>("btnRight");
    }

    static void LogOut()
    {
        // The task is not awaited, because the question that the next line answers belongs to it.
        SignOut.LogOut().Forget();
        Click<PopupMessage>("btnRight");
    }
}
