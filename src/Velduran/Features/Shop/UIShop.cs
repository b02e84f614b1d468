using Velduran.Engine;

namespace Velduran;

/// <summary>The pages of the shop: summons; rubies and gold; deals, chests and packages.</summary>
enum ShopCategory { Summon, Package, DailyWeekly }

/// <summary>The shelves on the page of the rubies.</summary>
enum ShopPackageCategory { Ruby, Gold, SkipAds }

/// <summary>The shop, a page of the home screen. From anywhere it is opened with <see cref="Open(ShopCategory)"/>.</summary>
sealed class UIShop : UiNode
{
    readonly UIShopSummon uiShopSummon = new();
    readonly ShopPage uiShopPackage = new(Enum.GetNames<ShopPackageCategory>());
    readonly ShopPage uiShopDailyWeekly = new("Daily", "Chest", "SpecialChest", "HeroShard", "Offers", "Summon");
    readonly TabController tabController;

    public UIShop(ShopCategory first = ShopCategory.Summon)
    {
        (Name, Stretch, Margin) = (nameof(UIShop), Stretch.Both, new(4, 114, 4, 124));
        tabController = new("Shop/tab_summon", "Shop/tab_rubies", "Shop/tab_offers")
        {
            PagePadding = new(16, 8, 16, 14), Pages = [uiShopSummon, uiShopPackage, uiShopDailyWeekly],
            onClickTab = _ => ShowNotices(),
        };
        Add(tabController);
        tabController.ShowTab((int)first);
    }

    /// <summary>The one that the player sees now.</summary>
    static UIShop? There => GameSession.Current.Stage.Scene.Below<UIShop>() is { IsAwake: true } shop ? shop : null;

    /// <summary>Whatever popups led here make way.</summary>
    public static void Open(ShopCategory category) => Reach(() =>
    {
        if (GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop)) PopupManager.getInstance().HideAll();
        if (There == null) GameFeaturesUtils.GoToFeature(GameFeature.Shop);
        There?.tabController.ShowTab((int)category);
    });

    /// <summary>To the card of this kind.</summary>
    public static void Open(SummonType type) => Reach(() =>
    {
        Open(ShopCategory.Summon);
        There?.uiShopSummon.LeadTo(type);
    });

    /// <summary>To this shelf; where the tab is out of reach, in a popup.</summary>
    public static void Open(ShopPackageCategory shelf)
    {
        if (PopupShopIngame.IsNeeded)
        {
            PopupShopIngame.CheckShowPopup(shelf);
            return;
        }
        Open(ShopCategory.Package);
        There?.uiShopPackage.ScrollToCategory(shelf.ToString());
    }

    public static void OpenHeroCrates() => OpenDeals("HeroShard");

    public static void OpenChests() => OpenDeals("Chest");

    /// <summary>Another scene may have a shop of its own.</summary>
    static void Reach(Action goOn)
    {
        if (There != null) goOn();
        else SceneHome.Reach(goOn);
    }

    static void OpenDeals(string shelf) => Reach(() =>
    {
        Open(ShopCategory.DailyWeekly);
        There?.uiShopDailyWeekly.ScrollToCategory(shelf);
    });

    protected override void Enabled()
    {
        ShopUtils.CheckShopDaily();
        // Tutorials lead to the summons, wherever the player was last.
        if (PopupTutorialMask.m_IsShowing) tabController.ShowTab((int)ShopCategory.Summon);
        ShowNotices();
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, ShowNotices);
    }

    protected override void Disabled() => NotificationCenter.RemoveObserver(this, GameEvent.UPDATE_MONEY);

    /// <summary>On the other pages something costs nothing.</summary>
    void ShowNotices()
    {
        ShowNotice(ShopCategory.Package, ShopUtils.CanTakePack());
        ShowNotice(ShopCategory.DailyWeekly, ShopUtils.CanTakeDeal() || ShopUtils.CanOpenChest());
    }

    void ShowNotice(ShopCategory page, bool waits) => tabController.ShowNotice((int)page, waits && tabController.current_tab != (int)page);
}
