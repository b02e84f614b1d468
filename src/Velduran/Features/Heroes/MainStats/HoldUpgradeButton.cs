using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>A price that can be paid by holding it: for more and more levels at once.</summary>
class HoldUpgradeButton(string name, Style style, string icon) : HoldClickableButton(name, style, icon: icon)
{
    const int LevelsBeforeGrowth = 50, LastGrowth = 9;

    int onClickCount, multiplier;

    /// <summary>Asked for so many levels; the answer is how many there were. After none of them the hold is over.</summary>
    public required Func<int, int> OnHoldClicked { get; init; }

    protected override void Pressed(Vector2 point)
    {
        base.Pressed(point);
        (onClickCount, multiplier) = (0, 1);
    }

    protected override bool HoldClick()
    {
        int levels = OnHoldClicked(NextStep());
        onClickCount += levels;
        return levels > 0;
    }

    protected override void Released()
    {
        base.Released();
        DBHelper.SaveSoon();
    }

    /// <summary>1, 2, 4 … 256 levels, after 50, 100, 200, 350, 550, 800, 1100 and 1450 of them.</summary>
    int NextStep()
    {
        if (multiplier < LastGrowth && onClickCount > LevelsBeforeGrowth * (1 + multiplier * (multiplier - 1) / 2)) multiplier++;
        return 1 << (multiplier - 1);
    }
}
