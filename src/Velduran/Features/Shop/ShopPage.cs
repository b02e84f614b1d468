using Velduran.Engine;

namespace Velduran;

/// <summary>Shelves of the shop, one below the other. They follow every purchase, and the clock.</summary>
class ShopPage : Scroll
{
    readonly ShopContainer[] shelves;

    /// <param name="categories">Rows of <see cref="DBShopCategory"/>, from the top down.</param>
    public ShopPage(params IEnumerable<string> categories)
    {
        Stretch = Stretch.Both;
        shelves = [.. categories.Select(DBHelper.GetItemById<DBShopCategory>).OfType<DBShopCategory>().Select(ShopContainer.Of).OfType<ShopContainer>()];
        Add(new Column(gap: 16) { Stretch = Stretch.Width, Padding = new(0, 6, 0, 16), Content = shelves });
        ShelfOf("Daily")?.Show(new Countdown(GameUtils.GetTimeRemainToNextDay) { Text = "Shop/reset_in", OnEnd = LoadShop });
    }

    public void LoadShop()
    {
        ShopUtils.CheckShopDaily();
        foreach (ShopContainer shelf in shelves) shelf.ReloadShop();
        ShowTokens();
    }

    /// <summary>Glides until this shelf begins at the top, as far as the end allows.</summary>
    public void ScrollToCategory(string category) => Start(ScrollOncePlaced(category));

    protected override void Enabled()
    {
        LoadShop();
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, OnUpdateMoney);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_SHOP_UPDATE_ITEM, LoadShop); // it may have been the last of its kind
        Start(FollowTheClock());
    }

    protected override void Disabled()
    {
        NotificationCenter.RemoveObserver(this, GameEvent.UPDATE_MONEY);
        NotificationCenter.RemoveObserver(this, GameEvent.EVENT_SHOP_UPDATE_ITEM);
    }

    ShopContainer? ShelfOf(string category) => Array.Find(shelves, shelf => shelf.Category == category);

    void OnUpdateMoney()
    {
        foreach (IShopItem card in shelves.SelectMany(static shelf => shelf.GetListItem())) card.ReloadShopItem();
        ShowTokens();
    }

    void ShowTokens() =>
        ShelfOf("SkipAds")?.Remark = string.Format(LanguageUtils.GetLocalizeShort("you_have", LanguageCategory.Shop), QZAdUtils.GetSkipAdsToken());

    /// <summary>Every minute the chests come nearer, and the end of the packages.</summary>
    IEnumerator<Wait> FollowTheClock()
    {
        for (int minute = GameTime.Now.Minute; ; minute = GameTime.Now.Minute)
        {
            yield return Wait.RealSeconds(1);
            if (GameTime.Now.Minute != minute) LoadShop();
        }
    }

    /// <summary>A page that has only just opened does not know yet where its shelves lie.</summary>
    IEnumerator<Wait> ScrollOncePlaced(string category)
    {
        yield return Wait.RealSeconds(0.05f);
        if (ShelfOf(category) is { Active: true } shelf) ScrollTo(Offset + shelf.PointIn(this, At.Top).Y);
    }
}
