using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A layer of the land. Its picture stands again and again along the way: what falls behind the camera stands ahead of
/// it at once, so the land never ends.
/// </summary>
/// <param name="every">World units from one to the next; 0 lays them edge to edge.</param>
/// <param name="first">Where the first one stands.</param>
sealed class ScrollBG(MapLayer layer, float every = 0, float first = 0) : Drawable
{
    /// <summary>The depth that moves with the camera.</summary>
    const float Farthest = 40;

    readonly Picture picture = ArtStore.Shared.Get(layer.Picture);

    public MapLayer Source => layer;

    /// <summary>World units above where it belongs.</summary>
    public float Lift { get; set; }

    public override void Draw(Painter painter)
    {
        if (picture.Texture is not { } texture) return;
        bool isSingle = every > 0;
        Vector2 size = picture.Size / picture.PointsPerUnit;
        Vector2 corner = isSingle ? picture.Origin / picture.PointsPerUnit : new(0, size.Y);
        float range = isSingle ? every : size.X;

        Camera camera = Stage.World.Camera!;
        float middle = camera.Node.DrawnPlace.X, left = middle - camera.VisibleWidth / 2, right = middle + camera.VisibleWidth / 2;
        float start = first + middle * layer.Depth / Farthest - (float)(layer.Drift * Clock.Now % range);
        start += MathF.Floor((left - size.X - start) / range + 1) * range;
        for (float x = start; x < right + corner.X; x += range)
            painter.Quad(texture, picture.Part, new(x - (isSingle ? corner.X : 0), layer.Y + Lift + corner.Y), new(size.X, -size.Y), Affine.Identity, Color);
    }
}
