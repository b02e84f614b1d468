using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something that fights for a hero and knows what he aims at.</summary>
abstract class HeroAction : Component
{
    protected readonly InGameManager game = InGameManager.getInstance();
    protected readonly GamePrefabManager prefabs = GamePrefabManager.getInstance();
    protected readonly SoundConfig sounds = SoundConfig.getInstance();

    double began;

    public HeroController m_Hero { get; protected set; } = null!;

    protected Vector2 HeroPosition => m_Hero.Node.Position;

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

    /// <summary>
    /// Until so many seconds after <see cref="Perform"/>. Every wait ends up to a frame late; added up at double speed,
    /// that would push the last blow of a skill beyond its end.
    /// </summary>
    protected Wait At(float seconds) => Wait.Seconds(seconds - Elapsed);

    /// <summary>The middle of whom the hero fights; without anyone, a place so far from the hero's feet.</summary>
    protected Vector2 AimOr(float x, float y = 0.5f) => m_Hero.m_CurrentTarget?.m_HitboxCollider.Centre ?? HeroPosition + new Vector2(x, y);

    /// <summary>The feet of whom the hero fights; without anyone, a place so far from the hero's.</summary>
    protected Vector2 TargetOr(float x, float y = 0) => m_Hero.m_CurrentTarget?.Node.Position ?? HeroPosition + new Vector2(x, y);

    /// <summary>The jolt of a blow.</summary>
    protected void Shake() => game.ShakeCam(0.2f, 5, 3);
}
