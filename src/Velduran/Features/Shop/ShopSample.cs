/*
 * Builds sample views of the shop for a made-up player. Open turns a page name into a node: a
 * category opens the shop there, while a key of the places dictionary opens the shop and then runs
 * an action that scrolls, clicks or shows a popup in it. Room offers further shops as actions,
 * some of them taken from the same dictionary. MakePlayer supplies the progress and the currency
 * that the views read.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The shop as a player sees it who has come some way, without the home screen around it.</summary>
static class ShopSample
{
    /// <summary>What lies over the shop, or somewhere in it.</summary>
    static readonly Dictionary<string, Action> places = new()
    {
        ["gold"] = static () => UIShop.Open(ShopPackageCategory.Gold),
        ["chests"] = static () => ScrollTo("SpecialChest"),
        ["packages"] = static () => ScrollTo("Offers"),
        ["third piece"] = ShowThirdPiece,
        ["hand"] = static () => UIShop.Open(SummonType.Skill),
        ["35 cards"] = static () => ((TouchArea)GameSession.Current.Stage.Scene.Find("Shop_BtnSummonGear35")!).Click(),
        ["chest"] = static () => ShopHelper.ClickOpenChest(DBHelper.GetShopItemByNameCode("Chest1")!),
        ["chances"] = static () => PopupRarityChance.getInstance().Show(4),
        ["ten chests"] = static () => ShopHelper.ClickOpen10Chest(DBHelper.GetShopItemByNameCode("DragonHoard")!),
        ["test purchase"] = static () => ShopHelper.ClickBuy(DBHelper.GetShopItemByNameCode("RubyPack5")!),
        ["skip tokens"] = static () => PopupShopSkipAds.ShowAsync("gallery").Forget(),
        ["filters"] = static () => PopupShop.getInstance().Show(),
        ["packages side by side"] = static () => PopupPackages.getInstance().Show(),
        ["speed"] = static () => PopupPurchaseDoubleSpeed.getInstance().Show(),
    };

    public static readonly Sample Sample = new("shop", () => [.. Enum.GetNames<ShopCategory>(), .. places.Keys, "scene", "pieces"], Open) { Player = MakePlayer };

    /// <summary>
    /// Static fields are set from the top down, and this one reads the places at once, so it has to
    /// stay below them. Joined actions run from left to right: the popup check gets its flags
    /// before the shop opens.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Shop, "Other shops",
        ("scene", Asking() + SceneShop.OpenScene), ("scene: rubies", Asking(onlyRuby: true) + SceneShop.OpenScene),
        ("filters", Asking() + places["filters"]), ("filters: gold", Asking(onlyGold: true) + places["filters"]), ("packages", places["packages side by side"]),
        ("shop token", static () => PopupShopToken.getInstance().Show("Images/Shop/shop_token", "shop_token")));

    /// <summary>
    /// Only wraps the call; the check runs when the entry is chosen, not when the list is built.
    /// </summary>
    static Action Asking(bool onlyRuby = false, bool onlyGold = false) => () => PopupShop.CheckShowPopup(onlyRuby, onlyGold);

    static Node Open(string page)
    {
        // These two pages stand alone and return before the header and the tabs are made.
        if (page == "scene") return new SceneShop();
        if (page == "pieces") return new Canvas("pieces") { Pieces() };
        UIHeader.getInstance().Show();
        var tabs = new TabBar();
        foreach (HomePlace tab in HomePlace.In(HomeArea.Tabs)) tabs.AddEntry(tab.Name, tab.Icon, tab.Text, Toast.ShowComingSoon);
        // The tab is chosen by number, so the order in which the entries were added has to agree
        // with HomeSubScreen.
        tabs.Chosen = (int)HomeSubScreen.Shop;
        // Posted instead of called, because the action looks for nodes of a shop that is only
        // created and returned below.
        if (places.TryGetValue(page, out Action? open)) GameSession.Current.Stage.Post(open);
        // A page name that is no category, such as "35 cards", starts at Summon.
        return new Canvas("shop") { new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Both }, new UIShop(Word.Of<ShopCategory>(page) ?? ShopCategory.Summon), tabs };
    }

    static void ScrollTo(string category)
    {
        UIShop.Open(ShopCategory.DailyWeekly);
        // Looks for a node such as "section_Offers" and climbs to the page that holds it. A
        // category without a section in the scene throws here.
        GameSession.Current.Stage.Scene.Find("section_" + category)!.Above<ShopPage>()!.ScrollToCategory(category);
    }

    static void ShowThirdPiece()
    {
        // The stock comes before the shop opens, so that the page is built with it.
        OfflineLogic.StockTester();
        UIShop.Open(ShopCategory.DailyWeekly);
        // The page needs a moment until its cards are in place. If no card bears the name code by
        // then, nothing scrolls.
        CallFuncDelay.CallFunc(0.2f, realtime: true, static () =>
        {
            if (GameSession.Current.Stage.Scene.Find(OfferFuseMgr.offer_fuse?.shopItem.name_code ?? "") is UiNode card) card.Above<Scroll>()!.ScrollTo(card);
        });
    }

    static UiNode Pieces()
    {
        // Each piece is filled by hand with fixed values, so the page does not depend on what the
        // sample player owns.
        Grid bundle = new(columns: 6, gap: 12), result = new(columns: 6, gap: 12);
        OfferMgr.Show(GachaManager.OpenGachaBox("StarterPack"), bundle, hide_text: true);
        OfferMgr.ShowChestResult(result, new() { gold = 99.9, ruby = 40, hero_material = 5, keys = { ["gold"] = 1 }, shards = { ["fox"] = ("pet", 2, 2) } });
        PopupConfirmItem gained = new(), paid = new();
        gained.SetItem("ui/plus", ItemRarity.Epic, "icons/currency/ruby", "", 1200);
        paid.SetItem("ui/minus", ItemRarity.Common, "", "Stamina", 5);
        HeroShard shard = new(), bare = new();
        shard.SetHero("Witch", 35, hideCount: false);
        bare.SetHero("Vampire", 1, hideCount: true);
        var timed = new ShopItem();
        // The article is written out here instead of being looked up in the database, which keeps
        // its price and sale time the same whatever the tables say.
        timed.SetShopItem(new()
        {
            name_code = "GoldPack2", category = "Gold", box = "GoldPack2",
            data = new() { sale_time = 125, alt_price_unit = "ruby", alt_price = 90, icon = "gold_2" },
        });
        return Gallery.Page(
            new ShopOffer(), Gallery.Heading("A bundle without amounts; what a chest brought"), bundle, result,
            Gallery.Heading("Lines of a sum; shards of heroes"), new Row(gap: 20) { gained, paid, shard, bare },
            Gallery.Heading("A pack that is free now and then"), new UiNode { Width = 194, Content = [timed] });
    }

    sealed class PopupPackages : SingletonPopup<PopupPackages>
    {
        /// <summary>
        /// Kept in a field, since Build places it once and Show refills it each time.
        /// </summary>
        readonly Panel shelf = new("ui/panel") { Stretch = Stretch.Width, Anchor = At.Middle, Padding = new(24, 40, 24, 24) };

        public override void Show()
        {
            base.Show();
            // Clears the offers of the last showing, which would otherwise pile up. The new
            // ShopOffer tells by its Active whether there is anything to sell; if not, a label
            // takes its place.
            shelf.DestroyChildren();
            shelf.Add(new ShopOffer() is { Active: true } offers ? offers : new Label("No package is on offer now", Theme.RowTitle) { Anchor = At.Middle, Margin = new(0, 60) });
        }

        protected override UiNode Build() => new PopupBG
        {
            Content = [shelf, new Button("btnBack", Style.Blue, "Common/close") { Size = new(260, 80), Anchor = At.Middle, Position = new(0, 290), IsBack = true, OnClick = Hide }],
        };
    }

    static void MakePlayer()
    {
        // Nothing is returned or saved here: the values count because they are written into the
        // very record that SamplePlayer hands out.
        DBGameData record = SamplePlayer.At(1, 3, 5, GameFeature.SummonHelmet, GameFeature.DailyMission);
        (record.gold, record.ruby, record.level) = (128_400, 6350, 37);
        DBUserProperty player = record.data!;
        // Adds to the keys the player already has, whereas the next line replaces both summon
        // dictionaries whole, leaving entries for Gear and Skill alone.
        player.keys["silver"] = 2;
        (player.summon_level, player.summon_point) = (new() { ["Gear"] = 4, ["Skill"] = 3 }, new() { ["Gear"] = 320, ["Skill"] = 180 });
    }
}
