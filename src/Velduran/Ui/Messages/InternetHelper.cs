namespace Velduran;

/// <summary>Some features can be made to need the internet from afar; here the player is asked for it.</summary>
static class InternetHelper
{
    /// <summary>How much the internet is required.</summary>
    public const int NeverAsks = 0, MayPlayAnyway = 1, OnlyOnline = 2;

    const float PauseSeconds = 1;

    /// <param name="configKey">The switch of the feature, such as <see cref="MyFirebase.ENDLESS_REQUIRE_INTERNET"/>.</param>
    public static bool CanPlayWithNoInternet(string configKey) => MyFirebase.GetRemoteConfigInt(configKey, 1) == 0 || MyUtils.CheckInternet();

    /// <summary>Whether the player may go on: online, or without when that is allowed.</summary>
    /// <param name="mayCancel">False where there is nothing to go back to: then the question stays until the player may go on.</param>
    public static Task<bool> CheckInternet(int require_type, bool mayCancel = true) => CheckInternet(require_type, mayCancel, MyUtils.CheckInternet);

    internal static async Task<bool> CheckInternet(int require_type, bool mayCancel, Func<bool> isOnline)
    {
        PopupLoading.Hide();
        bool mayPlayAnyway = require_type == MayPlayAnyway;
        string wayOut = mayPlayAnyway ? "Default/play_anyway" : mayCancel ? "Default/cancel" : "";
        while (require_type >= MayPlayAnyway && !isOnline())
        {
            QZGameLog.LogEvent(QZGameLogCode.show_ask_internet);
            bool triesAgain = await PopupMessage.AskAsync("Default/ask_internet", "Default/notice", yes: "Default/retry", no: wayOut);
            if (!triesAgain && wayOut != "") return mayPlayAnyway;
            PopupLoading.Show();
            await CallFuncDelay.RealSeconds(PauseSeconds);
            PopupLoading.Hide();
        }
        return true;
    }
}
