using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A box that strikes enemies for a hero, as hard as the skill that it belongs to.</summary>
abstract class SkillDamBox(HeroController m_Hero, ActivePerkStat m_OwnerSkill, Vector2 size) : DamBox(size, GameLayer.Enemy)
{
    /// <summary>The hero's bonus for skills counts too.</summary>
    public bool m_IsSkill { get; init; }

    /// <summary>Since its blow began; the skill's pierce count, if it has one, is how many there can be.</summary>
    protected int Struck { get; set; }

    public sealed override void Entered(Collider mine, Collider other)
    {
        if (other.Node.Get<EnemyController>() is not { } enemy || !enemy.CanHitted()) return;
        if (m_OwnerSkill.pierceCount > 0 && Struck++ >= m_OwnerSkill.pierceCount) return;
        DamModel hit = m_Hero.GenHit(m_OwnerSkill.dmgRatio, m_IsSkill);
        enemy.DoHitted(Finish(hit with { m_ImpactDirect = WayTo(other), m_Knockback = m_OwnerSkill.knockback }));
    }

    /// <summary>What this kind of box makes of the hit.</summary>
    protected virtual DamModel Finish(DamModel hit) => hit;
}

/// <summary>A pet's body or claws: they hurt an enemy anew whenever they come to touch it.</summary>
sealed class PetDmgBox(HeroController owner, ActivePerkStat skill, Vector2 size) : SkillDamBox(owner, skill, size);
