namespace Velduran;

enum AdKind { Rewarded, Interstitial }

/// <summary>What a network pays for one advertisement, in US dollars, and its own names for it.</summary>
sealed record AdRevenue(AdKind Kind, double Revenue, string Precision, string Platform, string Network, string AdUnit, string Format, string Placement, string Creative);

/// <summary>How far each advertisement gets, from being asked for to being paid for: for those who want to know what a player is worth.</summary>
static class AdFunnel
{
    public static void TrackPassedCappingTime() => MyAppsFlyer.TrackAdStep("af_inters_passed_capping_time", "");

    public static void TrackCallShow(AdKind kind, string placement) => Track(kind, "call_show", placement);

    public static void TrackAvailable(AdKind kind, string placement) => Track(kind, "available", placement);

    /// <summary>The blank belongs to the name under which it is counted.</summary>
    public static void TrackDisplayed(AdKind kind, string placement) => Track(kind, "displayed ", placement);

    public static void TrackLoadFail(AdKind kind) => Track(kind, "load_fail", "");

    public static void TrackRewardComplete(string placement) => Track(AdKind.Rewarded, "completed", placement);

    public static void TrackRevenue(AdRevenue paid)
    {
        QZGameLog.FirebaseLogEvent("ad_impression", ("ad_platform", paid.Platform), ("ad_source", paid.Network), ("ad_unit_name", paid.AdUnit),
            ("ad_format", paid.Format), ("placement", paid.Placement), ("value", paid.Revenue), ("currency", "USD"));
        QZGameLog.FirebaseLogEvent($"MAX_{paid.Kind}AdRevenuePaid", ("Placement", paid.Placement), ("Revenue", paid.Revenue), ("RevenuePrecision", paid.Precision),
            ("NetworkName", paid.Network), ("AdUnitIdentifier", paid.AdUnit), ("CreativeIdentifier", paid.Creative));
        MyAppsFlyer.TrackAppsFlyerAdRevenue(paid.Network, paid.AdUnit, paid.Format, paid.Placement, paid.Revenue);
        MyAdjust.LogAdRevenue(paid.Revenue, "USD", paid.Network, paid.AdUnit, paid.Placement);
    }

    static void Track(AdKind kind, string step, string placement) => MyAppsFlyer.TrackAdStep($"af_{(kind == AdKind.Rewarded ? "rewarded" : "inters")}_{step}", placement);
}
