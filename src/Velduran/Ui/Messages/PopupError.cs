using Velduran.Engine;

namespace Velduran;

/// <summary>Tells that something went wrong and offers a way on; unlike a <see cref="PopupMessage"/> it can be closed without one.</summary>
sealed class PopupError() : SingletonPopup<PopupError>(PopupOrder.Noti)
{
    readonly MessageFrame frame = new(hasClose: true);

    protected internal override bool isPopupCount => false;

    /// <param name="disableXClose">Only the button ends it.</param>
    public static void Show(string msg, string title, string lbLeft, Action? onClickLeft, bool disableXClose = false) =>
        getInstance().Tell(msg, title, new(lbLeft, onClickLeft), null, disableXClose);

    public static void Show2Btns(string msg, string title, string lbLeft, Action? onClickLeft, string lbRight, Action? onClickRight, bool disableXClose = false) =>
        getInstance().Tell(msg, title, new(lbRight, onClickRight), new(lbLeft, onClickLeft), disableXClose);

    protected override UiNode Build() => frame;

    protected override void PlayPopupSound() { }

    void Tell(string msg, string title, MessageAnswer main, MessageAnswer? other, bool disableCloseX)
    {
        frame.Say(msg, title, Closing(main), other is { } left ? Closing(left) : null);
        frame.CanClose = !disableCloseX;
        Show();
    }

    /// <summary>It closes first: trying again may fail at once, and that has to be seen.</summary>
    MessageAnswer Closing(MessageAnswer answer) => answer with { OnClick = Hide + answer.OnClick };
}
