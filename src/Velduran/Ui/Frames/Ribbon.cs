using Velduran.Engine;

namespace Velduran;

/// <summary>The blue ribbon with the title of a page or popup; long titles make it longer, as far as there is room.</summary>
sealed class Ribbon : UiNode
{
    /// <summary>The band between its two tails.</summary>
    const float Tail = 46;

    readonly Label label;
    readonly Image band = new("ui/panel_header") { Stretch = Stretch.Both };
    Image? sign;

    /// <param name="shortest">Its width with a short title.</param>
    public Ribbon(string text, float shortest = 374)
    {
        label = new(text, Theme.Title) { Height = 44, Position = new(0, 12), Anchor = At.Top, Align = At.Middle, Margin = new(Tail + 22, 0) };
        Height = 84;
        Compose(new UiNode { Width = shortest }, band, label);
    }

    public string Text { set => label.Text = value; }

    /// <summary>Green, yellow, purple, red or gray in place of blue.</summary>
    public Style Style { set => band.Show(value switch { Style.Blue => "ui/panel_header", Style.Gray => "ui/panel_header_white", _ => $"ui/panel_header_{value}" }); }

    /// <summary>A small picture at its left end, such as a rarity; the title leaves room for it.</summary>
    public string Sign
    {
        set
        {
            const float SignWidth = 34;
            if (sign == null) Compose(sign = new(value) { Height = 43, Position = new(Tail + 10, 8) });
            sign.Show(value);
            label.Margin = new(Tail + 22 + SignWidth, 0);
        }
    }
}

/// <summary>The yellow heading of a tray within a page.</summary>
sealed class SmallRibbon : UiNode
{
    public SmallRibbon(string text)
    {
        Size = new(220, 54);
        Compose(new Image("ui/panel_header_yellow") { Size = new(338, 84), Scale = new(0.65f), Anchor = At.Middle },
            new Label(text, Theme.ButtonSmall) { Size = new(140, 30), Position = new(0, 7), Anchor = At.Top, Align = At.Middle });
    }
}

/// <summary>The great banner over rewards, and its gray sister over defeats.</summary>
sealed class Banner : UiNode
{
    readonly Label label;

    public Banner(string text, bool isVictory = true)
    {
        Size = new(520, 170);
        label = new(text, Theme.Title.Sized(34)) { Size = new(300, 48), Position = new(110, 76), Align = At.Middle };
        Compose(new Image(isVictory ? "ui/ribbon_win" : "ui/ribbon_lose"), label);
    }

    public string Text { set => label.Text = value; }

    /// <summary>The first thing in a popup's frame: the banners stand above its edge and take no room within.</summary>
    public static UiNode OverFrame(params Banner[] banners)
    {
        foreach (Banner banner in banners) (banner.Anchor, banner.Position) = (At.Top, new(0, -166));
        return new() { Stretch = Stretch.Width, Height = 0, Content = banners };
    }
}
