using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A rectangle of an open field that can grow: ground or hedge, tiled with a picture, or an unseen line that waits to be seen.</summary>
class MapArea : Node, IContactListener
{
    public const string Ground = "field/meadow", Hedge = "field/hedge";

    /// <summary>Of a hedge, in world units.</summary>
    public const float Thickness = 1.28f;

    readonly BoxCollider box;

    public MapArea(Vector2 size, string picture = "") : base(picture)
    {
        Add(box = new(size.X, size.Y) { Layer = GameLayer.Land, Meets = GameLayer.CamBox });
        if (picture != "") Add(new Tiles(this, ArtStore.Shared.Get(picture)) { Layer = BattleLayer.Land, Order = picture == Ground ? 0 : 1 });
    }

    public Vector2 Size => box.Size;

    /// <summary>In every physics step in which the camera sees some of it.</summary>
    public Action? OnSeen { get; set; }

    /// <summary>Lies across the way at the end of a square field.</summary>
    /// <param name="side">From the middle of the field, of length 1.</param>
    /// <param name="reach">From there to its edge.</param>
    public static MapArea Border(Vector2 side, float reach, string picture = "") =>
        new(side.X == 0 ? new(2 * (reach + Thickness), Thickness) : new(Thickness, 2 * reach), picture) { Position = side * (reach + Thickness / 2) };

    /// <summary>One edge moves so far; the opposite one stays.</summary>
    public void Grow(Vector2 way)
    {
        box.Size += new Vector2(Math.Abs(way.X), Math.Abs(way.Y));
        Position += way / 2;
    }

    void IContactListener.Entered(Collider mine, Collider other) => OnSeen?.Invoke();

    void IContactListener.Stayed(Collider mine, Collider other) => OnSeen?.Invoke();

    /// <summary>Only those in the view are drawn, however large it has grown.</summary>
    sealed class Tiles(MapArea area, Picture picture) : Drawable
    {
        readonly InGameManager game = InGameManager.getInstance();

        public override void Draw(Painter painter)
        {
            if (picture.Texture is not { } texture || game.m_Cam is not { } camera) return;
            Vector2 count = Vector2.Max(Vector2.One, Vector2.Round(area.Size / picture.Size * picture.PointsPerUnit));
            Vector2 tile = area.Size / count, corner = area.ScenePosition - area.Size / 2;
            Vector2 first = Vector2.Max(Vector2.Zero, Vector2.Floor((camera.GetBottomLeftPos() - corner) / tile) - Vector2.One);
            Vector2 end = Vector2.Min(count, Vector2.Ceiling((camera.GetTopRightPos() - corner) / tile) + Vector2.One);
            for (float y = first.Y; y < end.Y; y++)
                for (float x = first.X; x < end.X; x++)
                    painter.Quad(texture, picture.Part, corner + tile * new Vector2(x, y + 1), new(tile.X, -tile.Y), Affine.Identity, Color);
        }
    }
}
