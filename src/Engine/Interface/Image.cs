using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// A picture: frames and buttons stretch their middle, all others keep their proportions.
/// With one side given, the other follows.
/// </summary>
public class Image(Picture picture) : UiNode
{
    Picture picture = picture;

    /// <param name="picture">A name for <see cref="ArtStore.Get"/>.</param>
    public Image(string picture) : this(ArtStore.Shared.Get(picture)) { }

    public Picture Picture
    {
        get => picture;
        set => Change(ref picture, value);
    }

    public void Show(string name) => Picture = ArtStore.Shared.Get(name);

    public override string ToString() => $"Image '{picture.Name}'";

    protected override Vector2 Measure(Vector2 room)
    {
        Vector2 natural = picture.Size;
        if (picture.Slices.Any || HasFixedWidth == HasFixedHeight) return UnlessStretched(natural);
        return natural * (HasFixedWidth ? room.X / natural.X : room.Y / natural.Y);
    }

    protected override void Paint(Painter painter) => painter.Draw(picture, Vector2.Zero, Size, Color.White);
}

/// <summary>Drawing of whole pictures into rectangles.</summary>
public static class PicturePainting
{
    /// <summary>Without alpha, so it is added to what is there.</summary>
    static readonly Color light = new(44, 44, 44, 0);

    /// <summary>Stretches the middle of a frame; anything else is as large as fits, in the middle.</summary>
    public static void Draw(this Painter painter, Picture picture, Vector2 corner, Vector2 size, Color color)
    {
        DrawOnce(painter, picture, corner, size, color);
        if (painter.IsLit) DrawOnce(painter, picture, corner, size, Painter.Multiply(color, light));
    }

    static void DrawOnce(Painter painter, Picture picture, Vector2 corner, Vector2 size, Color color)
    {
        if (picture.Texture is not { } texture || size.X <= 0 || size.Y <= 0) return;
        if (picture.Slices.Any)
        {
            DrawSliced(painter, texture, picture, corner, size, color);
            return;
        }
        Vector2 fitting = picture.Size * Math.Min(size.X / picture.Size.X, size.Y / picture.Size.Y);
        painter.Quad(texture, picture.Part, corner + (size - fitting) / 2, fitting, Affine.Identity, color);
    }

    static void DrawSliced(Painter painter, Texture2D texture, Picture picture, Vector2 corner, Vector2 size, Color color)
    {
        Edges edges = picture.Slices;
        // Too small for its edges it becomes a smaller picture instead of a squeezed one.
        float scale = Math.Min(1, Math.Min(size.X / (edges.Left + edges.Right), size.Y / (edges.Top + edges.Bottom)));
        Vector4 part = picture.Part;
        Vector2 perPoint = new Vector2(part.Z - part.X, part.W - part.Y) / picture.Size;

        ReadOnlySpan<float> x = [0, edges.Left * scale, size.X - edges.Right * scale, size.X];
        ReadOnlySpan<float> y = [0, edges.Top * scale, size.Y - edges.Bottom * scale, size.Y];
        ReadOnlySpan<float> u = [part.X, part.X + edges.Left * perPoint.X, part.Z - edges.Right * perPoint.X, part.Z];
        ReadOnlySpan<float> v = [part.Y, part.Y + edges.Top * perPoint.Y, part.W - edges.Bottom * perPoint.Y, part.W];
        // A middle that is too wide or high is cut on both sides: squeezed, it would come from a coarser copy and blur the outline.
        Vector2 surplus = Vector2.Max(Vector2.Zero, picture.Size - size / scale) * perPoint / 2;
        for (int row = 0; row < 3; row++)
            for (int column = 0; column < 3; column++)
            {
                Vector2 from = new(x[column], y[row]), to = new(x[column + 1], y[row + 1]);
                var cut = new Vector2(column == 1 ? surplus.X : 0, row == 1 ? surplus.Y : 0);
                var source = new Vector4(u[column] + cut.X, v[row] + cut.Y, u[column + 1] - cut.X, v[row + 1] - cut.Y);
                if (to.X > from.X && to.Y > from.Y) painter.Quad(texture, source, corner + from, to - from, Affine.Identity, color);
            }
    }
}
