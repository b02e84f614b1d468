/*
 * Ties the sales to the home screen: the current offer, the removal of ads, a further chance for
 * the latter after videos, and samples of them. The functions of Offer ask HomeOffer.Current each
 * time, so that icon, text and presence follow whatever has been chosen. RemoveAds and AfterVideos
 * open the same popup through PopupPurchaseRemoveAd.TryShow, which needs a note left earlier by
 * CheckShouldShow.
 */
namespace Velduran;

/// <summary>What the shopkeeper offers on the home screen.</summary>
static class OffersHome
{
    /// <summary>The player's own videos have asked for it, so it only keeps from following another offer at once.</summary>
    static readonly TimeSpan RestBeforeVideoOffer = TimeSpan.FromMinutes(2);

    /// <summary>
    /// The hero named by menu_icon gives the icon. When the name is missing or empty, or the hero
    /// is at the audition, the place's own icon is used instead.
    /// </summary>
    public static readonly HomeFeature Offer = new(HomePlace.Offer)
    {
        Open = static () => OfferMgr.ClickOffer(HomeOffer.Current),
        IsThere = static () => HomeOffer.Current != null,
        Icons = static () => [HomeOffer.Current?.data.menu_icon is { Length: > 0 } hero && !IsAtAudition(hero) ? "Images/Characters/Heroes/HeroIcon/" + hero : HomePlace.Offer.Icon],
        Text = static () => HomeOffer.Current is { } item ? "Shop/" + item.name_code : HomePlace.Offer.Text,
        OnStart = OfferMgr.CheckNewVersionMessage,
        OpensItself = (HomeTurn.Offer, OfferMgr.TriggerOffer),
    };

    public static readonly HomeFeature RemoveAds = new(HomePlace.RemoveAds)
    {
        Open = OnClickRemoveAds,
        NeedsServerTime = true,
        IsThere = static () => RemoveAdsUtils.IsOffered,
        OnUnlock = static () => PopupPurchaseRemoveAd.CheckShouldShow(PopupPurchaseRemoveAd.AtUnlock),
        OpensItself = (HomeTurn.RemoveAds, PopupPurchaseRemoveAd.TryShow),
    };

    /// <summary>
    /// IsDue is tested first; while it is false TryShow is not reached from here, and a note that
    /// is waiting stays where it is.
    /// </summary>
    public static readonly HomeFeature AfterVideos = new(GameFeature.RemoveAds)
    {
        OpensItself = (HomeTurn.AfterVideos, static () => RemoveAdsUtils.IsDue && HomeTrigger.TryOffer(HomeTurn.RemoveAds, PopupPurchaseRemoveAd.TryShow, RestBeforeVideoOffer)),
    };

    public static readonly Sample Sample = Sample.OverHome("offers", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["pirate"] = static _ => Show("Offer_Hero_Pirate"),
        ["helper"] = static _ => Show("Offer_Helper"),
        ["vampire"] = static _ => Show("Offer_Hero_Vampire"),
        ["ninja"] = static _ => Show("Offer_Hero_Ninja"),
        ["no ads"] = static _ => ShowRemoveAds(timesOffered: 0),
        ["no ads cheaper"] = static _ => ShowRemoveAds(timesOffered: 9),
    });

    /// <summary>His face is on that tile already.</summary>
    static bool IsAtAudition(string hero) => VideosHome.Audition.IsOpen && OfferAdUtils.GetCurrentAdOffer()?.reward_namecode == hero;

    static void OnClickRemoveAds()
    {
        QZGameLog.LogEvent(QZGameLogCode.remove_ads_click_home);
        PopupPurchaseRemoveAd.getInstance().Show("Home");
    }

    /// <summary>
    /// The name must be in the shop's table, as the result is used without a test for null.
    /// </summary>
    static void Show(string offer) => PopupOffer.getInstance().Show(DBHelper.GetShopItemByNameCode(offer)!);

    /// <summary>
    /// The count has to be written before the popup opens, because Show reads the sale once, at
    /// that moment.
    /// </summary>
    static void ShowRemoveAds(int timesOffered)
    {
        DBHelper.GetGameData()!.data!.total_remove_ads_show = timesOffered;
        OnClickRemoveAds();
    }
}
