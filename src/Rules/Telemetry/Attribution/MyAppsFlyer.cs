/*
 * Reports purchases, ad revenue and the steps of AdFunnel to AppsFlyer, and takes in what that
 * service tells about the player's origin. The session's instance holds the start-up flag and
 * receives the callbacks, while the tracking methods are static and go straight to the current
 * device. Each of these does nothing when ENABLE_APPSFLYER is off. Purchases and ad steps pass
 * through Send, which leaves out testers; ad revenue goes around it.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran;

/// <summary>The first attribution service: it hears of purchases and advertisements, under names of its own.</summary>
sealed class MyAppsFlyer
{
    const AttributionService Service = AttributionService.AppsFlyer;
    const string Sending = "Appsflyer send event: ";

    /// <summary>What store and taxes leave of a price.</summary>
    const decimal PublishersShare = 0.63m;

    /// <summary>
    /// Set after Device.Start has returned, so a start that throws can be tried again, while a
    /// further InitSDK on a started instance does nothing.
    /// </summary>
    bool m_IsInititial;

    static IAttribution Device => Attribution.Current.Device;

    public static MyAppsFlyer getInstance() => GameSession.Current.Get<MyAppsFlyer>();

    public void InitSDK()
    {
        if (!Constants.ENABLE_APPSFLYER || m_IsInititial) return;
        BuildConfigs publisher = Attribution.Current.Publisher;
        Device.Start(Service, new([publisher.AppsFlyerDevKey, publisher.AppsFlyerAppID], new() { ["debug"] = Constants.TEST_MODE }));
        m_IsInititial = true;
    }

    public void onConversionDataSuccess(string text) => Note("didReceiveConversionData", text);

    public void onConversionDataFail(string error) => Note("didReceiveConversionDataWithError", error);

    public void onAppOpenAttribution(string text)
    {
        // Note makes this check itself; here it also keeps the text from being parsed and logged
        // as a campaign.
        if (!Constants.ENABLE_APPSFLYER) return;
        Note(nameof(onAppOpenAttribution), text);
        try
        {
            var told = JObject.Parse(text);
            // A missing key turns into blank text, so a text without media_source logs no
            // campaign, while the other values may be passed on blank.
            if ($"{told["media_source"]}" is { Length: > 0 } source) QZGameLog.LogCampaign($"{told["match_type"]}", source, $"{told["campaign"]}", $"{told["adgroup"]}");
        }
        catch (Exception error) { Log.Warning($"Appsflyer get attribution fail - Msg: {error.Message} - Stacktrace: {error.StackTrace}"); }
    }

    public void onAppOpenAttributionFailure(string error) => Note(nameof(onAppOpenAttributionFailure), error);

    /// <summary>
    /// Decimal arithmetic keeps the amount exact, and the invariant culture keeps the decimal
    /// point: a price of 9.99 gives 9.99 * 0.63 = "6.2937".
    /// </summary>
    public static string GetAppsflyerIAPRevenue(decimal price) => (price * PublishersShare).ToString(CultureInfo.InvariantCulture);

    public static void TrackAppsFlyerPurchaseEvent(PurchaseItemData product)
    {
        if (!Constants.ENABLE_APPSFLYER) return;
        Log.Info(Sending + "af_purchase");
        Send("af_purchase", new() { ["af_revenue"] = GetAppsflyerIAPRevenue(product.price), ["af_content_id"] = product.iap_id, ["af_currency"] = product.isoCode });
    }

    /// <summary>Also of testers: the network has paid for them too.</summary>
    public static void TrackAppsFlyerAdRevenue(string ad_network, string ad_unit_name, string ad_format, string placement, double revenue)
    {
        if (!Constants.ENABLE_APPSFLYER) return;
        Log.Info(Sending + "ad_revenue");
        if (Constants.SHOW_LOG)
            Log.Info($"{Sending}ad_revenue - params: ad_network:{ad_network} - ad_unit_name:{ad_unit_name} - ad_format: {ad_format} - placement: {placement} - revenue: {revenue} USD");
        Device.TrackAdRevenue(Service, new("applovin_max", ad_network, revenue, "USD", new() { ["ad_unit"] = ad_unit_name, ["ad_type"] = ad_format, ["placement"] = placement }));
    }

    /// <summary>A step of the <see cref="AdFunnel"/>.</summary>
    public static void TrackAdStep(string eventName, string placement)
    {
        if (!Constants.ENABLE_APPSFLYER) return;
        SimpleLog.Log(Sending + eventName);
        Send(eventName, new() { ["placement"] = placement });
    }

    static void Send(string eventName, Dictionary<string, string> values)
    {
        // The callers write their log line before this check, so a tester's log names events that
        // are not tracked.
        if (!GameUtils.IsTester()) Device.Track(Service, new(eventName, values));
    }

    static void Note(string what, string text)
    {
        if (Constants.ENABLE_APPSFLYER) Device.Note(Service, what, text);
    }
}
