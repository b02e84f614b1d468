using Velduran.Engine;

namespace Velduran;

/// <summary>A picture for a special occasion in place of the land. The configuration names it, and the next start shows it.</summary>
sealed class SplashLoader : UiNode
{
    readonly RemoteImage imgSplash = new("ui/logo") { Stretch = Stretch.Both, Alpha = 0 };

    public SplashLoader()
    {
        Stretch = Stretch.Both;
        Compose(imgSplash);
    }

    public static void RememberForNextStart() => GamePlayerPrefs.SetString(GamePlayerPrefs.PREF_SPLASH_SCREEN_BG, DBHelper.GetConfigString("splash_name", ""));

    protected override void FirstFrame()
    {
        if (GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_SPLASH_SCREEN_BG) is { Length: > 0 } name)
            imgSplash.LoadImageOrUrl("Images/UI/Splash", "/images/splash/" + Uri.EscapeDataString(name), isThere => imgSplash.Alpha = isThere ? 1 : 0);
    }
}
