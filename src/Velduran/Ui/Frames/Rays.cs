using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Light behind something precious, turning slowly.</summary>
sealed class Rays : Image
{
    const float DegreesASecond = 360 / 20f;

    public Rays(float size, float alpha = 1) : base("ui/light_rays") => (Size, Alpha, Anchor) = (new(size), alpha, At.Middle);

    public static float Turn(Clock clock) => (float)(clock.RealNow * -DegreesASecond % 360);

    protected override void EveryFrame() => Rotation = Turn(Clock);
}

/// <summary>
/// The dark stage on which a ware is shown, with rays behind it:
/// <c>new Showcase { RaysAt = At.Left, Content = [...] }</c>.
/// </summary>
class Showcase : Panel
{
    readonly Cutout rays = new("ui/light_rays") { Stretch = Stretch.Both, Margin = 6, Radius = 18, PictureSize = 1000, Alpha = 0.62f };

    public Showcase() : base("ui/panel_dark") => Compose(rays);

    /// <summary>Where the rays come from, see <see cref="At"/>.</summary>
    public Vector2 RaysAt { set => rays.PictureMiddle = value; }

    public Color RaysColor { set => rays.Color = value; }

    protected override void EveryFrame() => rays.PictureRotation = Rays.Turn(Clock);
}
