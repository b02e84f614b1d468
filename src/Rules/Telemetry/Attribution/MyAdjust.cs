/*
 * Reports game events, purchases and ad revenue to Adjust, and passes on what that service tells
 * about a player's origin. InitSDK hands the keys and AttributionChangedCallback to the device;
 * the callback sends the answer to QZGameLog. LogEvent and LogPurchaseEvent both build their
 * report in NewEvent, which gives null when the event has no token or the service is to hear
 * nothing. LogAdRevenue needs no token and so asks IsSilent itself.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Which advertisement has brought the player, as far as the service knows.</summary>
sealed record AdjustAttribution
{
    public string? adid, network, adgroup, campaign, creative, clickLabel, trackerName, trackerToken, costType, costCurrency;
    /// <summary>
    /// Null means that no cost was told, which differs from a cost of 0: PellarGameUA writes the
    /// first as blank text and the second as "0".
    /// </summary>
    public double? costAmount;
}

/// <summary>The second attribution service: it hears only of the events for which the publisher has a token.</summary>
static class MyAdjust
{
    const AttributionService Service = AttributionService.Adjust;

    static IAttribution Device => Attribution.Current.Device;

    static bool IsSilent => !Constants.ENABLE_ADJUST || GameUtils.IsTester();

    /// <summary>Also when it is to hear nothing: it still tells where the player came from.</summary>
    public static void InitSDK()
    {
        BuildConfigs publisher = Attribution.Current.Publisher;
        Dictionary<string, object> settings = new()
        {
            ["environment"] = "production", ["allow_suppress_log_level"] = true, ["log_level"] = "debug",
            ["send_in_background"] = true, ["event_buffering"] = true, ["delay_start"] = 3.5, ["callback_object"] = "Adjust",
        };
        Device.Start(Service, new([publisher.AdjustKey, .. publisher.AdjustSecrets], settings) { OnAttribution = AttributionChangedCallback });
    }

    public static void LogEvent(string eventName, IReadOnlyDictionary<string, object>? eventData)
    {
        if (NewEvent(eventName, eventData) is not { } report) return;
        if (Constants.SHOW_LOG) SimpleLog.Log("Adjust log event: ", eventName, report.Name);
        Device.Track(Service, report);
    }

    public static void LogPurchaseEvent(string eventName, IReadOnlyDictionary<string, object>? eventData, PurchaseItemData? purchase)
    {
        if (purchase == null || NewEvent(eventName, eventData) is not { } report) return;
        Log.Info($"IAP: Adjust log purchase event: {eventName} - token: {report.Name}");
        Device.Track(Service, purchase.iap_id == "" ? report : report with { Revenue = ((double)purchase.price, purchase.isoCode, purchase.transactionId) });
    }

    public static void LogAdRevenue(double revenue, string currency, string network, string adUnitIdentifier, string placement)
    {
        if (!IsSilent) Device.TrackAdRevenue(Service, new("applovin_max_sdk", network, revenue, currency, new() { ["ad_unit"] = adUnitIdentifier, ["placement"] = placement }));
    }

    public static void AttributionChangedCallback(AdjustAttribution? attribution)
    {
        if (Constants.SHOW_LOG) SimpleLog.Log("Adjust: Attribution changed!");
        // Fields that were not told go on as blank text; a null attribution logs no campaign at
        // all.
        if (attribution is { } told) QZGameLog.LogCampaign(told.trackerName ?? "", told.network ?? "", told.campaign ?? "", told.adgroup ?? "", told.creative ?? "");
    }

    /// <summary>None when the service is not to hear of it.</summary>
    static AttributionEvent? NewEvent(string eventName, IReadOnlyDictionary<string, object>? eventData)
    {
        // The token, not the event name, becomes the name of the report, so an event without one
        // cannot be sent.
        if (QZGameLogCode.GetAdjustToken(eventName, Attribution.Current.Publisher) is not { Length: > 0 } token || IsSilent) return null;
        // Entries with a null value are dropped. The rest are written in the invariant culture, so
        // 1.5 stays "1.5" on a device that uses decimal commas; null event data gives an empty
        // dictionary.
        Dictionary<string, string> values = eventData?.Where(static entry => entry.Value != null)
            .ToDictionary(static entry => entry.Key, static entry => FormattableString.Invariant($"{entry.Value}")) ?? [];
        return new(token, values) { PartnerValues = values };
    }
}
