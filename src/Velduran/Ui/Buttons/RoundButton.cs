using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>A round button with an icon, and its name over the lower edge.</summary>
sealed class RoundButton : Pressable
{
    readonly Image face = new("ui/btn_round") { Stretch = Stretch.Both };
    readonly RemoteImage icon;
    readonly Label label;

    public RoundButton(string name, string icon, string text = "", float size = 72) : base(name)
    {
        (Width, Height, CostsNothing) = (size, size * 84 / 80, true);
        this.icon = new(icon) { Size = new(size * 0.74f, size * 0.64f), Anchor = At.Middle, Position = new(0, size * -0.03f) };
        Look = new() { Stretch = Stretch.Both, Content = [face, this.icon] };
        label = new(text, Theme.Amount.Sized(15)) { Anchor = At.Bottom, Position = new(0, 5), Align = At.Middle, Margin = new(-7, 0) };
        Compose(Look, label);
    }

    protected override UiNode Look { get; }

    /// <summary>Blue unless another is named.</summary>
    public string Face { set => face.Show(value); }

    public string Text { set => label.Text = value; }

    public string Icon { set => icon.Show(value); }

    /// <summary>The address of a picture that takes the icon's place when it has come.</summary>
    public string WebIcon
    {
        get;
        set
        {
            if (value != field) icon.LoadImageFromURL(field = value);
        }
    } = "";

    /// <summary>Something that changes in place of its name.</summary>
    public void Write(ref DefaultInterpolatedStringHandler text) => label.Write(ref text);

    /// <summary>How long something still runs, in place of its name.</summary>
    public void CountDown(Func<double> secondsLeft)
    {
        label.Style = label.Style.In(Theme.Gold);
        label.Add(new Countdown(secondsLeft));
    }
}
