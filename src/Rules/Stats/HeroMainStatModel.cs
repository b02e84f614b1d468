namespace Velduran;

/// <summary>
/// The hero's stats, summed up from everything that the player has. The session holds the one that counts. Reading is
/// free; a source that changed takes effect with the next update of its stat, and everyone hears of that on the
/// <see cref="IngameNotificationCenter"/>.
/// </summary>
sealed partial class HeroMainStatModel
{
    static readonly HeroMainStat[] all = Enum.GetValues<HeroMainStat>();

    static readonly ConfigFormula
        fnASPD = new("hero_main_stat_aspd", "1+(0.01*(level-1))", "level"),
        fnCritChance = new("hero_main_stat_crit_chance", "0.001+(0.1*(level-1))/100", "level"),
        fnCritDamage = new("hero_main_stat_crit_damage", "0.012+(0.1*(level-1))/100", "level"),
        fnDoubleShotChance = new("hero_main_stat_double_shot_chance", "0.1*(level-1)/100", "level"),
        fnTripleShotChance = new("hero_main_stat_triple_shot_chance", "0.1*(level-1)/100", "level"),
        fnADVATK = new("hero_main_stat_advatk", "5*(level-1)/100", "level"),
        fnNormalEnemyDamage = new("hero_main_stat_normal_enemy_damage", "2*(level-1)/100", "level"),
        fnGoldObtain = new("hero_main_stat_gold_obtain", "sum_bonus_gold_obtain", "sum_bonus_gold_obtain"),
        fnPower = new("power_calc", "2 * atk + 1 * hp + 1480 * ASPD + 66000 * crit_chance + 1830 * crit_dmg",
            "atk", "hp", "ASPD", "crit_chance", "crit_dmg",
            "double_shot_chance", "triple_shot_chance", "normal_enemy_damage", "hp_recovery");

    public readonly Dictionary<HeroMainStat, double> hero_main_stat = [];

    /// <summary>What blessings make of the gold of a kill.</summary>
    public double SumBonusGoldObtain = 1;

    /// <summary>The one skill that the worn gloves make stronger, and by which share.</summary>
    public (SkillNameCode? Skill, double Share) gloves_skill_boost;

    public double current_power { get; private set; }

    /// <summary>Multiplies the gold of every kill.</summary>
    public double GoldFactor => SumBonusGoldObtain * (1 + gold_obtain_total.CalcValue());

    public double GetHeroMainStat(HeroMainStat stat) => hero_main_stat.GetValueOrDefault(stat);

    public double GlovesBoostOf(SkillNameCode skill) => skill == gloves_skill_boost.Skill ? gloves_skill_boost.Share : 0;

    /// <summary>What the stat would be if its own level, the one for gold, were this; nothing changes.</summary>
    public double GetHeroMainStatAt(HeroMainStat stat, int level)
    {
        double value = CalcStat(stat, level);
        CalcStat(stat, LevelOf(stat)); // its sources are what they were
        return value;
    }

    /// <summary>Works out these stats anew, and the power with them.</summary>
    public void UpdateStat(params HeroMainStat[] stats) => Update(stats, isNews: true);

    /// <summary>For what comes and goes in a battle: nobody shows the player a change of power.</summary>
    public void UpdateStatWithoutNoti(params HeroMainStat[] stats) => Update(stats, isNews: false);

    /// <summary>The power from all trained stats as they are; it is kept in the player's record too.</summary>
    public double CalcPower()
    {
        // A skill that hastens the hero for seconds must not make his power flicker.
        double haste = (1 + ASPD_skill_fury.value) * (1 + ASPD_dracula_fury.value) * (1 + ASPD_relic_energy_statue.value);
        current_power = fnPower.Evaluate(GetHeroMainStat(HeroMainStat.ATK), GetHeroMainStat(HeroMainStat.HP),
            GetHeroMainStat(HeroMainStat.ASPD) / haste, GetHeroMainStat(HeroMainStat.CritChance), GetHeroMainStat(HeroMainStat.CritDmg),
            GetHeroMainStat(HeroMainStat.DoubleShotChance), GetHeroMainStat(HeroMainStat.TripleShotChance),
            GetHeroMainStat(HeroMainStat.NormalEnemyDmg), GetHeroMainStat(HeroMainStat.HPRecovery));
        if (DBHelper.GetGameData() is { } player) player.total_power = current_power;
        return current_power;
    }

