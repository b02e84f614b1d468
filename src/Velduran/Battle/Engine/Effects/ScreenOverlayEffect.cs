using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Ink all over the window: it hides the battle for a moment and fades. It stops no touch.</summary>
sealed class ScreenOverlayEffect : UiNode
{
    const float HoldSeconds = 1.5f, _MaxFadeTime = 0.75f;

    /// <summary>Places are parts of the window, so that any shape of it gets its share.</summary>
    static readonly (Vector2 Place, float Width, float Degrees)[] blots =
    [
        (new(-0.25f, 0.02f), 380, 12), (new(1.2f, 0.1f), 330, -16), (new(1.25f, 0.68f), 360, 8), (new(-0.15f, 0.86f), 340, -10),
        (new(0.85f, 1.02f), 250, 18), (new(-0.08f, 0.48f), 210, -20), (new(0.6f, 0.4f), 520, 0),
    ];

    public ScreenOverlayEffect() : base("ink")
    {
        (Stretch, Alpha) = (Stretch.Both, 0);
        foreach (var (index, (place, width, degrees)) in blots.Index())
            Add(new Image("effects/ink/blot") { Anchor = place, Width = width, Rotation = degrees, Scale = new(index % 2 == 0 ? 1 : -1, 1) });
    }

    /// <summary>Begins anew, also while it fades.</summary>
    public void DoOverlay()
    {
        if (!IsAwake) return;
        this.StopMotions();
        Alpha = 1;
        this.Begin().Wait(HoldSeconds).Call(ActivateFade);
    }

    public void ActivateFade()
    {
        this.StopMotions();
        this.FadeTo(0, _MaxFadeTime, Ease.Linear);
    }
}
