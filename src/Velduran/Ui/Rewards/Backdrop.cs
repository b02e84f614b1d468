using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A page of its own for great moments: violet night, light that turns slowly behind what matters, and a place of
/// 640 × 1280 points in the middle of any window for what is put into it.
/// </summary>
sealed class Backdrop : TouchArea
{
    readonly UiNode place = new() { Size = Canvas.Reference, Anchor = At.Middle };
    readonly bool isOpaque;

    /// <param name="rays">Size of the rays.</param>
    /// <param name="glow">Size and colour of the soft light before them.</param>
    /// <param name="focus">Where both come from.</param>
    public Backdrop(Color top, Color bottom, float rays, (float Size, Color Color) glow, Vector2 focus, float raysAlpha = 0.5f) : base("page")
    {
        (Stretch, IsBack, isOpaque) = (Stretch.Both, true, top.A == byte.MaxValue);
        Vector2 offset = focus - Canvas.Reference / 2;
        place.Add(new Image("effects/glow") { Size = new(glow.Size), Anchor = At.Middle, Position = offset, Color = glow.Color });
        place.Add(new Rays(rays, raysAlpha) { Position = offset });
        Compose(new Area(top, bottom) { Stretch = Stretch.Both }, place);
    }

    protected override Node Inside => place;

    protected override void Created() => Canvas!.HidesTheRest = isOpaque;
}
