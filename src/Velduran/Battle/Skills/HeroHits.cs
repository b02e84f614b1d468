using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What everything deals that fights for a hero: shots, skills and explosions follow the same rule.</summary>
static class HeroHits
{
    /// <summary>How many one blow can reach: that of a skill, one that comes again and again, and one that spares nobody.</summary>
    public const int Many = 30, Few = 20, All = 200;

    const float Everywhere = 100;

    /// <summary>A hit with the stats that the hero has now, with a throw of the dice for a critical one.</summary>
    /// <param name="ratio">Times the hero's own damage.</param>
    /// <param name="isSkill">His bonus for skills counts too.</param>
    public static DamModel GenHit(this HeroController hero, double ratio, bool isSkill = false)
    {
        HeroModel stats = hero.m_HeroDataCurrent;
        return hero.TryLuck(stats.m_Dmg * ratio * (1 + stats.CalculateDmgBonusRatio(isSkill)));
    }

    /// <summary>A hit of a skill, be it one of the bar, of a relic or the hero's own.</summary>
    public static DamModel GenSkillHit(this HeroController hero, double ratio) => hero.GenHit(ratio, isSkill: true);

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

    /// <summary>Everyone around a point takes the same hit of a skill.</summary>
    public static void HitAround(this HeroController hero, Vector2 point, float radius, double ratio, int most = Many)
    {
        DamModel hit = hero.GenSkillHit(ratio);
        foreach (Collider collider in hero.Find(point, radius, GameLayer.Fighters, most)) hero.Opponent(collider)?.DoHittedByEnemies(hit);
    }

    /// <summary>The same for an explosion, from which no power of another hero protects him.</summary>
    public static void BlastAround(this HeroController hero, Vector2 point, float radius, DamModel hit, int most = Many)
    {
        foreach (Collider collider in hero.Find(point, radius, GameLayer.Fighters, most)) hero.Opponent(collider)?.DoHitted(hit);
    }

    /// <summary>Every enemy around a point takes a hit of its own; other heroes take none.</summary>
    public static void HitEachAround(this HeroController hero, Vector2 point, float radius, double ratio, int most = Many)
    {
        foreach (Collider collider in hero.Find(point, radius, GameLayer.Enemy, most))
            hero.Opponent(collider)?.DoHittedByEnemies(hero.GenSkillHit(ratio));
    }

    /// <summary>All who stand against the hero now, in the order of their coming.</summary>
    public static void FindOpponents(this HeroController hero, List<CharacterBase> found, float radius = Everywhere)
    {
        found.Clear();
        foreach (Collider collider in hero.Find(hero.Node.Position, radius, GameLayer.Fighters, All))
            if (hero.Opponent(collider) is { } opponent) found.Add(opponent);
    }

    static ReadOnlySpan<Collider> Find(this HeroController hero, Vector2 point, float radius, ContactLayers layers, int most) =>
        hero.Stage.Physics.Find(point, radius, layers, InGameManager.getInstance().GetColliderArray(most));

    /// <summary>Whoever the collider belongs to, if the hero may hurt it now.</summary>
    public static CharacterBase? Opponent(this HeroController hero, Collider collider) =>
        collider.Node.Get<CharacterBase>() is { } other && hero.MayHurt(other) ? other : null;

    public static bool MayHurt(this HeroController hero, CharacterBase other) => other.m_PlayTeam != hero.m_PlayTeam && other.CanHitted();
}
