using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Moves, turns and scales its node, and does what was scheduled: <c>timed.schedule(TimedActions.dashBy(way, 0.3f))</c>.
/// A frame is cut wherever an action is due, so every frame rate gives the same result. It rests until <see cref="setAwake"/>.
/// </summary>
partial class TimedNode : Component
{
    /// <summary>Turns are told in degrees for each of these seconds.</summary>
    public const float Beat = 1 / 60f;

    readonly InGameManager game = InGameManager.getInstance();
    readonly List<TimedAction> scheduled = [];

    /// <summary>Degrees about the two axes of the picture, which is seen narrower for them.</summary>
    Vector2 tilt;

    /// <summary>Written only when it changes, so that others may scale a node that this only moves.</summary>
    Vector2 shown;

    public IReadOnlyList<TimedAction> events => scheduled;

    /// <summary>Its own clock, which the callbacks are asked with.</summary>
    public float localTime { get; private set; }

    public Vector2 velocity { get; private set; }
    public Vector2 acceleration { get; private set; }
    public float angle { get; set; }

    /// <summary>Degrees a <see cref="Beat"/>.</summary>
    public float palstance { get; private set; }

    /// <summary>Added to <see cref="palstance"/> each second.</summary>
    public float angularAcceleration { get; set; }

    /// <summary>Degrees a second about all three axes, beside any other turn.</summary>
    public Vector3 Spin { get; set; }

    /// <summary>The scale of its node, whatever a spin makes of it.</summary>
    public Vector2 Size { get; set; }

    /// <summary>While there is one, it tells the velocity.</summary>
    public Func<float, Vector2>? moveBy { get; private set; }

    /// <summary>While there is one, it tells the degrees a <see cref="Beat"/> in place of <see cref="palstance"/>.</summary>
    public Func<float, float>? rotateBy { get; set; }

    /// <summary>While there is one, it tells the <see cref="Size"/>.</summary>
    public Func<float, Vector2>? scaleWith { get; set; }

    /// <summary>With one it points along its way while that bends, and so many degrees further.</summary>
    public float? checkRotateOffset { get; private set; }

    public bool moveByNode { get; set; } = true;
    public bool rotateByNode { get; set; } = true;

    /// <summary>Its clock runs.</summary>
    public bool tick { get; private set; }

    /// <summary>It does anything at all.</summary>
    public bool operating { get; private set; }

    public bool bRetainTick { get; private set; } = true;

    /// <summary>Goes along with slow motion and double speed.</summary>
    public bool timeSlowSensitive { get; private set; } = true;

    /// <summary>Goes on while the battle is paused.</summary>
    public bool pauseMenuItem { get; init; }

    public void schedule(TimedAction action) => scheduled.Add(action with { condition = action.condition with { } });

    /// <summary>Ends a motion. It comes before all else that is due then, or it would end the next motion of a chain.</summary>
    public void EndAfter(float seconds, Action<TimedNode> end) => scheduled.Insert(0, new(new(seconds), end));

    /// <summary>One frame; called by itself while it is on stage.</summary>
    public void nodeUpdate()
    {
        if (!operating || Clock.IsPaused && !pauseMenuItem) return;
        foreach (TimedAction action in scheduled) action.condition.BeginUpdate();
        scheduled.RemoveAll(static action => action.condition.IsOver);

        float left = timeSlowSensitive && !Clock.IsPaused ? Clock.Delta : Clock.RealDelta;
        for (FireWhatIsDue(); left > 0 && operating && IsAwake; FireWhatIsDue())
        {
            float seconds = left;
            foreach (TimedAction action in scheduled) seconds = Math.Min(seconds, action.condition.SecondsLeft);
            Pass(seconds);
            left -= seconds;
        }
        Show();
    }

    protected override void Created() => (angle, Size, shown) = (Node.Rotation, Node.Scale, Node.Scale);

    protected override void EveryFrame() => nodeUpdate();

    void FireWhatIsDue()
    {
        while (IsAwake && scheduled.FindIndex(static action => action.condition.IsDue) is >= 0 and var first)
        {
            TimedAction due = scheduled[first];
            if (due.condition.TakeTurn()) due.callback(this);
        }
    }

    void Pass(float seconds)
    {
        foreach (TimedAction action in scheduled) action.condition.localFrames += seconds;
        float before = localTime;
        if (tick) localTime += seconds;

        // Speeds are taken halfway: that is exact for all that change evenly.
        float halfway = (before + localTime) / 2;
        if (moveByNode) Move(seconds, halfway);
        if (rotateByNode) Turn(seconds, halfway);
        if (scaleWith != null) Size = scaleWith(localTime);
    }

    void Move(float seconds, float halfway)
    {
        Node.Position += (moveBy?.Invoke(halfway) ?? velocity + acceleration * seconds / 2) * seconds;
        velocity = moveBy?.Invoke(localTime) ?? velocity + acceleration * seconds;
        if (checkRotateOffset is { } offset && acceleration != Vector2.Zero && velocity.X != 0) angle = TimedActions.getRotation(velocity) + offset;
    }

    void Turn(float seconds, float halfway)
    {
        float pace = rotateBy?.Invoke(halfway) ?? palstance + angularAcceleration * seconds / 2;
        if (rotateBy == null) palstance += angularAcceleration * seconds;
        angle += (pace / Beat + Spin.Z) * seconds;
        tilt += new Vector2(Spin.Y, Spin.X) * seconds;
    }

    void Show()
    {
        if (rotateByNode) Node.Rotation = angle += angle > 180 ? -360 : angle < -180 ? 360 : 0;
        Vector2 scale = Size * new Vector2(float.CosPi(tilt.X / 180), float.CosPi(tilt.Y / 180));
        if (scale != shown) Node.Scale = shown = scale;
    }
}
