using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A piece of one of the game's places, on a canvas: <c>new Land(map, pointsPerUnit: 62) { GroundLine = 120 }</c>. Fighters
/// stand on it in a <see cref="Scenery"/> of the same size.
/// </summary>
sealed class Land : UiNode
{
    readonly float pointsPerUnit;
    Picture[] pictures = [];

    public Land(MapTheme theme, float pointsPerUnit)
    {
        (Theme, this.pointsPerUnit) = (theme, pointsPerUnit);
        (Stretch, Clips) = (Stretch.Both, true);
    }

    public MapTheme Theme
    {
        get;
        set
        {
            field = value;
            pictures = [.. value.Layers.Select(static layer => ArtStore.Shared.Get(layer.Picture))];
        }
    }

    /// <summary>Where the fighters stand, in points from the top.</summary>
    public float GroundLine { get; init; }

    protected override void Paint(Painter painter)
    {
        painter.Fill(Vector2.Zero, Size, Theme.SkyTop, Theme.SkyHorizon);
        painter.Fill(new(0, GroundLine), new(Size.X, Size.Y - GroundLine), Theme.Soil, Theme.Soil);
        Affine view = painter.View;
        painter.View = new Affine(pointsPerUnit, 0, 0, -pointsPerUnit, Size.X / 2, GroundLine) * view;
        for (int i = 0; i < pictures.Length; i++) Paint(painter, Theme.Layers[i], pictures[i]);
        painter.View = view;
    }

    void Paint(Painter painter, MapLayer layer, Picture picture)
    {
        if (picture.Texture is not { } texture) return;
        Vector2 size = picture.Size / picture.PointsPerUnit;
        float half = Size.X / 2 / pointsPerUnit;
        float start = -(float)(layer.Drift * Clock.RealNow % size.X);
        for (float x = start - size.X * MathF.Ceiling((start + half) / size.X); x < half; x += size.X)
            painter.Quad(texture, picture.Part, new(x, layer.Y + size.Y), new(size.X, -size.Y), Affine.Identity, Color.White);
    }
}
