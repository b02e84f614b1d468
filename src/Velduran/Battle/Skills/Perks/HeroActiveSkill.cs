using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What a perk does by itself, again and again, as strongly as its row says for its level. It has a node of its own below the hero.</summary>
abstract class HeroActiveSkill : HeroAction
{
    /// <summary>Seconds until it is used again.</summary>
    public float currentCooldown { get; set; }

    public bool m_Active { get; private set; }

    /// <summary>From 1; 0 once it was taken away.</summary>
    public int m_Level { get; private set; }

    public PerkModel? m_SkillData { get; private set; }

    /// <summary>Its own copy, which stays the same object at every level: damage boxes hold it.</summary>
    public ActivePerkStat m_CurrentSkillStat { get; } = new();

    public PerkType perkName => m_SkillData?.m_PerkName ?? PerkType.None;

    List<ActivePerkStat> Levels => m_SkillData?.m_ActivePerkStats ?? [];

    /// <summary>Of length 1.</summary>
    public static Vector2 GetRandomDirection() => Directions.FromDegrees(Anywhere.Between(0, 360));

    /// <summary>It rests until it is given its perk.</summary>
    public void AttachTo(HeroController hero)
    {
        m_Hero = hero;
        var node = new Node(GetType().Name) { Active = false };
        node.Add(this);
        hero.Node.Add(node);
        LoadPrefabs();
    }

    /// <param name="level">One that the row does not have counts as the nearest that it has.</param>
    public void SetSkill(PerkModel perk, int level = 1)
    {
        (m_SkillData, m_Level) = (perk, level);
        SetIncreaseStat(Levels.Count == 0 ? new() : Levels[Math.Clamp(level, 1, Levels.Count) - 1]);
        ActivateSkill();
    }

    public virtual void LevelUp()
    {
        if (m_Level < Levels.Count) SetIncreaseStat(Levels[m_Level++]);
    }

    public void ActivateSkill() => m_Active = Node.Active = true;

    /// <summary>A pause: perk and level stay.</summary>
    public void DeactiveSkill() => m_Active = Node.Active = false;

    /// <summary>It is taken away.</summary>
    public void DeactivateSkill()
    {
        (m_Level, m_SkillData) = (0, null);
        StopSkill();
        DeactiveSkill();
    }

    /// <summary>Nothing is left of what it has begun or sent out.</summary>
    public abstract void StopSkill();

    /// <summary>Must set <see cref="currentCooldown"/> anew.</summary>
    protected abstract void UseSkill();

    /// <summary>Makes what the fight will need, before the fight.</summary>
    protected virtual void LoadPrefabs() { }

    protected override void PhysicsStep()
    {
        if (!m_Hero.IS_ALIVE) StopRoutines();
        else if ((currentCooldown -= Clock.StepLength) <= 0) UseSkill();
    }

    void SetIncreaseStat(ActivePerkStat stat)
    {
        ActivePerkStat own = m_CurrentSkillStat;
        (own.dmgRatio, own.knockback, own.hpRatio) = (stat.dmgRatio, stat.knockback, stat.hpRatio);
        (own.duration, own.size, own.speed, own.cooldown) = (stat.duration, stat.size, stat.speed, stat.cooldown);
        (own.projectileCount, own.pierceCount) = (stat.projectileCount, stat.pierceCount);
    }
}

/// <summary>A skill that comes with a piece of gear, and keeps the level that it came with.</summary>
abstract class HeroEquipmentPerkSkill : HeroActiveSkill
{
    public EquipmentPerkSkill perkEquipmentName { get; init; } = EquipmentPerkSkill.None;

    public sealed override void LevelUp() { }
}
