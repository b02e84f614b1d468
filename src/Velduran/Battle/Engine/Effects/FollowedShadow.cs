using Velduran.Engine;

namespace Velduran;

/// <summary>A shadow that stays on the ground beneath whoever jumps or flies, and goes with it.</summary>
sealed class FollowedShadow : Shadow
{
    const float GoneAt = 5, Smallest = 0.3f, SeenUpTo = 2;

    public Node? m_Target
    {
        get;
        set => Active = (field = value) != null;
    }

    /// <summary>It shrinks with the height; otherwise it is seen only while its target is low.</summary>
    public bool m_ScaleWhenJump { get; init; } = true;

    protected override void AfterFrame()
    {
        if (!m_Target.Exists())
        {
            Active = false;
            return;
        }
        var (x, height) = m_Target.DrawnPlace.Apply(default);
        ScenePosition = new(x, 0);
        if (m_ScaleWhenJump) Scale = new(Math.Clamp(1 - height / GoneAt, Smallest, 1));
        else Look.Alpha = height <= SeenUpTo ? 1 : 0;
    }
}
