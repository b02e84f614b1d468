/*
 * Turns a rarity or a gear type into the colour and the short texts that stand for it. A rarity's
 * number is the index into one table of colours and texts; a number outside it gets a colour of
 * its own or an empty text, not an exception. The enum overloads pass on to those that take a
 * number or a name.
 */
using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Small rules that every part of the game asks for.</summary>
static partial class GameUtils
{
    const string ColorWithoutRarity = "556a75", EpicHeroColor = "CD9AF4";

    /// <summary>
    /// Indexed by the number of an ItemRarity, so the rows must keep the order of that enum.
    /// </summary>
    static readonly (string Color, string Short, string Letter)[] rarities =
    [
        ("FFFFFF", "Com", "F"),
        ("42FF00", "Unc", "D"),
        ("00CFFD", "Rare", "C"),
        ("FF00DC", "Epic", "B"),
        ("FFF853", "Legen", "A"),
        ("42E4AA", "Myth", "S"),
        ("FF0003", "Exo", "SS"),
    ];

    public static Color GetColorOfRarity(int rarity) => MyUtils.ParseColor(GetHexColorQuality(rarity));
    public static Color GetColorOfRarity(ItemRarity rarity) => GetColorOfRarity((int)rarity);

    public static Color GetColorOfHeroRarity(int rarity) =>
        rarity == (int)ItemRarity.Epic ? MyUtils.ParseColor(EpicHeroColor) : GetColorOfRarity(rarity);
    public static Color GetColorOfHeroRarity(ItemRarity rarity) => GetColorOfHeroRarity((int)rarity);

    public static string GetHexColorQuality(int rarity) => IsKnown(rarity) ? rarities[rarity].Color : ColorWithoutRarity;
    public static string GetShortTextQuality(int rarity) => IsKnown(rarity) ? rarities[rarity].Short : "";
    public static string GetCharTextQuality(int rarity) => IsKnown(rarity) ? rarities[rarity].Letter : "";

    public static Color GetEquipmentMiniIconColor(EquipmentType type) => GetEquipmentMiniIconColor(type.ToString());

    /// <summary>
    /// The names are those of the enum members, case included; weapons and unknown names fall to
    /// the last colour.
    /// </summary>
    public static Color GetEquipmentMiniIconColor(string type) => MyUtils.ParseColor(type switch
    {
        "helmet" => "8F5FDE",
        "gloves" => "A5318B",
        "armor" => "54A181",
        "belt" => "3E7EFA",
        "boots" => "30BEA5",
        _ => "A62525",
    });

    /// <summary>White if the text is no colour.</summary>
    public static Color GetColorFromHex(string text) => MyUtils.TryParseColor(text, out Color color) ? color : Color.White;

    /// <summary>
    /// As uint a negative number becomes huge, -1 for example 4294967295, so one comparison checks
    /// both ends.
    /// </summary>
    static bool IsKnown(int rarity) => (uint)rarity < rarities.Length;
}
