/*
 * Fires single hero shots through Shoot and checks how they end: by age, on a target, at the
 * ground or where they were aimed. Time moves only through Play, so positions and ages can be
 * compared with exact figures.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Tests;

public sealed class BulletTests : Battlefield
{
    /// <summary>
    /// A life time of 0 leaves the age to the shot itself, 10 / 12 or about 0.83 s. Each case looks
    /// 0.04 s before the end and 0.04 s after it.
    /// </summary>
    [Theory]
    [InlineData(0, 10 / 12f, "its range at its speed")]
    [InlineData(3, 3, "what the shooter wants")]
    public void A_shot_that_meets_nobody_ends_by_its_age(float wanted, float seconds, string why)
    {
        HeroBulletController shot = Shoot(new(50, 5), new(60, 5), lifeTime: wanted);
        Play(seconds - 0.04f);
        Assert.True(shot.IS_ACTIVE, why);
        Play(0.08f);
        Assert.False(shot.IS_ACTIVE, why);
    }

    [Fact]
    public void A_piercing_shot_hurts_everyone_on_its_way_once()
    {
        EnemyController[] row = [Send(21), Send(22), Send(23)];
        Shoot(new(20, 1), new(30, 1)).m_IsPiercing = true;
        Play(0.5f);
        // 250 health less one hit of 100; a second hit would leave 50.
        Assert.All(row, enemy => Assert.Equal(150, enemy.m_HP));
    }

    [Theory]
    [InlineData(5, 0)]
    [InlineData(3, -1)]
    [InlineData(-4, 0.5f)]
    public void A_thrown_shot_comes_down_where_it_was_aimed(float x, float y)
    {
        // Shoot only fetches the shot here. Gravity and top speed must be set before the second
        // StartMove, which begins the throw.
        HeroBulletController shot = Shoot(new(50, 20), default);
        (shot.m_Rigidbody.GravityScale, shot.curve_MaxSpeed) = (1, 100);
        Vector2 start = shot.Node.Position, target = start + new Vector2(x, y);
        shot.StartMove(target, new(x, 0), BulletFlyType.Curve, force_LifeTime: 3);
        float closest = float.MaxValue;
        // The arc passes through its target, so the nearest of 100 samples counts, not the last
        // position.
        for (int i = 0; i < 100; i++)
        {
            Play(0.02f);
            closest = Math.Min(closest, Vector2.Distance(shot.Node.Position, target));
        }
        Assert.InRange(closest, 0, 0.15f);
    }

    /// <summary>
    /// The growth is quadratic: shot 3 is halfway from 1 to 5, and 10 + 90 * 0.5 * 0.5 = 32.5,
    /// where a straight line would give 55.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(3, 32.5f)]
    [InlineData(5, 100)]
    public void A_rate_grows_from_its_least_to_a_hundred(float shot, float rate) =>
        Assert.Equal(rate, ParabolEquation.CreateEquation(minRate: 10, maxShot: 5).CalculateEquation(shot), 1e-4f);

    [Theory]
    [InlineData(false), InlineData(true)]
    public void What_misses_comes_down_on_the_ground_and_what_looks_for_its_target_flies_on(bool fliesOn)
    {
        HeroBulletController shot = Shoot(new(4, 0.5f), new(4.5f, -5), fliesOn ? BulletFlyType.Homing : BulletFlyType.Forward, lifeTime: 5);
        // Turned downwards, the homing shot also heads for the ground, yet it must neither end
        // there nor sink below -0.5.
        if (fliesOn) shot.Node.Rotation = -90;
        float lowest = 0;
        for (int i = 0; i < 20 && shot.IS_ACTIVE; i++)
        {
            Play(0.02f);
            lowest = Math.Min(lowest, shot.Node.Position.Y);
        }
        Assert.InRange(lowest, -0.5f, 0);
        Assert.Equal(fliesOn, shot.IS_ACTIVE);
    }

    /// <summary>
    /// The same steep shot as above, which now passes the height where it would have ended.
    /// </summary>
    [Fact]
    public void In_an_open_field_there_is_no_ground_beneath_the_hero()
    {
        Hero.IsInOpenField = true;
        HeroBulletController shot = Shoot(new(4, 0.5f), new(4.5f, -5));
        Play(0.3f);
        Assert.True(shot.IS_ACTIVE && shot.Node.Position.Y < -1);
    }

    [Fact]
    public void A_homing_shot_finds_the_heros_target()
    {
        EnemyController enemy = Send(3, hp: 10_000);
        Play(0.02f);
        HeroBulletController shot = Shoot(new(0, 3), default, BulletFlyType.Homing, lifeTime: 5);
        Play(1.5f);
        // It is gone after 1.5 of its 5 seconds, so it did not end by its age.
        Assert.False(shot.IS_ACTIVE);
        Assert.True(enemy.m_HP < 10_000);
    }
}
