using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A perk that waits until the hero has someone to fight, and then strikes as often as its row says, in quick succession.</summary>
/// <param name="gap">Seconds between two strikes.</param>
abstract class PerkVolley(float gap) : HeroActiveSkill
{
    /// <summary>World units: so far the road is seen.</summary>
    const float Sight = 7;

    readonly List<CharacterBase> inSight = [];
    Pool? projectiles;
    int struck, due;
    float nextIn;

    protected ActivePerkStat Stat => m_CurrentSkillStat;

    protected float Cooldown => Stat.cooldown * m_Hero.Perks.CooldownFactor;

    /// <summary>The row's, grown with the hero's reach.</summary>
    protected float Size => Stat.size * m_Hero.Perks.ReachFactor;

    public override void StopSkill()
    {
        (struck, due) = (0, 0);
        foreach (Node sent in projectiles?.InUse.ToArray() ?? []) sent.Get<ActiveProjectile>()!.Withdraw();
    }

    /// <param name="number">From 0.</param>
    protected abstract void Strike(int number);

    /// <summary>Where what it sends out comes from, if it sends out anything.</summary>
    protected virtual Pool? MakePool() => null;

    protected override void LoadPrefabs() => projectiles = MakePool();

    protected sealed override void UseSkill()
    {
        if (!m_Hero.IsFighting || !HasTarget) currentCooldown = 0;
        else (currentCooldown, struck, due, nextIn) = (Clock.Anew(currentCooldown, Cooldown), 0, Stat.projectileCount, 0);
    }

    protected override void PhysicsStep()
    {
        base.PhysicsStep();
        for (nextIn -= Clock.StepLength; struck < due && nextIn <= 0 && m_Hero.IsFighting; nextIn = Clock.Anew(nextIn, Math.Min(gap, Cooldown / (due + 1)))) Strike(struck++);
    }

    protected T Take<T>(Vector2 from) where T : ActiveProjectile
    {
        T projectile = projectiles!.Take(from).Get<T>()!;
        projectile.Arm(m_Hero, Stat);
        return projectile;
    }

    /// <summary>Those who can be seen, in the order of their coming; the list is only lent.</summary>
    protected List<CharacterBase> OpponentsInSight()
    {
        m_Hero.FindOpponents(inSight, Sight);
        return inSight;
    }

    /// <summary>Each strike of a volley gets another one, as far as there are enough.</summary>
    protected CharacterBase? OpponentFor(int number) => OpponentsInSight() is { Count: > 0 } all ? all[number % all.Count] : null;
}
