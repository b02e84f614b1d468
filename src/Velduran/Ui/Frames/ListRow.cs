using Velduran.Engine;

namespace Velduran;

/// <summary>
/// One line of a list: icon, title with something under it, and what the player can do at the right:
/// <c>new ListRow(icon, "Attack") { Below = progress, Right = button }</c>.
/// </summary>
class ListRow : Panel
{
    readonly Label title;
    readonly Row heading = new(gap: 10) { Align = At.LowerLeft }, line;
    readonly Column texts;

    /// <param name="icon">Stands at the left; none for plain rows.</param>
    /// <param name="title">In dark letters.</param>
    /// <param name="height">Of the whole row.</param>
    public ListRow(UiNode? icon, string title, float height = 92) : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, height);
        this.title = new(title, Theme.RowTitle);
        heading.Add(this.title);
        texts = new Column(gap: 1) { Stretch = Stretch.Width, Align = At.UpperLeft, Content = [heading] };
        line = new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = icon == null ? new(24, 4, 16, 8) : new(10, 4, 10, 8) };
        if (icon != null) line.Add(icon);
        line.Add(texts);
        Compose(line);
    }

    public Label Title => title;

    /// <summary>Beside the title, such as a level.</summary>
    public UiNode Beside { init => heading.Add(value); }

    /// <summary>Under the title: texts, values, a bar.</summary>
    public UiNode Below { init => texts.Add(value); }

    /// <summary>At the right end. The whole row works a switch.</summary>
    public UiNode Right
    {
        init
        {
            line.Add(value);
            if (value is Toggle toggle) OnClick = toggle.Click;
        }
    }

    /// <summary>A tap anywhere else on the row.</summary>
    public Action OnClick { init => Insert(0, new TouchArea("row") { Stretch = Stretch.Both, OnClick = value }); }
}
