namespace Velduran.Engine;

/// <summary>A moving figure in the world, its feet at the place of its node: <c>new Figure("Knight")</c>.</summary>
public sealed class Figure(string name) : Drawable
{
    public Skeleton Skeleton { get; } = new(ArtStore.Shared.GetFigure(name));

    /// <summary>Moves on while the game is paused, at the same pace at double speed: figures on popups and pages.</summary>
    public bool InRealTime { get; init; }

    public override void Draw(Painter painter) => Skeleton.Draw(painter, Node.DrawnPlace, Color * Alpha);

    protected override void Animate() => Skeleton.Advance(InRealTime ? Clock.RealDelta : Clock.Delta);
}
