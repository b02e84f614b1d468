using Velduran.Engine;

namespace Velduran;

static partial class MyUtils
{
    // The player and what the player owns.
    public static readonly ConfigFormula
        fnExpRequire = new("player_level_up_func", "500+(player_level-1)*10", "player_level"),
        fnCalcStats = new("calc_stats_func", "base_stat*1.07^(level-1)*(1+(evolve-1)*0.09)", "base_stat", "level", "evolve"),
        fnCalcSkillOwnedEffect = new("skill_owned_effect", "", "level", "rarity"),
        fnCalcPetOwnedEffect = new("pet_owned_effect", "", "level", "rarity");

    // How strong enemies are.
    public static readonly ConfigFormula
        fnCalcStatWorld = new("power_enemy_scale_world", "base_hp + (base_hp * (n-1))", "base_hp", "n"),
        fnCalcStat15 = new("power_enemy_scale_time_15", "base_stat*((n-1) *2)", "base_stat", "n"),
        fnCalcStat8 = new("power_enemy_scale_time_8", "base_stat*n", "base_stat", "n"),
        fnCalcStat6 = new("power_enemy_scale_time_6", "base_stat*n*1.5", "base_stat", "n"),
        fnCalcStat3 = new("power_enemy_scale_time_3", "base_stat*n*2.5", "base_stat", "n"),
        fnCalcStatBossRaid = new("power_scale_boss_raid", "base_stat*n*2", "base_stat", "n"),
        fnCalcEnemyChallenge = new("power_enemy_challenge_mode", "base_stat+(base_stat*0.25)", "base_stat");

    // Levels within a run.
    public static readonly ConfigFormula
        fnCalcBaseEXPLvUp = new("base_next_exp", "10"),
        fnCalcNextLevelAfter2 = new("calc_next_level_after_2", "exp+exp*((level-1)*0.1)", "exp", "level"),
        fnGetMinLevel = new("level_ingame_min", "2"),
        fnGetMaxLevel = new("level_ingame_max", "60");

    // What is found and won, and how often in a hundred.
    public static readonly ConfigFormula
        fnCalcGreenEXP = new("base_green_exp_drop", "1"),
        fnCalcBigGreenEXP = new("base_biggreen_exp_drop", "2"),
        fnCalcBlueEXP = new("base_blue_exp_drop", "5"),
        fnCalcYellowEXP = new("base_yellow_exp_drop", "10"),
        fnCalcGoldValue = new("base_gold_drop", "1"),
        fnCalcPileOfGoldValue = new("base_goldpile_drop", "5"),
        fnCalcBagOfGoldValue = new("base_goldbag_drop", "10"),
        fnCalcRewardNoClear = new("reward_no_clear_chap", "reward_clear_chap*0.5", "reward_clear_chap"),
        fnGetGoldDropRate = new("drop_item_ingame_gold", "20"),
        fnGetGoldDropRate2 = new("drop_item_ingame_gold2", "20"),
        fnGetGoldDropRate3 = new("drop_item_ingame_gold3", "20"),
        fnGetMeatDropRate = new("drop_item_ingame_hp", "10"),
        fnGetMagnetDropRate = new("drop_item_ingame_magnet", "10"),
        fnGetBombDropRate = new("drop_item_ingame_boom", "10");

    /// <summary>The formula of a row. A broken text is reported and worth 0: one row must not stop the game.</summary>
    public static Formula ParseFunc(string func, params IReadOnlyList<string> variables)
    {
        try { return KnownFormulas.Get(func, variables); }
        catch (FormatException wrong)
        {
            Log.Error(wrong.Message);
            return KnownFormulas.Get("", variables);
        }
    }

    /// <summary>The configured formula, or the built-in one where there is none or a broken one.</summary>
    public static Formula ParseConfigFunc(string config_name, string defaultValue, params IReadOnlyList<string> variables) =>
        ConfigFormula.Read(config_name, defaultValue, variables);

    /// <summary>From now on the newest configuration counts.</summary>
    public static void LoadFunc() => ConfigFormula.ReadAllAgain();
}
