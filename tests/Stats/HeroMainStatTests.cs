/*
 * Checks how the hero's main stats come about: a ground from the gold upgrade, raised by sources
 * such as weapons, traits and pets, and summed up in a power. The tests change the player's data
 * or a source, call one of the update methods of the shared HeroMainStatModel and read the stat.
 * The constructor removes the table's own formulas first, so the expected numbers rest on the
 * built-in ones. Later tests go through rewards, summons and GameDataManager to see that the stats
 * reach the hero.
 */
using static Velduran.HeroMainStat;

namespace Velduran.Tests;

public sealed class HeroMainStatTests : IDisposable
{
    readonly TemporarySession session = new();
    /// <summary>
    /// Fields are set in the order they are written: the session has to exist before the player is
    /// made, and the player before the model is fetched.
    /// </summary>
    readonly DBGameData player = OfflineMgr.InitData("");
    readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;

    public HeroMainStatTests()
    {
        // Single rows may change with the balance; the built-in formulas are the ground under them.
        DBHelper.ReplaceItems(DBHelper.GetList<DBGameConfig>().FindAll(row => !row.name.StartsWith("hero_main_stat") && row.name != "power_calc"));
        // Has to follow the removal of the rows, and LoadAllStat has to follow it, so that the
        // stats are worked out with the built-in formulas.
        MyUtils.LoadFunc();
        stats.LoadAllStat();
    }

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_new_player_stands_on_the_ground_of_every_stat()
    {
        // Stats at zero are left out, so a stat not listed below must be zero.
        var raised = stats.hero_main_stat.Where(stat => stat.Value != 0).ToDictionary(stat => stat.Key, stat => Math.Round(stat.Value, 9));
        Assert.Equal(new()
        {
            [ATK] = 10, [HP] = 110, [HPRecovery] = 7, [ASPD] = 1, [CritDmg] = 0.012, [CritChance] = 0.001, [PetATKSpeed] = 1,
            [GoldObtain] = 1, [Power] = 1697.96,
        }, raised);
        Assert.Equal(1697.96, player.total_power, 1e-9);
    }

    /// <summary>
    /// A level of 1 is the ground, so level less one counts. ASPD at 51 is 1 + 50 × 0.01 = 1.5, and
    /// CritDmg at 11 is 0.012 + 10 × 0.001 = 0.022.
    /// </summary>
    [Theory]
    [InlineData(nameof(ATK), 25, 250)]
    [InlineData(nameof(HP), 25, 350)]
    [InlineData(nameof(HPRecovery), 11, 14)]
    [InlineData(nameof(ASPD), 51, 1.5)]
    [InlineData(nameof(CritDmg), 11, 0.022)]
    [InlineData(nameof(CritChance), 101, 0.101)]
    [InlineData(nameof(DoubleShotChance), 101, 0.1)]
    [InlineData(nameof(TripleShotChance), 101, 0.1)]
    [InlineData(nameof(ADVATK), 3, 0.1)]
    [InlineData(nameof(NormalEnemyDmg), 6, 0.1)]
    public void Gold_raises_a_stat_level_by_level(string name, int level, double value)
    {
        HeroMainStat stat = Word.Of<HeroMainStat>(name)!.Value;
        player.data!.SetMainUpgradeLevel(stat, level);
        stats.UpdateStat(stat);
        Assert.Equal(value, stats.GetHeroMainStat(stat), 1e-5);
    }

    /// <summary>
    /// The sources multiply: 10 × 1.1 × 1.2 = 13.2. SkillDmg has no ground, so its largest bonus
    /// takes that place and the other raises it: 0.2 × 1.1 = 0.22 and 2 × 1.1 = 2.2, whichever
    /// comes first. Recovery adds the bonuses before it multiplies: 7 × (1 + 0.5 + 0.25) = 12.25.
    /// </summary>
    [Theory]
    [InlineData(nameof(ATK), 0.1, 0.2, 13.2, "each source raises what the others have made")]
    [InlineData(nameof(ATK), 0, 0.2, 12, "a source without a value changes nothing")]
    [InlineData(nameof(SkillDmg), 0.2, 0.1, 0.22, "without a ground the largest bonus is the ground")]
    [InlineData(nameof(SkillDmg), 0.1, 2, 2.2, "a small bonus before a large one takes nothing from it")]
    [InlineData(nameof(HPRecovery), 0.5, 0.25, 12.25, "recovery adds up what raises health")]
    public void Sources_of_a_stat_work_together(string name, double gloves, double trait, double value, string why)
    {
        HeroMainStat stat = Word.Of<HeroMainStat>(name)!.Value;
        // Recovery has no bonus of its own here. It is read from what the sources give to HP.
        HeroMainStat raised = stat == HPRecovery ? HP : stat;
        stats.gloves.Add(raised, gloves);
        stats.trait.Add(raised, trait);
        stats.UpdateStat(stat);
        Assert.True(Math.Abs(value - stats.GetHeroMainStat(stat)) < 1e-9, why);
    }

    [Fact]
    public void Everyone_hears_what_has_changed()
    {
        var news = new List<IReadOnlyDictionary<string, object>>();
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, data => news.Add(data!));

        player.data!.SetMainUpgradeLevel(ADVATK, 3);
        stats.UpdateStat(ADVATK);
        // Sends the event as well, but with noti set to false and an empty list. The ordinary
        // update leaves out the noti key altogether.
        stats.UpdateStatWithoutNoti();

