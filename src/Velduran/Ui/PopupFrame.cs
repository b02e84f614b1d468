using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The wooden frame with its title over the dimmed game: <c>new PopupFrame("Settings") { row, row, buttons }</c>.
/// What is put into it stands in a column, and the frame grows with it up to the height of the window; a list that
/// stretches then scrolls. It opens whenever it is switched on.
/// </summary>
class PopupFrame : UiNode
{
    /// <summary>From the outer edge of the frame to what lies in it.</summary>
    static readonly Edges border = new(36, 66, 36, 60);

    readonly TouchArea dimmer;
    readonly UiNode frame;
    readonly Column column;
    readonly Ribbon ribbon;

    /// <param name="title">On the ribbon.</param>
    /// <param name="width">Of the frame; there are 72 less for the content.</param>
    /// <param name="hasClose">Without a close button only the content ends it.</param>
    public PopupFrame(string title, float width = 604, bool hasClose = true)
    {
        Stretch = Stretch.Both;
        column = new Column(Theme.Gap) { Stretch = Stretch.Both, Padding = border };
        ribbon = new(title) { Anchor = At.Top, Position = new(0, -34) };
        dimmer = new("dimmer") { Stretch = Stretch.Both, OnClick = () => { if (hasClose) AskToClose(); } };
        dimmer.Add(new Area(Theme.Dimmer) { Stretch = Stretch.Both });
        frame = new Panel("ui/popup_frame") { Width = width, Anchor = At.Middle, Margin = new(0, 60, 0, 20), Content = [column, ribbon] };
        if (hasClose) frame.Add(new CloseButton { Anchor = At.UpperRight, Position = new(8, -20), OnClick = AskToClose });
        Compose(dimmer, frame);
    }

    public string Title { set => ribbon.Text = value; }

    /// <summary>Room between the pieces in it.</summary>
    public float Gap { set => column.Gap = value; }

    /// <summary>Fixes the height of the frame; a list in it that stretches then takes what is left.</summary>
    public float FrameHeight { set => frame.Height = value; }

    /// <summary>The close button, the back key or a tap beside it; without an action it closes by itself.</summary>
    public Action? OnClose { get; set; }

    protected override Node Inside => column;

    /// <summary>Shrinks away, then switches itself off and calls back.</summary>
    public void Close(Action? done = null)
    {
        IsTouchable = false;
        this.StopMotions();
        frame.StopMotions();
        frame.ScaleTo(0.8f, 0.12f, Ease.InQuad).InRealTime();
        this.FadeTo(0, 0.12f).InRealTime().Then.Call(() =>
        {
            Active = false;
            done?.Invoke();
        });
    }

    protected override void Enabled()
    {
        (IsTouchable, Alpha, frame.Scale) = (true, 0, new(0.8f));
        this.StopMotions();
        frame.StopMotions();
        this.FadeTo(1, 0.12f).InRealTime();
        frame.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime();
    }

    /// <summary>Nothing beneath an open popup answers the back key.</summary>
    protected override bool BackPressed() => true;

    void AskToClose()
    {
        if (OnClose != null) OnClose();
        else Close();
    }
}
