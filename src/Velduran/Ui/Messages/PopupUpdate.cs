using Velduran.Engine;

namespace Velduran;

/// <summary>Tells of a newer version of the game, or that its server rests. It stays whatever is tapped, until <see cref="HidePopup"/>.</summary>
sealed class PopupUpdate() : SingletonPopup<PopupUpdate>(PopupOrder.Noti)
{
    readonly MessageFrame frame = new();

    public static void Show(string msg, string title, string lbMiddle, Action? onClickMiddle) =>
        getInstance().Tell(msg, title, new(lbMiddle, onClickMiddle), null);

    public static void Show2Btns(string msg, string lbLeft, Action? onClickLeft, string lbRight, Action? onClickRight) =>
        getInstance().Tell(msg, "", new(lbRight, onClickRight), new(lbLeft, onClickLeft));

    public static void HidePopup() => Existing?.Hide();

    protected override UiNode Build() => frame;

    void Tell(string msg, string title, MessageAnswer main, MessageAnswer? other)
    {
        frame.Say(msg, title, main, other);
        Show();
    }
}
