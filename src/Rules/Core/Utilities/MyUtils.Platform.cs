using System.Net.NetworkInformation;

namespace Velduran;

static partial class MyUtils
{
    /// <summary>Whether there is any network to reach at all.</summary>
    public static bool CheckInternet() => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>The game server knows phones only; a desktop gets the configuration of this one.</summary>
    public static string GetCurrentRuntimePlatform() => "android";
}
