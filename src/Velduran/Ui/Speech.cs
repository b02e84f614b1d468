using Velduran.Engine;

namespace Velduran;

/// <summary>A short explanation on a dark plate.</summary>
sealed class Tooltip : Panel
{
    public Tooltip(string text) : base("ui/panel_tooltip")
    {
        (Padding, Blocks) = (new(20, 12, 20, 16), false);
        Compose(new Label(text, Theme.Warm.Sized(17)) { Lines = 6, Align = At.Middle });
    }
}

/// <summary>What someone says; the tip points down to whoever it is.</summary>
sealed class Speech : Panel
{
    readonly Label label;

    public Speech(string text, float width = 300) : base("ui/panel_speech")
    {
        (Width, Padding, Blocks) = (width, new(22, 16, 22, 38), false);
        Compose(label = new(text, Theme.Body) { Lines = 6, Stretch = Stretch.Width, Align = At.Middle });
    }

    public string Text { set => label.Text = value; }
}
