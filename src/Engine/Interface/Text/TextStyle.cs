using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>How letters look: <c>Theme.Title with { Size = 34 }</c>.</summary>
/// <param name="Size">Letter size in points.</param>
/// <param name="Outline">Colour of the shape behind the letters; none without.</param>
public sealed record TextStyle(Font Font, float Size, Color Color, Color? Outline = null)
{
    /// <summary>Labels may be given the name of a text instead of the text; this turns one into the other.</summary>
    public Func<string, string>? Translate { get; init; }

    /// <summary>While it says so, numbers that are given as "1,234.5" are drawn as "1.234,5".</summary>
    public Func<bool>? HasDecimalComma { get; init; }
}
