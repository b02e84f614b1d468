/*
 * Draws single letters for TextBlock, which makes a pen for each pass and calls Draw once a
 * letter. The constructor settles the picture size and whether the view only moves and scales by
 * exactly drawnScale. If so, DrawSharp writes corners in final pixels; otherwise DrawTurned hands
 * the painter a quad in its own units.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>Puts letters of one size into the space of a painter: on whole pixels where nothing turns or grows.</summary>
readonly struct LetterPen
{
    readonly Painter painter;
    readonly Font font;
    readonly float pixels, drawnScale;
    readonly bool isOutline, isUpright;
    readonly Affine view;

    public LetterPen(Painter painter, Font font, float size, float drawnScale, bool isOutline)
    {
        (this.painter, this.font, this.drawnScale, this.isOutline, view) = (painter, font, drawnScale, isOutline, painter.View);
        // Quarters keep the number of different sizes small; the eye does not see them.
        pixels = Math.Max(1, MathF.Round(size * drawnScale * 4) / 4);
        // Exact equality matters: while a text is being scaled, drawnScale can lag behind the
        // view, and its letters then have to be stretched.
        isUpright = view is { B: 0, C: 0 } && view.A == drawnScale && view.D == drawnScale;
    }

    public void Draw(ushort letter, Vector2 place, Color color)
    {
        if (isUpright) DrawSharp(letter, view.Apply(place), color);
        else DrawTurned(letter, place, color);
    }

    void DrawSharp(ushort letter, Vector2 pixel, Color color)
    {
        // At 10.3 this gives 41 quarters: shift 1, whole pixel 10. The mask also holds left of
        // zero: -1 quarter gives shift 3 and pixel -1.
        int quarters = (int)MathF.Round(pixel.X * GlyphAtlas.Shifts);
        int shift = quarters & GlyphAtlas.Shifts - 1;
        Glyph glyph = painter.Glyphs.Find(font, letter, pixels, shift, isOutline);
        // Letters without a picture, such as a space, have no page.
        if (glyph.Page == null) return;
        float left = (quarters - shift) / GlyphAtlas.Shifts + glyph.Corner.X, top = MathF.Round(pixel.Y) + glyph.Corner.Y;
        float right = left + glyph.Size.X, bottom = top + glyph.Size.Y;
        Vector4 part = glyph.Part;
        color = Painter.Multiply(color, painter.Tint);
        Span<VertexPositionColorTexture> quad = painter.Next(glyph.Page);
        quad[0] = new(new(left, top, 0), color, new(part.X, part.Y));
        quad[1] = new(new(right, top, 0), color, new(part.Z, part.Y));
        quad[2] = new(new(left, bottom, 0), color, new(part.X, part.W));
        quad[3] = new(new(right, bottom, 0), color, new(part.Z, part.W));
    }

    void DrawTurned(ushort letter, Vector2 place, Color color)
    {
        // Corner and size are in pixels of the drawn picture; dividing by drawnScale turns them
        // back into the units of place.
        Glyph glyph = painter.Glyphs.Find(font, letter, pixels, 0, isOutline);
        if (glyph.Page != null)
            painter.Quad(glyph.Page, glyph.Part, place + glyph.Corner / drawnScale, glyph.Size / drawnScale, Affine.Identity, color);
    }
}
