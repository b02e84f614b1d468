/*
 * Gathers install origins and purchases into the records that UANetwork posts. InitSDK has to come
 * first: it stores the game id and token that go with each post, and starts a repeating check for
 * whatever is still unsent. Both RecordUA overloads bring their service's answer into one
 * UAGameUser, which Record completes, saves in the preferences and then tries to send.
 * SendPurchase hands its record straight to UANetwork, which does its own storing.
 */
using System.Globalization;

namespace Velduran;

/// <summary>
/// Tells the publisher's own endpoint where an install came from, and what was bought. Nothing in a player's game asks it to,
/// and without an address in the settings nothing is posted.
/// </summary>
sealed class PellarGameUA
{
    const float m_IntervalCheckReSend = 10;

    bool isChecking;

    public string ua_game_id { get; private set; } = "";

    public string ua_token { get; private set; } = "";

    public static PellarGameUA getInstance() => GameSession.Current.Get<PellarGameUA>();

    public void InitSDK(string game_id, string token)
    {
        (ua_game_id, ua_token) = (game_id, token);
        // A repeated InitSDK replaces the id and token but must not start a second chain of
        // checks, since each chain renews itself without end.
        if (isChecking) return;
        isChecking = true;
        CheckAgainAndAgain();
    }

    public Task RecordUA(AdjustAttribution told) => Record(new()
    {
        network = told.network ?? "", campaign = told.campaign ?? "", adgroup = told.adgroup ?? "", creative = told.creative ?? "", source = "Adjust",
        rawData = Json.Write(new Dictionary<string, string>
        {
            ["adid"] = told.adid ?? "", ["network"] = told.network ?? "", ["adgroup"] = told.adgroup ?? "", ["campaign"] = told.campaign ?? "",
            ["creative"] = told.creative ?? "", ["clickLabel"] = told.clickLabel ?? "", ["trackerName"] = told.trackerName ?? "",
            ["trackerToken"] = told.trackerToken ?? "", ["costType"] = told.costType ?? "",
            ["costAmount"] = told.costAmount?.ToString(CultureInfo.InvariantCulture) ?? "", ["costCurrency"] = told.costCurrency ?? "",
        }),
    });

    /// <summary>
    /// The fallback "Kochava" applies when the key network_id is missing; a key that is there with
    /// a null value gives blank text instead.
    /// </summary>
    public Task RecordUA(IReadOnlyDictionary<string, object> told) => Record(new()
    {
        network = $"{told.GetValueOrDefault("network_id", "Kochava")}", campaign = $"{told.GetValueOrDefault("campaign_id")}",
        creative = $"{told.GetValueOrDefault("creative_id")}", source = "Kochava", rawData = Json.Write(told),
    });

    public Task SendPurchase(PurchaseItemData purchase) => UANetwork.SendPurchase(new()
    {
        userId = Constants.TEST_MODE ? "test" : "", iapId = purchase.iap_id, receipt = purchase.receipt, price = purchase.price,
        isoCode = purchase.isoCode, transactionId = purchase.transactionId,
    });

    /// <summary>The device is asked until it has told one.</summary>
    public static async Task<string> CheckAdvertisingId()
    {
        // The device is asked only while no id is stored, and an empty answer is not saved, so the
        // next call asks again.
        if (GamePlayerPrefs.GetString(UAConstants.UA_ADVERTISING_ID) == "" && await AdConsent.Device.RequestAdvertisingId() is { Length: > 0 } id)
            GamePlayerPrefs.SetString(UAConstants.UA_ADVERTISING_ID, id);
        return GamePlayerPrefs.GetString(UAConstants.UA_ADVERTISING_ID);
    }

    /// <summary>
    /// Both sends run side by side. Skipping them while the endpoint is out of reach loses nothing,
    /// because they read from what is stored.
    /// </summary>
    public static Task CheckReSendMissingRequest() =>
        UANetwork.IsReachable ? Task.WhenAll(UANetwork.SendGameUser(), UANetwork.CheckReSendPurchase()) : Task.CompletedTask;

    static void CheckAgainAndAgain()
    {
        CheckReSendMissingRequest().Forget();
        // The next check is planned without waiting for the sends just begun; UANetwork keeps a
        // slow one from being posted twice.
        CallFuncDelay.CallFunc(m_IntervalCheckReSend, realtime: true, CheckAgainAndAgain);
    }

    async Task Record(UAGameUser user)
    {
        (user.gameId, user.userId, user.platform) = (ua_game_id, await CheckAdvertisingId(), MyUtils.GetCurrentRuntimePlatform());
        // The order matters: SendGameUser reads the user back from the preferences, so saving must
        // come before the check.
        GamePlayerPrefs.SetString(UAConstants.UA_SAVED_GAME_USER, Json.Write(user));
        await CheckReSendMissingRequest();
    }
}

/// <summary>
/// Renaming a key cuts the game off from what players have already stored; without the sent flag,
/// for example, a saved user would be posted again.
/// </summary>
static class UAConstants
{
    public const string
        UA_ADVERTISING_ID = "ua_advert_id",
        UA_SENT_TO_SERVER = "ua_sent_to_server",
        UA_SAVED_GAME_USER = "ua_saved_game_user",
        UA_UNSENT_PURCHASES = "iap_data_need_send";
}

sealed class UAGameUser
{
    public string gameId = "", userId = "", network = "", campaign = "", adgroup = "", creative = "", platform = "", source = "", rawData = "";
}

sealed class UAPurchaseData
{
    public string userId = "", iapId = "", receipt = "";
    public decimal price;
    public string isoCode = "", transactionId = "";
}
