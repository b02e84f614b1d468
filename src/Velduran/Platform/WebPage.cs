using System.ComponentModel;
using System.Diagnostics;
using System.Net.Mail;
using Velduran.Engine;

namespace Velduran;

/// <summary>Pages that open in the player's browser, and letters in the mail program.</summary>
static class WebPage
{
    /// <summary>
    /// False when there is no such page. The system opens whatever it is given, also files and programs, so only complete
    /// https addresses are handed over.
    /// </summary>
    public static bool Open(string address) => IsSafe(address) && HandOver(address);

    /// <summary>For a button: tells the player when nothing opens.</summary>
    public static void Visit(string address)
    {
        if (!Open(address)) Toast.showToast("Common/not_available");
    }

    /// <summary>False without a proper recipient, or without a program to write with.</summary>
    public static bool WriteMail(string recipient, string subject) => MailLink(recipient, subject) is { } link && HandOver(link);

    internal static bool IsSafe(string address) => Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Scheme == Uri.UriSchemeHttps;

    /// <summary>The recipient may come from a server: escaped, it cannot add copies or attachments to the link.</summary>
    internal static string? MailLink(string recipient, string subject) => MailAddress.TryCreate(recipient, out MailAddress? to)
        ? $"mailto:{Uri.EscapeDataString(to.User)}@{Uri.EscapeDataString(to.Host)}?subject={Uri.EscapeDataString(subject)}"
        : null;

    static bool HandOver(string address)
    {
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
}
