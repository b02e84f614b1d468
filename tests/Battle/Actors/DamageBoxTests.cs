/*
 * Lays damage boxes, bursts, beams and bullets on or beside one sturdy enemy and counts the damage
 * that arrives. Put adds a thing to the scene at a place, Touch moves a box on and off the enemy,
 * and Dealt reads the loss of health. The hero's 100 damage is the base of most figures. Most
 * boxes differ in what allows a second hit: a new touch, a new swing or a new damage id.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class DamageBoxTests : Battlefield
{
    /// <summary>
    /// Enough health that the enemy outlives every test, so the damage can be read from what is
    /// left.
    /// </summary>
    const double Much = 1e6;

    /// <summary>
    /// Turns the hero's 100 damage into 150 a hit.
    /// </summary>
    static readonly ActivePerkStat skill = new() { dmgRatio = 1.5f };
    /// <summary>
    /// Ten units apart, so a box of size one that lies aside does not reach the enemy.
    /// </summary>
    static readonly Vector2 onEnemy = new(20, 0.5f), aside = new(10, 0.5f);

    readonly EnemyController enemy;

    public DamageBoxTests()
    {
        Game.STAND_STILL = true;
        enemy = Send(onEnemy.X, hp: Much, EnemyAttackType.None);
    }

    /// <summary>
    /// Counts from the start of the test, so later expectations include the earlier hits.
    /// </summary>
    double Dealt => Much - enemy.m_HP;

    T Put<T>(T thing, Vector2 place) where T : Component
    {
        thing.Node.Position = place;
        Stage.Scene.Add(thing.Node);
        return thing;
    }

    /// <summary>
    /// Every touch is 0.04 s on the enemy and 0.04 s aside. The box must leave in between for the
    /// next touch to count as new, and it ends aside.
    /// </summary>
    void Touch(DamBox box, int times)
    {
        for (int i = 0; i < 2 * times; i++)
        {
            box.Node.Position = i % 2 == 0 ? onEnemy : aside;
            Play(0.04f);
        }
    }

    [Fact]
    public void A_slash_hurts_once_and_closes_when_it_is_over()
    {
        Hero.m_HeroDataCurrent.m_BonusDmg = 0.2f;
        MeleeDamBox blade = Put(new MeleeDamBox(Hero, skill, Vector2.One), onEnemy);
        Touch(blade, 1);
        // Until Damage is called, the box touches without hurting.
        Assert.Equal(0, Dealt);

        blade.Damage(Game.GenDamInstanceID(), SlashAnim.None, isFlipY: false);
        Touch(blade, 2);
        // 100 * 1.2 * 1.5 = 180: the bonus and the skill multiply, and the second touch of the
        // same slash adds nothing.
        Assert.Equal(180, Dealt, 1e-3);

        blade.Node.Position = onEnemy;
        Play(0.1f);
        // The box lies on the enemy already, so this hit has to come without a new touch. The new
        // id lets it count, and the total becomes 360.
        blade.Damage(Game.GenDamInstanceID(), SlashAnim.Cut, isFlipY: false);
        Play(0.4f);
        Assert.Equal(360, Dealt, 1e-3);
        Assert.False(blade.Node.Active);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Some_slashes_cut_shots_out_of_the_air(bool parries)
    {
        MeleeDamBox blade = Put(new MeleeDamBox(Hero, skill, Vector2.One) { m_IsAntiBullet = parries }, aside);
        blade.Damage(Game.GenDamInstanceID(), SlashAnim.None, isFlipY: false);
        // The shot starts one unit to the right of the blade and flies at it, so it is either cut
        // or passes through.
        var shot = GamePrefabManager.getInstance().GetPrefabEnemyBullet("flower1").Take(aside + Vector2.UnitX).Get<E_BulletController>()!;
        shot.StartMove(aside, default, BulletFlyType.Forward);
        Play(0.4f);
        Assert.Equal(!parries, shot.IS_ACTIVE);
    }

    [Fact]
    public void A_pet_hurts_at_every_touch_and_a_weapon_once_a_swing()
    {
        Touch(Put(new PetDmgBox(Hero, skill, Vector2.One), aside), 2);
        // Two touches of 150.
        Assert.Equal(300, Dealt);

        WeaponDamBox weapon = Put(new WeaponDamBox(Hero, Vector2.One), aside);
        Touch(weapon, 2);
        weapon.Refresh();
        Touch(weapon, 1);
        // The weapon knows no skill and deals 100. Its first two touches count once, Refresh
        // allows one more, and 300 + 200 = 500.
        Assert.Equal(500, Dealt);
    }

    [Theory]
    [InlineData(true, true, 100)]
    [InlineData(false, true, 0)]
    [InlineData(true, false, 0)]
    public void A_weapon_hurts_only_the_opponents_of_a_living_hero(bool isOpponent, bool lives, double dam)
    {
        // Team_A is the hero's own side here and must not be hurt by his weapon.
        var other = new HeroController(new() { m_NameCode = "Ninja", m_MaxHP = 1000 }, isOpponent ? PlayTeam.Team_B : PlayTeam.Team_A);
        Put(other, aside);
        // He dies before the weapon is laid on the other, so the box has to look at its owner when
        // it touches.
        if (!lives) Hero.DoDie();
        Put(new WeaponDamBox(Hero, Vector2.One), aside);
        Play(0.1f);
        Assert.Equal(dam, other.m_OriginDamReceive);
    }

    [Fact]
    public void An_enemys_touch_hurts_the_hero_once_and_an_illusion_all_the_time()
    {
        int felt = 0;
        Put(new HeroIllusionHitboxController(Vector2.One), Vector2.Zero).m_OnHitByEnemies = (_, _) => felt++;
        Put(new E_DMGBoxCollider(enemy, Vector2.One) { m_DmgModifier = 0.5f }, new(0, 0.5f));
        Play(0.2f);
        // 40 attack * 0.5 = 20, taken once. The illusion is called 10 times in 0.2 s, which is
        // once every 0.02 s.
        Assert.Equal((20, 10), (Hero.m_OriginDamReceive, felt));
    }

    /// <summary>
    /// The blast at 17 reaches the crate at 14 and the enemy at 20, but not the one at 23.
    /// </summary>
    [Fact]
    public void An_explosion_strikes_once_after_a_moment_and_breaks_things()
    {
        int broken = 0;
        ShootableObjectController crate = Put(new ShootableObjectController(Vector2.One) { OnBreak = () => broken++ }, new(14, 0));
        EnemyController far = Send(23);
        AOEDamFX burst = Put(new AOEDamFX(SkillBursts.Explosion), default);
        burst.DoBoom(300, new(17, 0));
        Play(0.1f);
        Assert.Equal(0, Dealt);

        Play(1);
        // A second call on the same burst does nothing: the enemy at 23 keeps its 250 health
        // although it stands in the centre.
        burst.DoBoom(300, new(23, 0));
        Play(3);
        Assert.Equal((300, 250, 1), (Dealt, far.m_HP, broken));
        Assert.False(crate.DoHitted(1));
        Assert.True(burst.IsGone);
    }

    /// <summary>
    /// The distance is measured to the centre of the hero's hitbox. The 100 are two blasts of 50,
    /// so the burst must be ready again after 3.1 s.
    /// </summary>
    [Theory]
    [InlineData(4, 100)]
    [InlineData(4.01f, 0)]
    public void An_enemys_explosion_reaches_exactly_its_range_and_can_be_used_again(float distance, double dam)
    {
        AOEEnemyDamFX burst = Put(new AOEEnemyDamFX(SkillBursts.Explosion), Hero.m_HitboxCollider.Centre + new Vector2(distance, 0));
        for (int i = 0; i < 2; i++)
        {
            burst.DoBoom(50);
            Play(3.1f);
        }
        Assert.Equal(dam, Hero.m_OriginDamReceive);
    }

    [Fact]
    public void A_charge_ends_by_itself_just_after_its_blow()
    {
        ChargeFX charge = Put(new ChargeFX(), aside);
        charge.StartCharge();
        charge.SetLifeTime(1);
        Play(0.9f);
        Assert.True(charge.m_Seed.IsAwake);
        Play(0.1f);
        // The seed is asleep after one second while the centre still glows; that stops within the
        // next 0.26 s.
        Assert.Equal((false, true), (charge.m_Seed.IsAwake, charge.m_Center.IsEmitting));
        Play(0.26f);
        Assert.False(charge.m_Center.IsEmitting);
    }

    [Fact]
    public void A_beam_hurts_the_first_in_its_way_while_time_goes_on()
    {
        EnemyController behind = Send(22);
        // Starting the first beam must start its subBeam too, as StartShoot is called on one of
        // them only.
        BeamController second = Put(new BeamController(), aside), beam = Put(new BeamController { subBeam = second }, aside);
        beam.StartShoot();
        Play(0.2f);
        Game.PauseGame();
        Play(0.2f);
        // The 100 damage belongs to the first 0.2 s; the paused 0.2 s add nothing. The enemy
        // behind stays whole because the beam stops at the first.
        Assert.Equal((2 * 10 * 5, 250), (Dealt, behind.m_HP));
    }

    [Fact]
    public void A_mega_bullet_hurts_only_so_many()
    {
        EnemyController[] row = [enemy, Send(22, Much), Send(24, Much)];
        // Pierce and speed are set after Take and before StartMove, on a bullet that comes from a
        // pool.
        var bullet = new Missile("effects/comet").Pool<MegaBulletController>(1).Take(aside).Get<MegaBulletController>()!;
        (bullet.m_HeroController, bullet.m_Pierce, bullet.m_Speed) = (Hero, 2, 10);
        bullet.StartMove(MoveDirect.Right);
        Play(0.8f);
        Assert.Equal([100, 100, 0], row.Select(victim => Much - victim.m_HP));
        // It has covered 16 units in 0.8 s and is past the third enemy at 24, so having used up
        // its hits does not stop it.
        Assert.Equal(26, bullet.Node.Position.X, 0.1f);
    }

    [Fact]
    public void Crosshairs_stay_on_their_target_until_they_lose_it()
    {
        HawkeyeAimTarget crosshairs = Put(new HawkeyeAimTarget(), aside);
        crosshairs.SetTarget(enemy.m_HitboxCollider, delayShow: 0);
        Play(1);
        Assert.Equal((enemy.m_HitboxCollider.Centre, Vector2.One), (crosshairs.Node.Position, crosshairs.Node.Scale));
        // Without a target the crosshairs do not just hide: they leave the scene within 0.6 s.
        crosshairs.SetTarget(null, delayShow: 0);
        Play(0.6f);
        Assert.True(crosshairs.IsGone);
    }
}
