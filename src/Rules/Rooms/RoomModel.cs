namespace Velduran;

/// <summary>One battle: the waves that come one after the other, how strong they are and what they pay.</summary>
partial class RoomModel : RoomText<RoomModel>
{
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

    static void Take(ref double scale, string text) => Take(ref scale, AbbrevationUtils.StringToNumber(text));

    static void Take(ref double scale, double value)
    {
        if (value > 0) scale = value;
    }
}
