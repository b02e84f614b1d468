using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Where something that only seems to be the hero takes blows. Nobody stops for it, and shots fly through.</summary>
sealed class HeroIllusionHitboxController : Component
{
    public delegate void OnHitByEnemies(DamModel hit, EnemyController enemy);

    /// <param name="size">In world units; it stands on the place of its node.</param>
    public HeroIllusionHitboxController(Vector2 size)
    {
        m_Collider = new BoxCollider(size.X, size.Y) { Layer = GameLayer.HeroIllusion, Offset = new(0, size.Y / 2) };
        _ = new Node("illusion") { this, m_Collider };
    }

    public Collider m_Collider { get; }
    public OnHitByEnemies? m_OnHitByEnemies { get; set; }
    public bool m_CanBeHit { get; set; } = true;

    public void DoHittedByEnemies(DamModel hit, EnemyController enemy)
    {
        if (m_CanBeHit) m_OnHitByEnemies?.Invoke(hit, enemy);
    }
}
