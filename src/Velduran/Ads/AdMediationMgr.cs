/*
 * Stands between the game and the device that shows advertisements. The static methods check
 * memory and readiness, then ask the instance of the current session to show one. The device
 * answers through IAdListener: its reports are posted to the stage, while a reward only sets a
 * flag that ShowVideo clears before showing and may read afterwards.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The advertisements of this device; what they tell is carried to the game's thread. One that is short of memory shows none.</summary>
sealed class AdMediationMgr : IAdListener
{
    /// <summary>How the reports call this way of getting advertisements.</summary>
    public const int MediationType = 2;

    readonly Stage stage = GameSession.Current.Stage;
    /// <summary>
    /// Volatile because Rewarded sets it directly, without posting to the stage, and ShowVideo may
    /// read it on another thread.
    /// </summary>
    volatile bool isAdsRewarded;

    public AdMediationMgr() => Device = new BreakInstead();

    public IAdvertisements Device
    {
        get;
        // Each device assigned is stored first and then started with this object as its listener.
        set => (field = value).Start(this);
    }

    static AdMediationMgr Current => GameSession.Current.Get<AdMediationMgr>();

    public static bool CheckReloadRewardVideo() => IsReady(AdKind.Rewarded);

    public static bool CheckReloadInterstitial() => !QZAdUtils.ShouldDisableAds() && IsReady(AdKind.Interstitial);

    public static async Task<bool> ShowMdRewardVideo(string place) => CheckReloadRewardVideo() && await Current.ShowVideo(place);

    /// <summary>
    /// Any end but NotSeen counts as shown, even an undecided one; a rewarded video is judged more
    /// strictly.
    /// </summary>
    public static async Task<bool> ShowMdInterstitial(string place) => CheckReloadInterstitial() && await Current.Device.Show(AdKind.Interstitial, place) != AdEnd.NotSeen;

    void IAdListener.LoadFailed(AdKind kind) => stage.Post(() => AdFunnel.TrackLoadFail(kind));

    void IAdListener.Displayed(AdKind kind, string placement) => stage.Post(() => AdFunnel.TrackDisplayed(kind, placement));

    void IAdListener.Rewarded() => isAdsRewarded = true;

    void IAdListener.RevenuePaid(AdRevenue paid) => stage.Post(() => AdFunnel.TrackRevenue(paid));

    static bool IsReady(AdKind kind) => !ApplicationManager.getInstance().CheckIsLowMem() && Current.Device.IsReady(kind);

    async Task<bool> ShowVideo(string place)
    {
        isAdsRewarded = false;
        AdEnd end = await Device.Show(AdKind.Rewarded, place);
        // Undecided means that the reward may still be reported. With the default wait of 0.3
        // seconds, a report after 0.1 earns it and one after 0.5 comes too late.
        if (end != AdEnd.Undecided) return end == AdEnd.Seen;
        await CallFuncDelay.RealSeconds(MyFirebase.GetRemoteConfigFloat(MyFirebase.IRS_RV_WAIT, 0.3f));
        return isAdsRewarded;
    }
}
