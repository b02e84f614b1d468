using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The streak of a dash: it grows behind whoever dashes, and catches up when that is over.</summary>
sealed class FXBlink : Node
{
    const float LingerSeconds = 0.2f;

    readonly Sprite streak = new("effects/dash_streak") { Layer = BattleLayer.Shadows, Order = 1 };
    readonly Node m_Trail;

    public FXBlink() : base("blink")
    {
        Add(m_Trail = new("trail") { streak });
        Active = false;
    }

    /// <param name="direct">-1 to the left, 1 to the right.</param>
    public void StartEffect(Vector2 startPos, int direct, float speed, float time)
    {
        EndEffect();
        (Position, Scale, Active) = (startPos, new(direct < 0 ? -1 : 1, 1), true);
        float way = speed * time;
        Stretch(0);
        this.MoveTo(startPos + new Vector2(way * direct, 0), time, Ease.Linear).Count(0, way, time, Stretch, Ease.Linear)
            .Then.Count(way, 0, LingerSeconds, Stretch, Ease.InQuad).Call(EndEffect);
    }

    public void EndEffect()
    {
        this.StopMotions();
        Active = false;
    }

    void Stretch(float units) => m_Trail.Scale = new(units * streak.Picture.PointsPerUnit / streak.Picture.Size.X, 1);
}
