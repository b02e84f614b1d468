using Velduran.Engine;

namespace Velduran;

/// <summary>The reach that every enemy has, and that deals its blows: one is armed first and dealt in the next step.</summary>
sealed class ZombieDamBox(EnemyController owner) : EnemyTriggerAttack(owner)
{
    readonly InGameManager game = InGameManager.getInstance();
    HeroIllusionHitboxController? m_Illusion;
    int m_InstanceID;
    bool m_AllowHit;

    /// <summary>Multiplies the damage of a blow.</summary>
    public float m_DmgTouchModifier { get; set; } = 1;

    bool IsMelee => m_EnemyController.StrikesByHand;

    /// <summary>Arms the next blow of an enemy that strikes by itself; shots need none.</summary>
    public void ResetData() => (m_InstanceID, m_AllowHit) = (game.GenDamInstanceID(), IsMelee);

    /// <summary>Forgets who stands in it, and the blow that was armed.</summary>
    public void EndDamage()
    {
        (m_Hero, m_AllowHit) = (null, false);
        m_EnemyController.EndAttack();
    }

    public override void Entered(Collider mine, Collider other)
    {
        if (!m_EnemyController.IS_ALIVE) return;
        base.Entered(mine, other);
        m_Illusion = other.Node.Get<HeroIllusionHitboxController>() ?? m_Illusion;
        m_AllowHit = IsMelee;
    }

    public override void Left(Collider mine, Collider other)
    {
        base.Left(mine, other);
        if (m_Illusion?.Node == other.Node) m_Illusion = null;
    }

    protected override void PhysicsStep()
    {
        if (!m_AllowHit) return;
        m_AllowHit = false;
        var blow = new DamModel { m_Dam = m_EnemyController.m_ATK * m_DmgTouchModifier, m_InstanceID = m_InstanceID };
        m_Hero?.DoHittedByEnemies(blow);
        m_Illusion?.DoHittedByEnemies(blow, m_EnemyController);
    }
}
