using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Points of a rectangle: (0, 0) is its upper left corner, (1, 1) the lower right.</summary>
public static class At
{
    public static readonly Vector2
        UpperLeft = new(0, 0), Top = new(0.5f, 0), UpperRight = new(1, 0),
        Left = new(0, 0.5f), Middle = new(0.5f, 0.5f), Right = new(1, 0.5f),
        LowerLeft = new(0, 1), Bottom = new(0.5f, 1), LowerRight = new(1, 1);
}

/// <summary>Which sides of a rectangle follow the room that its parent has left.</summary>
[Flags]
public enum Stretch { None = 0, Width = 1, Height = 2, Both = 3 }
