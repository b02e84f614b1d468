using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The part of a wheel of fortune that turns: a disc with equal fields, counted clockwise from the one on top, and what
/// rides on them. Frame and pointer belong to whoever shows it; the pointer stands on top.
/// </summary>
sealed class Wheel : UiNode
{
    readonly List<UiNode> riders = [];
    readonly float fieldDegrees;

    /// <summary>Degrees, clockwise.</summary>
    float turned;

    public Wheel(string disc, int fields)
    {
        var picture = new Image(disc);
        (Size, fieldDegrees) = (picture.Picture.Size, 360f / fields);
        Compose(picture);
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
            onStop();
        }).InRealTime();
    }

    void Turn(float degrees)
    {
        bool passesPeg = MathF.Round(degrees / fieldDegrees) != MathF.Round(turned / fieldDegrees);
        (turned, Rotation) = (degrees, -degrees);
        foreach (UiNode rider in riders) rider.Rotation = -Rotation;
        if (passesPeg) OnPeg?.Invoke();
    }
}
