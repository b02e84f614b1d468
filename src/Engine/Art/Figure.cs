using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>A moving figure in the world, its feet at the place of its node: <c>new Figure("Knight")</c>.</summary>
public sealed class Figure(string name) : Drawable
{
    public Skeleton Skeleton { get; } = new(ArtStore.Shared.GetFigure(name));

    public override void Draw(Painter painter) => Skeleton.Draw(painter, Node.DrawnPlace, Color * Alpha);

    protected override void Animate() => Skeleton.Advance(Clock.Delta);
}
