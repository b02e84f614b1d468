using System.Xml;
using Microsoft.Xna.Framework;

namespace Velduran.ContentBuild;

/// <summary>Where a drawing comes from. <paramref name="Name"/> is its path in the art folder without ending.</summary>
sealed record DrawingSource(string Name, string File, Variant? Variant)
{
    public string Folder => Name[..Name.LastIndexOf('/')];

    public string ShortName => Name[(Name.LastIndexOf('/') + 1)..];

    /// <summary>Zero if the file does not say it; <see cref="Drawing.Read"/> tells what is wrong with it.</summary>
    public Vector2 Size
    {
        get
        {
            try
            {
                using var head = XmlReader.Create(File);
                head.MoveToContent();
                return Drawing.ParseNumbers(head.GetAttribute("viewBox") ?? "", 4) is [_, _, var width, var height] ? new(width, height) : default;
            }
            catch (XmlException) { return default; }
        }
    }

    /// <summary>Everything that the drawing is made from.</summary>
    public IEnumerable<string> Files => Folder == Composition.Folder ? [File, .. Composition.FilesShownBy(File)] : [File];

    /// <summary>All drawings below a folder: one for each SVG file and each line of a variants.json.</summary>
    public static DrawingSource[] FindAll(string art)
    {
        var found = new Dictionary<string, DrawingSource>(StringComparer.OrdinalIgnoreCase);
        foreach (string file in Directory.GetFiles(art, "*.svg", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
            Add(new(NameOf(Path.ChangeExtension(file, null)), file, null));
        foreach (string file in Directory.GetFiles(art, "variants.json", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
        {
            string folder = NameOf(Path.GetDirectoryName(file)!);
            foreach (var (name, variant) in JsonFile.Read<Dictionary<string, Variant>>(file))
            {
                if (!found.TryGetValue($"{folder}/{variant.Of}", out DrawingSource? original) || original.Variant != null)
                    throw new ContentError(file, name, $"there is no drawing '{variant.Of}' beside this file");
                Add(new($"{folder}/{name}", original.File, variant));
            }
        }
        return [.. found.Values];

        string NameOf(string path) => Path.GetRelativePath(art, path).Replace('\\', '/');

        void Add(DrawingSource source)
        {
            if (!found.TryAdd(source.Name, source))
                throw new ContentError(source.File, source.Name, $"the name is taken by {found[source.Name].Name}");
        }
    }

    public ContentError Error(string place, string reason) =>
        new(File, Variant == null ? place : $"variant {ShortName} {place}".TrimEnd(), reason);
}
