using static Velduran.GamePlayerPrefs;

namespace Velduran;

// Advertisements between two screens: none unless the configuration asks for them, and never in quick succession.
static partial class QZAdUtils
{
    static double Now => MyUtils.GetCurrentTimeInSeconds();

    public static bool ShouldDisableAds() => !GameConfigManager.ENABLE_ADS_INTER || CheckRemoveAds();

    /// <summary>True when one was shown; then the player has also been offered some rubies for it.</summary>
    public static async Task<bool> ShowInterstitial(string place)
    {
        if (ShouldDisableAds() || !CheckInterPace()) return false;
        AdFunnel.TrackPassedCappingTime();
        AdFunnel.TrackCallShow(AdKind.Interstitial, place);
        if (AdMediationMgr.CheckReloadInterstitial()) AdFunnel.TrackAvailable(AdKind.Interstitial, place);
        return await ShowWithThanks(place, thanksAt: place);
    }

    public static Task<bool> ShowInterstitialOpenGame(string place) => ShowWithThanks(place, thanksAt: "open_game");

    /// <summary>One attempt.</summary>
    public static async Task<bool> ShowInterstitialAsync(string place)
    {
        if (!CheckInterPace() || !AdMediationMgr.CheckReloadInterstitial()) return false;
        return await WhileShowing(() => AdMediationMgr.ShowMdInterstitial(place));
    }

    /// <summary>Enough rooms are played, and enough time has passed since the last one, the start of the program and the first day.</summary>
    public static bool CheckInterPace()
    {
        if (GetInt(PREF_INTER_MIN_ROOM) < DBHelper.GetConfigInt("inter_min_room", 3)) return false;
        if (Now - GetDouble(PREF_WATCH_REWARD_TIME) < DBHelper.GetConfigInt("reward_hide_inter", 0)) return false;
        int pace = DBHelper.GetConfigInt("inter_pace", 60);
        return pace <= 0 || Now - GetDouble(PREF_INTERS_LAST_CLOSE_TIME) >= pace
            && (GameTime.UtcNow - GameTime.start_game_time).TotalMinutes >= DBHelper.GetConfigInt("inter_delay_start", 2)
            && (GameTime.UtcNow - GameTime.GetInitTime()).TotalMinutes >= DBHelper.GetConfigInt("inter_delay_first_open", 3);
    }

    public static void CountRoom() => CountUp(PREF_INTER_MIN_ROOM);

    /// <summary>Counts a won battle; true when one is due after it.</summary>
    public static bool CheckShowAdEndGameWin() => IsDue(UserSegmentInterType.end_game, CountUp("endGameWinCount"));

    /// <summary>The same for any moment, counted under the given name; never the first time.</summary>
    public static bool CheckShowAdInterstitial(UserSegmentInterType moment, string type) => CountUp(type) is > 1 and var count && IsDue(moment, count);

    public static void LogPauseTime() => SetDouble(PREF_TIME_PAUSE_GAME, Now);

    /// <summary>Greets who has been away for long enough with one; true when it was shown.</summary>
    public static async Task<bool> CheckApplicationResume()
    {
        const string Place = "resume_game";
        if (ShouldDisableAds() || CheckIntersAd() || UserSegmentUtils.GetUserSegmentCongfig() is not { } segment) return false;
        if (segment.GetValue(UserSegmentInterType.pause_game) < 1 || !HavePassed(segment.time_inter_close, PREF_INTERS_LAST_CLOSE_TIME)
            || !HavePassed(segment.time_inter_pause, PREF_TIME_PAUSE_GAME)) return false;

        QZGameLog.LogAdEvent(QZGameLogCode.ad_interstitial_show, Place);
        return LogOutcome(Place, await ShowInterstitialAsync(Place));

        static bool HavePassed(int seconds, string stamp) => seconds > 0 && GetDouble(stamp) is > 0 and var then && Now - then >= seconds;
    }

    static async Task<bool> ShowWithThanks(string place, string thanksAt)
    {
        if (ShouldDisableAds()) return false;
        QZGameLog.LogAdEvent(QZGameLogCode.ad_interstitial_show, place);
        if (!LogOutcome(place, await WaitForAd(AdMediationMgr.CheckReloadInterstitial) && await ShowInterstitialAsync(place))) return false;
        GameTracking.TrackInterAds(DBHelper.GetGameData());
        if (PopupInterRewards.CanShow()) await PopupInterRewards.ShowReward(thanksAt);
        return true;
    }

    static bool LogOutcome(string place, bool wasShown)
    {
        QZGameLog.LogAdEvent(wasShown ? QZGameLogCode.ad_interstitial_success : QZGameLogCode.ad_interstitial_fail, place,
            wasShown ? [Mediation] : [Internet, Mediation]);
        return wasShown;
    }

    static bool IsDue(UserSegmentInterType moment, int count) => UserSegmentUtils.GetAdSegmentInterValue(moment) is > 0 and var every && count % every == 0;
}
