/*
 * Lines children up along one axis; Along, Across and Turn swap the axes, so Row and Column share
 * the same code. Measure adds up the lengths that children want in endless room. Arrange asks them
 * again, then shares out what is left or takes what is missing from children that yield.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Puts its children one after the other.</summary>
public abstract class Line : UiNode
{
    /// <summary>
    /// An overflow of up to this many points shrinks nothing.
    /// </summary>
    const float Unnoticed = 0.1f;

    readonly bool isRow;
    float gap;

    private protected Line(bool isRow, float gap)
    {
        (this.isRow, this.gap) = (isRow, gap);
        Align = isRow ? At.Left : At.Top;
    }

    /// <summary>Room between neighbours.</summary>
    public float Gap
    {
        get => gap;
        set => Change(ref gap, value);
    }

    protected override Vector2 Measure(Vector2 room)
    {
        // Starts one gap short, as the loop adds a gap per child; without children the result is
        // held at 0.
        float length = -gap, thickness = 0;
        foreach (UiNode child in Parts)
        {
            Vector2 needed = child.OuterFit(Endless(room));
            length += Along(needed) + gap;
            thickness = Math.Max(thickness, Across(needed));
        }
        return Turn(Math.Max(0, length), thickness);
    }

    protected override void Arrange()
    {
        Vector2 room = InnerSize;
        float left = Along(room) + gap, yielding = 0;
        int sharers = 0;
        foreach (UiNode child in Parts)
        {
            left -= gap;
            if (Shares(child)) sharers++;
            else left -= Along(child.OuterFit(Endless(room)));
            if (Yields(child)) yielding += Along(child.OuterFit(Endless(room)));
        }

        // What does not fit takes its room from the texts, whose letters shrink.
        float kept = left < -Unnoticed && yielding > 0 ? Math.Max(0, 1 + left / yielding) : 1;
        // With 30 too few and 120 yielding, 1 - 30 / 120 keeps 0.75 of each and nothing is left
        // over. With only 20 yielding they shrink to 0 and an overflow of 10 stays.
        if (kept < 1) left = Math.Min(0, left + yielding);
        float share = sharers == 0 ? 0 : Math.Max(0, left / sharers);
        // Sharers use up the free length, so only without them does Align move the whole line; an
        // overflow is then split by Align too.
        float place = sharers == 0 ? left * Along(Align) : 0;
        foreach (UiNode child in Parts)
        {
            float length = Shares(child) ? share : Along(child.OuterFit(Endless(room))) * (Yields(child) ? kept : 1);
            child.Settle(InnerCorner + Turn(place, 0), Turn(length, Across(room)), Align);
            place += length + gap;
        }
    }

    internal override bool CanBeNarrower
    {
        get
        {
            // A row inside another row passes on that its children can shrink, unless its own
            // width is fixed.
            if (isRow && !HasFixedWidth)
                foreach (UiNode child in Parts)
                    if (Yields(child)) return true;
            return false;
        }
    }

    /// <summary>
    /// A child that shares gets its length from the rest, so it must not count as yielding too.
    /// </summary>
    bool Yields(UiNode child) => isRow && child.CanBeNarrower && !Shares(child);

    bool Shares(UiNode child) => (child.Stretch & (isRow ? Stretch.Width : Stretch.Height)) != 0;

    float Along(Vector2 value) => isRow ? value.X : value.Y;

    float Across(Vector2 value) => isRow ? value.Y : value.X;

    Vector2 Turn(float along, float across) => isRow ? new(along, across) : new(across, along);

    Vector2 Endless(Vector2 room) => Turn(float.PositiveInfinity, Across(room));
}

/// <summary>From left to right.</summary>
public class Row(float gap = 0) : Line(isRow: true, gap);

/// <summary>From top to bottom.</summary>
public class Column(float gap = 0) : Line(isRow: false, gap);
