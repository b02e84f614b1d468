namespace Velduran;

/// <summary>Some features can be made to need the internet from afar; here the player is asked for it.</summary>
static class InternetHelper
{
    const int MayPlayAnyway = 1;

    static readonly TimeSpan pause = TimeSpan.FromSeconds(1);

    /// <param name="configKey">The switch of the feature, such as <see cref="MyFirebase.ENDLESS_REQUIRE_INTERNET"/>.</param>
    public static bool CanPlayWithNoInternet(string configKey) => MyFirebase.GetRemoteConfigInt(configKey, 1) == 0 || MyUtils.CheckInternet();

    /// <summary>Whether the player may go on: online, or without when that is allowed.</summary>
    /// <param name="require_type">0 never asks; 1 lets the player go on anyway; others only offer to try again.</param>
    public static Task<bool> CheckInternet(int require_type) => CheckInternet(require_type, MyUtils.CheckInternet);

    internal static async Task<bool> CheckInternet(int require_type, Func<bool> isOnline)
    {
        PopupLoading.Hide();
        bool mayPlayAnyway = require_type == MayPlayAnyway;
        while (require_type >= MayPlayAnyway && !isOnline())
        {
            QZGameLog.LogEvent(QZGameLogCode.show_ask_internet);
            bool triesAgain = await PopupMessage.AskAsync("Default/ask_internet", "Default/notice",
                yes: "Default/retry", no: mayPlayAnyway ? "Default/play_anyway" : "Default/cancel");
            if (!triesAgain) return mayPlayAnyway;
            PopupLoading.Show();
            await Task.Delay(pause);
            PopupLoading.Hide();
        }
        return true;
    }
}
