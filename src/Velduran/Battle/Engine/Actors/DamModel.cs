namespace Velduran;

/// <summary>One hit, as whoever deals it describes it to the victim.</summary>
record struct DamModel
{
    /// <summary>Before what the victim itself adds or takes away.</summary>
    public double m_Dam;

    /// <summary>All hits of one attack share a number from <see cref="InGameManager.GenDamInstanceID"/>; a victim takes each number once.</summary>
    public int m_InstanceID;

    public bool m_IsCrit;
    public bool m_DamBySkill;
    public bool m_IsStunned;
}
