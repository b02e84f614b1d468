/*
 * Kinds lists what can be watched for now, each with a name for the diary and a function that
 * makes the claims. Look goes through them until one claim succeeds, then Watched notes it. The
 * sequences are lazy, and that matters: a claim is made only when its answer is asked for, so
 * turning one into a list would claim everything at once.
 */
using static Velduran.GameFeature;

namespace Velduran.Balance;

/// <summary>
/// One at a look, since a video lasts as long as the player looks away. Who does not take every one watches, from the second
/// day on, one a visit, of the kind that he has seen least, and whatever kind is new to him.
/// </summary>
sealed class Videos() : Habit(None, Turn.Take)
{
    /// <summary>
    /// Both only ever turn true and last as long as this object.
    /// </summary>
    bool hasHadStartChest, hasWatched;

    public override bool Look(Visit visit)
    {
        if (visit.Appointment is { TakesVideos: false, Day: 1 }) return false;
        Diary diary = visit.Diary;
        var kinds = Kinds().Select(static kind => (Name: $"{kind.Use}", kind.Watch));
        // Sorting reads all of Kinds before the first claim. With Shop seen twice and Favour
        // never, Favour is tried first; once hasWatched is set, only kinds with a count of 0
        // remain.
        if (!visit.Appointment.TakesVideos) kinds = kinds.Where(kind => !hasWatched || diary.Videos(kind.Name) == 0).OrderBy(kind => diary.Videos(kind.Name));
        // The prize does not use up the video, because | still runs the right side. A failed
        // answer leads to the next of the same kind, then to the next kind.
        return TakeBigPrize() | kinds.Any(kind => kind.Watch().Any(static answer => ForVideo(answer).success > 0) && Watched(diary, kind.Name));
    }

    bool Watched(Diary diary, string kind)
    {
        diary.NoteVideo(kind);
        // True in any case, which ends the search in Look.
        return hasWatched = true;
    }

    /// <summary>Each is tried only when those before it have brought nothing.</summary>
    IEnumerable<(object Use, Func<IEnumerable<BaseResponse>> Watch)> Kinds()
    {
        if (SceneHome.instance!.flyingBox.Flying is { } box) yield return ($"FlyingBox{box.Type}", () => [Catch(box)]);
        if (GameFeaturesUtils.IsUnlockedFeature(X2Speed) && !DBHelper.IsX2Speeding()) yield return (X2Speed, static () => [OfflineLogic.ClaimWatchAdDoubleSpeed()]);
        if (GameFeaturesUtils.IsUnlockedFeature(Favour)) yield return (Favour, static () => FavourUtils.Blessings.Select(OfflineLogic.ClaimFavour));
        if (OfferAdUtils.CanShowAdOffer()) yield return (OfferAds, static () => [OfflineLogic.CountOfferAdVideos(OfferAdUtils.GetCurrentAdOffer()!, 1)]);
        if (TreasureUtils.Waiting != null) yield return (Uses.NameOf(HomePlace.HiddenTreasure), static () => [OfflineLogic.ClaimTreasure(out _)]);
        if (!hasHadStartChest) yield return ("StartChest", StartChest);
        if (GameFeaturesUtils.IsUnlockedFeature(AdRewards) && DBHelper.CanShowAdRewardsNoti()) yield return (AdRewards, Ladder);
        if (HomeFeatures.At(HomePlace.FairStalls) is { IsOpen: true }) yield return (Uses.NameOf(HomePlace.FairStalls), static () => Buy(SeasonEventUtils.OffersLeft));
        if (GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop)) yield return (GameFeature.Shop, Shop);
        // Offered without a condition, like the keys below; when nothing qualifies, the sequence
        // is empty and the search goes on.
        yield return (Summon, Summons);
        if (GameFeaturesUtils.IsUnlockedFeature(DailyMission)) yield return (DailyMission, Quests);
        yield return (Dungeon, Keys);
    }

    static BaseResponse Catch(FlyingBox box)
    {
        BaseResponse answer = FlyingBoxUtils.Claim(box);
        // The box goes away even if the claim failed.
        SceneHome.instance!.flyingBox.KillFlyingBox();
        return answer;
    }

    IEnumerable<BaseResponse> StartChest()
    {
        // Set before the test, so one try is all there is, even when the chest may not be offered.
        hasHadStartChest = true;
        if (PopupStartChest.MayBeOffered()) yield return OfflineLogic.ClaimStartChest(PopupStartChest.Box);
    }

    /// <summary>The few rubies between the free steps are paid.</summary>
    static IEnumerable<BaseResponse> Ladder()
    {
        // Steps with a price are claimed too, but their answers are held back. With prices 0, 20,
        // 0 and a first claim that fails, asking for the next answer claims both the second and
        // the third step.
        foreach (DBAdRewards step in AdRewardsManager.GetDBAdRewards())
            if (OfflineLogic.ClaimAdRewards(step) is var answer && step.data.price_ruby == 0) yield return answer;
    }

    static IEnumerable<BaseResponse> Shop()
    {
        // The daily deals are reached only if no video for rubies or chests has succeeded.
        foreach (BaseResponse answer in Buy(((string[])["Ruby", "Chest"]).Where(ShopUtils.CanShowShopCategory).SelectMany(DBHelper.GetListShopItemsByCategory))) yield return answer;
        foreach (DBShopItem item in DBHelper.GetListShopItemsByCategory("Daily"))
            if (ShopUtils.CanShowShopCategory("Daily") && ShopUtils.GetShopDailyStatus(item) is { price_unit: "ad" } deal) yield return OfflineLogic.BuyShopDailyItem(item, deal);
    }

    static IEnumerable<BaseResponse> Buy(IEnumerable<DBShopItem> shelf)
    {
        // The status is read just before each purchase, not for the whole shelf in advance.
        foreach (DBShopItem item in shelf)
            if (ShopUtils.GetChestStatus(item) is { ads_available: true } status) yield return OfflineLogic.BuyShopItem(item, status, watchAds: true);
    }

    static IEnumerable<BaseResponse> Summons() =>
        SummonUtils.ForRubies.Where(static type => SummonUtils.IsUnlocked(type) && SummonUtils.GetVideosLeft(type) > 0).Select(SummonUtils.SummonForVideo);

    static IEnumerable<BaseResponse> Quests() => QuestTasks.Daily().Where(static task => task is { State: ClaimState.Ready, Video: not "" }).Select(static task => task.Claim());

    /// <summary>
    /// Only for open dungeons with no key left; one that still has a key is passed over.
    /// </summary>
    static IEnumerable<BaseResponse> Keys() => DungeonKind.All.Where(static kind => kind is { IsOpen: true, Keys: 0 })
        .Select(static kind => DungeonUtils.GetKeyRequest(kind.Mode)).Where(DailyResourceUtils.IsDailyAdAvailable).Select(OfflineLogic.ClaimDailyResourceRewardByWatchAd);

    /// <summary>
    /// Does not go through ForVideo or Watched, so it never counts as the video of the visit.
    /// </summary>
    static bool TakeBigPrize() =>
        GameFeaturesUtils.IsUnlockedFeature(AdRewards) && AdRewardsManager.IsBigRewardReady && TryEach(AdRewardsManager.GetDBAdRewardsBig(), OfflineLogic.ClaimBigAdRewards);
}
