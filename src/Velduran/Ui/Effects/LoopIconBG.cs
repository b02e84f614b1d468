/*
 * Fills its area with staggered rows of one picture. Created decides whether they move; EveryFrame
 * then advances the drift, from which Paint works out where the first motif goes.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A pale pattern of one picture that drifts over whatever it lies on.</summary>
sealed class LoopIconBG : UiNode
{
    const float Tile = 120, Motif = 52;

    readonly Picture picture;
    Vector2 drift;

    public LoopIconBG(string picture)
    {
        this.picture = ArtStore.Shared.Get(picture);
        (Stretch, Clips, Alpha) = (Stretch.Both, true, 0.1f);
    }

    /// <summary>Tiles a second.</summary>
    public Vector2 m_ScrollDirect { get; init; } = new(0.5f);

    public float m_ScrollSpeed { get; init; } = 1;

    /// <summary>It stands still on a device that has to spare itself.</summary>
    public bool m_UpdateEffect { get; private set; }

    protected override void Created() => m_UpdateEffect =
        SingletonObject<ApplicationManager>.Existing is not { } app || !(app.CheckIsLowBattery() || app.CheckIsLowDevice() || app.CheckIsLowMem());

    protected override void EveryFrame()
    {
        if (!m_UpdateEffect) return;
        drift += m_ScrollDirect * m_ScrollSpeed * Clock.RealDelta;
        // Keeps the fraction, from 0 to below 1: the pattern repeats after a whole tile, so the
        // jump is unseen. Backwards works too: -0.25 becomes 0.75.
        drift -= Vector2.Floor(drift);
    }

    protected override void Paint(Painter painter)
    {
        // Between 240 and 120 before the corner, so the edges stay filled at any drift.
        Vector2 first = (drift - new Vector2(2)) * Tile;
        // Rows are 60 apart, odd ones shifted by 60.
        for (int row = 0; first.Y + row * Tile / 2 < Size.Y; row++)
            for (float x = first.X + row % 2 * Tile / 2; x < Size.X; x += Tile)
                painter.Draw(picture, new(x, first.Y + row * Tile / 2), new(Motif), Color.White);
    }
}
