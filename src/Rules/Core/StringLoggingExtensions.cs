namespace Velduran;

enum Colors
{
    aqua, black, blue, brown, cyan, darkblue, fuchsia, green, grey, lightblue, lime,
    magenta, maroon, navy, olive, purple, red, silver, teal, white, yellow,
}

static class StringLoggingExtensions
{
    /// <summary>The text in the mark-up that colours it in the log window.</summary>
    public static string Colored(this string text, Colors colour) => $"<color={colour}>{text}</color>";
}
