using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>An unseen place in the land that notices a living hero, and nobody else.</summary>
abstract class HeroZone : Node, IContactListener
{
    /// <summary>Across the whole road, and wider than a blink is long.</summary>
    static readonly Vector2 gate = new(3, 8);

    protected HeroZone(string name, Vector2? size = null) : base(name)
    {
        (float width, float height) = size ?? gate;
        Add(m_Collider = new(width, height) { Layer = GameLayer.Land, Meets = GameLayer.HeroHitBox });
    }

    public BoxCollider m_Collider { get; }

    protected abstract void HeroEntered(HeroController hero);

    protected virtual void HeroLeft() { }

    void IContactListener.Entered(Collider mine, Collider other)
    {
        if (other.Get<HeroController>() is { IS_ALIVE: true } hero) HeroEntered(hero);
    }

    void IContactListener.Left(Collider mine, Collider other)
    {
        if (other.Get<HeroController>() != null) HeroLeft();
    }
}

/// <summary>Tells its owner when the hero comes and goes.</summary>
sealed class ColliderZoneController() : HeroZone("zone")
{
    public Action? m_OnHeroJoinZone { get; set; }
    public Action? m_OnHeroLeftZone { get; set; }

    protected override void HeroEntered(HeroController hero) => m_OnHeroJoinZone?.Invoke();

    protected override void HeroLeft() => m_OnHeroLeftZone?.Invoke();
}
