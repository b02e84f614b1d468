using Velduran.Engine;

namespace Velduran;

/// <summary>How a camera follows in one direction: it rests while the target stays in its dead zone, and catches up once it leaves.</summary>
sealed class FollowAxis
{
    /// <summary>World units from the goal at which it has caught up.</summary>
    const float CloseEnough = 0.1f;

    float speed;
    bool hasCaughtUp, isHeld;

    /// <summary>World units that are seen in this direction.</summary>
    public float View { get; set; }

    /// <summary>Where in the view the target belongs, from the left or from below.</summary>
    public float Ratio { get; set; } = 0.5f;

    /// <summary>As a part of the view.</summary>
    public float DeadZone { get; set; }

    /// <summary>Looked at in place of the target.</summary>
    public float? Lock { get; set; }

    /// <summary>The camera never stands beyond these.</summary>
    public float Min { get; set; } = float.NegativeInfinity;

    /// <inheritdoc cref="Min"/>
    public float Max { get; set; } = float.PositiveInfinity;

    public bool IsCatchingUp { get; private set; } = true;

    /// <summary>From the target to the camera.</summary>
    public float Offset => View * (0.5f - Ratio);

    /// <summary>Does not rest before it has caught up once more.</summary>
    public void Restart() => hasCaughtUp = false;

    /// <summary>Where the camera belongs, without a way there.</summary>
    public float Jump(float target)
    {
        speed = 0;
        return Limited(GoalOf(target));
    }

    /// <summary>Decides whether it rests in this step.</summary>
    public void Look(float camera, float target)
    {
        float away = Math.Abs(GoalOf(target) - camera);
        bool hasLeft = away >= View * DeadZone / 2;
        if (IsCatchingUp && away <= CloseEnough) (IsCatchingUp, hasCaughtUp) = (false, true);
        IsCatchingUp |= hasLeft;
        isHeld = hasCaughtUp && !IsCatchingUp;
    }

    /// <summary>One physics step on a spring that never swings over.</summary>
    /// <param name="seconds">So long it would take to arrive at the pace of the first moment; 0 arrives at once.</param>
    public float Step(float camera, float target, float seconds)
    {
        if (isHeld)
        {
            speed = 0;
            return camera;
        }
        if (seconds <= 0) return Jump(target);
        float goal = GoalOf(target), pull = 2 / seconds, away = camera - goal;
        float push = (speed + pull * away) * Clock.StepLength, fade = MathF.Exp(-pull * Clock.StepLength);
        speed = (speed - pull * push) * fade;
        return Limited(goal + (away + push) * fade);
    }

    float GoalOf(float target) => (Lock ?? target) + Offset;

    float Limited(float place) => Math.Min(Math.Max(place, Min), Max);
}
