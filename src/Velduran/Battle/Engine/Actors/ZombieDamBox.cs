using Velduran.Engine;

namespace Velduran;

/// <summary>
/// An enemy's reach, in front of it: where the hero stands in it the enemy stops and strikes. A blow is armed first and
/// dealt in the next frame, once for each arming.
/// </summary>
sealed class ZombieDamBox : Component, IContactListener
{
    const float Height = 2;

    readonly InGameManager game = InGameManager.getInstance();
    readonly EnemyController owner;
    readonly BoxCollider box = new(1, Height) { Layer = GameLayer.Reach, Meets = GameLayer.HeroHitBox };
    int m_InstanceID;
    bool m_AllowHit;

    public ZombieDamBox(EnemyController owner)
    {
        this.owner = owner;
        _ = new Node("reach") { this, box };
    }

    /// <summary>Who stands in reach.</summary>
    public CharacterBase? m_Hero { get; private set; }

    /// <summary>World units from the enemy's middle to the left, before it is scaled.</summary>
    public float Reach
    {
        set => (box.Size, box.Offset) = (new(value, Height), new(-value / 2, Height / 2));
    }

    /// <summary>Arms the next blow of an enemy that strikes by itself; shots need none.</summary>
    public void ResetData()
    {
        m_InstanceID = game.GenDamInstanceID();
        m_AllowHit = owner.m_EnemyData.m_EnemyAtkType == EnemyAttackType.Melee;
    }

    void IContactListener.Entered(Collider mine, Collider other)
    {
        if (!owner.IS_ALIVE || other.Node.Get<CharacterBase>() is not { } hero) return;
        m_Hero = hero;
        owner.StartAttack();
    }

    void IContactListener.Left(Collider mine, Collider other)
    {
        if (m_Hero?.m_HitboxCollider != other) return;
        m_Hero = null;
        m_AllowHit = false;
        owner.EndAttack();
    }

    protected override void EveryFrame()
    {
        if (!m_AllowHit || m_Hero == null || game.IS_PAUSE) return;
        m_AllowHit = false;
        m_Hero.DoHittedByEnemies(new() { m_Dam = owner.m_ATK, m_InstanceID = m_InstanceID });
    }
}
