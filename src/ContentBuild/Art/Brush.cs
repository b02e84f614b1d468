/*
 * Draw renders SVG text into a bitmap, and Bounds finds what is visible in it. Bounds reads each
 * pixel as one uint, so it needs four bytes per pixel, as Draw makes them.
 */
using SkiaSharp;
using Svg.Skia;

namespace Velduran.ContentBuild;

/// <summary>Draws SVG text at a given size in pixels.</summary>
static class Brush
{
    /// <summary>Premultiplied red, green, blue, alpha.</summary>
    public static SKBitmap Draw(string svg, int width, int height)
    {
        using var source = new SKSvg();
        SKPicture picture = source.FromSvg(svg) ?? throw new InvalidDataException("The drawing cannot be read.");
        var bitmap = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        // Width and height scale separately, so another aspect ratio stretches the drawing.
        canvas.Scale(width / picture.CullRect.Width, height / picture.CullRect.Height);
        canvas.DrawPicture(picture);
        return bitmap;
    }

    /// <summary>The smallest rectangle with everything visible; empty when nothing is.</summary>
    public static SKRectI Bounds(SKBitmap bitmap)
    {
        ReadOnlySpan<uint> pixels = System.Runtime.InteropServices.MemoryMarshal.Cast<byte, uint>(bitmap.GetPixelSpan());
        // Starts inside out, so the first visible row sets every side. Right and bottom are
        // exclusive: one pixel at (3, 5) gives 3, 5, 4, 6. With nothing visible, the width stays
        // negative.
        var bounds = new SKRectI(bitmap.Width, bitmap.Height, 0, 0);
        for (int y = 0; y < bitmap.Height; y++)
        {
            ReadOnlySpan<uint> row = pixels.Slice(y * bitmap.Width, bitmap.Width);
            int first = row.IndexOfAnyExcept(0u);
            if (first < 0) continue;
            bounds = new(Math.Min(bounds.Left, first), Math.Min(bounds.Top, y), Math.Max(bounds.Right, row.LastIndexOfAnyExcept(0u) + 1), y + 1);
        }
        return bounds.Width > 0 ? bounds : SKRectI.Empty;
    }
}
