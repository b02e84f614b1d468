/*
 * Checks the hero and talent rules of OfflineLogic: levelling, promotion, unlocking, buying and
 * upgrades. A typical test writes the player's state straight into the record, saves small config
 * tables where exact numbers matter, asks a Check method for a status and hands that status to the
 * method that spends. Using one status twice shows that the spending methods look at the player's
 * present state again. xUnit builds a new instance for each case, so session and record are fresh
 * every time.
 */
namespace Velduran.Tests;

public sealed class HeroRuleTests : IDisposable
{
    /// <summary>
    /// Field initializers run from top to bottom, so this must stay above record: the session has
    /// to exist before InitData builds the data.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBGameData record = OfflineMgr.InitData("");
    DBUserProperty Player => record.data!;

    public void Dispose() => session.Dispose();

    static HeroModel Hero(string name) => DBHelper.GetAllPlayersHeroModels().Find(hero => hero.m_NameCode == name)!;

    /// <summary>
    /// Sets both values without price or check, so that a row can start from a combination such as
    /// level 100 with promotion 5.
    /// </summary>
    static void Raise(int level, int promotion)
    {
        DBPlayerHero knight = DBHelper.GetDBPlayerHeroByNameCode("Knight")!;
        (knight.level, knight.promotion) = (level, promotion);
    }

    /// <summary>
    /// A level costs 10 exp here. With promotion 1, 30 exp lift 98 to 101: levels 99 and 100 bring
    /// two common points, 101 brings a promotion point. With promotion 0, 35 exp stop at 100 after
    /// using 20, and 15 stay on the hero. 9 exp buy no level and are kept.
    /// </summary>
    [Theory]
    [InlineData(98, 1, 30, 101, 0, 2, 1, "levels beyond 100 count for promotions")]
    [InlineData(98, 0, 35, 100, 15, 2, 0, "stops at the highest level and keeps the rest")]
    [InlineData(5, 0, 9, 5, 9, 0, 0, "not enough for a level")]
    public void Material_turns_into_levels_and_points_of_mastery(int level, int promotion, int exp, int newLevel, int left, int common, int promoted, string why)
    {
        DBHelper.SaveConfigs<DBHeroUpgrade>([.. Enumerable.Range(1, 200).Select(n => new DBHeroUpgrade { id = n, level = n, exp = 10 })]);
        Raise(level, promotion);
        record.level = level;
        Player.hero_material = 5;

        // The amount of material (2) and the exp are separate arguments, so 5 - 2 = 3 remain in
        // each row, even where no level is gained.
        LevelUpHeroResponse answer = OfflineLogic.LevelUp(OfflineLogic.CheckLevelUpStatus(Hero("Knight")), Hero("Knight"), 2, exp);
        DBPlayerHero knight = DBHelper.GetDBPlayerHeroByNameCode("Knight")!;
        Assert.True((level, newLevel, newLevel, left) == (answer.level_before, answer.level_after, knight.level, knight.exp), why);
        Assert.Equal((common, promoted, 3, newLevel), (Player.mastery_point_common, Player.mastery_point_promotion, Player.hero_material, record.level));
    }

    /// <summary>
    /// The price is 10 material and 5 gold from level 100 on. 9 material give 42, promotion 1 gives
    /// 40 at level 100 as at 101, and promotion 5 gives 39. Too little gold (4) has no code of its
    /// own: error_code stays 0 and just can_evolve tells.
    /// </summary>
    [Theory]
    [InlineData(100, 0, 10, 6, 0, true)]
    [InlineData(100, 0, 9, 6, 42, false)]
    [InlineData(100, 5, 10, 6, 39, false)]
    [InlineData(100, 0, 10, 4, 0, false)]
    [InlineData(100, 1, 10, 6, 40, false)]
    [InlineData(101, 1, 10, 6, 40, false)]
    public void A_promotion_needs_its_level_material_and_gold(int level, int promotion, int material, double gold, int code, bool can)
    {
        DBHelper.SaveConfigs<DBHeroPromotion>([new() { min_level = 100, promotion_material = 10, gold = "5" }]);
        Raise(level, promotion);
        Player.hero_upgrade = material;
        record.gold = gold;
        HeroEvolveStatus status = OfflineLogic.CheckEvolveStatus(Hero("Knight"));
        Assert.Equal((code, can), (status.error_code, status.can_evolve));
        if (!can) return;

        // The pattern "is var" matches whatever Evolve returns, so it only names the answer inside
        // the expression and the default branch is not reached.
        Assert.Equal((0, 1), OfflineLogic.Evolve(status, Hero("Knight")) is var answer ? (answer.promotion_before, answer.promotion_after) : default);
        Assert.Equal((1, 0, 1), (DBHelper.GetDBPlayerHeroByNameCode("Knight")!.promotion, Player.hero_upgrade, record.gold));
        // The hero still stands at level 100, but the promotion has raised his limit, so he can
        // level up again.
        Assert.Equal(HeroStatus.LevelUp, OfflineLogic.CheckLevelUpStatus(Hero("Knight")).hero_status);
    }

