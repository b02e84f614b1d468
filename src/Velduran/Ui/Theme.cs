using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Colours, letters and distances of every screen, as `content/art/ui/STYLE.md` describes them.</summary>
static class Theme
{
    static readonly Font extraBold = new(BuiltContent.PathOf("fonts/OpenSans-ExtraBold.ttf"));

    public static readonly Color
        Plum = Hex(0x2a1a2e), Brown = Hex(0x4a2740), Tan = Hex(0x8a6248), Cream = Hex(0xffe9c4),
        Green = Hex(0x2f8a2c), Red = Hex(0xff4e42), Gold = Hex(0xffe15c), Lime = Hex(0xa9e65c), Pale = Hex(0xe4dfec), TabText = Hex(0xd4e2ff),
        Dimmer = Hex(0x1c1028) * 0.62f,
        // Pages for great moments: their edge and their middle.
        Night = Hex(0x23143c), Dusk = Hex(0x6a48b8),
        // Behind the pages of the home screen, from the top down.
        SkyBlue = Hex(0x5b9bff), DeepBlue = Hex(0x1d3a94),
        // Tints of what is pressed, and of what is not open yet.
        Pressed = Hex(0xd8cfe0), Locked = Hex(0x8a7fa0);

    /// <summary>White letters with the dark outline, for anything that is not cream.</summary>
    public static readonly TextStyle
        Title = Outlined(30), Button = Outlined(25), ButtonSmall = Outlined(20), Amount = Outlined(18),
        // On wood and dark trays.
        Warm = Outlined(18) with { Color = Cream };

    /// <summary>Plain letters on cream.</summary>
    public static readonly TextStyle
        RowTitle = Plain(21, Brown), Body = Plain(18, Brown), Note = Plain(17, Tan), Gain = Plain(19, Green);

    /// <summary>From the edge of a page, between rows and cards, within a panel, from an icon to its text.</summary>
    public const float Edge = 12, Gap = 8, Inset = 16, IconGap = 12;

    public static TextStyle Sized(this TextStyle style, float size) => style with { Size = size };

    public static TextStyle In(this TextStyle style, Color color) => style with { Color = color };

    /// <summary>White, and red where the player has too little: then with a light rim, in which red is read on a button of any colour.</summary>
    public static TextStyle AsPrice(this TextStyle style, bool isAffordable) =>
        style with { Color = MyUtils.GetPriceColor(isAffordable), Outline = isAffordable ? Plum : Color.White };

    /// <summary>For what players typed: a "1.5" in it is no number, and an "a/b" no name of a text.</summary>
    public static TextStyle AsTyped(this TextStyle style) => style with { HasDecimalComma = null, Translate = null };

    /// <summary>Texts are given as they are, or by their name in `content/text`: "Settings/title".</summary>
    static string Translate(string text) => text.Contains('/') ? LanguageUtils.GetLocalizeShort(text, category: "") : text;

    static TextStyle Outlined(float size) => Plain(size, Color.White) with { Outline = Plum };

    static TextStyle Plain(float size, Color color) => new(extraBold, size, color) { Translate = Translate, HasDecimalComma = LanguageUtils.HasDecimalComma };

    static Color Hex(int value) => new(value >> 16, value >> 8 & 255, value & 255);
}

/// <summary>
/// Colours of buttons and bars by meaning: green claims and confirms, blue goes and opens, yellow is the one main offer
/// of a page, orange fights and upgrades, purple is rare, red closes and deletes, sand is the quiet second choice: cancel, later,
/// take off. Gray is only what cannot be used yet.
/// </summary>
enum Style { Green, Blue, Yellow, Orange, Purple, Red, Sand, Gray }
