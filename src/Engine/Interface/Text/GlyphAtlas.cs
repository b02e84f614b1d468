using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>Where a letter lies on a page, and where it stands: pixels from its start on the baseline.</summary>
readonly record struct Glyph(Texture2D? Page, Vector4 Part, Vector2 Corner, Vector2 Size);

/// <summary>Pictures of letters at exactly the size at which they are seen, made when first needed.</summary>
sealed class GlyphAtlas(GraphicsDevice device) : IDisposable
{
    /// <summary>Letters stand at quarters of a pixel, so that their distances look even.</summary>
    public const int Shifts = 4;

    const int PageSize = 1024, MostPages = 6;

    readonly List<Texture2D> pages = [];
    readonly Dictionary<ulong, Glyph> glyphs = [];
    Color[] pixels = new Color[4096];
    int x, y, rowHeight;

    /// <summary>Between two frames: sizes that nobody uses any more (the window was resized) make room.</summary>
    public void Tidy()
    {
        if (pages.Count > MostPages) Dispose();
    }

    public Glyph Find(Font font, ushort letter, float size, int shift, bool isOutline)
    {
        ulong key = (ulong)font.Id << 40 | (ulong)letter << 24 | (ulong)(size * 4) << 8 | (ulong)shift << 1 | (isOutline ? 1u : 0u);
        if (!glyphs.TryGetValue(key, out Glyph glyph))
            glyphs[key] = glyph = Make(font, letter, size, shift, isOutline);
        return glyph;
    }

    public void Dispose()
    {
        foreach (Texture2D page in pages) page.Dispose();
        pages.Clear();
        glyphs.Clear();
        (x, y, rowHeight) = (0, 0, 0);
    }

    Glyph Make(Font font, ushort letter, float size, int shift, bool isOutline)
    {
        int border = isOutline ? GlyphOutline.BorderFor(size) : 1;
        GlyphShape shape = font.Draw(letter, size, (float)shift / Shifts, border);
        if (shape.IsEmpty) return default;
        if (isOutline) shape = GlyphOutline.Around(shape, size);

        Rectangle place = FindPlace(shape.Width, shape.Height);
        int count = shape.Width * shape.Height;
        if (pixels.Length < count) pixels = new Color[count * 2];
        for (int i = 0; i < count; i++)
        {
            byte covered = shape.Covered[i];
            pixels[i] = new Color(covered, covered, covered, covered);
        }
        pages[^1].SetData(0, place, pixels, 0, count);
        Vector4 part = new Vector4(place.Left, place.Top, place.Right, place.Bottom) / PageSize;
        return new(pages[^1], part, new(shape.Left, shape.Top), new(shape.Width, shape.Height));
    }

    Rectangle FindPlace(int width, int height)
    {
        if (x + width > PageSize) (x, y, rowHeight) = (0, y + rowHeight, 0);
        if (pages.Count == 0 || y + height > PageSize)
        {
            pages.Add(new Texture2D(device, PageSize, PageSize));
            (x, y, rowHeight) = (0, 0, 0);
        }
        var place = new Rectangle(x, y, width, height);
        x += width;
        rowHeight = Math.Max(rowHeight, height);
        return place;
    }
}
