using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A button that does its work again and again while it is held. Letting go is one more click.</summary>
class HoldClickableButton(string name, Style style, string text = "", string icon = "") : Button(name, style, text, icon)
{
    const float HoldDuration = 0.1f, HoldClickDelay = 0.1f, PulseSeconds = 0.04f;

    int ticks;
    bool isOver, hasMoved, hasRepeated;

    /// <summary>Who has held on until there was nothing left has not asked for more.</summary>
    public override void Click()
    {
        if (!hasRepeated || !IsOff) base.Click();
        hasRepeated = false;
    }

    /// <summary>One more time. False ends the hold.</summary>
    protected virtual bool HoldClick()
    {
        if (IsOff) return false;
        OnClick?.Invoke();
        return true;
    }

    protected override void Pressed(Vector2 point)
    {
        base.Pressed(point);
        (ticks, isOver, hasMoved, hasRepeated) = (0, false, false, false);
    }

    protected override void Held(float seconds)
    {
        if (isOver || seconds < HoldDuration + (ticks + 1) * HoldClickDelay) return;
        ticks++;
        hasRepeated |= !IsOff;
        isOver = !HoldClick();
        this.StopMotions();
        this.ScaleTo(0.96f, PulseSeconds).Then.ScaleTo(1, PulseSeconds).InRealTime();
    }

    /// <summary>A hand that holds on moves a little: the list beneath must not take the finger away then.</summary>
    protected override bool TakesDrag(Vector2 way) => IsPressed && ticks > 0;

    protected override void Dragged(Vector2 point, Vector2 way)
    {
        hasMoved = true;
        isOver |= !Covers(point);
    }

    protected override void Released()
    {
        base.Released();
        // A finger that has moved does not click by itself.
        if (hasMoved && !isOver && IsAwake) Click();
    }
}
