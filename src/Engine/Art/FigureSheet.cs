using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// One texture that the pages of all figures in a fight share. Figures are drawn in the order in which they stand, so
/// with a texture for each kind nearly every one would need a draw call of its own.
/// </summary>
sealed class FigureSheet(GraphicsDevice device)
{
    readonly CellGrid cells = new(columns: 32, rows: 16, side: 64);
    readonly Dictionary<ArtPage, Rectangle> places = [];
    Texture2D? texture;

    public Texture2D Texture => texture ??= new(device, cells.Width, cells.Height, mipmap: true, SurfaceFormat.Color);

    /// <summary>Room for a page, if need be in place of those that were not drawn lately; nothing when all are in use.</summary>
    public Rectangle? Take(ArtPage page, int width, int height)
    {
        if (width > cells.Width || height > cells.Height) return null;
        if (cells.Take(width, height) is not { } place)
        {
            foreach (ArtPage other in places.Keys.ToArray())
                if (!other.WasWantedLately) other.Release();
            if (cells.Take(width, height) is not { } freed) return null;
            place = freed;
        }
        places.Add(page, place);
        return place;
    }

    /// <summary>False when the page has no place here.</summary>
    public bool Free(ArtPage page)
    {
        if (!places.Remove(page, out Rectangle place)) return false;
        cells.Free(place);
        return true;
    }
}

/// <summary>Hands out rectangles of a surface that is divided into squares.</summary>
sealed class CellGrid(int columns, int rows, int side)
{
    readonly bool[,] isTaken = new bool[columns, rows];

    public int Width => columns * side;

    public int Height => rows * side;

    public Rectangle? Take(int width, int height)
    {
        int across = (width + side - 1) / side, down = (height + side - 1) / side;
        for (int x = 0; x + across <= columns; x++)
            for (int y = 0; y + down <= rows; y++)
            {
                var cells = new Rectangle(x, y, across, down);
                if (!IsFree(cells)) continue;
                Mark(cells, true);
                return new(x * side, y * side, width, height);
            }
        return null;
    }

    public void Free(Rectangle place) =>
        Mark(new(place.X / side, place.Y / side, (place.Width + side - 1) / side, (place.Height + side - 1) / side), false);

    bool IsFree(Rectangle cells)
    {
        for (int x = cells.Left; x < cells.Right; x++)
            for (int y = cells.Top; y < cells.Bottom; y++)
                if (isTaken[x, y]) return false;
        return true;
    }

    void Mark(Rectangle cells, bool taken)
    {
        for (int x = cells.Left; x < cells.Right; x++)
            for (int y = cells.Top; y < cells.Bottom; y++)
                isTaken[x, y] = taken;
    }
}
