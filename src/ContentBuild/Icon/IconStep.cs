using SkiaSharp;

namespace Velduran.ContentBuild;

/// <summary>Draws the picture by which the desktop shows the game's window.</summary>
static class IconStep
{
    const int Side = 128;

    public static IEnumerable<Job> Jobs(string sources)
    {
        string source = Path.Combine(sources, "icon.svg");
        yield return new("icon.png", [source, .. Recipe.CodeHere()], path =>
        {
            using SKBitmap icon = Brush.Draw(File.ReadAllText(source), Side, Side);
            using FileStream file = File.Create(path);
            icon.Encode(file, SKEncodedImageFormat.Png, quality: 100);
        });
    }
}
