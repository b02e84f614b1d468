using SkiaSharp;

namespace Velduran.ContentBuild;

/// <summary>Draws the picture by which the desktop shows the game: its window, and the program on Windows and on a Mac.</summary>
static class IconStep
{
    const int SideOfWindowIcon = 128;

    public static IEnumerable<Job> Jobs(string sources)
    {
        string source = Path.Combine(sources, "icon.svg");
        string[] inputs = [source, .. Recipe.CodeHere()];
        yield return new("icon.png", inputs, path => File.WriteAllBytes(path, Draw(SideOfWindowIcon)));
        yield return new("icon.ico", inputs, path => File.WriteAllBytes(path, IconFile.ForWindows(Draw)));
        yield return new("icon.icns", inputs, path => File.WriteAllBytes(path, IconFile.ForMac(Draw)));

        byte[] Draw(int side)
        {
            using SKBitmap icon = Brush.Draw(File.ReadAllText(source), side, side);
            using SKData png = icon.Encode(SKEncodedImageFormat.Png, quality: 100);
            return png.ToArray();
        }
    }
}
