using Velduran.Engine;

namespace Velduran;

/// <summary>Reacts to what happens around the game: the player looks elsewhere and comes back, a day begins, the battery runs low.</summary>
sealed class ApplicationManager : Node
{
    const float LooksAroundEvery = 5;
    const int SparingFrameRate = 30;

    double nextLook;

    /// <summary>How often a second the window is drawn; there is none without a window.</summary>
    public Action<int>? SetFrameRate { get; set; }

    /// <summary>None without a window: there is nothing to spare.</summary>
    public IDevice? Device { get; set; }

    static int low_mem_device => MyFirebase.GetRemoteConfigInt("low_mem_device", 4096);
    static int low_mem_warning => MyFirebase.GetRemoteConfigInt("low_mem_warning", 250);
    static float low_battery => MyFirebase.GetRemoteConfigFloat("low_battery", 0.1f);

    static bool IsPlaying => SceneHome.instance != null || SceneConfig.GetCurScene() is SceneConfig.SCENE_PUN_BALL or SceneConfig.SCENE_ARENA;

    public static ApplicationManager getInstance() => SingletonObject<ApplicationManager>.getInstance();

    public bool HasFocus { get; set; } = true;

    /// <summary>The player is there, and the hand rests. Whatever comes by itself waits for that, or it would come under a finger that taps.</summary>
    public bool HasAttention => HasFocus && Stage.Interface.Finger.RestsFor >= Finger.Moment;

    /// <summary>Whoever leaves may not come back, so everything is stored. Before the home screen there is nothing to lose.</summary>
    public void OnApplicationFocus(bool hasFocus)
    {
        HasFocus = hasFocus;
        if (hasFocus) LocalNotificationMgr.Withdraw();
        if (!IsPlaying || DBHelper.HasMadeWay) return; // beside another save the next touch begins anew
        DBHelper.ForceSaveGameData();
        MyTimeManager.OnApplicationFocus(hasFocus);
        if (!hasFocus) NoteLeaving();
        else if (SceneHome.instance is { } home) WelcomeBack(home);
    }

    public bool CheckIsLowDevice() => Device?.Memory.Total < low_mem_device;

    public bool CheckIsLowMem() => Device?.Memory.Free <= low_mem_warning;

    public bool CheckIsLowBattery() => Device?.BatteryLevel is > 0 and var level && level <= low_battery;

    /// <summary>A machine at the end of its strength draws less often. The steps of the battle stay, and so does its outcome.</summary>
    void CheckBatteryStatusChange()
    {
        if (CheckIsLowBattery() || CheckIsLowMem()) SetFrameRate?.Invoke(SparingFrameRate);
        else GameConfigManager.SetupFPS();
    }

    protected override void EveryFrame()
    {
        if (Clock.RealNow < nextLook) return;
        nextLook = Clock.RealNow + LooksAroundEvery;
        CheckBatteryStatusChange();
        if (!IsPlaying) return;
        if (!DBHelper.HasMadeWay) SceneHome.instance?.CheckNewDay();
        SceneHome.instance?.Disturb(OtherDevice.TryAsk);
        MendedSave.TellOnce().Forget();
        LocalNotificationMgr.ShowWhatIsDue(isPlayerHere: HasFocus);
        if (GameSession.Current.Get<PlayerStore>().HasFailed) Toast.showToast("Default/not_saved", duration: 3);
    }

    static void NoteLeaving()
    {
        GamePlayerPrefs.SetLastTimeNow(GamePlayerPrefs.PREF_LAST_PLAY_TIME);
        QZAdUtils.LogPauseTime();
    }

    static void WelcomeBack(SceneHome home)
    {
        if (home.m_CurHomeSubScreen == HomeSubScreen.None) home.Disturb(static () => PatrolHome.CheckAndForceShowPopupPatrol(canForceShowAfterInactive: true));
        if (home.CanShowTut()) QZAdUtils.CheckApplicationResume().Forget();
        home.StartHomeChecks();
    }
}
