/*
 * Checks the rules for perks and levels on the run's data, without playing rooms to their end. The
 * constructor prepares a fresh run before each test; Gain then builds the wanted set of perks, and
 * the offers from GameDataManager are compared by kind through Kinds. Since offers are random,
 * ManyOffers draws a hundred, and a rule has to hold across them.
 */
using static Velduran.PerkType;

namespace Velduran.Tests;

public sealed class PerkRuleTests : RunScreenTest
{
    public PerkRuleTests()
    {
        OpenHome();
        Run.InitRoom(isTest: true);
    }

    /// <summary>
    /// Zero times adds nothing, which the theories use for a perk that is not owned.
    /// </summary>
    static void Gain(PerkType kind, int times = 1)
    {
        for (int i = 0; i < times; i++) Run.AddPerk(GameDataManager.GetPerkData(kind.ToString())!);
    }

    static PerkType[] Kinds(IEnumerable<PerkModel> perks) => [.. perks.Select(perk => perk.m_PerkName)];

    static PerkType[][] ManyOffers() => [.. Enumerable.Range(0, 100).Select(_ => Kinds(GameDataManager.GetRandomPerkForLevelUp()))];

    [Fact]
    public void Perks_stack_to_their_top_in_two_lists_of_limited_length()
    {
        // The limit counts for each list by itself. Crossbow and SnowToss fill the skills, so
        // PepperBomb is refused, while BigHeart still finds room among the passive perks.
        Run.m_PerkLimit = 2;
        int told = 0;
        Run.m_OnPerkGained = _ => told++;
        Gain(Crossbow, 7);
        Gain(SnowToss);
        Gain(PepperBomb);
        Gain(BigHeart, 2);
        Gain(HealingPotion);
        Assert.Equal([(Crossbow, 5), (SnowToss, 1), (BigHeart, 2)], OwnedNow);
        // Only real gains are told: 5 of the 7 Crossbows, SnowToss, 2 BigHearts, and the potion,
        // which is used without entering a list.
        Assert.Equal(5 + 1 + 2 + 1, told);
        // The catalogue's entries must stay at 0; the stacks belong to the owned perks alone.
        Assert.All(Run.m_ListAllPerks, perk => Assert.Equal(0, perk.currentStacking));
    }

    [Theory]
    [InlineData(5, 1, true), InlineData(4, 1, false), InlineData(5, 0, false)]
    public void A_super_perk_needs_a_weapon_at_its_top_and_its_passive_perk(int weapon, int passive, bool merges)
    {
        Gain(Crossbow, weapon);
        Gain(SnowToss);
        Gain(QuickBoots, passive);
        // When both conditions are met the super perk is the first card of every offer, otherwise
        // of none.
        Assert.All(ManyOffers(), offer => Assert.Equal(merges, offer[0] == BoltRain));

        Gain(BoltRain);
        Run.InitWeaponPerk(WeaponType.Crossbow);
        // The merged perk takes the weapon's place at the head of the list and starts at 1. When
        // the conditions are not met, gaining it changes nothing.
        Assert.Equal([merges ? (BoltRain, 1) : (Crossbow, weapon), (SnowToss, 1)], OwnedNow[..2]);
        Assert.Equal(passive, Run.m_ListPassivePerks.Count);
        Assert.Equal(weapon < 5, ManyOffers().Any(offer => offer.Contains(Crossbow)));
    }

    [Theory]
    [InlineData(1, false), InlineData(2, true)]
    public void Three_different_cards_begin_with_a_skill_and_bring_passive_perks_from_the_third_choice(int choicesMade, bool hasPassives)
    {
        // Two choices already made mean that the next one is the third, the first to include
        // passive perks.
        Run.m_PerkSelectTimes = choicesMade;
        PerkType[][] offers = ManyOffers();
        Assert.All(offers, offer => Assert.True(offer.Distinct().Count() == 3 && Run.InCatalogue(offer[0])!.IsActiveKind));
        PerkModel[] seen = [.. offers.SelectMany(offer => offer).Distinct().Select(kind => Run.InCatalogue(kind)!)];
        Assert.Equal(hasPassives, seen.Any(perk => !perk.IsActiveKind));
        Assert.Equal([Crossbow], Kinds(seen.Where(perk => perk.m_Category == PerkCategory.Weapon)));
    }

