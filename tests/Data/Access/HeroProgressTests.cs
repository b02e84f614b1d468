/*
 * Checks what a hero's progress costs and where it ends: prices and values of the stats bought
 * with gold, skins for sale, and the experience and promotions of the levels. Tests replace the
 * configuration before they ask, since a configured row takes the place of a built-in curve. Only
 * the test about skins sets up a player, because it spends and unlocks.
 */
namespace Velduran.Tests;

public sealed class HeroProgressTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// ATK rises by 10 a level, from 20 at level 2 to 2000 at 200. GoldObtain cannot be improved
    /// this way: its value stays 0 and the price is just the level.
    /// </summary>
    [Theory]
    [InlineData("ATK", 2, 20, 11.5088, 90000)]
    [InlineData("ATK", 200, 2000, 757.6668, 90000)]
    [InlineData("HP", 1, 110, 8.3438, 90000)]
    [InlineData("HPRecovery", 1, 7, 8.3438, 90000)]
    [InlineData("ASPD", 11, 1.1, 36.5383, 200)]
    [InlineData("CritDmg", 101, 0.022, 58.1555, 90000)]
    [InlineData("CritChance", 11, 0.011, 40.3175, 1000)]
    [InlineData("DoubleShotChance", 11, 0.01, 374.7610, 1001)]
    [InlineData("TripleShotChance", 11, 0.01, 985, 1001)]
    [InlineData("ADVATK", 3, 0.1, 1630, 2001)]
    [InlineData("NormalEnemyDmg", 6, 0.1, 613, 1001)]
    [InlineData("GoldObtain", 7, 0, 7, 100)]
    public void Gold_buys_stats_at_these_prices_unless_configured(string name, int level, double value, double price, int maxLevel)
    {
        var stat = Enum.Parse<HeroMainStat>(name);
        // Clears the configuration, so that the formulas in the code are what is measured.
        DBHelper.SaveConfigs<DBGameConfig>([]);
        Assert.Equal(value, DBHelper.GetMainUpgradeValueByLevel(stat, level), 1e-9);
        Assert.Equal(price, DBHelper.GetMainUpgradePriceByLevel(stat, level), 1e-3);
        Assert.Equal(maxLevel, DBHelper.GetMainUpgradeMaxLevel(stat));
    }

    [Theory]
    [InlineData("ATK", 94, 1)]
    [InlineData("ATK", 95, 2)]
    [InlineData("ASPD", 95, 1)]
    public void Some_prices_have_a_second_curve_from_level_95(string stat, int level, double price)
    {
        // Constant formulas show which curve was chosen. The one ending in _1 takes over for ATK
        // at exactly 95; ASPD has such a row as well but stays with its first.
        DBHelper.SaveConfigs<DBGameConfig>([
            new() { id = 1, name = $"main_upgrade_price_{stat}", value = "1" },
            new() { id = 2, name = $"main_upgrade_price_{stat}_1", value = "2" }]);
        Assert.Equal(price, DBHelper.GetMainUpgradePriceByLevel(Enum.Parse<HeroMainStat>(stat), level));
    }

    [Fact]
    public void Only_skins_with_a_price_are_for_sale()
    {
        OfflineMgr.InitData("");
        // The number in the name is the rarity of the skin, not its id: red has id 2 and rarity 1,
        // and the skin of rarity 0 has no price.
        DBHelper.SaveConfigs<DBGameConfig>([new() { name = "skin_cost_1", value = "20" }]);
        DBHelper.SaveConfigs<DBSkin>([new() { id = 1, name_code = "free?", rarity = 0 }, new() { id = 2, name_code = "red", rarity = 1 }]);
        // One less than the price, to show that the limit is exact.
        DBHelper.SetSkinButton(19);
        Assert.False(DBHelper.ShouldShowSkinNoti());
        DBHelper.SetSkinButton(20);
        Assert.Equal("red", Assert.Single(DBHelper.GetListSkinCanBuy()).name_code);
        DBHelper.SetSkinUnlocked("red");
        // The 20 are still there, but the only skin with a price is owned now, so the notice has
        // to go.
        Assert.False(DBHelper.ShouldShowSkinNoti());
    }

    [Fact]
    public void Levels_without_a_row_are_out_of_reach()
    {
        Assert.Equal(0, DBHelper.GetHeroUpgradeExpAt(1));
        Assert.True(DBHelper.GetHeroUpgradeExpAt(200) > DBHelper.GetHeroUpgradeExpAt(190));
        // Level 200 is the last with a row. The largest int stands for a price that cannot be
        // reached, where 0 would let a hero rise for nothing.
        Assert.Equal(int.MaxValue, DBHelper.GetHeroUpgradeExpAt(201));
        Assert.Equal(100, DBHelper.GetEXPIngameOfLevel(1000));
        Assert.Equal(200, DBHelper.GetHeroMaxLevel(new() { m_Promotion = 5 }));
        Assert.Equal(1, DBHelper.GetHeroPromotionAt(100)!.promotion);
        // The level after a promotion has none of its own, so callers must expect null.
        Assert.Null(DBHelper.GetHeroPromotionAt(101));
    }
}
