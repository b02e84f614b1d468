using Velduran.Engine;

namespace Velduran;

/// <summary>Moves its node sideways after a target and comes to rest gently; the height stays.</summary>
sealed class MyCamera2DFollow : Component
{
    /// <summary>So long it would take to arrive at the pace of the first moment.</summary>
    const float CatchUpSeconds = 0.3f;

    float speed;

    public Node? m_Target { get; set; }

    public bool m_EnableFollow { get; set; }

    /// <summary>World units by which it looks ahead of the target.</summary>
    public float LookAhead { get; init; }

    /// <summary>Looks at the target at once.</summary>
    public void ForceUpdateOffset()
    {
        speed = 0;
        if (m_Target.Exists()) Node.Jump(new(Goal, 0));
    }

    protected override void PhysicsStep()
    {
        if (!m_EnableFollow || !m_Target.Exists()) return;
        // A spring that never swings over.
        float pull = 2 / CatchUpSeconds, away = Node.Position.X - Goal;
        float push = (speed + pull * away) * Clock.StepLength, fade = MathF.Exp(-pull * Clock.StepLength);
        speed = (speed - pull * push) * fade;
        Node.Position = new(Goal + (away + push) * fade, 0);
    }

    float Goal => m_Target!.Position.X + LookAhead;
}
