namespace Velduran;

/// <summary>The advertisements of this device. One that is short of memory shows none.</summary>
sealed class AdMediationMgr
{
    /// <summary>How the reports call this way of getting advertisements.</summary>
    public const int MediationType = 2;

    public IAdvertisements Device { get; set; } = new BreakInstead();

    static IAdvertisements Ads => GameSession.Current.Get<AdMediationMgr>().Device;

    public static bool CheckReloadRewardVideo() => IsReady(AdKind.Rewarded);

    public static bool CheckReloadInterstitial() => !QZAdUtils.ShouldDisableAds() && IsReady(AdKind.Interstitial);

    public static async Task<bool> ShowMdRewardVideo(string place) => CheckReloadRewardVideo() && await Ads.Show(AdKind.Rewarded, place);

    public static async Task<bool> ShowMdInterstitial(string place) => CheckReloadInterstitial() && await Ads.Show(AdKind.Interstitial, place);

    static bool IsReady(AdKind kind) => !ApplicationManager.getInstance().CheckIsLowMem() && Ads.IsReady(kind);
}
