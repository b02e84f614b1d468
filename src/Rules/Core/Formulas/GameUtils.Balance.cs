/*
 * Gives the game's balance numbers by evaluating the formulas declared in MyUtils. Each uses the
 * configured text or else the built-in one, kept for the session until LoadFunc discards it.
 * Values are matched to variables by position, so their order here must follow the declarations.
 */
using static Velduran.MyUtils;

namespace Velduran;

static partial class GameUtils
{
    /// <summary>
    /// Built in, base 100 at level 2 and evolve 2 gives 100*1.07*1.09 = 116.63.
    /// </summary>
    public static double CalcStat(double base_stat, int level, int evolve) => fnCalcStats.Evaluate(base_stat, level, evolve);
    public static double CalcPowerItem(double basePower, int level, int evolve) => CalcStat(basePower, level, evolve);
    public static double CalcStatBossRaid(double base_stat, int n) => fnCalcStatBossRaid.Evaluate(base_stat, n);
    public static double CalcEnemyPowerChallenge(double base_stat) => fnCalcEnemyChallenge.Evaluate(base_stat);
    /// <summary>
    /// Drops the fraction: by the built-in half, 25 becomes 12.5 and then 12.
    /// </summary>
    public static double CalcNoClearReward(double reward_clear_chap) => Math.Truncate(fnCalcRewardNoClear.Evaluate(reward_clear_chap));

    public static double CalcBaseNextLevelEXP() => fnCalcBaseEXPLvUp.Evaluate();
    /// <summary>
    /// With the built-in texts, level 3 needs 10+10*0.2 = 12.
    /// </summary>
    public static double GetInGameEXPToLevelUp(int level) => fnCalcNextLevelAfter2.Evaluate(CalcBaseNextLevelEXP(), level);
    public static int GetMinIngameLevel() => (int)fnGetMinLevel.Evaluate();
    public static int GetMaxIngameLevel() => (int)fnGetMaxLevel.Evaluate();

    public static double CalcBaseGreenEXPDrop() => fnCalcGreenEXP.Evaluate();
    public static double CalcBaseBigGreenEXPDrop() => fnCalcBigGreenEXP.Evaluate();
    public static double CalcBaseBlueEXPDrop() => fnCalcBlueEXP.Evaluate();
    public static double CalcBaseYellowEXPDrop() => fnCalcYellowEXP.Evaluate();
    public static double CalcBaseGoldValue() => fnCalcGoldValue.Evaluate();
    public static double CalcBasePileOfGoldValue() => fnCalcPileOfGoldValue.Evaluate();
    public static double CalcBaseBagOfGoldValue() => fnCalcBagOfGoldValue.Evaluate();

    /// <summary>
    /// The built-in 20 means 20 in a hundred, whereas Dice.Happens takes chances from 0 to 1.
    /// </summary>
    public static double GetGoldDropRate() => fnGetGoldDropRate.Evaluate();
    public static double GetGoldDropRate2() => fnGetGoldDropRate2.Evaluate();
    public static double GetGoldDropRate3() => fnGetGoldDropRate3.Evaluate();
    public static double GetMeatDropRate() => fnGetMeatDropRate.Evaluate();
    public static double GetMagnetDropRate() => fnGetMagnetDropRate.Evaluate();
    public static double GetBombDropRate() => fnGetBombDropRate.Evaluate();
}
