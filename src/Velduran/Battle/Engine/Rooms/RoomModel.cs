using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>One battle: the waves that come one after the other, how strong they are and what they pay.</summary>
partial class RoomModel
{
    public GameMode m_GameMode;
    public string m_RoomId = "";
    public string m_MapId = "";
    public List<EnemyWaveModel> m_ListWaveData = [];

    // The description of a room does not hold these: they belong to its chapter or to the level of its dungeon.
    [JsonIgnore] public double m_EnemyHPScale = 1;
    [JsonIgnore] public double m_EnemyATKScale = 1;
    [JsonIgnore] public double m_BossHPScale = 5;
    [JsonIgnore] public double m_BossATKScale = 5;
    [JsonIgnore] public double m_DropGoldScale = 1;

    /// <summary>Whether coins fly from the fallen.</summary>
    public bool m_DropGold = true;

    /// <summary>Nothing for a text that is no room, or one in which a wave has nobody to fight.</summary>
    public static RoomModel? ParseData(string text)
    {
        try
        {
            if (JsonConvert.DeserializeObject<RoomModel>(text) is { } room && room.CanBePlayed()) return room;
            Log.Warning($"This room cannot be played: {text}");
        }
        catch (JsonException error)
        {
            Log.Warning($"Parse Error {error.Message}: \n Data: {text}");
        }
        return null;
    }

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

    bool CanBePlayed() => m_ListWaveData.Count > 0 && m_ListWaveData.TrueForAll(wave =>
        wave.m_ListSubwaveData.Count > 0 && wave.m_ListSubwaveData.TrueForAll(subwave => subwave.m_ListGroupData.Count > 0));

    static void Take(ref double scale, string text) => Take(ref scale, AbbrevationUtils.StringToNumber(text));

    static void Take(ref double scale, double value)
    {
        if (value > 0) scale = value;
    }
}
