using static System.Buffers.Binary.BinaryPrimitives;
using static StbTrueTypeSharp.StbTrueType;

namespace Velduran.Engine;

/// <summary>A typeface: how much room its letters take, in parts of the letter size, and how they look at any size.</summary>
public sealed unsafe class Font
{
    const int Ascii = 128;

    static ReadOnlySpan<byte> TrueType => [0, 1, 0, 0];

    static int fonts;

    readonly stbtt_fontinfo info;
    readonly float em;
    readonly float[] advances;
    readonly float[] kerns = new float[Ascii * Ascii];
    readonly ushort[] asciiGlyphs = new ushort[Ascii];

    public Font(string path)
    {
        byte[] file = File.ReadAllBytes(path);
        // The reader trusts the file and would end the program without a word.
        if (!IsWhole(file)) throw new InvalidDataException($"{path} is not a whole TrueType font.");
        info = CreateFont(file, 0) ?? throw new InvalidDataException($"{path} holds no letters.");
        em = stbtt_ScaleForMappingEmToPixels(info, 1);
        advances = new float[info.numGlyphs];
        for (int glyph = 0; glyph < advances.Length; glyph++)
        {
            int advance, bearing;
            stbtt_GetGlyphHMetrics(info, glyph, &advance, &bearing);
            advances[glyph] = advance * em;
        }
        for (int code = 0; code < Ascii; code++) asciiGlyphs[code] = (ushort)stbtt_FindGlyphIndex(info, code);
        Array.Fill(kerns, float.NaN);
    }

    /// <summary>Tells the glyphs of several fonts apart.</summary>
    internal int Id { get; } = Interlocked.Increment(ref fonts);

    /// <summary>Whether it has a drawing for this character.</summary>
    public bool Knows(int code) => GlyphOf(code) != 0;

    /// <summary>0 is the sign for everything that the font does not know.</summary>
    internal ushort GlyphOf(int code) => code < Ascii ? asciiGlyphs[code] : (ushort)stbtt_FindGlyphIndex(info, code);

    internal float AdvanceOf(ushort glyph) => advances[glyph];

    /// <summary>How much closer (or further) two neighbours stand than their widths say.</summary>
    internal float KernBetween(int code, ushort glyph, int nextCode, ushort nextGlyph)
    {
        if (code >= Ascii || nextCode >= Ascii) return stbtt_GetGlyphKernAdvance(info, glyph, nextGlyph) * em;
        ref float known = ref kerns[code * Ascii + nextCode];
        if (float.IsNaN(known)) known = stbtt_GetGlyphKernAdvance(info, glyph, nextGlyph) * em;
        return known;
    }

    /// <summary>How much each pixel is covered, 0 to 255, in a box with room of <paramref name="border"/> pixels around.</summary>
    internal GlyphShape Draw(ushort glyph, float pixels, float shiftX, int border)
    {
        float scale = em * pixels;
        int left, top, right, bottom;
        stbtt_GetGlyphBitmapBoxSubpixel(info, glyph, scale, scale, shiftX, 0, &left, &top, &right, &bottom);
        if (right <= left || bottom <= top) return default;

        int width = right - left + 2 * border, height = bottom - top + 2 * border;
        var covered = new byte[width * height];
        fixed (byte* start = &covered[border * width + border])
            stbtt_MakeGlyphBitmapSubpixel(info, start, right - left, bottom - top, width, scale, scale, shiftX, 0, glyph);
        return new(left - border, top - border, width, height, covered);
    }

    /// <summary>The file begins with a list of its tables: where each lies and how long it is.</summary>
    static bool IsWhole(ReadOnlySpan<byte> file)
    {
        const int Head = 12, Entry = 16;
        if (file.Length < Head || !file.StartsWith(TrueType)) return false;
        int end = Head + Entry * ReadUInt16BigEndian(file[4..]);
        if (end > file.Length) return false;
        for (int at = Head; at < end; at += Entry)
            if ((long)ReadUInt32BigEndian(file[(at + 8)..]) + ReadUInt32BigEndian(file[(at + 12)..]) > file.Length) return false;
        return true;
    }
}

/// <param name="Left">From the start of the letter.</param>
/// <param name="Top">From the baseline, down.</param>
readonly record struct GlyphShape(int Left, int Top, int Width, int Height, byte[] Covered)
{
    public bool IsEmpty => Covered == null;
}
