using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Velduran.ContentBuild;

/// <summary>Banners show other drawings: what stands in their &lt;image&gt; elements is put in place before drawing.</summary>
static partial class Composition
{
    /// <summary>The folder whose drawings may do so.</summary>
    public const string Folder = "banners";

    /// <summary>The files that a banner shows; those that are missing are told when it is read.</summary>
    public static IEnumerable<string> FilesShownBy(string file) =>
        Reference().Matches(File.ReadAllText(file)).Select(match => PathOf(file, match.Groups[1].Value)).Where(File.Exists);

    public static void PutInPlace(DrawingSource banner, XElement root)
    {
        XElement[] images = [.. root.Descendants(Drawing.Svg + "image")];
        for (int i = 0; i < images.Length; i++)
        {
            string name = images[i].Attribute("href")?.Value ?? "", path = PathOf(banner.File, name);
            if (!name.EndsWith(".svg") || !File.Exists(path)) throw banner.Error($"<image href=\"{name}\">", "there is no such drawing");
            XElement shown = XElement.Parse(File.ReadAllText(path));
            foreach (XAttribute attribute in images[i].Attributes()) shown.SetAttributeValue(attribute.Name, attribute.Value);
            KeepNamesApart(shown, $"image{i}_");
            images[i].ReplaceWith(shown);
        }
    }

    /// <summary>Two drawings may each have a gradient of the same name.</summary>
    static void KeepNamesApart(XElement drawing, string prefix)
    {
        foreach (XAttribute attribute in drawing.DescendantsAndSelf().Attributes())
            attribute.Value = attribute.Name == "id" ? prefix + attribute.Value : attribute.Value.Replace("url(#", "url(#" + prefix);
    }

    static string PathOf(string file, string reference) => Path.GetFullPath(Path.Combine(Path.GetDirectoryName(file)!, reference));

    [GeneratedRegex("<image href=\"([^\"]+)\"")]
    private static partial Regex Reference();
}
