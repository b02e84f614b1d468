using Velduran.Engine;

namespace Velduran;

/// <summary>An item in the list of what has just happened; they pop up one after the other.</summary>
sealed class ItemResult : Column
{
    const float FirstAfter = 0.2f, Apart = 0.05f;

    readonly BaseSlotItem cell = new(110) { IsTouchable = false };
    readonly ValueChange levels = new("", "", size: 20);

    public ItemResult() : base(gap: 10) => Compose(cell, levels);

    /// <summary>A list of them that scrolls when it is long.</summary>
    public static (Grid Cells, Scroll List) NewList()
    {
        var cells = new Grid(columns: 4, gapX: 28, gapY: 14) { Anchor = At.Top, Padding = new(0, 14) };
        return (cells, new() { Stretch = Stretch.Both, Content = [cells] });
    }

    /// <param name="place">How many come before it.</param>
    public void SetItemEnhance(ItemCollection items, string namecode, int place, (int Before, int After) level)
    {
        Show(items, namecode, place);
        levels.WriteNow($"{level.Before}");
        levels.WriteNext($"{level.After}");
        levels.Active = true;
    }

    /// <param name="count">Shards that it received.</param>
    public void SetItemFuse(ItemCollection items, string namecode, int place, int count)
    {
        Show(items, namecode, place);
        cell.Tag($"+{count}");
        levels.Active = false;
    }

    /// <summary>Fully grown, it gave its shards away.</summary>
    public void SetItemMaxLevel(ItemCollection items, string namecode, int place)
    {
        Show(items, namecode, place);
        levels.Active = false;
    }

    void Show(ItemCollection items, string namecode, int place)
    {
        if (items.Load(namecode) is not { } item) return;
        cell.Show(items.PictureOf(item), (int)item.m_Rarity);
        cell.Tag($"");
        this.PopIn(FirstAfter + Apart * place);
    }
}
