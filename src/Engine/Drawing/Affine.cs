using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Moves, turns, stretches and slants: x' = A·x + C·y + X, y' = B·x + D·y + Y.</summary>
public readonly record struct Affine(float A, float B, float C, float D, float X, float Y)
{
    public static readonly Affine Identity = new(1, 0, 0, 1, 0, 0);

    /// <summary>Scaled first, then turned counter-clockwise (y up), then moved.</summary>
    public static Affine Create(Vector2 position, float degrees, Vector2 scale)
    {
        if (degrees == 0) return new(scale.X, 0, 0, scale.Y, position.X, position.Y);
        var (sin, cos) = MathF.SinCos(MathHelper.ToRadians(degrees));
        return new(cos * scale.X, sin * scale.X, -sin * scale.Y, cos * scale.Y, position.X, position.Y);
    }

    public static Affine Move(float x, float y) => new(1, 0, 0, 1, x, y);

    public static Affine Stretch(float x, float y) => new(x, 0, 0, y, 0, 0);

    /// <summary>First <paramref name="inner"/>, then <paramref name="outer"/>.</summary>
    public static Affine operator *(in Affine inner, in Affine outer) => new(
        inner.A * outer.A + inner.B * outer.C,
        inner.A * outer.B + inner.B * outer.D,
        inner.C * outer.A + inner.D * outer.C,
        inner.C * outer.B + inner.D * outer.D,
        inner.X * outer.A + inner.Y * outer.C + outer.X,
        inner.X * outer.B + inner.Y * outer.D + outer.Y);

    /// <summary>How much longer things become, on average of both directions.</summary>
    public float Magnification => MathF.Sqrt(MathF.Abs(A * D - B * C));

    public Vector2 Apply(Vector2 point) => new(A * point.X + C * point.Y + X, B * point.X + D * point.Y + Y);

    /// <summary>The way back; a flattened space leads to its origin.</summary>
    public Affine Inverse()
    {
        float size = A * D - B * C;
        if (size == 0) return new(0, 0, 0, 0, 0, 0);
        return new(D / size, -B / size, -C / size, A / size, (C * Y - D * X) / size, (B * X - A * Y) / size);
    }
}
