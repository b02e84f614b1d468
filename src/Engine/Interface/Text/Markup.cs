/*
 * Recognises colour tags for TextBlock.Read, which calls ReadTag at each '<' and skips as many
 * characters as it answers. A length with a colour opens a tag, a length without one closes it,
 * and 0 leaves the '<' to be drawn. ReadColor and ReadHex answer null for what they don't know, so
 * a misspelt tag stays visible as text.
 */
using System.Globalization;
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Colours within a text: <c>&lt;color=lime&gt;+5&lt;/color&gt;</c> or <c>&lt;color=#ffce1f&gt;</c>, also nested.</summary>
static class Markup
{
    const string Opening = "<color=", Closing = "</color>";

    static readonly (string, Color)[] named =
    [
        ("white", Color.White), ("black", Color.Black), ("red", new(255, 78, 66)), ("lime", new(150, 240, 60)),
        ("green", new(47, 143, 47)), ("yellow", new(255, 225, 92)), ("orange", new(255, 160, 60)), ("blue", new(91, 155, 255)),
        ("cyan", new(79, 230, 228)), ("purple", new(196, 139, 255)), ("grey", new(160, 160, 170)), ("gray", new(160, 160, 170)),
    ];

    /// <summary>The length of the tag at the start of a text, or 0: then it is text like any other.</summary>
    public static int ReadTag(ReadOnlySpan<char> text, out Color? opened)
    {
        opened = null;
        if (text.StartsWith(Closing, StringComparison.OrdinalIgnoreCase)) return Closing.Length;
        if (!text.StartsWith(Opening, StringComparison.OrdinalIgnoreCase)) return 0;
        // The opening holds no '>', so a found end never lies before the name.
        int end = text.IndexOf('>');
        if (end < 0) return 0;
        // Quotes and spaces around the name are dropped, so "red" in quotes works too.
        opened = ReadColor(text[Opening.Length..end].Trim("'\" "));
        return opened == null ? 0 : end + 1;
    }

    static Color? ReadColor(ReadOnlySpan<char> name)
    {
        if (name.StartsWith("#")) return ReadHex(name[1..]);
        foreach (var (known, color) in named)
            if (name.Equals(known, StringComparison.OrdinalIgnoreCase)) return color;
        return null;
    }

    /// <summary>Three or six digits, or eight with the opacity last.</summary>
    static Color? ReadHex(ReadOnlySpan<char> digits)
    {
        // Signs, spaces, an empty text and values beyond 32 bits fail here.
        if (!uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint value)) return null;
        // The count of digits decides, not the value, so leading zeros count. A single digit times
        // 17 doubles itself: #8cf becomes 136, 204, 255. With eight, the opacity scales all four
        // channels: #ff000080 gives about half red at half opacity.
        return digits.Length switch
        {
            3 => new Color((int)(value >> 8) * 17, (int)(value >> 4 & 15) * 17, (int)(value & 15) * 17),
            6 => new Color((int)(value >> 16), (int)(value >> 8 & 255), (int)(value & 255)),
            8 => new Color((int)(value >> 24), (int)(value >> 16 & 255), (int)(value >> 8 & 255)) * ((value & 255) / 255f),
            _ => null,
        };
    }
}
