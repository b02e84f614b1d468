/*
 * Checks the bookkeeping of currencies on a player made by OfflineMgr.InitData: balances and
 * totals, the way of each currency from a bundle to the player, and what event progress and
 * configuration values fall back to. DBHelper is static, so each test runs inside its own
 * TemporarySession, which xUnit creates with the class and disposes after the test.
 */
namespace Velduran.Tests;

public sealed class CurrencyTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void Spending_keeps_the_totals()
    {
        DBGameData player = OfflineMgr.InitData("");
        // Starts the spent sum at 50 so that it has to be added to: 500 - 100 leaves 400, 50 + 100
        // makes 150, and the total is 400 + 150 = 550.
        player.data!.gold_spent = 50;
        DBHelper.DecreaseGold(player, 100, "shop");
        Assert.Equal((400, 150, 550), (player.gold, player.data.gold_spent, player.total_gold));

        DBHelper.IncreaseGold(player, 70, "battle");
        // Earning raises the balance and the sum of the season, while total_gold stays at 550.
        Assert.Equal((470, 550, 70), (player.gold, player.total_gold, player.data.gold_this_season));

        // Unlocked before the spending, whose 30 must then also appear as achievement points.
        player.data.SetUnlockedFeature(GameFeature.DailyMission);
        DBHelper.DecreaseRuby(player, 30, "summon");
        Assert.Equal((120, 30, 30), (player.ruby, player.data.ruby_spent, player.data.GetGameAchievementPoint("SpentRuby")));

        player.data.hero_upgrade = 10;
        DBHelper.DecreaseHeroUpgrade(player, 2.5, "promotion");
        // 10 - 2.5 would be 7.5, but a whole 7 is left.
        Assert.Equal(7, player.data.hero_upgrade);

        DBHelper.IncreaseMiniEventToken(player, MiniEventType.Monopoly, 5, "mail");
        // No mini event was set up, so the tokens must not begin an entry for one.
        Assert.Empty(player.data.mini_event_data);
    }

    /// <summary>Whatever a bundle holds an amount of and the player keeps. Pictures and texts are looked for where rewards are shown.</summary>
    [Fact]
    public void Every_currency_is_kept_shown_and_reported()
    {
        DBGameData player = OfflineMgr.InitData("");
        GameFeaturesUtils.Unlock(GameFeature.BattlePass);
        // A reward type that RewardNumbers knows but that has no Currency fails here, unless it is
        // one of the two named exceptions or a box. Both sides are in enum order.
        Assert.Equal(Enum.GetValues<RewardType>().Where(RewardNumbers<OfferData>.Has)
            .Where(static type => type is not (RewardType.hard_token or RewardType.remove_ads) && !$"{type}".Contains("_box")), Currency.All.Select(static currency => currency.Type).Order());

        List<string> reports = [];
        GameTracking.AssetListener = (asset, _, amount) => reports.Add($"{asset} +{amount}");
        foreach (Currency currency in Currency.All)
        {
            string three = $"{currency.Type} 3";
            // The player already owns some currencies, so the payout is measured as a difference
            // from this value.
            double held = currency.Read(player);
            var bundle = OfferData.Of(currency.Type, 3);
            BaseRewardData paid = OfflineLogic.GetReward(bundle, player, "test")!;
            Assert.Equal(three, $"{currency.Type} {currency.Read(player) - held}");
            Assert.Equal(three, Shown(bundle.GetListItems()));
            if (currency.Type != RewardType.challenge_token) Assert.Equal(three, Shown(BaseRewardData.GetListItemRewardData(paid, false))); // the rookies' banner shows them
            Assert.Contains($"{currency.Asset} +3", reports);
        }

        static string Shown(List<ItemRewardData> cards) => string.Join(", ", cards.Select(static card => $"{card.type} {card.count}"));
    }

    [Fact]
    public void Without_a_running_event_its_progress_stays()
    {
        DBGameData player = OfflineMgr.InitData("");
        // An empty list means that no event runs, and the 9 tokens of "summer" stay readable. Once
        // "winter" runs, its code differs from the stored one and counting begins at 0.
        DBHelper.SaveConfigs<DBSeasonEventConfig>([]);
        player.data!.season_event_data = new() { event_code = "summer", season_event_token = 9 };
        Assert.Equal(9, DBHelper.GetUserEventToken());

        DBHelper.SaveConfigs<DBSeasonEventConfig>([new() { id = 1, event_code = "winter" }]);
        Assert.Equal(0, DBHelper.GetUserEventToken());
        Assert.Same(SeasonEventUtils.Enter(), DBHelper.GetSeasonEventData(false));
    }

    [Theory]
    [InlineData("12", 12, 12)]
    [InlineData("1.5", 7, 1.5f)]
    [InlineData("", 7, 7)]
    [InlineData(null, 7, 7)]
    public void A_value_that_does_not_fit_leaves_the_default(string? stored, int whole, float number)
    {
        // With null no row is stored at all. That is why an empty text is found and returned as it
        // is, while a missing one gives "d"; as a number both give 7. "1.5" is no whole number, so
        // only the float takes it.
        if (stored != null) DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "x", value = stored }]);
        Assert.Equal(whole, DBHelper.GetConfigInt("x", 7));
        Assert.Equal(number, DBHelper.GetConfigFloat("x", 7));
        Assert.Equal(stored ?? "d", DBHelper.GetConfigString("x", "d"));
        Assert.Equal(stored != null, DBHelper.GetGameConfigString("x", "").found);
    }
}
