using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Where the window stood when the game was last closed, and how large it was.</summary>
static class WindowPlace
{
    const string Key = "window_place", FilledKey = "window_filled_screen";

    public static Rectangle? Remembered =>
        GamePlayerPrefs.GetString(Key).Split(' ') is [var x, var y, var width, var height]
        && int.TryParse(x, out int left) && int.TryParse(y, out int top) && int.TryParse(width, out int wide) && int.TryParse(height, out int high)
        && Math.Min(wide, high) > 0 ? new(left, top, wide, high) : null;

    public static bool FilledScreen => GamePlayerPrefs.GetInt(FilledKey) > 0;

    /// <summary>A window that is minimised or fills the screen has none, and the last one stays.</summary>
    public static void Remember(Rectangle? place, bool fillsScreen)
    {
        GamePlayerPrefs.SetInt(FilledKey, fillsScreen ? 1 : 0);
        if (place is var (x, y, width, height)) GamePlayerPrefs.SetString(Key, $"{x} {y} {width} {height}");
    }
}
