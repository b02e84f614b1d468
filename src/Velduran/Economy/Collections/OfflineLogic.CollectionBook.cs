/*
 * Raises a set of the collection book to the level its things allow, and answers with the old and
 * the new level.
 */
namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>Free of charge: a set follows the lowest of its things.</summary>
    public static EnhanceCollectionBookResponse DoEnhanceCollectionBook(string namecode)
    {
        int level = Player.GetCollectionBookLevel(namecode);
        // A set at level 3 whose lowest thing has level 5 goes straight to 5; an unknown namecode
        // is refused too.
        if (DBHelper.GetListDBCollectionBook().Find(row => row.namecode == namecode) is not { } set || CollectionBookUtils.GetActiveLevel(set) is var next && next <= level)
            return Refuse<EnhanceCollectionBookResponse>(ErrorCode.COLLECTION_BOOK_CANNOT_RISE);
        Player.SetCollectionBookLevel(namecode, next);
        Keep();
        return new() { success = 1, old_level = level, new_level = next };
    }
}
