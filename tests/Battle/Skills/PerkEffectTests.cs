/*
 * Measures what perks do in a fight, in damage, healing, pushes and garbage. Most tests line up
 * frozen monsters with LineUp, grant a perk and let DealtIn compare the monsters' summed health
 * before and after some time, in units of the hero's damage of 100. Passive perks go through
 * Measure, which picks a quantity that fits each kind and is compared with a run without the perk.
 * LineUp has to come before the grant, since its second of play uses up the hero's plain attack.
 * The dice are fixed in the constructor, so chance gives the same results each time.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>What the perks of a run do in the fight. The hero's plain attack is spent before anything is measured.</summary>
public sealed class PerkEffectTests : Battlefield
{
    /// <summary>
    /// Enough health that no monster falls while it is measured, so the row stays complete.
    /// </summary>
    const double Much = 1e9;

    readonly List<EnemyController> row = [];

    public PerkEffectTests()
    {
        Dice.Fix(3);
        OfflineMgr.InitData("");
        LetOthersFight();
        Game.IS_ON_GAME = true;
    }

    /// <summary>
    /// Takes the range of the enum from 0 up to SharpEdge, which is left out. The order of PerkType
    /// therefore decides which kinds are tested as skills.
    /// </summary>
    public static TheoryData<string> SkillsWithLevels =>
        [.. Enum.GetValues<PerkType>().Where(kind => kind is >= 0 and < PerkType.SharpEdge).Select(kind => kind.ToString())];

    /// <summary>
    /// Looked up on each access, so it still shows the current stats after a reset of the hero.
    /// </summary>
    HeroModel Now => Hero.m_HeroDataCurrent;

    /// <summary>Harmless monsters that no push moves.</summary>
    void LineUp(int count, float first = 1.5f)
    {
        // Monsters stand 0.35 apart: eight of them reach from 1.5 to 1.5 + 7 * 0.35 = 3.95.
        for (int i = 0; i < count; i++) row.Add(Send(first + 0.35f * i, Much, EnemyAttackType.None));
        row.ForEach(enemy => enemy.StartFreezing(1e6f));
        Play(1);
    }

    /// <summary>In times of the hero's own damage.</summary>
    double DealtIn(float seconds)
    {
        double before = row.Sum(enemy => enemy.m_HP);
        Play(seconds);
        return (before - row.Sum(enemy => enemy.m_HP)) / 100;
    }

    static void Grant(PerkType kind, int level = 1) => TestPerk.Grant(kind.ToString(), level);

    [Theory]
    [MemberData(nameof(SkillsWithLevels))]
    public void Every_level_of_a_skill_deals_more_and_its_super_perk_most(string name)
    {
        var kind = Enum.Parse<PerkType>(name);
        LineUp(8);
        List<(PerkType Kind, int Level)> steps = [.. Enumerable.Range(1, 5).Select(level => (kind, level))];
        // The super perks follow the five levels, each at level 1, and are held to the same rule
        // as the levels.
        steps.AddRange(DBHelper.GetPerkModelByPerkNameType(kind)!.m_ListUpgrade.Select(super => (super, 1)));
        double less = 0;
        foreach ((PerkType perk, int level) in steps)
        {
            // Only the perk of this step may act, or the damage of earlier steps would add up.
            GameDataManager.getInstance().m_ListPerks.Clear();
            Grant(perk, level);
            double dealt = DealtIn(80);
            // Each step must deal over 5% more than the one before: after 10 the next needs more
            // than 10.5. The first is compared with 0, so it has to deal something.
            Assert.True(dealt > less * 1.05, $"{perk} {level} deals {dealt}, the one before {less}");
            less = dealt;
        }
    }

    /// <summary>One use against a row of monsters.</summary>
    [Theory]
    [InlineData(PerkType.OldSword, 1, 3, 0.8f, 1, "one of three")]
    [InlineData(PerkType.OldSword, 4, 5, 0.8f, 3 * 1.6, "three at once")]
    [InlineData(PerkType.KingsSword, 1, 3, 0.6f, 2 * 3 * 3, "there and back")]
    [InlineData(PerkType.IronMace, 1, 3, 1, 2 * 1.7, "two of three")]
    [InlineData(PerkType.SwordOfLight, 1, 5, 1, 3 * 0.9, "through three")]
    [InlineData(PerkType.Crossbow, 2, 3, 0.8f, 2 * 0.8, "two bolts that stick")]
    [InlineData(PerkType.Crossbow, 4, 3, 0.7f, 3 * 2, "three that go through")]
    [InlineData(PerkType.MagicStaff, 1, 1, 0.95f, 2 * 0.6, "both find it")]
    [InlineData(PerkType.SnowToss, 4, 1, 2, 3, "three balls")]
    [InlineData(PerkType.PepperBomb, 3, 3, 5, 2 * 3 * 1.9, "two clouds over all")]
    [InlineData(PerkType.StormCloud, 5, 3, 3, 5 * 1.9, "five bolts, each for one")]
    [InlineData(PerkType.BatFriends, 1, 2, 7, 3 * 4 * 0.5, "three bats, four bites")]
    internal void A_use_deals_what_the_card_says(PerkType kind, int level, int monsters, float seconds, double times, string why)
    {
        LineUp(monsters);
        Grant(kind, level);
        double dealt = DealtIn(seconds);
        // The expected number is a product of hits and their share of the damage. Two pepper
        // clouds over three monsters at 1.9 give 11.4, or 1140 health.
        Assert.True(Math.Abs(dealt - times) < 1e-3, $"{why}: {dealt}");
    }

    [Fact]
    public void Peppers_burst_on_the_monsters_however_long_a_frame_takes()
    {
        LineUp(3);
        Grant(PerkType.PepperBomb, 3);
        double before = row.Sum(enemy => enemy.m_HP);
        // 25 frames of 0.2 seconds make the same five seconds as the card test for this perk, and
        // the result must be the same 11.4.
        for (int frame = 0; frame < 25; frame++) Stage.Advance(0.2f);
        Assert.Equal(2 * 3 * 1.9, (before - row.Sum(enemy => enemy.m_HP)) / 100, 1e-3);
    }

    [Theory]
    [InlineData(PerkType.SharpEdge)]
    [InlineData(PerkType.BigHeart)]
    [InlineData(PerkType.QuickBoots)]
    [InlineData(PerkType.CoolHead)]
    [InlineData(PerkType.ThickScarf)]
    [InlineData(PerkType.LongArms)]
    [InlineData(PerkType.Chamomile)]
    internal void A_passive_perk_changes_the_fight_by_the_share_on_its_card(PerkType kind)
    {
        // Only Chamomile needs regeneration. For the others it would heal part of what is
        // measured.
        Hero.m_HeroData.m_HealthRegen = kind == PerkType.Chamomile ? 5 : 0;
        // Keeps the hero from evading, so both blows of the scarf measurement land.
        Hero.m_HeroData.m_EvasionRate = -1;
        if (kind is PerkType.SharpEdge or PerkType.CoolHead) LineUp(1);
        Grant(PerkType.OldSword);
        // The sword is already there, so the later ratio shows the passive perk alone.
        double without = Measure(kind);
        for (int level = 1; level <= PerkModel.MostLevels; level++)
        {
            Grant(kind, level);
            string card = LanguageUtils.GetLocalizeShort($"{kind}{level}", LanguageCategory.Perk);
            // The last word of the card holds the share: "20%" gives an expected ratio of 1.2, and
            // a minus sign a ratio below 1.
            Assert.Equal(1 + int.Parse(card.Split(' ')[^1].TrimEnd('%')) / 100.0, Measure(kind) / without, 0.015);
        }
    }

    /// <summary>In a new room, which a perk must outlast.</summary>
    double Measure(PerkType kind)
    {
        Hero.ResetHero();
        Hero.Node.Jump(default);
        switch (kind)
        {
            case PerkType.SharpEdge: return DealtIn(9.5f);
            // The reciprocal turns damage into waiting time. A wait that is 20% shorter gives 1.25
            // times the damage, and 1 / 1.25 = 0.8 is the share on the card.
            case PerkType.CoolHead: return 1 / DealtIn(100);
            case PerkType.BigHeart: return Now.m_HP;
            case PerkType.ThickScarf:
                // One blow for each of the two ways to be hit, so the perk has to reduce both.
                Hero.DoHittedByEnemies(Hit(200));
                Hero.DoHitted(Hit(200));
                return Now.m_MaxHP - Now.m_HP;
            case PerkType.Chamomile:
                Now.m_HP = 1;
                Play(40);
                return Now.m_HP - 1;
            case PerkType.QuickBoots:
                Play(5);
                return Hero.Node.Position.X;
            default:
                // The hero walks until the enemy is within reach, so the distance that is left is
                // his reach. The enemy then disappears so that it does not stop him in the next
                // measurement.
                EnemyController far = Send(8, Much, EnemyAttackType.None);
                Play(3);
                far.DoDisappear();
                return 8 - Hero.Node.Position.X;
        }
    }

    [Theory]
    [InlineData(PerkType.HealingPotion, 0, 400)]
    [InlineData(PerkType.BigHeart, 0, 250)]
    [InlineData(PerkType.KingsSword, 0.5f, 110)]
    [InlineData(PerkType.BatFriends, 7, 130)]
    internal void Some_perks_heal(PerkType kind, float seconds, double health)
    {
        LineUp(1);
        // Starts low, so that healing is not cut off by the hero's maximum.
        Now.m_HP = 100;
        Grant(kind);
        Play(seconds);
        Assert.Equal(health, Now.m_HP, 0.01);
    }

    [Theory]
    [InlineData(PerkType.IronMace, 1, 5)]
    [InlineData(PerkType.SnowToss, 1, 3)]
    internal void Pushes_grow_with_the_level_and_spare_the_hero_blows(PerkType kind, int low, int high)
    {
        float[] ways = [.. new[] { low, high }.Select(level =>
        {
            // The enemy hardly walks by itself, so nearly all of the way it makes is the push.
            EnemyController enemy = Send(Hero.Node.Position.X + 2, Much, EnemyAttackType.None, speed: 0.01f);
            float before = enemy.Node.Position.X;
            Grant(kind, level);
            Hero.ResetHero();
            Play(1);
            float way = enemy.Node.Position.X - before;
            enemy.DoDisappear();
            return way;
        })];
        // Even the low level pushes by 0.2, and the high one at least 0.05 further.
        Assert.InRange(ways[0], 0.2f, ways[1] - 0.05f);

        Hero.ResetHero();
        Send(Hero.Node.Position.X + 1, Much, speed: 3);
        Play(21);
        // Blows of 40 each: between 3 and 11 of them must have reached the hero in 21 seconds, so
        // pushes do not keep the enemy away altogether.
        Assert.InRange(Hero.m_OriginDamReceive / 40, 3, 11);
    }

    [Theory]
    [MemberData(nameof(SkillsWithLevels))]
    public void Hits_leave_no_garbage(string name)
    {
        LineUp(8);
        TestPerk.Grant(name);
        // The perk is granted outside the measured part, so only the 40 seconds of fighting count.
        Assert.Equal(0, Garbage.Of(() => Play(40)));
    }

    [Fact]
    public void Training_during_a_run_keeps_the_perks_on_top_and_leaves_the_players_stats_alone()
    {
        Grant(PerkType.SharpEdge, 5);
        Hero.UpdateHeroMainStat(HeroMainStat.ATK, 200);
        // The perk adds half to the trained 200, which makes 300 in the fight, while the base
        // value stays 200.
        Assert.Equal((300, 200), (Now.m_Dmg, Hero.m_HeroData.m_Dmg));
    }

    [Theory]
    [InlineData("run ends")]
    [InlineData("hero falls")]
    [InlineData("hero is replaced")]
    public void Nothing_of_twelve_perks_outlasts_the_fight(string how)
    {
        LineUp(3);
        TestPerk.GrantTwelve();
        // Shows first that the perks do hit. Otherwise the 0 below would prove nothing.
        Assert.True(DealtIn(0.4f) > 0);
        if (how == "hero falls") Hero.DoDie();
        else if (how == "hero is replaced") Hero.Node.Destroy();
        else Hero.Perks.Stop();
        // One step is left for the end to take effect before damage is counted again.
        Play(Clock.StepLength);
        Assert.Equal(0, DealtIn(10));
        // If something is still flying, the failed check names it, because the projectile itself
        // is compared with null.
        Assert.Null(Stage.Scene.Below<ActiveProjectile>() is { IsAwake: true } flying ? flying : null);
    }

    /// <summary>
    /// Level 1 rises to 2, level 0 to 1, and 7 stays 7 with the ratio 2. The skill of gear stays at
    /// 1 although LevelUp is called.
    /// </summary>
    [Fact]
    public void A_skill_takes_the_nearest_level_that_its_row_has_and_one_of_gear_never_rises()
    {
        PerkModel sword = DBHelper.GetPerkModelByPerkNameType(PerkType.OldSword)!;
        (HeroActiveSkill Skill, int Level, int Then, float Ratio)[] cases =
            [(new PerkBombs(), 1, 2, 1.25f), (new PerkBombs(), 7, 7, 2), (new PerkBombs(), 0, 1, 1), (new OfGear(), 1, 1, 1)];
        foreach ((HeroActiveSkill skill, int level, int then, float ratio) in cases)
        {
            skill.AttachTo(Hero);
            skill.SetSkill(sword, level);
            skill.LevelUp();
            Assert.Equal((then, ratio), (skill.m_Level, skill.m_CurrentSkillStat.dmgRatio));
        }
    }

    sealed class OfGear : HeroEquipmentPerkSkill
    {
        public override void StopSkill() { }

        /// <summary>
        /// Hits nobody and only sets the wait until the next use.
        /// </summary>
        protected override void UseSkill() => currentCooldown = 1;
    }
}
