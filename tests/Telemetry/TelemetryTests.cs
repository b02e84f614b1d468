/*
 * Checks what the game writes to its event log and which remote configuration values it works
 * with. A test drives the static tracking or logging calls and then asks session.Reports(), which
 * restarts the session so that the last events reach events.log, and parses that file line by
 * line. Reports therefore come in the order they were written, and whatever is to be seen in them
 * has to happen before that call. The configuration tests write remote_config.json between two
 * sessions instead. The test of LastEvents needs no session at all.
 */
using Newtonsoft.Json.Linq;

namespace Velduran.Tests;

public sealed class TelemetryTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for every test and every row of data, so no events or settings
    /// pass from one to the next.
    /// </summary>
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void Points_of_the_pass_are_reported_with_the_name_of_their_season()
    {
        DBHelper.IncreaseBPToken(SamplePlayer.At(1, 1, 1, GameFeature.BattlePass), 5, "test");
        string name = BattlePassUtils.Running!.Config.name_code;
        Assert.Equal(name, $"{session.Reports().Single(report => $"{report["event"]}" == "battle_pass_add_score")["name_code"]}");
    }

    [Fact]
    public void Changes_of_a_currency_are_summed_up_by_their_reason()
    {
        // 10.5 + 21 + 31.5 = 63. The balance given stays 100 in all three calls, so the report has
        // to reckon 163 from the first balance and the sum.
        for (int i = 1; i <= 3; i++) GameTracking.TrackAssetChangeElementIncrease("gold", "kill", 100, 10.5 * i);
        GameTracking.TrackAssetChangeElementDecrease("gold", "kill", 500, 80);
        GameTracking.TrackAssetChange();
        // The sums were emptied by the call before, so this one adds no report; otherwise the
        // exact list below would fail.
        GameTracking.TrackAssetChange();

        Assert.Equal(["earn 63: 100 to 163, 3 times in 1_1_1", "sink 80: 500 to 420, 1 times in 1_1_1"], session.Reports().Select(report =>
            $"{report["change_type"]} {report["amount"]}: {report["change_before"]} to {report["change_after"]}, {report["time_change"]} times in {report["world_level_chapter"]}"));
    }

    [Fact]
    public void Gold_and_rubies_are_reported_wherever_they_come_from_and_go_to()
    {
        DBGameData guest = OfflineMgr.InitData("");
        // Sends off whatever setting up the player has counted, so that it is not summed into the
        // changes below.
        GameTracking.TrackAssetChange();
        DBHelper.DecreaseGold(guest, 20, "shop");
        DBHelper.IncreaseGold(guest, 70, "battle");
        DBHelper.DecreaseRuby(guest, 30, "summon");
        GameTracking.TrackAssetChange();

        JObject[] reports = session.Reports();
        // Gold that comes and gold that goes are summed apart but chained: 500 - 20 = 480, then
        // 480 + 70 = 550. The range leaves out the last report, which holds the balances and is
        // checked on its own.
        Assert.Equal(["gold sink 500 to 480", "gold earn 480 to 550", "ruby sink 150 to 120"], reports[^4..^1].Select(report =>
            $"{report["currency_type"]} {report["change_type"]} {report["change_before"]} to {report["change_after"]}"));
        Assert.Equal(("550", "120"), ((string)reports[^1]["gold"]!, (string)reports[^1]["ruby"]!));
    }

    [Fact]
    public void Some_events_are_reported_again_when_they_repeat_also_after_a_restart()
    {
        // The count is kept with the player: this is the first purchase, and the two after the
        // restart are the second and third. Only the second brings an extra merchant_buy_x2, right
        // behind its plain event. A single room_start brings nothing extra.
        QZGameLog.LogEvent(QZGameLogCode.merchant_buy, ("price", 5));
        session.Restart();
        for (int i = 0; i < 2; i++) QZGameLog.LogEvent(QZGameLogCode.merchant_buy, ("price", 5));
        QZGameLog.LogEvent(QZGameLogCode.room_start);

        Assert.Equal(["merchant_buy", "merchant_buy", "merchant_buy_x2", "merchant_buy", "room_start"], session.Reports().Select(report => (string)report["event"]!));
    }

    [Fact]
    public void What_is_counted_stays_in_the_players_record()
    {
        DBGameData guest = OfflineMgr.InitData("");
        DBUserProperty data = guest.data!;
        int told = 0;
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_UPDATE_ADS_WATCHED, _ => told++);

        GameTracking.TrackRewardAds();
        GameTracking.TrackWorldStart(guest, 3);
        GameTracking.TrackWorldStart(guest, 3);
        GameTracking.TrackPurchase(guest, 1, "shop", new() { iap_id = "pack" }, 4.99f);
        GameTracking.TrackPurchase(guest, 1, "shop", new() { iap_id = "pack" }, 1);

        // The world's number is a text key here, and starting the same world twice counts twice.
        // One video raises both of its counters but notifies the observer once.
        Assert.Equal((1, 1, 1, 2, 2), (told, data.ad_watched, data.ad_watched_for_show_remove_ad, data.world_start!["3"], data.purchase_count));
        Assert.Equal(5.99f, data.usd_spent, 0.001f);
        JObject[] reports = session.Reports();
        // Two purchases were made, and only the first of them may be told as the first.
        Assert.Single(reports, report => (string?)report["event"] == QZGameLogCode.first_iap);
        Assert.Equal("2", reports[^1]["purchase_count"]);
    }

    /// <summary>
    /// The first two values take at most 30 perks each and the third takes the rest, so 95 become
    /// 30, 30 and 35. Values that would be empty are left out.
    /// </summary>
    [Theory]
    [InlineData(0, new int[0])]
    [InlineData(30, new[] { 30 })]
    [InlineData(95, new[] { 30, 30, 35 })]
    public void The_perks_of_a_run_are_sorted_and_cut_into_three_values(int perks, int[] lengths)
    {
        OfflineMgr.InitData("");
        // The blank model in front has no id and must not be counted. The others go in backwards,
        // so only sorting can bring them into order, and two digits make the order of text that of
        // numbers.
        GameDataManager.getInstance().m_ListPerks.AddRange([new(), .. Enumerable.Range(0, perks).Reverse().Select(id => new PerkModel { m_TrackId = $"{id:00}" })]);
        QZGameLog.LogRunQuit();

        // With no perks there may be no such property at all: an empty one would split into one
        // empty id and give a length of 1.
        string[][] values = [.. session.Reports().Single(report => (string?)report["event"] == QZGameLogCode.run_quit).Properties()
            .Where(value => value.Name.StartsWith("perk")).Select(value => ((string)value.Value!).Split(','))];
        Assert.Equal(lengths, values.Select(ids => ids.Length));
        Assert.Equal(Enumerable.Range(0, perks), values.SelectMany(ids => ids).Select(int.Parse));
    }

    [Fact]
    public void Only_the_plain_way_keeps_a_callers_chapter_and_only_allowed_properties_are_kept()
    {
        // LogEvent replaces the caller's chapter with the player's own, 1_1_1, while
        // FirebaseLogEvent lets 9_9_9 through.
        QZGameLog.LogEvent("first", ("world_level_chapter", "9_9_9"));
        QZGameLog.FirebaseLogEvent("second", ("world_level_chapter", "9_9_9"));
        QZGameLog.SetFirebaseUserProperty(UserProperty.EXP, "7");
        QZGameLog.SetFirebaseUserProperty(UserProperty.GOLD, "8");

        JObject[] reports = session.Reports();
        Assert.Equal(["1_1_1", "9_9_9"], reports[..2].Select(report => (string?)report["world_level_chapter"]));
        // EXP was set first and is still missing, so it was refused and not merely overwritten.
        Assert.Equal((null, "8"), ((string?)reports[2]["exp"], (string?)reports[2]["gold"]));
    }

    [Fact]
    public void A_kind_is_reported_by_its_name()
    {
        OfflineMgr.InitData("");
        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        Assert.Equal("DefeatEnemy", session.Reports().Single(report => $"{report["event"]}" == QZGameLogCode.quest_queue_add_score)["quest_type"]);
    }

    /// <summary>
    /// Names are dropped whole, the oldest first, and never cut. In the second row 21 + 1 + 15 = 37
    /// letters are too many, so only the latest name stays. In the third the latest is too long by
    /// itself, and nothing is left.
    /// </summary>
    [Theory]
    [InlineData("old run_start Hl lt Sa scene_shop", "run_start|Hl|scene_shop")]
    [InlineData("a twenty_letters_in_all fifteen_letters", "fifteen_letters")]
    [InlineData("a this_name_has_thirty_five_letters__", "")]
    public void The_last_events_fit_into_a_property(string events, string text)
    {
        var last = new LastEvents();
        foreach (string name in events.Split(' ')) last.Add(name);
        Assert.Equal(text, last.ToString());
    }

    [Fact]
    public void An_empty_value_counts_unless_the_game_cannot_do_with_it()
    {
        // The file is written while no session is open, so the next one finds it when it starts.
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"),
            """{"language_enable": "", "shop_lock_chest_tut": "", "configset_android_5": ""}"""));

        // Without a language or a config set the game could not go on, so an empty value gives way
        // to the built-in one. The empty shop_lock_chest_tut is taken as it is, and "other" is not
        // used.
        Assert.Equal(["en", "pt"], MyFirebase.GetEnableLanguages());
        Assert.Equal(("", "update_5"), (MyFirebase.GetRemoteConfigString(MyFirebase.SHOP_LOCK_CHEST_TUT, "other"), MyFirebase.GetConfigSetName()));
    }

    [Fact]
    public void Values_come_from_the_players_folder_else_from_the_game_else_from_whoever_asks()
    {
        // There is no file in the folder yet: the first two values come from the game, and the 7
        // from the caller, because nobody knows that name.
        Assert.Equal((500, "update_5", 7), (OfflineMgr.InitData("").gold, MyFirebase.GetConfigSetName(), MyFirebase.GetRemoteConfigInt("unheard of", 7)));
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"),
            """{"init_gold": 9000, "ad_close_wait": "2.5", "language_enable": "en", "sync_data_interval": "often"}"""));

        Assert.Equal((9000, 2.5f), (OfflineMgr.InitData("").gold, MyFirebase.GetRemoteConfigFloat(MyFirebase.AD_CLOSE_WAIT, 0)));
        Assert.Equal(["en"], MyFirebase.GetEnableLanguages());
        // "often" cannot be read as a number, so the caller's 2 comes back instead of an error.
        Assert.Equal(2, MyFirebase.GetRemoteConfigInt(MyFirebase.SYNC_DATA_INTERVAL, 2));
    }
}
