/*
 * Offers the shelves of ShopPackageCategory in a popup over whatever is being played.
 * CheckShowPopup is the way in: it opens the popup and then scrolls to the shelf asked for.
 * IsNeeded tells callers whether this popup has to stand in for the shop's tab. While it lives,
 * each money update decides anew whether the ad button stays.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Rubies and gold for a player who cannot go to the shop's tab now. Whatever lies beneath waits as it is.</summary>
sealed class PopupShopIngame : SingletonPopup<PopupShopIngame>
{
    /// <summary>
    /// Made once with the popup and kept between openings. The shelves go by their enum names,
    /// which is why CheckShowPopup can scroll with shelf.ToString().
    /// </summary>
    readonly ShopPage shelves = new(Enum.GetNames<ShopPackageCategory>());
    readonly Button btnNoAds = new("btnNoAds", Style.Purple, "Home/btn_no_ads", "icons/currency/remove_ads") { Size = new(260, 80), OnClick = static () => OffersHome.RemoveAds.Click() };

    /// <summary>Perks are on offer, or another scene is played.</summary>
    public static bool IsNeeded => InGameManager.getInstance().IS_SHOWING_POPUP_PERK || Existing is { IsShown: true }
        || SceneHome.instance == null && GameSession.Current.Stage.Scene.Below<ShopPage>() == null;

    public static void CheckShowPopup(ShopPackageCategory shelf = ShopPackageCategory.Ruby)
    {
        getInstance().Show();
        getInstance().shelves.ScrollToCategory(shelf.ToString());
    }

    public override void Show()
    {
        base.Show();
        UpdateButton();
    }

    public override void Hide()
    {
        // A second Hide stops here, so EVENT_SHOP_CLOSE is posted once for each closing.
        if (!IsShown) return;
        base.Hide();
        NotificationCenter.PostNotification(this, GameEvent.EVENT_SHOP_CLOSE);
    }

    /// <summary>The videos may go while the shop is open.</summary>
    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateButton);

    protected override UiNode Build() => new Area(Theme.SkyBlue, Theme.DeepBlue)
    {
        Stretch = Stretch.Both, Blocks = true,
        Content =
        [
            new Panel("ui/panel") { Stretch = Stretch.Both, Margin = new(4, 132, 4, 112), Padding = new(16, 46, 16, 14), Content = [shelves] },
            new Ribbon("GameFeatures/Shop") { Anchor = At.Top, Position = new(0, 92) },
            new MoneyPanel { Position = new(34, 22) },
            new CloseButton { Anchor = At.UpperRight, Position = new(-12, 10), OnClick = Hide },
            new Row(gap: 20)
            {
                Anchor = At.Bottom, Position = new(0, -16),
                Content = [btnNoAds, new Button("btnBack", Style.Blue, "Common/close") { Size = new(260, 80), IsBack = true, OnClick = Hide }],
            },
        ],
    };

    /// <summary>
    /// Asks the same offer that the button's click leads to, so the button is there only while that
    /// offer is open.
    /// </summary>
    void UpdateButton() => btnNoAds.Active = OffersHome.RemoveAds.IsOpen;
}
