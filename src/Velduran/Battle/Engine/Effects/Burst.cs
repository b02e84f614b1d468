using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Pictures that fly apart from one point, and go back to their pool when the last is gone.</summary>
sealed class Burst : Drawable
{
    struct Piece
    {
        public Vector2 Velocity;
        public float Life, Angle, Spin;
    }

    readonly Spray[] sprays;
    readonly Picture[] pictures;
    readonly Piece[] pieces;
    readonly float length;
    float age;

    public Burst(params Spray[] sprays)
    {
        this.sprays = sprays;
        pictures = [.. sprays.Select(spray => ArtStore.Shared.Get(spray.Picture))];
        pieces = new Piece[sprays.Sum(spray => spray.Count)];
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
                float way = direction + spray.Direction + spray.Fan * ((i + Random.Shared.NextSingle()) / spray.Count - 0.5f);
                pieces[next++] = new()
                {
                    Velocity = Directions.FromDegrees(way) * spray.Speed * Between(0.6f, 1),
                    Life = spray.Life * Between(0.75f, 1),
                    Angle = spray.Speed > 0 && spray.Spin == 0 ? 0 : Between(0, 360),
                    Spin = spray.Spin * Between(-1, 1),
                };
            }
    }

    public override void Draw(Painter painter)
    {
        int next = 0;
        for (int kind = 0; kind < sprays.Length; kind++)
            for (int i = 0; i < sprays[kind].Count; i++)
                Draw(painter, sprays[kind], pictures[kind], pieces[next++]);
    }

    protected override void Animate()
    {
        age += Clock.Delta;
        if (age >= length) Node.Recycle();
    }

    void Draw(Painter painter, Spray spray, Picture picture, in Piece piece)
    {
        float time = age - spray.Delay, part = time / piece.Life;
        if (part is < 0 or >= 1 || picture.Texture is not { } texture) return;

        Vector2 position = piece.Velocity * time - new Vector2(0, spray.Gravity * time * time / 2);
        float size = MathHelper.Lerp(spray.From, spray.To, part * (2 - part)) / picture.PointsPerUnit;
        Affine place = Affine.Create(position, piece.Angle + piece.Spin * time, new(size, -size)) * Node.DrawnPlace;
        float alpha = Alpha * Math.Min(1, (1 - part) / spray.Fade);
        painter.Quad(texture, picture.Part, -picture.Origin, picture.Size, place, Color * alpha);
    }

    static float Between(float least, float most) => MathHelper.Lerp(least, most, Random.Shared.NextSingle());
}
