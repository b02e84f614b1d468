using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>For a scene that stands still: its camera shows all of an upright reference view, and more where the window has room.</summary>
sealed class FitCamera(Camera cam) : Component
{
    static readonly Vector2 reference = new(8.971467f, 15.975f);

    /// <summary>The window is at least as slim as 9 to 16.</summary>
    public bool IsKeepWidth => Tallness >= 16 / 9f;

    public float widthToBeSeen => IsKeepWidth ? reference.X : reference.Y / Tallness;

    public float heightToBeSeen => widthToBeSeen * Tallness;

    float Tallness => (float)Stage.Interface.Window.Y / Stage.Interface.Window.X;

    public void SetupCameraSize() => cam.VisibleWidth = widthToBeSeen;

    protected override void AfterFrame() => SetupCameraSize();
}

/// <summary>Stretches a picture of one world unit over all that a <see cref="FitCamera"/> shows.</summary>
sealed class SpriteFitCamera(FitCamera mFitCam) : Component
{
    public void DoFitToCamSize() => Node.Scale = new(mFitCam.widthToBeSeen, mFitCam.heightToBeSeen);

    protected override void AfterFrame() => DoFitToCamSize();
}
