using System.Globalization;
using System.Text;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// A text in its box: broken into lines, made smaller when it does not fit, drawn sharp at every size.
/// Everything is kept until the text or the box changes, and numbers can be set without making a string.
/// </summary>
public sealed class TextBlock(TextStyle style)
{
    /// <summary>In parts of the letter size. Capitals and digits stand exactly in the middle of a line.</summary>
    public const float LineHeight = 1.3f, Baseline = 1.007f;

    const float SmallestPart = 0.5f, SmallestKept = 0.5f, MostMagnified = 2;

    struct Letter
    {
        public int Code;
        public ushort Glyph;
        public float Advance, X;
        public Color? Color;
    }

    struct Line
    {
        public int Start, End;
        public float Width;
    }

    readonly List<Line> lines = [];
    readonly Stack<Color> colors = new();
    char[] chars = [];
    Letter[] letters = [];
    int length, count;
    float part = 1, seenScale, drawnScale;
    TextStyle style = style;

    public TextStyle Style
    {
        get => style;
        set
        {
            if (style == value) return;
            style = value;
            Read();
        }
    }

    public ReadOnlySpan<char> Text => chars.AsSpan(0, length);

    /// <summary>What is read of it: without tags, and with the separators of the language.</summary>
    public string Drawn => string.Concat(letters.Take(count).Select(static letter => char.ConvertFromUtf32(letter.Code)));

    /// <summary>Of the text on a single line (or on the lines that it brings), in points.</summary>
    public Vector2 NaturalSize { get; private set; }

    /// <summary>In points, as they came out in the last box.</summary>
    internal float LetterSize => style.Size * part;

    /// <summary>A word was too long for a line and goes on in the next.</summary>
    internal bool SplitsWord => lines.Zip(lines.Skip(1)).Any(pair => pair.First.End == pair.Second.Start);

    /// <summary>What the letters took of the last box; more than it, when even the smallest were too large.</summary>
    internal Vector2 FittedSize
    {
        get
        {
            float widest = 0;
            foreach (Line line in lines) widest = Math.Max(widest, line.Width);
            return new Vector2(widest, lines.Count * LineHeight) * style.Size * part;
        }
    }

