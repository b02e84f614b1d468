using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What everything deals that fights for a hero: shots, skills and explosions follow the same rule.</summary>
static class HeroHits
{
    const int MostVictims = 30;
    const float Everywhere = 100;

    /// <summary>A hit with the stats that the hero has now, with a throw of the dice for a critical one.</summary>
    /// <param name="ratio">Times the hero's own damage.</param>
    public static DamModel GenHit(this HeroController hero, double ratio)
    {
        HeroModel stats = hero.m_HeroDataCurrent;
        return hero.TryLuck(stats.m_Dmg * ratio * (1 + stats.CalculateDmgBonusRatio(false)));
    }

    /// <summary>A hit of so much, or of more when the hero's luck makes it a critical one.</summary>
    public static DamModel TryLuck(this HeroController hero, double dam)
    {
        HeroModel luck = hero.m_HeroDataCurrent;
        bool isCrit = GameUtils.CalcCanCritDmg((float)(luck.m_CritChance * 100));
        return new()
        {
            m_Dam = dam * (isCrit ? 1 + luck.m_CritDmg : 1),
            m_InstanceID = InGameManager.getInstance().GenDamInstanceID(),
            m_IsCrit = isCrit,
        };
    }

    /// <summary>Everyone around a point takes the same hit.</summary>
    public static void HitAround(this HeroController hero, Vector2 point, float radius, double ratio) =>
        hero.HitAround(point, radius, hero.GenHit(ratio));

    /// <inheritdoc cref="HitAround(HeroController, Vector2, float, double)"/>
    public static void HitAround(this HeroController hero, Vector2 point, float radius, DamModel hit)
    {
        foreach (Collider collider in hero.Find(point, radius, GameLayer.Fighters)) hero.Opponent(collider)?.DoHittedByEnemies(hit);
    }

    /// <summary>Every enemy around a point takes a hit of its own; other heroes take none.</summary>
    public static void HitEachAround(this HeroController hero, Vector2 point, float radius, double ratio)
    {
        foreach (Collider collider in hero.Find(point, radius, GameLayer.Enemy))
            hero.Opponent(collider)?.DoHittedByEnemies(hero.GenHit(ratio));
    }

    /// <summary>All who stand against the hero now, in the order of their coming.</summary>
    public static void FindOpponents(this HeroController hero, List<CharacterBase> found)
    {
        found.Clear();
        foreach (Collider collider in hero.Find(hero.Node.Position, Everywhere, GameLayer.Fighters))
            if (hero.Opponent(collider) is { } opponent) found.Add(opponent);
    }

    static ReadOnlySpan<Collider> Find(this HeroController hero, Vector2 point, float radius, ContactLayers layers) =>
        hero.Stage.Physics.Find(point, radius, layers, InGameManager.getInstance().GetColliderArray(MostVictims));

    /// <summary>Whoever the collider belongs to, if the hero may hurt it now.</summary>
    public static CharacterBase? Opponent(this HeroController hero, Collider collider) =>
        collider.Node.Get<CharacterBase>() is { } other && hero.MayHurt(other) ? other : null;

    public static bool MayHurt(this HeroController hero, CharacterBase other) => other.m_PlayTeam != hero.m_PlayTeam && other.CanHitted();
}
