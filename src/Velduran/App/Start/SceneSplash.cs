using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The first scene: it finds or makes the player, and leads on to the battle. Nothing that is missing outside of this device
/// keeps anyone from playing.
/// </summary>
sealed class SceneSplash : Node
{
    /// <summary>What each step of the way takes of the bar: configuration, player, server, home.</summary>
    static readonly float[] stepEnds = [0.2f, 0.7f, 0.9f, 1];

    /// <summary>A server that answers later is heard at the next start.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(5);

    readonly ScreenLoading screen = new();
    readonly SplashLand land = new();

    public SceneSplash() : base(SceneConfig.SCENE_SPLASH)
    {
        Add(land);
        Add(new Canvas("splash") { screen });
    }

    protected override void FirstFrame() => Begin();

    /// <summary>A start that fails is told and can be tried again: the player's files are as they were.</summary>
    async void Begin()
    {
        try
        {
            await Prepare();
            Start(GoHome());
        }
        catch (Exception error)
        {
            Log.Error("The game could not start", error);
            PopupMessage.Show("Default/start_failed", "Default/notice", "Default/retry", Begin);
        }
    }

    async Task Prepare()
    {
        GamePlayerPrefs.IncreaseOpenGameCount();
        MyFirebase.Init();
        if (MyFirebase.GetRemoteConfigInt(MyFirebase.AUTO_CHECK_LANGUAGE, 0) >= 1) LanguageUtils.CheckLanguage(MyFirebase.GetEnableLanguages());
        CheckFirstOpen();
        TellOfMaintenance();
        _ = APIHelper.UpdateGameVersion(hasBegun: () => IsGone);
        UpdateTaskMgr.getInstance();
        screen.UpdateProgress(stepEnds[0]);

        if (DBHelper.GetGameData() == null) OfflineMgr.InitData("");
        screen.UpdateProgress(stepEnds[1]);

        if (APIHelper.IsLoggedIn()) await Login();
        GamePlayerPrefs.SetReloadPlayerData(0);
        screen.UpdateProgress(stepEnds[2]);

        GameDataManager.getInstance().LoadPlayerLevel();
        StartupCheck.CheckOnOpenGame();
        PrepareHome();
        screen.UpdateProgress(stepEnds[3]);
    }

    /// <summary>Without an answer the game goes on with what is on this device.</summary>
    static async Task Login()
    {
        var login = APIHelper.LoginDevice();
        if (await Task.WhenAny(login, Task.Delay(patience)) != login) return;
        var answer = await login;
        if (answer.reply?.data?.need_reload == true) GamePlayerPrefs.SetReloadPlayerData(1);
        if (!answer.ok || !GamePlayerPrefs.IsShouldReloadPlayerData()) return;
        while (!(await APIHelper.LoadPlayerData()).ok)
            if (!await PopupMessage.AskAsync("Default/connect_server_fail", "Default/notice", yes: "Default/retry", no: "Default/play_anyway")) return;
    }

    static void CheckFirstOpen()
    {
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_FIRST_OPEN) > 0) return;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_FIRST_OPEN, 1);
        QZGameLog.LogEvent("FO");
        MyLocalNotificationManager.SendFirstSessionNotifications();
    }

    /// <summary>The game server takes a break; who wants to can read more, and everyone can play.</summary>
    static void TellOfMaintenance()
    {
        if (MyFirebase.GetRemoteConfigInt(MyFirebase.KEY_SERVER_MAINTAIN, 0) < 1) return;
        PopupMessage.Show(MyFirebase.GetRemoteConfigString(MyFirebase.KEY_SERVER_MAINTAIN_MSG), "Default/notice",
            onClickMiddle: () => WebPage.Open(MyFirebase.GetRemoteConfigString(MyFirebase.KEY_SERVER_MAINTAIN_LINK)));
    }

    void PrepareHome()
    {
        ArtStore.Shared.Prepare(SceneHome.Pages);
        if (new StoryBattle(DBHelper.GetGameData()!.data!.current_story_mode_chapter).LoadRoom() is not { } room) return;
        BattleController.PrepareLand(room);
        land.IsNeededLater = BattleController.LandOf(room) == land.Theme;
    }

    IEnumerator<Wait> GoHome()
    {
        yield return Wait.Until(() => screen.IsFull);
        ArtStore.Shared.LoadNow(SceneHome.Pages);
        SceneConfig.LoadScene(new SceneHome());
    }
}
