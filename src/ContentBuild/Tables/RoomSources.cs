using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

// The files of content/rooms; its README tells what they mean.

sealed record RoomPattern
{
    public string idea { get; init; } = "";
    public RoomWave[] waves { get; init; } = [];
}

sealed record DungeonRoom
{
    public string idea { get; init; } = "";
    public GameMode mode { get; init; }
    public string map { get; init; } = "";
    public RoomWave[] waves { get; init; } = [];
}

sealed record RoomWave
{
    public MonsterGroup[][] steps { get; init; } = [];
    public double hp { get; init; } = 1;
    public double atk { get; init; } = 1;
    public bool boss { get; init; }
}

sealed class MonsterGroup
{
    /// <summary>Looked up in the cast of a story room; a dungeon names its <see cref="monster"/>.</summary>
    public string role { get; init; } = "";
    public string monster { get; init; } = "";
    public int count { get; init; } = 1;
    public double after { get; init; }
    public double every { get; init; } = 0.4;
    public double gap { get; init; } = 0.6;
}

sealed record StoryRooms
{
    public Dictionary<string, string> places { get; init; } = [];

    /// <summary>World, place and the monster of each role.</summary>
    public JObject[] casts { get; init; } = [];
    public StoryLevel[] levels { get; init; } = [];
}

sealed record StoryLevel
{
    public int world { get; init; }
    public int level { get; init; }
    public string name { get; init; } = "";
    public string guest { get; init; } = "";
    public string[] bosses { get; init; } = [];
    public string[] patterns { get; init; } = [];
}
