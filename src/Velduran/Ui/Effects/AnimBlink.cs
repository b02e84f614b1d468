/*
 * Fades its node from max_opacity to min_opacity and back, a second each way in real time,
 * whenever it is enabled.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Lets a picture or a text grow pale and bright again.</summary>
sealed class AnimBlink : Component
{
    const float Seconds = 1;

    Motion blink;

    public bool LOOP { get; init; } = true;

    public float min_opacity { get; init; } = 0.5f;

    public float max_opacity { get; init; } = 1;

    protected override void Enabled()
    {
        var look = (UiNode)Node;
        // One still running would pull at the same alpha.
        blink.Stop();
        look.Alpha = max_opacity;
        blink = look.FadeTo(min_opacity, Seconds, Ease.InOutSine).Then.FadeTo(max_opacity, Seconds, Ease.InOutSine).InRealTime().Repeat(LOOP ? -1 : 1);
    }
}
