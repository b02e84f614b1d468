/*
 * Posts the saved game user and the stored purchases as JSON, and marks or removes each once the
 * server has accepted it. SendGameUser and SendPurchase both run inside UnlessOnItsWay, which
 * holds a key for the time of the send, and both rely on Post for a plain yes or no. Post turns
 * network failures into false and leaves the reading of the reply to ParseServerCallback. Whatever
 * fails stays stored for the next check by PellarGameUA.
 */
using System.Net;
using System.Text;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Velduran.Engine;
using static Velduran.UAConstants;

namespace Velduran;

/// <summary>Posts the reports of <see cref="PellarGameUA"/>. Each is kept until it is accepted, and is on its way only once at a time.</summary>
static class UANetwork
{
    const string GameUserRoute = "/user-acquisition", PurchaseRoute = "/iap";
    /// <summary>
    /// 1 &lt;&lt; 20 is 1,048,576 bytes. A longer reply makes HttpClient throw an
    /// HttpRequestException, which Post counts as a failure.
    /// </summary>
    const int LargestReply = 1 << 20;

    /// <summary>
    /// A loopback address needs no internet, so it skips that check; without an address the answer
    /// is false.
    /// </summary>
    public static bool IsReachable => ServerAddress.UA_ENDPOINT is { } address && (address.IsLoopback || MyUtils.CheckInternet());

    public static Task SendGameUser()
    {
        // Once the flag is 1, a user that is recorded later is saved but not posted.
        if (GamePlayerPrefs.GetInt(UA_SENT_TO_SERVER) >= 1 || GamePlayerPrefs.GetString(UA_SAVED_GAME_USER) is not { Length: > 0 } user) return Task.CompletedTask;
        return UnlessOnItsWay(UA_SAVED_GAME_USER, async () =>
        {
            if (await Post(GameUserRoute, user)) GamePlayerPrefs.SetInt(UA_SENT_TO_SERVER, 1);
        });
    }

    /// <summary>
    /// Stored purchases take the same path as new ones, and one that AddTransactionToCache turns
    /// down is not posted.
    /// </summary>
    public static Task CheckReSendPurchase() => Task.WhenAll(UnsentPurchases.LoadListCachedIAP().Select(SendPurchase));

    /// <summary>It is stored before anything is waited for.</summary>
    public static Task SendPurchase(UAPurchaseData data) => !UnsentPurchases.AddTransactionToCache(data) ? Task.CompletedTask : UnlessOnItsWay(data.transactionId, async () =>
    {
        if (data.userId == "") data.userId = await PellarGameUA.CheckAdvertisingId();
        bool isAccepted = await Post(PurchaseRoute, Json.Write(data));
        SimpleLog.Log("Send purchase", data.iapId, isAccepted);
        if (isAccepted) UnsentPurchases.RemoveTransactionFromCache(data.transactionId);
    });

    static async Task UnlessOnItsWay(string key, Func<Task> send)
    {
        // The set is kept in a local so that the key is removed from the one it was added to, even
        // if the current session changes during the send.
        HashSet<string> onTheirWay = GameSession.Current.Get<Connection>().OnTheirWay;
        if (!onTheirWay.Add(key)) return;
        // Without the finally, a send that throws would leave its key behind and block later tries
        // for as long as the set lives.
        try { await send(); }
        finally { onTheirWay.Remove(key); }
    }

    /// <summary>The log shows neither the query, which has the token, nor the text, which may have a receipt.</summary>
    static async Task<bool> Post(string path, string json)
    {
        if (ServerAddress.UA_ENDPOINT is not { } host) return false;
        string route = host.ToString().TrimEnd('/') + path;
        PellarGameUA client = PellarGameUA.getInstance();
        string query = $"?game_id={WebUtility.UrlEncode(client.ua_game_id)}&token={WebUtility.UrlEncode(client.ua_token)}&app_version={WebUtility.UrlEncode(BuildInfo.Version)}";
        try
        {
            using var body = new ByteArrayContent(Encoding.UTF8.GetBytes(json)) { Headers = { ContentType = new("application/json") } };
            using HttpResponseMessage response = await GameSession.Current.Get<Connection>().Http.PostAsync(route + query, body);
            // Any status outside 200 to 299 throws here, a redirect included, and ends in the
            // catch below.
            return ParseServerCallback(route, Encoding.UTF8.GetString(await response.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync()));
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            // A 503 is logged as 503; a timeout or a lost connection has no status and is logged
            // as 0.
            Log.Warning($"UATool_API: Network error - URL: {route} ErrorCode:{(int?)(error as HttpRequestException)?.StatusCode ?? 0} ErrorMsg: {error.Message}");
            return false;
        }
    }

    static bool ParseServerCallback(string route, string text)
    {
        SimpleLog.Log("UASDK Purchase: " + text);
        try
        {
            var reply = JObject.Parse(text);
            // Comparing as text accepts both the number 1 and the string "1"; a missing status
            // counts as a refusal.
            if ($"{reply["status"]}" == "1") return true;
            Log.Warning($"UATool_API: Server error - URL: {route} - error_code: {reply["error_code"]} - Msg: {reply["msg"]}");
        }
        catch (JsonException error) { Log.Warning($"UATool_API: Data exception - URL: {route} - Data: {text[..Math.Min(text.Length, 200)]} - Exception: {error.Message}"); }
        return false;
    }

    sealed class Connection : IDisposable
    {
        /// <summary>A redirect counts as a failure: following it would hand a receipt to whatever host it names.</summary>
        public HttpClient Http { get; } = new(new SocketsHttpHandler { UseCookies = false, AllowAutoRedirect = false })
        {
            Timeout = TimeSpan.FromSeconds(30), MaxResponseContentBufferSize = LargestReply,
        };

        /// <summary>
        /// Transaction ids share this set with the one key for the game user.
        /// </summary>
        public HashSet<string> OnTheirWay { get; } = [];

        public void Dispose() => Http.Dispose();
    }
}
