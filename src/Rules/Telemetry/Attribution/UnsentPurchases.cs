using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>Purchases that are still to be reported, in the preferences: a list of transactions, and each under its own identifier.</summary>
static class UnsentPurchases
{
    static readonly string[] othersKeys = ["setting_", "pref_", "ua_", UAConstants.UA_UNSENT_PURCHASES];

    /// <summary>False for an identifier that would take the place of another preference.</summary>
    public static bool AddTransactionToCache(UAPurchaseData data)
    {
        string id = data.transactionId;
        List<string> listed = ReadList();
        if (!listed.Contains(id))
        {
            if (id is null or "" || GamePlayerPrefs.HasKey(id) || othersKeys.Any(id.StartsWith))
            {
                Log.Warning($"The purchase of {data.iapId} is not reported: '{id}' cannot name a transaction");
                return false;
            }
            SimpleLog.Log($"Add transID to cache:{id} - Data:{Json.Write(listed)}");
            WriteList([.. listed, id]);
        }
        else SimpleLog.Log("TransID is existed:" + id);
        GamePlayerPrefs.SetString(id, Json.Write(data));
        return true;
    }

    public static void RemoveTransactionFromCache(string id)
    {
        List<string> listed = ReadList();
        if (listed.RemoveAll(each => each == id) == 0) return;
        GamePlayerPrefs.DeleteKey(id);
        WriteList(listed);
        SimpleLog.Log($"Remove transID from cache:{id} - Success");
    }

    /// <summary>One without a record leaves the list; one that cannot be read stays, and is left out.</summary>
    public static List<UAPurchaseData> LoadListCachedIAP()
    {
        List<UAPurchaseData> purchases = [];
        foreach (string id in ReadList())
        {
            if (GamePlayerPrefs.GetString(id) == "") RemoveTransactionFromCache(id);
            else if (Read<UAPurchaseData>(id) is { } data && data.transactionId == id) purchases.Add(data);
        }
        return purchases;
    }

    static List<string> ReadList() => Read<List<string>>(UAConstants.UA_UNSENT_PURCHASES)?.FindAll(static id => id != null) ?? [];

    static void WriteList(List<string> listed) => GamePlayerPrefs.SetString(UAConstants.UA_UNSENT_PURCHASES, Json.Write(listed));

    static T? Read<T>(string key) where T : class
    {
        try { return JsonConvert.DeserializeObject<T>(GamePlayerPrefs.GetString(key), new JsonSerializerSettings { DateParseHandling = DateParseHandling.None }); }
        catch (JsonException error)
        {
            Log.Warning($"The preference {key} cannot be read: {error.Message}");
            return null;
        }
    }
}
