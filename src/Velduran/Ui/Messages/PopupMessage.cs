using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Tells something that the player has to know, or asks for a decision:
/// <c>if (await PopupMessage.AskAsync("Your progress is saved.", "Leave the game?", yes: "Leave", no: "Stay")) Leave();</c>
/// </summary>
sealed class PopupMessage() : AskingPopup<PopupMessage, bool?>(PopupOrder.Noti)
{
    readonly MessageFrame frame = new() { HasBack = true };

    /// <summary>Neither: another message took its place.</summary>
    protected override bool? WhenClosed => null;

    /// <summary>One button, which ends it.</summary>
    public static void Show(string msg, string title = "", string lbMiddle = "Default/OK", Action? onClickMiddle = null) =>
        getInstance().AskThen(msg, title, onClickMiddle, lbMiddle, null, no: "").Forget();

    /// <summary>Two buttons; the back key means the left one.</summary>
    /// <param name="disableHide">It stays open whatever is tapped, until <see cref="HidePopup"/>.</param>
    public static void Show2Btns(string msg, string title, string lbLeft, Action? onClickLeft, string lbRight, Action? onClickRight, bool disableHide = false)
    {
        PopupMessage box = getInstance();
        box.AskThen(msg, title, onClickRight, lbRight, onClickLeft, lbLeft).Forget();
        if (disableHide) box.frame.Say(msg, title, new(lbRight, onClickRight), new(lbLeft, onClickLeft));
    }

    /// <param name="isLoss">What is confirmed cannot be taken back.</param>
    public static async Task<bool> AskAsync(string msg, string title, string yes = "Default/confirm", string no = "Default/cancel", bool isLoss = false) =>
        await getInstance().Ask(msg, title, yes, no, isLoss) == true;

    public static void ShowNoInternet() =>
        Show("Default/no_internet_msg", "Default/no_internet");

    public static void HidePopup() => Existing?.Hide();

    protected override UiNode Build() => frame;

    async Task AskThen(string msg, string title, Action? onYes, string yes, Action? onNo, string no)
    {
        bool? answer = await Ask(msg, title, yes, no);
        if (answer == null) return;
        try { (answer.Value ? onYes : onNo)?.Invoke(); }
        catch (Exception error) { Log.Error($"What follows the message \"{msg}\" failed", error); }
    }

    Task<bool?> Ask(string msg, string title, string yes, string no, bool isLoss = false)
    {
        frame.Say(msg, title, new(yes, () => Answer(true), isLoss ? Style.Red : Style.Green), no == "" ? null : new(no, () => Answer(false)));
        return Ask();
    }
}
