using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// A picture cut to a rounded rectangle, a circle, or a slice like that of a clock: icons in round slots,
/// rays behind a prize, rings that charge.
/// </summary>
/// <param name="picture">What is seen; without one it is a plain shape in the node's own colour.</param>
public class Cutout(Picture? picture) : UiNode
{
    const int StepsACorner = 8;

    readonly Picture? picture = picture;
    readonly Vector2[] rim = new Vector2[4 * (StepsACorner + 1) + 1];
    float radius;

    public Cutout(string picture) : this(ArtStore.Shared.Get(picture)) { }

    /// <summary>Of the corners; half of the size makes a circle.</summary>
    public float Radius
    {
        get => radius;
        set => Change(ref radius, value);
    }

    /// <summary>The slice that is seen, clockwise from the top: 0 to 1 is everything.</summary>
    public float From { get; set; }

    public float To { get; set; } = 1;

    /// <summary>Width of the picture in points; it covers this without one.</summary>
    public float PictureSize { get; set; }

    /// <summary>Where in this its middle lies, see <see cref="At"/>.</summary>
    public Vector2 PictureMiddle { get; set; } = At.Middle;

    /// <summary>Degrees, counter-clockwise; the cut stays.</summary>
    public float PictureRotation { get; set; }

    protected override Vector2 Measure(Vector2 room) => UnlessStretched(picture?.Size ?? Vector2.Zero);

    protected override void Arrange()
    {
        base.Arrange();
        float round = Math.Min(radius, Math.Min(Size.X, Size.Y) / 2);
        Vector2 straight = Size / 2 - new Vector2(round);
        rim[^1] = new(0, -Size.Y / 2);
        for (int i = 0; i < rim.Length - 1; i++)
        {
            int corner = i / (StepsACorner + 1);
            var side = new Vector2(corner < 2 ? 1 : -1, corner is 1 or 2 ? 1 : -1);
            float angle = (corner + (float)(i % (StepsACorner + 1)) / StepsACorner) * MathF.PI / 2;
            rim[i] = straight * side + round * new Vector2(MathF.Sin(angle), -MathF.Cos(angle));
        }
    }

    protected override void Paint(Painter painter)
    {
        Texture2D? texture = picture == null ? painter.White : picture.Texture;
        if (texture == null || To <= From) return;
        var pen = new Pen(this, painter, texture);
        for (int i = 0; i < rim.Length; i++) pen.DrawWedge(rim[i], rim[(i + 1) % rim.Length]);
    }

    /// <summary>Draws wedges from the middle to the rim, which fades out over one pixel.</summary>
    readonly ref struct Pen
    {
        readonly Cutout cutout;
        readonly Painter painter;
        readonly Texture2D texture;
        readonly Affine toPicture;
        readonly float pixel;

        public Pen(Cutout cutout, Painter painter, Texture2D texture)
        {
            (this.cutout, this.painter, this.texture) = (cutout, painter, texture);
            Vector2 natural = cutout.picture?.Size ?? Vector2.One, covering = cutout.Size / natural;
            float scale = cutout.PictureSize > 0 ? cutout.PictureSize / natural.X : Math.Max(covering.X, covering.Y);
            Vector2 middle = (cutout.PictureMiddle - At.Middle) * cutout.Size;
            toPicture = Affine.Create(middle, -cutout.PictureRotation, natural * scale).Inverse();
            pixel = 1 / Math.Max(0.01f, painter.View.Magnification);
        }

        public void DrawWedge(Vector2 a, Vector2 b)
        {
            if (a == b) return;
            float start = Turn(a), end = Turn(b);
            if (end < start) end = 1;
            if (end <= cutout.From || start >= cutout.To) return;
            if (start < cutout.From) a = OnRim(a, b, cutout.From);
            if (end > cutout.To) b = OnRim(a, b, cutout.To);

            Vector2 outerA = a + Vector2.Normalize(a) * pixel, outerB = b + Vector2.Normalize(b) * pixel;
            Color color = painter.Tint;
            Span<VertexPositionColorTexture> wedge = painter.Next(texture);
            wedge[0] = Corner(Vector2.Zero, color);
            wedge[1] = Corner(a, color);
            wedge[2] = wedge[3] = Corner(b, color);
            Span<VertexPositionColorTexture> edge = painter.Next(texture);
            edge[0] = Corner(a, color);
            edge[1] = Corner(b, color);
            edge[2] = Corner(outerA, Color.Transparent);
            edge[3] = Corner(outerB, Color.Transparent);
        }

        VertexPositionColorTexture Corner(Vector2 point, Color color)
        {
            Vector2 pixel = painter.View.Apply(point + cutout.Size / 2);
            Vector4 part = cutout.picture?.Part ?? ArtStore.WholeTexture;
            Vector2 inPicture = Vector2.Clamp(toPicture.Apply(point) + At.Middle, Vector2.Zero, Vector2.One);
            return new(new(pixel, 0), color, new(
                MathHelper.Lerp(part.X, part.Z, inPicture.X), MathHelper.Lerp(part.Y, part.W, inPicture.Y)));
        }

        /// <summary>0 at the top, then clockwise up to 1.</summary>
        static float Turn(Vector2 point)
        {
            float turn = MathF.Atan2(point.X, -point.Y) / MathHelper.TwoPi;
            return turn < 0 ? turn + 1 : turn;
        }

        /// <summary>Where the line from a to b is met at this turn.</summary>
        static Vector2 OnRim(Vector2 a, Vector2 b, float turn)
        {
            var (sin, cos) = MathF.SinCos(turn * MathHelper.TwoPi);
            Vector2 side = new(cos, sin), way = b - a;
            float part = -Vector2.Dot(a, side) / Vector2.Dot(way, side);
            return a + way * Math.Clamp(part, 0, 1);
        }
    }
}
