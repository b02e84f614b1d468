using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A part of an enemy that hurts to touch. All such hits share one number, so a hero takes one of them in a battle; an
/// illusion hears of every step that it stands there.
/// </summary>
class E_DMGBoxCollider(EnemyController m_Owner, Vector2 size) : DamBox(size, GameLayer.HeroHitBox | GameLayer.HeroIllusion)
{
    /// <summary>Times the enemy's attack.</summary>
    public float m_DmgModifier { get; init; } = 1;

    public DamType damType { get; init; } = DamType.Melee;

    public sealed override void Entered(Collider mine, Collider other) => Stayed(mine, other);

    public sealed override void Stayed(Collider mine, Collider other)
    {
        var hit = new DamModel { m_Dam = m_Owner.m_ATK * m_DmgModifier, m_DamType = damType, m_ImpactDirect = -WayTo(other) };
        if (other.Node.Get<CharacterBase>() is { } hero && hero.CanHitted()) hero.DoHittedByEnemies(hit);
        else other.Node.Get<HeroIllusionHitboxController>()?.DoHittedByEnemies(hit, m_Owner);
    }
}
