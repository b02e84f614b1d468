namespace Velduran.Engine;

/// <summary>Finds the points and commas of numbers in a text, for languages that use the two the other way round.</summary>
public static class Separators
{
    /// <summary>
    /// True for those of "3,200" and "1,234.5", but not for the end of a sentence, a list such as "1,2,3" or a version
    /// such as "1.0.3".
    /// </summary>
    public static bool IsOfNumber(ReadOnlySpan<char> text, int at)
    {
        if (!IsBetweenDigits(text, at)) return false;
        int start = at, end = at;
        while (start > 0 && IsInside(text, start - 1)) start--;
        while (end < text.Length && IsInside(text, end)) end++;

        ReadOnlySpan<char> whole = text[start..end];
        if (whole.IndexOf('.') is >= 0 and int point)
        {
            if (whole[(point + 1)..].ContainsAny('.', ',')) return false;
            whole = whole[..point];
        }
        for (; whole.LastIndexOf(',') is >= 0 and int comma; whole = whole[..comma])
            if (whole.Length - comma != 4) return false;
        return true;
    }

    static bool IsInside(ReadOnlySpan<char> text, int at) => char.IsAsciiDigit(text[at]) || IsBetweenDigits(text, at);

    static bool IsBetweenDigits(ReadOnlySpan<char> text, int at) =>
        text[at] is '.' or ',' && at > 0 && at + 1 < text.Length && char.IsAsciiDigit(text[at - 1]) && char.IsAsciiDigit(text[at + 1]);
}
