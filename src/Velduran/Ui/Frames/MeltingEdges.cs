using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Lies over a picture that is as wide as an upright page. In a wider window the picture melts into the page beside it.</summary>
/// <param name="page">The colour of that page.</param>
sealed class MeltingEdges(Color page) : UiNode
{
    const float Widest = 72;

    protected override void Paint(Painter painter)
    {
        float width = Math.Min(Widest, (Canvas!.Width - Size.X) / 2), middle = Size.Y / 2;
        if (width <= 0) return;
        painter.Stroke(new(0, middle), new(width, middle), Size.Y, page, Color.Transparent);
        painter.Stroke(new(Size.X, middle), new(Size.X - width, middle), Size.Y, page, Color.Transparent);
    }
}
