namespace Velduran;

/// <summary>Small occasions that the home screen can make something of.</summary>
static class HomeTrigger
{
    const string Login = "Login";
    const string RestBegan = "offer_rest_began", LastTurn = "offer_last_turn";

    /// <summary>Much opens in the first hour; after it there are never more than two offers in one.</summary>
    static readonly TimeSpan EarlyRest = TimeSpan.FromMinutes(12), LaterRest = TimeSpan.FromMinutes(35), Early = TimeSpan.FromHours(1);

    static readonly Dictionary<HomeTurn, string> offerKeys = new()
    {
        [HomeTurn.AdHeroOffer] = "offer_ad",
        [HomeTurn.Offer] = "offer",
        [HomeTurn.PiggyBank] = "piggy_bank",
        [HomeTurn.RemoveAds] = "remove_ads",
        [HomeTurn.StartChest] = "start_chest",
        [HomeTurn.DoubleSpeed] = "double_speed",
        [HomeTurn.Favour] = "favour",
        [HomeTurn.FlyingBox] = "flying_box",
    };

    public static DateTime GetNextDay() => GameTime.Now.AddDays(1);

    /// <summary>Coming back is an achievement once a day, by this device's clock.</summary>
    public static void DailyLoginCheck()
    {
        DateTime next = GetNextDay();
        if (DBHelper.GetGameData() is not { } record || next.Date <= record.daily_reset_time.ToLocalTime().Date) return;
        AchievementUtils.ResetAchievementComplete(Login);
        DBHelper.SetUserProperty(Login, "1");
        record.daily_reset_time = next;
    }

    /// <summary>Announces a world that the player has just come to, once. True when it did.</summary>
    public static bool CheckShowUnlockNewWorld()
    {
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.UNLOCK_NEW_WORLD) != UserData.GetCurWorldID()) return false;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.UNLOCK_NEW_WORLD, 0);
        if (DBHelper.GetWorldByIndex(UserData.GetCurWorldID()) is not { type: DBWorldConfig.Story } world) return false;
        PopupUnlockWorld.getInstance().Show(world);
        return true;
    }

    /// <summary>Tells whoever has beaten the last boss that he was it, once; also those who did so long ago.</summary>
    public static bool CheckShowStoryWon()
    {
        const string Told = "story_won_told";
        if (!DBHelper.CanPlayEndless() || UserData.GetDataInt(Told, 0) > 0) return false;
        UserData.SetDataInt(Told, 1);
        PopupUnlockWorld.getInstance().ShowEnd(DBHelper.GetListWorldStorys()[^1]);
        return true;
    }

    /// <summary>The first skin that is won shows the way to the outfits, once.</summary>
    public static bool TriggerTutSkin()
    {
        if (DBHelper.GetUserPropertyInt("got_reward_skin", 0) < 1 || DBHelper.GetUserPropertyInt("show_skin_button", 0) > 0) return false;
        DBHelper.SetUserProperty("show_skin_button", "1");
        QZGameLog.LogUnlockSkin(DBHelper.GetGameData()!);
        return TutorialTrigger.Trigger("trigger_skin");
    }

    /// <summary>The key of the offer that has opened by itself and is still up.</summary>
    public static string? OfferUp => checkPopup.Count > 0 ? checkPopup.First() : null;

    public static bool IsOffer(HomeTurn turn) => offerKeys.ContainsKey(turn);

    /// <summary>Opens one offer at most. Those after the last one's turn are asked first, so that none crowds out the others.</summary>
    /// <remarks>The start chest stands outside the round: it belongs to the start, and has no button.</remarks>
    public static bool TriggerHomeScene()
    {
        if (SceneHome.instance?.CanShowTut() != true) return false;
        var last = (HomeTurn)UserData.GetDataInt(LastTurn, -1);
        return HomeFeatures.OpeningThemselves.Where(static each => IsOffer(each.Turn))
            .OrderBy(static each => each.Turn != HomeTurn.StartChest).ThenBy(each => each.Turn <= last)
            .Any(static each => TryOffer(each.Turn, each.TryOpen));
    }

    /// <summary>For an offer that has a moment of its own. While offers rest, <paramref name="tryOpen"/> is not asked.</summary>
    /// <param name="rest">In place of the usual one, for what answers the player's own doing.</param>
    public static bool TryOffer(HomeTurn turn, Func<bool> tryOpen, TimeSpan? rest = null)
    {
        if (!ApplicationManager.getInstance().HasAttention) return false;
        rest ??= GameTime.UtcNow - GameTime.GetInitTime() < Early ? EarlyRest : LaterRest;
        if (SceneHome.instance is { HasJustLost: true } || offerKeys.Values.Any(HasShowPopup) || Elapsed.Since(RestBegan) < rest || !tryOpen()) return false;
        if (turn != HomeTurn.StartChest) UserData.SetDataInt(LastTurn, (int)turn);
        SetPopupShow(offerKeys[turn], true);
        return true;
    }

    public static bool HasShowPopup(string key) => checkPopup.Contains(key);

    /// <summary>The rest begins again when the offer closes: one that stood open for an hour is not followed by the next.</summary>
    public static void SetPopupShow(string key, bool isShow)
    {
        if (isShow ? checkPopup.Add(key) : checkPopup.Remove(key)) UserData.SetDate(RestBegan, GameTime.Now);
    }

    /// <summary>The home screen tells when no popup is left, so an offer need not.</summary>
    public static void Reset()
    {
        foreach (string key in offerKeys.Values) SetPopupShow(key, false);
    }

    static HashSet<string> checkPopup => GameSession.Current.Get<OffersUp>().Keys;

    sealed class OffersUp
    {
        public readonly HashSet<string> Keys = [];
    }
}
