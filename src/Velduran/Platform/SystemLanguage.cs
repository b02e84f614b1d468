using System.Runtime.InteropServices;

namespace Velduran;

/// <summary>The language that this computer speaks to its user.</summary>
static class SystemLanguage
{
    const int LongestName = 85;

    /// <summary>Two letters as in "pt", or "" when the system does not say.</summary>
    public static string Code
    {
        get
        {
            // The program itself runs without a culture, so that numbers look the same everywhere: the system has to be asked.
            string name = OperatingSystem.IsWindows() ? WindowsName()
                : new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).FirstOrDefault(text => text is { Length: > 0 }) ?? "";
            int end = name.AsSpan().IndexOfAny('-', '_', '.');
            string code = end < 0 ? name : name[..end];
            return code.Length == 2 ? code.ToLowerInvariant() : "";
        }
    }

    static string WindowsName()
    {
        var name = new char[LongestName];
        int length = GetUserDefaultLocaleName(name, name.Length);
        return length > 0 ? new string(name, 0, length - 1) : "";
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern int GetUserDefaultLocaleName([Out] char[] name, int length);
}
