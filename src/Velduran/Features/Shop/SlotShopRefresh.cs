using Velduran.Engine;

namespace Velduran;

/// <summary>Other offers for a shop of slots: for a video while the day allows one, and for money.</summary>
sealed class SlotShopRefresh : Row
{
    readonly Button forVideo, forMoney;
    readonly string offer;
    readonly Func<bool> allowsVideo;

    /// <param name="offer">The article that is bought.</param>
    /// <param name="video">Its name in the reports.</param>
    /// <param name="width">Of each button.</param>
    public SlotShopRefresh(string offer, string video, Func<bool> allowsVideo, Func<BaseRewardResponse> refresh, float width) : base(Theme.Gap)
    {
        (this.offer, this.allowsVideo) = (offer, allowsVideo);
        Compose(
            forVideo = new("btnRefreshAd", Style.Green, "Alchemy/refresh") { Size = new(width, 80), OnClick = () => Watch().Forget() },
            forMoney = new("btnRefreshIAP", Style.Purple) { Size = new(width, 80), OnClick = () => Buy().Forget() });
        forVideo.OnRefused = forMoney.OnRefused = () => Toast.showToast(ErrorMgr.getErrorCodeString(WhyNot()));

        async Task Watch()
        {
            if (await QZAdUtils.ShowAdsAsync(video) && allowsVideo()) refresh();
            OnChange?.Invoke();
        }

        async Task Buy()
        {
            if (Article is { } item) await ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, refresh));
            OnChange?.Invoke();
        }
    }

    public Action? OnChange { get; init; }

    /// <summary>The code of what is missing while other offers would be of no use, either; 0 for nothing.</summary>
    public Func<int> WhyNot { get; init; } = static () => 0;

    DBShopItem? Article => DBHelper.GetShopItemByNameCode(offer);

    public void UpdateUI()
    {
        (forVideo.Active, forMoney.Active) = (allowsVideo(), Article != null);
        forVideo.IsOff = forMoney.IsOff = WhyNot() != 0;
        forVideo.Icon = QZAdUtils.PriceIcon;
        if (Article is { } item) forMoney.Text = $"{LanguageUtils.GetLocalizeShort("refresh", LanguageCategory.Alchemy)}  {PurchaseStore.GetPriceText(item)}";
    }
}
