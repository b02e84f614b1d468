/*
 * Lists the shop's shelves in a scene of its own. The constructor builds the page, and Created
 * then points the header's money buttons and two events at it, so that they scroll this list.
 * Asked and Shelves also serve PopupShop, which sets the flags and filters the names by tab.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The shop as a scene of its own: every shelf that the tables name, in one list.</summary>
sealed class SceneShop : Canvas
{
    readonly ShopPage shelves;

    public SceneShop() : base(SceneConfig.SCENE_SHOP)
    {
        shelves = new(Shelves);
        Add(new Area(Theme.SkyBlue, Theme.DeepBlue) { Stretch = Stretch.Both });
        Add(new Panel("ui/panel") { Stretch = Stretch.Both, Margin = new(4, 114, 4, 112), Padding = new(16, 12, 16, 14), Content = [shelves] });
        Add(new Button("btnBack", Style.Blue, "Common/close")
        {
            Size = new(260, 80), Anchor = At.Bottom, Position = new(0, -16), IsBack = true, OnClick = OnBackPress,
        });
    }

    /// <summary>As <see cref="PopupShop.CheckShowPopup"/> left them.</summary>
    public static Flags Asked => GameSession.Current.Get<Flags>();

    /// <summary>
    /// A lazy query: ONLY_RUBY is read while the names are being enumerated, not when the property
    /// is. If it is set only "Ruby" passes, otherwise every category does; ONLY_GOLD has no effect
    /// here.
    /// </summary>
    public static IEnumerable<string> Shelves =>
        DBHelper.GetListShopCategory().Select(static category => category.name_code).Where(static name => !Asked.ONLY_RUBY || name == "Ruby");

    public static void OpenScene() => SceneConfig.LoadScene(SceneConfig.SCENE_SHOP, showLoading: true);

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_BUY_RUBY, OnEventBuyRuby);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_CLICK_SHOP_MORE_GOLD, OnClickShopMoreGold);
        // The header's buttons get the same handlers as the events, so either way leads to the
        // same shelf.
        UIHeader header = UIHeader.getInstance();
        (header.btnRuby.OnClick, header.btnGold.OnClick) = (OnEventBuyRuby, OnClickShopMoreGold);
        header.Show();
    }

    void OnEventBuyRuby() => shelves.ScrollToCategory("Ruby");

    void OnClickShopMoreGold() => shelves.ScrollToCategory("Gold");

    static void OnBackPress()
    {
        QZGameLog.LogScreen(SceneConfig.SCENE_HOME, SceneConfig.SCENE_SHOP);
        SceneConfig.LoadScene(SceneConfig.SCENE_HOME, showLoading: true);
    }

    /// <summary>
    /// Kept by the current GameSession and not in static fields, so a request belongs to its
    /// session. Both are false until CheckShowPopup writes them.
    /// </summary>
    public sealed class Flags
    {
        public bool ONLY_RUBY { get; set; }

        /// <summary>The <see cref="PopupShop"/> opens at its money.</summary>
        public bool ONLY_GOLD { get; set; }
    }
}
