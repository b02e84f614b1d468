namespace Velduran.Engine;

/// <summary>A picture in the world, with its origin at the place of its node: <c>new Sprite("effects/coin")</c>.</summary>
public sealed class Sprite(Picture picture) : Drawable
{
    public Sprite(string name) : this(ArtStore.Shared.Get(name)) { }

    public Picture Picture { get; set; } = picture;

    public override void Draw(Painter painter)
    {
        if (Picture.Texture is not { } texture) return;
        float size = 1 / Picture.PointsPerUnit;
        painter.Quad(texture, Picture.Part, -Picture.Origin, Picture.Size, Affine.Stretch(size, -size) * Node.DrawnPlace, Color * Alpha);
    }
}
