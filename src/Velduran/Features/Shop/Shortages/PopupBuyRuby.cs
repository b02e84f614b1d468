using Velduran.Engine;

namespace Velduran;

/// <summary>How many rubies are missing, and the way to the shop.</summary>
sealed class PopupBuyRuby : MissingPopup<PopupBuyRuby>
{
    readonly Button btnShop, btnShopIngame;
    Action? callback;

    public PopupBuyRuby() => (btnShop, btnShopIngame) = (ShopButton("btnShop", ClickShop), ShopButton("btnShopIngame", ClickShopIngame));

    protected override IEnumerable<UiNode> Ways => [btnShop, btnShopIngame];

    /// <param name="ingame">The shop opens over what is on the screen.</param>
    /// <param name="callback">Called when the player leaves for the shop.</param>
    public void Show(int rubyNeed, bool ingame = false, Action? callback = null)
    {
        (this.callback, btnShop.Active, btnShopIngame.Active) = (callback, !ingame, ingame);
        Show(RewardType.ruby, rubyNeed, "do_you_want_buy");
    }

    /// <summary>The player does without.</summary>
    public override void Hide()
    {
        if (IsShown) Leave(GameEvent.EVENT_CLOSE_RUBY_POPUP);
    }

    void ClickShop()
    {
        Leave(GameEvent.EVENT_BUY_RUBY);
        callback?.Invoke();
        UIShop.Open(ShopPackageCategory.Ruby);
    }

    void ClickShopIngame()
    {
        Leave(GameEvent.EVENT_BUY_RUBY);
        PopupShopIngame.CheckShowPopup();
    }

    void Leave(string how)
    {
        base.Hide();
        NotificationCenter.PostNotification(null, how);
    }
}
