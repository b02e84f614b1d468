using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero's shot. What it deals follows from the stats that the hero has when it arrives.</summary>
sealed class HeroBulletController : BulletController
{
    const float Deep = 0.15f;

    public HeroController m_Hero { get; set; } = null!;

    /// <summary>A skill has sent it, and his bonus for skills counts.</summary>
    public bool m_IsSkill { get; set; }

    /// <summary>Under the feet of hero and target, where nobody is hit and the skills have their buttons.</summary>
    bool IsUnderground => !m_Hero.IsInOpenField && Node.Position.Y < Math.Min(m_Hero.Node.Position.Y, m_Hero.m_CurrentTarget?.Node.Position.Y ?? float.MaxValue) - Deep;

    /// <summary>What has missed comes down on the ground. What looks for its target glances off and turns again.</summary>
    protected override void Steer()
    {
        if (IS_ACTIVE && IsUnderground)
        {
            if (m_FlyType != BulletFlyType.Homing)
            {
                End();
                return;
            }
            Vector2 ahead = Directions.FromDegrees(Node.Rotation);
            Node.Rotation = new Vector2(ahead.X, MathF.Abs(ahead.Y)).ToDegrees();
        }
        homing_target_position = (m_Hero.m_CurrentTarget ?? m_Hero).m_HitboxCollider.Centre;
        base.Steer();
    }

    protected override bool Hit(CharacterBase victim) =>
        m_Hero.MayHurt(victim) && victim.DoHittedByEnemies(m_Hero.GenHit(m_DmgRatio, m_IsSkill) with { m_InstanceID = m_DmgIDInstance });
}
