using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>Looks straight at the world; what it shows follows from the width, whatever the shape of the window.</summary>
public sealed class Camera : Component
{
    /// <summary>World units from the left edge of the window to the right.</summary>
    public float VisibleWidth { get; set; } = 12;

    /// <summary>Where in the window the node of the camera appears, from the upper left corner (0 to 1).</summary>
    public Vector2 Middle { get; set; } = new(0.5f);

    /// <summary>From world units, y up, to pixels of the window, y down.</summary>
    public Affine ToWindow(Point window)
    {
        float pixels = window.X / VisibleWidth;
        Affine place = Node.DrawnPlace;
        return new(pixels, 0, 0, -pixels, window.X * Middle.X - place.X * pixels, window.Y * Middle.Y + place.Y * pixels);
    }

    protected override void Enabled() => Stage.World.Camera = this;
}
