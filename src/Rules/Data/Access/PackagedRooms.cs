using Velduran.Engine;

namespace Velduran;

/// <summary>The descriptions of all rooms, as the content build packed them: on each line the name, a blank, the room.</summary>
static class PackagedRooms
{
    static readonly Lazy<Dictionary<string, string>> rooms = new(() => File.ReadLines(BuiltContent.PathOf("Data/rooms.txt"))
        .Select(line => (line, end: line.IndexOf(' ')))
        .ToDictionary(room => room.line[..room.end], room => room.line[(room.end + 1)..]));

    /// <summary>Empty when there is no such room.</summary>
    public static string Find(GameMode mode, string id) => rooms.Value.GetValueOrDefault($"{mode}/{id}", "");
}
