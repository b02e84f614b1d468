using Velduran.Engine;

namespace Velduran;

/// <summary>How many rubies are missing, and the way to the shop.</summary>
sealed class PopupBuyRuby : MissingPopup<PopupBuyRuby>
{
    Action? callback;

    protected override IEnumerable<UiNode> Ways =>
        [new Button("btnShop", Style.Blue, "GameFeatures/Shop", "icons/features/shop") { Size = new(300, 80), OnClick = ClickShop }];

    /// <param name="callback">Called when the player goes to the shop.</param>
    public void Show(int rubyNeed, Action? callback = null)
    {
        this.callback = callback;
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

    void Leave(string how)
    {
        base.Hide();
        NotificationCenter.PostNotification(null, how);
    }
}
