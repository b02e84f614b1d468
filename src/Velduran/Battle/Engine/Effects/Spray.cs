using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>One picture that is thrown several times from the same point.</summary>
/// <param name="Picture">Name of the drawing.</param>
/// <param name="Life">Seconds until the last of them is gone.</param>
sealed record Spray(string Picture, int Count, float Life)
{
    /// <summary>World units a second of the fastest.</summary>
    public float Speed { get; init; }

    /// <summary>Degrees: where the middle of the fan points, and how wide it is.</summary>
    public float Direction { get; init; }

    /// <inheritdoc cref="Direction"/>
    public float Fan { get; init; } = 360;

    /// <summary>Downwards, in units a second each second.</summary>
    public float Gravity { get; init; }

    /// <summary>Degrees a second of the quickest.</summary>
    public float Spin { get; init; }

    /// <summary>Stands as it is drawn; what neither flies nor turns otherwise lies as it falls.</summary>
    public bool IsUpright { get; init; }

    /// <summary>Parts of the drawing's own size at the beginning and the end.</summary>
    public float From { get; init; } = 1;

    /// <inheritdoc cref="From"/>
    public float To { get; init; } = 1;

    /// <summary>The last part of its life, in which it fades.</summary>
    public float Fade { get; init; } = 0.3f;

    public float Delay { get; init; }

    /// <summary>World units around the point in which they begin.</summary>
    public Vector2 Area { get; init; }

    /// <summary>With an alpha of 0 it adds light.</summary>
    public Color Color { get; init; } = Color.White;
}
