using System.Runtime.InteropServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>The language in which this computer speaks to its user, however numbers and dates are written there.</summary>
static class SystemLanguage
{
    const uint AsNames = 8;

    /// <summary>On Linux; the first that is set decides.</summary>
    static readonly string[] variables = ["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>Two letters as in "pt", or "" when the system does not say.</summary>
    public static string Code => CodeOf(OperatingSystem.IsLinux()
        ? variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(text => text is { Length: > 0 }) ?? ""
        : OperatingSystem.IsWindows() ? OfWindows() : Sdl.PreferredLanguage);

    /// <summary>For a message outside the game, whose own texts may not be readable at that moment.</summary>
    public static string Say(string english, string portuguese) => Code == "pt" ? portuguese : english;

    /// <param name="name">As in "pt", "pt-BR", "pt_BR.UTF-8" or "pt_BR:pt:en".</param>
    internal static string CodeOf(string name)
    {
        int end = name.AsSpan().IndexOfAny("-_.:\0");
        string code = end < 0 ? name : name[..end];
        return code.Length == 2 ? code.ToLowerInvariant() : "";
    }

    /// <summary>Asked of the system itself: the library that could answer may be what is missing, and the player has to read that.</summary>
    static string OfWindows()
    {
        char[] names = new char[256];
        uint length = (uint)names.Length;
        return GetUserPreferredUILanguages(AsNames, out _, names, ref length) ? new(names) : "";
    }

    [DllImport("kernel32", CharSet = CharSet.Unicode)]
    static extern bool GetUserPreferredUILanguages(uint form, out uint count, [Out] char[] names, ref uint length);
}
