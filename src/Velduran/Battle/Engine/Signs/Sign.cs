using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something drawn as on the canvas, in its points and y down, that stands at a place in the battle.</summary>
abstract class Sign : Drawable
{
    static readonly Affine fromPoints = Affine.Stretch(GameCameraController.UnitsPerPoint, -GameCameraController.UnitsPerPoint);

    /// <param name="order">What is said covers numbers, and numbers cover bars.</param>
    protected Sign(int order) => (Layer, Order) = (BattleLayer.Signs, order);

    /// <summary>World units over the place of the node.</summary>
    public float Height { get; init; }

    public sealed override void Draw(Painter painter)
    {
        if (Alpha == 0) return;
        (Affine view, Color tint) = (painter.View, painter.Tint);
        painter.Tint = Painter.Multiply(tint, Color.White * Alpha);
        painter.View = fromPoints * Affine.Move(0, Height) * Node.DrawnPlace * view;
        Paint(painter);
        (painter.View, painter.Tint) = (view, tint);
    }

    /// <summary>Around the origin.</summary>
    protected abstract void Paint(Painter painter);
}
