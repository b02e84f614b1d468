/*
 * Checks the skill that each hero has of his own: its damage, when it waits, the level it needs
 * and the decoy of the Jester. Enter swaps the hero of the battlefield for a named one with known
 * stats, and ApplyHeroUniqueSkills then gives him his skill. After that only time passes, and the
 * tests compare the health of enemies with 1e9, the health they were sent with. Hero damage is
 * 100, so lost health divided by 100 gives the multiple that a skill deals.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class HeroUniqueSkillTests : Battlefield
{
    /// <summary>
    /// The old hero leaves the scene before the new one enters. The attack speed is so low that
    /// after the first shot no second one falls within a test, which keeps plain attacks out of the
    /// sums.
    /// </summary>
    HeroController Enter(string name, int level = 1)
    {
        Hero.Node.Destroy();
        HeroController hero = Game.m_Hero = new(new() { m_NameCode = name, m_Level = level, m_MaxHP = 1000, m_Dmg = 100, m_ASPD = 0.001f });
        Stage.Scene.Add(hero.Node);
        return hero;
    }

    /// <summary>In times of his damage; his bonus for skills raises it, and not his first shot.</summary>
    [Theory]
    [InlineData("Knight", 5)]
    [InlineData("Ninja", 7)]
    [InlineData("Bomber", 3 * 4)]
    [InlineData("Witch", 3 * 3 * 2)]
    [InlineData("Engineer", 20)]
    [InlineData("Snowy", 16)]
    [InlineData("Pirate", 22)]
    [InlineData("Vampire", 6 * 5)]
    public void Every_hero_has_a_skill_that_acts_by_itself(string name, float damage)
    {
        HeroController hero = Enter(name);
        hero.UpdateHeroMainStat(HeroMainStat.SkillDmg, 0.5);
        EnemyController enemy = Send(3, hp: 1e9, EnemyAttackType.None);
        Play(0.1f);
        HeroSkillController.ApplyHeroUniqueSkills(hero);
        Play(5.98f);
        // The added 1 is the plain shot, which the bonus does not touch. For the Knight this is 5
        // * 1.5 + 1 = 8.5, or 850 lost health.
        Assert.Equal(damage * 1.5 + 1, (1e9 - enemy.m_HP) / 100, 1e-3);
    }

    [Fact]
    public void The_great_sword_is_kept_for_the_first_who_comes()
    {
        HeroController hero = Enter("Knight");
        // Nobody is there yet, so a skill that was used at once would be spent on empty ground.
        HeroSkillController.ApplyHeroUniqueSkills(hero);
        Play(2);
        EnemyController enemy = Send(hero.Node.Position.X + 3, hp: 1e9, EnemyAttackType.None);
        Play(0.5f);
        // Five times the damage of 100 is the sword alone. More is allowed because the plain shot
        // may land in the same time.
        Assert.True(1e9 - enemy.m_HP >= 500);
    }

    [Fact]
    public void A_skill_comes_with_the_level_of_its_hero()
    {
        HeroController hero = Enter("Snowy");
        DBHelper.GetHeroConfigByNameCode("Snowy")!.unique_skill.level_unlock = 20;
        HeroSkillController.ApplyHeroUniqueSkills(hero);
        EnemyController enemy = Send(8, hp: 1e9, EnemyAttackType.None);
        // The hero must not walk up to the enemy: a plain shot would also take health, and both
        // comparisons below are exact.
        Game.STAND_STILL = true;
        Play(3);
        Assert.Equal(1e9, enemy.m_HP);

        hero.m_HeroData.m_Level = 20;
        // The new level counts only after the reset. The skill then deals 16 * 100 = 1600.
        hero.ResetHero();
        Play(2);
        Assert.Equal(1e9 - 1600, enemy.m_HP);
    }

    [Fact]
    public void A_decoy_takes_a_blow_draws_the_next_and_bursts()
    {
        HeroController hero = Enter("Jester");
        HeroSkillController.ApplyHeroUniqueSkills(hero);
        EnemyController enemy = Send(3, hp: 1e9, speed: 1);
        Play(0.1f);
        float stood = hero.Node.Position.X;
        // Now and then a blow misses.
        while (hero.Node.Position.X == stood) hero.DoHittedByEnemies(Hit(40));
        // The blow of 40 that sets off the decoy costs no health, and the hero lands two units
        // behind the place where he stood.
        Assert.Equal((stood - 2, 1000), (hero.Node.Position.X, hero.m_HeroDataCurrent.m_HP));

        // The decoy still draws the enemy 2.9 seconds after the blow and is gone at 3.2. Its burst
        // deals 1600, and the enemy turns back to the hero.
        Play(2.9f);
        Assert.IsType<PointlessAvatar>(enemy.m_TargetAttack!.m_BoxCollider.Node.Get<CharacterBase>());
        Assert.Equal(1000, hero.m_HeroDataCurrent.m_HP);
        double before = enemy.m_HP;
        Play(0.3f);
        Assert.Equal(1600, before - enemy.m_HP, 1e-3);
        Assert.Same(hero.m_ZombieTargetAttack, enemy.m_TargetAttack);
        Play(5);
        Assert.True(hero.m_HeroDataCurrent.m_HP < 1000);
    }

    [Fact]
    public void A_boss_that_reaches_both_decoy_and_hero_shoots_on_when_the_decoy_is_gone()
    {
        HeroController hero = Enter("Jester");
        HeroSkillController.ApplyHeroUniqueSkills(hero);
        EnemyController boss = Send(3, hp: 1e9, EnemyAttackType.Gunner, EnemyRank.Boss, speed: 1);
        while (hero.Node.Position.X > -1) Play(0.1f);
        // The hero's leap below -1 shows that the decoy is out. The boss must then hurt the hero
        // from where it stands, without walking on.
        float stands = boss.Node.Position.X;
        Play(8);
        Assert.Equal(stands, boss.Node.Position.X, 0.1);
        Assert.True(hero.m_HeroDataCurrent.m_HP < 1000);
    }
}
