using Velduran.Engine;

namespace Velduran;

/// <summary>Reacts to what happens around the game: the player looks elsewhere and comes back, or a new day begins.</summary>
sealed class ApplicationManager : Node
{
    const float LooksAtTheDayEvery = 5;

    double nextLook;

    /// <summary>How often a second the window is drawn; there is none without a window.</summary>
    public Action<int>? SetFrameRate { get; set; }

    public static ApplicationManager getInstance() => SingletonObject<ApplicationManager>.getInstance();

    /// <summary>Whoever leaves may not come back, so everything is stored. Before the home screen there is nothing to lose.</summary>
    public void OnApplicationFocus(bool hasFocus)
    {
        if (SceneHome.instance is not { } home) return;
        DBHelper.ForceSaveGameData();
        MyTimeManager.OnApplicationFocus(hasFocus);
        if (hasFocus) home.StartHomeChecks();
    }

    protected override void EveryFrame()
    {
        if (Clock.RealNow < nextLook) return;
        nextLook = Clock.RealNow + LooksAtTheDayEvery;
        SceneHome.instance?.CheckNewDay();
    }
}
