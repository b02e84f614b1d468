using static Velduran.EnemyNameCode;

namespace Velduran;

/// <summary>One battle: the waves that come one after the other, how strong they are and what they pay.</summary>
class RoomModel : RoomText<RoomModel>
{
    const int ChallengersInWave = 10;

    static readonly EnemyNameCode[] warriors =
        [orc2, orc3, orc4, orc5, eyebat3, skeleton1, skeleton3, skeleton4, skeleton5, skeleton6];

    static readonly EnemyNameCode[] challengers =
    [
        slime1, slime2, orc1, orc2, orc3, orc4, orc5, goblin1, bug1, bug2, bug3, flower1, flower2, flower3,
        eyebat1, eyebat2, eyebat3, skeleton1, skeleton3, skeleton4, skeleton5, skeleton6,
    ];

    public GameMode m_GameMode;
    public string m_RoomId = "";
    public string m_MapId = "";
    public double m_EnemyHPScale = 1;
    public double m_EnemyATKScale = 1;
    public double m_BossHPScale = 5;
    public double m_BossATKScale = 5;
    public double m_DropGoldScale = 1;

    /// <summary>Whether coins fly from the fallen.</summary>
    public bool m_DropGold = true;

    public List<EnemyWaveModel> m_ListWaveData = [];

    internal override bool CanBePlayed => CanAllBePlayed(m_ListWaveData);

    /// <summary>A packaged room before its chapter or level makes it stronger; nothing when there is none to play.</summary>
    public static RoomModel? Load(GameMode mode, string roomId)
    {
        var room = new RoomModel();
        return room.ApplyData(DBHelper.LoadRoomModelData(roomId, mode)) ? room : null;
    }

    /// <summary>As the text says; a group of nobody counts nothing here, although one comes.</summary>
    public static int GetEnemyCountInSubWave(EnemySubwaveModel subwave) => subwave.m_ListGroupData.Sum(group => group.m_NumberEnemy);

    /// <summary>Becomes the first chapter of the story.</summary>
    public virtual void Normalize() => (m_GameMode, m_RoomId) = (GameMode.StoryMode, "1_1_1");

    /// <summary>The scales of the story chapter of this name. What its row leaves out stays as it is.</summary>
    public void ApplyDataFromDB()
    {
        if (DBHelper.GetList<DBChapter>().Find(row => row.name_code == m_RoomId) is not { } chapter) return;
        Take(ref m_EnemyHPScale, chapter.hp_scale);
        Take(ref m_EnemyATKScale, chapter.atk_scale);
        Take(ref m_BossHPScale, chapter.hp_boss_scale);
        Take(ref m_BossATKScale, chapter.atk_boss_scale);
        Take(ref m_DropGoldScale, chapter.gold_scale);
    }

    /// <summary>By how much the enemies of one of its waves are stronger than in the tables.</summary>
    public (double HP, double ATK) ScalesOf(EnemyWaveModel wave)
    {
        (double hp, double atk) = wave.m_WaveType == WaveType.Boss ? (m_BossHPScale, m_BossATKScale) : (m_EnemyHPScale, m_EnemyATKScale);
        return (wave.m_HPScale > 0 ? hp * wave.m_HPScale : hp, wave.m_ATKScale > 0 ? atk * wave.m_ATKScale : atk);
    }

    /// <summary>Not the scales: they belong to the chapter, or to the level of the dungeon.</summary>
    protected override void TakeOver(RoomModel read) =>
        (m_GameMode, m_RoomId, m_MapId, m_ListWaveData) = (read.m_GameMode, read.m_RoomId, read.m_MapId, read.m_ListWaveData);

    public void ApplyDataGoldRush(int level)
    {
        if (DBHelper.GetGoldRushModelByLevel(level) is { } strength) Take(ref m_BossHPScale, strength.hp);
    }

    public void ApplyDataTyrantDragon(int level)
    {
        if (DBHelper.GetTyrantDragonModelByLevel(level) is { } strength) SetBoss(strength);
    }

    public void ApplyDataBossRaid(int level)
    {
        if (DBHelper.GetBossRaidModelBylevel(level) is { } strength) SetBoss(strength);
        DrawEnemies(m_ListWaveData, warriors);
    }

    public void ApplyDataFallenWarrior(int level)
    {
        if (DBHelper.GetFallenWarriorModelBylevel(level) is { } strength)
        {
            (m_EnemyHPScale, m_EnemyATKScale) = (strength.hp, strength.atk);
            SetBoss(strength, times: 2);
        }
        DrawEnemies(m_ListWaveData.SkipLast(1), warriors);
    }

    public void ApplyDataChallengeBalrog(int level)
    {
        if (DBHelper.GetChallengeBalrogModel(level) is { } strength)
        {
            // Only Balrog himself has the health of the level: those before him are many.
            m_EnemyHPScale = m_EnemyATKScale = strength.atk;
            SetBoss(strength, times: 10);
        }
        DrawEnemies(m_ListWaveData.SkipLast(1), challengers);
        foreach ((int index, EnemyWaveModel wave) in m_ListWaveData.SkipLast(1).Index())
        {
            foreach (EnemyGroupModel group in wave.m_ListSubwaveData[0].m_ListGroupData) group.m_NumberEnemy = ChallengersInWave;
            if (index is 4 or 9) (wave.m_HPScale, wave.m_ATKScale) = (5, 5);
        }
    }

    static void Take(ref double scale, string text) => Take(ref scale, AbbrevationUtils.StringToNumber(text));

    static void Take(ref double scale, double value)
    {
        if (value > 0) scale = value;
    }

    void SetBoss(DungeonLevelModel strength, int times = 1)
    {
        Take(ref m_BossHPScale, strength.hp * times);
        Take(ref m_BossATKScale, strength.atk * times);
    }

    /// <summary>Each wave begins with another kind; once all have come, with the first again.</summary>
    static void DrawEnemies(IEnumerable<EnemyWaveModel> waves, EnemyNameCode[] kinds)
    {
        EnemyNameCode[] order = [.. kinds];
        Dice.Shuffle(order);
        foreach ((int index, EnemyWaveModel wave) in waves.Index())
            foreach (EnemyGroupModel group in wave.m_ListSubwaveData[0].m_ListGroupData)
                group.m_EnemyNamecode = order[index < order.Length ? index : 0];
    }
}
