/*
 * Ties the prizes for videos to the home screen and leaves treasures behind after battles. The
 * static fields describe features to the home screen through callbacks that read the current state
 * whenever they are called, so nothing about a prize is kept here. BattleTreasures works from the
 * other side: a won battle may leave a treasure, and the home screen is then told to check its
 * notices.
 */
namespace Velduran;

/// <summary>Where the prizes for videos are found: three have a button, the start chest comes by itself.</summary>
static class VideosHome
{
    /// <summary>
    /// With time left, the text gets a second line, rounded up to whole minutes: 61 seconds count
    /// as 120, so the last minute never reads as zero.
    /// </summary>
    public static readonly HomeFeature Audition = new(HomePlace.AdHero)
    {
        Open = static () => PopupOfferAd.getInstance().Show(),
        IsThere = OfferAdUtils.CanShowAdOffer,
        Notice = static () => NoticeType.Ads,
        Icons = static () => [OfferAdUtils.GetCurrentAdOffer() is { } offer ? "Images/Characters/Heroes/HeroIcon/" + offer.reward_namecode : HomePlace.AdHero.Icon],
        Text = static () => OfferAdUtils.GetSecondsLeft() is > 0 and var left
            ? $"{LanguageUtils.GetLocalizeShort("btn_ad_hero", LanguageCategory.Home)}\n{Readable.Time(Math.Ceiling(left / 60) * 60)}"
            : HomePlace.AdHero.Text,
        OpensItself = (HomeTurn.AdHeroOffer, PopupOfferAd.TriggerOffer),
    };

    public static readonly HomeFeature Ladder = new(HomePlace.AdRewards)
    {
        Open = OpenLadder,
        NeedsServerTime = true,
        NewDay = AdRewardsManager.CheckNewDay,
        Notice = static () => AdRewardsManager.IsBigRewardReady ? NoticeType.Notice : Badges.NoticeIf(DBHelper.CanShowAdRewardsNoti(), NoticeType.Ads),
    };

    /// <summary>
    /// There only while a treasure waits, as IsThere asks TreasureUtils anew.
    /// </summary>
    public static readonly HomeFeature Treasure = new(HomePlace.HiddenTreasure)
    {
        Open = static () => PopupTreasure.getInstance().Show(),
        IsThere = static () => TreasureUtils.Waiting != null,
        Insists = static () => true,
        Notice = static () => NoticeType.Ads,
    };

    public static readonly HomeFeature StartChest = new(GameFeature.None) { OpensItself = (HomeTurn.StartChest, PopupStartChest.CheckShowReward) };

    static void OpenLadder()
    {
        QZGameLog.LogEvent(QZGameLogCode.ad_rewards_click_home);
        PopupAdRewards.getInstance().Show();
    }
}

/// <summary>Looks for a treasure after every won chapter, once the player has met the first prize for videos.</summary>
sealed class BattleTreasures(BattleController battle) : IBattleListener
{
    public void BattleWon()
    {
        // Battles outside the story, a player without OfferAds and a refusal by CanShowTreasure
        // all end here. The treasure is left before the home screen checks its notices, so that
        // the check can find it.
        if (battle.Mode is not StoryBattle || !GameFeaturesUtils.IsUnlockedFeature(GameFeature.OfferAds) || GameDataManager.CanShowTreasure() is not { } treasure) return;
        TreasureUtils.Leave(treasure);
        SceneHome.instance?.CheckNotiFeatures();
    }
}
