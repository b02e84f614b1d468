/*
 * Joins the names in pictures.json with the drawings found in the art folder and answers lookups
 * on both. The constructor collects the drawing names and the entries first, then builds the
 * search from them; HasPicture goes through that search, HasDrawing straight to the set.
 */
using Newtonsoft.Json.Linq;
using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>pictures.json beside the drawings: answers whether a name that tables or code use will find its picture.</summary>
sealed class PictureList
{
    readonly HashSet<string> drawings;
    readonly PictureNames search;

    public PictureList(string file, IEnumerable<DrawingSource> drawings)
    {
        // Ignores case, as DrawingSource.FindAll does when it looks for names taken twice.
        this.drawings = drawings.Select(drawing => drawing.Name).ToHashSet(StringComparer.OrdinalIgnoreCase);
        Names = [.. JsonFile.Read<JObject>(file).Properties().Select(entry => (entry.Name, TargetsOf(entry)))];
        search = new(Names, this.drawings.Contains);

        // A single string becomes a list of one, so later code sees lists only; an empty list is
        // accepted, while numbers, objects and mixed lists are errors.
        string[] TargetsOf(JProperty entry) => entry.Value switch
        {
            JArray many when many.All(target => target.Type == JTokenType.String) => many.ToObject<string[]>()!,
            JValue { Type: JTokenType.String } one => [(string)one!],
            _ => throw new ContentError(file, entry.Name, "needs the name of a drawing, or a list of them"),
        };
    }

    public static PictureList Read(string sources) =>
        new(Path.Combine(sources, "pictures.json"), DrawingSource.FindAll(Path.Combine(sources, "art")));

    public IReadOnlyList<(string Name, string[] Targets)> Names { get; }

    /// <summary>For names such as "Images/UI/Pet/fox".</summary>
    public bool HasPicture(string name) => search.Find(name) != null;

    /// <summary>For names such as "pets/fox".</summary>
    public bool HasDrawing(string name) => drawings.Contains(name);
}
