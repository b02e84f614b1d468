using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A band of light through some points, white inside and outlined like every drawing.</summary>
abstract class Ray : Drawable
{
    const float Outline = 0.04f, CorePart = 0.45f;

    protected Ray() => Layer = BattleLayer.Effects;

    protected void DrawThrough(Painter painter, ReadOnlySpan<Vector2> points, float width)
    {
        Draw(painter, points, width + 2 * Outline, Theme.Plum * Alpha);
        Draw(painter, points, width, Color * Alpha);
        Draw(painter, points, width * CorePart, Color.White * Alpha);
    }

    static void Draw(Painter painter, ReadOnlySpan<Vector2> points, float width, Color color)
    {
        for (int i = 1; i < points.Length; i++)
        {
            // A little beyond both ends, or every corner would gape.
            Vector2 beyond = (points[i] - points[i - 1]).ToUnit() * width / 4;
            painter.Stroke(points[i - 1] - beyond, points[i] + beyond, width, color, color);
        }
    }
}
