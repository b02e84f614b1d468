/*
 * Checks what is told of installs, purchases and events, and that nothing is lost or told twice.
 * One path writes JSON lines to files, which Read picks up after the session has restarted. The
 * other posts to the server set up by Listen, which notes the requests in posted and answers with
 * the current reply, while purchases not yet accepted wait in the preferences. Listen therefore
 * comes before anything is posted, and a test changes reply to play a refusal, an acceptance or
 * silence.
 */
using System.Collections.Concurrent;
using Newtonsoft.Json.Linq;

namespace Velduran.Tests;

public sealed class AttributionTests : ScreenTest
{
    const string Accepted = """{"status":1}""";

    static readonly PurchaseItemData purchase = new() { iap_id = "rubies", receipt = "signed", price = 4.99m, isoCode = "EUR", transactionId = "T1" };

    /// <summary>
    /// Filled by the server while the test reads it, hence a concurrent queue.
    /// </summary>
    readonly ConcurrentQueue<string> posted = [];
    LoopbackServer? server;
    (int Status, string Text)? reply = (200, Accepted);

    /// <summary>
    /// The ids of purchases not yet accepted, as a JSON list. Without an entry it reads as an empty
    /// list.
    /// </summary>
    static string Unsent => GamePlayerPrefs.GetString("iap_data_need_send", "[]");

    /// <summary>
    /// A file that was never written gives no lines, so a test can expect that nothing was
    /// reported.
    /// </summary>
    internal static JObject[] Read(TemporarySession ended, string file = AttributionFile.FileName) =>
        Path.Combine(ended.Folder, file) is var path && File.Exists(path) ? [.. File.ReadLines(path).Select(JObject.Parse)] : [];

