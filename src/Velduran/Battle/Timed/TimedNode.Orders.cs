using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// What it can be told and asked. An order without a delay holds at once.
partial class TimedNode
{
    public void setAwake(bool on) => tick = operating = on;

    public void setTimeSensitive(bool on) => timeSlowSensitive = on;

    public void setPalstance(float value) => palstance = value;

    public void setCheckRotate(float offset) => (rotateByNode, checkRotateOffset) = (true, offset);

    public void setVelocity(Func<float, Vector2> move, float delay = 0) => After(delay, () => moveBy = move);

    public void setVelocity(Vector2 vector, float delay = 0) => After(delay, () => (velocity, moveBy) = (vector, null));

    public void addVelocity(Vector2 vector, float delay = 0) => After(delay, () => setVelocity(velocity + vector));

    /// <summary>Goes on at the velocity that the callback told last.</summary>
    public void releaseMoveDelegate(float delay = 0) => After(delay, () => moveBy = null);

    public void setAcceleration(Vector2 vector, float delay = 0) => After(delay, () => (acceleration, moveBy) = (vector, null));

    /// <summary>Along its way, or with an offset so many degrees from its angle.</summary>
    public void setAcceleration(float amount, float delay = 0, float angleOffset = 0) =>
        After(delay, () => setAcceleration(amount * (angleOffset != 0 ? TimedActions.getDirection(angle + angleOffset) : velocity.ToUnit())));

    /// <summary>Stands where it is.</summary>
    public void Stop() => (velocity, acceleration, moveBy) = (Vector2.Zero, Vector2.Zero, null);

    public void beginTick(float delay = 0) => After(delay, () => tick = true);

    public void resetTick(float delay = 0) => After(delay, () => localTime = 0);

    /// <summary>At the earliest in its next update.</summary>
    public void pauseTick(float delay, bool keepOperating) => schedule(TimedActions.callFunc(() => Pause(keepOperating), delay));

    /// <summary>Awake for so many seconds; then its clock stands at 0.</summary>
    public void tempTick(float time, bool keepOperating)
    {
        setAwake(true);
        pauseTick(time, keepOperating);
        resetTick(time);
    }

    public void retainTick(float time, float delay = 0)
    {
        After(delay, () => bRetainTick = true);
        After(time + delay, () => bRetainTick = false);
    }

    /// <summary>Of the picture or figure on its node.</summary>
    public virtual void setOpacity(float alpha) => Get<ITinted>()?.Alpha = alpha;

    /// <summary>Back to its pool, with all that is still scheduled.</summary>
    public virtual void removeSelf(float delay = 0) => After(delay, Node.Recycle);

    public float getAngle() => angle;

    /// <summary>Degrees in the scene, less a quarter turn.</summary>
    public float getRotation(float offset = 0) => (new Vector2(Node.Place.A, Node.Place.B).ToDegrees() + 360) % 360 - 90 + offset;

    public Vector2 getDirection(float offset = 0) => TimedActions.getDirection(angle - 90 + offset);

    /// <summary>Degrees towards the hero, from -90 to 270.</summary>
    public float getPlayerDirection() => TimedActions.getRotation((game.m_Hero?.Node.ScenePosition ?? Vector2.Zero) - Node.ScenePosition) + 90;

    void Pause(bool keepOperating) => (tick, operating) = (false, operating && keepOperating);

    void After(float delay, Action order)
    {
        if (delay == 0) order();
        else schedule(TimedActions.callFunc(order, delay));
    }
}