    void Update(HeroMainStat[] stats, bool isNews)
    {
        var updated = new Dictionary<HeroMainStat, double>(stats.Length + 1);
        foreach (HeroMainStat stat in stats) Update(stat);
        // Attack contains the advanced attack, which may only just have changed.
        if (updated.ContainsKey(HeroMainStat.ADVATK)) Update(HeroMainStat.ATK);

        double oldPower = current_power;
        hero_main_stat[HeroMainStat.Power] = CalcPower();
        var news = new Dictionary<string, object>
        {
            ["stat"] = stats, ["list_update_stat"] = updated, ["power"] = current_power, ["old_power"] = oldPower,
        };
        if (!isNews) news["noti"] = false;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, news);

        void Update(HeroMainStat stat) => updated[stat] = hero_main_stat[stat] = WithBoost(stat, CalcStat(stat, LevelOf(stat)));
    }

    static int LevelOf(HeroMainStat stat) => DBHelper.GetGameData()?.data?.GetMainUpgradeLevel(stat) ?? 1;

    /// <summary>Stats that no source raises are 0.</summary>
    double CalcStat(HeroMainStat stat, int level)
    {
        return stat switch
        {
            HeroMainStat.ATK => Total(atk_total, atk_base, level * 10),
            HeroMainStat.HP => Total(hp_total, hp_base, level * 10 + 100),
            HeroMainStat.HPRecovery => Total(hp_recovery_total, hp_recovery_base, level * 0.7f + 6.3f),
            HeroMainStat.ASPD => Total(ASPD_total, ASPD_base, fnASPD.Evaluate(level)),
            HeroMainStat.CritDmg => Total(crit_dmg_total, crit_dmg_base, fnCritDamage.Evaluate(level)),
            HeroMainStat.CritChance => fnCritChance.Evaluate(level) + crit_chance_talent.value,
            HeroMainStat.DoubleShotChance => fnDoubleShotChance.Evaluate(level),
            HeroMainStat.TripleShotChance => fnTripleShotChance.Evaluate(level),
            HeroMainStat.NormalEnemyDmg => fnNormalEnemyDamage.Evaluate(level),
            HeroMainStat.ADVATK => atk_adv_atk.value = fnADVATK.Evaluate(level),
            HeroMainStat.GoldObtain => fnGoldObtain.Evaluate(GoldFactor),
            HeroMainStat.MovementSpeed => movement_speed_total.CalcValue(),
            HeroMainStat.EvasionRate => evasion_rate_total.CalcValue(),
            HeroMainStat.SkillCooldown => skill_cd_reduce_total.CalcValue(),
            HeroMainStat.PetDmg => pet_dmg_total.CalcValue(),
            HeroMainStat.PetATKSpeed => pet_ASPD_total.CalcValue(),
            HeroMainStat.SkillDmg => skill_dmg_total.CalcValue(),
            HeroMainStat.BossDmg => boss_dmg_total.CalcValue(),
            HeroMainStat.AdditionMaxShovel => graveyard_shovel_limit_total.CalcValue(),
            HeroMainStat.ShovelRecharge => graveyard_shovel_charge_spd_total.CalcValue(),
            HeroMainStat.ResearchMaterialGain => graveyard_soul_obtain_total.CalcValue(),
            HeroMainStat.ResearchSpeed => research_spd_total.CalcValue(),
            _ => 0,
        };
    }

    static double Total(MainStatModel total, MainStatModel source, double value)
    {
        source.value = value;
        return total.CalcValue();
    }
}