        var updated = (Dictionary<HeroMainStat, double>)news[0]["list_update_stat"];
        // ADVATK also raises ATK, 10 × 1.1 = 11, so both belong in the list although only one was
        // asked for.
        Assert.Equal([(ADVATK, 0.1), (ATK, 11)], updated.Select(stat => (stat.Key, Math.Round(stat.Value, 9))));
        Assert.Equal((1697.96, 1699.96), (Math.Round((double)news[0]["old_power"], 9), Math.Round((double)news[0]["power"], 9)));
        Assert.False(news[0].ContainsKey("noti"));
        Assert.Equal(false, news[1]["noti"]);
        Assert.Empty((Dictionary<HeroMainStat, double>)news[1]["list_update_stat"]);
    }

    [Fact]
    public void Everything_that_the_player_has_counts_once()
    {
        DBUserProperty data = player.data!;
        data.SetEquipmentLevel("old_sword_1", 11);
        data.SetEquippedEquipment("weapon", "old_sword_1");
        data.SetSkillLevel("axe", 1);
        data.SetPetLevel("white_chicken", 1);
        data.mastery_level["common_0"] = 5;
        data.equipped_trait[0] = "ATK_SSS";
        data.research_level["SpiritAwake"] = 2;
        data.list_owned_relic["priest_mask"] = 1;
        data.list_collection_book["kitchen_arsenal"] = 10;

        stats.LoadAllStat();
        double all = stats.GetHeroMainStat(ATK);
        // The expected numbers stand in the order of the sources named below them, so a new source
        // has to go into both lists at the same place.
        Assert.Equal([0.225, 0.015, 0.012, 0.1, 0.2, 0.04, 0.1, 0.08],
            new[] { stats.atk_weapons, stats.atk_skills, stats.atk_pets, stats.atk_mastery_common, stats.atk_trait_synergy, stats.atk_research,
                stats.atk_relic, stats.atk_collection_book }.Select(source => Math.Round(source.value, 6)));

        // Loading again and updating the traits once more must replace the sources and not add to
        // them, or the attack would grow with each call.
        stats.LoadAllStat();
        stats.UpdateTraitStat();
        Assert.Equal(all, stats.GetHeroMainStat(ATK));
    }

    [Fact]
    public void Promotions_of_all_owned_heroes_add_to_the_attack()
    {
        DBPlayerHero ninja = new() { uid = "n", hero_name_code = "Ninja", level = 100 };
        DBHelper.AddNewItem(ninja);
        stats.LoadAllStat();
        // Taken when the ninja at level 100 is already counted, so the difference of 0.45 comes
        // from the promotion alone.
        double before = stats.atk_hero_passive.value;
        ninja.promotion = 3;
        DBHelper.SavePlayerHero(ninja);
        stats.UpdateAllStat();
        Assert.Equal(0.45, stats.atk_hero_passive.value - before, 1e-6);
    }

    /// <summary>
    /// The test calls no update between the grant and the check, so the granting code itself has to
    /// bring the stats up to date. The code of the summon case is empty because the draw decides
    /// what comes.
    /// </summary>
    [Theory]
    [InlineData("weapon_shard", "camp_axe", nameof(ATK))]
    [InlineData("belt_shard", "grinning_belt", nameof(HP))]
    [InlineData("pet_shard", "fox", nameof(ATK))]
    [InlineData("skill_shard", "axe", nameof(ATK))]
    [InlineData("hero", "Ninja", nameof(ATK))]
    [InlineData("summon", "", nameof(ATK))]
    public void What_is_granted_adds_to_the_hero_at_once(string type, string code, string raised)
    {
        HeroMainStat stat = Word.Of<HeroMainStat>(raised)!.Value;
        double before = stats.GetHeroMainStat(stat);
        if (type == "summon") SummonUtils.Summon(SummonType.Pet, 11, price: 0);
        else OfflineLogic.GetReward(new ItemRewardDataConfig { item_type = type, name_code = code, amount = 1 }.ConvertToOfferData(), player, "test");
        Assert.True(stats.GetHeroMainStat(stat) > before);
    }

    [Fact]
    public void A_skill_or_pet_that_the_game_no_longer_has_leaves_its_slot()
    {
        // The forgotten skill is even owned at level 3, so owning it must not be enough to keep
        // its slot.
        player.data!.list_owned_skill = new() { ["axe"] = 1, ["forgotten"] = 3 };
        player.data.equiped_skill = new() { [0] = "forgotten", [1] = "axe" };
        player.data.equiped_pet = new() { [0] = "white_chicken", [2] = "forgotten" };
        stats.UpdateSkill();
        // The axe stays in slot 1 and does not move up into the freed slot 0. UpdateSkill clears
        // the pets' slots as well.
        Assert.Equal([1], player.data.equiped_skill.Keys);
        Assert.Equal([0], player.data.equiped_pet.Keys);
    }

    [Fact]
    public void The_hero_goes_into_battle_with_all_of_it()
    {
        DBHelper.SavePlayerHero(new() { hero_name_code = "Knight", level = 11 });
        DBHelper.AddNewItem(new DBPlayerHero { uid = "n", hero_name_code = "Ninja", level = 5 });
        GameDataManager manager = GameDataManager.getInstance();
        manager.LoadHeroMainStat();
        manager.LoadPlayerLevel();

        HeroModel hero = manager.m_CurHero!;
        // The hero takes attack and health from the model and starts with full health.
        Assert.Equal((stats.GetHeroMainStat(ATK), stats.GetHeroMainStat(HP), hero.m_MaxHP), (hero.m_Dmg, hero.m_MaxHP, hero.m_HP));
        Assert.Equal(0.2, stats.atk_hero_level.value, 1e-9);
        // The player's level is the sum of the levels of the heroes: 11 + 5 = 16.
        Assert.Equal(16, player.level);
    }
}
