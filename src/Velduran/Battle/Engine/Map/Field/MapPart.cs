using Microsoft.Xna.Framework;

namespace Velduran;

/// <summary>One square of a field. When it is first seen it asks for those around it, so that the edge never is.</summary>
sealed class MapPart : MapArea
{
    readonly MapControllerGenerate field;

    public MapPart(MapControllerGenerate field, int x, int y) : base(new(MapControllerGenerate.m_ExpandDistance), Ground)
    {
        (this.field, this.x, this.y) = (field, x, y);
        (Name, Position) = ($"MapPart_{x}_{y}", Size * new Vector2(x, y));
        OnSeen = GenerateSurroundingTiles;
    }

    public int x { get; }

    public int y { get; }

    public void GenerateSurroundingTiles()
    {
        OnSeen = null;
        int across = field.m_LimitX ? 0 : 1, up = field.m_LimitY ? 0 : 1;
        for (int column = x - across; column <= x + across; column++)
            for (int row = y - up; row <= y + up; row++) field.RequestAddTile(column, row);
    }
}
