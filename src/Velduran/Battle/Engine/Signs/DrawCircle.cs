/*
 * Strokes a closed ring as a chain of straight pieces, whose corners are laid out in the node's
 * own space and then carried to its drawn place.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A ring of light around its node: how far something reaches.</summary>
sealed class DrawCircle : Drawable
{
    public DrawCircle() => Layer = BattleLayer.Effects;

    public float m_Width { get; set; } = 0.5f;
    public float m_Radius { get; set; } = 1;
    public int m_NumSegments { get; set; } = 128;

    public override void Draw(Painter painter)
    {
        Affine place = Node.DrawnPlace;
        Color light = (Color with { A = 0 }) * Alpha;
        for (int i = 0; i < m_NumSegments; i++) painter.Stroke(place.Apply(Corner(i)), place.Apply(Corner(i + 1)), m_Width, light, light);
    }

    /// <summary>
    /// With 128 segments each step turns by 2.8125 degrees, and number 128 is a full turn, which
    /// closes the ring.
    /// </summary>
    Vector2 Corner(int number) => Vector2.Rotate(new(m_Radius, 0), number * MathF.Tau / m_NumSegments);
}
