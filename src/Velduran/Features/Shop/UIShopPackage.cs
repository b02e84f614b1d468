using Velduran.Engine;

namespace Velduran;

/// <summary>Rubies, and what they buy: gold, and tokens that stand in for videos.</summary>
sealed class UIShopPackage : ShopPage
{
    readonly ShopSection<ShopItem> rubies = NewSection("Ruby"), gold = NewSection("Gold"), skipAds = NewSection("SkipAds");

    public UIShopPackage() => Sections = [rubies, gold, skipAds];

    public void ScrollToSkipAds() => ScrollTo(skipAds);

    public override void UpdateUI()
    {
        ShopUtils.CheckShopDaily();
        rubies.UpdateUI();
        gold.UpdateUI();
        skipAds.UpdateUI();
    }
}
