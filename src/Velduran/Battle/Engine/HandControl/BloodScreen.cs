using Velduran.Engine;

namespace Velduran;

/// <summary>The edges of the window redden for a moment when the hero is hurt.</summary>
sealed class BloodScreen : Image
{
    const float Strongest = 0.75f, timeFadeUp = 0.35f, timeFadeDown = 0.35f;

    public BloodScreen() : base("ui/blood_screen") => (Stretch, Alpha) = (Stretch.Both, 0);

    /// <summary>Begins anew with every hit.</summary>
    public void DoHitted()
    {
        ResetOpacity();
        if (IsAwake) this.FadeTo(Strongest, timeFadeUp).Then.FadeTo(0, timeFadeDown);
    }

    public void ResetOpacity()
    {
        this.StopMotions();
        Alpha = 0;
    }
}
