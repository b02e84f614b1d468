namespace Velduran;

/// <summary>The last question before everything that the player has on this device is deleted.</summary>
static class PopupClearData
{
    public static async void ShowClearPopup(Action onClickDelete, Action? onClickClose = null)
    {
        bool isSure = await PopupMessage.AskAsync("Settings/clear_data_msg", "Settings/clear_data", yes: "Default/delete", isLoss: true);
        (isSure ? onClickDelete : onClickClose)?.Invoke();
    }
}
