/*
 * Turns an SVG source into an element tree that can be measured, checked and written out again.
 * Read takes the text, swaps a variant's colours, parses it and hands the tree to the private
 * constructor, which reads size, origin, scale and slices from the root's attributes. Text then
 * writes the whole or a single part from a copy, so Root stays as it was read. Malformed XML and
 * bad root attributes are thrown as ContentErrors that name the source.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml;
using System.Xml.Linq;
using Microsoft.Xna.Framework;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>A drawing that reuses another's source: other colours, parts left out, another size in the world.</summary>
sealed record Variant
{
    [JsonRequired] public string Of { get; init; } = "";
    public Dictionary<string, string> Colors { get; init; } = [];
    public string[] Hide { get; init; } = [];
    public float Scale { get; init; } = 1;
}

/// <summary>One SVG source, read and recoloured, ready to be looked at or drawn.</summary>
sealed partial class Drawing
{
    public static readonly XNamespace Svg = "http://www.w3.org/2000/svg";

    readonly string[] hidden;

    /// <summary>
    /// Source and Root are set before anything else, since Numbers reads Root and its errors need
    /// Source.
    /// </summary>
    Drawing(DrawingSource source, XElement root)
    {
        (Source, Root, hidden) = (source, root, source.Variant?.Hide ?? []);
        float[] box = Numbers("viewBox", 4) ?? throw Error("", "has no viewBox");
        if (box[0] != 0 || box[1] != 0) throw Error("viewBox", "must start at 0 0");
        Size = new(box[2], box[3]);
        // Without data-origin the middle counts: a viewBox of 0 0 200 100 gives (100, 50).
        Origin = Numbers("data-origin", 2) is { } origin ? new(origin[0], origin[1]) : Size / 2;
        PointsPerUnit = Numbers("data-scale", 1)?[0] ?? 128;
        if (Numbers("data-slice", 4) is { } slice) Slices = new(slice[0], slice[1], slice[2], slice[3]);
    }

    public DrawingSource Source { get; }

    public XElement Root { get; }

    public Vector2 Size { get; }

    public Vector2 Origin { get; }

    public float PointsPerUnit { get; }

    public Edges Slices { get; }

    public static Drawing Read(DrawingSource source)
    {
        string text = File.ReadAllText(source.File);
        if (source.Variant?.Colors is { } colors)
        {
            foreach (string lacking in colors.Keys.Where(color => !text.Contains(color)))
                throw source.Error(lacking, "is recoloured but not used in the drawing");
            // One pass over the text, so a colour just put in is not replaced again and a variant
            // may swap two colours.
            text = HexColor().Replace(text, match => colors.GetValueOrDefault(match.Value, match.Value));
        }
        try
        {
            XElement root = XElement.Parse(text);
            if (source.Folder == Composition.Folder) Composition.PutInPlace(source, root);
            return new(source, root);
        }
        catch (XmlException error) { throw source.Error($"line {error.LineNumber}", error.Message); }
    }

    /// <summary>The named groups of a figure; none in a plain picture.</summary>
    public XElement[] Parts() => ArtPages.OfParts(Source) == null ? [] : [.. Root.Elements(Svg + "g").Where(group => group.Attribute("id") != null)];

    /// <summary>The drawing as a whole, or only one of its parts, seen with some room around it.</summary>
    public string Text(XElement? only = null, float margin = 0)
    {
        // Nodes that already have a parent are cloned when added, so Root keeps its own. IsVisible
        // compares by reference, so "only" must come from Parts of this same drawing.
        var copy = new XElement(Root.Name, Root.Attributes(), Root.Elements().Where(element => IsVisible(element, only)));
        // A size of 200 by 100 with a margin of 40 gives the viewBox -40 -40 280 180.
        string width = Invariant(Size.X + 2 * margin), height = Invariant(Size.Y + 2 * margin), start = Invariant(-margin);
        copy.SetAttributeValue("viewBox", $"{start} {start} {width} {height}");
        copy.SetAttributeValue("width", width);
        copy.SetAttributeValue("height", height);
        return copy.ToString(SaveOptions.DisableFormatting);
    }

    public ContentError Error(string place, string reason) => Source.Error(place, reason);

    public bool Hides(XElement part) => hidden.Contains(part.Attribute("id")?.Value);

    bool IsVisible(XElement element, XElement? only)
    {
        // Parts refer to gradients in defs, so these stay even when one part is drawn alone.
        if (element.Name == Svg + "defs") return true;
        return (only == null || element == only) && !Hides(element);
    }

    /// <summary>
    /// Null means that the attribute is missing, so callers can fall back to a default; one that is
    /// there but malformed is an error.
    /// </summary>
    float[]? Numbers(string attribute, int count) =>
        Root.Attribute(attribute)?.Value is { } text ? ParseNumbers(text, count) ?? throw Error(attribute, $"needs {count} numbers, not '{text}'") : null;

    /// <summary>
    /// Null when a word is no number or the count differs; only spaces part the words, and several
    /// in a row count as one.
    /// </summary>
    public static float[]? ParseNumbers(string text, int count)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        var numbers = new float[words.Length];
        for (int i = 0; i < words.Length; i++)
            if (!float.TryParse(words[i], CultureInfo.InvariantCulture, out numbers[i])) return null;
        return numbers.Length == count ? numbers : null;
    }

    static string Invariant(float number) => number.ToString(CultureInfo.InvariantCulture);

    [GeneratedRegex("#[0-9a-f]{6}")]
    private static partial Regex HexColor();
}