    [Fact]
    public void Full_lists_and_the_wheel_only_raise_what_is_owned_and_at_last_the_potion_is_left()
    {
        Run.m_PerkSelectTimes = 2;
        // One below the top of 5, so each perk can be raised exactly once more.
        Gain(SnowToss, 4);
        Gain(BigHeart, 4);
        Assert.Equal([SnowToss, BigHeart], Kinds(GameDataManager.GetPerkForLuckyWheel()));
        Battle.hero.m_SkillLimit = 1;
        // The lists are full, so the offer shrinks to the two owned perks instead of being filled
        // up to three.
        Assert.Equal([SnowToss, BigHeart], Kinds(GameDataManager.GetRandomPerkForLevelUp()));

        Gain(SnowToss);
        Gain(BigHeart);
        Assert.Equal([HealingPotion], Kinds(GameDataManager.GetRandomPerkForLevelUp()));
        Assert.Empty(GameDataManager.GetPerkForLuckyWheel());
    }

    [Fact]
    public void A_weighted_draw_follows_the_weights_and_never_takes_one_twice_or_without_weight()
    {
        PerkModel[] perks = [Weighing(SnowToss, 10), Weighing(BigHeart, 30), Weighing(CoolHead, 0)];
        // The weights are 10, 30 and 0, so the first perk should come in 10 of 40 draws, about 250
        // in 1000.
        Assert.InRange(Enumerable.Range(0, 1000).Count(_ => PerkUtils.RandomPerkByChance(perks, 1, 1)[0] == perks[0]), 200, 300);
        // Five are asked for, but only two have a weight. They are sorted because the order of the
        // draw is random.
        Assert.Equal([SnowToss, BigHeart], Kinds(PerkUtils.RandomPerkByChance(perks, 1, 5)).Order());

        static PerkModel Weighing(PerkType kind, int weight)
        {
            DBHelper.GetPerkChance(kind.ToString())!.data = new() { ["0"] = weight };
            return Run.InCatalogue(kind)!;
        }
    }

    [Fact]
    public void Levels_come_one_at_a_time_keep_the_surplus_and_end_at_the_highest()
    {
        List<int> told = [];
        Run.m_OnLevelUp = told.Add;
        Run.m_MaxIngameLevel = 3;
        Run.CollectInGameEXP(DBHelper.GetEXPIngameOfLevel(2));
        // Enough for more than the one level left below the maximum of 3; what remains after it
        // must be kept.
        Run.CollectInGameEXP(1000);
        for (int level = 1; level <= 2; level++)
        {
            Wait(0.6f);
            // The callback receives the level being left: 1 first, then 1 and 2. The second comes
            // only after DoLevelUp and CheckLevelUp have finished the first.
            Assert.Equal(Enumerable.Range(1, level), told);
            Run.DoLevelUp();
            Run.CheckLevelUp();
        }
        Assert.Equal((3, false, 1000f - DBHelper.GetEXPIngameOfLevel(3)), (Run.m_Level, Run.isLevelingUp, Run.m_InGameEXP));
    }

    [Fact]
    public void What_is_on_its_way_never_reaches_the_next_run()
    {
        Run.CollectInGameEXP(1000);
        Run.CollectInGameEXP(5, delay: 0.1f);
        Run.ResetData();
        // Long enough for both the running level-up and the delayed 5 points to arrive, had the
        // reset not dropped them.
        Wait(0.6f);
        Assert.Equal((1, 0), (Run.m_Level, Run.m_InGameEXP));
    }

    [Theory]
    [InlineData(1, 0, 0, 0), InlineData(2, 0, 1, 2), InlineData(6, 1, 4, 10)]
    public void An_endless_wave_pays_by_its_number_and_difficulty(int wave, int difficulty, float coins, float items)
    {
        (Run.m_EventEndless_CurWave, Run.m_EventEndlessDifficultyID) = (wave, difficulty);
        Run.CollectEventEndlessCoin();
        Assert.Equal((coins, items), (Run.m_CoinCollected, Run._EventItemCollected));
    }
}
