/*
 * Checks how configuration rows become the models the game uses: perks, monsters, their guns and
 * summon rates. Most tests save a few rows with DBHelper.SaveConfigs and then read the model back
 * through DBHelper, while the first perk test and the summon rates use what the session starts
 * with. The session field gives each test case its own data, and Dispose ends it.
 */
namespace Velduran.Tests;

public sealed class PerkTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void Every_perk_of_the_game_is_a_known_one()
    {
        // A perk is listed once the asked act reaches its act_unlock, so the largest int lets the
        // whole list through.
        List<PerkModel> perks = DBHelper.GetListPerkModelsForActUnlock(int.MaxValue);
        Assert.DoesNotContain(perks, perk => perk.m_PerkName == PerkType.None);
        Assert.Equal((5, 1), (Levels("OldSword"), Levels("KingsSword")));
        Assert.Equal([PerkType.OldSword, PerkType.BigHeart], perks.Find(perk => perk.m_NameCode == "KingsSword")!.m_PerkCondition);

        int Levels(string code) => perks.Find(perk => perk.m_NameCode == code)!.m_ActivePerkStats.Count;
    }

    /// <summary>
    /// Covers the conversion of one row: the category and the looked-up name match in any letter
    /// case, the blank after a comma is ignored, and "Nonsense" is dropped from the conditions
    /// because it names no PerkType.
    /// </summary>
    [Fact]
    public void A_row_becomes_a_perk_and_odd_names_are_left_out()
    {
        DBHelper.SaveConfigs<DBPerk>([new()
        {
            name_code = "BigHeart", category = "passiveskill", perk_cond = "OldSword, Crossbow,Nonsense", act_unlock = 3,
            passive_level_values = new() { stats = [Stat("hp_max", 5), Stat("bonus_dmg", 3), Stat("bonus_gold", 4)] },
        }]);
        PerkModel perk = DBHelper.GetPerkModelByNameCode("bigheart")!;

        Assert.Equal(PerkCategory.PassiveSkill, perk.m_Category);
        Assert.Equal([PerkType.OldSword, PerkType.Crossbow], perk.m_PerkCondition);
        // The stats have 5, 3 and 4 values, and totalLevel is the smallest of these, 3, so that no
        // stat runs out of values at a level.
        Assert.Equal((3, PerkStatSupport.bonus_dmg), (perk.m_PassivePerkStats.totalLevel, perk.m_PassivePerkStats.m_Stats[1].m_SupportType));
        // A model without stats has no list to measure and reports 5.
        Assert.Equal(5, new PerkStatSupportModel().totalLevel);
        // The row opens at act 3, so asking for act 2 finds nothing.
        Assert.Empty(DBHelper.GetListPerkModelsForActUnlock(2));
        Assert.Null(DBHelper.GetPerkModelByNameCode(""));

        // Just the length of passive_values matters here, so the values stay zero.
        static PassiveStatDetail Stat(string name, int levels) => new() { passive_stat = name, passive_values = new float[levels] };
    }

    /// <summary>
    /// World 7 has its own weight, 30. World 8 is stored as 0, which counts as no weight, and world
    /// 9 has no entry, so both take the 12 under key "0". Crossbow has no row at all and gets 0.
    /// </summary>
    [Theory]
    [InlineData("BigHeart", 7, 30)]
    [InlineData("BigHeart", 8, 12)]
    [InlineData("BigHeart", 9, 12)]
    [InlineData("Crossbow", 7, 0)]
    public void Worlds_without_a_weight_take_the_common_one(string perk, int world, int weight)
    {
        DBHelper.SaveConfigs<DBPerkChance>([new() { perk = "BigHeart", data = new() { ["0"] = 12, ["7"] = 30, ["8"] = 0 } }]);
        Assert.Equal(weight, new PerkModel { m_NameCode = perk }.GetPerkChance(world));
    }

    [Fact]
    public void Monsters_and_what_they_shoot_come_from_their_rows()
    {
        DBHelper.SaveConfigs<DBEnemy>([
            new() { id = 1, name_code = "orc1", hp = 50, atk_type = "gunner" },
            new() { id = 2, name_code = "bat1", atk_type = "?" }]);
        DBHelper.SaveConfigs<DBEnemyWeapon>([new() { id = 1, name_code = "orc1", fire_type = "throw", boom_at_impact = 2 }]);

        EnemyModel orc = DBHelper.GetZombieModelByNameCode("orc1")!;
        Assert.Equal((EnemyNameCode.orc1, 50, EnemyAttackType.Gunner), (orc.m_EnemyNameCode, orc.m_HP, orc.m_EnemyAtkType));
        // The text "?" matches no attack type and gives None instead of an exception.
        Assert.Equal(EnemyAttackType.None, DBHelper.GetZombieModelByNameCode("bat1")!.m_EnemyAtkType);
        EnemyGunModel gun = DBHelper.GetEnemyGunModelByNameCode("orc1")!;
        // The row sets just the fire type and boom_at_impact, where 2 counts as true like any
        // non-zero number would in a flag; aiming at the player and the range of 10 are what the
        // model has when the row is silent.
        Assert.Equal((FireType.Throw, true, true, 10), (gun.m_FireType, gun.m_BoomAtImpact, gun.m_AimAtPlayer, gun.m_Range));
        Assert.Null(DBHelper.GetEnemyGunModelByNameCode(""));
    }

    [Theory]
    [InlineData(0, 0.78f)]
    [InlineData(1, 0.78f)]
    [InlineData(99, 0.06f)]
    public void Summon_levels_beyond_the_table_are_its_ends(int level, float common) =>
        Assert.Equal(common, DBHelper.GetSummonRate(level)[ItemRarity.Common]);

    /// <summary>
    /// The count is 35 plus the summons already made, up to 50: 7 gives 42, while 30 would give 65
    /// and is held at 50.
    /// </summary>
    [Theory]
    [InlineData(0, 35)]
    [InlineData(7, 42)]
    [InlineData(30, 50)]
    public void Each_summon_for_a_video_holds_one_item_more(int summons, int items)
    {
        OfflineMgr.InitData("").data!.AddSummonTotalAdsTime("Pet", summons);
        DBHelper.SaveConfigs<DBGameConfig>([]);
        Assert.Equal(items, DBHelper.GetSummonAdsItemCount(SummonType.Pet));
    }
}
