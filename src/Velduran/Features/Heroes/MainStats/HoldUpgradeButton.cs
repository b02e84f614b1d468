using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A price that can be paid by holding it: again and again, for more and more levels at once. Letting go pays once more.
/// </summary>
sealed class HoldUpgradeButton(string name, Style style, string icon) : Button(name, style, icon: icon)
{
    const float HoldDuration = 0.1f, HoldClickDelay = 0.1f, PulseSeconds = 0.04f;
    const int LevelsBeforeGrowth = 50, LastGrowth = 9;

    int ticks, handedOut, growth;
    bool isOver;
    Vector2? movedTo;

    /// <summary>Asked for so many levels; the answer is how many there were. After none of them the hold is over.</summary>
    public required Func<int, int> OnHoldClicked { get; init; }

    protected override void Pressed(Vector2 point)
    {
        base.Pressed(point);
        (ticks, handedOut, growth, isOver, movedTo) = (0, 0, 1, false, null);
    }

    protected override void Held(float seconds)
    {
        if (isOver || seconds < HoldDuration + (ticks + 1) * HoldClickDelay) return;
        ticks++;
        int levels = OnHoldClicked(NextStep());
        handedOut += levels;
        isOver = levels == 0;
        this.StopMotions();
        this.ScaleTo(0.96f, PulseSeconds).Then.ScaleTo(1, PulseSeconds).InRealTime();
    }

    /// <summary>A hand that holds on moves a little: the list beneath must not take the finger away then.</summary>
    protected override bool TakesDrag(Vector2 way) => ticks > 0;

    protected override void Dragged(Vector2 point, Vector2 way)
    {
        movedTo = point;
        isOver |= !Covers(point);
    }

    protected override void Released()
    {
        base.Released();
        // A finger that has moved does not click by itself.
        if (movedTo != null && !isOver) Click();
    }

    /// <summary>1, 2, 4 … 256 levels, after 50, 100, 200, 350, 550, 800, 1100 and 1450 of them.</summary>
    int NextStep()
    {
        if (growth < LastGrowth && handedOut > LevelsBeforeGrowth * (1 + growth * (growth - 1) / 2)) growth++;
        return 1 << (growth - 1);
    }
}
