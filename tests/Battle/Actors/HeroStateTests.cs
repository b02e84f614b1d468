/*
 * Checks which of the hero's states give way to which: death, victory, immortality, pause,
 * respawn, knock-back and scripted runs. A test calls the Do methods directly, lets time run and
 * reads the state, position and flags that result. The order of the calls is what is being tested,
 * since an earlier state can make a later call do nothing. Where he walks freely he covers 3 units
 * a second, which many expected positions rest on.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Tests;

public sealed class HeroStateTests : Battlefield
{
    double Health => Hero.m_HeroDataCurrent.m_HP;

    [Fact]
    public void Death_and_victory_shut_each_other_out()
    {
        int wins = 0;
        Hero.m_OnWin += () => wins++;
        Hero.DoDie();
        Hero.DoWin();
        // Neither winning nor being given control lifts him out of death; the reset below does.
        Hero.StartControl();
        Assert.Equal((HeroState.Die, false, 0), (Hero.m_CurrentState, Hero.IS_ALIVE, wins));

        Hero.ResetHero();
        Hero.DoWin();
        Hero.DoDie();
        // After a victory even a forced idle is ignored. The enemy at 1.2 is in reach of both
        // sides, yet neither loses health.
        Hero.DoIdle(forceIdle: true);
        EnemyController enemy = Send(1.2f);
        Play(2);
        Assert.Equal((HeroState.Win, 1, 0, 1000, 250), (Hero.m_CurrentState, wins, Hero.Node.Position.X, Health, enemy.m_HP));
    }

    [Theory]
    [InlineData("Melee", false, true, false)]
    [InlineData("Melee", true, false, true)]
    [InlineData("Bullet", true, false, false)]
    [InlineData("Default", false, true, true)]
    public void He_can_be_proof_against_blows_or_against_the_rest(string kind, bool byMelee, bool byGun, bool counts)
    {
        (Hero.m_CanHittedMelee, Hero.m_CanHittedGun) = (byMelee, byGun);
        // A Default hit gets through while m_CanHittedMelee is off, so that flag does not cover
        // it; a Bullet is stopped by m_CanHittedGun.
        Assert.Equal(counts, Hero.DoHittedByEnemies(Hit(5) with { m_DamType = Enum.Parse<DamType>(kind) }));
    }

    [Theory]
    [InlineData(1, false, 1)]
    [InlineData(10, false, 3)]
    [InlineData(10, true, 10)]
    public void Immortality_uses_hits_up_and_lasts_three_seconds_at_most(float asked, bool cannotDie, float lasts)
    {
        // Set before immortality is asked for: with it the full 10 seconds are granted, without it
        // they are cut to 3.
        Hero.CAN_NOT_DIE = cannotDie;
        Hero.DoImmortal(asked);
        // Looks 0.06 seconds before the end and again 0.06 after it.
        Play(lasts - 0.06f);
        DamModel hit = Hit(5);
        Assert.True(Hero.DoHittedByEnemies(hit));
        Assert.Equal(0, Hero.m_OriginDamReceive);
        Play(0.12f);
        // The very same hit now does its 5, so being taken while immortal had not spent it.
        Hero.DoHittedByEnemies(hit);
        Assert.Equal(5, Hero.m_OriginDamReceive);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(2.6f, false)]
    public void A_pause_holds_him_and_ends_an_immortality_that_was_nearly_over(float after, bool goesOn)
    {
        Hero.DoImmortal(3);
        Play(after);
        Hero.DoPause();
        Vector2 place = Hero.Node.Position;
        Play(5);
        Assert.Equal(place, Hero.Node.Position);
        // After 2 seconds one is left and immortality goes on. After 2.6 only 0.4 is left and the
        // resume drops it, though it would have outlasted the 0.1 played next.
        Hero.DoResume();
        Play(0.1f);
        Assert.Equal((goesOn, true, true), (Hero.IS_IMMORTAL, Hero.IS_MOVING, Hero.m_BloodBar.IsShown));
    }

    [Fact]
    public void Only_force_brings_the_dead_back_immortal_and_with_the_health_they_had()
    {
        List<string> told = [];
        foreach (string news in new[] { NotificationKey.OnHeroRevive, NotificationKey.OnHeroRespawn })
            NotificationCenter.AddObserver(Hero, news, () => told.Add(news));
        (Hero.m_RespawnPos, Hero.m_HeroDataCurrent.m_HP, Game.STAND_STILL) = (new(7, 0), 300, true);
        Hero.DoDie();
        // Without force a dead hero stays dead, and no news is sent.
        Hero.DoRespawn(1, force: false);
        Play(2);
        Assert.Empty(told);

        Hero.DoRespawn(1, force: true);
        Play(0.9f);
        Assert.False(Hero.IS_ALIVE || Hero.Looks.Active);
        Play(0.2f);
        // He returns with the 300 health he had when he died, not with the full amount.
        // STAND_STILL keeps him on the respawn point.
        Assert.Equal((true, true, true, 7, 300), (Hero.IS_ALIVE, Hero.Looks.Active, Hero.IS_IMMORTAL, Hero.Node.Position.X, Health));
        Assert.Equal([NotificationKey.OnHeroRevive, NotificationKey.OnHeroRespawn], told);
        Play(3.1f);
        Assert.False(Hero.IS_IMMORTAL);
    }

    [Fact]
    public void A_resume_ends_the_wait_for_a_respawn_once_and_for_all()
    {
        Hero.m_RespawnPos = new(7, 0);
        Hero.DoRespawn(1, force: false);
        Hero.DoPause();
        Hero.DoResume();
        // No time has passed since the resume, so it was the resume itself that put him there.
        Assert.Equal(7, Hero.Node.Position.X);
        Play(2);
        // Two seconds of walking lead from 7 to 13. Had the wait of one second still been running,
        // it would have set him back to 7 on the way.
        Assert.Equal(13, Hero.Node.Position.X, 1);
    }

    [Theory]
    [InlineData(0.1f, 0.3f, "a light push ends by its time")]
    [InlineData(50, 1.2f, "a hard one after one unit, and no faster than 15")]
    public void He_is_knocked_back_and_spared_for_half_a_second(float force, float way, string why)
    {
        // Keeps his own walk out of the distance measured.
        Game.STAND_STILL = true;
        Hero.DoKnockBack(force, new(-3, 0), HorizontalOnly: true);
        Play(0.4f);
        // The 1.2 fits steps of 0.02 seconds at 15 units a second: 0.3, 0.6, 0.9, 1.2, the fourth
        // being the first beyond one unit.
        Assert.True(Math.Abs(Hero.Node.Position.X + way) < 0.03f, why);
        Assert.Equal((true, false), (Hero.CheckCanMove(), Hero.CanHitted()));
        Play(0.2f);
        Assert.True(Hero.CanHitted());
    }

    [Theory]
    [InlineData(1000, 500)]
    [InlineData(4000, 1200)]
    public void A_potion_heals_three_tenths_but_at_least_500(double all, double healed)
    {
        Hero.SetHeroData(new() { m_NameCode = "Knight", m_MaxHP = all, m_HP = 1 });
        Hero.Start(Hero.IApplyItemHP());
        // The first eighth comes at once. Three tenths of 1000 are only 300, so 500 is healed:
        // 62.5 now, the rest within 3 seconds.
        Assert.Equal(1 + healed / 8, Health, 3);
        Play(3);
        Assert.Equal(1 + healed, Health, 3);
    }

    [Fact]
    public void A_scripted_run_turns_him_and_leads_past_his_target()
    {
        Send(3, hp: 1e6);
        Hero.DoAutoMove(MoveDirect.Left);
        // The scripted run wins over this order to go right, and over the enemy at 3, which would
        // otherwise make him stop and shoot.
        Hero.DoStartMove(MoveDirect.Right);
        Play(1);
        Assert.Equal((-3, MoveDirect.Left), (MathF.Round(Hero.Node.Position.X), Hero.m_TowardDirect));
        Hero.DoIdle(forceIdle: true);
        Play(0.1f);
        Assert.Equal((HeroState.Idle, false), (Hero.m_CurrentState, Hero.IS_MOVING));
    }
}
