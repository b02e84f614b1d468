using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>How each rarity looks, from 0 (Common) to 7 (SSS).</summary>
static class Rarity
{
    static readonly (string Name, string Plate, Color Color)[] looks =
    [
        ("Common", "silver", new(205, 214, 232)), ("UnCommon", "green", new(169, 230, 92)), ("Rare", "blue", new(116, 189, 255)),
        ("Epic", "purple", new(196, 139, 255)), ("Legendary", "yellow", new(255, 225, 92)), ("Mythic", "emerald", new(79, 228, 198)),
        ("Exotic", "red", new(255, 133, 96)), ("SSS", "red", new(255, 160, 90)),
    ];

    /// <summary>Behind an item.</summary>
    public static string Plate(int rarity) => "ui/itembox_" + Look(rarity).Plate;

    /// <summary>Around a hero or a reward.</summary>
    public static string Frame(int rarity) => "ui/frame_" + Look(rarity).Name;

    /// <summary>The letter over a corner: the first of the rarity's name, of which Portuguese begins one with another ("Incomum").</summary>
    public static string Letter(int rarity) =>
        "ui/rarity_" + Look(rarity).Name + (rarity == (int)ItemRarity.UnCommon && GamePlayerPrefs.GetLocalize() == "pt" ? "_pt" : "");

    public static Color Color(int rarity) => Look(rarity).Color;

    static (string Name, string Plate, Color Color) Look(int rarity) => looks[Math.Clamp(rarity, 0, looks.Length - 1)];
}
