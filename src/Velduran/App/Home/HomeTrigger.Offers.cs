namespace Velduran;

// The game does not nag: all offers that open by themselves share one rest, and take turns.
static partial class HomeTrigger
{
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

    static HashSet<string> checkPopup => GameSession.Current.Get<OffersUp>().Keys;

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

    sealed class OffersUp
    {
        public readonly HashSet<string> Keys = [];
    }
}
