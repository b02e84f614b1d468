using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Tells something that the player has to know, or asks for a decision:
/// <c>if (await PopupMessage.AskAsync("Your progress is saved.", "Leave the game?", yes: "Leave", no: "Stay")) Leave();</c>
/// </summary>
sealed class PopupMessage : AskingPopup<PopupMessage, bool?>
{
    readonly Label message = new("", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 4, Align = At.Middle, Margin = new(14, 0) };
    readonly Button no = NewButton("btnLeft", Style.Gray), yes = NewButton("btnRight", Style.Green);
    PopupFrame frame = null!;

    public PopupMessage() : base(PopupOrder.Noti)
    {
        no.OnClick = () => Answer(false);
        yes.OnClick = () => Answer(true);
    }

    /// <summary>Neither: another message took its place.</summary>
    protected override bool? WhenClosed => null;

    /// <summary>One button, which ends it.</summary>
    public static void Show(string msg, string title = "", string lbMiddle = "Default/OK", Action? onClickMiddle = null) =>
        _ = getInstance().AskThen(msg, title, onClickMiddle, lbMiddle, null, no: "");

    /// <summary>Two buttons; the back key means the left one.</summary>
    public static void Show2Btns(string msg, string title, string lbLeft, Action? onClickLeft, string lbRight, Action? onClickRight) =>
        _ = getInstance().AskThen(msg, title, onClickRight, lbRight, onClickLeft, lbLeft);

    /// <param name="isLoss">What is confirmed cannot be taken back.</param>
    public static async Task<bool> AskAsync(string msg, string title, string yes = "Default/confirm", string no = "Default/cancel", bool isLoss = false) =>
        await getInstance().Ask(msg, title, yes, no, isLoss) == true;

    public static void ShowNoInternet() =>
        Show("Default/no_internet_msg", "Default/no_internet");

    public static void HidePopup() => Existing?.Hide();

    protected override UiNode Build() => frame = new(width: 540, hasClose: false)
    {
        FrameHeight = 336,
        Content = [message, new Row(gap: 16) { Content = [no, yes] }],
    };

    protected override bool BackPressed()
    {
        (no.Active ? no : yes).Click();
        return true;
    }

    async Task AskThen(string msg, string title, Action? onYes, string yes, Action? onNo, string no)
    {
        bool? answer = await Ask(msg, title, yes, no);
        if (answer == null) return;
        try { (answer.Value ? onYes : onNo)?.Invoke(); }
        catch (Exception error) { Log.Error($"What follows the message \"{msg}\" failed", error); }
    }

    Task<bool?> Ask(string msg, string title, string yes, string no, bool isLoss = false)
    {
        (message.Text, frame.Title, this.yes.Text, this.no.Text) = (msg, title, yes, no);
        this.no.Active = no != "";
        this.yes.Style = isLoss ? Style.Red : Style.Green;
        return Ask();
    }

    static Button NewButton(string name, Style style) => new(name, style) { Size = new(220, 76), Letters = Theme.Button.Sized(26) };
}
