namespace Velduran;

/// <summary>Heroes audition one after the other, each once: who watches enough videos in time wins them.</summary>
static class OfferAdUtils
{
    /// <summary>Its times are kept under this name.</summary>
    public const string Key = "offer_ad";

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static OfferAdHeroData State => Player.offer_ad_hero_data;

    static DateTime Now => MyTimeManager.GetTimeNow().time;

    public static int Watched => State.current_hero_offer_ad_watched;

    public static int VideosLeft => Math.Max(0, (GetCurrentAdOffer()?.ad_count ?? 0) - Watched);

    public static DBOfferAd? GetCurrentAdOffer() => DBHelper.GetOfferAd(State.current_ad_hero_offer);

    /// <summary>
    /// Also lets the next one come when the time of this one is up; but never by a clock in doubt, nor during a video, which shall
    /// still count.
    /// </summary>
    public static bool CanShowAdOffer()
    {
        if (!GameConfigManager.CF_ENABLE_AD_OFFER || !GameFeaturesUtils.IsUnlockedFeature(GameFeature.OfferAds)) return false;
        if (GetCurrentAdOffer() is not { } offer || (GetSecondsLeft() <= 0 && MyTimeManager.m_IsSyncTimeWithServer || IsOwned(offer)) && !VideoState.Current.IsUnderWay)
        {
            RemoveOfferAd();
            SetNewOfferAd();
        }
        return GetCurrentAdOffer() != null;
    }

    /// <summary>None for an offer that stays until it is won. The first look starts its clock.</summary>
    public static double? GetSecondsLeft()
    {
        if (GetCurrentAdOffer() is not { time_available: not "" } offer) return null;
        DateTime start = DBHelper.GetOfferStartTime(isFuse: false, Key) ?? Now;
        double minutes = Elapsed.Since(ref start, MyTimeManager.GetTimeNow()).TotalMinutes;
        if (MyUtils.ParseTime(DBHelper.GetConfigString("offer_ad_repeat", "")) is > 0 and var repeat && minutes >= repeat) (start, minutes) = (Now, 0);
        DBHelper.SetOfferStartTime(Key, isFuse: false, start);
        return (MyUtils.ParseTime(offer.time_available) - minutes) * 60;
    }

    /// <summary>Whether it has rested long enough since it last opened by itself.</summary>
    public static bool IsDue()
    {
        if (DBHelper.GetOfferPopupTime(Key) is not { } last) return true;
        double minutes = Elapsed.Since(ref last, MyTimeManager.GetTimeNow()).TotalMinutes;
        DBHelper.SetOfferPopupTime(Key, last);
        return minutes >= DBHelper.GetConfigInt("offer_ad_interval", 10);
    }

    public static void MarkOpened() => DBHelper.SetOfferPopupTime(Key, Now);

    /// <summary>For good.</summary>
    public static void RemoveOfferAd()
    {
        if (State.current_ad_hero_offer == "") return;
        if (!Player.offer_ad_hero_used.Contains(State.current_ad_hero_offer)) Player.offer_ad_hero_used.Add(State.current_ad_hero_offer);
        Player.offer_ad_hero_data = new();
        DBHelper.RemoveOfferStartTime(Key, isFuse: false);
    }

    static void SetNewOfferAd()
    {
        if (DBHelper.GetListOfferAd().Find(CanBeChosen) is not { } next) return;
        State.current_ad_hero_offer = next.name_code;
        GetSecondsLeft();
        TaskCreator.AddTaskUpdateGameData();
    }

    static bool IsOwned(DBOfferAd offer) => DBHelper.GetDBPlayerHeroByNameCode(offer.reward_namecode) != null;

    /// <summary>One that no screen can show would stand in the way of all after it.</summary>
    static bool CanBeChosen(DBOfferAd offer) =>
        !Player.offer_ad_hero_used.Contains(offer.name_code) && !IsOwned(offer) && offer.type == "hero" && DBHelper.GetHeroConfigByNameCode(offer.reward_namecode) != null
        && GameUtils.ReadChapter(offer.chapter_require) is var (world, level, chapter) && GameUtils.IsTryStoryModeChapter(world, level, chapter);
}
