namespace Velduran;

// The one offer of the home screen: which it is, and when it opens by itself.
static partial class OfferMgr
{
    /// <summary>Under this name is kept when the last one opened by itself.</summary>
    public const string AnyOffer = "All";

    const string StandingOffer = "Offer_Hero_Ninja";

    /// <summary>None also when its time has run out since the list was made.</summary>
    public static DBShopItem? HomeOffer => GameSession.Current.Get<Chosen>().Item is { } item && ShopUtils.CanShowMenuOfferItem(item) ? item : null;

    public static void UpdateOfferList()
    {
        OfferFuseMgr.CheckFuseItem();
        GameSession.Current.Get<Chosen>().Item = GetHomeMenuOffer().MinBy(static item => item.data.mmp);
    }

    /// <summary>True when it has opened. Without a time to come again it does so only once.</summary>
    public static bool TriggerOffer()
    {
        if (HomeOffer is not { } item || IsOnlyShown(item) || MinutesSince(AnyOffer) <= DBHelper.GetConfigInt("minute_between_2_home_offer", 5)) return false;
        if (MinutesSince(item.name_code) is { } minutes && (item.data.ao == "" || minutes <= MyUtils.ParseTime(item.data.ao))) return false;
        DBHelper.SetOfferPopupTime(AnyOffer, GameTime.Now);
        DBHelper.SetOfferPopupTime(item.name_code, GameTime.Now);
        PopupOffer.getInstance().Show(item);
        return true;
    }

    public static void ClickOffer(DBShopItem? item)
    {
        if (item == null || IsOnlyShown(item)) return;
        QZGameLog.ClickOffer(item.name_code);
        PopupOffer.getInstance().Show(item);
    }

    /// <summary>What is new, once for each version of the configuration that has something to tell.</summary>
    public static void CheckNewVersionMessage()
    {
        string news = LanguageUtils.GetLocalizeString("msg_update", "");
        if (news == "" || GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_SHOW_UPDATE_MSG) >= Constants.CONFIG_VERSION) return;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_SHOW_UPDATE_MSG, Constants.CONFIG_VERSION);
        PopupMessage.Show(news, "Ok");
    }

    static IEnumerable<DBShopItem> GetHomeMenuOffer() =>
        DBHelper.GetListShopItemsByCategory(ShopOfferUtils.HomeOffers).Where(static item => CheckShowHomeOffer(item) && ShopUtils.CanShowMenuOfferItem(item));

    /// <summary>The one offer without a time of its own waits for a level of the player.</summary>
    static bool CheckShowHomeOffer(DBShopItem item) =>
        item.name_code != StandingOffer || DBHelper.GetGameData()?.level >= DBHelper.GetConfigInt("unlock_home_offer_level", 4);

    static bool IsOnlyShown(DBShopItem item) => item.cond_type == "Suggest";

    /// <summary>Since it opened by itself; none if it never did.</summary>
    static double? MinutesSince(string offer)
    {
        if (DBHelper.GetOfferPopupTime(offer) is not { } opened) return null;
        TimeSpan passed = Elapsed.Since(ref opened);
        DBHelper.SetOfferPopupTime(offer, opened);
        return passed.TotalMinutes;
    }

    sealed class Chosen
    {
        public DBShopItem? Item;
    }
}
