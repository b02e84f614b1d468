using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something that fights for a hero and knows what he aims at.</summary>
abstract class HeroAction : Component
{
    protected readonly InGameManager game = InGameManager.getInstance();
    protected readonly GamePrefabManager prefabs = GamePrefabManager.getInstance();
    protected readonly SoundConfig sounds = SoundConfig.getInstance();
    protected readonly HeroMainStatModel stats = GameDataManager.getInstance().m_HeroMainStat;

    double began;

    public HeroController m_Hero { get; protected set; } = null!;

    protected Vector2 HeroPosition => m_Hero.Node.Position;

    protected Vector2 HeroMiddle => m_Hero.m_HitboxCollider.Centre;

    /// <summary>1 to the right, -1 to the left.</summary>
    protected int Facing => (int)m_Hero.m_TowardDirect;

    protected bool HasTarget => m_Hero.m_CurrentTarget is { IS_ALIVE: true };

    /// <summary>Seconds since <see cref="Perform"/>.</summary>
    protected float Elapsed => (float)(Clock.Now - began);

    /// <summary>Begins something whose moments are told by <see cref="At"/>.</summary>
    protected void Perform(IEnumerator<Wait> act)
    {
        began = Clock.Now;
        Start(act);
    }

    /// <summary>Until so many seconds after <see cref="Perform"/>.</summary>
    protected Wait At(float seconds) => Wait.Seconds(seconds - Elapsed);

    /// <summary>A way as a hero who looks to the right would have it, for this one.</summary>
    protected Vector2 Ahead(float x, float y) => new(x * Facing, y);

    protected Vector2 Ahead(Vector2 way) => Ahead(way.X, way.Y);

    /// <summary>The middle of whom the hero fights; without anyone, a place so far before the hero's feet.</summary>
    protected Vector2 AimOr(float x, float y = 0.5f) => m_Hero.m_CurrentTarget?.m_HitboxCollider.Centre ?? HeroPosition + Ahead(x, y);

    /// <summary>The feet of whom the hero fights; without anyone, a place so far before the hero's.</summary>
    protected Vector2 TargetOr(float x, float y = 0) => m_Hero.m_CurrentTarget?.Node.Position ?? HeroPosition + Ahead(x, y);

    /// <summary>The same on the road, for what flies over it too; in the arena everyone has a lane.</summary>
    protected Vector2 GroundOfTargetOr(float x) => m_Hero.IN_ARENA ? TargetOr(x) : TargetOr(x) with { Y = HeroPosition.Y };

    /// <summary>The jolt of a blow.</summary>
    protected void Shake() => game.ShakeCam(0.2f, 5, 3);
}
