namespace Velduran.Engine;

public enum Channel : byte { Rotate, X, Y, ScaleX, ScaleY }

/// <summary>How one part moves in a clip.</summary>
public sealed record ClipTrack(string Part, Channel Channel, Curve Curve);

/// <summary>Something that happens at a moment of a clip: the blow lands, the shot leaves.</summary>
public readonly record struct ClipEvent(float Time, string Name);

/// <summary>One movement of a body, such as "run", shared by all figures of its family.</summary>
public sealed class AnimationClip
{
    public required string Name { get; init; }

    /// <summary>Seconds.</summary>
    public required float Duration { get; init; }

    public required bool Loops { get; init; }

    /// <summary>World units a second at which the feet do not slide; 0 when the clip goes nowhere.</summary>
    public float Speed { get; init; }

    public ClipEvent[] Events { get; init; } = [];

    public required ClipTrack[] Tracks { get; init; }
}
