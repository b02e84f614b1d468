using Velduran.Engine;

namespace Velduran;

/// <summary>A heading in a list that shows at a tap what belongs to it.</summary>
sealed class Fold : Column
{
    const float Folded = 0, Unfolded = -90;

    readonly Label note = new("", Theme.Note.Sized(22));
    readonly Image arrow = new("ui/triangle") { Size = new(26), Color = Theme.Brown, Rotation = Folded };
    readonly TouchArea heading;
    readonly Func<UiNode> newDetail;
    UiNode? detail;

    /// <param name="name">Of what is tapped.</param>
    /// <param name="newDetail">Asked each time it opens, so what it shows is never out of date.</param>
    public Fold(string name, string icon, string title, float height, Func<UiNode> newDetail) : base(gap: 6)
    {
        (Stretch, this.newDetail) = (Stretch.Width, newDetail);
        var line = new Row(Theme.IconGap)
        {
            Stretch = Stretch.Both, Padding = new(16, 2, 26, 8),
            Content = [new Image(icon) { Size = new(76) }, new Label(title, Theme.RowTitle.Sized(25)) { Stretch = Stretch.Width }, note, arrow],
        };
        Compose(heading = new(name) { Stretch = Stretch.Width, Height = height, OnClick = Switch, Content = [new Image("ui/panel_row") { Stretch = Stretch.Both }, line] });
    }

    /// <summary>Beside the arrow.</summary>
    public string Note { set => note.Text = value; }

    public void Close()
    {
        detail?.Destroy();
        detail = null;
        TurnArrow(Folded);
    }

    void Switch()
    {
        SoundConfig.getInstance().PlaySoundClick();
        if (detail == null) Open();
        else Close();
    }

    void Open()
    {
        Compose(detail = newDetail());
        detail.Add(new AnimShowUI(AnimType.Fade) { m_TimeAnim = 0.2f });
        TurnArrow(Unfolded);
        if (Above<Scroll>() is not { } list) return;
        list.LayOutNow();
        list.ScrollTo(list.Offset + heading.PointIn(list, At.Top).Y);
    }

    void TurnArrow(float to)
    {
        arrow.StopMotions();
        arrow.TurnTo(to, 0.12f).InRealTime();
    }
}
