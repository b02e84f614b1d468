/*
 * Fills a window with the crowded fight and, six seconds into it, draws that one scene again and
 * again, in turns with the game's Painter and with a SpriteBatch. Compare first records what the
 * Painter sends and turns it back into SpriteBatch arguments, so that both draw the same
 * rectangles. All rounds run within one FrameDrawn call, in which the stage is not advanced, so
 * the scene stands still. The ratio of the summed times decides.
 */
using System.Diagnostics;
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Velduran.Engine;

namespace Velduran.Feel;

/// <summary>Drawing the fullest fight against a plain SpriteBatch that draws the same rectangles, in turns.</summary>
static class Drawing
{
    const double Worst = 1.3;
    const int Rounds = 200;

    /// <summary>
    /// One rectangle in the terms of SpriteBatch: Part in pixels of the texture, Place the corner
    /// around which it turns, Scale relative to Part, and Turn in radians.
    /// </summary>
    readonly record struct Quad(Texture2D Texture, Rectangle Part, Vector2 Place, Vector2 Scale, float Turn, Color Color);

    public static bool IsFastEnough()
    {
        double ratio = 0;
        Table.InGame(session =>
        {
            using Window window = GameLoop.OpenWindow(session, () => Table.Fill(session.Stage, crowded: true));
            window.FrameDrawn += () =>
            {
                // A ratio above zero also says that the comparison is done, so a picture that
                // still comes after Exit does not start it again.
                if (session.Stage.Clock.Now < 6 || ratio > 0) return;
                ratio = Compare(session.Stage, window);
                window.Exit();
            };
            window.Run();
        });
        Table.Print("drawing against a plain SpriteBatch", $"{ratio:0.00}", $"{Worst}");
        return ratio <= Worst;
    }

    static double Compare(Stage stage, Window window)
    {
        GraphicsDevice device = window.GraphicsDevice;
        using var painter = new Painter(device);
        using var plain = new SpriteBatch(device);
        var quads = new List<Quad>();
        painter.Sent = (texture, corners) => quads.AddRange(Read(texture, corners));
        Ours();
        // The recording has to stop before the timing: otherwise each round would add its quads to
        // the list again, and the cost of reading them would count as drawing.
        painter.Sent = null;

        double ours = 0, theirs = 0;
        // The 20 rounds below zero are drawn but not counted, so that compiling and first uploads
        // stay out of the sums. Taking turns within a round spreads slow spells of the machine
        // over both sides.
        for (int round = -20; round < Rounds; round++)
        {
            double mine = Time(device, Ours), other = Time(device, Plain);
            if (round < 0) continue;
            ours += mine;
            theirs += other;
        }
        Table.Print("  rectangles, draw calls", $"{quads.Count}, {painter.Batches}", "-");
        Table.Print("  ours, plain", $"{ours * 1000 / Rounds:0.0} ms, {theirs * 1000 / Rounds:0.0} ms", "-");
        return ours / theirs;

        void Ours()
        {
            painter.Begin();
            stage.Draw(painter, window.Size);
            painter.Flush();
        }

        void Plain()
        {
            // Deferred keeps the order of the list, so overlapping quads cover each other as they
            // do in the Painter, and neighbours with the same texture can share a draw call.
            plain.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend, SamplerState.LinearClamp, null, RasterizerState.CullNone);
            foreach (Quad quad in quads)
                plain.Draw(quad.Texture, quad.Place, quad.Part, quad.Color, quad.Turn, Vector2.Zero, quad.Scale, SpriteEffects.None, 0);
            plain.End();
        }
    }

    /// <summary>Reading back a pixel waits until everything is really drawn.</summary>
    static double Time(GraphicsDevice device, Action draw)
    {
        var pixel = new Color[1];
        long start = Stopwatch.GetTimestamp();
        draw();
        device.GetBackBufferData(new Rectangle(0, 0, 1, 1), pixel, 0, 1);
        return Stopwatch.GetElapsedTime(start).TotalSeconds;
    }

    static IEnumerable<Quad> Read(Texture2D texture, ArraySegment<VertexPositionColorTexture> corners)
    {
        // Corners come in fours, in the order upper left, upper right, lower left, lower right, so
        // their count must be a multiple of four.
        for (int i = 0; i < corners.Count; i += 4)
        {
            VertexPositionColorTexture start = corners[i], right = corners[i + 1], down = corners[i + 2], end = corners[i + 3];
            Vector2 from = start.TextureCoordinate * texture.Bounds.Size.ToVector2(), to = end.TextureCoordinate * texture.Bounds.Size.ToVector2();
            // Coordinates from 0.25 to 0.5 on a texture 256 wide give X 64 and width 64. A quad
            // that samples a single point would get width 0, by which the scale below would
            // divide, hence at least 1.
            var part = new Rectangle((int)from.X, (int)from.Y, Math.Max(1, (int)(to.X - from.X)), Math.Max(1, (int)(to.Y - from.Y)));
            Vector3 across = right.Position - start.Position, along = down.Position - start.Position;
            // The scale is the edge's length over the part's: an edge of 128 over 64 pixels gives
            // 2. The turn comes from the upper edge alone; the side edge gives only its length.
            yield return new(texture, part, new(start.Position.X, start.Position.Y),
                new(across.Length() / part.Width, along.Length() / part.Height), MathF.Atan2(across.Y, across.X), start.Color);
        }
    }
}
