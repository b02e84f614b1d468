using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The wooden frame of a <see cref="Popup"/> with its title, over the dimmed game: <c>new PopupFrame("Settings") { row, row, buttons }</c>.
/// What is put into it stands in a column, and the frame grows with it up to the height of the window; a list that
/// stretches then scrolls.
/// </summary>
class PopupFrame : UiNode
{
    /// <summary>From the outer edge of the frame to what lies in it.</summary>
    static readonly Edges border = new(36, 66, 36, 60);

    readonly UiNode frame;
    readonly Column column;
    readonly Ribbon ribbon;
    readonly TouchArea? beside;
    readonly CloseButton? cross;

    /// <param name="title">On the ribbon; none when empty.</param>
    /// <param name="width">Of the frame; there are 72 less for the content.</param>
    /// <param name="hasClose">Without a close button only the content ends it.</param>
    public PopupFrame(string title = "", float width = 604, bool hasClose = true)
    {
        Stretch = Stretch.Both;
        column = new Column(Theme.Gap) { Stretch = Stretch.Both, Padding = border };
        ribbon = new(title) { Anchor = At.Top, Position = new(0, -34), Margin = new(60, 0), Active = title != "" };
        frame = new Panel("ui/popup_frame") { Width = width, Anchor = At.Middle, Margin = new(0, 60, 0, 20), Content = [column, ribbon] };
        frame.Add(new AnimShowUI(AnimType.Scale) { FirstScale = 0.8f, m_TimeAnim = 0.2f });
        var dimmer = new PopupBG();
        if (hasClose)
        {
            dimmer.Add(beside = new("dimmer") { Stretch = Stretch.Both, CostsNothing = true, OnClick = Close });
            frame.Add(cross = new() { Anchor = At.UpperRight, Position = new(8, -20), OnClick = Close });
        }
        Compose(dimmer, frame);
    }

    public string Title
    {
        set
        {
            ribbon.Text = value;
            ribbon.Active = value != "";
        }
    }

    /// <inheritdoc cref="Ribbon.Style"/>
    public Style RibbonStyle { set => ribbon.Style = value; }

    /// <summary>Takes its close button away for a while.</summary>
    public bool CanClose { set => cross?.Active = beside!.Active = value; }

    /// <summary>Room between the pieces in it.</summary>
    public float Gap { set => column.Gap = value; }

    /// <summary>Fixes the height of the frame; a list in it that stretches then takes what is left.</summary>
    public float FrameHeight { set => frame.Height = value; }

    protected override Node Inside => column;

    /// <summary>An offer is there for at least so long.</summary>
    public void Stay(float seconds = 1)
    {
        CanClose = false;
        this.StopMotions();
        this.Begin().Wait(seconds).Call(() =>
        {
            CanClose = true;
            cross?.PopIn(0);
        }).InRealTime();
    }

    /// <summary>The close button, the back key or a tap beside it.</summary>
    void Close() => Above<Popup>()?.Hide();
}
