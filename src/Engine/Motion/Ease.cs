/*
 * Turns the share of time that has passed into the share of the way that is done, which a running
 * motion uses to blend between its start and target values. Each curve leads from 0 to 1, but the
 * Back and Elastic ones leave that range in between.
 */
namespace Velduran.Engine;

/// <summary>How a motion starts and ends.</summary>
public enum Ease { OutQuad, Linear, InQuad, InOutQuad, OutCubic, InCubic, InOutSine, OutBack, InBack, InOutBack, OutBounce, OutElastic }

static class EaseCurves
{
    /// <summary>
    /// With this value Back dips to about -0.1, a tenth of the way, near t = 0.42.
    /// </summary>
    const float Overshoot = 1.70158f;

    /// <summary>The part of the way that is done after part <paramref name="t"/> of the time.</summary>
    public static float At(this Ease ease, float t) => ease switch
    {
        Ease.Linear => t,
        Ease.InQuad => t * t,
        Ease.OutQuad => t * (2 - t),
        Ease.InOutQuad => Mirror(t, static x => x * x),
        Ease.InCubic => t * t * t,
        Ease.OutCubic => 1 - MathF.Pow(1 - t, 3),
        Ease.InOutSine => (1 - MathF.Cos(MathF.PI * t)) / 2,
        Ease.InBack => Back(t, Overshoot),
        Ease.OutBack => 1 - Back(1 - t, Overshoot),
        Ease.InOutBack => Mirror(t, static x => Back(x, Overshoot * 1.525f)),
        Ease.OutBounce => Bounce(t),
        Ease.OutElastic => t is 0 or 1 ? t : MathF.Pow(2, -10 * t) * MathF.Sin((t - 0.075f) * 2 * MathF.PI / 0.3f) + 1,
        _ => throw new ArgumentOutOfRangeException(nameof(ease), ease, null),
    };

    /// <summary>
    /// The second half is the first one turned round: squaring at t = 0.75 gives 1 - 0.25 / 2 =
    /// 0.875.
    /// </summary>
    static float Mirror(float t, Func<float, float> start) => t < 0.5f ? start(2 * t) / 2 : 1 - start(2 - 2 * t) / 2;

    static float Back(float t, float overshoot) => t * t * ((overshoot + 1) * t - overshoot);

    static float Bounce(float t)
    {
        const float Height = 7.5625f, Width = 2.75f;
        if (t < 1 / Width) return Height * t * t;
        // The assignment shifts t to the middle of this arc before the second t is read, so the
        // product is a square.
        if (t < 2 / Width) return Height * (t -= 1.5f / Width) * t + 0.75f;
        if (t < 2.5f / Width) return Height * (t -= 2.25f / Width) * t + 0.9375f;
        return Height * (t -= 2.625f / Width) * t + 0.984375f;
    }
}
