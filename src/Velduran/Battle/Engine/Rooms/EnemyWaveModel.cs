namespace Velduran;

enum WaveType { Normal, Boss }

/// <summary>A wave of a room: its sub-waves come one after the other, each when the one before is beaten.</summary>
sealed class EnemyWaveModel
{
    public double m_HPScale = 1;
    public double m_ATKScale = 1;
    public WaveType m_WaveType;
    public List<EnemySubwaveModel> m_ListSubwaveData = [];

    /// <summary>The first who comes: in the wave of a boss, the boss.</summary>
    public EnemyNameCode Leader => m_ListSubwaveData[0].m_ListGroupData[0].Enemy;
}

/// <summary>Groups that come together, side by side.</summary>
sealed class EnemySubwaveModel
{
    /// <summary>Free ground after each group, in world units.</summary>
    public float m_DeltaPos = 0.1f;

    public List<EnemyGroupModel> m_ListGroupData = [];
}

/// <summary>Several enemies of one kind.</summary>
sealed class EnemyGroupModel
{
    public EnemyNameCode m_EnemyNamecode;
    public int m_NumberEnemy = 1;

    /// <summary>Seconds until the first one appears, and from each to the next.</summary>
    public float m_DelayTime, m_DeltaTime = 1;

    /// <summary>Between one and the next, in world units.</summary>
    public float m_DeltaPos = 0.3f;

    /// <summary>Who really comes: never nobody.</summary>
    public EnemyNameCode Enemy => m_EnemyNamecode == EnemyNameCode.None ? EnemyNameCode.orc1 : m_EnemyNamecode;

    /// <summary>At least one.</summary>
    public int Count => Math.Max(1, m_NumberEnemy);
}
