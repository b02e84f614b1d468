/*
 * Paints small drawings onto a page and checks the pixels that come out. One test puts a figure
 * together again from its separate parts and compares it with the whole picture on the same page,
 * after the page has been written to disk and read back. The other looks at the pixels just
 * outside a land drawing. The helpers turn a page into a bitmap and the stored fractions into
 * pixel rectangles.
 */
using SkiaSharp;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class PagePainterTests : IDisposable
{
    /// <summary>
    /// Holds what could go wrong when parts are painted apart: a gradient, a half-clear body, an
    /// outline, and a hat that overlaps the body. The fire has a pivot but nothing to paint.
    /// </summary>
    const string Figure = """
        <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 60 50" data-origin="30 45">
          <defs><linearGradient id="g"><stop offset="0" stop-color="#ff0000"/><stop offset="1" stop-color="#0000ff"/></linearGradient></defs>
          <g id="body" data-parent="root" data-pivot="30 40"><circle cx="30" cy="28" r="15" fill="url(#g)" opacity="0.8"/></g>
          <g id="hat" data-parent="body" data-pivot="30 14"><path d="M12 16 L30 2 L48 16 Z" fill="#22aa44" stroke="#000000" stroke-width="2"/></g>
          <g id="fire" data-parent="body" data-pivot="50 28"/>
        </svg>
        """;

    readonly string folder = Directory.CreateTempSubdirectory("page").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void The_parts_put_back_in_place_make_the_whole_picture()
    {
        ArtPageFile page = WrittenAndRead(PagePainter.Paint("effects", [Source("effects/imp", Figure)]));
        using SKBitmap sheet = BitmapOf(page), rebuilt = Empty(60, 50), whole = Empty(60, 50);
        // Parts are drawn in their stored order, so later ones cover earlier ones as in the
        // drawing. Those without a size, like the fire, have no pixels to copy and are left out.
        using (var canvas = new SKCanvas(rebuilt))
            foreach (PartSprite part in page.Figures["effects/imp"].Where(part => part.Size.X > 0))
                Draw(canvas, sheet, part.Part, part.Corner.X, part.Corner.Y);
        using (var canvas = new SKCanvas(whole)) Draw(canvas, sheet, page.Pictures["effects/imp"], 0, 0);

        Assert.Equal(0, page.Figures["effects/imp"][2].Size.X);
        // Blending the parts one by one rounds differently from painting them together, so a byte
        // may differ by up to 3.
        for (int i = 0; i < whole.Bytes.Length; i++)
            Assert.True(Math.Abs(whole.Bytes[i] - rebuilt.Bytes[i]) <= 3, $"byte {i} is {rebuilt.Bytes[i]}, not {whole.Bytes[i]}");
    }

    [Fact]
    public void The_land_continues_beyond_its_edges_with_its_other_side()
    {
        const string land = """
            <svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 100 20">
              <path d="M0 0 H50 V20 H0 Z" fill="#ff0000"/><path d="M50 0 H100 V20 H50 Z" fill="#0000ff"/>
            </svg>
            """;
        ArtPageFile page = PagePainter.Paint("maps/1", [Source("maps/1/near", land)]);
        using SKBitmap sheet = BitmapOf(page);
        SKRectI place = PixelsOf(sheet, page.Pictures["maps/1/near"]);
        // The left half is red and the right half blue. The pixel before the left edge must
        // therefore be blue, taken from the far side, and in the next line the one after the right
        // edge must be red. Right itself lies just outside the rectangle, so Right - 1 is the last
        // column of the drawing.
        Assert.Equal((SKColors.Blue, SKColors.Red), (sheet.GetPixel(place.Left - 1, place.Top), sheet.GetPixel(place.Left, place.Top)));
        Assert.Equal((SKColors.Blue, SKColors.Red), (sheet.GetPixel(place.Right - 1, place.Top), sheet.GetPixel(place.Right, place.Top)));
    }

    DrawingSource Source(string name, string svg)
    {
        // The same file is overwritten by each call, so one source has to be painted before the
        // next is made.
        string file = Path.Combine(folder, "drawing.svg");
        File.WriteAllText(file, svg);
        return new(name, file, null);
    }

    ArtPageFile WrittenAndRead(ArtPageFile page)
    {
        string file = Path.Combine(folder, "a.page");
        page.Write(file);
        ArtPageFile read = ArtPageFile.Read(file);
        // The buffer that was read may be longer than its content, so it is cut to the size of its
        // level before the comparison.
        Assert.Equal(page.Pixels[2], read.Pixels[2][..read.SizeOf(2)]);
        return read;
    }

    /// <summary>
    /// Colour order and premultiplied alpha have to fit the bytes of the page, because BitmapOf
    /// copies them in without converting.
    /// </summary>
    static SKBitmap Empty(int width, int height) => new(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);

    static SKBitmap BitmapOf(ArtPageFile page)
    {
        SKBitmap sheet = Empty(page.Width, page.Height);
        page.Pixels[0].AsSpan(0, page.SizeOf(0)).CopyTo(sheet.GetPixelSpan());
        return sheet;
    }

    /// <summary>
    /// X and Y are the left and top edge, Z and W the right and bottom one, as fractions of the
    /// sheet. On a sheet 1024 wide, 0.25 gives column 256. Rounding takes away the small error of
    /// the fractions.
    /// </summary>
    static SKRectI PixelsOf(SKBitmap sheet, Microsoft.Xna.Framework.Vector4 part) => SKRectI.Round(
        new(part.X * sheet.Width, part.Y * sheet.Height, part.Z * sheet.Width, part.W * sheet.Height));

    static void Draw(SKCanvas canvas, SKBitmap sheet, Microsoft.Xna.Framework.Vector4 part, float x, float y)
    {
        SKRectI place = PixelsOf(sheet, part);
        using SKImage image = SKImage.FromBitmap(sheet);
        // The target has the size of the source, so pixels are copied one to one and no scaling
        // blurs the comparison.
        canvas.DrawImage(image, place, SKRect.Create(x, y, place.Width, place.Height), SKSamplingOptions.Default);
    }
}
