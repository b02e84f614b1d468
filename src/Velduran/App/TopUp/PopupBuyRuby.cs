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

    void ClickShop()
    {
        Hide();
        callback?.Invoke();
        UIShop.Open(ShopPackageCategory.Ruby);
    }
}
