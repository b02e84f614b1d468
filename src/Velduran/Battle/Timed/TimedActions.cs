using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Builds what a <see cref="TimedNode"/> does. All times are seconds; an offset is how much of the first delay has passed already.</summary>
static class TimedActions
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

    public static TimedAction setVelocity(Func<float, Vector2> move, bool resetTick, float delay = 0) => callFunc(node =>
    {
        node.setVelocity(move);
        if (resetTick) node.resetTick();
    }, delay);

    public static TimedAction setVelocity(Vector2 vector, float delay = 0) => callFunc(node => node.setVelocity(vector), delay);

    public static TimedAction setAcceleration(Vector2 vector, float delay = 0) => callFunc(node => node.setAcceleration(vector), delay);

    public static TimedAction setRotation(Func<float, float> rotate, float delay = 0) => callFunc(node => node.rotateBy = rotate, delay);

    public static TimedAction setScale(Func<float, Vector2> scale, float delay = 0) => callFunc(node => node.scaleWith = scale, delay);

    public static TimedAction stop(float delay = 0) => callFunc(static node => node.Stop(), delay);

    /// <summary>Spins by so many degrees about each axis.</summary>
    public static TimedAction rotateBy(Vector3 rotation, float time, float delay = 0) => callFunc(node =>
    {
        (node.rotateBy, node.Spin) = (null, rotation / time);
        node.EndAfter(time, static node => node.Spin = Vector3.Zero);
    }, delay);

    public static TimedAction rotateBy(float degrees, float time, float delay = 0) => callFunc(node =>
    {
        float goal = node.angle + degrees;
        node.rotateBy = null;
        node.setPalstance(degrees / time * TimedNode.Beat);
        node.EndAfter(time, node =>
        {
            node.setPalstance(0);
            node.angle = goal % 360;
        });
    }, delay);

    public static TimedAction scaleTo(Vector2 scale, float time, float delay = 0) => Lasting(time, delay, node =>
    {
        Vector2 from = node.Size;
        node.scaleWith = Curve(node, time, part => Vector2.Lerp(from, scale, part));
        node.EndAfter(time, node => (node.scaleWith, node.Size) = (null, scale));
    });

    /// <summary>Out by this distance and back.</summary>
    /// <param name="additive">Stays where others have moved it meanwhile.</param>
    public static TimedAction shake(Vector2 distance, float time, float delay = 0, bool additive = false) => callFunc(node =>
        Travel(node, time, part => distance * 4 * (1 - 2 * part), end: additive ? null : node.Node.Position), delay);

    /// <summary>Speeds up, then slows down.</summary>
    public static TimedAction tweenBy(Vector2 distance, float time, float delay = 0) => Lasting(time, delay, node => Tween(node, distance, time));

    /// <inheritdoc cref="tweenBy"/>
    public static TimedAction tweenTo(Vector2 position, float time, float delay = 0) =>
        Lasting(time, delay, node => Tween(node, position - node.Node.Position, time));

    /// <summary>At an even pace.</summary>
    /// <param name="bStop">Otherwise it keeps that pace afterwards.</param>
    public static TimedAction moveBy(Vector2 distance, float time, bool bStop = true, float delay = 0)
    {
        ArgumentOutOfRangeException.ThrowIfNegativeOrZero(time);
        return Lasting(time, delay, node =>
        {
            node.setVelocity(distance / time);
            if (bStop) node.EndAfter(time, static node => node.Stop());
        });
    }

    /// <summary>Ever quicker, and stands at once.</summary>
    public static TimedAction dashBy(Vector2 distance, float time, float delay = 0) =>
        Lasting(time, delay, node => Travel(node, time, part => distance * 2 * part, node.Node.Position + distance));

    /// <summary>Ever slower, until it stands.</summary>
    public static TimedAction slideBy(Vector2 distance, float time, float delay = 0) => Lasting(time, delay, node => Slide(node, distance, time));

    /// <inheritdoc cref="slideBy"/>
    /// <param name="position">In the scene.</param>
    public static TimedAction slideTo(Vector2 position, float time, float delay = 0) =>
        Lasting(time, delay, node => Slide(node, position - node.Node.ScenePosition, time));

    static TimedAction Group(TimedAction[] events, float time) => Lasting(time, delay: 0, node => Array.ForEach(events, node.schedule));

    /// <summary>Begins after its delay, and takes its time in a chain.</summary>
    static TimedAction Lasting(float time, float delay, Action<TimedNode> begin) => callFunc(begin, time, offSet: time - delay);

    static void Tween(TimedNode node, Vector2 distance, float time) =>
        Travel(node, time, part => distance * 4 * Math.Min(part, 1 - part), node.Node.Position + distance);

    static void Slide(TimedNode node, Vector2 distance, float time)
    {
        node.setVelocity(2 * distance / time);
        node.setAcceleration(-2 * distance / (time * time));
        node.EndAfter(time, static node => node.Stop());
    }

    /// <param name="pace">For each part of the time: how far it would come in all of it.</param>
    static void Travel(TimedNode node, float time, Func<float, Vector2> pace, Vector2? end)
    {
        node.setVelocity(Curve(node, time, part => pace(part) / time));
        node.EndAfter(time, node =>
        {
            node.Stop();
            if (end is { } place) node.Node.Position = place;
        });
    }

    /// <summary>Asked with the node's clock, it asks on with the part of the time that has passed from now on.</summary>
    static Func<float, Vector2> Curve(TimedNode node, float time, Func<float, Vector2> atPart)
    {
        float begin = node.localTime;
        return now => atPart(Math.Clamp((now - begin) / time, 0, 1));
    }
}
