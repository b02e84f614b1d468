using Velduran.Engine;

namespace Velduran;

/// <summary>Enemies that come near a decoy aim at it instead of the hero, until they leave or it is gone.</summary>
sealed class AvatarProvoke : Component, IContactListener
{
    /// <summary>Farther than any enemy shoots.</summary>
    const float Radius = 6;

    readonly InGameManager game = InGameManager.getInstance();
    readonly ZombieTargetAttack m_TargetAttack;

    public AvatarProvoke(Collider decoy)
    {
        m_TargetAttack = new(decoy);
        _ = new Node("provoke") { this, new CircleCollider(Radius) { Layer = GameLayer.Reach, Meets = GameLayer.Enemy } };
    }

    void IContactListener.Entered(Collider mine, Collider other)
    {
        if (other.Node.Get<EnemyController>() is { IS_ALIVE: true } enemy) enemy.m_TargetAttack = m_TargetAttack;
    }

    void IContactListener.Left(Collider mine, Collider other)
    {
        if (other.Node.Get<EnemyController>() is { IS_ALIVE: true } enemy && enemy.m_TargetAttack == m_TargetAttack)
            game.ChangeTargetAttack(enemy);
    }
}
