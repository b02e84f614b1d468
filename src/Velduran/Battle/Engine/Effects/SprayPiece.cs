using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One picture of a <see cref="Spray"/> on its way.</summary>
readonly record struct SprayPiece(Vector2 Start, Vector2 Velocity, float Life, float Angle, float Spin)
{
    /// <param name="way">Degrees, before the disorder that every spray has.</param>
    public static SprayPiece Throw(Spray spray, Vector2 start, float way) => new(
        start + Anywhere.Around(spray.Area.X / 2, spray.Area.Y / 2),
        Directions.FromDegrees(way) * spray.Speed * Anywhere.Between(0.6f, 1),
        spray.Life * Anywhere.Between(0.75f, 1),
        spray.IsUpright || spray.Speed > 0 && spray.Spin == 0 ? 0 : Anywhere.Between(0, 360),
        spray.Spin * Anywhere.Between(-1, 1));

    /// <param name="time">Seconds since it was thrown.</param>
    /// <param name="space">Where the point lies from which it was thrown.</param>
    public void Draw(Painter painter, Spray spray, Picture picture, float time, in Affine space, float alpha)
    {
        float part = time / Life;
        if (part is < 0 or >= 1 || picture.Texture is not { } texture) return;

        Vector2 position = Start + Velocity * time - new Vector2(0, spray.Gravity * time * time / 2);
        float size = MathHelper.Lerp(spray.From, spray.To, part * (2 - part)) / picture.PointsPerUnit;
        Affine place = Affine.Create(position, Angle + Spin * time, new(size, -size)) * space;
        painter.Quad(texture, picture.Part, -picture.Origin, picture.Size, place, spray.Color * (alpha * Math.Min(1, (1 - part) / spray.Fade)));
    }
}
