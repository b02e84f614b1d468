namespace Velduran;

/// <summary>The one offer of the home screen: which it is, and when it opens by itself.</summary>
static class HomeOffer
{
    /// <summary>Under this name is kept when the last one opened by itself.</summary>
    public const string Any = "All";

    const string Standing = "Offer_Hero_Ninja";

    /// <summary>None also when its time has run out since it was chosen.</summary>
    public static DBShopItem? Current => GameSession.Current.Get<Chosen>().Item is { } item && ShopUtils.CanShowMenuOfferItem(item) ? item : null;

    /// <summary>While it stands, a hero costs the same wherever he is sold.</summary>
    public static DBShopItem? Bringing(string hero) =>
        Current is { } offer && DBHelper.GetListGachaBox(offer.box).Any(line => line.item == nameof(BoxItem.Hero) && line.tag == hero) ? offer : null;

    /// <summary>Of all that are for this player, the first in the order of the tables.</summary>
    public static void Choose()
    {
        OfferFuseMgr.CheckFuseItem();
        GameSession.Current.Get<Chosen>().Item = DBHelper.GetListShopItemsByCategory(ShopOfferUtils.HomeOffers)
            .Where(static item => HasLevelFor(item) && ShopUtils.CanShowMenuOfferItem(item)).MinBy(static item => item.data.mmp);
    }

    public static bool IsOnlyShown(DBShopItem item) => item.cond_type == "Suggest";

    /// <summary>What shall open by itself now, if anything; it counts as opened. Without a time to come again it does so only once.</summary>
    public static DBShopItem? TakeTurn()
    {
        if (Current is not { } item || IsOnlyShown(item) || MinutesSince(Any) <= DBHelper.GetConfigInt("minute_between_2_home_offer", 5)) return null;
        if (MinutesSince(item.name_code) is { } minutes && (item.data.ao == "" || minutes <= MyUtils.ParseTime(item.data.ao))) return null;
        DBHelper.SetOfferPopupTime(Any, GameTime.Now);
        DBHelper.SetOfferPopupTime(item.name_code, GameTime.Now);
        return item;
    }

    /// <summary>The one offer without a time of its own waits for a level of the player.</summary>
    static bool HasLevelFor(DBShopItem item) =>
        item.name_code != Standing || DBHelper.GetGameData()?.level >= DBHelper.GetConfigInt("unlock_home_offer_level", 4);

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
