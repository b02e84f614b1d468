using System.Runtime.Serialization;
using Newtonsoft.Json;

namespace Velduran;

enum WaveType { Normal, Boss }

/// <summary>A wave of a room: its sub-waves come one after the other, each when the one before is beaten.</summary>
sealed class EnemyWaveModel : RoomText<EnemyWaveModel>
{
    /// <summary>For whoever reads the text.</summary>
    public int m_WaveIndex;

    /// <inheritdoc cref="m_WaveIndex"/>
    public string m_WaveName = "";

    /// <summary>On top of the room's; 0 or less counts as 1.</summary>
    public double m_ATKScale = 1, m_HPScale = 1;

    public WaveType m_WaveType;
    public List<EnemySubwaveModel> m_ListSubwaveData = [];

    /// <summary>The first who comes: in the wave of a boss, the boss.</summary>
    [JsonIgnore] public EnemyNameCode Leader => m_ListSubwaveData[0].m_ListGroupData[0].Clone().m_EnemyNamecode;

    internal override bool CanBePlayed => CanAllBePlayed(m_ListSubwaveData);

    protected override void TakeOver(EnemyWaveModel read) =>
        (m_WaveIndex, m_WaveName, m_WaveType, m_ListSubwaveData) = (read.m_WaveIndex, read.m_WaveName, read.m_WaveType, read.m_ListSubwaveData);
}

/// <summary>Groups that come together, side by side.</summary>
sealed class EnemySubwaveModel : RoomText<EnemySubwaveModel>
{
    public int m_SubWaveNumber = 1;

    /// <summary>Where it sends itself without a director: seconds until the first time, and from each to the next.</summary>
    public float m_DelayTime, m_DeltaTime = 0.1f;

    /// <summary>Free ground after each group, in world units.</summary>
    public float m_DeltaPos = 0.1f;

    public List<EnemyGroupModel> m_ListGroupData = [];

    internal override bool CanBePlayed => CanAllBePlayed(m_ListGroupData);

    protected override void TakeOver(EnemySubwaveModel read) =>
        (m_SubWaveNumber, m_DelayTime, m_DeltaTime, m_ListGroupData) = (read.m_SubWaveNumber, read.m_DelayTime, read.m_DeltaTime, read.m_ListGroupData);

    [OnDeserialized]
    void SkipEmptyEntries(StreamingContext _) => m_ListGroupData.RemoveAll(static group => group == null);
}

/// <summary>Several enemies of one kind.</summary>
sealed class EnemyGroupModel : RoomText<EnemyGroupModel>
{
    public EnemyNameCode m_EnemyNamecode;

    /// <summary>Seconds until the first one appears.</summary>
    public float m_DelayTime;

    public int m_NumberEnemy = 1;

    /// <summary>From one to the next: seconds, and world units.</summary>
    public float m_DeltaTime = 1, m_DeltaPos = 0.3f;

    /// <summary>Where its sub-wave came in the last time.</summary>
    public RoomPoint m_PositionSpawn;

    internal override bool CanBePlayed => true;

    /// <summary>Somebody always comes.</summary>
    public void Normalize()
    {
        m_NumberEnemy = Math.Max(1, m_NumberEnemy);
        if (m_EnemyNamecode == EnemyNameCode.None) m_EnemyNamecode = EnemyNameCode.orc1;
    }

    /// <summary>The group as it really comes.</summary>
    public override EnemyGroupModel Clone()
    {
        EnemyGroupModel copy = base.Clone();
        copy.Normalize();
        return copy;
    }

    protected override void TakeOver(EnemyGroupModel read) => (m_EnemyNamecode, m_DelayTime, m_NumberEnemy, m_DeltaTime, m_DeltaPos) =
        (read.m_EnemyNamecode, read.m_DelayTime, read.m_NumberEnemy, read.m_DeltaTime, read.m_DeltaPos);
}

/// <summary>A place as a room's text gives it.</summary>
record struct RoomPoint(float x, float y, float z = 0);
