using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>Without end, walled in on all sides, or a lane between two walls.</summary>
enum MapExpandType { Infinity, Square, OnlyVertical }

/// <summary>An open field of squares, which are added around the camera and never taken away.</summary>
sealed class MapControllerGenerate(MapExpandType m_MapExpandType) : OpenField(Reach)
{
    /// <summary>The side of a square, in world units.</summary>
    public const float m_ExpandDistance = 10.24f;

    /// <summary>The first square and those around it lie within the walls.</summary>
    const float Reach = 1.5f * m_ExpandDistance;

    /// <summary>In squares from the hero.</summary>
    const float m_BoxSpawnDistanceMinScale = 1.5f, m_BoxSpawnDistanceMaxScale = 3;

    readonly Dictionary<Point, MapPart> parts = [];

    public IReadOnlyCollection<MapPart> m_AllMapParts => parts.Values;

    protected override Vector2 Room => new(
        m_MapExpandType == MapExpandType.Infinity ? float.PositiveInfinity : Reach,
        m_MapExpandType == MapExpandType.Square ? Reach : float.PositiveInfinity);

    /// <summary>Nothing happens where there is one.</summary>
    public void RequestAddTile(int x, int y)
    {
        if (!parts.ContainsKey(new(x, y))) Add(parts[new(x, y)] = new(this, x, y));
    }

    /// <summary>The square that a place lies in; between walls only its row counts.</summary>
    public Point SearchMapPartFromPos(Vector2 position) =>
        GameUtils.PosToTile(m_MapExpandType == MapExpandType.Infinity ? position.X : 0, position.Y, m_ExpandDistance).ToPoint();

    /// <summary>Out of the hero's sight but within his reach; in a walled square, its middle.</summary>
    public Vector2 GetRandomLocation()
    {
        if (m_MapExpandType == MapExpandType.Square) return Vector2.Zero;
        float turns = m_MapExpandType == MapExpandType.Infinity ? Anywhere.Between(0, 1) : Dice.Below(2) / 2f;
        var away = new Vector2(0, m_ExpandDistance * Anywhere.Between(m_BoxSpawnDistanceMinScale, m_BoxSpawnDistanceMaxScale));
        return (game.m_Hero?.Node.Position ?? Vector2.Zero) + Vector2.Rotate(away, turns * MathHelper.TwoPi);
    }

    protected override void Created()
    {
        base.Created();
        RequestAddTile(0, 0);
        parts[Point.Zero].GenerateSurroundingTiles();
        foreach (Vector2 side in sides) TriggerAt(side).Active = m_MapExpandType == MapExpandType.OnlyVertical && side.X == 0;
    }

    /// <summary>Only the walls of a lane grow with it; the squares come by themselves.</summary>
    protected override void GrowTo(Vector2 side)
    {
        if (m_MapExpandType == MapExpandType.Infinity) return;
        TriggerAt(side).Position += side * m_ExpandDistance;
        if (side.X != 0) return;
        foreach (Vector2 along in Beside(side)) WallAt(along)?.Grow(side * m_ExpandDistance);
    }
}
