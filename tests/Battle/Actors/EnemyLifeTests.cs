/*
 * Follows enemies from being sent to being gone: walking, being pushed or frozen, choosing a
 * target, expiring and dying. Enemies come from a pool, so one object lives several lives, and
 * timers or callbacks of one must not show in the next. Positions are the main evidence: at speed
 * 1 an enemy comes one unit nearer each second.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class EnemyLifeTests : Battlefield
{
    /// <summary>
    /// With the hero in his place, a change in distance is the enemy's doing.
    /// </summary>
    public EnemyLifeTests() => Hero.m_CanMove = false;

    [Fact]
    public void A_blow_pushes_along_the_road_and_then_it_walks_on()
    {
        EnemyController enemy = Send(20, speed: 1);
        // The blow points up and to the right, but the enemy stays on the road: only the part
        // along x moves it.
        enemy.DoHitted(Hit(1) with { m_Knockback = 100, m_ImpactDirect = new(3, 4) });
        Play(0.2f);
        Assert.Equal(20 + 54 * Clock.StepLength * 0.2f, enemy.Node.Position.X, 3);
        Assert.Equal(0, enemy.Node.Position.Y);
        Play(1);
        Assert.InRange(enemy.Node.Position.X, 19.2f, 19.5f);
    }

    [Fact]
    public void Who_is_frozen_neither_walks_nor_is_pushed()
    {
        EnemyController enemy = Send(20, speed: 1);
        enemy.StartFreezing(1);
        enemy.DoKnockBack(500, Vector2.UnitX);
        Play(0.9f);
        Assert.Equal(20, enemy.Node.Position.X);
        // After 2 s it has walked one unit: one second was lost to the ice, and the push was
        // dropped and not saved for later.
        Play(1.1f);
        Assert.Equal(19, enemy.Node.Position.X, 1);
    }

    [Fact]
    public void Who_cannot_walk_is_not_pushed_out_of_reach()
    {
        // Speed 0 is also what Send gives by default, so a test about pushing has to ask for a
        // speed.
        EnemyController sleeper = Send(20, speed: 0);
        sleeper.DoKnockBack(500, Vector2.UnitX);
        Play(1);
        Assert.Equal(20, sleeper.Node.Position.X);
    }

    [Fact]
    public void Expiry_is_no_kill()
    {
        List<EnemyController> expired = [];
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyExpired, expired.Add);
        EnemyController enemy = Send(20);
        enemy.StartExpire(1);
        Play(2.9f);
        // It is already expiring, and a death now must not turn that into a kill.
        enemy.DoDie();
        // Expired after 1 s, it remains in the scene as dead until about 3 s.
        Assert.Equal((EnemyState.Die, true), (enemy.m_CurrentState, enemy.Node.Active));
        Play(0.2f);
        Assert.False(enemy.Node.Active);
        Assert.Equal([enemy], expired);
        Assert.Equal((0, 0), (Fallen.Count, GameDataManager.getInstance().m_KilledEnemiesTotal));
    }

    [Fact]
    public void What_was_meant_for_one_life_never_reaches_the_next()
    {
        int deaths = 0;
        EnemyController enemy = Send(20);
        enemy.m_OnDie = _ => deaths++;
        enemy.StartExpire(2);
        enemy.StartFreezing(10);
        // This ends the first life after 1 s, while the expiry at 2 s and the 10 s of ice are
        // still pending. It counts as a kill and calls m_OnDie.
        enemy.ForceDisappear(1);
        Play(1.1f);
        Assert.Equal((1, 1), (deaths, GameDataManager.getInstance().m_KilledEnemiesTotal));

        Assert.Same(enemy, Send(20, speed: 1));
        Play(3);
        // Three units in three seconds: neither the old ice nor the old expiry has touched the
        // second life.
        Assert.Equal(17, enemy.Node.Position.X, 1);
        enemy.DoDie();
        // The callback was dropped with the first life, so this second death does not reach it.
        Assert.Equal(1, deaths);
    }

    [Theory]
    [InlineData(true, 60)]
    [InlineData(false, 0)]
    public void An_illusion_takes_one_blow_and_stops_nobody(bool canBeHit, double taken)
    {
        double blows = 0;
        var illusion = new HeroIllusionHitboxController(Vector2.One) { m_CanBeHit = canBeHit, m_OnHitByEnemies = (hit, _) => blows += hit.m_Dam };
        illusion.Node.Position = new(17, 0);
        Stage.Scene.Add(illusion.Node);
        EnemyController enemy = Send(20, speed: 1);
        enemy.m_ZombieDamBox.m_DmgTouchModifier = 1.5f;
        Play(5);
        // 40 attack * 1.5 = 60, taken once although the enemy walks right through the illusion at
        // 17.
        Assert.Equal(taken, blows);
        Assert.Equal(15, enemy.Node.Position.X, 1);
    }

    [Fact]
    public void A_forced_illusion_draws_the_aim_of_old_and_new_enemies_while_it_is_there()
    {
        var illusion = new HeroIllusionHitboxController(Vector2.One);
        var lure = new ZombieTargetAttack(illusion.m_Collider);
        // The controller is in place before the node enters the scene, which is when the lure
        // begins to work.
        illusion.Node.Add(new HeroForcedIllusionController(lure));
        EnemyController early = Send(20);
        Stage.Scene.Add(illusion.Node);
        // One enemy was there before the lure and one comes after it; both must turn to it, and
        // back to the hero when it is switched off.
        EnemyController[] both = [early, Send(21)];
        Assert.All(both, enemy => Assert.Same(lure, enemy.m_TargetAttack));
        illusion.Node.Active = false;
        Assert.All(both, enemy => Assert.Same(Hero.m_ZombieTargetAttack, enemy.m_TargetAttack));
    }

    [Fact]
    public void A_second_reach_stops_it_earlier()
    {
        EnemyController enemy = Send(8, hp: 1e6, speed: 1);
        // Creating the trigger is enough to attach it to the enemy, so the object itself is not
        // kept.
        _ = new EnemyTriggerAttack(enemy) { Reach = 5 };
        Play(5);
        Assert.Equal(EnemyState.Attack, enemy.m_CurrentState);
        // Five seconds of walking would have brought it from 8 to 3.
        Assert.InRange(enemy.Node.Position.X, 5, 6);
    }

    [Fact]
    public void A_gib_lands_on_the_road_and_is_gone_after_a_while()
    {
        var gib = BrainEffectController.Spawn(new(20, 1), strength: 0.5f);
        Play(2);
        Assert.True(gib.IS_LANDED && gib.Active);
        Assert.InRange(gib.Position.Y, -0.3f, 0.3f);
        // It lies for a while, but 8.2 s after it was thrown it is switched off.
        Play(6.2f);
        Assert.False(gib.Active);
    }
}
