namespace Velduran;

/// <summary>The last question before everything that the player has on this device is deleted.</summary>
static class PopupClearData
{
    public static Task<bool> ShowClearPopup() =>
        PopupMessage.AskAsync("Settings/clear_data_msg", "Settings/clear_data", yes: "Default/delete", isLoss: true);
}
