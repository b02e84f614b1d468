/*
 * Stacks an outline plate, a backdrop and half-transparent rays in that order, and turns the rays
 * each frame by the clock, at the same pace as the other rays.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A picture in a rounded frame, with rays behind whatever is put on it.</summary>
class FramedScene : UiNode
{
    /// <summary>
    /// The inner layers lie 4 inside the edge and round their corners by 22 - 4 = 18, so both
    /// curves share one centre.
    /// </summary>
    const float Rim = 4, Radius = 22;

    readonly UiNode backdrop = new() { Stretch = Stretch.Both, Margin = Rim };
    readonly Cutout rays = new("ui/light_rays") { Stretch = Stretch.Both, Margin = Rim, Radius = Radius - Rim, PictureSize = 620, Alpha = 0.5f };

    public FramedScene(float height)
    {
        Size = new(532, height);
        Compose(new Cutout((Picture?)null) { Stretch = Stretch.Both, Radius = Radius, Color = Theme.Plum }, backdrop, rays);
    }

    public bool HasRays { set => rays.Active = value; }

    public void ShowBackdrop(string picture)
    {
        backdrop.DestroyChildren();
        backdrop.Add(new Cutout(picture) { Stretch = Stretch.Both, Radius = Radius - Rim });
    }

    protected override void EveryFrame() => rays.PictureRotation = Rays.Turn(Clock);
}
