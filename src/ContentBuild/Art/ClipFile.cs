/*
 * Reads a clip file into animation clips and checks each track on the way. Faults go into the
 * caller's list; a faulty track is left out while the rest of its clip is still read, so later
 * faults show up too.
 */
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>The movements of one body family, as written in clips/*.json.</summary>
static class ClipFile
{
    sealed class Movement
    {
        [JsonRequired] public float duration = 0;
        [JsonRequired] public bool loop = false;
        public float speed = 0;
        public JArray[] events = [];
        [JsonRequired] public Dictionary<string, Dictionary<string, float[][]>> tracks = [];
    }

    public static AnimationClip[] Read(string file, List<ContentError> faults) =>
        [.. JsonFile.Read<Dictionary<string, Movement>>(file).Select(entry => ReadClip(file, entry.Key, entry.Value, faults))];

    static AnimationClip ReadClip(string file, string name, Movement movement, List<ContentError> faults)
    {
        if (movement.duration <= 0) faults.Add(new(file, name, "needs a duration above 0"));
        var tracks = new List<ClipTrack>();
        foreach (var (part, channels) in movement.tracks)
            foreach (var (channel, keys) in channels)
            {
                string? fault = null;
                if (!Enum.TryParse(channel, ignoreCase: true, out Channel known)) fault = "is no channel";
                else fault = FaultOf(keys, known, movement, returns: movement.loop || name is "attack" or "atk" or "hitted");

                if (fault != null) faults.Add(new(file, $"{name} {part} {channel}", fault));
                else tracks.Add(new(part, known, new([.. keys.Select(key => key[0])], [.. keys.Select(key => key[1])], movement.loop ? movement.duration : 0)));
            }

        // An event is written as [seconds, name].
        ClipEvent[] events = [.. movement.events.Select(entry => new ClipEvent((float)entry[0], (string)entry[1]!))];
        if (name is "attack" or "atk" && !events.Any(happening => happening.Name == name))
            faults.Add(new(file, name, $"needs an event '{name}', the moment when the blow lands"));
        return new()
        {
            Name = name, Duration = movement.duration, Loops = movement.loop, Speed = movement.speed, Events = events, Tracks = [.. tracks],
        };
    }

    /// <summary>
    /// Returns the first fault or null. The order matters: later checks index into keys that the
    /// first has found present and complete, and the range check looks only at both ends because
    /// the times are known to rise.
    /// </summary>
    static string? FaultOf(float[][] keys, Channel channel, Movement movement, bool returns)
    {
        if (keys.Length == 0 || keys.Any(key => key.Length != 2)) return "needs keys of the form [seconds, value]";
        for (int i = 1; i < keys.Length; i++)
            if (keys[i][0] <= keys[i - 1][0]) return $"has its key at {keys[i][0]} s out of order";
        if (keys[0][0] < 0 || keys[^1][0] > movement.duration) return "has keys outside the clip";

        float gap = keys[^1][1] - keys[0][1];
        // A rotation from 10 to 370 leaves 360 % 360 = 0 and passes; from 10 to 200 leaves 190 and
        // is refused if the clip must return. Other channels must end on exactly their first
        // value.
        if (channel == Channel.Rotate) gap %= 360; // a full turn ends where it began
        return returns && gap != 0 ? "does not end as it began" : null;
    }
}
