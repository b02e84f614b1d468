/*
 * Pulses a notice at the bottom of the view while its enemy lives and the deadline in until lies
 * ahead. ShowWarning gives the place and opens the deadline; HideWarning shortens it,
 * TurnOffWarning ends it at once.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A throbbing sign at the bottom of the view: an enemy is about to come up there.</summary>
sealed class WarningPos : EdgeMarker
{
    const float FromBottom = 0.5f, Lingers = 0.5f, ThrobsASecond = 3;

    static readonly Picture sign = ArtStore.Shared.Get("ui/notice");

    EnemyController? m_Zombie;
    Vector2 _ShowPos;
    /// <summary>
    /// MinValue means off, MaxValue on without end. HideWarning takes the smaller time, so it
    /// neither revives an ended warning nor prolongs one already fading out.
    /// </summary>
    double until = double.MinValue;

    public void SetEnemy(EnemyController zombie) => m_Zombie = zombie;

    public void ShowWarning(Vector2 ShowPos) => (_ShowPos, until) = (ShowPos, double.MaxValue);

    /// <summary>It stays for a moment longer.</summary>
    public void HideWarning() => until = Math.Min(until, Clock.Now + Lingers);

    public void TurnOffWarning() => until = double.MinValue;

    public void ResetData()
    {
        TurnOffWarning();
        m_Zombie = null;
    }

    protected override Vector2? PlaceIn(GameCameraController camera) =>
        m_Zombie is { IS_ALIVE: true } && Clock.Now < until ? _ShowPos with { Y = camera.GetBottomLeftPos().Y + FromBottom } : null;

    /// <summary>
    /// The side swings between 38 and 50, three times a second.
    /// </summary>
    protected override void PaintMark(Painter painter) =>
        PaintAround(painter, sign, Vector2.Zero, 44 + 6 * (float)Math.Sin(Clock.Now * ThrobsASecond * Math.Tau));
}
