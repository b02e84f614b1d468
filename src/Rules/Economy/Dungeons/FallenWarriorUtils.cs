namespace Velduran;

/// <summary>A blessing that lasts until the level ends.</summary>
/// <param name="value">A share: 0.15 is 15 % more.</param>
sealed record FallenWarriorBoostModel(string namecode, HeroMainStat boost_type, float value);

/// <summary>What the fallen warrior gives between his waves.</summary>
static class FallenWarriorUtils
{
    /// <summary>By the weights of the rows; none when there are none.</summary>
    public static FallenWarriorBoostModel? GetRandomBoostModel()
    {
        List<DBFallenWarriorBoost> rows = DBHelper.GetListDBFallenWarriorBoost();
        if (rows.Count == 0) return null;
        DBFallenWarriorBoost row = rows[Dice.Weighted([.. rows.Select(each => (float)each.chance_weight)])];
        return new(row.name_code, Word.Of<HeroMainStat>(row.boost_type) ?? default, row.value);
    }
}
