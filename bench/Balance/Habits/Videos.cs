namespace Velduran.Balance;

/// <summary>For players who take every free video: one at each look, since it lasts as long as they look away.</summary>
sealed class Videos() : Habit(GameFeature.None, Turn.Take)
{
    bool hasHadStartChest;

    public override bool Look(Visit visit) =>
        visit.Appointment.TakesVideos && (TakeBigPrize() | Offers().Any(static answer => ForVideo(answer).success > 0));

    /// <summary>Each is tried only when those before it have brought nothing.</summary>
    IEnumerable<BaseResponse> Offers() => Boosts().Concat(Home()).Concat(Ladder()).Concat(Shop()).Concat(Summons()).Concat(Quests()).Concat(Keys());

    static IEnumerable<BaseResponse> Boosts()
    {
        if (SceneHome.instance!.flyingBox is { Flying: { } box } sky)
        {
            BaseResponse answer = FlyingBoxUtils.Claim(box);
            sky.KillFlyingBox();
            yield return answer;
        }
        if (GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed) && !DBHelper.IsX2Speeding()) yield return OfflineLogic.ClaimWatchAdDoubleSpeed();
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Favour)) yield break;
        foreach (FavourType spirit in FavourUtils.Blessings) yield return OfflineLogic.ClaimFavour(spirit);
    }

    IEnumerable<BaseResponse> Home()
    {
        if (OfferAdUtils.CanShowAdOffer()) yield return OfflineLogic.CountOfferAdVideos(OfferAdUtils.GetCurrentAdOffer()!, 1);
        yield return OfflineLogic.ClaimTreasure(out _);
        if (hasHadStartChest) yield break;
        hasHadStartChest = true;
        if (PopupStartChest.MayBeOffered()) yield return OfflineLogic.ClaimStartChest(PopupStartChest.Box);
    }

    /// <summary>The few rubies between the free steps are paid.</summary>
    static IEnumerable<BaseResponse> Ladder()
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.AdRewards) || !DBHelper.CanShowAdRewardsNoti()) yield break;
        foreach (DBAdRewards step in AdRewardsManager.GetDBAdRewards())
            if (OfflineLogic.ClaimAdRewards(step) is var answer && step.data.price_ruby == 0) yield return answer;
    }

    static IEnumerable<BaseResponse> Shop()
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop)) yield break;
        foreach (DBShopItem item in ((string[])["Ruby", "Chest"]).Where(ShopUtils.CanShowShopCategory).SelectMany(DBHelper.GetListShopItemsByCategory))
            if (ShopUtils.GetChestStatus(item) is { ads_available: true } status) yield return OfflineLogic.BuyShopItem(item, status, watchAds: true);
        foreach (DBShopItem item in DBHelper.GetListShopItemsByCategory("Daily"))
            if (ShopUtils.CanShowShopCategory("Daily") && ShopUtils.GetShopDailyStatus(item) is { price_unit: "ad" } deal) yield return OfflineLogic.BuyShopDailyItem(item, deal);
    }

    static IEnumerable<BaseResponse> Summons() =>
        SummonUtils.ForRubies.Where(static type => SummonUtils.IsUnlocked(type) && SummonUtils.GetVideosLeft(type) > 0).Select(SummonUtils.SummonForVideo);

    static IEnumerable<BaseResponse> Quests() => !GameFeaturesUtils.IsUnlockedFeature(GameFeature.DailyMission) ? []
        : QuestTasks.Daily().Where(static task => task is { State: ClaimState.Ready, Video: not "" }).Select(static task => task.Claim());

    static IEnumerable<BaseResponse> Keys() => DungeonKind.All.Where(static kind => kind is { IsOpen: true, Keys: 0 })
        .Select(static kind => DungeonUtils.GetKeyRequest(kind.Mode)).Where(DailyResourceUtils.IsDailyAdAvailable).Select(OfflineLogic.ClaimDailyResourceRewardByWatchAd);

    static bool TakeBigPrize() =>
        GameFeaturesUtils.IsUnlockedFeature(GameFeature.AdRewards) && AdRewardsManager.IsBigRewardReady && TryEach(AdRewardsManager.GetDBAdRewardsBig(), OfflineLogic.ClaimBigAdRewards);
}
