/*
 * Darkens the window except for a rounded hole around a target node. Setting Target switches the
 * node on and starts a fade, AfterFrame measures the target into middle and half, and Paint builds
 * the darkness from those two. Rim and everything passed to Fill count from the middle of the
 * hole.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Graphics;
using Velduran.Engine;

namespace Velduran;

/// <summary>Darkness over the whole window, with a soft hole that closes in on something and follows it.</summary>
sealed class Spotlight : UiNode
{
    const int StepsACorner = 8;
    const float Room = 6, Soft = 12, Roundness = 22, FarAway = 4000, WideOpen = 700, ClosesInSeconds = 0.3f;

    UiNode? target;
    Vector2 middle, half;
    double litAt;

    public Spotlight() => (Stretch, Active) = (Stretch.Both, false);

    /// <summary>Nothing is dark without one.</summary>
    public UiNode? Target
    {
        set
        {
            // Naming the same target again must not start the closing anew.
            if (target == value) return;
            (target, Active) = (value, value != null);
            if (value == null) return;
            litAt = value.Clock.RealNow;
            this.StopMotions();
            Alpha = 0;
            // Real time keeps the fade running while a tutorial step holds the stage clock at
            // speed 0.
            this.FadeTo(1, ClosesInSeconds).InRealTime();
        }
    }

    protected override void AfterFrame()
    {
        if (target is not { IsAwake: true }) return;
        Vector2 from = target.PointIn(this, At.UpperLeft), to = target.PointIn(this, At.LowerRight);
        // Falls from 1 to 0 in 0.3 seconds and is squared below: after 0.15 seconds it is 0.5, so
        // the hole reaches 700 * 0.25 + 6 = 181 beyond the target on each side.
        float open = Math.Max(0, 1 - (float)(Clock.RealNow - litAt) / ClosesInSeconds);
        middle = (from + to) / 2;
        half = (to - from) / 2 + new Vector2(Room + WideOpen * open * open);
    }

    protected override void Paint(Painter painter)
    {
        Color dark = Painter.Multiply(Theme.Dimmer, painter.Tint);
        const int Points = 4 * (StepsACorner + 1);
        for (int i = 0; i < Points; i++)
        {
            var (a, outA, cornerA) = Rim(i);
            var (b, outB, cornerB) = Rim((i + 1) % Points);
            // The soft ring, 12 wide, comes first; the second quad carries full darkness from
            // there outwards.
            Fill(painter, a, b, Color.Transparent, a + outA * Soft, b + outB * Soft, dark);
            Fill(painter, a + outA * Soft, b + outB * Soft, dark, cornerA * FarAway, cornerB * FarAway, dark);
        }
    }

    /// <summary>A point of the rounded edge around the middle, clockwise from the upper right corner.</summary>
    (Vector2 Edge, Vector2 Outwards, Vector2 Corner) Rim(int point)
    {
        int number = point / (StepsACorner + 1);
        var corner = new Vector2(number < 2 ? 1 : -1, number is 1 or 2 ? 1 : -1);
        // Each corner turns a quarter circle in 8 steps, both ends included. Points 8 and 9
        // therefore face the same way but belong to different corners, and the quad between them
        // is the straight right side.
        var (sin, cos) = MathF.SinCos((number + (float)(point % (StepsACorner + 1)) / StepsACorner) * MathF.PI / 2);
        // A hole with a half size of 15 by 30 gets radius 15, since 22 would push the corner
        // centres past the middle.
        float round = Math.Min(Roundness, Math.Min(half.X, half.Y));
        var outwards = new Vector2(sin, -cos);
        return ((half - new Vector2(round)) * corner + outwards * round, outwards, corner);
    }

    void Fill(Painter painter, Vector2 a, Vector2 b, Color inner, Vector2 c, Vector2 d, Color outer)
    {
        Span<VertexPositionColorTexture> quad = painter.Next(painter.White);
        quad[0] = new(new(painter.View.Apply(middle + a), 0), inner, Vector2.Zero);
        quad[1] = new(new(painter.View.Apply(middle + b), 0), inner, Vector2.Zero);
        quad[2] = new(new(painter.View.Apply(middle + c), 0), outer, Vector2.Zero);
        quad[3] = new(new(painter.View.Apply(middle + d), 0), outer, Vector2.Zero);
    }
}
