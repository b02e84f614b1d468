using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>An open field of one piece, which is stretched; a hedge runs along the sides where it may not grow.</summary>
sealed class MapControllerTileSize : OpenField
{
    readonly float m_ExpandAmount;

    /// <param name="expandAmount">World units of one step, and from its middle to its edges at first.</param>
    public MapControllerTileSize(float expandAmount) : base(expandAmount)
    {
        m_ExpandAmount = expandAmount;
        Add(mainPart = new(new(2 * expandAmount), MapArea.Ground));
    }

    public MapArea mainPart { get; }

    protected override Vector2 Room => new(m_LimitX ? m_ExpandAmount : float.PositiveInfinity, m_LimitY ? m_ExpandAmount : float.PositiveInfinity);

    protected override void GrowTo(Vector2 side)
    {
        Vector2 way = side * m_ExpandAmount;
        TriggerAt(side).Position += way;
        mainPart.Grow(way);
        foreach (Vector2 along in Beside(side)) (WallAt(along) ?? TriggerAt(along)).Grow(way);
    }
}
