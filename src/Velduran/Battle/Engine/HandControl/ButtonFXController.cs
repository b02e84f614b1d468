/*
 * Flashes a ring once: each start first stops the motions still running, so a repeated press
 * restarts the growth and fade, and the end hides the ring again.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A ring that leaves a control when it acts.</summary>
sealed class ButtonFXController : Image
{
    const float Seconds = 0.3f;

    public ButtonFXController() : base("ui/skill_ring") => (Anchor, Active) = (At.Middle, false);

    public void DoAnimActive()
    {
        DoAnimEnd();
        (Active, Alpha, Scale) = (true, 1, new(0.8f));
        if (IsAwake) this.ScaleTo(1.6f, Seconds).FadeTo(0, Seconds).Then.Call(DoAnimEnd);
    }

    public void DoAnimEnd()
    {
        this.StopMotions();
        Active = false;
    }
}
