using Microsoft.Xna.Framework;

namespace Velduran;

enum DamType { Default = -1, Bullet, Melee }

enum DamEffect { None }

/// <summary>A harmful side effect that a hit carries.</summary>
/// <param name="m_EffectTime">In seconds.</param>
readonly record struct DamEffectModel(DamEffect m_Type, float m_EffectTime, float m_EffectValue, double m_Value);

/// <summary>One hit, as whoever deals it describes it to the victim.</summary>
record struct DamModel
{
    /// <summary>Before what the victim itself adds or takes away.</summary>
    public double m_Dam;

    /// <summary>Made once by whoever deals such hits, and shared by all of them; null for none.</summary>
    public IReadOnlyList<DamEffectModel>? m_ListDamEffect;

    public DamType m_DamType;

    /// <summary>All hits of one attack share a number from <see cref="InGameManager.GenDamInstanceID"/>; a victim takes each number once.</summary>
    public int m_InstanceID;

    /// <summary>Where the blow goes; a knock-back pushes to that side.</summary>
    public Vector2 m_ImpactDirect;

    /// <summary>How hard it pushes; 0 not at all.</summary>
    public float m_Knockback;

    public bool m_IsCrit;
    public bool m_DamBySkill;
    public bool m_IsStunned;
    public bool m_IsFreezing;
}
