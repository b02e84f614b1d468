using Velduran.Engine;

namespace Velduran;

// Loses health and regains it.
sealed partial class HeroController
{
    const float m_HealCooldown = 0.5f, StunSeconds = 1;
    const float PotionPart = 0.3f, LeastPotion = 500, SipSeconds = 0.25f;
    const int Sips = 8;

    float m_CurrentHealCooldown, frozenFor;
    bool showsInfo;

    /// <summary>What all hits of this battle would have dealt.</summary>
    public double m_OriginDamReceive { get; private set; }

    /// <summary>What they did deal.</summary>
    public double m_InRoomHPLoss { get; private set; }

    public bool m_CanHittedMelee { get; set; }

    /// <summary>By everything that is not a hit of hand to hand.</summary>
    public bool m_CanHittedGun { get; set; }

    /// <summary>What he loses is seen as numbers.</summary>
    public bool SHOW_BLOOD { get; set; } = true;

    public bool m_OnFreezing => frozenFor > 0;

    /// <summary>A hit has cost him health.</summary>
    public event Action<DamModel>? m_OnHitted;

    /// <summary>Whatever comes is used up, and does nothing.</summary>
    bool IsSpared => IS_KNOCKING_BACK || IS_IMMORTAL;

    /// <summary>Shows or hides the bars over his head.</summary>
    public void ShowUIInfo(bool show)
    {
        showsInfo = show;
        m_CooldownBar?.Node.Active = show;
        if (!show) m_BloodBar.Hide();
        UpdateHP(trails: false);
    }

    /// <summary>After his stats were changed from outside.</summary>
    /// <param name="trails">Lets a loss be seen for a moment.</param>
    public void UpdateHP(bool trails)
    {
        HeroModel hero = m_HeroDataCurrent;
        if (hero.m_MaxHP < 0) hero.m_MaxHP = 100;
        hero.m_HP = Math.Min(hero.m_HP, hero.m_MaxHP);
        if (showsInfo) m_BloodBar.Show();
        m_BloodBar.SetValue(hero.m_MaxHP > 0 ? hero.m_HP / hero.m_MaxHP : 0, trails);
    }

    public void HealHero(double value, bool showText)
    {
        m_HeroDataCurrent.m_HP += value;
        UpdateHP(trails: true);
        if (showText) TextDMGEffect.Spawn(GetTextFXPosition(), Math.Truncate(value), isCrit: false, is_hero: true, isSkill: false);
    }

    /// <summary>A potion, sip by sip: <c>hero.Start(hero.IApplyItemHP())</c>.</summary>
    public IEnumerator<Wait> IApplyItemHP()
    {
        ShowFXHPUp(Sips * SipSeconds);
        for (int sip = 0; sip < Sips; sip++)
        {
            HealHero(Math.Max(PotionPart * m_HeroData.m_MaxHP, LeastPotion) / Sips, showText: true);
            yield return Wait.Seconds(SipSeconds);
        }
    }

    /// <summary>Blows and shots, against which the hero's own powers help.</summary>
    public override bool DoHittedByEnemies(DamModel hit)
    {
        if (IsSpared) return true;
        if (!Takes(hit)) return false;
        if (DoDodge()) return true;
        foreach (IHeroPower power in m_Powers)
            if (power.Absorbs(hit)) return true;
        foreach (IHeroPower power in m_Powers) hit.m_Dam = power.Soften(hit.m_Dam);

        Lose(hit.m_Dam, hit);
        foreach (IHeroPower power in m_Powers) power.Hurt();
        GamePrefabManager.getInstance().m_PrefBlood.Play(m_HitboxCollider.Centre);
        // After the last blow it would cut the vibration of his death short.
        if (IsPlayers && IS_ALIVE) InGameManager.VibrateDevice_Weak();
        return true;
    }

    /// <summary>Explosions: whole numbers only, and no power but a perk helps.</summary>
    public override bool DoHitted(DamModel hit)
    {
        if (IsSpared) return true;
        if (!Takes(hit) || DoDodge()) return false;
        Lose(Math.Truncate(hit.m_Dam * Perks.DamageTakenFactor), hit);
        return true;
    }

    /// <summary>Neither walks nor shoots nor heals for a second; a second blow does not prolong it.</summary>
    public void StartFreezing()
    {
        if (m_OnFreezing) return;
        frozenFor = StunSeconds;
        Looks.Skeleton.Speed = 0;
        m_RigidBody.Velocity = default;
    }

    public void EndFreezing()
    {
        frozenFor = 0;
        Looks.Skeleton.Speed = 1;
    }

    bool Takes(in DamModel hit)
    {
        if (IsDeadOrWon || InGameBase.IsDecided || !CanHitted() || !m_DamHistory.ReceiveDam(hit.m_InstanceID)) return false;
        if (!(hit.m_DamType == DamType.Melee ? m_CanHittedMelee : m_CanHittedGun)) return false;
        m_OriginDamReceive += hit.m_Dam;
        return true;
    }

    /// <summary>One hit in a hundred misses, and more for a hero who evades.</summary>
    bool DoDodge() => Dice.Happens(0.01 + m_HeroDataCurrent.m_EvasionRate);

    void Lose(double health, in DamModel hit)
    {
        HeroModel hero = m_HeroDataCurrent;
        hero.m_HP = hero.m_HP - health < 1 ? 0 : hero.m_HP - health;
        m_InRoomHPLoss += hit.m_Dam;

        UpdateHP(trails: true);
        if (SHOW_BLOOD) TextDMGEffect.Spawn(GetTextFXPosition(), -health, hit.m_IsCrit, is_hero: IsPlayers, hit.m_DamBySkill);
        if (hit.m_IsStunned) Stun(hit);
        m_OnHitted?.Invoke(hit);
        Looks.Flinch(flash: 0.5f);
        if (hero.m_HP == 0) DoDie();
    }

    void Stun(in DamModel hit)
    {
        string word = LanguageUtils.GetLocalizeShort("stunned", LanguageCategory.Ingame);
        TextDMGEffect.Spawn(GetTextFXPosition() + wordsAboveNumbers, word, hit.m_IsCrit, is_hero: true, hit.m_DamBySkill);
        StartFreezing();
    }

    void UpdateHealing()
    {
        m_CurrentHealCooldown -= Clock.StepLength;
        if (m_CurrentHealCooldown > 0) return;
        m_CurrentHealCooldown = m_HealCooldown;
        HeroModel hero = m_HeroDataCurrent;
        HealHero(hero.m_MaxHP * hero.m_HealthRegenRatio + hero.m_HealthRegen, showText: false);
    }

    /// <summary>Answers whether he is still frozen.</summary>
    bool UpdateFreezing()
    {
        if (m_OnFreezing && (frozenFor -= Clock.StepLength) <= 0) EndFreezing();
        return m_OnFreezing;
    }
}
