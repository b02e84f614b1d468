using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The skill that only one hero has. It acts by itself, again and again, from the hero's level on that its row names; a
/// new battle finds it ready.
/// </summary>
abstract class HeroUniqueSkill : HeroAction, IHeroPower
{
    /// <summary>The hero's row; its values mean something else to each skill.</summary>
    protected HeroUniqueSkillData data { get; private set; } = null!;

    public float m_CurrentCooldown { get; protected set; }

    protected virtual float Cooldown => data.cooldown;

    protected virtual bool CanFire => m_Hero.IsFighting;

    /// <summary>The hero is high enough.</summary>
    protected bool IS_ACTIVE => m_Hero.m_HeroDataCurrent.m_Level >= data.level_unlock;

    public void SetSkill(HeroController hero, HeroUniqueSkillData data)
    {
        (m_Hero, this.data) = (hero, data);
        hero.Node.Add(this);
        hero.m_Powers.Add(this);
    }

    public void ResetData()
    {
        StopSkill();
        m_CurrentCooldown = 0;
    }

    /// <summary>At once, whatever the hero's level and the cooldown say; that is not begun anew.</summary>
    public virtual void ActiveSkill() => Perform(Act());

    /// <summary>What it has sent out flies on.</summary>
    public virtual void StopSkill() => StopRoutines();

    protected abstract IEnumerator<Wait> Act();

    protected void Fire()
    {
        m_CurrentCooldown = Clock.Anew(m_CurrentCooldown, Cooldown * m_Hero.Perks.CooldownFactor);
        ActiveSkill();
    }

    /// <summary>One of the row's values as a share of the hero's damage; the helmet made for this skill adds to it.</summary>
    protected double Damage(int value = 0) => data.list_value[value] * (1 + GetSkillDmgRatioFromHelmet());

    double GetSkillDmgRatioFromHelmet()
    {
        HelmetModel? helmet = m_Hero.IsPlayers ? HelmetUtils.GetEquippedHelmet() : null;
        bool isMade = helmet?.m_HeroNamecode == m_Hero.m_HeroData.m_NameCode && helmet.m_SkillNameBoost == data.skill_name;
        return isMade ? helmet!.m_SkillBoostValue : 0;
    }

    /// <summary>Something that hurts nobody before it bursts, where it hits or comes down.</summary>
    protected HeroBulletController TakeBomb(Pool bombs, float radius, Spray[] burst, Action playBang)
    {
        double ratio = Damage();
        HeroBulletController bomb = bombs.TakeMissile(m_Hero, HeroMiddle, 0);
        bomb.onEnd = () =>
        {
            prefabs.Burst(burst, bomb.Node.Position);
            playBang();
            Shake();
            DoExplode(bomb.Node.Position, radius, ratio);
        };
        return bomb;
    }

    protected virtual void DoExplode(Vector2 place, float radius, double ratio) =>
        m_Hero.BlastAround(place, radius, m_Hero.GenSkillHit(ratio), HeroHits.All);

    /// <summary>Something that comes from behind the hero and goes on through everyone.</summary>
    protected void Roll(Pool pool, float speed, float range, float height = 0)
    {
        Vector2 start = HeroPosition + Ahead(-3, height);
        HeroBulletController roller = pool.TakeMissile(m_Hero, start, Damage());
        roller.Node.Scale = new(1, Facing); // turned to the left, it would stand on its head
        roller.Strike(start + Ahead(range, 0), speed);
    }

    protected override void PhysicsStep()
    {
        if (!IS_ACTIVE) return;
        m_CurrentCooldown -= Clock.StepLength;
        if (m_CurrentCooldown <= 0 && CanFire) Fire();
    }
}
