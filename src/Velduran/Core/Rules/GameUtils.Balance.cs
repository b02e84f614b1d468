/*
 * Works out the game's balance, such as stats, experience, drops and rewards, from named formulas.
 * Each ConfigFormula is given a name, a text and the names of its variables; the methods below
 * supply the values and hand back the result, some cut to whole numbers. Callers thus never deal
 * with the formulas themselves, which are private to the class.
 */
namespace Velduran;

static partial class GameUtils
{
    /// <summary>
    /// The variable names stand in the order in which the methods pass their values, so both must
    /// change together. In the text of stat, level and evolve count from 1, where each leaves the
    /// base as it is.
    /// </summary>
    static readonly ConfigFormula
        stat = new("calc_stats_func", "base_stat*1.07^(level-1)*(1+(evolve-1)*0.09)", "base_stat", "level", "evolve"),
        bossRaidStat = new("power_scale_boss_raid", "base_stat*n*2", "base_stat", "n"),
        challengePower = new("power_enemy_challenge_mode", "base_stat+(base_stat*0.25)", "base_stat"),
        rewardWithoutClear = new("reward_no_clear_chap", "reward_clear_chap*0.5", "reward_clear_chap"),
        firstLevelExp = new("base_next_exp", "10"),
        nextLevelExp = new("calc_next_level_after_2", "exp+exp*((level-1)*0.1)", "exp", "level"),
        leastLevel = new("level_ingame_min", "2"),
        mostLevel = new("level_ingame_max", "60"),
        greenExp = new("base_green_exp_drop", "1"),
        bigGreenExp = new("base_biggreen_exp_drop", "2"),
        blueExp = new("base_blue_exp_drop", "5"),
        yellowExp = new("base_yellow_exp_drop", "10"),
        gold = new("base_gold_drop", "1"),
        pileOfGold = new("base_goldpile_drop", "5"),
        bagOfGold = new("base_goldbag_drop", "10"),
        goldRate = new("drop_item_ingame_gold", "20"),
        goldRate2 = new("drop_item_ingame_gold2", "20"),
        goldRate3 = new("drop_item_ingame_gold3", "20"),
        meatRate = new("drop_item_ingame_hp", "10"),
        magnetRate = new("drop_item_ingame_magnet", "10"),
        bombRate = new("drop_item_ingame_boom", "10");

    /// <summary>
    /// By the text above, a base of 100 at level 3 and evolve 2 gives 100*1.07^2*1.09, about 124.8.
    /// </summary>
    public static double CalcStat(double base_stat, int level, int evolve) => stat.Evaluate(base_stat, level, evolve);
    /// <summary>
    /// Shares the formula of the stats, so a change to that one moves the power of items too.
    /// </summary>
    public static double CalcPowerItem(double basePower, int level, int evolve) => CalcStat(basePower, level, evolve);
    public static double CalcStatBossRaid(double base_stat, int n) => bossRaidStat.Evaluate(base_stat, n);
    public static double CalcEnemyPowerChallenge(double base_stat) => challengePower.Evaluate(base_stat);
    /// <summary>
    /// The cast drops the fraction: by the text above, a reward of 5 becomes 2.5 and then 2.
    /// </summary>
    public static int CalcNoClearReward(int reward_clear_chap) => (int)rewardWithoutClear.Evaluate(reward_clear_chap);

    public static double CalcBaseNextLevelEXP() => firstLevelExp.Evaluate();
    /// <summary>
    /// The growth starts from the first level's amount, not from the previous level's result. By
    /// the texts above, level 1 needs 10, level 2 needs 11 and level 11 needs 20.
    /// </summary>
    public static double GetInGameEXPToLevelUp(int level) => nextLevelExp.Evaluate(CalcBaseNextLevelEXP(), level);
    public static int GetMinIngameLevel() => (int)leastLevel.Evaluate();
    public static int GetMaxIngameLevel() => (int)mostLevel.Evaluate();

    public static double CalcBaseGreenEXPDrop() => greenExp.Evaluate();
    public static double CalcBaseBigGreenEXPDrop() => bigGreenExp.Evaluate();
    public static double CalcBaseBlueEXPDrop() => blueExp.Evaluate();
    public static double CalcBaseYellowEXPDrop() => yellowExp.Evaluate();
    public static double CalcBaseGoldValue() => gold.Evaluate();
    public static double CalcBasePileOfGoldValue() => pileOfGold.Evaluate();
    public static double CalcBaseBagOfGoldValue() => bagOfGold.Evaluate();

    public static double GetGoldDropRate() => goldRate.Evaluate();
    public static double GetGoldDropRate2() => goldRate2.Evaluate();
    public static double GetGoldDropRate3() => goldRate3.Evaluate();
    public static double GetMeatDropRate() => meatRate.Evaluate();
    public static double GetMagnetDropRate() => magnetRate.Evaluate();
    public static double GetBombDropRate() => bombRate.Evaluate();
}
