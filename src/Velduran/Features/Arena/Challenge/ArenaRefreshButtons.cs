/*
 * Offers a new list of rivals and keeps payment and delivery in step. Rubies are taken after the
 * list has come, whereas a video or a purchase is first noted as owed and settled once the list is
 * there. While a refresh is owed, UpdateButton hides the three ways and shows the paid button,
 * which asks again at no cost. The callback given to the constructor decides whether a list came.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Three ways to other rivals: a video, rubies and money. Nobody pays for a list that does not come.</summary>
sealed class ArenaRefreshButtons : Row
{
    readonly Way forVideo = new("btnRefreshAds", Style.Green, "ui/ad"), forRubies = new("btnRefresh", Style.Green, "icons/currency/ruby");
    readonly Way forMoney = new("btnRefreshIAP", Style.Purple), paid = new("btnRefreshPaid", Style.Green);
    readonly Func<Task<bool>> getOthers;

    /// <param name="getOthers">Asks for them and shows them; false when none came.</param>
    public ArenaRefreshButtons(Func<Task<bool>> getOthers) : base(Theme.Gap)
    {
        (this.getOthers, Stretch) = (getOthers, Stretch.Width);
        // Refused taps run the same handler as accepted ones, so a button that is off still
        // answers: with the limit toast, or with the popup for buying rubies.
        forVideo.OnClick = forVideo.OnRefused = () => OnClickRefreshAds().Forget();
        forRubies.OnClick = forRubies.OnRefused = () => OnClickRefreshListOpponent().Forget();
        forMoney.OnClick = forMoney.OnRefused = () => OnClickRefreshListOpponentByIapToken().Forget();
        paid.OnClick = () => GetWhatIsOwed().Forget();
        Compose(forVideo, forRubies, forMoney, paid);
    }

    static DBShopItem? Offer => DBHelper.GetShopItemByNameCode("Arena_Opponent_Refresh_Offer");

    static double Rubies => DBHelper.GetGameData()!.ruby;

    /// <summary>
    /// Reads everything afresh from the record, so it has to run after each change to rubies, debt
    /// or refreshes left.
    /// </summary>
    public void UpdateButton()
    {
        paid.Active = OfflineLogic.IsArenaRefreshOwed;
        forVideo.Active = forRubies.Active = !paid.Active;
        forMoney.Active = !paid.Active && Offer != null;
        // Video and money share one limit, so both go off together when none is left; rubies
        // depend on the balance alone.
        forVideo.IsOff = forMoney.IsOff = OfflineLogic.ArenaAdRefreshesLeft == 0;
        forRubies.IsOff = Rubies < OfflineLogic.ArenaRefreshPrice;
        forVideo.Price.Icon = QZAdUtils.PriceIcon;
        forVideo.Price.Text = $"{OfflineLogic.ArenaAdRefreshesLeft}/{OfflineLogic.MaxArenaAdRefreshes}";
        forRubies.Price.Text = $"×{Readable.Number(OfflineLogic.ArenaRefreshPrice)}";
        paid.Price.Text = "Arena/already_paid";
        if (Offer is { } item) forMoney.Price.Text = PurchaseStore.GetPriceText(item);
    }

    /// <summary>
    /// Whether a video is ready can change while the buttons are on screen, so they are redrawn on
    /// that notice.
    /// </summary>
    protected override void Created() => NotificationCenter.AddObserver(this, NotificationKey.OnRewardedVideoStateChange, UpdateButton);

    static bool IsAtLimit()
    {
        if (OfflineLogic.ArenaAdRefreshesLeft == 0) Toast.showToast("Arena/refresh_limit");
        return OfflineLogic.ArenaAdRefreshesLeft == 0;
    }

    async Task OnClickRefreshListOpponent()
    {
        QZGameLog.LogEvent(QZGameLogCode.arena_refresh_by_ruby_click);
        // Read once before the wait, so the sum checked against the balance is the sum taken
        // afterwards. With a price of 50 and 30 rubies, the popup opens and no list is asked for.
        int price = OfflineLogic.ArenaRefreshPrice;
        if (Rubies < price) PopupBuyRuby.getInstance().Show(OfflineLogic.Missing(price, Rubies));
        else if (await GetOthers())
        {
            OfflineLogic.PayArenaRefreshByRuby(price);
            ShopHelper.UpdateMoney();
            UpdateButton();
            QZGameLog.LogEvent(QZGameLogCode.arena_refresh_by_ruby_success);
        }
    }

    async Task OnClickRefreshAds()
    {
        QZGameLog.LogEvent(QZGameLogCode.arena_refresh_by_ads_click);
        if (IsAtLimit() || !await QZAdUtils.ShowAdsAsync("arena_refresh_ads")) return;
        // Noted before the list is requested: if the request fails, the video still counts and the
        // paid button takes over.
        OfflineLogic.OweArenaRefresh();
        QZGameLog.LogEvent(QZGameLogCode.arena_refresh_by_ads_success);
        await GetWhatIsOwed();
    }

    async Task OnClickRefreshListOpponentByIapToken()
    {
        QZGameLog.LogEvent(QZGameLogCode.arena_refresh_by_iap_click);
        if (IsAtLimit() || Offer is not { } item) return;
        // The debt is handed over as the delivery of the purchase, so it is noted as part of
        // delivering and not after this call returns.
        if (!await ShopHelper.BuyForMoney(item, purchase => OfflineLogic.Deliver(purchase, item, OfflineLogic.OweArenaRefresh))) return;
        QZGameLog.LogEvent(QZGameLogCode.arena_refresh_by_iap_success);
        await GetWhatIsOwed();
    }

    /// <summary>Quick taps that asked for these rivals ask for no others.</summary>
    async Task<bool> GetOthers()
    {
        bool haveCome = await getOthers();
        foreach (Way way in (Way[])[forVideo, forRubies, forMoney, paid]) way.ChangeMeaning();
        return haveCome;
    }

    async Task GetWhatIsOwed()
    {
        // Without a list the debt stays, and the update below then shows the paid button.
        if (await GetOthers()) OfflineLogic.SettleArenaRefresh();
        UpdateButton();
    }

    sealed class Way : Button
    {
        public Way(string name, Style style, string currency = "") : base(name, style, "Arena/new_rivals")
        {
            (Stretch, Width, Height, Letters) = (Stretch.Width, float.NaN, 94, Theme.Button.Sized(22));
            Add(Price = new(currency == "" ? "ui/check" : currency, "", Theme.Amount.Sized(19), iconSize: 26));
            Price.Children[0].Active = currency != "";
        }

        public IconText Price { get; }
    }
}
