using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The one way to a reward for a video: <c>if (await QZAdUtils.ShowAdsAsync("x2_speed")) Grant();</c>
/// Each request is answered exactly once.
/// </summary>
static partial class QZAdUtils
{
    public sealed class State
    {
        public bool IsShowing { get; set; }

        /// <summary>Since the player was last offered tokens that replace them.</summary>
        public int AD_WATCHED_IN_SESSION { get; set; }
    }

    static State Current => GameSession.Current.Get<State>();

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    static bool IsLowMem => ApplicationManager.getInstance().CheckIsLowMem();

    static (string, object) Mediation => ("mediation", AdMediationMgr.MediationType);

    static (string, object) Internet => ("internet", MyUtils.CheckInternet() ? 1 : 0);

    /// <summary>True when the reward is to be granted: the video was watched to its end, or the player may skip it.</summary>
    /// <param name="buttonName">What it was watched for.</param>
    /// <param name="customLogData">Goes into all reports about it.</param>
    public static async Task<bool> ShowAdsAsync(string buttonName, bool use_skip_ads_token = true, params IEnumerable<(string, object)> customLogData)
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
        if (IsTimeForTokens() && !await PopupShopSkipAds.ShowAsync(buttonName)) return false;
        if (!await ShowRewardedVideo(buttonName, [.. customLogData, Mediation, ("remove_ad", false)])) return false;
        Count();
        GameTracking.TrackRewardAds();
        PopupPurchaseRemoveAd.CheckShouldShow(buttonName);
        return true;
    }

    /// <summary>An advertisement of any kind is on the screen.</summary>
    public static bool CheckIntersAd() => Current.IsShowing;

    public static bool CheckRemoveAds() => UserData.GetDataInt("remove_ad", 0) > 0;

    /// <summary>The player has bought the rewards without the videos.</summary>
    public static void SetRemoveAds(bool isRemoveAds)
    {
        UserData.SetDataInt("remove_ad", isRemoveAds ? 1 : 0);
        TellButtons();
    }

    public static int GetSkipAdsToken() => Math.Max(0, Player?.skip_ads_token ?? 0);

    /// <summary>How many there are of the one that it takes: "3/1".</summary>
    public static string WriteSkipAdsToken() => $"{(CheckRemoveAds() ? Constants.INFINITY_SYNTAX : GetSkipAdsToken())}/1";

    public static bool CheckCanUseSkipAdsToken() => CheckCanUseSkipAdsMultiple(1);

    public static bool CheckCanUseSkipAdsMultiple(int times) => GetSkipAdsToken() >= times || CheckRemoveAds();

    static async Task<bool> ShowRewardedVideo(string buttonName, (string, object)[] report)
    {
        QZGameLog.LogAdEvent(QZGameLogCode.ad_button_click, buttonName, report);
        if (!await WaitForAd(AdMediationMgr.CheckReloadRewardVideo, buttonName, report))
        {
            QZGameLog.LogAdEvent(QZGameLogCode.ad_fail, buttonName, [.. report, Internet]);
            Toast.ShowNoInternet("require_internet");
            return false;
        }
        bool isEarned = await WhileShowing(() => AdMediationMgr.ShowMdRewardVideo(buttonName));
        QZGameLog.LogAdEvent(isEarned ? QZGameLogCode.ad_got_reward : QZGameLogCode.ad_skip, buttonName, report);
        return isEarned;
    }

    /// <summary>Gives one that is still on its way a few seconds; false when it has not come.</summary>
    static async Task<bool> WaitForAd(Func<bool> isReady, string place, (string, object)[] report)
    {
        int retries = MyFirebase.GetRemoteConfigInt(MyFirebase.RETRY_AD_TIME, 1);
        for (int retry = 1; !isReady(); retry++)
        {
            if (retry > retries || IsLowMem) return false;
            QZGameLog.LogAdEvent(QZGameLogCode.retry_ad, place, [.. report, ("retry_time", retry)]);
            PopupLoading.Show();
            await CallFuncDelay.RealSeconds(MyFirebase.GetRemoteConfigInt(MyFirebase.RETRY_AD_DELAY, 2));
            PopupLoading.Hide();
        }
        return true;
    }

    /// <summary>One that fails counts as not seen.</summary>
    static async Task<bool> WhileShowing(Func<Task<bool>> show)
    {
        State state = Current;
        state.IsShowing = true;
        bool answer = false;
        try { answer = await show(); }
        catch (Exception error) { Log.Error("An advertisement could not be shown", error); }
        state.IsShowing = false;
        GamePlayerPrefs.SetDouble(GamePlayerPrefs.PREF_INTERS_LAST_CLOSE_TIME, Now);
        return answer;
    }

    /// <summary>After every few videos.</summary>
    static bool IsTimeForTokens()
    {
        if (Current.AD_WATCHED_IN_SESSION++ < GameConfigManager.CF_AD_WATCH_TO_SHOW_SKIP_ADS) return false;
        Current.AD_WATCHED_IN_SESSION = 0;
        return true;
    }

    static void Skip(string buttonName)
    {
        if (CheckRemoveAds()) Player!.favour_remove_ad_watched++;
        else DBHelper.DecreaseSkipAdsToken(DBHelper.GetGameData(), 1, buttonName);
        Count();
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_ADS_WATCHED);
        TellButtons();
    }

    /// <summary>A skipped video counts like a watched one.</summary>
    static void Count()
    {
        if (Player is { } player) player.GetAdRewards().ad_watched_today++;
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.WatchAds, 1);
        Challenge7DaysUtils.RecordAddChallengeQuest(ChallengeQuestType.WATCH_ADS, 1);
        BattlePassUtils.RecordAddBattlePassQuest(BattlePassQuestVariable.WatchAds, 1);
    }

    static void TellButtons() => NotificationCenter.PostNotification(null, NotificationKey.OnRewardedVideoStateChange);
}
