using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A sign at the edge of the view for what cannot be seen.</summary>
abstract class EdgeMarker() : Sign(order: 3)
{
    readonly InGameManager game = InGameManager.getInstance();

    public bool IsShown { get; private set; }

    protected sealed override void Animate()
    {
        Vector2? place = game.m_Cam is { } camera ? PlaceIn(camera) : null;
        IsShown = place != null;
        if (place != null) Node.ScenePosition = place.Value;
    }

    /// <summary>None while there is nothing to mark.</summary>
    protected abstract Vector2? PlaceIn(GameCameraController camera);

    protected sealed override void Paint(Painter painter)
    {
        if (IsShown) PaintMark(painter);
    }

    protected abstract void PaintMark(Painter painter);

    protected static void PaintAround(Painter painter, Picture picture, Vector2 middle, float size) =>
        painter.Draw(picture, middle - new Vector2(size / 2), new(size), Color.White);
}
