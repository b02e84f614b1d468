/*
 * Ties the blessings to the home screen: the button with its notice and icons, the hooks for
 * unlocking and starting, and the popup that opens by itself after an interval. Every way in here
 * runs through Open, which stamps the time before it shows the popup, so a visit by hand also
 * delays the next invitation. The samples prepare a player's data and then take the same way.
 */
namespace Velduran;

/// <summary>The plate with the three spirits, and when they invite the player by themselves.</summary>
static class FavourHome
{
    const string LastOpened = "favour_last_force_show_time";

    /// <summary>
    /// In Notice the second flag wins over the first: (true, true) gives Notice, (true, false)
    /// gives Ads, and two false flags give nothing.
    /// </summary>
    public static readonly HomeFeature Button = new(HomePlace.Blessings)
    {
        Open = Open,
        Notice = static () => FavourUtils.HasUnclaimedFavour() switch { (_, true) => NoticeType.Notice, (true, _) => NoticeType.Ads, _ => null },
        Icons = static () => Array.ConvertAll(FavourUtils.Blessings, IconOf),
        OnUnlock = static () => FavourUtils.ApplyToHero(isNews: false),
        OnStart = FavourManager.UpdateFavourStatus,
        OpensItself = (HomeTurn.Favour, CheckAndForceShowFavour),
    };

    public static readonly Sample Sample = Sample.OverHome("blessings", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["new"] = static _ => Open(),
        ["visited"] = static _ => OpenAfter(goldVisits: 12, attackVisits: 7, videos: 23),
        ["highest"] = static _ => OpenAfter(goldVisits: 60, attackVisits: 31, videos: 700),
        ["vip"] = static _ =>
        {
            OpenAfter(goldVisits: 12, attackVisits: 7, videos: 23);
            PopupVipAds.getInstance().Show();
        },
    });

    /// <summary>The next invitation waits its full time from now on.</summary>
    public static void PutOffInvitation() => UserData.SetDate(LastOpened, GameTime.Now);

    static bool CheckAndForceShowFavour()
    {
        // When Elapsed.Since gives null, the comparison is false, so a missing date holds no
        // invitation back. A blessing must be ready in either case.
        if (!FavourUtils.HasUnclaimedFavour().Ready || Elapsed.Since(LastOpened)?.TotalMinutes < GameConfigManager.FAVOUR_SHOW_INTERVAL_IN_MINUTES) return false;
        Open();
        return true;
    }

    /// <summary>Who has just been there needs no invitation.</summary>
    static void Open()
    {
        PutOffInvitation();
        PopupFavour.getInstance().Show();
    }

    /// <summary>
    /// Ready to claim means that it isn't running, hence the grey icon; the coloured one marks a
    /// running blessing.
    /// </summary>
    static string IconOf(FavourType type) => DBHelper.IsReadyClaimFavour(type) ? FavourLook.Of(type).GreyIcon : FavourLook.Of(type).Icon;

    static void OpenAfter(int goldVisits, int attackVisits, int videos)
    {
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        player.ad_watched = videos;
        foreach ((FavourType type, int visits) in new[] { (FavourType.midas, goldVisits), (FavourType.kratos, attackVisits) })
        {
            player.GetFavourData(type).first_time = false;
            // Each count is set in turn, 1, 2 and so on up to visits, so SetFavourAdsCount sees
            // every step and not just the last.
            for (int visit = 1; visit <= visits; visit++) player.SetFavourAdsCount(type, visit);
        }
        // Claimed after the counts are in place, so the claim works on the state set above.
        OfflineLogic.ClaimFavour(FavourType.midas);
        Open();
    }
}
