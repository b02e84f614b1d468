using Microsoft.Xna.Framework;

namespace Velduran.Engine;

public enum BodyKind
{
    /// <summary>Follows its velocity, gravity and pushes.</summary>
    Dynamic,

    /// <summary>Follows its velocity only.</summary>
    Kinematic,

    /// <summary>Stands still.</summary>
    Static,
}

/// <summary>
/// Moves its node in physics steps, in the space of the parent. The colliders on the node and below it belong to it;
/// they never stop it, they only tell what it meets. <see cref="Node.Jump"/> puts it somewhere else.
/// </summary>
public sealed class Body : Component
{
    /// <summary>Units per second per second, downwards.</summary>
    public const float Gravity = 9.81f;

    bool isSimulated = true;

    internal List<Collider> Colliders { get; } = [];

    public BodyKind Kind { get; set; }

    public Vector2 Velocity { get; set; }

    /// <summary>Degrees per second, counter-clockwise.</summary>
    public float AngularVelocity { get; set; }

    /// <summary>0 for what does not fall.</summary>
    public float GravityScale { get; set; }

    /// <summary>Off, it neither moves nor meets anything; what it was touching is left at once.</summary>
    public bool IsSimulated
    {
        get => isSimulated;
        set
        {
            isSimulated = value;
            if (value) return;
            // From the end, as a listener may switch some of them off meanwhile.
            for (int i = Colliders.Count - 1; i >= 0; i--)
                if (i < Colliders.Count) Colliders[i].LeaveAll();
        }
    }

    /// <summary>A force that lasts one step, on a mass of 1.</summary>
    public void Push(Vector2 force)
    {
        if (Kind == BodyKind.Dynamic) Velocity += force * Clock.StepLength;
    }

    internal void Move()
    {
        if (!isSimulated || Kind == BodyKind.Static) return;

        // The mean of both velocities follows the parabola exactly, so that aimed throws land where they should.
        Vector2 before = Velocity;
        if (Kind == BodyKind.Dynamic) Velocity -= new Vector2(0, Gravity * GravityScale * Clock.StepLength);
        Node.Position += (before + Velocity) / 2 * Clock.StepLength;
        Node.Rotation += AngularVelocity * Clock.StepLength;
    }

    protected override void Created() => Node.MovesInSteps = true;

    protected override void Enabled() => Stage.Physics.Add(this);

    protected override void Disabled() => Stage.Physics.Remove(this);
}
