using System.ComponentModel;
using System.Diagnostics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Pages that open in the player's browser.</summary>
static class WebPage
{
    /// <summary>
    /// False when there is no such page. The system opens whatever it is given, also files and programs, so only complete
    /// https addresses are handed over.
    /// </summary>
    public static bool Open(string address)
    {
        if (!IsSafe(address)) return false;
        try
        {
            using Process? browser = Process.Start(new ProcessStartInfo(address) { UseShellExecute = true });
            return true;
        }
        catch (Exception error) when (error is Win32Exception or PlatformNotSupportedException or FileNotFoundException)
        {
            Log.Warning($"{address} could not be opened: {error.Message}");
            return false;
        }
    }

    internal static bool IsSafe(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Scheme == Uri.UriSchemeHttps;
}
