/*
 * Renders the pictures and figure parts that belong to one atlas page, packs them and builds the
 * page with its smaller levels. Paint draws the sources in parallel into slots by index, then
 * places the sprites one after another: Packer gives the corners, Copy writes pixels and padding,
 * and a dictionary keeps where each sprite went. From that come the tables by drawing name, with
 * places as fractions of the page. Parts are cut down to what is seen, and their Corner remembers
 * where they sat in the drawing.
 */
using System.Runtime.InteropServices;
using Microsoft.Xna.Framework;
using SkiaSharp;
using Velduran.Engine;

namespace Velduran.ContentBuild;

/// <summary>Draws everything that belongs on one atlas page and packs it.</summary>
static class PagePainter
{
    /// <summary>Free pixels around each sprite, so that no neighbour shines through at half and quarter size.</summary>
    const int Padding = 4;

    /// <summary>Clear pixels that a part keeps around itself: they smooth its edges when it turns.</summary>
    const int ClearEdge = 2;

    /// <summary>Points around a drawing in which a part may still stick out.</summary>
    const int Overhang = 40;

    /// <param name="Pixels">What is seen, without padding.</param>
    /// <param name="Corner">Its upper left corner in the drawing.</param>
    /// <param name="Repeats">The left edge continues the right one, as in the layers of a map.</param>
    sealed record Sprite(SKBitmap Pixels, Vector2 Corner, float Density, bool Repeats)
    {
        /// <summary>
        /// Stands for a part with nothing to show; it takes no room on the page but keeps its
        /// position in the figure's array.
        /// </summary>
        public static readonly Sprite None = new(new SKBitmap(), default, 1, false);

        public bool IsEmpty => Pixels.Width == 0;
    }

    public static ArtPageFile Paint(string page, IReadOnlyList<DrawingSource> sources)
    {
        var pictures = new Sprite?[sources.Count];
        var figures = new Sprite[]?[sources.Count];
        // Each round writes only to its own index, so no lock is needed and the order of sources
        // is kept. Errors come out wrapped in an AggregateException, which Build.Run takes apart.
        Parallel.For(0, sources.Count, i =>
        {
            Drawing drawing = Drawing.Read(sources[i]);
            ArtPages.Place picture = ArtPages.OfPicture(sources[i]);
            if (picture.Page == page) pictures[i] = DrawWhole(drawing, picture.Density);
            if (ArtPages.OfParts(sources[i]) is { } parts && parts.Page == page && drawing.Parts() is { Length: > 0 } groups)
                figures[i] = [.. groups.Select(part => DrawPart(drawing, part, parts.Density))];
        });

        // Empty parts must go: None can occur many times, and the same key twice would make
        // places.Add throw.
        Sprite[] sprites = [.. pictures.OfType<Sprite>(), .. figures.OfType<Sprite[]>().SelectMany(parts => parts).Where(part => !part.IsEmpty)];
        var (size, corners) = Packer.Pack([.. sprites.Select(BoxOf)])
            ?? throw new ContentError(page, "", "its drawings do not fit on one page: split it or draw them smaller");

        var pixels = new byte[size.Width * size.Height * 4];
        var places = new Dictionary<Sprite, Vector4>();
        for (int i = 0; i < sprites.Length; i++)
        {
            // A packed box includes the padding, so the sprite itself starts that much further in.
            var (x, y) = (corners[i].X + Padding, corners[i].Y + Padding);
            Copy(sprites[i], MemoryMarshal.Cast<byte, uint>(pixels.AsSpan()), size.Width, x, y);
            // Pixels become fractions of the page: from x 4 to 124 on a page 256 wide is about
            // 0.016 to 0.484.
            places.Add(sprites[i], new Vector4(x, y, x + sprites[i].Pixels.Width, y + sprites[i].Pixels.Height)
                / new Vector4(size.Width, size.Height, size.Width, size.Height));
        }
        return new()
        {
            Width = size.Width, Height = size.Height, Pixels = Shrink(pixels, size.Width, size.Height),
            Pictures = Enumerable.Range(0, sources.Count).Where(i => pictures[i] != null)
                .ToDictionary(i => sources[i].Name, i => places[pictures[i]!]),
            Figures = Enumerable.Range(0, sources.Count).Where(i => figures[i] != null)
                .ToDictionary(i => sources[i].Name, i => figures[i]!.Select(part => PlaceOf(part, places)).ToArray()),
        };
    }

    static Sprite DrawWhole(Drawing drawing, float density)
    {
        int width = (int)MathF.Round(drawing.Size.X * density), height = (int)MathF.Round(drawing.Size.Y * density);
        // True for "maps/forest" but not for "maps/forest/props", whose pictures stand alone.
        bool repeats = drawing.Source.Folder.StartsWith("maps/") && !drawing.Source.Folder.EndsWith("/props");
        return new(Draw(drawing, drawing.Text(), width, height), Vector2.Zero, density, repeats);
    }

