/*
 * Gathers the numbers for the finds of a run in one object: what experience and gold are worth,
 * and the rates of gold, meat, magnets and bombs. OfConfiguration fills it from the GameUtils
 * formulas, and GoldOf then picks a gold value by the rank of the enemy.
 */
namespace Velduran;

/// <summary>What the finds of a run are worth, and how often they are dropped.</summary>
sealed class RunDrops
{
    public double m_GreenExpValue, m_BigGreenExpValue, m_BlueExpValue, m_YellowExpValue;
    /// <summary>
    /// GoldOf gives the first to a Mob, the second to a MiniBoss and the third to any other rank, a
    /// newly added one included.
    /// </summary>
    public double m_GoldValue, m_PileOfGoldValue, m_BagOfGoldValue;
    public double m_GoldRate, m_Gold2Rate, m_Gold3Rate, m_MeatRate, m_MagnetRate, m_BombRate;

    /// <summary>In kills of the story.</summary>
    public double GoldOf(EnemyRank rank) => rank switch { EnemyRank.Mob => m_GoldValue, EnemyRank.MiniBoss => m_PileOfGoldValue, _ => m_BagOfGoldValue };

    /// <summary>
    /// Works the numbers out anew at each call, so an object made earlier keeps its own. A field
    /// that is not set here stays 0.
    /// </summary>
    public static RunDrops OfConfiguration() => new()
    {
        m_GreenExpValue = GameUtils.CalcBaseGreenEXPDrop(), m_BigGreenExpValue = GameUtils.CalcBaseBigGreenEXPDrop(),
        m_BlueExpValue = GameUtils.CalcBaseBlueEXPDrop(), m_YellowExpValue = GameUtils.CalcBaseYellowEXPDrop(),
        m_GoldValue = GameUtils.CalcBaseGoldValue(), m_PileOfGoldValue = GameUtils.CalcBasePileOfGoldValue(),
        m_BagOfGoldValue = GameUtils.CalcBaseBagOfGoldValue(),
        m_GoldRate = GameUtils.GetGoldDropRate(), m_Gold2Rate = GameUtils.GetGoldDropRate2(), m_Gold3Rate = GameUtils.GetGoldDropRate3(),
        m_MeatRate = GameUtils.GetMeatDropRate(), m_MagnetRate = GameUtils.GetMagnetDropRate(), m_BombRate = GameUtils.GetBombDropRate(),
    };
}
