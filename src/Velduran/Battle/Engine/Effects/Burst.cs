using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Pictures that fly apart from one point, and go back to their pool when the last is gone.</summary>
sealed class Burst : Drawable
{
    readonly Spray[] sprays;
    readonly Picture[] pictures;
    readonly SprayPiece[] pieces;
    readonly float length;
    float age;
    bool isOnInterface;

    public Burst(params Spray[] sprays)
    {
        this.sprays = sprays;
        pictures = [.. sprays.Select(spray => ArtStore.Shared.Get(spray.Picture))];
        pieces = new SprayPiece[sprays.Sum(spray => spray.Count)];
        length = sprays.Max(spray => spray.Delay + spray.Life);
        Layer = BattleLayer.Effects;
    }

    /// <param name="direction">Degrees; everything is turned so that it flies there.</param>
    public void Play(float direction = 0)
    {
        age = 0;
        int next = 0;
        foreach (Spray spray in sprays)
            for (int i = 0; i < spray.Count; i++)
            {
                // Evenly over the fan with a little disorder: chance alone leaves holes.
                float way = direction + spray.Direction + spray.Fan * ((i + Anywhere.Between(0, 1)) / spray.Count - 0.5f);
                pieces[next++] = SprayPiece.Throw(spray, Vector2.Zero, way);
            }
    }

    public override void Draw(Painter painter)
    {
        Affine place = Node.DrawnPlace;
        int next = 0;
        for (int kind = 0; kind < sprays.Length; kind++)
            for (int i = 0; i < sprays[kind].Count; i++)
                pieces[next++].Draw(painter, sprays[kind], pictures[kind], age - sprays[kind].Delay, place, Alpha);
    }

    protected override void Created() => isOnInterface = Node.Above<Scenery>() != null;

    protected override void Animate()
    {
        age += isOnInterface ? Clock.RealDelta : Clock.Delta;
        if (age >= length) Node.Recycle();
    }
}
