/*
 * While the hero moves, a small smoke burst from a pool plays at his heels, at most once every
 * 0.27 seconds.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Dust at the heels of the hero while he runs.</summary>
sealed class SpeedEffect(BattleController battle) : Component
{
    const float PuffsEvery = 0.27f;

    static readonly Vector2 heel = new(-0.3f, 0.08f);

    BurstPool puffs = null!;
    double nextAt;

    /// <summary>
    /// A burst lives 0.45 seconds and starts are 0.27 apart, so no more than two overlap.
    /// </summary>
    protected override void Created() => puffs = new(Node, 4,
        new Spray("effects/smoke", 2, 0.45f) { Speed = 0.7f, Direction = 145, Fan = 60, From = 0.18f, To = 0.42f, Fade = 0.9f });

    protected override void EveryFrame()
    {
        if (!battle.hero.IS_MOVING || Clock.Now < nextAt) return;
        nextAt = Clock.Now + PuffsEvery;
        puffs.Play(battle.hero.Node.Position + heel);
    }
}
