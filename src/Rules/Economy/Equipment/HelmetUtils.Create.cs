namespace Velduran;

static partial class HelmetUtils
{
    /// <summary>A new helmet for any of the heroes, with an extra stat in every place. It is still to be stored.</summary>
    public static DBPlayerHelmet? CreateRandomPlayerHelmet(int level, ItemRarity rarity)
    {
        List<DBHelmet> kinds = DBHelper.GetListDBHelmet();
        List<DBHelmetBonus> bonuses = DBHelper.GetListDBHelmetBonus();
        if (kinds.Count == 0 || bonuses.Count == 0) return null;
        return new()
        {
            uid = Guid.NewGuid().ToString(),
            playerUid = DBHelper.GetPlayerId(),
            namecode = Dice.Pick(kinds).name_code,
            level = level,
            rarity = (int)rarity,
            bonus_stat = Enumerable.Range(0, (int)HelmetModel.HighestRarity + 1).ToDictionary(place => place, _ => Dice.Pick(bonuses).name_code),
        };
    }
}
