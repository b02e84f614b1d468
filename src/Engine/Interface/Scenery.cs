using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>
/// A window into a small world on the canvas, with y up like the big one:
/// <c>new Scenery(pointsPerUnit: 222) { Actors = [new Node { new Figure("Knight") }] }</c>.
/// </summary>
public class Scenery : UiNode
{
    readonly Node floor = new("floor");

    public Scenery(float pointsPerUnit)
    {
        (PointsPerUnit, Clips) = (pointsPerUnit, true);
        Add(floor);
    }

    public float PointsPerUnit
    {
        get => floor.Scale.X;
        set => floor.Scale = new(value, -value);
    }

    /// <summary>Where in this the world's (0, 0) lies, see <see cref="At"/>.</summary>
    public Vector2 Origin { get; set; } = At.Bottom;

    /// <summary>What is seen, in world units.</summary>
    public IEnumerable<Node> Actors
    {
        init { foreach (Node actor in value) floor.Add(actor); }
    }

    /// <summary>For actors that come and go later.</summary>
    public Node Floor => floor;

    internal World World { get; } = new();

    protected override void Arrange() => floor.Jump(Origin * Size);

    protected override void Paint(Painter painter)
    {
        // The places of what is drawn already lead down to the pixels of the window.
        Affine view = painter.View;
        painter.View = Affine.Identity;
        World.DrawAll(painter);
        painter.View = view;
    }
}
