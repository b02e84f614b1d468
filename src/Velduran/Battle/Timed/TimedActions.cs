using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Builds what a <see cref="TimedNode"/> does. All times are seconds; an offset is how much of the first delay has passed already.</summary>
static partial class TimedActions
{
    public static TimedAction callFunc(Action action, float delay = 0, int times = 1, float offSet = 0) => callFunc(_ => action(), delay, times, offSet);

    public static TimedAction callFunc(Action<TimedNode> action, float delay = 0, int times = 1, float offSet = 0) => new(new(delay, times, offSet), action);

    /// <summary>A turn at which the condition does not hold is used up all the same.</summary>
    public static TimedAction callFuncIf(Action action, Func<bool> condition, float delay = 0, int times = 1, float offSet = 0) =>
        callFunc(() => { if (condition()) action(); }, delay, times, offSet);

    /// <summary>A pause in a chain.</summary>
    public static TimedAction delay(float time) => callFunc(static _ => { }, time);

    public static TimedAction removeSelf(float delay = 0) => callFunc(static node => node.removeSelf(), delay);

    public static TimedAction repeatForever(Action action, float delay, float offSet = 0) => callFunc(action, delay, Condition.Forever, offSet);

    public static TimedAction repeatForever(Action<TimedNode> action, float delay, float offSet = 0) => callFunc(action, delay, Condition.Forever, offSet);

    /// <summary>A <see cref="sequence"/>, again and again.</summary>
    public static TimedAction repeatForever(params TimedAction[] events)
    {
        TimedAction chain = sequence(events);
        return chain with { condition = chain.condition with { timesUpperBound = Condition.Forever } };
    }

    public static TimedAction repeatUntil(Action action, float delay, Func<bool> exit, int times = Condition.Forever, float offSet = 0) =>
        new(new(delay, times, offSet) { exitFunc = exit }, _ => action());

    public static TimedAction repeatUntil(TimedAction action, Func<bool> exit, float offSet = 0) =>
        action with { condition = new(action.condition.period, Condition.Forever, offSet) { exitFunc = exit } };

    /// <summary>Once, as soon as <paramref name="start"/> holds; that is asked in every update after the delay.</summary>
    public static TimedAction executeOn(TimedAction action, Func<bool> start, float delay = 0) =>
        action with { condition = new(period: 0, localFrames: -delay) { startFunc = start } };

    /// <summary>One after the other: each waits for the periods of those before it.</summary>
    public static TimedAction sequence(params TimedAction[] events)
    {
        var chained = new TimedAction[events.Length];
        float total = 0;
        for (int i = 0; i < events.Length; total += events[i++].condition.period) chained[i] = events[i].Later(total);
        return Group(chained, total);
    }

    /// <summary>Side by side.</summary>
    public static TimedAction spawn(params TimedAction[] events) =>
        Group(events, events.Select(static action => action.condition.period).DefaultIfEmpty().Max());

    public static float getLength(Vector2 vector) => vector.Length();

    public static Vector2 getDirection(float angle) => Directions.FromDegrees(angle);

    /// <summary>Degrees by which something that is drawn pointing up is turned to point along it, from -180 to 180.</summary>
    public static float getRotation(Vector2 vector) => vector == Vector2.Zero ? 0 : (vector.ToDegrees() + 450) % 360 - 180;

    public static Vector2 rotate(Vector2 vector, float angle) => MyUtils.RotateVector2(vector, angle);

    /// <summary>Mirrored at the line whose <see cref="getRotation"/> is this angle.</summary>
    public static Vector2 flip(Vector2 vector, float angle) => rotate(vector, 2 * (angle - getRotation(vector)));

    static TimedAction Group(TimedAction[] events, float time) => Lasting(time, delay: 0, node => Array.ForEach(events, node.schedule));

    /// <summary>Begins after its delay, and takes its time in a chain.</summary>
    static TimedAction Lasting(float time, float delay, Action<TimedNode> begin) => callFunc(begin, time, offSet: time - delay);
}
