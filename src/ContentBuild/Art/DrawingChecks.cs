/*
 * Yields the faults of one drawing instead of throwing them, so that a caller can show them
 * together. Forbidden tags are looked for in the whole tree; joints, parents, required points and
 * hidden names are checked only where Parts finds named groups.
 */
using System.Xml.Linq;
using Microsoft.Xna.Framework;

namespace Velduran.ContentBuild;

/// <summary>What a single drawing can do wrong.</summary>
static class DrawingChecks
{
    static readonly HashSet<string> forbidden = ["text", "filter", "mask", "style", "image", "script", "foreignObject"];

    public static IEnumerable<ContentError> FaultsOf(Drawing drawing)
    {
        foreach (string tag in drawing.Root.Descendants().Select(element => element.Name.LocalName).Where(forbidden.Contains).Distinct())
            yield return drawing.Error($"<{tag}>", "only paths, basic shapes, gradients, opacity and transforms may be used");

        XElement[] parts = drawing.Parts();
        if (parts.Length == 0) yield break;
        var parents = new Dictionary<string, string?>();
        foreach (XElement part in parts)
        {
            string name = part.Attribute("id")!.Value;
            // The first of two equal names keeps its parent for the checks below.
            if (!parents.TryAdd(name, part.Attribute("data-parent")?.Value)) yield return drawing.Error(name, "is there twice");
            if (JointOf(part) == null) yield return drawing.Error(name, "needs a joint: data-pivot=\"x y\"");
        }
        foreach (string name in parents.Keys.Where(name => !HangsOnRoot(name, parents)))
            yield return drawing.Error(name, "does not hang on root");
        foreach (string point in new[] { "fire", "bar" }.Where(point => !parents.ContainsKey(point)))
            yield return drawing.Error("", $"has no point '{point}'");
        foreach (string hidden in (drawing.Source.Variant?.Hide ?? []).Where(hidden => !parents.ContainsKey(hidden)))
            yield return drawing.Error("", $"hides '{hidden}', which the drawing lacks");
    }

    /// <summary>
    /// A missing data-pivot is read as empty text, which holds no two numbers and so gives null,
    /// just like a malformed one.
    /// </summary>
    public static Vector2? JointOf(XElement part) =>
        Drawing.ParseNumbers(part.Attribute("data-pivot")?.Value ?? "", 2) is { } joint ? new(joint[0], joint[1]) : null;

    static bool HangsOnRoot(string? name, Dictionary<string, string?> parents)
    {
        // The limit on steps ends a ring of parents: if two parts name each other, three rounds
        // pass without meeting root and the answer is false.
        for (int steps = 0; steps <= parents.Count && name != null; steps++, name = parents.GetValueOrDefault(name))
            if (name == "root") return true;
        return false;
    }
}
