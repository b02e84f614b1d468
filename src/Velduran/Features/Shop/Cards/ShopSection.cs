using Velduran.Engine;

namespace Velduran;

/// <summary>A shelf of the shop: its name, a remark beside it, and its articles. An empty one is not seen.</summary>
sealed class ShopSection<TCard> : Column where TCard : UiNode, new()
{
    readonly string category;
    readonly Action<TCard, DBShopItem> show;
    readonly Label remark = new("", Theme.Note);
    readonly UiNode cards;

    /// <param name="cards">A row, column or grid that takes them up.</param>
    public ShopSection(string category, UiNode cards, Action<TCard, DBShopItem> show) : base(gap: 6)
    {
        (this.category, this.cards, this.show, Name, Stretch) = (category, cards, show, "section_" + category, Stretch.Width);
        Compose(
            new Row { Stretch = Stretch.Width, Padding = new(8, 4), Content = [new Label("Default/" + category, Theme.RowTitle.Sized(23)) { Stretch = Stretch.Width }, remark] },
            cards);
    }

    public string Remark { set => remark.Text = value; }

    public void UpdateUI()
    {
        DBShopItem[] items = [.. DBHelper.GetListShopItemsByCategory(category).Where(ShopUtils.CanShowShopItem)];
        Active = items.Length > 0;
        cards.Fill(items, show);
    }
}
