/*
 * Shows the shop's shelves in a full-screen popup, filtered by tabs. A tab's number is its index
 * in the filters table, which gives its title, the words to look for in shelf names and the level
 * that opens it. Choosing a tab replaces the whole ShopPage with one for the matching shelves.
 * CheckShowPopup does not open this popup: it stores the flags shared with SceneShop and opens the
 * shop's tab instead.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The whole shop as a page under the header, with five filters. No player's way leads here: the shop's tab has the same.</summary>
sealed class PopupShop() : SingletonPopup<PopupShop>(PopupOrder.FullScreen)
{
    /// <summary>
    /// Indexes into the filters table; if its rows are moved, these must move with them.
    /// </summary>
    const int ChestTab = 1, ShardTab = 2, MoneyTab = 3;

    /// <summary>What the name of a shelf must contain, and the player's level from which a tab opens.</summary>
    static readonly (string Title, string[] Words, int Level)[] filters =
    [
        ("Shop/tab_offers", ["Offer"], 0), ("Default/Chest", ["Chest"], 2), ("Shop/tab_shards", ["Shard"], 4), ("Default/Gold", ["Gold", "Ruby"], 0), ("Shop/tab_all", [""], 0),
    ];

    readonly ButtonTabHolder tabs = new("filter", [.. filters.Select(static filter => filter.Title)]) { TabWidth = 120, Anchor = At.Top, Position = new(0, 116) };
    readonly Panel panel = new("ui/panel") { Stretch = Stretch.Both, Margin = new(4, 196, 4, 112), Padding = new(16, 12, 16, 14) };
    readonly Label txtShop = new("GameFeatures/Shop", Theme.Title) { Width = 260, Align = At.Middle };
    readonly Button btnNoAds = new("btnNoAds", Style.Purple, "Home/btn_no_ads", "icons/currency/remove_ads") { Size = new(260, 80) };
    ShopPage? shelves;

    /// <summary>
    /// One matching word is enough, and case counts: the money tab takes names with "Gold" or
    /// "Ruby". SceneShop.Shelves has already applied ONLY_RUBY, so a tab can come out empty.
    /// </summary>
    public static IEnumerable<string> ShelvesOf(int tab) => SceneShop.Shelves.Where(name => filters[tab].Words.Any(name.Contains));

    /// <summary>Leads to the shop's tab. What is asked for holds for this popup and the <see cref="SceneShop"/> until the next call.</summary>
    public static void CheckShowPopup(bool onlyRuby = false, bool onlyGold = false)
    {
        (SceneShop.Asked.ONLY_RUBY, SceneShop.Asked.ONLY_GOLD) = (onlyRuby, onlyGold);
        if (GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop)) UIShop.Open(ShopCategory.Summon);
    }

    public override void Show()
    {
        base.Show();
        UIHeader.getInstance().Show();
        UpdateButtons();
        tabs.OnClickTab(SceneShop.Asked.ONLY_GOLD ? MoneyTab : 0);
    }

    public override void Hide()
    {
        // Asked before base.Hide, while the popup still counts as shown; hiding one that is
        // already closed posts nothing.
        if (IsShown) NotificationCenter.PostNotification(this, GameEvent.EVENT_SHOP_CLOSE);
        base.Hide();
    }

    protected override UiNode Build()
    {
        tabs.OnTabSelected = OnTabSelected;
        // Only these two tabs have a level above 0, so only they can be locked. Each pass of the
        // loop has its own tab variable, so each message names its own level, 2 or 4.
        foreach (int tab in (int[])[ChestTab, ShardTab])
            tabs.listButtonTabs[tab].OnRefused = () => Toast.showToast(string.Format(LanguageUtils.GetLocalizeShort("tab_from_level", LanguageCategory.Shop), filters[tab].Level));
        btnNoAds.OnClick = () => PopupTooltip.ShowInfo("Shop/remove_ads_info", btnNoAds);
        var close = new Button("btnBack", Style.Blue, "Common/close") { Size = new(260, 80), IsBack = true, OnClick = Hide };
        return new Area(Theme.SkyBlue, Theme.DeepBlue)
        {
            Stretch = Stretch.Both, Blocks = true,
            Content = [panel, tabs, new Row(gap: 20) { Anchor = At.Bottom, Position = new(0, -16), Content = [txtShop, btnNoAds, close] }],
        };
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateButtons);

    void OnTabSelected(int tab)
    {
        // The old page would otherwise stay in the panel along with the new one; there is none
        // before the first choice.
        shelves?.Destroy();
        panel.Add(shelves = new(ShelvesOf(tab)));
    }

    void UpdateButtons()
    {
        DBGameData record = DBHelper.GetGameData()!;
        btnNoAds.Active = record.data!.purchase_count < 1;
        // The title takes the place of the ad button in the bottom row, so one of the two is there
        // at any time.
        txtShop.Active = !btnNoAds.Active;
        // A player of level 3 has the chests (3 < 2 is false) but not yet the shards (3 < 4).
        foreach (ButtonTab tab in tabs.listButtonTabs) tab.ShowLock(record.level < filters[tab.tabId].Level);
        // The level is checked again so that a locked tab shows no notice.
        tabs.listButtonTabs[ChestTab].ShowNotice(record.level >= filters[ChestTab].Level && ShopUtils.CanOpenChest());
    }
}
