using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>A circle, or a box given by the ways from its centre to the middle of two sides, somewhere in the scene.</summary>
readonly struct Shape
{
    readonly Vector2 centre, right, up, reach;
    readonly float radius;

    public Shape(Vector2 centre, float radius)
    {
        (this.centre, this.radius) = (centre, radius);
        reach = new(radius);
    }

    public Shape(Vector2 centre, Vector2 right, Vector2 up)
    {
        (this.centre, this.right, this.up) = (centre, right, up);
        reach = new(MathF.Abs(right.X) + MathF.Abs(up.X), MathF.Abs(right.Y) + MathF.Abs(up.Y));
    }

    /// <summary>Touching edges count.</summary>
    public bool Touches(in Shape other)
    {
        Vector2 way = other.centre - centre;
        if (MathF.Abs(way.X) > reach.X + other.reach.X || MathF.Abs(way.Y) > reach.Y + other.reach.Y) return false;
        if (radius == 0 && other.radius == 0)
            return !(IsParted(other, right) || IsParted(other, up) || IsParted(other, other.right) || IsParted(other, other.up));

        float near = radius + other.radius;
        Vector2 gap = radius == 0 ? way - Inside(way) : way + other.Inside(-way);
        return gap.LengthSquared() <= near * near;
    }

    /// <summary>How far a ray goes until it meets this: 0 from inside, infinity when it passes by.</summary>
    /// <param name="direction">Of length 1.</param>
    public float DistanceAlong(Vector2 start, Vector2 direction)
    {
        Vector2 way = centre - start;
        float enters = 0, leaves = float.PositiveInfinity;
        if (radius > 0)
        {
            float middle = Vector2.Dot(way, direction), halfSquared = radius * radius - way.LengthSquared() + middle * middle;
            if (halfSquared < 0) return float.PositiveInfinity;
            Narrow(middle, MathF.Sqrt(halfSquared));
        }
        else
            foreach (Vector2 side in (ReadOnlySpan<Vector2>)[right, up])
            {
                float pace = Vector2.Dot(direction, side), gap = Vector2.Dot(way, side);
                if (pace != 0) Narrow(gap / pace, side.LengthSquared() / MathF.Abs(pace));
                else if (MathF.Abs(gap) > side.LengthSquared()) return float.PositiveInfinity;
            }
        return enters <= leaves ? enters : float.PositiveInfinity;

        void Narrow(float middle, float half) => (enters, leaves) = (Math.Max(enters, middle - half), Math.Min(leaves, middle + half));
    }

    /// <summary>How far a circle goes until it bumps into this; nothing when it passes by, moves away or does not get so far.</summary>
    /// <param name="direction">Of length 1.</param>
    public (float Distance, Vector2 Normal)? Stops(Vector2 start, float size, Vector2 direction, float length)
    {
        Vector2 from = start - centre;
        if (MathF.Abs(from.X) > reach.X + size + length || MathF.Abs(from.Y) > reach.Y + size + length) return null;

        float near = radius + size;
        float distance = (from - Inside(from)).LengthSquared() <= near * near ? 0 : DistanceToOutline(from, direction, near);
        if (distance >= length) return null;
        Vector2 there = from + direction * distance, away = there - Inside(there);
        return Vector2.Dot(away, direction) < 0 ? (distance, Vector2.Normalize(away)) : null;
    }

    /// <summary>The same as a ray against this box grown on all sides, whose corners are round.</summary>
    /// <param name="from">From the centre.</param>
    float DistanceToOutline(Vector2 from, Vector2 direction, float grownBy)
    {
        if (radius > 0) return new Shape(Vector2.Zero, grownBy).DistanceAlong(from, direction);
        float distance = new Shape(Vector2.Zero, Grown(right), Grown(up)).DistanceAlong(from, direction);
        if (float.IsInfinity(distance)) return distance;
        Vector2 there = from + direction * distance;
        return IsBeyond(right) && IsBeyond(up) ? new Shape(Inside(there), grownBy).DistanceAlong(from, direction) : distance;

        Vector2 Grown(Vector2 side) => side * (1 + grownBy / side.Length());
        bool IsBeyond(Vector2 side) => MathF.Abs(Vector2.Dot(there, side)) > side.LengthSquared();
    }

    /// <summary>Looking along <paramref name="side"/>, a gap lies between the two boxes.</summary>
    bool IsParted(in Shape other, Vector2 side) =>
        MathF.Abs(Vector2.Dot(other.centre - centre, side)) > Extent(side) + other.Extent(side);

    float Extent(Vector2 side) => MathF.Abs(Vector2.Dot(right, side)) + MathF.Abs(Vector2.Dot(up, side));

    /// <summary>The point of the box that is nearest to <paramref name="point"/>, both from the centre; a circle answers its centre.</summary>
    Vector2 Inside(Vector2 point) => Along(right, point) + Along(up, point);

    static Vector2 Along(Vector2 side, Vector2 point)
    {
        float length = side.LengthSquared();
        return length == 0 ? Vector2.Zero : side * Math.Clamp(Vector2.Dot(point, side) / length, -1, 1);
    }
}
