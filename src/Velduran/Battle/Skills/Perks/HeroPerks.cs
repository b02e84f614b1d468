using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The perks of a run at work for its hero. It only mirrors what the run owns, and only while a run is on; it changes the
/// hero's stats of the moment and never the player's. So nothing of it can reach the story.
/// </summary>
sealed class HeroPerks(HeroController hero) : IHeroPower
{
    readonly Dictionary<PerkType, HeroActiveSkill> skills = [];
    readonly float[] shares = new float[(int)Enum.GetValues<PerkStatSupport>().Max() + 1];

    /// <summary>Added to his chance of a critical hit.</summary>
    float luck;

    /// <summary>His stats of the moment differ from those that he came with.</summary>
    bool hasRaised;

    public IEnumerable<HeroActiveSkill> Skills => skills.Values.Where(skill => skill.m_Active);

    public float DamageFactor => 1 + Share(PerkStatSupport.bonus_dmg);

    public float DamageTakenFactor => 1 - Share(PerkStatSupport.damage_reduction);

    public float CooldownFactor => 1 - Share(PerkStatSupport.cooldown_reduction);

    public float ReachFactor => 1 + Share(PerkStatSupport.bonus_range);

    /// <summary>Of what the run's fights bring.</summary>
    public float GoldFactor => 1 + Share(PerkStatSupport.bonus_gold);

    /// <summary>Takes up what the run owns now.</summary>
    public void Refresh()
    {
        (InGameManager game, GameDataManager run) = (InGameManager.getInstance(), GameDataManager.getInstance());
        if (game.IS_ON_GAME && game.m_Hero == hero) Hold(run.m_ListPerks, run.m_ListPassivePerks, run.m_AdBoost);
        else Stop();
    }

    /// <summary>As if he had never had any.</summary>
    public void Stop() => Hold([], [], boost: null);

    /// <summary>Works out his stats of the moment anew from those that he came with.</summary>
    public void RaiseStats()
    {
        bool raises = luck != 0 || shares.AsSpan().ContainsAnyExcept(0);
        if (!raises && !hasRaised) return;
        hasRaised = raises;
        (HeroModel now, HeroModel own) = (hero.m_HeroDataCurrent, hero.m_HeroData);
        now.m_Dmg = own.m_Dmg * DamageFactor;
        now.m_MaxHP = own.m_MaxHP * (1 + Share(PerkStatSupport.hp_max));
        now.m_HealthRegen = own.m_HealthRegen * (1 + Share(PerkStatSupport.bonus_regen));
        now.m_MoveSpeed = own.m_MoveSpeed * (1 + Share(PerkStatSupport.bonus_speed));
        now.m_CritChance = own.m_CritChance + luck;
    }

    /// <summary>A new room finds every skill ready.</summary>
    void IHeroPower.ResetData()
    {
        foreach (HeroActiveSkill skill in skills.Values)
        {
            skill.StopSkill();
            skill.currentCooldown = 0;
        }
        Refresh();
    }

    double IHeroPower.Soften(double dam) => dam * DamageTakenFactor;

    float Share(PerkStatSupport stat) => shares[(int)stat];

    void Hold(List<PerkModel> actives, List<PerkModel> passives, DBAdBoost? boost)
    {
        foreach ((PerkType kind, HeroActiveSkill skill) in skills)
            if (skill.m_Active && !actives.Exists(perk => perk.m_PerkName == kind)) skill.DeactivateSkill();
        foreach (PerkModel perk in actives) SkillOf(perk.m_PerkName)?.SetSkill(perk, perk.currentStacking);

        Array.Clear(shares);
        luck = 0;
        foreach (PerkModel perk in passives)
            foreach ((PerkStatSupport stat, IReadOnlyList<float> values) in perk.m_PassivePerkStats.m_Stats)
                if (stat != PerkStatSupport.none && values.Count > 0) shares[(int)stat] += values[Math.Clamp(perk.currentStacking, 1, values.Count) - 1];
        if (boost != null) Add(boost);
        RaiseStats();
    }

    /// <summary>It acts like one more passive perk.</summary>
    void Add(DBAdBoost boost)
    {
        float share = boost.GetValue(GameDataManager.getInstance().m_CurWorld) / 100f;
        switch (Word.Of<HeroMainStat>(boost.stat))
        {
            case HeroMainStat.ATK: shares[(int)PerkStatSupport.bonus_dmg] += share; break;
            case HeroMainStat.HP: shares[(int)PerkStatSupport.hp_max] += share; break;
            case HeroMainStat.GoldObtain: shares[(int)PerkStatSupport.bonus_gold] += share; break;
            case HeroMainStat.CritChance: luck = share; break;
        }
    }

    HeroActiveSkill? SkillOf(PerkType kind)
    {
        if (skills.TryGetValue(kind, out HeroActiveSkill? skill)) return skill;
        if ((skill = PerkKinds.Make(kind)) == null)
        {
            Log.Warning($"The perk {kind} has no skill.");
            return null;
        }
        skill.AttachTo(hero);
        return skills[kind] = skill;
    }
}
