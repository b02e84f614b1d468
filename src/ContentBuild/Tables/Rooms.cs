using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>
/// Writes every room on a line of its own: the name, a blank, the room. A story room is a pattern (the rhythm) with the
/// cast of its place and a boss; a dungeon names its monsters directly.
/// </summary>
sealed class Rooms
{
    const int ChaptersPerPlace = 3, GuestWave = 2;
    const double GapAfterGroup = 0.5;

    readonly List<ContentError> faults = [];
    readonly Dictionary<string, RoomPattern> patterns;
    readonly Dictionary<string, DungeonRoom> dungeons;
    readonly StoryRooms story;
    readonly Dictionary<string, DBEnemy> enemies;

    Rooms(string sources, SourceTables tables)
    {
        patterns = Read<Dictionary<string, RoomPattern>>("patterns.json");
        dungeons = Read<Dictionary<string, DungeonRoom>>("dungeons.json");
        story = Read<StoryRooms>("story.json");
        enemies = tables.Rows(typeof(DBEnemy)).Select(row => row.Values.ToObject<DBEnemy>()!).ToDictionary(enemy => enemy.name_code);

        T Read<T>(string file) => SourceFile.Read(Path.Combine(sources, "rooms", file)).ToObject<T>()!;
    }

    public static void Build(string sources, SourceTables tables, string target)
    {
        var rooms = new Rooms(sources, tables);
        string[] lines = [.. rooms.StoryLines(), .. rooms.DungeonLines()];
        if (rooms.faults.Count > 0) throw new AggregateException(rooms.faults);
        File.WriteAllLines(target, lines);
    }

    IEnumerable<string> StoryLines()
    {
        foreach (StoryLevel level in story.levels)
            for (int chapter = 1; chapter <= level.patterns.Length; chapter++)
            {
                string id = $"{level.world}_{level.level}_{chapter}";
                if (!patterns.TryGetValue(level.patterns[chapter - 1], out RoomPattern? pattern))
                {
                    faults.Add(new("story.json", id, $"there is no pattern '{level.patterns[chapter - 1]}'"));
                    continue;
                }
                int place = (level.world * 100 + level.level * 10 + chapter - 111) / ChaptersPerPlace % story.places.Count + 1;
                var cast = new Dictionary<string, string>(story.casts.Single(cast => (int)cast["world"]! == level.world && (int)cast["place"]! == place)
                    .Properties().Select(role => KeyValuePair.Create(role.Name, $"{role.Value}"))) { ["boss"] = level.bosses[chapter - 1] };
                string guest = chapter % 2 == 0 ? level.guest : "";
                yield return Line(GameMode.StoryMode, id, $"map{place}_1", pattern.waves.Select((wave, i) =>
                    i == pattern.waves.Length - 1 ? AsStrongAsItsChapter(wave, cast["boss"], id)
                    : WaveOf(wave, i, false, (group, isFirst) => isFirst && i == GuestWave && guest != "" ? guest : cast.GetValueOrDefault(group.role, group.role), id)));

                JObject AsStrongAsItsChapter(RoomWave wave, string boss, string room)
                {
                    if (!enemies.TryGetValue(boss, out DBEnemy? enemy))
                    {
                        faults.Add(new("story.json", room, $"there is no monster '{boss}'"));
                        return [];
                    }
                    // Otherwise a bug on the throne would be a gift and a troll a wall.
                    wave = wave with { hp = wave.hp * 300 / enemy.hp, atk = wave.atk * 10 * enemy.atk_cd / enemy.atk };
                    return WaveOf(wave, pattern.waves.Length - 1, true, (group, _) => cast.GetValueOrDefault(group.role, group.role), room);
                }
            }
    }

    IEnumerable<string> DungeonLines() => dungeons.Select(dungeon =>
        Line(dungeon.Value.mode, dungeon.Key, dungeon.Value.map, dungeon.Value.waves.Select((wave, i) =>
            WaveOf(wave, i, wave.boss, (group, _) => group.monster, dungeon.Key))));

    JObject WaveOf(RoomWave wave, int index, bool isBoss, Func<MonsterGroup, bool, string> monsterOf, string room) => new()
    {
        ["m_WaveIndex"] = index,
        ["m_ATKScale"] = Math.Round(wave.atk, 4),
        ["m_HPScale"] = Math.Round(wave.hp, 4),
        ["m_WaveType"] = isBoss ? 1 : 0,
        ["m_ListSubwaveData"] = new JArray(wave.steps.Select((step, number) => new JObject
        {
            ["m_SubWaveNumber"] = number,
            ["m_DeltaPos"] = GapAfterGroup,
            ["m_ListGroupData"] = new JArray(step.Select((group, place) => new JObject
            {
                ["m_EnemyNamecode"] = (int)MonsterOf(monsterOf(group, number == 0 && place == 0), room),
                ["m_DelayTime"] = group.after,
                ["m_NumberEnemy"] = group.count,
                ["m_DeltaTime"] = group.every,
                ["m_DeltaPos"] = group.gap,
            })),
        })),
    };

    EnemyNameCode MonsterOf(string name, string room)
    {
        if (enemies.ContainsKey(name) && Word.Of<EnemyNameCode>(name) is { } code) return code;
        faults.Add(new("rooms", room, $"there is no monster '{name}'"));
        return EnemyNameCode.None;
    }

    static string Line(GameMode mode, string id, string map, IEnumerable<JObject> waves) => $"{mode}/{id} " + new JObject
    {
        ["m_GameMode"] = (int)mode,
        ["m_RoomId"] = id,
        ["m_MapId"] = map,
        ["m_ListWaveData"] = new JArray(waves),
    }.ToString(Formatting.None);
}
