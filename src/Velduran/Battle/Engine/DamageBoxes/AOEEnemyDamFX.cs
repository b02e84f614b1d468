using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>An enemy's explosion: it hurts the hero if his middle is within its range.</summary>
sealed class AOEEnemyDamFX(Spray[] looks) : AreaDamage(looks)
{
    /// <summary>It belongs to one enemy and stays there for the next time, instead of going back to a pool.</summary>
    public bool m_Personal { get; init; } = true;

    public override void EndMove()
    {
        base.EndMove();
        if (!m_Personal) Node.Recycle();
    }

    protected override void CheckDamAOE(Vector2 centre)
    {
        if (game.m_Hero is not { } hero) return;
        Vector2 way = hero.m_HitboxCollider.Centre - centre;
        if (way.LengthSquared() <= m_AOERange * m_AOERange)
            hero.DoHitted(new() { m_Dam = m_Dmg, m_InstanceID = game.GenDamInstanceID(), m_ImpactDirect = way });
    }
}
