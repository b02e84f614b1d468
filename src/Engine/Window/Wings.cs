using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;

namespace Velduran.Engine;

/// <summary>
/// What stands beside the game in a window that is too wide for it: its own picture, mirrored at its edges, soft and dark.
/// It glances at the game now and then and follows slowly, so it never flickers and costs next to nothing.
/// </summary>
sealed class Wings(GraphicsDevice device) : IDisposable
{
    const int Columns = 24, Rows = 16;
    const float FollowsWithin = 1, Softness = 0.55f, ShadowPart = 0.04f;

    /// <summary>Seldom: each glance waits until the graphics card has drawn the game.</summary>
    const float LooksEvery = 3;

    static readonly Color inner = new(170, 170, 170), outer = new(76, 76, 76), shadow = Color.Black * 0.7f;

    readonly Texture2D picture = new(device, Columns, Rows);
    readonly Vector3[] seen = new Vector3[Columns * Rows], shown = new Vector3[Columns * Rows];
    readonly Color[] pixels = new Color[Columns * Rows];
    Color[] line = [];
    double lookedAt = double.NegativeInfinity, drawnAt;

    /// <param name="room">Where the game is, in a window of this size.</param>
    public void Draw(Painter painter, Rectangle room, Point whole, double now)
    {
        if (double.IsNegativeInfinity(lookedAt)) return;
        Follow((float)(now - drawnAt));
        drawnAt = now;
        Fill(painter, room.Left, -room.Left, edge: 0, whole.Y);
        Fill(painter, room.Right, whole.X - room.Right, edge: 1, whole.Y);
    }

    /// <summary>After the game has been drawn.</summary>
    public void Look(Rectangle room, double now)
    {
        if (now < lookedAt + LooksEvery) return;
        for (int row = 0; row < Rows; row++) ReadLine(room, row);
        for (int row = 0; row < Rows; row++) Soften(row * Columns, step: 1, Columns);
        for (int column = 0; column < Columns; column++) Soften(column, step: Columns, Rows);
        if (double.IsNegativeInfinity(lookedAt)) seen.CopyTo(shown, 0);
        lookedAt = now;
    }

    public void Dispose() => picture.Dispose();

    void ReadLine(Rectangle room, int row)
    {
        if (line.Length < room.Width) line = new Color[room.Width];
        device.GetBackBufferData(new Rectangle(room.Left, room.Top + (2 * row + 1) * room.Height / (2 * Rows), room.Width, 1), line, 0, room.Width);
        for (int column = 0; column < Columns; column++)
            seen[row * Columns + column] = Mean(line.AsSpan(column * room.Width / Columns, Math.Max(1, room.Width / Columns)));
    }

    void Follow(float seconds)
    {
        float part = Math.Clamp(seconds / FollowsWithin, 0, 1);
        for (int i = 0; i < shown.Length; i++) pixels[i] = new Color(shown[i] = Vector3.Lerp(shown[i], seen[i], part));
        device.Textures[0] = null; // it cannot be changed while the card holds it
        picture.SetData(pixels);
    }

    /// <summary>Each takes on what is beside it, forth and back.</summary>
    void Soften(int first, int step, int count)
    {
        int last = first + (count - 1) * step;
        for (int i = first + step; i <= last; i += step) seen[i] = Vector3.Lerp(seen[i], seen[i - step], Softness);
        for (int i = last - step; i >= first; i -= step) seen[i] = Vector3.Lerp(seen[i], seen[i + step], Softness);
    }

    /// <param name="x">The edge of the game.</param>
    /// <param name="width">From there to the edge of the window, below 0 to the left.</param>
    /// <param name="edge">Which of the picture is met there, 0 or 1; half of it is seen.</param>
    void Fill(Painter painter, float x, float width, float edge, float height)
    {
        Put(painter.Next(picture), x, width, height, edge, inner, outer);
        Put(painter.Next(painter.White), x, Math.Sign(width) * height * ShadowPart, height, edge, shadow, Color.Transparent);
    }

    static void Put(Span<VertexPositionColorTexture> quad, float x, float width, float height, float edge, Color near, Color far)
    {
        quad[0] = new(new(x, 0, 0), near, new(edge, 0));
        quad[1] = new(new(x + width, 0, 0), far, new(0.5f, 0));
        quad[2] = new(new(x, height, 0), near, new(edge, 1));
        quad[3] = new(new(x + width, height, 0), far, new(0.5f, 1));
    }

    static Vector3 Mean(ReadOnlySpan<Color> colors)
    {
        Vector3 sum = default;
        foreach (Color color in colors) sum += color.ToVector3();
        return sum / colors.Length;
    }
}
