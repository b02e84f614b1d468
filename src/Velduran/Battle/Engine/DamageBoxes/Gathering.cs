using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Pictures that keep flying in to its place from all around: a <see cref="Stream"/> the other way round.</summary>
/// <param name="spray">Its speed and life say how far away they begin.</param>
sealed class Gathering(Spray spray) : Drawable
{
    /// <summary>Each comes from the widest gap that those before it have left.</summary>
    const float GoldenAngle = 137.5f;

    readonly Picture picture = ArtStore.Shared.Get(spray.Picture);
    float age, stoppedAt;

    /// <summary>Seconds that each is on its way, at a speed of 1.</summary>
    public float Life { get; set; } = spray.Life;

    public float Speed { get; set; } = 1;

    public bool IsEmitting => float.IsPositiveInfinity(stoppedAt);

    public void Play() => (Node.Active, age, stoppedAt) = (true, 0, float.PositiveInfinity);

    /// <summary>What is on its way still arrives.</summary>
    public void Stop() => stoppedAt = Math.Min(stoppedAt, age);

    public override void Draw(Painter painter)
    {
        if (Life <= 0) return;
        float gap = Life / spray.Count;
        for (int number = (int)(age / gap), oldest = Math.Max(0, number - spray.Count); number >= oldest; number--)
        {
            if (number * gap >= stoppedAt) continue;
            float angle = number * GoldenAngle;
            Vector2 start = Directions.FromDegrees(angle) * spray.Speed * spray.Life;
            new SprayPiece(start, -start / Life, Life, angle, 0).Draw(painter, spray, picture, age - number * gap, Node.DrawnPlace, Alpha);
        }
    }

    protected override void Animate() => age += Clock.Delta * Speed;
}
