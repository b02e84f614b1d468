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

    /// <summary>Letters that the page has not got yet: side by side, at the end of its last row.</summary>
    readonly List<GlyphShape> waiting = [];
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

    /// <summary>New letters come to this page.</summary>
    public bool IsFilling(Texture2D? page) => pages.Count > 0 && pages[^1] == page;

    /// <summary>Before a page is drawn from. Every upload waits for the graphics card, so the new letters of a text go in one.</summary>
    public void Upload()
    {
        if (waiting.Count == 0) return;
        int width = waiting.Sum(static shape => shape.Width), height = waiting.Max(static shape => shape.Height), left = 0;
        if (pixels.Length < width * height) pixels = new Color[width * height * 2];
        Array.Clear(pixels, 0, width * height);
        foreach (GlyphShape shape in waiting)
        {
            for (int i = 0; i < shape.Width * shape.Height; i++)
            {
                byte covered = shape.Covered[i];
                pixels[i / shape.Width * width + left + i % shape.Width] = new Color(covered, covered, covered, covered);
            }
            left += shape.Width;
        }
        pages[^1].SetData(0, new Rectangle(x - width, y, width, height), pixels, 0, width * height);
        waiting.Clear();
    }

    public void Dispose()
    {
        foreach (Texture2D page in pages) page.Dispose();
        pages.Clear();
        glyphs.Clear();
        waiting.Clear();
        (x, y, rowHeight) = (0, 0, 0);
    }

    Glyph Make(Font font, ushort letter, float size, int shift, bool isOutline)
    {
        int border = isOutline ? GlyphOutline.BorderFor(size) : 1;
        GlyphShape shape = font.Draw(letter, size, (float)shift / Shifts, border);
        if (shape.IsEmpty) return default;
        if (isOutline) shape = GlyphOutline.Around(shape, size);

        Rectangle place = FindPlace(shape.Width, shape.Height);
        waiting.Add(shape);
        Vector4 part = new Vector4(place.Left, place.Top, place.Right, place.Bottom) / PageSize;
        return new(pages[^1], part, new(shape.Left, shape.Top), new(shape.Width, shape.Height));
    }

    Rectangle FindPlace(int width, int height)
    {
        if (x + width > PageSize || y + height > PageSize) Upload();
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
