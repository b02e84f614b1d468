namespace Velduran;

/// <summary>Sends the publisher's endpoint a made-up install or purchase, to see whether it takes them.</summary>
static class AcquisitionReports
{
    public static readonly BackRoom Room = new(Wing.Tools, "Reports to the publisher", ("install", static () => Send(RecordUA).Forget()), ("purchase", static () => Send(SendPurchase).Forget()));

    /// <summary>A report waits until it is accepted, so none is made up while there is nowhere to send it.</summary>
    static async Task Send(Func<Task<bool>> report) => Toast.showToast(
        ServerAddress.UA_ENDPOINT == null ? $"Nothing was sent: {ServerAddress.Acquisition} names no address"
        : await report() ? "The report is accepted" : "The report waits, and is sent again", 4);

    static async Task<bool> RecordUA()
    {
        await PellarGameUA.getInstance().RecordUA(new AdjustAttribution { network = "test", campaign = "test panel" });
        return GamePlayerPrefs.GetInt(UAConstants.UA_SENT_TO_SERVER) > 0;
    }

    static async Task<bool> SendPurchase()
    {
        string id = $"test-{Guid.NewGuid()}";
        await PellarGameUA.getInstance().SendPurchase(new() { iap_id = "test", receipt = "test", isoCode = "USD", transactionId = id });
        return !UnsentPurchases.LoadListCachedIAP().Any(purchase => purchase.transactionId == id);
    }
}
