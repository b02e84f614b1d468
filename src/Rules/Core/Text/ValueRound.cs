using System.Globalization;

namespace Velduran;

static class DoubleValueRound
{
    /// <summary>Halves go to the even digit.</summary>
    public static double roundValue(double value, int decimals) => Math.Round(value, decimals);

    /// <summary>0.07 is "7%".</summary>
    public static string percentValue(double fraction) =>
        // A hundred times 0.07 is a hair more than 7, which nobody wants to read.
        Math.Round(fraction * 100, 6).ToString(CultureInfo.InvariantCulture) + "%";
}

static class FloatValueRound
{
    public static double roundValue(float value, int decimals) => Math.Round((double)value, decimals);

    public static string percentValue(float fraction) => MathF.Round(fraction * 100, 4).ToString(CultureInfo.InvariantCulture) + "%";
}
