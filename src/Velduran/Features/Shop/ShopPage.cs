using Velduran.Engine;

namespace Velduran;

/// <summary>A page of the shop with several shelves. It shows every change of what the player owns.</summary>
abstract class ShopPage : Scroll
{
    readonly Column column = new(gap: 16) { Stretch = Stretch.Width, Padding = new(0, 6, 0, 16) };

    protected ShopPage()
    {
        Stretch = Stretch.Both;
        Add(column);
    }

    protected IEnumerable<UiNode> Sections
    {
        init { foreach (UiNode section in value) column.Add(section); }
    }

    public abstract void UpdateUI();

    protected static ShopSection<ShopItem> NewSection(string category) =>
        new(category, new Grid(columns: 3, gap: 9), static (card, item) => card.SetShopItem(item));

    protected override void Enabled()
    {
        UpdateUI();
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
    }

    protected override void Disabled() => NotificationCenter.RemoveObserver(this, GameEvent.UPDATE_MONEY);
}
