using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Something that a perk sends out. It keeps the strength that it left with, and never outlasts its hero.</summary>
abstract class ActiveProjectile : BulletController
{
    public HeroController m_Hero { get; private set; } = null!;

    public float m_Knockback { get; private set; }

    /// <summary>Of length 1.</summary>
    public Vector2 m_MoveDirection => m_Rigidbody.Velocity.ToUnit();

    public void Arm(HeroController hero, ActivePerkStat stat) =>
        (m_Hero, m_DmgRatio, m_Knockback, m_Speed) = (hero, stat.dmgRatio, stat.knockback, stat.speed);

    /// <summary>Gone without a trace, and without doing what its end would.</summary>
    public void Withdraw()
    {
        IS_ACTIVE = false;
        Node.Recycle();
    }

    protected override bool Hit(CharacterBase victim) => m_Hero.MayHurt(victim) && victim.DoHittedByEnemies(m_Hero.GenSkillHit(m_DmgRatio) with
    {
        m_InstanceID = m_DmgIDInstance,
        m_Knockback = m_Knockback,
        m_ImpactDirect = new((int)m_Hero.m_TowardDirect, 0),
    });

    /// <summary>For what finds its own way: it is there after this step.</summary>
    protected void StepTo(Vector2 place) => m_Rigidbody.Velocity = (place - Node.Position) / Engine.Clock.StepLength;

    protected override void PhysicsStep()
    {
        if (m_Hero is { IS_ALIVE: true, IsGone: false }) base.PhysicsStep();
        else Withdraw();
    }
}
