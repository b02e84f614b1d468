using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Moves its node after a target and comes to rest gently.</summary>
sealed class MyCamera2DFollow : Component
{
    const float CatchUpSeconds = 0.3f, WayBack = 15;

    public FollowAxis X { get; } = new();

    public FollowAxis Y { get; } = new() { DeadZone = 0.5f };

    public Node? m_Target { get; private set; }

    public bool m_EnableFollow { get; private set; }

    /// <summary>Seconds that it lags behind while it is in no hurry.</summary>
    public float m_Damping { get; set; } = 1;

    public void StartFollow(Node target)
    {
        (m_Target, m_EnableFollow) = (target, true);
        X.Restart();
        Y.Restart();
    }

    public void StopFollow() => m_EnableFollow = false;

    /// <summary>Where in the view the target belongs, from the lower left corner.</summary>
    public void SetTargetRatio(float ratioW, float ratioH) => (X.Ratio, Y.Ratio) = (ratioW, ratioH);

    /// <summary>From the target to the camera.</summary>
    public Vector2 GetCamOffset() => new(X.Offset, Y.Offset);

    /// <summary>Without a target it looks at itself.</summary>
    public Vector2 GetTargetPosition() => (m_Target.Exists() ? m_Target : Node).Position;

    /// <summary>From now on it goes back only a little from where the target is.</summary>
    public void UpdateMinPos()
    {
        if (m_Target.Exists()) X.Min = m_Target.Position.X + X.Offset - WayBack;
    }

    /// <summary>Looks at the target at once.</summary>
    public void ForceUpdateOffset()
    {
        if (m_Target.Exists()) Node.Jump(new(X.Jump(m_Target.Position.X), Y.Jump(m_Target.Position.Y)));
    }

    /// <summary>One step after the target; without <paramref name="smooth"/> the whole way.</summary>
    public void UpdateOffset(bool smooth)
    {
        if (!m_EnableFollow || !m_Target.Exists()) return;
        (Vector2 camera, Vector2 target) = (Node.Position, m_Target.Position);
        X.Look(camera.X, target.X);
        Y.Look(camera.Y, target.Y);
        float seconds = !smooth ? 0 : X.IsCatchingUp || Y.IsCatchingUp ? CatchUpSeconds : m_Damping;
        Node.Position = new(X.Step(camera.X, target.X, seconds), Y.Step(camera.Y, target.Y, seconds));
    }

    protected override void PhysicsStep() => UpdateOffset(smooth: true);
}
