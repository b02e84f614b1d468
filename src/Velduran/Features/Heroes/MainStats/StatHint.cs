using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An arrow that shows which stat the quest asks for: at its price, or at the end of the list behind which it lies. One pointer is enough: it makes way for the guide's hand.</summary>
sealed class StatHint : UiNode
{
    const float Bob = 6, BobsASecond = 1.5f, Side = 40;

    readonly Scroll scroll;
    readonly Image right = new("ui/arrow_right") { Size = new(Side) }, up = new("ui/arrow_up") { Size = new(Side) }, down = new("ui/arrow_down") { Size = new(Side) };

    public StatHint(Scroll scroll)
    {
        this.scroll = scroll;
        (Size, Active) = (new(Side), false);
        Compose(right, up, down);
    }

    public MainUpgradeItem? Target
    {
        get;
        set
        {
            field = value;
            Active = value != null;
        }
    }

    protected override void AfterFrame()
    {
        if (Target is not { } target || Parent is not UiNode list) return;
        float middle = target.PointIn(scroll, At.Middle).Y;
        (up.Active, down.Active) = (middle < 0, middle > scroll.Height);
        right.Active = !up.Active && !down.Active;
        Alpha = PopupTutorialMask.m_IsShowing ? 0 : 1;

        float bob = Bob * MathF.Sin((float)(Clock.RealNow * BobsASecond * MathHelper.TwoPi % MathHelper.TwoPi));
        Position = right.Active ? target.btnUpgrade.PointIn(list, At.Left) + new Vector2(bob - Side - Bob, -Side / 2)
            : scroll.PointIn(list, up.Active ? At.Top : At.Bottom) + new Vector2(-Side / 2, bob + (up.Active ? 0 : -Side));
    }
}
