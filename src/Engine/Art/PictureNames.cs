namespace Velduran.Engine;

/// <summary>
/// Which drawing serves a name that the code asks for. Letter case does not matter. A plain name counts before
/// patterns such as "Images/UI/Pet/{name}", these in their order; a target may be such a name again.
/// </summary>
public sealed class PictureNames
{
    /// <summary>Deeper references can only be a circle.</summary>
    const int MostSteps = 8;

    readonly Dictionary<string, string[]> plain = new(StringComparer.OrdinalIgnoreCase);
    readonly List<(string Pattern, string[] Targets)> patterns = [];
    readonly Func<string, bool> isDrawn;

    /// <param name="targets">Names or patterns, each with the drawings or names to try in this order.</param>
    /// <param name="isDrawn">Knows the drawings, without regard to case.</param>
    public PictureNames(IEnumerable<(string Name, string[] Targets)> targets, Func<string, bool> isDrawn)
    {
        this.isDrawn = isDrawn;
        foreach (var entry in targets)
        {
            if (entry.Name.Contains('{')) patterns.Add(entry);
            else plain.TryAdd(entry.Name, entry.Targets);
        }
    }

    /// <summary>The name of a drawing, or nothing.</summary>
    public string? Find(string name) => Find(name, MostSteps);

    string? Find(string name, int steps)
    {
        if (isDrawn(name)) return name;
        if (steps == 0) return null;
        if (plain.TryGetValue(name, out string[]? targets) && FirstDrawn(targets, [], steps) is { } found) return found;

        var holes = new Dictionary<string, string>();
        foreach (var (pattern, possible) in patterns)
        {
            holes.Clear();
            if (Matches(pattern, name, holes) && FirstDrawn(possible, holes, steps) is { } drawing) return drawing;
        }
        return null;
    }

    string? FirstDrawn(string[] targets, Dictionary<string, string> holes, int steps)
    {
        foreach (string target in targets)
        {
            string filled = target;
            foreach (var (hole, text) in holes) filled = filled.Replace($"{{{hole}}}", text);
            if (Find(filled, steps - 1) is { } drawing) return drawing;
        }
        return null;
    }

    /// <summary>A hole takes any text without a slash, as short as the rest allows.</summary>
    static bool Matches(ReadOnlySpan<char> pattern, ReadOnlySpan<char> name, Dictionary<string, string> holes)
    {
        int open = pattern.IndexOf('{');
        if (open < 0) return pattern.Equals(name, StringComparison.OrdinalIgnoreCase);
        if (!name.StartsWith(pattern[..open], StringComparison.OrdinalIgnoreCase)) return false;

        int close = pattern.IndexOf('}');
        name = name[open..];
        for (int length = 1; length <= name.Length && name[length - 1] != '/'; length++)
        {
            if (!Matches(pattern[(close + 1)..], name[length..], holes)) continue;
            holes[pattern[(open + 1)..close].ToString()] = name[..length].ToString();
            return true;
        }
        return false;
    }
}
