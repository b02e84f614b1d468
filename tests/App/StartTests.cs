using Velduran.Engine;

namespace Velduran.Tests;

public sealed class StartTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    static Stage Stage => GameSession.Current.Stage;

    /// <summary>From the splash to the home screen.</summary>
    static void Start()
    {
        Stage.Open(new SceneSplash());
        ReachHome();
    }

    static void ReachHome()
    {
        for (int frame = 0; SceneConfig.GetCurScene() != SceneConfig.SCENE_HOME; frame++)
        {
            Assert.True(frame < 2000, "the home screen never comes");
            Stage.Advance(0.02f);
            Thread.Sleep(1); // the answers of the server come from other threads
        }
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
        player = DBHelper.GetGameData()!;
        Assert.Equal((uid, gold, 2), (player.playerUid, player.gold, player.data!.session_count));
        Assert.Equal("chapter 1_1_3", $"{InGameBase.instance!.m_BattleController.Mode}");
    }

    [Fact]
    public void A_start_that_fails_makes_no_new_player_and_can_be_tried_again()
    {
        Start();
        string uid = DBHelper.GetPlayerId();
        session.Restart(() =>
        {
            foreach (string copy in Directory.GetFiles(session.Folder, "*.good*")) File.Delete(copy);
            Change("update DBGameData set db_data = '{' || db_data");
        });
        Stage.Open(new SceneSplash());
        for (int frame = 0; frame < 50; frame++) Stage.Advance(0.02f);
        Assert.True(PopupMessage.Existing is { IsShown: true });

        Change("update DBGameData set db_data = substr(db_data, 2)");
        Assert.True(Stage.Interface.Finger.Tap((UiNode)PopupMessage.Existing!.Find("btnRight")!));
        ReachHome();
        Assert.Equal(uid, DBHelper.GetGameData()!.playerUid);
    }

    void Change(string sql)
    {
        using var file = new Database(Path.Combine(session.Folder, DBService.DB_FILE_NAME));
        file.Run(sql);
    }

    [Fact]
    public void A_new_day_counts_once()
    {
        Start();
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        int days = player.login_day_count;
        Assert.False(StartupCheck.CheckNewDay());
        GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_CURRENT_GAME_DATE, "2020_1_1_0");
        Assert.True(StartupCheck.CheckNewDay());
        Assert.False(StartupCheck.CheckNewDay());
        Assert.Equal(days + 1, player.login_day_count);
    }
}
