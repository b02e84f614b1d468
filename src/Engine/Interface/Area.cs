using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>A plain coloured rectangle; with a second colour it blends from top to bottom.</summary>
public class Area(Color top, Color? bottom = null) : UiNode
{
    protected override void Paint(Painter painter) =>
        painter.Fill(Vector2.Zero, Size, top, bottom ?? top);
}
