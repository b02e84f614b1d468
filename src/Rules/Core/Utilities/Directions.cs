using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Ways and angles, in degrees counter-clockwise from the right.</summary>
static class Directions
{
    const float Nothing = 1e-5f;

    /// <summary>The same way with length 1; no way at all stays none.</summary>
    public static Vector2 ToUnit(this Vector2 way) => way.Length() is > Nothing and var length ? way / length : Vector2.Zero;

    public static float ToDegrees(this Vector2 way) => MathHelper.ToDegrees(MathF.Atan2(way.Y, way.X));

    public static Vector2 FromDegrees(float degrees)
    {
        var (sin, cos) = MathF.SinCos(MathHelper.ToRadians(degrees));
        return new(cos, sin);
    }
}
