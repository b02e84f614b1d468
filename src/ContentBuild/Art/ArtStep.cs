using Newtonsoft.Json;

namespace Velduran.ContentBuild;

/// <summary>Turns the drawings into atlas pages, and everything else that the game needs to know of them into one index.</summary>
static class ArtStep
{
    public static IEnumerable<Job> Jobs(string sources)
    {
        string art = Path.Combine(sources, "art");
        DrawingSource[] drawings = DrawingSource.FindAll(art);
        string[] code = [.. Recipe.CodeHere(), .. Recipe.CodeIn("../../Engine/Art/Files")]; // the game reads what these classes write

        string[] described = [.. Directory.GetFiles(art, "*.svg", SearchOption.AllDirectories), .. Directory.GetFiles(art, "*.json", SearchOption.AllDirectories)];
        yield return new("art/art.index", [.. described, Path.Combine(sources, "pictures.json"), .. code],
            path => ArtIndexer.Make(sources, drawings).Write(path));

        var pages = drawings
            .SelectMany(drawing => PagesOf(drawing).Select(page => (page, drawing)))
            .GroupBy(place => place.page, place => place.drawing);
        foreach (var page in pages)
        {
            DrawingSource[] members = [.. page];
            yield return new($"art/{page.Key}.page", [.. members.SelectMany(drawing => drawing.Files).Distinct(), .. code],
                path => PagePainter.Paint(page.Key, members).Write(path))
            {
                Details = JsonConvert.SerializeObject(members.ToDictionary(drawing => drawing.Name, drawing => drawing.Variant)),
            };
        }
    }

    /// <summary>A figure's whole picture and its parts may lie on two pages.</summary>
    static IEnumerable<string> PagesOf(DrawingSource drawing)
    {
        string picture = ArtPages.OfPicture(drawing).Page;
        yield return picture;
        if (ArtPages.OfParts(drawing) is { } parts && parts.Page != picture) yield return parts.Page;
    }
}
