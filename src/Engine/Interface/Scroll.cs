using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// Shows a part of what lies on it and lets the finger move it: with inertia, and with a bounce at the ends.
/// One child holds the content, usually a column, row or grid.
/// </summary>
public class Scroll : TouchArea
{
    /// <summary>Part of the speed that is left after a second of gliding.</summary>
    const float Glide = 0.06f;

    /// <summary>How fast it comes back from beyond an end.</summary>
    const float Spring = 14;

    const float SlowestGlide = 20, PointsANotch = 90, FastEnoughToStop = 60;

    readonly bool isVertical;
    float offset, speed, goal = float.NaN, dragged;

    public Scroll(bool isVertical = true)
    {
        this.isVertical = isVertical;
        Clips = true;
    }

    /// <summary>Points between the start of the content and the start of what is shown.</summary>
    public float Offset
    {
        get => offset;
        set
        {
            offset = value;
            Stop();
            Show();
        }
    }

    /// <summary>How far the content can move.</summary>
    public float Longest => Math.Max(0, Along(ContentSize) - Along(Size));

    /// <summary>Points a second.</summary>
    public float Speed => speed;

    public Vector2 ContentSize => Inner is { } inner ? inner.Size + Around(inner.Margin) : Vector2.Zero;

    /// <summary>Ended by the finger or by its own end.</summary>
    public bool IsMoving => IsPressed || speed != 0 || !float.IsNaN(goal);

    UiNode? Inner => Children.Count > 0 ? Children[0] as UiNode : null;

    public void Stop() => (speed, goal) = (0, float.NaN);

    /// <summary>Glides there.</summary>
    public void ScrollTo(float newOffset) => (speed, goal) = (0, Math.Clamp(newOffset, 0, Longest));

    /// <summary>Glides until this part of the content stands in the middle, as far as the ends allow.</summary>
    public void ScrollTo(UiNode part)
    {
        Vector2 middle = part.PointIn(this, At.Middle);
        ScrollTo(offset + Along(middle) - Along(Size) / 2);
    }

    protected override Vector2 Measure(Vector2 room) => Inner?.OuterFit(Endless(room)) ?? Vector2.Zero;

    protected override void Arrange()
    {
        if (Inner is not { } inner) return;
        Vector2 needed = inner.OuterFit(Endless(InnerSize));
        Vector2 place = isVertical ? new(InnerSize.X, needed.Y) : new(needed.X, InnerSize.Y);
        inner.Settle(InnerCorner, place, Align);
        if (!IsPressed) offset = Math.Clamp(offset, 0, Longest);
        Show();
    }

    protected internal override bool Intercepts() => Math.Abs(speed) > FastEnoughToStop;

    protected override void Pressed(Vector2 point)
    {
        Stop();
        dragged = 0;
    }

    protected internal override bool TakesDrag(Vector2 way) =>
        Longest > 0 && Math.Abs(Along(way)) >= Math.Abs(way.X + way.Y - Along(way));

    protected internal override void Dragged(Vector2 point, Vector2 way)
    {
        bool isBeyond = offset < 0 || offset > Longest;
        float moved = -Along(way) * (isBeyond ? 0.4f : 1);
        offset += moved;
        dragged += moved;
    }

    protected internal override bool Wheeled(float notches)
    {
        if (Longest == 0) return false;
        ScrollTo((float.IsNaN(goal) ? offset : goal) - notches * PointsANotch);
        return true;
    }

    protected override void EveryFrame()
    {
        float seconds = Clock.RealDelta;
        if (Size == Vector2.Zero) return; // before its first layout it knows no ends
        if (!IsMoving && offset >= 0 && offset <= Longest || seconds <= 0) return;
        if (IsPressed) FollowFinger(seconds);
        else if (!float.IsNaN(goal)) GlideToGoal(seconds);
        else GlideOn(seconds);
        Show();
    }

    void FollowFinger(float seconds)
    {
        // A finger that rests before it lets go throws nothing.
        speed = MathHelper.Lerp(speed, dragged / seconds, Math.Min(1, seconds * 25));
        dragged = 0;
    }

    void GlideToGoal(float seconds)
    {
        offset = MathHelper.Lerp(offset, goal, 1 - MathF.Exp(-Spring * seconds));
        if (Math.Abs(offset - goal) > 0.3f) return;
        offset = goal;
        goal = float.NaN;
    }

    void GlideOn(float seconds)
    {
        float end = Math.Clamp(offset, 0, Longest);
        speed *= MathF.Pow(offset == end ? Glide : 1e-6f, seconds);
        offset += speed * seconds;
        if (Math.Abs(speed) < SlowestGlide) speed = 0;
        if (offset == end) return;
        end = Math.Clamp(offset, 0, Longest);
        offset = MathHelper.Lerp(offset, end, 1 - MathF.Exp(-Spring * seconds));
        if (Math.Abs(offset - end) < 0.3f) offset = end;
    }

    void Show()
    {
        if (Inner is not { } inner) return;
        // Whole pixels keep texts and lines in step with each other.
        float pixels = Canvas?.PixelsPerPoint ?? 1;
        float shown = -MathF.Round(offset * pixels) / pixels;
        inner.Position = isVertical ? new(0, shown) : new(shown, 0);
    }

    internal float Along(Vector2 value) => isVertical ? value.Y : value.X;

    Vector2 Endless(Vector2 room) => isVertical ? new(room.X, float.PositiveInfinity) : new(float.PositiveInfinity, room.Y);
}
