using Velduran.Engine;

namespace Velduran;

/// <summary>A button of a message, and what it does.</summary>
readonly record struct MessageAnswer(string Text, Action? OnClick, Style Style = Style.Green);

/// <summary>What all message boxes look like: a few lines, and one or two buttons below.</summary>
sealed class MessageFrame : PopupFrame
{
    readonly Label message = new("", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 4, Align = At.Middle, Margin = new(14, 0) };
    readonly Button left = NewButton("btnLeft"), right = NewButton("btnRight");

    public MessageFrame(bool hasClose = false) : base(width: 540, hasClose: hasClose)
    {
        FrameHeight = 336;
        Content = [message, new Row(gap: 16) { Content = [left, right] }];
    }

    /// <summary>The back key means its left or only button.</summary>
    public bool HasBack { get; init; }

    /// <param name="main">At the right, or alone in the middle.</param>
    /// <param name="other">Gray at the left.</param>
    public void Say(string msg, string title, MessageAnswer main, MessageAnswer? other = null)
    {
        (message.Text, Title, left.Active) = (msg, title, other != null);
        (right.Text, right.OnClick, right.Style) = main;
        (left.Text, left.OnClick) = (other?.Text ?? "", other?.OnClick);
        (left.IsBack, right.IsBack) = (HasBack, HasBack && other == null);
    }

    static Button NewButton(string name) => new(name, Style.Sand) { Size = new(220, 76), Letters = Theme.Button.Sized(26) };
}
