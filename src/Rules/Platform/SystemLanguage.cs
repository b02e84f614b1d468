using Velduran.Engine;

namespace Velduran;

/// <summary>The language in which this computer speaks to its user, however numbers and dates are written there.</summary>
static class SystemLanguage
{
    /// <summary>On Linux; the first that is set decides.</summary>
    static readonly string[] variables = ["LANGUAGE", "LC_ALL", "LC_MESSAGES", "LANG"];

    /// <summary>Two letters as in "pt", or "" when the system does not say.</summary>
    public static string Code => CodeOf(OperatingSystem.IsLinux()
        ? variables.Select(Environment.GetEnvironmentVariable).FirstOrDefault(text => text is { Length: > 0 }) ?? ""
        : Sdl.PreferredLanguage);

    /// <param name="name">As in "pt", "pt-BR", "pt_BR.UTF-8" or "pt_BR:pt:en".</param>
    internal static string CodeOf(string name)
    {
        int end = name.AsSpan().IndexOfAny("-_.:");
        string code = end < 0 ? name : name[..end];
        return code.Length == 2 ? code.ToLowerInvariant() : "";
    }
}
