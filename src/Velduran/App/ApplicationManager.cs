using Velduran.Engine;

namespace Velduran;

/// <summary>Reacts to what happens around the game: the player looks elsewhere and comes back, or a new day begins.</summary>
sealed class ApplicationManager : Node
{
    const float LooksAtTheDayEvery = 10;

    double nextLook;

    /// <summary>How often a second the window is drawn; there is none without a window.</summary>
    public Action<int>? SetFrameRate { get; set; }

    public static ApplicationManager getInstance() => SingletonObject<ApplicationManager>.getInstance();

    /// <summary>Whoever leaves may not come back, so everything is stored.</summary>
    public void OnApplicationFocus(bool hasFocus)
    {
        DBHelper.ForceSaveGameData();
        MyTimeManager.OnApplicationFocus(hasFocus);
        if (hasFocus) SceneHome.instance?.StartHomeChecks();
    }

    protected override void EveryFrame()
    {
        if (Clock.RealNow < nextLook) return;
        nextLook = Clock.RealNow + LooksAtTheDayEvery;
        DailyQuestUtils.CheckAndResetDailyQuest();
        if (SceneHome.instance is { } home && StartupCheck.CheckNewDay()) home.CheckNotiFeatures();
    }
}
