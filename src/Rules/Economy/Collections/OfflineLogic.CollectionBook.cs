/*
 * Raises one set of the collection book straight to its active level, however many levels that is,
 * then updates the stats and saves.
 */
namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>Free of charge: a set follows the lowest of its things.</summary>
    public static EnhanceCollectionBookResponse DoEnhanceCollectionBook(string namecode)
    {
        if (DBHelper.GetDBCollectionBookByNamecode(namecode) is not { } row || new CollectionBookItemModel(row) is not { can_enhance: true } set)
            return Refuse<EnhanceCollectionBookResponse>(ErrorCode.COLLECTION_BOOK_CANNOT_RISE);
        // Read before the change, because set.level looks into the player's record each time: a
        // rise from 2 to 5 answers with 2 and 5.
        int before = set.level;
        Player.SetCollectionBookLevel(namecode, set.active_level);
        HeroStats.UpdateCollectionBookStat();
        Keep();
        return new() { success = 1, old_level = before, new_level = set.level };
    }
}
