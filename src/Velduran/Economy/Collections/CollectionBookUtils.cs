namespace Velduran;

/// <summary>The rules of the collection book.</summary>
static partial class CollectionBookUtils
{
    /// <summary>Every set counts with its own level, also with level 0.</summary>
    public static void ApplyCollectionBookStat(HeroMainStatModel stats)
    {
        if (DBHelper.GetGameData()?.data is not { } player) return;
        foreach (DBCollectionBook set in DBHelper.GetListDBCollectionBook())
            if (Word.Of<HeroMainStat>(set.stat_type) is { } stat)
                stats.collection_book.Add(stat, MyUtils.ParseFunc(set.fn_value, "level").Evaluate(player.GetCollectionBookLevel(set.namecode)));
    }
}
