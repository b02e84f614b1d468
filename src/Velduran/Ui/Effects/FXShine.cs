using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A glint that flashes every few seconds on something precious.</summary>
sealed class FXShine : Image
{
    const float Flash = 0.3f;

    public FXShine(float size = 56) : base("effects/twinkle") => (Size, Scale) = (new(size), Vector2.Zero);

    /// <summary>Seconds from one flash to the next.</summary>
    public float m_TimeSchedule { get; init; } = 3;

    /// <summary>Flashes now, and counts from here.</summary>
    public void StartEffect()
    {
        this.StopMotions();
        (Scale, Rotation) = (Vector2.Zero, 0);
        this.ScaleTo(1, Flash).TurnTo(-45, Flash, Ease.Linear).Then.ScaleTo(0, Flash, Ease.InQuad).TurnTo(-90, Flash, Ease.Linear)
            .Wait(Math.Max(0, m_TimeSchedule - 2 * Flash)).InRealTime().Repeat();
    }

    protected override void Created() => StartEffect();
}
