using Velduran.Engine;

namespace Velduran;

/// <summary>An enemy's reach, in front of it: while the hero stands in it the enemy stops and attacks.</summary>
class EnemyTriggerAttack : Component, IContactListener
{
    const float Height = 2;

    protected readonly EnemyController m_EnemyController;
    readonly BoxCollider box = new(1, Height) { Layer = GameLayer.Reach, Meets = GameLayer.HeroHitBox | GameLayer.HeroIllusion };

    public EnemyTriggerAttack(EnemyController owner)
    {
        m_EnemyController = owner;
        owner.Node.Add(new Node("reach") { this, box });
    }

    /// <summary>Who stands in reach.</summary>
    public CharacterBase? m_Hero { get; protected set; }

    /// <summary>World units from the enemy's middle to the left, before it is scaled.</summary>
    public float Reach
    {
        set => (box.Size, box.Offset) = (new(value, Height), new(-value / 2, Height / 2));
    }

    /// <summary>Until <see cref="Reach"/> is set again.</summary>
    public void TurnTo(MoveDirect side) => box.Offset = box.Offset with { X = (int)side * box.Size.X / 2 };

    public virtual void Entered(Collider mine, Collider other)
    {
        if (!m_EnemyController.IS_ALIVE || other.Node.Get<CharacterBase>() is not { } hero) return;
        m_Hero = hero;
        m_EnemyController.StartAttack();
    }

    /// <summary>Of two who stood in reach one has left, such as a decoy: now it is the other's turn.</summary>
    public void Stayed(Collider mine, Collider other)
    {
        if (m_Hero == null && other.Node.Get<CharacterBase>() != null) Entered(mine, other);
    }

    public virtual void Left(Collider mine, Collider other)
    {
        if (m_Hero?.m_HitboxCollider != other) return;
        m_Hero = null;
        m_EnemyController.EndAttack();
    }
}
