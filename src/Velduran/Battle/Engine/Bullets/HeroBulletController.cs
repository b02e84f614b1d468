namespace Velduran;

/// <summary>The hero's shot. What it deals follows from the stats that the hero has when it arrives.</summary>
sealed class HeroBulletController : BulletController
{
    public HeroController m_Hero { get; set; } = null!;

    /// <summary>A skill has sent it, and his bonus for skills counts.</summary>
    public bool m_IsSkill { get; set; }

    protected override void PhysicsStep()
    {
        homing_target_position = (m_Hero.m_CurrentTarget ?? m_Hero).m_HitboxCollider.Centre;
        base.PhysicsStep();
    }

    protected override bool Hit(CharacterBase victim) =>
        m_Hero.MayHurt(victim) && victim.DoHittedByEnemies(m_Hero.GenHit(m_DmgRatio, m_IsSkill) with { m_InstanceID = m_DmgIDInstance });
}
