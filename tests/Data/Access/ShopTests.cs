/*
 * Checks what the shop keeps for a player: the piggy bank, chest times, free items, the growth
 * fund, prices and double speed. Tests set the player object or save small configuration tables,
 * then call DBHelper and look at the result or at the same player object. The player field is
 * initialized after the session field because its data must be loaded inside that session.
 */
namespace Velduran.Tests;

public sealed class ShopTests : IDisposable
{
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_piggy_bank_fills_is_bought_and_begins_anew()
    {
        player.SetUnlockedFeature(GameFeature.PiggyBank);
        // The goals are listed by level counted from 0, so level 1 needs 2 points.
        DBHelper.SaveConfigs<DBGameConfig>([new() { name = "piggybank_point_goal", value = "1|2|3|3|5|5" }]);
        player.piggy_bank_level = 1;
        player.piggy_bank_full_time = default;

        DBHelper.AddPiggybankPoint();
        Assert.False(DBHelper.CanGetPiggyBank());
        // With these three the bank has been given 4 points, yet the count stops at the goal of 2.
        for (int i = 0; i < 3; i++) DBHelper.AddPiggybankPoint();
        Assert.Equal((2, true), (player.piggy_bank_point, DBHelper.CanGetPiggyBank()));
        // The bank became full a moment ago; the range leaves room for a slow run.
        Assert.InRange(DBHelper.GetPiggyBankFullDuration(), 0, 60);

        // Buying the bank raises the level from 1 to 2 and empties it, so it can't be claimed
        // twice.
        DBHelper.SetShopBuy("PiggyBank2", 1);
        Assert.False(DBHelper.CanGetPiggyBank());
        Assert.Equal((2, 0), (player.piggy_bank_level, player.piggy_bank_point));

        // Level 5 is the highest, and a further upgrade leaves it there.
        player.piggy_bank_level = 5;
        DBHelper.UpgradePiggyBank();
        Assert.Equal(5, player.piggy_bank_level);
        Assert.Equal([0, 600, 1000], new[] { 0, 1, 2 }.Select(DBHelper.GetPiggyBankReward));

        DBHelper.ResetPiggyBank();
        Assert.Equal((0, 0), (player.piggy_bank_level, DBHelper.GetShopBuy("PiggyBank2")));
    }

    [Theory]
    [InlineData("0", 0)]
    [InlineData("1", -10)]
    public void A_chest_never_opened_is_due_at_once_only_if_the_first_is_free(string isFirstFree, int days)
    {
        // The file is written inside the restart so that it's in place before the configuration is
        // read again.
        session.Restart(() => File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), $$"""{"chest_free_first": {{isFirstFree}}}"""));
        DateTime opened = DBHelper.GetChestTime("SilverChest");
        // With a free first chest the opening time is put 10 days back, so the wait is already
        // over. Otherwise it is now, and the full wait begins.
        Assert.Equal(GameTime.Now.AddDays(days), opened, TimeSpan.FromMinutes(1));
        // An exactly equal second answer shows that the first one was stored; a time taken from
        // the clock again would differ.
        Assert.Equal(opened, DBHelper.GetChestTime("SilverChest"));
    }

    [Fact]
    public void A_new_day_brings_back_free_gold_and_rubies()
    {
        DBHelper.SaveConfigs<DBShopItem>([Item("a", "Gold", "ad"), Item("b", "Gold", "free"), Item("c", "Ruby", "daily_free"), Item("d", "Chest", "ad")]);
        foreach (string item in "abcd".Select(letter => $"{letter}"))
        {
            DBHelper.SetShopItemWatch(item, 1);
            DBHelper.SetShopItemFree(item, 1);
        }
        DBHelper.ResetShopItemWatch();
        DBHelper.ResetShopItemFree();
        // Items a and c lose their watch mark: "ad" and "daily_free" both reset it. Item b is
        // "free" and keeps it, and d keeps it because chests aren't part of this reset.
        Assert.Equal([0, 1, 0, 1], "abcd".Select(item => DBHelper.GetShopItemWatch($"{item}")));
        // Here "free" and "daily_free" are reset, so b and c go to 0. Item c is therefore cleared
        // by both resets.
        Assert.Equal([1, 0, 0, 1], "abcd".Select(item => DBHelper.GetShopItemFree($"{item}")));

        // The character code of the letter serves as id, which keeps the four ids distinct.
        static DBShopItem Item(string code, string category, string unit) =>
            new() { id = code[0], name_code = code, category = category, data = new() { alt_price_unit = unit } };
    }

    /// <summary>
    /// The result is the number of steps whose level has been reached, the exact level included:
    /// level 10 opens steps 5 and 10.
    /// </summary>
    [Theory]
    [InlineData(4, 0)]
    [InlineData(10, 2)]
    [InlineData(25, 3)]
    public void The_growth_fund_opens_with_the_players_level(int level, int steps)
    {
        DBHelper.SaveConfigs<DBGrowthFund>([.. from step in new[] { 5, 10, 20 } select new DBGrowthFund { id = step, fundId = step, level = step }]);
        DBHelper.GetGameData()!.level = level;
        Assert.Equal(steps, DBHelper.GetCurrentGrowthLevel());
    }

    [Fact]
    public void Presents_and_prices_are_found_by_their_keys()
    {
        DBHelper.SaveConfigs<DbPurchaseReward>([new() { id = 1, iap_id = "gems" }, new() { id = 2, iap_id = "default" }]);
        // An unknown purchase id falls back to the row named "default".
        Assert.Equal(["gems", "default"], [DBHelper.GetPurchaseReward("gems")!.iap_id, DBHelper.GetPurchaseReward("other")!.iap_id]);

        DBHelper.SaveConfigs<DBMerchantPrice>([new() { id = 1, type = "Perk", rarity = 2, price_unit = "gold" }]);
        Assert.NotNull(DBHelper.GetMerchantPrice("perk", 2, "gold"));
        // The type is matched in any letter case, as "perk" found "Perk", but the price unit must
        // match exactly.
        Assert.Null(DBHelper.GetMerchantPrice("perk", 2, "Gold"));
    }

    /// <summary>
    /// A small rest is shown as one second rather than as 0m0s, though it no longer counts as fast.
    /// From an hour on the seconds are dropped: 3909 seconds are 1 hour, 5 minutes and 9 seconds,
    /// shown as 1h5m. Unlimited speed ignores the remaining time.
    /// </summary>
    [Theory]
    [InlineData(0.05, false, "0m1s", false)]
    [InlineData(899, false, "14m59s", true)]
    [InlineData(3909, false, "1h5m", true)]
    [InlineData(0, true, "∞", true)]
    public void Double_speed_lasts_for_a_time_or_for_ever(double seconds, bool isUnlimited, string text, bool isFast)
    {
        (player.remain_x2_speed, player.unlimited_x2_speed) = (TimeSpan.FromSeconds(seconds), isUnlimited);
        Assert.Equal((text, isFast), (DBHelper.GetX2SpeedTime(), DBHelper.IsX2Speeding()));
    }
}
