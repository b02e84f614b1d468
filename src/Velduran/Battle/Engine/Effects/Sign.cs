using Velduran.Engine;

namespace Velduran;

/// <summary>Something drawn as on the canvas, in its points and y down, that stands at a place in the battle.</summary>
abstract class Sign : Drawable
{
    /// <summary>The width of the canvas over that of the battle's view.</summary>
    const float PointsPerUnit = 640 / 12f;

    static readonly Affine fromPoints = Affine.Stretch(1 / PointsPerUnit, -1 / PointsPerUnit);

    /// <param name="order">What is said covers numbers, and numbers cover bars.</param>
    protected Sign(int order) => (Layer, Order) = (BattleLayer.Signs, order);

    /// <summary>World units over the place of the node.</summary>
    public float Height { get; init; }

    public sealed override void Draw(Painter painter)
    {
        Affine view = painter.View;
        painter.View = fromPoints * Affine.Move(0, Height) * Node.DrawnPlace * view;
        Paint(painter);
        painter.View = view;
    }

    /// <summary>Around the origin.</summary>
    protected abstract void Paint(Painter painter);
}
