namespace Velduran;

static partial class GlovesUtils
{
    /// <summary>A new pair of a rarity, which is still to be stored; none when gloves of that rarity do not exist.</summary>
    public static DBPlayerGloves? CreatePlayerGloves(int level, ItemRarity rarity, List<(string stat, double value)> listBonus) =>
        DBHelper.GetListDBGlovesByRarity((int)rarity) is not { Count: > 0 } kinds ? null : new()
        {
            uid = Guid.NewGuid().ToString(),
            playerUid = DBHelper.GetPlayerId(),
            name_code = Dice.Pick(kinds).namecode,
            level = level,
            rarity = (int)rarity,
            bonus_stat = [.. listBonus],
        };
}
