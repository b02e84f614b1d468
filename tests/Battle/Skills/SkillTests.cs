/*
 * Casts single skills straight at one enemy, without the bar and its locks and cooldowns, and
 * compares the health lost with the skill's own numbers. The constructor loads the player, keeps
 * the hero from shooting, and gives the enemy a second to settle. Cast starts a skill and leaves
 * it to the test to stop it. DamageOfCast plays a whole cast in frames of a chosen length and
 * returns the damage in units of the hero's 100.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class SkillTests : Battlefield
{
    /// <summary>
    /// Enough health to survive the casts, yet small enough that a double still resolves
    /// differences far below the tolerance of 0.001.
    /// </summary>
    const double Much = 1e9;

    readonly EnemyController enemy;

    public SkillTests()
    {
        OfflineMgr.InitData("");
        LetOthersFight();
        enemy = Send(3, hp: Much, EnemyAttackType.None);
        Play(1);
    }

    SkillActiveController Cast(string skill) => SkillUtils.SpawnSkill(DBHelper.GetSkillModelByNamecode(skill)!, Hero, 0)!;

    /// <summary>In times of the hero's damage.</summary>
    double DamageOfCast(string skill, float frameSeconds)
    {
        double before = enemy.m_HP;
        SkillActiveController cast = Cast(skill);
        // The duration is cut down to whole frames: one second in frames of 2/35 seconds gives 17
        // and not 17.5. Since the skill is stopped by hand, the cast does not run past its time.
        // The 3 seconds afterwards let what is still in the air arrive.
        for (int frames = (int)(cast.m_SkillModel.m_Duration / frameSeconds); frames > 0; frames--) Stage.Advance(frameSeconds);
        cast.StopSkill();
        Play(3);
        return (before - enemy.m_HP) / 100;
    }

    /// <summary>
    /// The first value of a skill is the share of the hero's damage that one hit deals. Dividing by
    /// it turns damage into a number of hits.
    /// </summary>
    static double ValueOf(string skill) => DBHelper.GetSkillModelByNamecode(skill)!.list_value[0];

    [Fact]
    public void A_pumpkin_does_not_outlast_its_hero()
    {
        double before = enemy.m_HP;
        // The hero goes in the same step as the cast, so the trap must vanish with him before it
        // can go off.
        Cast("explosion_trap");
        Hero.Node.Destroy();
        Play(2);
        Assert.Equal(before, enemy.m_HP);
    }

    /// <summary>What one enemy in front of the hero takes from a whole cast and his bonus for skills, also when frames are long.</summary>
    [Theory]
    [InlineData("axe", 11)]
    [InlineData("magic_coin", 9)]
    [InlineData("meteorite", 1)]
    [InlineData("magic_ball", 5)]
    [InlineData("lightning_strike", 4)]
    [InlineData("piercing_arrow", 1)]
    [InlineData("burn", 6)]
    [InlineData("bat_army", 10)]
    [InlineData("checkmate", 6)]
    [InlineData("sun_flower", 12)]
    [InlineData("eagle_hugs_bomb", 9)]
    [InlineData("emperor_eyes", 10)]
    [InlineData("death_calls", 1)]
    [InlineData("explosion_trap", 1)]
    [InlineData("apocalyptic_tempest", 1)]
    [InlineData("light_comes_from_dust", 1)]
    [InlineData("death_planets", 3, 4)]
    [InlineData("devil_diablo", 1)]
    [InlineData("winter_verflow", 4 * 0.5)]
    [InlineData("ultimate_rainbow", 7, 14)]
    [InlineData("comet_shower", 0, 16)]
    [InlineData("the_light_of_justice", 0, 6)]
    public void A_cast_deals_what_its_description_says(string skill, double least, double most = 0)
    {
        // The bonus is divided out again by the 1.5 below. For the axe, 11 hits of 100 * 1.5 * 0.5
        // make 825, which comes back as 8.25 / 1.5 / 0.5 = 11. A case without a second number has
        // to match exactly, within 0.001, and the others may fall between their two numbers. Two
        // frame lengths show that long frames lose or double no hits.
        Hero.UpdateHeroMainStat(HeroMainStat.SkillDmg, 0.5);
        foreach (float frameSeconds in new[] { Clock.StepLength, 2 / 35f })
            Assert.InRange(DamageOfCast(skill, frameSeconds) / 1.5 / ValueOf(skill), least - 0.001, Math.Max(least, most) + 0.001);
    }

    [Fact]
    public void Checkmate_waits_for_somebody_to_stomp_on()
    {
        enemy.DoDie();
        Cast("checkmate");
        Play(1);
        // With nobody to hit, the skill must not even have put its prop into the scene. Once
        // someone comes, 0.8 seconds hold exactly one stomp.
        Assert.Null(Stage.Scene.Below<Prop>());
        EnemyController late = Send(Hero.Node.Position.X + 3, hp: Much, EnemyAttackType.None);
        Play(0.8f);
        Assert.Equal(100 * ValueOf("checkmate"), Much - late.m_HP, 1e-3);
    }

    [Theory]
    [InlineData("bat_army", 0.6f, 0)]
    [InlineData("apocalyptic_tempest", 0.6f, 0)]
    [InlineData("ultimate_rainbow", 0.9f, 0)]
    [InlineData("eagle_hugs_bomb", 0.7f, 1)]
    [InlineData("explosion_trap", 0.1f, 1)]
    public void After_its_end_a_skill_deals_only_what_it_has_let_go_of(string skill, float endsAfter, double hits)
    {
        SkillActiveController cast = Cast(skill);
        Play(endsAfter);
        cast.StopSkill();
        // Measured after the stop, so the expected hits are those still to come: 0 for a swarm
        // that is called back, 1 for a bomb or trap that was already released.
        double left = enemy.m_HP;
        Play(3);
        Assert.Equal(hits, (left - enemy.m_HP) / 100 / ValueOf(skill), 1e-3);
        // The "or" belongs to the name pattern, so a node counts when it is active and has one of
        // the two names.
        Assert.DoesNotContain(Stage.Scene.Find("pools")!.Children, node => node.Active && node.Name is "missile" or "eagle");
    }

    /// <summary>
    /// The cases mark the steps: one level from 33 to 34 adds two comets, and level 900 brings no
    /// more than level 100.
    /// </summary>
    [Theory]
    [InlineData(0, 8)]
    [InlineData(33, 10)]
    [InlineData(34, 12)]
    [InlineData(100, 16)]
    [InlineData(900, 16)]
    public void The_book_of_fire_brings_more_comets(int level, int comets) => Assert.Equal(comets, Skill_comet_shower.CountComets(level));

    [Fact]
    public void Axes_wait_for_someone_to_throw_at()
    {
        enemy.DoDie();
        SkillActiveController cast = Cast("axe");
        Play(2);
        EnemyController next = Send(3, hp: Much, EnemyAttackType.None);
        // The cast is stopped 7.5 seconds after its start, which leaves time for all 11 axes. An
        // axe thrown while nobody was there would be missing from the sum.
        Play(5.5f);
        cast.StopSkill();
        Assert.Equal(11 * 100 * ValueOf("axe"), Much - next.m_HP, 1e-3);
    }

    [Fact]
    public void Fury_lasts_as_long_as_its_cast()
    {
        HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;
        SkillActiveController cast = Cast("fury");
        Assert.Equal(1.5, stats.GetHeroMainStat(HeroMainStat.ASPD), 1e-9);
        cast.StopSkill();
        Assert.Equal(1, stats.GetHeroMainStat(HeroMainStat.ASPD), 1e-9);
    }

    [Fact]
    public void The_devil_heals_half_of_the_health_and_never_more_than_all()
    {
        // The hit costs less than the half that is healed, so a result of exactly 1000 shows that
        // the healing stops at full health.
        Hero.DoHitted(Hit(300));
        Cast("devil_diablo");
        Play(2);
        Assert.Equal(1000, Hero.m_HeroDataCurrent.m_HP);
    }

    [Theory]
    [InlineData("fury", 1, "Attack speed +0.50× for 6.00 s.")]
    [InlineData("magic_ball", 2, "Throws 5 balls that deal 91% damage each.")]
    [InlineData("axe", 1, "Throws 11 axes that deal 50% damage each.")]
    public void A_description_tells_the_numbers_of_the_level(string skill, int level, string text)
    {
        // The level is set before the model is fetched, because the text is made from the numbers
        // of that model.
        DBHelper.GetGameData()!.data!.SetSkillLevel(skill, level);
        Assert.Equal(text, SkillUtils.GetSkillDesc(DBHelper.GetSkillModelByNamecode(skill)!));
    }
}
