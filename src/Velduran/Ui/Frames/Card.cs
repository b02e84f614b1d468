using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A ware or offer: what is put into it stands on a dark stage, and at the foot are the buttons.</summary>
class Card : Panel
{
    readonly Showcase stage = new() { Stretch = Stretch.Both };
    readonly Row foot = new(Theme.Gap) { Stretch = Stretch.Width, Height = 76, Align = At.Middle };

    public Card() : base("ui/panel_card")
    {
        Stretch = Stretch.Width;
        Compose(new Column { Stretch = Stretch.Both, Padding = new(14, 14, 14, 20), Gap = 16, Content = [stage, foot] });
    }

    /// <summary>Where on the stage the rays come from, see <see cref="At"/>.</summary>
    public Vector2 RaysAt { set => stage.RaysAt = value; }

    public IEnumerable<Node> Foot
    {
        init { foreach (Node button in value) foot.Add(button); }
    }

    protected override Node Inside => stage;
}
