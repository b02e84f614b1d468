/*
 * Checks the numbers behind gloves and helmets: main stats, skill boosts, extra stats, costs, and
 * what remains after pieces are deleted. Models are built straight from player rows made in the
 * test, while costs are read from small tables that the test saves first. The last test also goes
 * through storage, by saving and restarting the session.
 */
namespace Velduran.Tests;

public sealed class GlovesAndHelmetTests : IDisposable
{
    /// <summary>
    /// Has to be created before the player in the next field, which is set up inside it.
    /// </summary>
    readonly TemporarySession session = new();
    readonly DBUserProperty player = OfflineMgr.InitData("").data!;

    public void Dispose() => session.Dispose();

    [Fact]
    public void Their_stats_follow_these_curves_unless_configured()
    {
        // An empty table takes away configured formulas, so that the built-in curves answer.
        DBHelper.SaveConfigs<DBGameConfig>([]);
        Assert.Equal((1.23, 0.11), GlovesUtils.GetGlovesMainStat(1, ItemRarity.Common));
        // The f matters: the nearest float differs from the decimal number by more than the
        // tolerance allows after seven multiplications.
        Assert.Equal(1.75 * Math.Pow(1.0667989f, 7), GlovesUtils.GetGlovesMainStat(7, ItemRarity.Exotic).ATK, 1e-9);
        Assert.Equal((0.52, 0.1), HelmetUtils.GetHelmetMainStat(1, ItemRarity.Common));
        // Helmets grow in a straight line, with 139 steps from level 1 to 140.
        Assert.Equal(0.83 + 139 * 38.1236, HelmetUtils.GetHelmetMainStat(140, ItemRarity.SSS).ATK, 1e-9);
    }

    [Fact]
    public void A_helmet_boosts_its_hero_and_carries_extra_stats()
    {
        HelmetModel helmet = DBHelper.GetHelmetModelFromPlayerHelmet(new()
        {
            namecode = "squeaky_visor", level = 10, rarity = (int)ItemRarity.SSS,
            bonus_stat = new() { [0] = "atk_1", [2] = "gold", [3] = "lost" },
        });
        Assert.Equal(("Knight", "DecisiveStrike", ItemRarity.Exotic, 140),
            (helmet.m_HeroNamecode, helmet.m_SkillNameBoost, helmet.m_Rarity, helmet.m_MaxLevel));
        Assert.Equal(2.7, helmet.m_SkillBoostValue, 1e-6);
        // The key of a bonus is kept as its rarity and the missing key 1 leaves no gap entry. An
        // unknown name such as lost stays in the list as attack with the value 0.
        Assert.Equal([(0, HeroMainStat.ATK, 0.07), (2, HeroMainStat.GoldObtain, 0.06), (3, HeroMainStat.ATK, 0)],
            helmet.m_ListBonus.Select(bonus => (bonus.rarity, bonus.main_stat, Math.Round(bonus.value, 9))));
    }

    [Fact]
    public void Gloves_count_both_of_their_levels()
    {
        GlovesModel gloves = DBHelper.GetGlovesModelFromPlayerGloves(new() { name_code = "granny_mittens", level = 6, enhance_level = 5 });
        Assert.Equal("magic_coin", gloves.m_SkillNameBoost);
        Assert.Equal(0.2, gloves.m_SkillBoostValue, 1e-9);
        // Changes the model in place, and the boost must follow from 0.2 to 0.15 without a new
        // look-up.
        gloves.UpdateLevel(0);
        Assert.Equal(0.15, gloves.m_SkillBoostValue, 1e-9);
    }

    [Fact]
    public void Costs_are_those_of_the_rarity()
    {
        DBHelper.SaveConfigs<DBGlovesUpgrade>([new() { id = 1, level = 5, enhance_cost = [1, 2, 3, 4] }]);
        // The rarity is the index into the costs, so 1 gives 2. Rarity 9 is beyond the list and
        // takes its last cost, 4; level 6 has no row and costs 1.
        Assert.Equal([2, 4, 1], [DBHelper.GetGlovesUpgradeCost(5, 1), DBHelper.GetGlovesUpgradeCost(5, 9), DBHelper.GetGlovesUpgradeCost(6, 1)]);
        Assert.Equal(1, DBHelper.GetGlovesDismantleCost(5, 0));

        DBHelper.SaveConfigs<DBHelmetUpgrade>([.. from level in Enumerable.Range(1, 5) select new DBHelmetUpgrade { id = level, cost = level * 10 }]);
        // The total adds up the rows from the first to the given level: 10 + 20 + 30 = 60 for
        // level 3, and nothing for level 0.
        Assert.Equal([0, 60], [DBHelper.GetHelmetTotalMaterialEnhance(0), DBHelper.GetHelmetTotalMaterialEnhance(3)]);
    }

    [Fact]
    public void What_is_taken_apart_is_gone_and_no_longer_worn()
    {
        DBHelper.AddNewItems<DBPlayerGloves>([new() { uid = "a" }, new() { uid = "b" }, new() { uid = "c" }]);
        player.equipped_gloves_uid = "b";
        Assert.Equal("b", player.GetEquippedGlovesUid());
        // One of the two is being worn, so the deletion must also end the wearing.
        DBHelper.DeletePlayerGlovesIds(["a", "b"]);
        Assert.Equal("", player.GetEquippedGlovesUid());
        // Without saving, the restart would lose the changes. Reading again afterwards shows that
        // the deletion reached storage and not just memory.
        DBHelper.PersitGameData();
        session.Restart();
        Assert.Equal("c", Assert.Single(DBHelper.GetListDBPlayerGloves()).uid);
    }
}
