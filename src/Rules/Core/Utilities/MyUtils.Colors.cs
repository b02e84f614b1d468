/*
 * Reads colours from text and marks prices in white or red. ParseColor hands its text to
 * TryParseColor, which looks among the names first and then widens the shorter hex forms to eight
 * digits, so that a single parse serves them all.
 */
using System.Globalization;
using System.Reflection;
using Microsoft.Xna.Framework;

namespace Velduran;

static partial class MyUtils
{
    /// <summary>
    /// Reflection gathers the named colours once, when the class is first used; case is ignored, so
    /// "red" finds Red.
    /// </summary>
    static readonly Dictionary<string, Color> namedColors = typeof(Color)
        .GetProperties(BindingFlags.Public | BindingFlags.Static)
        .Where(property => property.PropertyType == typeof(Color))
        .ToDictionary(property => property.Name, property => (Color)property.GetValue(null)!, StringComparer.OrdinalIgnoreCase);

    /// <summary>Reads RGB, RRGGBB or RRGGBBAA, with or without "#", or a colour's name; black if it is none of these.</summary>
    public static Color ParseColor(string colorHTML) => TryParseColor(colorHTML, out Color color) ? color : Color.Black;

    public static bool TryParseColor(string text, out Color color)
    {
        string digits = text.TrimStart('#');
        if (namedColors.TryGetValue(digits, out color)) return true;
        // Each digit is doubled: "f80" becomes "ff8800", and the next step makes it "ff8800FF",
        // fully opaque.
        if (digits.Length == 3) digits = string.Concat(digits.Select(digit => new string(digit, 2)));
        if (digits.Length == 6) digits += "FF";
        // The length is checked as well, because the parse alone would take fewer digits.
        if (digits.Length != 8 || !uint.TryParse(digits, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out uint rgba)) return false;
        // The colour is multiplied by its alpha: "FF000080" gives red 128 with alpha 128.
        color = Color.FromNonPremultiplied((byte)(rgba >> 24), (byte)(rgba >> 16), (byte)(rgba >> 8), (byte)rgba);
        return true;
    }

    /// <summary>White when the player can pay, else red.</summary>
    public static string GetPriceColorCode(bool isOk) => isOk ? "FFFFFF" : "FF0000";

    public static Color GetPriceColor(bool isOk) => isOk ? Color.White : Color.Red;

    public static string FormatPriceColor(int value, bool isOk) => FormatPriceColor(value.ToString(CultureInfo.InvariantCulture), isOk);

    public static string FormatPriceColor(string value, bool isOk) => $"<color='#{GetPriceColorCode(isOk)}'>{value}</color>";
}
