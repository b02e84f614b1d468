using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A ware or offer: what is put into it stands on a dark stage, and at the foot are the buttons.</summary>
class Card : Panel
{
    const float FootHeight = 100;

    readonly Showcase stage = new() { Stretch = Stretch.Both };
    readonly Row foot = new(Theme.Gap) { Stretch = Stretch.Width, Height = FootHeight - 22, Align = At.Middle };

    public Card() : base("ui/panel_card")
    {
        Stretch = Stretch.Width;
        Compose(new Column { Stretch = Stretch.Both, Padding = new(14, 14, 14, 14), Gap = 14, Content = [stage, foot] });
    }

    /// <summary>Where on the stage the rays come from, see <see cref="At"/>.</summary>
    public Vector2 RaysAt { set => stage.RaysAt = value; }

    public IEnumerable<Node> Foot
    {
        init { foreach (Node button in value) foot.Add(button); }
    }

    protected override Node Inside => stage;
}