    static Sprite DrawPart(Drawing drawing, System.Xml.Linq.XElement part, float density)
    {
        if (!part.HasElements || drawing.Hides(part)) return Sprite.None;
        // Density is pixels per point: 200 points with 40 of overhang on both sides are 280, which
        // at density 0.5 makes 140 pixels.
        Vector2 seen = (drawing.Size + new Vector2(2 * Overhang)) * density;
        using SKBitmap whole = Draw(drawing, drawing.Text(part, Overhang), (int)MathF.Round(seen.X), (int)MathF.Round(seen.Y));
        SKRectI bounds = Brush.Bounds(whole);
        if (bounds.IsEmpty) return Sprite.None;
        bounds.Inflate(ClearEdge, ClearEdge);
        // Growing the bounds may push them past the bitmap, and a subset has to lie inside it.
        bounds.Intersect(whole.Info.Rect);
        using var cut = new SKBitmap();
        // The subset shares its pixels with the whole, which is disposed on return. The copy below
        // owns its pixels and has rows without gaps, as Copy expects.
        whole.ExtractSubset(cut, bounds);
        return new(cut.Copy(), new Vector2(bounds.Left, bounds.Top) / density - new Vector2(Overhang), density, false);
    }

    static SKBitmap Draw(Drawing drawing, string svg, int width, int height)
    {
        try { return Brush.Draw(svg, width, height); }
        catch (Exception error) { throw drawing.Error("", error.Message); }
    }

    /// <summary>
    /// Gives the size in points again, so it does not depend on the density; an empty part gets the
    /// default value.
    /// </summary>
    static PartSprite PlaceOf(Sprite part, Dictionary<Sprite, Vector4> places) =>
        part.IsEmpty ? default : new(places[part], part.Corner, new Vector2(part.Pixels.Width, part.Pixels.Height) / part.Density);

    static Packer.Box BoxOf(Sprite sprite) => new(RoundUp(sprite.Pixels.Width), RoundUp(sprite.Pixels.Height));

    /// <summary>
    /// Adds padding on both sides and rounds up to a multiple of 4: 10 becomes 20. Packer looks at
    /// its skyline only at every fourth pixel, so box widths must keep to that grid.
    /// </summary>
    static int RoundUp(int side) => (side + 2 * Padding + 3) / 4 * 4;

    /// <summary>The padding continues the edges, so that they stay solid when the picture is scaled.</summary>
    static void Copy(Sprite sprite, Span<uint> page, int pageWidth, int left, int top)
    {
        var (width, height) = (sprite.Pixels.Width, sprite.Pixels.Height);
        ReadOnlySpan<uint> source = MemoryMarshal.Cast<byte, uint>(sprite.Pixels.GetPixelSpan());
        for (int y = -Padding; y < height + Padding; y++)
        {
            // Rows above and below the sprite are clamped to its first and last row, which fills
            // the padding there.
            ReadOnlySpan<uint> from = source.Slice(Math.Clamp(y, 0, height - 1) * width, width);
            Span<uint> to = page.Slice((top + y) * pageWidth + left - Padding, width + 2 * Padding);
            from.CopyTo(to[Padding..]);
            for (int x = 0; x < Padding; x++)
            {
                // With a width of 100, a repeating sprite takes columns 96 to 99 for its left
                // padding and 0 to 3 for its right one; others repeat their outermost pixel.
                to[x] = sprite.Repeats ? from[width - Padding + x] : from[0];
                to[Padding + width + x] = sprite.Repeats ? from[x] : from[^1];
            }
        }
    }

    static byte[][] Shrink(byte[] pixels, int width, int height)
    {
        var levels = new byte[ArtPageFile.Levels][];
        levels[0] = pixels;
        // Width and height are those of the level being read, so they are halved only after the
        // call.
        for (int level = 1; level < levels.Length; level++, width /= 2, height /= 2)
            levels[level] = Half(levels[level - 1], width, height);
        return levels;
    }

    /// <summary>Each new pixel is the mean of four. Colours are premultiplied, so clear ones do not darken the edges.</summary>
    static byte[] Half(byte[] pixels, int width, int height)
    {
        // Half of each side at four bytes a pixel comes to width * height bytes: 8 by 8 pixels
        // need 256, the result 64.
        var half = new byte[width * height];
        int row = width * 4;
        // Steps over two rows and two pixels at a time, so both sides must be even. The 2 added to
        // the sum rounds to nearest: 10, 11, 11 and 11 give 11, not 10.
        for (int y = 0, to = 0; y < height; y += 2)
            for (int from = y * row; from < (y + 1) * row; from += 8)
                for (int channel = from; channel < from + 4; channel++)
                    half[to++] = (byte)((pixels[channel] + pixels[channel + 4] + pixels[channel + row] + pixels[channel + row + 4] + 2) / 4);
        return half;
    }
}
