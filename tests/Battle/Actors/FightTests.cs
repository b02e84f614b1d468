/*
 * Plays out fights between the hero and enemies and checks targeting, shots, damage, pooling and
 * pausing. A test sends enemies with Send at a distance from the hero, sets his data or a game
 * switch, lets time run with Play and then reads health, target or position. Hero, Game and Stage
 * come from Battlefield and carry their state from step to step, so an assertion depends on the
 * time played before it. Some tests skip the shooting and deal damage directly through DoHitted.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class FightTests : Battlefield
{
    [Theory]
    [InlineData(4.001f, false, "a hair further than the hero reaches")]
    [InlineData(4f, false, "exactly at range")]
    [InlineData(3.999f, true, "a hair closer")]
    public void The_hero_aims_at_what_is_closer_than_his_range(float distance, bool isTarget, string why)
    {
        EnemyController enemy = Send(distance);
        // Walking during the 0.02 seconds would close the gap of 0.001 that separates the cases.
        Game.STAND_STILL = true;
        Play(0.02f);
        Assert.True(Hero.m_CurrentTarget == (isTarget ? enemy : null), why);
    }

    [Fact]
    public void The_hero_walks_until_someone_is_in_range_shoots_until_it_falls_and_walks_on()
    {
        // At 7 the enemy is 3 units outside his range of 4, so he is still walking after 0.5
        // seconds. Its 150 health takes two shots of 100.
        EnemyController enemy = Send(7, hp: 150);
        Play(0.5f);
        Assert.True(Hero.IS_MOVING);
        Play(1);
        Assert.False(Hero.IS_MOVING);
        Assert.Same(enemy, Hero.m_CurrentTarget);
        Play(2.5f);
        Assert.Equal([enemy], Fallen);
        Assert.True(Hero.IS_MOVING);
    }

    [Fact]
    public void The_nearest_is_shot_first_and_kept_until_it_falls()
    {
        // The far one is sent first, so the order of sending cannot explain why the near one is
        // chosen.
        EnemyController far = Send(3), near = Send(2);
        Play(0.02f);
        Assert.Same(near, Hero.m_CurrentTarget);
        // At 8 it is out of range and further off than the other at 3, yet it stays the target
        // until it dies.
        near.Node.Jump(new(8, 0));
        Play(0.1f);
        Assert.Same(near, Hero.m_CurrentTarget);
        near.DoDie();
        Play(0.02f);
        Assert.Same(far, Hero.m_CurrentTarget);
    }

    [Theory]
    [InlineData(0, 0, 1)]
    [InlineData(0, 1, 2)]
    [InlineData(1, 1, 3)]
    public void Chances_decide_how_many_shots_leave(float triple, float two, int shots)
    {
        Hero.m_HeroDataCurrent.m_TripleShotChance = triple;
        Hero.m_HeroDataCurrent.m_DoubleShotChance = two;
        EnemyController enemy = Send(3, hp: 1000);
        // Long enough for one attack only, so the loss counts its shots: with both chances at 1
        // the triple shot wins and 700 is left, not a sum of both.
        Play(0.95f);
        Assert.Equal(1000 - 100 * shots, enemy.m_HP);
    }

    [Theory]
    [InlineData(2.5f, 100)]
    [InlineData(2.6f, 104)]
    [InlineData(4, 160)]
    public void Every_bit_of_attack_speed_counts(float attacksASecond, int shots)
    {
        Hero.m_HeroDataCurrent.m_ASPD = attacksASecond;
        EnemyController enemy = Send(3, hp: 1e6, EnemyAttackType.None);
        Play(40);
        // 40 seconds at 2.6 make 104 attacks, and up to three may be missing. A pace rounded down
        // to 2.5 would give at most 100 and fail the lower bound of 101.
        Assert.InRange((1e6 - enemy.m_HP) / 100, shots - 3, shots);
    }

    [Theory]
    [InlineData("Mob", 125)]
    [InlineData("MiniBoss", 150)]
    [InlineData("Boss", 150)]
    public void Normal_enemies_and_bosses_each_have_their_own_bonus(string rank, double lost)
    {
        GameSession.Current.Get<HeroMainStatModel>().hero_main_stat[HeroMainStat.NormalEnemyDmg] = 0.25;
        GameSession.Current.Get<HeroMainStatModel>().hero_main_stat[HeroMainStat.BossDmg] = 0.5;
        // At 20 the hero cannot reach it, so the direct hit of 100 is the whole loss: 125 for a
        // Mob, 150 for a MiniBoss, which takes the boss bonus.
        EnemyController enemy = Send(20, hp: 1000, rank: Enum.Parse<EnemyRank>(rank));
        Assert.True(enemy.DoHitted(Hit(100)));
        Assert.Equal(1000 - lost, enemy.m_HP);
    }

    [Fact]
    public void One_attack_hurts_once()
    {
        EnemyController enemy = Send(20);
        DamModel hit = Hit(100);
        Assert.True(enemy.DoHitted(hit));
        // The same hit is refused the second time while a new one of equal strength counts, so 250
        // - 2 * 100 = 50 remains.
        Assert.False(enemy.DoHitted(hit));
        Assert.True(enemy.DoHitted(Hit(100)));
        Assert.Equal(50, enemy.m_HP);
    }

    [Fact]
    public void Whoever_is_hit_by_two_at_once_falls_once()
    {
        EnemyController enemy = Send(20, hp: 100), behind = Send(21.5f);
        EnemyController? next = null;
        // The battle may send the very same enemy out again while it hears of its death.
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, _ => next = Send(40));
        // Both shots reach the enemy together. The first kills it and is used up; the second must
        // fly on and take 100 from the one behind, without touching the enemy sent out during the
        // death notice.
        HeroBulletController first = Shoot(new(19, 1), new(30, 1)), second = Shoot(new(19, 0.9f), new(30, 0.9f));
        Play(0.1f);
        Assert.Equal([enemy], Fallen);
        Assert.False(first.IS_ACTIVE);
        Assert.True(second.IS_ACTIVE);
        Play(0.3f);
        Assert.Equal(150, behind.m_HP);
        Assert.Equal(250, next!.m_HP);
    }

    [Fact]
    public void The_next_life_has_nothing_of_the_last()
    {
        EnemyController enemy = Send(1, hp: 500, rank: EnemyRank.Boss);
        DamModel hit = Hit(100);
        enemy.DoHitted(hit);
        enemy.ShowTextBubble("Ouch", 0);
        Play(0.1f);
        Assert.True(enemy.IS_ATTACKING);
        enemy.DoDie();
        // Sends enemies until the pool hands out the same object again; the loop ends only because
        // dead enemies are reused.
        while (Send(50, speed: 1) != enemy) { }

        Assert.Equal((250, false, Vector2.One), (enemy.m_HP, enemy.IS_ATTACKING, enemy.Node.Scale));
        Assert.False(enemy.m_BloodBar.IsShown || enemy.m_BubbleChat.IS_SHOWING);
        // The former life already took this very hit, so it is accepted only if the memory of past
        // hits was cleared.
        Assert.True(enemy.DoHitted(hit));
        Play(1);
        Assert.Equal(49, enemy.Node.Position.X, 1);
    }

    [Fact]
    public void Nobody_sees_or_hits_who_has_not_appeared()
    {
        EnemyController enemy = Send(2, delay: 0.5f);
        Play(0.4f);
        Assert.Null(Hero.m_CurrentTarget);
        Assert.False(enemy.DoHitted(Hit(1)));
        Play(0.2f);
        Assert.Same(enemy, Hero.m_CurrentTarget);
    }

    [Fact]
    public void Hand_to_hand_the_first_blow_comes_at_once_the_second_after_a_second_then_by_its_own_pace()
    {
        Send(1.2f, hp: 100_000);
        Play(0.04f);
        // Blows of 40 land at once, then between 0.94 and 1.44 seconds, then once more before
        // 3.44.
        Assert.Equal(40, Hero.m_OriginDamReceive);
        Play(0.9f);
        Assert.Equal(40, Hero.m_OriginDamReceive);
        Play(0.5f);
        Assert.Equal(80, Hero.m_OriginDamReceive);
        Play(2);
        Assert.Equal(120, Hero.m_OriginDamReceive);
    }

    [Fact]
    public void Gunners_stop_further_away_and_hurt_only_with_shots()
    {
        EnemyController gunner = Send(8, hp: 100_000, attack: EnemyAttackType.Gunner, speed: 1);
        Hero.m_HeroDataCurrent.m_MoveSpeed = 0;
        Play(4.2f);
        // Without stopping it would have walked from 8 to 3.8 by now, below this range. The hero's
        // speed of 0 keeps him from closing the distance himself.
        Assert.InRange(gunner.Node.Position.X, 4, 6);
        Assert.Equal(0, Hero.m_OriginDamReceive);
        Play(2);
        Assert.Equal(40, Hero.m_OriginDamReceive % 80);
    }

    [Fact]
    public void A_pause_stops_everything_and_leaves_the_chosen_speed()
    {
        EnemyController enemy = Send(6, hp: 10_000, speed: 1);
        Play(1);
        Game.IS_X2_SPEED = true;
        Game.PauseGame();
        var before = (Hero.Node.Position, enemy.Node.Position, Health: enemy.m_HP);
        Play(5);
        Assert.Equal(before, (Hero.Node.Position, enemy.Node.Position, enemy.m_HP));
        Game.ResumeGame();
        double now = Stage.Clock.Now;
        Play(1);
        // The double speed was chosen before the pause, so one played second moves the clock by
        // two.
        Assert.Equal(2, Stage.Clock.Now - now, 3);
        Assert.True(enemy.m_HP < before.Health);
    }

    [Fact]
    public void A_fight_leaves_nothing_to_clean_up()
    {
        Hero.m_HeroDataCurrent.m_TripleShotChance = 1;
        Hero.m_HeroDataCurrent.m_MaxHP = Hero.m_HeroDataCurrent.m_HP = 1e9;
        for (int i = 0; i < 4; i++) Send(2 + i, hp: 1e9, attack: i % 2 == 0 ? EnemyAttackType.Melee : EnemyAttackType.Gunner);
        // Runs first and unmeasured, so that what is set up once at the start of a fight does not
        // count as garbage of the steady state.
        Play(10);
        Assert.InRange(Garbage.Of(() => Play(10)), 0, 2000);
    }
}
