/*
 * Takes a hit from the first check to the loss: DoHittedByEnemies and DoHitted both ask Takes and
 * DoDodge, then hand the damage to Lose, which lowers the health, may stun, and calls DoDie at 0.
 * The health is m_HeroDataCurrent.m_HP; after a change UpdateHP must run, as it holds the health
 * to its maximum and sets the bar. Healing and stun are countdowns that lose Clock.StepLength at
 * each call.
 */
using Velduran.Engine;

namespace Velduran;

// Loses health, regains it, and falls.
sealed partial class HeroController
{
    const float HealCooldown = 0.5f, StunSeconds = 1;

    float m_CurrentHealCooldown, frozenFor;

    /// <summary>What all hits would have dealt.</summary>
    public double m_OriginDamReceive { get; private set; }

    /// <summary>What they did deal.</summary>
    public double m_InRoomHPLoss { get; private set; }

    public void HealHero(double value, bool showText)
    {
        // May pass the maximum until UpdateHP cuts it back. The number shows the whole value: 50
        // healed at 990 of 1000 gives 1000 and shows 50.
        m_HeroDataCurrent.m_HP += value;
        UpdateHP(trails: true);
        if (showText) TextDMGEffect.Spawn(GetTextFXPosition(), Math.Truncate(value), isCrit: false, is_hero: true, isSkill: false);
    }

    /// <summary>Blows and shots, against which the hero's own powers help.</summary>
    public override bool DoHittedByEnemies(DamModel hit)
    {
        if (!Takes(hit)) return false;
        if (DoDodge()) return true;
        foreach (IHeroPower power in m_Powers)
            if (power.Absorbs(hit)) return true;
        // Each power softens what the one before it has left.
        foreach (IHeroPower power in m_Powers) hit.m_Dam = power.Soften(hit.m_Dam);

        Lose(hit.m_Dam, hit);
        GamePrefabManager.getInstance().m_PrefBlood.Play(m_HitboxCollider.Centre);
        return true;
    }

    /// <summary>Explosions of another hero's skills: whole numbers only, and no power helps.</summary>
    public override bool DoHitted(DamModel hit)
    {
        if (!Takes(hit) || DoDodge()) return false;
        Lose(Math.Truncate(hit.m_Dam), hit);
        return true;
    }

    public void DoDie()
    {
        if (!IS_ALIVE) return;
        IS_ALIVE = false;
        StopAttack();
        // Lose may have stunned him just before, and at skeleton speed 0 the fall would not play.
        EndFreezing();
        Walk(0);
        m_RigidBody.IsSimulated = false;
        Looks.Fall();
        game.DoSlowMotionEnd();
        game.ShakeCamSmall();
        QZGameLog.LogHeroDie(this);
        NotificationCenter.PostNotification(this, NotificationKey.OnHeroDie);
    }

    bool Takes(in DamModel hit)
    {
        // A hit that cannot touch him never reaches the history; one that he then dodges does, and
        // counts in m_OriginDamReceive.
        if (!CanHitted() || !m_DamHistory.ReceiveDam(hit.m_InstanceID)) return false;
        m_OriginDamReceive += hit.m_Dam;
        return true;
    }

    /// <summary>One hit in a hundred misses.</summary>
    static bool DoDodge() => Random.Shared.Next(100) == 0;

    void Lose(double health, in DamModel hit)
    {
        HeroModel hero = m_HeroDataCurrent;
        // Less than 1 left counts as nothing: 10.5 - 9.8 = 0.7 becomes 0, so the test for 0 below
        // can be exact.
        hero.m_HP = hero.m_HP - health < 1 ? 0 : hero.m_HP - health;
        m_InRoomHPLoss += hit.m_Dam;
        // Comes after the loss, since a power may judge by the health that is left, as WornRelics
        // does.
        foreach (IHeroPower power in m_Powers) power.Hurt();

        UpdateHP(trails: true);
        TextDMGEffect.Spawn(GetTextFXPosition(), -health, hit.m_IsCrit, is_hero: true, hit.m_DamBySkill);
        Looks.Flinch(flash: 0.5f);
        if (hit.m_IsStunned) StartFreezing();
        if (hero.m_HP == 0) DoDie();
    }

    void UpdateHP(bool trails)
    {
        HeroModel hero = m_HeroDataCurrent;
        if (hero.m_MaxHP < 0) hero.m_MaxHP = 100;
        hero.m_HP = Math.Min(hero.m_HP, hero.m_MaxHP);
        m_BloodBar.SetValue(hero.m_MaxHP > 0 ? hero.m_HP / hero.m_MaxHP : 0, trails);
    }

    void UpdateHealing()
    {
        m_CurrentHealCooldown -= Clock.StepLength;
        if (m_CurrentHealCooldown > 0) return;
        m_CurrentHealCooldown = HealCooldown;
        HeroModel hero = m_HeroDataCurrent;
        // A maximum of 1000, a ratio of 0.01 and a regen of 5 give 15 each time.
        HealHero(hero.m_MaxHP * hero.m_HealthRegenRatio + hero.m_HealthRegen, showText: false);
    }

    /// <summary>Neither walks nor shoots nor heals for a second; a second blow does not prolong it.</summary>
    void StartFreezing()
    {
        TextDMGEffect.Spawn(GetTextFXPosition(), "Stunned!", isCrit: false, is_hero: true, isSkill: false);
        if (frozenFor > 0) return;
        frozenFor = StunSeconds;
        Looks.Skeleton.Speed = 0;
        m_RigidBody.Velocity = default;
    }

    /// <summary>
    /// Asking uses up time, so ask once a step. The call in which the time runs out already answers
    /// false.
    /// </summary>
    bool IsFrozen()
    {
        if (frozenFor <= 0) return false;
        frozenFor -= Clock.StepLength;
        if (frozenFor <= 0) EndFreezing();
        return frozenFor > 0;
    }

    void EndFreezing()
    {
        frozenFor = 0;
        Looks.Skeleton.Speed = 1;
    }
}
