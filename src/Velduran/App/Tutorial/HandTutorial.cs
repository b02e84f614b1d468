using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A hand that taps on something, again and again, and follows it. It is only seen: the touch goes to what lies beneath.</summary>
sealed class HandTutorial : UiNode
{
    const float Length = 92;

    const float TapSeconds = 1.1f, Swing = 20, Tilt = 18;

    /// <summary>Parts of the time: until the finger is down, and until it leaves again.</summary>
    const float Down = 0.2f, Up = 0.35f;

    /// <summary>How deep the finger reaches into what it points at.</summary>
    const float Depth = 0.35f, Deepest = 34;

    readonly Image hand = new("ui/hand") { Height = Length, Pivot = new(0.4f, 0.06f) };
    UiNode? target;
    Vector2 side;

    public HandTutorial()
    {
        (IsTouchable, Active) = (false, false);
        Compose(hand);
    }

    /// <param name="position">Where the hand comes from: "top", "bottom", "left" or "right".</param>
    public void ShowHand(UiNode? target, string position)
    {
        (this.target, Active) = (target, target != null && !Constants.DISABLE_HAND_TUTORIAL);
        (side, hand.Rotation) = PoseOf(position);
    }

    /// <summary>Something together with the hand that taps on it.</summary>
    public static Rectangle RoomAround(Rectangle target, string position)
    {
        Vector2 edge = target.Center.ToVector2() + PoseOf(position).Side * (target.Size.ToVector2() + new Vector2(Length - Swing)) / 2;
        return Rectangle.Union(target, new((edge - new Vector2(Length / 2)).ToPoint(), new((int)Length)));
    }

    static (Vector2 Side, float Rotation) PoseOf(string position) => position switch
    {
        "top" => (new(0, -1), 180 - Tilt),
        "left" => (new(-1, 0), -90 + Tilt),
        "right" => (new(1, 0), 90 - Tilt),
        _ => (new(0, 1), Tilt),
    };

    protected override void AfterFrame()
    {
        if (target is not { IsAwake: true } || Parent is not UiNode place) return;
        Vector2 from = target.PointIn(place, At.UpperLeft), to = target.PointIn(place, At.LowerRight), half = (to - from) / 2;
        Vector2 depth = Vector2.Min(half * 2 * Depth, new(Deepest));

        float time = (float)(Clock.RealNow / TapSeconds % 1);
        float away = time < Down ? 1 - time / Down : time < Up ? 0 : (1 - MathF.Cos(MathF.PI * (time - Up) / (1 - Up))) / 2;
        Vector2 tip = (from + to) / 2 + side * (half - depth + new Vector2(Swing * away));
        Position = tip - hand.Pivot * hand.Size;
        hand.Scale = new(0.94f + 0.06f * away);
    }
}
