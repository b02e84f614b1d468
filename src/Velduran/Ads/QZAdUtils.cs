using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The one way to a reward for a video: <c>if (await QZAdUtils.ShowAdsAsync("x2_speed")) Grant();</c>
/// Each request is answered exactly once.
/// </summary>
static partial class QZAdUtils
{
    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    static bool IsLowMem => ApplicationManager.getInstance().CheckIsLowMem();

    static (string, object) Mediation => ("mediation", AdMediationMgr.MediationType);

    static (string, object) Internet => ("internet", MyUtils.CheckInternet() ? 1 : 0);

    /// <summary>True when the reward is to be granted: the video was watched to its end, or the player may skip it.</summary>
    /// <param name="buttonName">What it was watched for.</param>
    /// <param name="customLogData">Goes into all reports about it.</param>
    public static async Task<bool> ShowAdsAsync(string buttonName, bool use_skip_ads_token = true, params IEnumerable<(string, object)> customLogData) =>
        await TryShowAdsAsync(buttonName, use_skip_ads_token, customLogData) == true;

    /// <summary>None when the player has turned to the tokens, or back, before any video began: the offer stands as before.</summary>
    /// <inheritdoc cref="ShowAdsAsync"/>
    public static async Task<bool?> TryShowAdsAsync(string buttonName, bool use_skip_ads_token = true, params IEnumerable<(string, object)> customLogData)
    {
        if (CheckRemoveAds() || use_skip_ads_token && CheckCanUseSkipAdsToken())
        {
            Skip(buttonName);
            return true;
        }
        if (IsLowMem)
        {
            Toast.showToast("Default/low_memory_for_video");
            return false;
        }
        if (IsTimeForTokens() && !await PopupShopSkipAds.ShowAsync(buttonName)) return null;
        if (!await ShowRewardedVideo(buttonName, [.. customLogData, Mediation, ("remove_ad", false)])) return false;
        CountWatched();
        PopupPurchaseRemoveAd.CheckShouldShow(buttonName);
        return true;
    }

    public static void CountWatched()
    {
        Count();
        GameTracking.TrackRewardAds();
    }

    /// <summary>Stands in for up to so many videos at once, and answers for how many: a token each, or all of them for who has bought that.</summary>
    public static int SkipVideos(string buttonName, int most)
    {
        int skipped = CheckRemoveAds() ? most : Math.Min(most, GetSkipAdsToken());
        for (int i = CheckRemoveAds() ? 1 : skipped; i > 0; i--) Skip(buttonName);
        return skipped;
    }

    /// <summary>An advertisement of any kind is on the screen.</summary>
    public static bool CheckIntersAd() => VideoState.Current.IsShowing;

    public static bool CheckRemoveAds() => VideoState.AreRemoved;

    /// <summary>The player has bought the rewards without the videos.</summary>
    public static void SetRemoveAds(bool isRemoveAds)
    {
        UserData.SetDataInt("remove_ad", isRemoveAds ? 1 : 0);
        TellButtons();
    }

    public static int GetSkipAdsToken() => Math.Max(0, Player?.skip_ads_token ?? 0);

    /// <summary>How many there are of those that it takes: "3/1".</summary>
    public static string WriteSkipAdsToken(int needed = 1) => $"{(CheckRemoveAds() ? Constants.INFINITY_SYNTAX : GetSkipAdsToken())}/{needed}";

    /// <summary>What a button shows that calls <see cref="ShowAdsAsync"/>: whoever has tokens pays one there, and sees no video.</summary>
    public static string PriceIcon => CheckCanUseSkipAdsToken() ? "icons/currency/skip_ads_token" : "ui/ad";

    public static bool CheckCanUseSkipAdsToken() => CheckCanUseSkipAdsMultiple(1);

    public static bool CheckCanUseSkipAdsMultiple(int times) => GetSkipAdsToken() >= times || CheckRemoveAds();

    static async Task<bool> ShowRewardedVideo(string buttonName, (string, object)[] report)
    {
        QZGameLog.LogAdEvent(QZGameLogCode.ad_button_click, buttonName, report);
        AdFunnel.TrackCallShow(AdKind.Rewarded, buttonName);
        if (!await WaitForAd(AdMediationMgr.CheckReloadRewardVideo))
        {
            QZGameLog.LogAdEvent(QZGameLogCode.ad_fail, buttonName, [.. report, Internet]);
            Toast.ShowNoInternet("require_internet");
            return false;
        }
        AdFunnel.TrackAvailable(AdKind.Rewarded, buttonName);
        bool isEarned = await WhileShowing(() => AdMediationMgr.ShowMdRewardVideo(buttonName));
        QZGameLog.LogAdEvent(isEarned ? QZGameLogCode.ad_got_reward : QZGameLogCode.ad_skip, buttonName, report);
        if (isEarned) AdFunnel.TrackRewardComplete(buttonName);
        return isEarned;
    }

    /// <summary>Gives one that is still on its way a few seconds; false when it has not come.</summary>
    static async Task<bool> WaitForAd(Func<bool> isReady)
    {
        int retries = MyFirebase.GetRemoteConfigInt(MyFirebase.RETRY_AD_TIME, 1);
        for (int retry = 1; !isReady(); retry++)
        {
            if (retry > retries || IsLowMem) return false;
            QZGameLog.LogAdRetry(retry);
            PopupLoading.Show();
            await CallFuncDelay.RealSeconds(MyFirebase.GetRemoteConfigInt(MyFirebase.RETRY_AD_DELAY, 2));
            PopupLoading.Hide();
        }
        return true;
    }

    /// <summary>One that fails counts as not seen.</summary>
    static async Task<bool> WhileShowing(Func<Task<bool>> show)
    {
        VideoState state = VideoState.Current;
        state.IsShowing = true;
        bool answer = false;
        try { answer = await show(); }
        catch (Exception error) { Log.Error("An advertisement could not be shown", error); }
        state.IsShowing = false;
        GamePlayerPrefs.SetDouble(GamePlayerPrefs.PREF_INTERS_LAST_CLOSE_TIME, Now);
        return answer;
    }

    /// <summary>After every few videos.</summary>
    static bool IsTimeForTokens() => VideoState.Current.AD_WATCHED_IN_SESSION++ >= GameConfigManager.CF_AD_WATCH_TO_SHOW_SKIP_ADS;

    static void Skip(string buttonName)
    {
        if (CheckRemoveAds()) Player!.favour_remove_ad_watched++;
        else DBHelper.DecreaseSkipAdsToken(DBHelper.GetGameData(), 1, buttonName);
        Count();
        FavourUtils.TellVideo();
        TellButtons();
    }

    /// <summary>A skipped video counts like a watched one. It reaches the disk with this frame, and so does whatever it pays.</summary>
    static void Count()
    {
        DBHelper.SaveSoon();
        if (Player is { } player) player.GetAdRewards().ad_watched_today++;
        Deed.WatchVideo.Count();
    }

    static void TellButtons() => NotificationCenter.PostNotification(null, NotificationKey.OnRewardedVideoStateChange);
}
