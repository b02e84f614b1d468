/*
 * Builds the index of all drawings, figures, clips and maps for the game, or throws with every
 * fault collected on the way. Make reads the drawings in parallel, then Read runs the checks one
 * after another and assembles the result. Checks here and in DrawingChecks, ClipFile and
 * BodyChecks report into one list instead of stopping, so a single run shows as much as possible.
 * An index built from faulty sources may hold defaults in places, and Make looks at the list
 * before it hands the index out.
 */
using Microsoft.Xna.Framework;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>Reads all art sources, refuses what does not fit together, and describes the rest.</summary>
sealed class ArtIndexer
{
    readonly string art, pictureList;
    /// <summary>
    /// ClipFile and BodyChecks add to this same list. It is not locked, so nothing that runs in
    /// parallel may touch it.
    /// </summary>
    readonly List<ContentError> faults = [];

    ArtIndexer(string sources) => (art, pictureList) = (Path.Combine(sources, "art"), Path.Combine(sources, "pictures.json"));

    public static ArtIndex Make(string sources, IReadOnlyList<DrawingSource> drawings)
    {
        var indexer = new ArtIndexer(sources);
        // AsOrdered keeps the drawings in the order of their sources, however the threads finish,
        // so the entries of the index do not change places from run to run.
        ArtIndex index = indexer.Read([.. drawings.AsParallel().AsOrdered().Select(Drawing.Read)]);
        if (indexer.faults.Count > 0) throw new AggregateException(indexer.faults);
        return index;
    }

    ArtIndex Read(Drawing[] drawings)
    {
        foreach (Drawing drawing in drawings) faults.AddRange(DrawingChecks.FaultsOf(drawing));

        string bodyFile = Path.Combine(art, "clips/bodies.json");
        var bodyOf = JsonFile.Read<Dictionary<string, string>>(bodyFile);
        // bodies.json lies among the clips but maps figures to families, so it is not read as a
        // clip file. The other file names, without ending, are the names of the families.
        var bodies = Directory.GetFiles(Path.Combine(art, "clips"), "*.json").Where(file => Path.GetFileName(file) != "bodies.json")
            .Order(StringComparer.Ordinal).ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => ClipFile.Read(file, faults));
        Drawing[] figures = [.. drawings.Where(drawing => drawing.Parts().Length > 0)];
        var families = new BodyChecks(art, bodyOf, bodies, faults);
        // A figure without a family gets an entry all the same; CheckAll reports it afterwards,
        // and Make then throws.
        ArtIndex.FigureEntry[] entries = [.. figures.Select(figure => DescribeFigure(figure, families.BodyOf(figure)))];
        families.CheckAll(figures);
        var pictures = new PictureList(pictureList, drawings.Select(drawing => drawing.Source));
        TellWhatIsMissing(pictures);

        return new()
        {
            Drawings = [.. drawings.Select(Describe)],
            Figures = entries,
            Bodies = bodies,
            Names = pictures.Names,
            Maps = ReadMaps(pictures),
        };
    }

    static ArtIndex.DrawingEntry Describe(Drawing drawing) =>
        new(drawing.Source.Name, ArtPages.OfPicture(drawing.Source).Page, drawing.Size, drawing.Origin, drawing.PointsPerUnit, drawing.Slices);

    static ArtIndex.FigureEntry DescribeFigure(Drawing drawing, string body)
    {
        // A parent is stored as its position among the figure's parts. With the parts "body" and
        // "head", a head whose data-parent is "body" gets 0; a part without a parent, or with one
        // that is not in the figure, gets -1.
        string[] names = [.. drawing.Parts().Select(part => part.Attribute("id")!.Value)];
        // A drawing with parts must lie in a folder for which ArtPages.OfParts names a page,
        // otherwise Value throws here.
        return new(drawing.Source.Name, ArtPages.OfParts(drawing.Source)!.Value.Page, body, drawing.Origin, drawing.PointsPerUnit,
            drawing.Source.Variant?.Scale ?? 1, [.. drawing.Parts().Select(part => new FigurePart(
                part.Attribute("id")!.Value, Array.IndexOf(names, part.Attribute("data-parent")?.Value), DrawingChecks.JointOf(part) ?? default))]);
    }

    /// <summary>Names without a picture are no fault, the game shows a stand-in; whoever builds sees what is left to draw.</summary>
    static void TellWhatIsMissing(PictureList pictures)
    {
        string[] missing = [.. pictures.Names.Select(entry => entry.Name).Where(name => !name.Contains('{') && !pictures.HasPicture(name))];
        if (missing.Length > 0) Console.WriteLine($"{missing.Length} names without a picture: {string.Join(", ", missing)}");
    }

    IReadOnlyList<MapTheme> ReadMaps(PictureList pictures)
    {
        string file = Path.Combine(art, "maps/maps.json");
        return [.. JsonFile.Read<MapList>(file).themes.Select(theme => new MapTheme(theme.id, theme.name,
            ReadColor(theme.sky[0]), ReadColor(theme.sky[1]), ReadColor(theme.soil), Layers(theme.layers), Layers(theme.props)))];

        MapLayer[] Layers(MapList.Layer[] layers) => [.. layers.Select(layer =>
        {
            // The name of a drawing has no ending: "forest/far.svg" becomes "maps/forest/far".
            string picture = "maps/" + Path.ChangeExtension(layer.file, null);
            if (!pictures.HasDrawing(picture)) faults.Add(new(file, layer.file, "is not drawn"));
            return new MapLayer(picture, layer.depth, layer.y, layer.drift, layer.front);
        })];

        Color ReadColor(string text)
        {
            // Skips the first character and reads six hex digits as one number: "#ff8000" gives
            // 255, 128 and 0. A fault returns the default colour so that the remaining themes are
            // still read.
            if (text.Length == 7 && int.TryParse(text.AsSpan(1), System.Globalization.NumberStyles.HexNumber, null, out int rgb))
                return new(rgb >> 16, rgb >> 8 & 255, rgb & 255);
            faults.Add(new(file, text, "is no colour of the form #rrggbb"));
            return default;
        }
    }

    /// <summary>maps/maps.json as written; what else stands there is for those who draw.</summary>
    [JsonObject(MissingMemberHandling = MissingMemberHandling.Ignore)]
    sealed class MapList
    {
        [JsonRequired] public Theme[] themes = [];

        public sealed class Theme
        {
            [JsonRequired] public int id = 0;
            [JsonRequired] public string name = "", soil = "";
            [JsonRequired] public string[] sky = ["", ""];
            [JsonRequired] public Layer[] layers = [], props = [];
        }

        public sealed class Layer
        {
            [JsonRequired] public string file = "";
            [JsonRequired] public float depth = 0, y = 0;
            public float drift = 0;
            public bool front = false;
        }
    }
}
