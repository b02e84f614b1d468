using Velduran.Engine;

namespace Velduran;

/// <summary>A shelf of the shop: its name, a remark beside it, and its articles. An empty one is not seen.</summary>
sealed class ShopContainer : Column
{
    readonly Label remark = new("", Theme.Note);
    readonly UiNode holder;
    readonly Dictionary<string, UiNode?> cards = [];

    ShopContainer(string category, UiNode holder) : base(gap: 6)
    {
        (Category, this.holder, Name, Stretch) = (category, holder, "section_" + category, Stretch.Width);
        holder.Stretch = Stretch.Width;
        Compose(
            new Row { Stretch = Stretch.Width, Padding = new(8, 4), Content = [new Label("Default/" + category, Theme.RowTitle.Sized(23)) { Stretch = Stretch.Width }, remark] },
            holder);
    }

    public string Category { get; }

    public string Remark { set => remark.Text = value; }

    /// <summary>A running time in place of the remark.</summary>
    public void Show(Countdown time) => remark.Add(time);

    /// <summary>Wide cards one below the other, or small ones three in a row; none for a kind that there is not.</summary>
    public static ShopContainer? Of(DBShopCategory category) => category.container switch
    {
        "ShopContainer1" => new(category.name_code, new Column(Theme.Gap)),
        "ShopContainer2" => new(category.name_code, new Grid(columns: 3, gap: 9)),
        _ => null,
    };

    /// <summary>Puts out what the player may see now, and takes away what is sold out or over.</summary>
    public void ReloadShop()
    {
        bool isOpen = ShopUtils.CanShowShopCategory(Category);
        int place = 0;
        foreach (DBShopItem row in DBHelper.GetListShopItemsByCategory(Category))
        {
            bool isShown = isOpen && ShopUtils.CanShowShopItem(row);
            if (isShown && !cards.ContainsKey(row.name_code)) AddShopItem(row, place);
            if (cards.GetValueOrDefault(row.name_code) is not { } card) continue;
            place++;
            card.Active = isShown;
            if (isShown) ((IShopItem)card).SetShopItem(row);
        }
        Active = GetListItem().Any();
    }

    /// <summary>The cards that are seen.</summary>
    public IEnumerable<IShopItem> GetListItem() => holder.Children.Where(static card => card.Active).Cast<IShopItem>();

    void AddShopItem(DBShopItem row, int place)
    {
        if ((cards[row.name_code] = CreateShopItem(row.prefab)) is { } card) holder.Insert(place, card);
    }

    static UiNode? CreateShopItem(string prefab) => prefab switch
    {
        "ShopItem" or "ShopShardItem" => new ShopItem(),
        "ShopChestItem" => new ShopChestItem(),
        "ShopOfferItem" => new ShopPackageItem(),
        _ => null,
    };
}