    public override void Dispose()
    {
        server?.Dispose();
        base.Dispose();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void Purchases_and_events_with_a_token_reach_the_services_unless_a_tester_plays(int isTester)
    {
        OfflineMgr.InitData("").data!.is_tester = isTester;
        Attribution.Current.Publisher = new() { AdjustKey = "hush", AppsFlyerDevKey = "hush", AdjustIAPToken = "paid", AdjustLevelCompleteToken = "won" };
        GameSession.Current.Get<PurchaseStore.State>().Device = new Till();
        MyAdjust.InitSDK();
        // Called twice, yet only one start may be written for it. The other start in the expected
        // text comes from MyAdjust.
        for (int i = 0; i < 2; i++) MyAppsFlyer.getInstance().InitSDK();
        QZGameLog.LogEvent(QZGameLogCode.adjust_level_complete, ("world", 2));
        // No token is set for this event, so it must leave no line.
        QZGameLog.LogEvent(QZGameLogCode.room_start);
        PurchaseStore.Purchase(new()).Result();
        session.Restart();

        JObject[] lines = Read(session);
        Assert.DoesNotContain("hush", string.Concat(lines.AsEnumerable()));
        // For a tester only the two starts are written, neither the event nor the purchase.
        Assert.Equal(isTester == 1 ? "start start" : "start start won af_purchase paid", string.Join(' ', lines.Select(static line => line["event"])));
        if (isTester == 1) return;
        // The two services get different amounts for one purchase: 3.1437 is 4.99 × 0.63, while
        // the other line carries the full price.
        Assert.Equal("2 3.1437 4.99 EUR T1", $"{lines[2]["partner_values"]!["world"]} {lines[3]["values"]!["af_revenue"]} {lines[4]["revenue"]} {lines[4]["currency"]} {lines[4]["transaction"]}");
    }

    /// <summary>
    /// An attribution with a source gives two lines. A campaign with an empty source gives none,
    /// and text that is no JSON gives none but an error.
    /// </summary>
    [Theory]
    [InlineData("""{"media_source": "posters", "campaign": "spring"}""", "campaign_details posters spring|app_open posters spring")]
    [InlineData("""{"media_source": "", "campaign": "spring"}""", "")]
    [InlineData("<html>", "")]
    public void Only_an_attribution_with_a_source_is_reported(string told, string reported)
    {
        if (told == "<html>") ExpectError("Appsflyer get attribution fail");
        MyAppsFlyer.getInstance().onAppOpenAttribution(told);
        session.Restart();
        Assert.Equal(reported, string.Join('|', Read(session, "events.log").Select(static line => $"{line["event"]} {line["source"]} {line["campaign"]}")));
    }

    /// <summary>
    /// Only status 200 together with a body whose status is 1 counts as accepted. A refusal, an
    /// empty object, a page from some other server, an error code with a good body and no server at
    /// all must each keep the purchase.
    /// </summary>
    [Theory]
    [InlineData(200, """{"status":0,"error_code":7,"msg":"no"}""", "Server error")]
    [InlineData(200, "{}", "Server error")]
    [InlineData(200, "<html>Welcome to the hotel</html>", "Data exception")]
    [InlineData(500, Accepted, "Network error")]
    [InlineData(0, "gone", "Network error")]
    public void A_purchase_that_is_not_accepted_is_kept_over_a_restart_until_it_is(int status, string text, string complaint)
    {
        ExpectError(complaint);
        Listen();
        reply = (status, text);
        if (text == "gone") server!.Dispose();
        Finish(PellarGameUA.getInstance().SendPurchase(purchase));
        // The list holds only the id. The purchase itself lies in a preference named after that
        // id, which has to be gone in the end.
        Assert.Equal("""["T1"]""", Unsent);

        server!.Dispose();
        session.Restart();
        posted.Clear();
        // Set before Listen, because InitSDK sends the waiting purchases by itself.
        reply = (200, Accepted);
        Listen();
        Answers.PlayUntil(() => Unsent == "[]");
        Assert.False(GamePlayerPrefs.HasKey("T1"));
        Assert.Equal($$"""/iap?game_id=my+game&token=token&app_version={{BuildInfo.Version}} """
            + """{"userId":"","iapId":"rubies","receipt":"signed","price":4.99,"isoCode":"EUR","transactionId":"T1"}""", Assert.Single(posted));
    }

    [Fact]
    public void What_is_on_its_way_is_stored_already_and_not_posted_again()
    {
        Listen();
        // No answer comes, so both requests stay under way to the end of the test.
        reply = null;
        _ = PellarGameUA.getInstance().SendPurchase(purchase);
        _ = PellarGameUA.getInstance().RecordUA(new AdjustAttribution());
        // Stored before any answer, so a game that ends now still has the purchase to send.
        Assert.Equal("""["T1"]""", Unsent);
        Answers.PlayUntil(() => posted.Count == 2);
        // Done at once, since what is under way is not sent a second time.
        Assert.True(PellarGameUA.CheckReSendMissingRequest().IsCompleted);
        Assert.Equal(2, posted.Count);
    }

    [Fact]
    public void An_install_is_posted_until_it_is_accepted_and_never_again()
    {
        ExpectError("Network error");
        Listen();
        reply = (503, "");
        Finish(PellarGameUA.getInstance().RecordUA(new AdjustAttribution { network = "posters" }));
        reply = (200, Accepted);
        // RecordUA is not called again: the install has to be repeated by itself until the reply
        // is accepted.
        Answers.PlayUntil(() => GamePlayerPrefs.GetInt("ua_sent_to_server") == 1);
        // Splits at the first space only, between address and body, because the body may hold
        // spaces too. Within it rawData is again JSON as text and is parsed a second time.
        var user = JObject.Parse(posted.Last().Split(' ', 2)[1]);
        Assert.Equal("my game|posters|Adjust|", $"{user["gameId"]}|{user["network"]}|{user["source"]}|{JObject.Parse($"{user["rawData"]}")["costAmount"]}");

        posted.Clear();
        Finish(PellarGameUA.getInstance().RecordUA(new Dictionary<string, object> { ["campaign_id"] = 7 }));
        Assert.Empty(posted);
    }

    /// <summary>
    /// The id becomes the name of a preference, so an id equal to a name already in use would
    /// overwrite that setting. Such ids and the empty one are turned down and do not enter the
    /// list.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("my_localize")]
    [InlineData("setting_picture_server")]
    [InlineData("iap_data_need_send")]
    public void A_transaction_never_takes_the_place_of_another_preference(string id)
    {
        ExpectError("cannot name a transaction");
        GamePlayerPrefs.SaveLocalize("pt");
        string before = GamePlayerPrefs.GetString(id);
        Finish(PellarGameUA.getInstance().SendPurchase(new() { transactionId = id }));
        Assert.Equal((before, "[]"), (GamePlayerPrefs.GetString(id), Unsent));
    }

    /// <summary>
    /// Plays the game until the task has succeeded. A task that fails never meets the condition.
    /// </summary>
    static void Finish(Task sending) => Answers.PlayUntil(() => sending.IsCompletedSuccessfully);

    void Listen()
    {
        server = new()
        {
            Serve = asked =>
            {
                (int Status, string Text)? answer = reply;
                // Noted before the answer, so requests left without one are counted as well.
                posted.Enqueue($"{asked.Request.RawUrl} {new StreamReader(asked.Request.InputStream).ReadToEnd()}");
                // Returning without closing the response keeps the sender waiting.
                if (answer is not var (status, text)) return;
                asked.Response.StatusCode = status;
                asked.Response.Close(System.Text.Encoding.UTF8.GetBytes(text), willBlock: true);
            },
        };
        // The address has to be in the preferences before InitSDK, which may post at once.
        GamePlayerPrefs.SetString(ServerAddress.Acquisition, server.Address);
        PellarGameUA.getInstance().InitSDK("my game", ServerAddress.UA_TOKEN);
    }

    /// <summary>
    /// Sells at once and hands out the shared purchase whatever item is asked for, which is why an
    /// empty shop item will do.
    /// </summary>
    sealed class Till : IPurchaseStore
    {
        public string GetPriceText(DBShopItem item) => "";

        public Task<PurchaseItemData?> Purchase(DBShopItem item) => Task.FromResult<PurchaseItemData?>(purchase);
    }
}
