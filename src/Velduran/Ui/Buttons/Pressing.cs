using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>How everything that can be tapped answers the finger: it gives way a little and springs back.</summary>
static class Pressing
{
    public static void GiveWay(this UiNode look)
    {
        look.StopMotions();
        look.ScaleTo(0.95f, 0.08f).TintTo(Theme.Pressed, 0.08f).InRealTime();
    }

    public static void SpringBack(this UiNode look)
    {
        look.StopMotions();
        if (look.IsAwake) look.ScaleTo(1, 0.16f, Ease.OutBack).TintTo(Color.White, 0.08f).InRealTime();
        else look.Rest();
    }

    /// <summary>Something new jumps into sight.</summary>
    public static void PopIn(this UiNode look, float delay)
    {
        look.StopMotions();
        look.Scale = Vector2.Zero;
        look.Begin().Wait(delay).ScaleTo(1.3f, 0.2f).Then.ScaleTo(1, 0.2f).InRealTime();
    }

    /// <summary>It has changed: it swells for a moment.</summary>
    public static void Swell(this UiNode look, float to)
    {
        look.StopMotions();
        look.ScaleTo(to, 0.08f).Then.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
    }

    /// <summary>A short no.</summary>
    public static void Shake(this UiNode look)
    {
        look.StopMotions();
        look.Rest();
        look.Begin().Count(0, 1, 0.3f, part => look.Position = new(6 * MathF.Sin(part * 18) * (1 - part), 0), Ease.Linear).InRealTime();
    }

    static void Rest(this UiNode look) => (look.Scale, look.Color, look.Position) = (Vector2.One, Color.White, Vector2.Zero);
}
