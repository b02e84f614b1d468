using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The part of a wheel of fortune that turns: a disc with equal fields, counted clockwise from the one on top, and what
/// rides on them. Frame and pointer belong to whoever shows it; the pointer stands on top.
/// What turns fast is blurred, as in a photograph: bright and dark fields that flash past make people ill.
/// </summary>
sealed class Wheel : UiNode
{
    /// <summary>Seconds. What is seen for so long at once cannot flash more than three times in one.</summary>
    const float Exposure = 0.5f;

    /// <summary>No multiple of the fields, so that the lines between them never meet.</summary>
    const int Exposures = 23;

    /// <summary>Degrees. A little less than all round, and the colours are still seen to turn.</summary>
    const float MostBlur = 270;

    /// <summary>The alpha of what rides past too fast to be read.</summary>
    const float FaintestRider = 0.1f;

    readonly Image[] exposures;
    readonly List<UiNode> riders = [];
    readonly float fieldDegrees;

    /// <summary>Degrees, clockwise.</summary>
    float turned;

    public Wheel(string disc, int fields)
    {
        exposures = [.. Enumerable.Range(1, Exposures).Select(count => new Image(disc) { Alpha = 1f / count, Active = count == 1 })];
        (Size, fieldDegrees) = (exposures[0].Picture.Size, 360f / fields);
        Compose(exposures);
    }

    /// <summary>Whole ones, before it comes to its field.</summary>
    public int Turns { get; init; } = 4;

    public bool IsSpinning { get; private set; }

    /// <summary>The next field has come under the pointer.</summary>
    public Action? OnPeg { get; set; }

    /// <summary>It stays upright wherever it comes to stand, so that its amount can always be read.</summary>
    public void Carry(UiNode rider, int field, float radius)
    {
        (float sin, float cos) = MathF.SinCos(MathHelper.ToRadians(field * fieldDegrees));
        (rider.Anchor, rider.Position, rider.Rotation) = (At.Middle, new Vector2(sin, -cos) * radius, -Rotation);
        riders.Add(rider);
        Add(rider);
    }

    /// <summary>Whirls round, ever slower, until this field stands under the pointer.</summary>
    public void SpinTo(int field, float seconds, Action onStop)
    {
        this.StopMotions();
        IsSpinning = true;
        turned %= 360;
        this.Begin().Count(turned, 360 * (Turns + 1) - field * fieldDegrees, seconds, Turn, Ease.OutCubic).Then.Call(() =>
        {
            IsSpinning = false;
            Blur(0);
            onStop();
        }).InRealTime();
    }

    void Blur(float degrees)
    {
        for (int i = 1; i < Exposures; i++) (exposures[i].Active, exposures[i].Rotation) = (degrees > 0, degrees * i / Exposures);
        foreach (UiNode rider in riders) rider.Alpha = Math.Max(FaintestRider, 1 - degrees / fieldDegrees / 2);
    }

    void Turn(float degrees)
    {
        bool passesPeg = MathF.Round(degrees / fieldDegrees) != MathF.Round(turned / fieldDegrees);
        if (Clock.RealDelta > 0) Blur(Math.Min(MostBlur, (degrees - turned) / Clock.RealDelta * Exposure));
        (turned, Rotation) = (degrees, -degrees);
        foreach (UiNode rider in riders) rider.Rotation = -Rotation;
        if (passesPeg) OnPeg?.Invoke();
    }
}
