/*
 * Lists the items that gained levels, one ItemResult for each with its level before and after.
 * ShowGrowth decides the order of the popups: without received shards this one opens at once,
 * otherwise PopupFuse opens first and its callback brings this one, if anything was enhanced.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What has just risen, from which level to which.</summary>
sealed class PopupEnhance : SingletonPopup<PopupEnhance>
{
    readonly (Grid Cells, Scroll List) results = ItemResult.NewList();

    /// <summary>Tells all that one go through a collection did; what fused comes first.</summary>
    public static void ShowGrowth(ItemCollection items, ItemCollection.Growth growth)
    {
        if (growth.Received.Count == 0) getInstance().ShowAnimReveal(items, growth.Enhanced);
        else PopupFuse.getInstance().ShowAnimReveal(items, growth.Fused, growth.Received, () =>
        {
            if (growth.Enhanced.Count > 0) getInstance().ShowAnimReveal(items, growth.Enhanced);
        });
    }

    public void ShowAnimReveal(ItemCollection items, IReadOnlyDictionary<string, (int Before, int After)> enhanced)
    {
        Show();
        SoundConfig.getInstance().PlaySoundEnhanceAll();
        int place = 0;
        // The instance is reused, so the list may still be scrolled from the last showing.
        results.List.Offset = 0;
        // Each view also gets a running number, from 0 in the order in which Fill visits the
        // entries.
        results.Cells.Fill(enhanced, (ItemResult view, KeyValuePair<string, (int Before, int After)> item) => view.SetItemEnhance(items, item.Key, place++, item.Value));
    }

    protected override UiNode Build() => new PopupFrame("Loadout/enhanced") { results.List };
}
