/*
 * Joins patterns, casts, bosses and dungeons into room lines that the game's data format holds as
 * compact JSON. Build is the only way in: it loads the sources, makes the story lines and then the
 * dungeon lines, and writes the file only if no fault was gathered. Both kinds of room pass
 * through WaveOf and Line, and differ in the function that names the monster of a group. Faults
 * are collected in one shared list so that a single run reports them together.
 */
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
    readonly IReadOnlySet<string> chapters;

    Rooms(string sources, SourceTables tables)
    {
        patterns = Read<Dictionary<string, RoomPattern>>("patterns.json");
        dungeons = Read<Dictionary<string, DungeonRoom>>("dungeons.json");
        story = Read<StoryRooms>("story.json");
        // A name_code that occurs twice makes ToDictionary throw, so this ends the build at once
        // instead of joining the gathered faults.
        enemies = tables.Rows(typeof(DBEnemy)).Select(row => row.Values.ToObject<DBEnemy>()!).ToDictionary(enemy => enemy.name_code);
        chapters = tables.Names(typeof(DBChapter));

        T Read<T>(string file) => JsonFile.Read<T>(Path.Combine(sources, "rooms", file));
    }

    public static void Build(string sources, SourceTables tables, string target)
    {
        var rooms = new Rooms(sources, tables);
        // The lines must be turned into an array before the faults are looked at: the queries are
        // lazy, and faults arise only while they run.
        string[] lines = [.. rooms.StoryLines(), .. rooms.DungeonLines()];
        if (rooms.faults.Count > 0) throw new AggregateException(rooms.faults);
        File.WriteAllLines(target, lines);
    }

    IEnumerable<string> StoryLines() =>
        from level in story.levels
        from chapter in Enumerable.Range(1, level.patterns.Length)
        select StoryLine(level, chapter);

    string StoryLine(StoryLevel level, int chapter)
    {
        string id = $"{level.world}_{level.level}_{chapter}", rhythm = level.patterns[chapter - 1];
        if (!chapters.Contains(id)) faults.Add(new("story.json", id, "DBChapter does not say how strong its monsters are"));
        // An unknown pattern becomes a room without waves, so that the build can go on and find
        // further faults.
        RoomWave[] waves = patterns.GetValueOrDefault(rhythm)?.waves ?? [];
        if (waves.Length == 0) faults.Add(new("story.json", id, $"there is no pattern '{rhythm}'"));

        // Reads the three numbers as digits and counts from 1_1_1 as 0. Chapters 1 to 3 of that
        // level give place 1, and chapter 4 gives 3 / 3 + 1 = 2 if there are at least two places;
        // after the last place it starts over.
        int place = (level.world * 100 + level.level * 10 + chapter - 111) / ChaptersPerPlace % story.places.Count + 1;
        // Exactly one cast must fit the world and place; none or two make Single throw.
        JObject cast = story.casts.Single(one => (int)one["world"]! == level.world && (int)one["place"]! == place);
        string boss = level.bosses[chapter - 1];
        bool hasGuest = chapter % 2 == 0 && level.guest != "";
        // The last wave belongs to the boss, whose own strength is divided out: with 600 hp, a
        // scale of 1 becomes 300 / 600 = 0.5. In even chapters the guest replaces the very first
        // group of the third wave, provided that wave is not the last. MonsterGroup is a class, so
        // == finds that one object and not others with equal values.
        return Line(GameMode.StoryMode, id, $"map{place}_1", waves.Select((wave, i) => i < waves.Length - 1
            ? WaveOf(wave, i, false, group => hasGuest && i == GuestWave && group == wave.steps[0][0] ? level.guest : $"{cast[group.role]}", id)
            : WaveOf(AsStrongAsItsChapter(wave, boss), i, true, group => group.role == "boss" ? boss : $"{cast[group.role]}", id)));
    }

    /// <summary>Otherwise a bug on the throne would be a gift and a troll a wall.</summary>
    RoomWave AsStrongAsItsChapter(RoomWave wave, string boss) => enemies.TryGetValue(boss, out DBEnemy? enemy)
        ? wave with { hp = wave.hp * 300 / enemy.hp, atk = wave.atk * 10 * enemy.atk_cd / enemy.atk }
        : wave;

    /// <summary>
    /// Unlike in a story room, each wave says for itself whether it is a boss wave, and its scales
    /// are used as written.
    /// </summary>
    IEnumerable<string> DungeonLines() => dungeons.Select(dungeon =>
        Line(dungeon.Value.mode, dungeon.Key, dungeon.Value.map, dungeon.Value.waves.Select((wave, i) =>
            WaveOf(wave, i, wave.boss, group => group.monster, dungeon.Key))));

    JObject WaveOf(RoomWave wave, int index, bool isBoss, Func<MonsterGroup, string> monsterOf, string room) => new()
    {
        ["m_WaveIndex"] = index,
        ["m_ATKScale"] = Math.Round(wave.atk, 4),
        ["m_HPScale"] = Math.Round(wave.hp, 4),
        ["m_WaveType"] = isBoss ? 1 : 0,
        ["m_ListSubwaveData"] = new JArray(wave.steps.Select((step, number) => new JObject
        {
            ["m_SubWaveNumber"] = number,
            ["m_DeltaPos"] = GapAfterGroup,
            ["m_ListGroupData"] = new JArray(step.Select(group => new JObject
            {
                ["m_EnemyNamecode"] = (int)MonsterOf(monsterOf(group), room),
                ["m_DelayTime"] = group.after,
                ["m_NumberEnemy"] = group.count,
                ["m_DeltaTime"] = group.every,
                ["m_DeltaPos"] = group.gap,
            })),
        })),
    };

    /// <summary>
    /// A monster needs both a row in DBEnemy and a name in EnemyNameCode. The None returned
    /// otherwise only lets the work continue; Build throws before it could be written.
    /// </summary>
    EnemyNameCode MonsterOf(string name, string room)
    {
        if (enemies.ContainsKey(name) && Word.Of<EnemyNameCode>(name) is { } code) return code;
        faults.Add(new("rooms", room, $"there is no monster '{name}'"));
        return EnemyNameCode.None;
    }

    /// <summary>
    /// Without formatting the JSON has no line breaks, which keeps each room on its one line.
    /// </summary>
    static string Line(GameMode mode, string id, string map, IEnumerable<JObject> waves) => $"{mode}/{id} " + new JObject
    {
        ["m_GameMode"] = (int)mode,
        ["m_RoomId"] = id,
        ["m_MapId"] = map,
        ["m_ListWaveData"] = new JArray(waves),
    }.ToString(Formatting.None);
}
