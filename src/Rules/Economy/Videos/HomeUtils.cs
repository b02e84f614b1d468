namespace Velduran;

/// <summary>How often rubies are offered for a video. The remote value "home_ads_ruby" says after how many minutes again; 0 is never.</summary>
static class HomeUtils
{
    public static void TrackRubyAdsOpen() => GamePlayerPrefs.SetLastTimeNow(GamePlayerPrefs.PREF_LAST_SHOW_ADS_RUBY);

    public static bool CanShowBtnRuby()
    {
        int minutes = MyFirebase.GetRemoteConfigInt(MyFirebase.HOME_ADS_RUBY, 0), seconds = GamePlayerPrefs.CheckLastTime(GamePlayerPrefs.PREF_LAST_SHOW_ADS_RUBY);
        return minutes >= 1 && (seconds < 0 || seconds >= minutes * 60);
    }
}
