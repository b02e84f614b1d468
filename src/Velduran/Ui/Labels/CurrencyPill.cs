using System.Runtime.CompilerServices;
using Velduran.Engine;

namespace Velduran;

/// <summary>How much the player has of something, with a way to get more.</summary>
sealed class CurrencyPill : TouchArea
{
    readonly Image icon;
    readonly Label amount = new("0", Theme.ButtonSmall) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(30, 0, 34, 0) };
    readonly Panel plus = new("ui/btn_green")
    {
        Size = new(44, 44), Anchor = At.Right, Position = new(14, 0), Blocks = false,
        Content = [new Image("ui/plus") { Size = new(24), Anchor = At.Middle, Position = new(0, -2) }],
    };

    /// <param name="name">Clicked anywhere on it.</param>
    public CurrencyPill(string name, string icon, float width = 158) : base(name)
    {
        this.icon = new(icon) { Size = new(44), Anchor = At.Left, Position = new(-14, 0) };
        (Width, Height) = (width, 44);
        Compose(new Panel("ui/currency_pill") { Stretch = Stretch.Both, Blocks = false }, amount, this.icon, plus);
    }

    /// <summary>Without it the pill only counts.</summary>
    public bool HasPlus { init => (plus.Active, amount.Margin) = (value, new(30, 0, value ? 34 : 12, 0)); }

    /// <summary>What flies in from elsewhere lands here.</summary>
    public Image Icon => icon;

    public void Write(ref DefaultInterpolatedStringHandler text) => amount.Write(ref text);

    /// <summary>Something arrived.</summary>
    public void Bump()
    {
        this.StopMotions();
        this.ScaleTo(1.1f, 0.08f).Then.ScaleTo(1, 0.12f).InRealTime();
    }

    protected override bool LightsUp => OnClick != null;
}