    /// <summary>False when it is the same text as before.</summary>
    public bool Set(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(Text)) return false;
        if (chars.Length < text.Length) chars = new char[Math.Max(16, text.Length * 2)];
        text.CopyTo(chars);
        length = text.Length;
        Read();
        return true;
    }

    /// <summary>The size that it takes within this width on at most so many lines.</summary>
    public Vector2 Measure(float width, int mostLines, float leastSize = 0)
    {
        Fit(new(width, float.PositiveInfinity), mostLines, leastSize);
        return FittedSize;
    }

    /// <summary>Breaks it for a box; letters shrink when the lines are too many or too long.</summary>
    /// <param name="leastSize">Smaller ones grow to it, as far as there is room.</param>
    public void Fit(Vector2 box, int mostLines, float leastSize = 0)
    {
        // A box that was measured from this very text must not make it shrink by a rounding error.
        box += new Vector2(0.01f);
        float largestPart = Math.Max(1, leastSize / style.Size);
        for (part = largestPart; ; part *= 0.95f)
        {
            float size = LetterSize;
            float widest = Break(mostLines == 1 ? float.PositiveInfinity : box.X / size);
            if (part <= SmallestPart || lines.Count <= mostLines && widest * size <= box.X && lines.Count * LineHeight * size <= box.Y) return;
            if (mostLines != 1) continue;
            part = Math.Clamp(Math.Min(box.X / (widest * style.Size), box.Y / (lines.Count * LineHeight * style.Size)), SmallestPart, largestPart);
            return;
        }
    }

    /// <summary>The letter that stands so many lines below another, or above it; the first or last where there is no such line.</summary>
    internal int FindBeside(int letter, int linesDown)
    {
        letter = Math.Clamp(letter, 0, Math.Max(0, count - 1));
        int line = lines.FindLastIndex(each => each.Start <= letter), wanted = line + linesDown;
        if (wanted < 0 || wanted >= lines.Count) return wanted < 0 ? 0 : count;
        (int found, int end) = (lines[wanted].Start, lines[wanted].End);
        float x = letters[letter].X - letters[lines[line].Start].X + letters[found].X;
        while (found < end && letters[found].X + letters[found].Advance / 2 < x) found++;
        return found;
    }

    /// <summary>Draws it where <paramref name="align"/> says in a box of the painter's space.</summary>
    public void Draw(Painter painter, Vector2 corner, Vector2 box, Vector2 align)
    {
        if (count == 0) return;
        // While it is being scaled it keeps its letters; once it rests they are made anew for the exact size.
        float scale = painter.View.Magnification;
        // What grows out of nothing must not keep the letters of its first moment: magnified they are a smear.
        if (scale == seenScale) drawnScale = scale;
        else if (scale > drawnScale * MostMagnified) drawnScale = Math.Max(scale, SmallestKept);
        seenScale = scale;
        if (scale == 0) return;

        float size = LetterSize;
        float top = corner.Y + (box.Y - lines.Count * LineHeight * size) * align.Y;
        if (style.Outline is { } outline) DrawAll(painter, corner.X, top, box.X, align.X, outline);
        DrawAll(painter, corner.X, top, box.X, align.X, null);
    }

    void DrawAll(Painter painter, float left, float top, float width, float align, Color? outline)
    {
        float size = LetterSize;
        var pen = new LetterPen(painter, style.Font, size, drawnScale, isOutline: outline != null);
        for (int i = 0; i < lines.Count; i++)
        {
            Line line = lines[i];
            float start = left + (width - line.Width * size) * align;
            float baseline = top + (i * LineHeight + Baseline) * size;
            for (int k = line.Start; k < line.End; k++)
                pen.Draw(letters[k].Glyph, new(start + (letters[k].X - letters[line.Start].X) * size, baseline), outline ?? letters[k].Color ?? style.Color);
        }
    }

    /// <summary>Turns characters into letters with their distances, at size 1.</summary>
    internal void Read()
    {
        count = 0;
        colors.Clear();
        if (letters.Length < length) letters = new Letter[chars.Length];
        ReadOnlySpan<char> rest = Text;
        float x = 0;
        while (rest.Length > 0)
        {
            if (rest[0] == '<' && Markup.ReadTag(rest, out Color? opened) is > 0 and int tag)
            {
                if (opened is { } color) colors.Push(color);
                else colors.TryPop(out _);
                rest = rest[tag..];
                continue;
            }
            Rune.DecodeFromUtf16(rest, out Rune rune, out int used);
            bool isSwapped = Separators.IsOfNumber(Text, length - rest.Length) && style.HasDecimalComma?.Invoke() == true;
            rest = rest[used..];
            if (rune.Value == '\r') continue;
            Add(!isSwapped ? rune.Value : rune.Value == '.' ? ',' : '.', ref x);
        }
        float widest = Break(float.PositiveInfinity);
        NaturalSize = new Vector2(widest, lines.Count * LineHeight) * style.Size;
    }

    void Add(int code, ref float x)
    {
        Font font = style.Font;
        ushort glyph = code == '\n' ? (ushort)0 : font.GlyphOf(code);
        if (glyph == 0 && code != '\n')
        {
            if (StandIn(code) is not { } known) return;
            glyph = font.GlyphOf(code = known);
        }
        if (count > 0 && code != '\n' && letters[count - 1].Code != '\n')
            x += font.KernBetween(letters[count - 1].Code, letters[count - 1].Glyph, code, glyph);
        float advance = code == '\n' ? 0 : font.AdvanceOf(glyph);
        letters[count++] = new()
        {
            Code = code, Glyph = glyph, X = x, Advance = advance, Color = colors.TryPeek(out Color color) ? color : null,
        };
        x += advance;
    }

    /// <summary>Names and letters come from everywhere. What has no drawing is still seen, unless it was never meant to be.</summary>
    static char? StandIn(int code) => CharUnicodeInfo.GetUnicodeCategory(code) switch
    {
        UnicodeCategory.SpaceSeparator => ' ',
        UnicodeCategory.Control or UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark => null,
        _ => '?',
    };

    /// <summary>Answers the longest line, all at size 1.</summary>
    float Break(float width)
    {
        lines.Clear();
        float widest = 0;
        for (int start = 0; start < count;)
        {
            int end = start, lastSpace = -1;
            while (end < count && letters[end].Code != '\n' && (letters[end].Code == ' ' || EndOf(end) - letters[start].X <= width))
            {
                if (letters[end].Code == ' ') lastSpace = end;
                end++;
            }
            bool isCut = end < count && letters[end].Code != '\n';
            if (isCut && lastSpace > start) end = lastSpace;
            if (end == start && isCut) end++; // not even one letter fits

            int next = end;
            while (end > start && letters[end - 1].Code == ' ') end--;
            while (isCut && next < count && letters[next].Code == ' ') next++;
            if (!isCut) next++;
            float length = end > start ? EndOf(end - 1) - letters[start].X : 0;
            lines.Add(new Line { Start = start, End = end, Width = length });
            widest = Math.Max(widest, length);
            start = next;
        }
        return widest;
    }

    float EndOf(int letter) => letters[letter].X + letters[letter].Advance;
}
