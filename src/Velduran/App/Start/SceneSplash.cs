/*
 * Takes the game from its first frame to the intro story or the home scene. FirstFrame runs
 * BeginWithFiles, which lets HasFiles settle the player's folder and then hands over to Begin.
 * That goes through services, player, checks and art in turn, moving the bar after each, then puts
 * its questions and starts the coroutine that leaves once the bar is full. CheckLogin has to come
 * before DoOpenNextScene and PrepareHome, since both rely on the game data that it loads or makes.
 * tellsStory, set on the way, decides where the start leads.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The first scene: it finds or makes the player, and leads on to the battle. Nothing that is missing outside of this device
/// keeps anyone from playing.
/// </summary>
sealed partial class SceneSplash : Node
{
    /// <summary>What each step of the way takes of the bar: services, player, checks, art.</summary>
    static readonly int[] LOADING_PHARASE_PERCENT = [20, 50, 20, 10];

    readonly ScreenLoading screen = new();
    readonly SplashLand land = new();
    int loading_phrase;
    double loading_time_start;
    bool tellsStory;

    public SceneSplash() : base(SceneConfig.SCENE_SPLASH)
    {
        Add(land);
        // The loader's image begins at alpha 0, so the land is seen unless a picture has loaded.
        Add(new Canvas("splash") { new SplashLoader(), screen });
    }

    /// <summary>
    /// Real seconds since the first frame, to the hundredth, for the reports. Time spent on
    /// questions counts too, and a retry does not set it back.
    /// </summary>
    double SecondsSoFar => Math.Round(Clock.RealNow - loading_time_start, 2);

    protected override void FirstFrame()
    {
        loading_time_start = Clock.RealNow;
        BeginWithFiles().Forget();
    }

    async Task BeginWithFiles()
    {
        // On false the session has been told to begin anew with another SceneSplash, so this one
        // must do nothing more.
        if (!await HasFiles()) return;
        // Counted here and not in Begin, which a retry calls again: one opening counts once.
        GamePlayerPrefs.IncreaseOpenGameCount();
        Begin().Forget();
    }

    /// <summary>A start that fails is told and can be tried again: the player's files are as they were.</summary>
    async Task Begin()
    {
        try
        {
            // A retry comes through here again; without this NextPhrase would reach past the four
            // parts.
            loading_phrase = 0;
            InitApp();
            NextPhrase();
            await CheckLogin();
            NextPhrase();
            DoOpenNextScene();
            NextPhrase();
            PrepareHome();
            NextPhrase();
            await PopupTerm.AskOnce();
            await MendedSave.TellOnce();
            if (!await FormerSave.AskOnce()) return;
            await AskAboutSavedRun();
            Start(tellsStory ? TellStory() : GoToHomeScene());
        }
        catch (Exception error)
        {
            Log.Error("The game could not start", error);
            PopupMessage.Show(IsOfDisk(error) ? "Default/not_saved" : "Default/start_failed", "Default/notice", "Default/retry", () => Begin().Forget());
        }
    }

    /// <summary>
    /// Judged by the innermost error. A missing file or folder is an IOException too but is left
    /// out, so it is told as start_failed, while a full disk is told as not_saved.
    /// </summary>
    static bool IsOfDisk(Exception error) => error.GetBaseException() is IOException and not (FileNotFoundException or DirectoryNotFoundException)
        or UnauthorizedAccessException or DatabaseException { IsOfDisk: true };

    /// <summary>
    /// Raises the count first, then sums that many parts: the four calls give 0.2, 0.7, 0.9 and 1.
    /// A fifth without a reset would throw.
    /// </summary>
    void NextPhrase() => screen.UpdateProgress(LOADING_PHARASE_PERCENT[..++loading_phrase].Sum() / 100f);

    void InitApp()
    {
        CheckLanguage(); // whatever goes wrong from here on is told in it
        MyFirebase.Init();
        CheckFirstOpen();
        StartAttribution();
        GameConfigManager.CheckUpdateGameVersionFromGameServer();
        GameConfigManager.UpdateGameConfig(hasBegun: () => IsGone).Forget();
        MyFacebookUtil.UpdateCountry().Forget();
        QZGameLog.LogEvent("load_flash_screen", ("time_elapse", SecondsSoFar));
    }

    public static void CheckLanguage()
    {
        if (MyFirebase.GetRemoteConfigInt(MyFirebase.AUTO_CHECK_LANGUAGE, 0) >= 1) LanguageUtils.CheckLanguage(MyFirebase.GetEnableLanguages());
    }

    /// <summary>Players can be put into groups from afar, so that their reports can be compared: the group takes the place of their name.</summary>
    static void SetSegment()
    {
        // A remote 0 leaves the stored group alone, so whoever was once put into one stays in it.
        // The next line reads the store again and so covers both a new group and an earlier one.
        if (MyFirebase.GetRemoteConfigInt(MyFirebase.MAP_SEGMENT, 0) is > 0 and var chosen)
            GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_USER_MAP_SEGMENT, chosen);
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_USER_MAP_SEGMENT) is > 0 and var segment) QZGameLog.Set(UserProperty.USERNAME, segment);
    }

    static void StartAttribution()
    {
        MyAdjust.InitSDK();
        MyAppsFlyer.getInstance().InitSDK();
        PellarGameUA.getInstance().InitSDK("harrowmere", ServerAddress.UA_TOKEN);
    }

    static void CheckFirstOpen()
    {
        if (Constants.SHOW_FPS) MyMiniProfiler.getInstance().StartCollectData();
        LogConsole.FollowFlags();
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_FIRST_OPEN) > 0) return;
        // Marked before the reports go out, so that a retry of Begin, which comes through here
        // again, does not repeat them.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_FIRST_OPEN, 1);
        QZGameLog.LogEvent(QZGameLogCode.qz_first_open);
        QZGameLog.LogEvent("tutorial_0");
        MyLocalNotificationManager.SendFirstSessionNotifications();
    }

    void DoOpenNextScene()
    {
        GameDataManager.getInstance().LoadHeroMainStat();
        GameDataManager.getInstance().LoadPlayerLevel();
        MyTimeManager.LoadServerTime().Forget();
        StartupCheck.CheckOnOpenGame();
        ATTUtils.CheckAndShowATT("splash");
        QZGameLog.LogEvent("load_splash_complete", ("time", MyTimeManager.GetTimeFromOpenGame()));
        if (!UserData.GetIsFinishTut()) BeginFirstStory();
    }

    void BeginFirstStory()
    {
        if (MyFirebase.GetRemoteConfigInt(MyFirebase.DISABLE_TUT, 0) < 1) GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOULD_SHOW_TUT, 1);
        GameDataManager.getInstance().m_CurWorld = 1;
        QZGameLog.LogEvent("flash_to_tut", ("elapse_time", SecondsSoFar));
        // With the intro enabled and a count of 0 the story is told. With a count of 1 the play is
        // counted below, and the start leads to the home scene.
        tellsStory = Constants.ENABLE_INTRO_STORY && DBHelper.GetGameData()!.data!.play_story_mode_count == 0;
        if (tellsStory) return; // it counts the play itself
        QZGameLog.LogScreen(SceneConfig.SCENE_STORY_MODE, "Splash");
        OfflineLogic.CountPlay(GameMode.StoryMode, world: 1);
    }

    /// <summary>A run that was interrupted stays unless the player says otherwise.</summary>
    static async Task AskAboutSavedRun()
    {
        if (!GameDataManager.IsSavedMission()) return;
        SceneConfig.SetContinueRequest(MyFirebase.GetRemoteConfigInt(MyFirebase.SAVED_GAME_START, 0) >= 1);
        // An existing continue request skips the question. Without one, a no clears the run.
        if (SceneConfig.m_ContinueRequestExist || await WantsToGoOn()) GameDataManager.getInstance().LoadSavedMission();
        else GameDataManager.getInstance().ClearMissionData();
    }

    static async Task<bool> WantsToGoOn()
    {
        (string, object) world = ("world", GameDataManager.SavedWorld);
        QZGameLog.LogEvent(QZGameLogCode.room_restart_ask, world);
        bool goesOn = await PopupMessage.AskAsync("Default/msg_play_previous", "Default/notice");
        QZGameLog.LogEvent(goesOn ? QZGameLogCode.room_restart_ok : QZGameLogCode.room_restart_cancel, world);
        return goesOn;
    }

    void PrepareHome()
    {
        // Begun while questions and the bar still take time; DoGoToHome calls LoadNow for the same
        // pages.
        ArtStore.Shared.Prepare(SceneHome.Pages);
        Announced.SearchMeanwhile();
        BattleController.PrepareLand(new StoryBattle(DBHelper.GetGameData()!.data!.current_story_mode_chapter));
    }

    IEnumerator<Wait> TellStory()
    {
        yield return Wait.Until(() => screen.IsFull);
        PopupStoryIntro.getInstance().ShowIntro();
    }

    IEnumerator<Wait> GoToHomeScene()
    {
        // The last NextPhrase has already asked for 1, but the scene changes only when the bar
        // itself has got there.
        yield return Wait.Until(() => screen.IsFull);
        // SplashLoader reads this name in its first frame, which is past, so a new picture waits
        // for the next start.
        SplashLoader.RememberForNextStart();
        QZGameLog.LogEvent("flash_to_home", ("elapse_time", SecondsSoFar));
        QZGameLog.LogScreen(SceneConfig.SCENE_HOME, SceneConfig.SCENE_SPLASH);
        // Both ways end in DoGoToHome. It is static and needs nothing of this scene, so the
        // download can call it when it is done.
        if (AssetBundleManager.CheckNeedDownloadAssets()) SceneCheckAssets.DownloadAsset(isAdditionalAssets: false, DoGoToHome);
        else DoGoToHome();
    }

    static void DoGoToHome()
    {
        // Before LoadScene, so that the home scene finds its pages loaded.
        ArtStore.Shared.LoadNow(SceneHome.Pages);
        AdMoments.Current.GameOpened();
        PopupStartChest.GameOpened();
        SceneConfig.LoadScene(new SceneHome());
        AssetBundleManager bundles = AssetBundleManager.getInstance();
        if (bundles.CheckCanUpdateByAssetBundle() && AssetBundleManager.IS_FORCE_UPDATE) bundles.StartDownloadAsync();
    }
}
