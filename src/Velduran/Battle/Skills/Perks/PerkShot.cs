using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A volley at the hero's target. The row's pierce count is how many one shot can hit.</summary>
sealed class PerkShot(Missile missile, Action<SoundConfig> sound) : PerkVolley(gap: 0.09f)
{
    const float Range = 9, Scatter = 0.12f;

    /// <summary>Degrees above the road between which seeking shots leave.</summary>
    const float Flattest = 25, Steepest = 100;

    /// <summary>From the target to where shots from the sky begin.</summary>
    static readonly Vector2 sky = new(-2.2f, 5);

    /// <summary>They leave in a fan and find their way by themselves.</summary>
    public bool Seeks { get; init; }

    public bool Rains { get; init; }

    protected override Pool MakePool() => missile.Pool<Shot>(8);

    protected override void Strike(int number)
    {
        if (number == 0) sound(sounds);
        Vector2 aim = AimOr(m_Hero.Reach) + Anywhere.Around(0, Scatter);
        Shot shot = Take<Shot>(Rains ? aim + Ahead(sky) + Anywhere.Around(1.2f, 0) : HeroMiddle + Anywhere.Around(0, 2 * Scatter));
        shot.HitsLeft = Stat.pierceCount;
        shot.m_Range = Rains ? Vector2.Distance(shot.Node.Position, aim) + 1 : Range * m_Hero.Perks.ReachFactor;
        if (Seeks) shot.StartMove(aim, Ahead(Directions.FromDegrees(Anywhere.Between(Flattest, Steepest))), BulletFlyType.Homing, 2 * shot.m_Range / Stat.speed);
        else shot.StartMove(aim, default, BulletFlyType.Forward);
    }

    sealed class Shot : ActiveProjectile
    {
        /// <summary>Degrees a second, and how many more with each second: so that none circles its prey for ever.</summary>
        const float Turn = 300, TurnGrowth = 1500;

        public int HitsLeft { get; set; }

        protected override void Touch(Collider other)
        {
            if (other.Node.Get<CharacterBase>() is not { } victim || !Hit(victim)) return;
            if (--HitsLeft > 0) SpawnImpact(Node.Position);
            else End();
        }

        protected override void Steer()
        {
            homing_rorate_speed = Turn + TurnGrowth * (float)(Clock.Now - m_StartTime);
            homing_target_position = m_Hero.m_CurrentTarget?.m_HitboxCollider.Centre ?? Node.Position + m_MoveDirection;
            base.Steer();
        }
    }
}
