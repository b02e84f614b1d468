/*
 * Lays children out in rows of cells that share one size. Measure and Arrange both ask
 * MeasureCells anew, so no cell size is kept between them. Arrange then settles the children row
 * by row.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Rows of equal cells, as large as the largest child; <see cref="UiNode.Align"/> places a last row that is not full.</summary>
public class Grid : UiNode
{
    readonly int columns;
    readonly Vector2 gap;

    public Grid(int columns, float gap = 0) : this(columns, gap, gap) { }

    public Grid(int columns, float gapX, float gapY) => (this.columns, gap) = (columns, new(gapX, gapY));

    protected override Vector2 Measure(Vector2 room)
    {
        var (cell, count) = MeasureCells(room);
        if (count == 0) return Vector2.Zero;
        int rows = (count + columns - 1) / columns;
        return new Vector2(Math.Min(count, columns), rows) * (cell + gap) - gap;
    }

    protected override void Arrange()
    {
        var (cell, count) = MeasureCells(InnerSize);
        int i = 0;
        foreach (UiNode child in Parts)
        {
            int row = i / columns, inRow = Math.Min(columns, count - row * columns);
            // Width that this row leaves free; a shorter last row has more, so Align.X moves it
            // further.
            float left = InnerSize.X - (inRow * (cell.X + gap.X) - gap.X);
            Vector2 place = new(left * Align.X + i % columns * (cell.X + gap.X), row * (cell.Y + gap.Y));
            child.Settle(InnerCorner + place, cell, At.Middle);
            i++;
        }
    }

    (Vector2 Cell, int Count) MeasureCells(Vector2 room)
    {
        var (cell, count) = (Vector2.Zero, 0);
        // Gaps lie only between cells: 320 wide, 3 columns and a gap of 10 allow (320 + 10) / 3 -
        // 10 = 100.
        Vector2 most = new((room.X + gap.X) / columns - gap.X, float.PositiveInfinity);
        foreach (UiNode child in Parts)
        {
            cell = Vector2.Max(cell, child.OuterFit(most));
            // One child stretched in width widens the cells of all, unless the room is endless.
            if ((child.Stretch & Stretch.Width) != 0 && float.IsFinite(most.X)) cell.X = most.X;
            count++;
        }
        return (cell, count);
    }
}
