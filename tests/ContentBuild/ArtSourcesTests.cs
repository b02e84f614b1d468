/*
 * Checks how the art sources are indexed, and that faulty ones are refused with a message naming
 * the place and the reason. The constructor writes a small valid set into a temporary folder: one
 * figure with two variants, its clips and body family, a map with its sky, a banner and the
 * picture list. One test reads the index made from this set. The other changes one text in one
 * file, runs the same indexing and looks for the expected message among the errors.
 */
namespace Velduran.Tests;

/// <summary>A tiny set of art sources, right at first; each test breaks one thing.</summary>
public sealed class ArtSourcesTests : IDisposable
{
    /// <summary>
    /// The wing and the body are painted, while fire and bar are mere points with a pivot. The wing
    /// stands before the body it hangs on, so a parent may come later in the file than its child.
    /// </summary>
    const string Bat = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 30" data-origin="20 25">
          <g id="wing" data-parent="body" data-pivot="10 10"><path d="M2 2 H12 V12 H2 Z" fill="#112233"/></g>
          <g id="body" data-parent="root" data-pivot="20 15"><path d="M10 5 H30 V25 H10 Z" fill="#445566"/></g>
          <g id="fire" data-parent="body" data-pivot="30 15"/>
          <g id="bar" data-parent="root" data-pivot="20 0"/>
        </svg>
        """;

    /// <summary>
    /// The looping idle clip ends at the value it began with, as a loop must. The appear clip does
    /// not loop and may end elsewhere.
    /// </summary>
    const string Clips = """
        {"idle": {"duration": 1, "loop": true, "tracks": {"wing": {"rotate": [[0, 0], [0.5, 20], [1, 0]]}}},
        "appear": {"duration": 1, "loop": false, "tracks": {"body": {"y": [[0, 9], [1, 0]]}}}}
        """;

    readonly string folder = Directory.CreateTempSubdirectory("art").FullName;

    public ArtSourcesTests()
    {
        Write("art/effects/bat.svg", Bat);
        // The first variant uses every option, and the second gives none, so its scale must come
        // out as 1.
        Write("art/effects/variants.json", """{"red_bat": {"of": "bat", "colors": {"#445566": "#ff0000"}, "hide": ["wing"], "scale": 2}, "other_bat": {"of": "bat"}}""");
        Write("art/clips/flyer.json", Clips);
        // The variants have no entry here, because they take the body family of the drawing they
        // are made of.
        Write("art/clips/bodies.json", """{"bat": "flyer"}""");
        Write("art/maps/1/sky.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"/>""");
        Write("art/banners/cave.svg", """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 16 16"><image href="../maps/1/sky.svg"/></svg>""");
        Write("art/maps/maps.json", """
            {"themes": [{"id": 1, "name": "Sky", "sky": ["#ffffff", "#ffffff"], "soil": "#000000",
            "layers": [{"file": "1/sky.svg", "depth": 40, "y": 0}], "props": []}]}
            """);
        Write("pictures.json", """{"Images/Bat": "effects/bat"}""");
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_variant_moves_like_its_original_and_stands_in_its_own_size()
    {
        var index = ArtIndexer.Make(folder, DrawingSource.FindAll(Path.Combine(folder, "art")));
        Assert.Equal(
            [("effects/bat", "flyer", 1), ("effects/red_bat", "flyer", 2), ("effects/other_bat", "flyer", 1)],
            index.Figures.Select(figure => (figure.Name, figure.Body, figure.Scale)));
        // Parents are positions in the figure's own list, and -1 stands for the root. In the order
        // wing, body, fire, bar, the wing and the fire point to the body at 1. The wing that this
        // variant hides keeps its place in the list, so the numbers stay the same.
        Assert.Equal([1, -1, 1, -1], index.Figures[1].Parts.Select(part => part.Parent));
    }

    [Theory]
    [InlineData("art/effects/bat.svg", "<path", "<text", "bat.svg: <text>: only paths")]
    [InlineData("art/effects/bat.svg", "</svg>", "", "bat.svg: line")]
    [InlineData("art/effects/bat.svg", "data-pivot=\"10 10\"", "", "bat.svg: wing: needs a joint")]
    [InlineData("art/effects/bat.svg", "id=\"fire\"", "id=\"wing\"", "bat.svg: wing: is there twice")]
    [InlineData("art/effects/bat.svg", "data-parent=\"root\" data-pivot=\"20 15\"", "data-parent=\"wing\" data-pivot=\"20 15\"", "bat.svg: body: does not hang on root")]
    [InlineData("art/effects/bat.svg", "id=\"fire\"", "id=\"fired\"", "bat.svg: has no point 'fire'")]
    [InlineData("art/effects/variants.json", "#445566", "#000000", "variant red_bat #000000: is recoloured but not used")]
    [InlineData("art/effects/variants.json", "[\"wing\"]", "[\"tail\"]", "variant red_bat: hides 'tail'")]
    [InlineData("art/effects/variants.json", "\"bat\"", "\"cat\"", "variants.json: red_bat: there is no drawing 'cat'")]
    [InlineData("art/clips/bodies.json", "\"bat\"", "\"cat\"", "bat.svg: has no body family")]
    [InlineData("art/clips/bodies.json", "flyer\"", "flyer\", \"cat\": \"flyer\"", "bodies.json: cat: is not drawn")]
    [InlineData("art/clips/flyer.json", "\"appear\"", "\"vanish\"", "flyer.json: appear: is missing, bat needs it")]
    [InlineData("art/clips/flyer.json", "\"wing\"", "\"tail\"", "flyer.json: idle tail: moves a part that no figure has")]
    [InlineData("art/clips/flyer.json", "[1, 0]]}}},", "[1, 5]]}}},", "flyer.json: idle wing rotate: does not end as it began")]
    [InlineData("art/clips/flyer.json", "[0.5, 20]", "[1.5, 20]", "flyer.json: idle wing rotate: has its key at 1 s out of order")]
    [InlineData("art/clips/flyer.json", "rotate", "spin", "flyer.json: idle wing spin: is no channel")]
    [InlineData("art/clips/flyer.json", "\"loop\": true,", "", "flyer.json")]
    [InlineData("art/banners/cave.svg", "sky", "sea", "cave.svg: <image href=\"../maps/1/sea.svg\">: there is no such drawing")]
    [InlineData("art/maps/maps.json", "1/sky.svg", "1/sea.svg", "maps.json: 1/sea.svg: is not drawn")]
    [InlineData("pictures.json", "\"effects/bat\"", "7", "pictures.json: Images/Bat: needs the name")]
    public void A_wrong_source_is_named_with_its_place_and_reason(string file, string right, string wrong, string message)
    {
        string path = Path.Combine(folder, file), source = File.ReadAllText(path);
        // Without this check a row whose text is no longer in the sources would change nothing and
        // fail in a misleading way.
        Assert.Contains(right, source);
        // Replaces all occurrences, so a row must be written with enough text around it. The comma
        // after "[1, 0]]}}}" picks the idle clip, since the appear clip ends the same way but for
        // a fourth brace.
        File.WriteAllText(path, source.Replace(right, wrong));

        var error = Assert.ThrowsAny<Exception>(() => ArtIndexer.Make(folder, DrawingSource.FindAll(Path.Combine(folder, "art"))));
        // One matching message is enough, because a single change may cause further errors.
        Assert.Contains(AllMessages(error), text => text.Contains(message));
    }

    /// <summary>
    /// Faults may come bundled, even bundles within bundles. They are flattened so that the test
    /// can search them like a single error.
    /// </summary>
    static IEnumerable<string> AllMessages(Exception error) =>
        error is AggregateException many ? many.Flatten().InnerExceptions.Select(inner => inner.Message) : [error.Message];

    /// <summary>
    /// Creates the folders on the way to the file, so the order of the calls in the constructor
    /// does not matter.
    /// </summary>
    void Write(string file, string text)
    {
        string path = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        File.WriteAllText(path, text);
    }
}