    [Fact]
    public void A_status_that_is_out_of_date_buys_nothing()
    {
        // One level below the limit and with plenty to spend, so that the codes 36 and 40 below
        // cannot come from an empty purse.
        Raise(99, 0);
        (Player.hero_material, Player.hero_upgrade, record.gold) = (2_000_000, 99, 1e30);
        HeroModel knight = Hero("Knight");
        HeroLevelUpStatus level = OfflineLogic.CheckLevelUpStatus(knight);
        BaseResponse LevelUp() => OfflineLogic.LevelUp(level, knight, 1, level.require_exp);
        Assert.Equal(1, LevelUp().success);
        // The first call reached level 100, the limit for promotion 0. The old status still
        // describes level 99 and is now refused.
        Assert.Equal("", PlayerChanges.Of(() => Assert.Equal(36, LevelUp().error_code)));

        knight = Hero("Knight");
        HeroEvolveStatus promotion = OfflineLogic.CheckEvolveStatus(knight);
        // The status was taken with 99 material in hand. The refusal at 9 shows that Evolve counts
        // the material again.
        Player.hero_upgrade = 9;
        Assert.Equal(42, OfflineLogic.Evolve(promotion, knight).error_code);
        Player.hero_upgrade = 99;
        Assert.Equal(1, OfflineLogic.Evolve(promotion, knight).success);
        Assert.Equal("", PlayerChanges.Of(() => Assert.Equal(40, OfflineLogic.Evolve(promotion, knight).error_code)));
    }

    [Fact]
    public void A_hero_is_called_once()
    {
        // 170 shards would pay the price of 80 twice, so code 38 comes from the hero being there
        // already. The 90 left at the end prove a single charge.
        Player.hero_shards["Ninja"] = 170;
        HeroModel ninja = Hero("Ninja");
        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(ninja);
        Assert.Equal((HeroStatus.Unlock, 170, 80, true), (status.hero_status, status.current_shard, status.shard_require, status.can_upgrade));

        Assert.Equal("Ninja", OfflineLogic.UnlockHero(status, ninja).data!.player_hero!.hero_name_code);
        Assert.Equal(38, OfflineLogic.UnlockHero(status, ninja).error_code);
        Assert.Equal(90, Player.hero_shards["Ninja"]);
    }

    [Fact]
    public void A_hero_bought_twice_is_worth_fragments()
    {
        Assert.Equal(["Ninja"], OfflineLogic.LoadoutBuyHero(Hero("Ninja")).data!.heroes.Keys);
        BaseRewardData again = OfflineLogic.LoadoutBuyHero(Hero("Ninja")).data!;
        Assert.Equal((0, 1), (again.heroes.Count, again.alchemy_fragments.Count));
    }

    /// <summary>
    /// The number of talents bought so far picks the price row. Rows 0 and 1 both force Luck, but
    /// Luck has one level only, so the second purchase falls to ATK. 1 + 11 levels make 12
    /// purchases, and 12 times 10 gold leave 80 of 200.
    /// </summary>
    [Fact]
    public void Talents_follow_the_price_table_and_need_a_rune_now_and_then()
    {
        DBHelper.SaveConfigs<DBUpgrade>([new() { id = 1, upgrade_name = "Luck", level = 1 },
            .. Enumerable.Range(1, 11).Select(n => new DBUpgrade { id = n + 1, upgrade_name = "ATK", level = n })]);
        DBHelper.SaveConfigs<DBUpgradePrice>([.. Enumerable.Range(0, 13).Select(n => new DBUpgradePrice { id = n + 1, number = n, price = 10, force = n < 2 ? "Luck" : "" })]);
        record.gold = 200;
        var runes = new List<int>();
        for (int number = 0; number < 12; number++)
        {
            UpgradeStatus status = OfflineLogic.CheckUpgradeStatus();
            Assert.Equal(number, status.number);
            if (status.require_rune) runes.Add(number);
            DBPlayerUpgrade talent = OfflineLogic.DoUpgrade(status).data!.player_upgrade!;
            Assert.Equal(number == 0 ? "Luck" : "ATK", talent.upgrade_name);
            // A used status must buy nothing. If it did, number would run ahead of the loop and
            // the check above would fail in the next round.
            Assert.Equal(0, OfflineLogic.DoUpgrade(status).success);
        }
        Assert.Equal([10], runes);
        Assert.Equal((80, 0, 11), (record.gold, Player.rune, DBHelper.GetPlayerUpgrade("ATK")!.level));
        // Price row 12 still exists, so the null comes from having no talent level left, not from
        // the end of the price table.
        Assert.Null(OfflineLogic.CheckUpgradeStatus().nextUpgrade);
    }
}
