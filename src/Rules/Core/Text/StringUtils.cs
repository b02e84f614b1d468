/*
 * Compares names leniently, character by character without making new strings, and capitalises
 * first letters.
 */
namespace Velduran;

/// <summary>Comparisons of code names: only ASCII letters have a case, and blanks count as dashes.</summary>
static class StringUtils
{
    public static char ToLowerFastAlphabet(char c) => ToLowerFastIfAlphabet(WithoutBlank(c));
    public static char ToUpperFastAlphabet(char c) => ToUpperFastIfAlphabet(WithoutBlank(c));

    /// <summary>
    /// ASCII cases differ only in bit 0x20: 'A' is 0x41, 'a' is 0x61.
    /// </summary>
    public static char ToLowerFastIfAlphabet(char c) => char.IsAsciiLetterUpper(c) ? (char)(c | 0x20) : c;
    public static char ToUpperFastIfAlphabet(char c) => char.IsAsciiLetterLower(c) ? (char)(c & ~0x20) : c;

    public static bool CompareStringAlphabet(string? a, string? b, bool ignoreCase)
    {
        // Null equals nothing, not even null.
        if (a == null || b == null || a.Length != b.Length) return false;
        // Blanks match dashes only when case is ignored: "a b" equals "A-B" then, but not "a-b"
        // here.
        if (!ignoreCase) return a == b;
        for (int i = 0; i < a.Length; i++)
            if (ToLowerFastAlphabet(a[i]) != ToLowerFastAlphabet(b[i])) return false;
        return true;
    }

    /// <summary>
    /// Control characters, quotes and backslashes become dashes too.
    /// </summary>
    static char WithoutBlank(char c) => c is <= ' ' or '"' or '\'' or '\\' or (char)127 ? '-' : c;
}

static class StringCase
{
    public static string FirstCharToUpper(string? input) =>
        string.IsNullOrEmpty(input) ? "" : char.ToUpperInvariant(input[0]) + input[1..];
}
