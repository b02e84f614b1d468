using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One colour over the whole view of the battle, wherever the camera is.</summary>
abstract class Cover : Drawable
{
    /// <summary>Further than any window shows.</summary>
    const float Beyond = 100;

    protected Cover() => Alpha = 0;

    public sealed override void Draw(Painter painter)
    {
        if (Alpha == 0 || Stage.World.Camera is not { } camera) return;
        Color color = Color * Alpha;
        painter.Fill(camera.Node.DrawnPlace.Apply(new(-Beyond)), new(2 * Beyond), color, color);
    }
}
