/*
 * Builds a player whose first four sets of each type stand at different stages, then opens the
 * book on the tab that the entry names. MakePlayer writes set levels and owned things; Open only
 * shows.
 */
namespace Velduran;

/// <summary>The book of a player with sets in every state: "--open book/gear".</summary>
static class CollectionBookSample
{
    public static readonly Sample Sample = Sample.OverHome("book", MakePlayer, new()
    {
        ["gear"] = static _ => Open(tab: 0),
        ["skills"] = static _ => Open(tab: 1),
        ["pets"] = static _ => Open(tab: 2),
    });

    static void MakePlayer()
    {
        DBUserProperty player = SamplePlayer.At(1, 4, 5).data!;
        foreach (IGrouping<string, DBCollectionBook> sets in DBHelper.GetListDBCollectionBook().GroupBy(static set => set.type))
        {
            var owned = sets.Key switch
            {
                CollectionBookItemModel.Skill => player.list_owned_skill,
                CollectionBookItemModel.Pet => player.list_owned_pet,
                _ => player.list_owned_equipment,
            };
            // Pairs are (set level, level of its first thing). Zip stops at the shorter side, so
            // sets after the fourth stay untouched.
            foreach (var (set, (level, lowest)) in sets.Zip([(100, 100), (12, 28), (5, 5), (0, 0)]))
            {
                player.SetCollectionBookLevel(set.namecode, level);
                // Each further thing is two levels higher, at most 100: 28, 30, 32. With lowest 0
                // the first is left out, so that set stays incomplete. TryAdd keeps the level of a
                // thing already owned.
                foreach (var (place, item) in set.items.Index().Where(each => lowest + each.Index > 0))
                    owned.TryAdd(item, Math.Min(100, lowest + place * 2));
            }
        }
    }

    static void Open(int tab)
    {
        PopupCollectionBook.getInstance().Show();
        PopupCollectionBook.getInstance().Below<TabController>()!.ShowTab(tab);
    }
}
