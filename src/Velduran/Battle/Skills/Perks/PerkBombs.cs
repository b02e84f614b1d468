using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Peppers in a high arc, each at another monster. The row's size is the radius of their clouds.</summary>
sealed class PerkBombs() : PerkVolley(gap: 0.25f)
{
    static readonly Missile pepper = new("icons/perks/PepperBomb") { Size = 0.85f, Spin = -400, Gravity = 3, Trail = SkillStreams.FireTail };

    protected override Pool MakePool() => pepper.Pool<Bomb>(3);

    protected override void Strike(int number) => Take<Bomb>(HeroMiddle).Lob(OpponentFor(number)?.m_HitboxCollider.Centre ?? AimOr(m_Hero.Reach), Size);

    sealed class Bomb : ActiveProjectile
    {
        const float FlightSeconds = 0.75f;

        /// <summary>That of the cloud as it is drawn.</summary>
        const float UsualRadius = 1.8f;

        Vector2 aim;
        float radius;

        public void Lob(Vector2 aim, float radius)
        {
            (this.aim, this.radius) = (aim, radius);
            StartMove(default, default, BulletFlyType.None, FlightSeconds);
            Vector2 againstFall = new(0, Body.Gravity * m_Rigidbody.GravityScale * FlightSeconds / 2);
            (m_Rigidbody.Kind, m_Rigidbody.Velocity) = (BodyKind.Dynamic, (aim - Node.Position) / FlightSeconds + againstFall);
        }

        public override void End()
        {
            Vector2 place = Node.Position;
            base.End();
            GamePrefabManager.getInstance().Burst(SkillBursts.PepperCloud, place, size: radius / UsualRadius);
            SoundConfig.getInstance().PlaySoundPerkPepper();
            m_Hero.HitAround(place, radius, m_DmgRatio);
        }

        /// <summary>However long a frame takes, it does not fall on through the ground, where the skills have their buttons.</summary>
        protected override void Steer()
        {
            if (IS_ACTIVE && m_Rigidbody.Velocity.Y < 0 && Node.Position.Y < aim.Y) End();
        }

        /// <summary>It bursts on whoever it falls on; only the cloud hurts.</summary>
        protected override bool Hit(CharacterBase victim) => m_Rigidbody.Velocity.Y < 0 && m_Hero.MayHurt(victim);
    }
}
