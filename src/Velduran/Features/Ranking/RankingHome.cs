/*
 * Opens the ranking popup from the home screen and from a sample with one entry for each board.
 * Both ways go through OnClickOpenRankingLeaderboard, which shows a message instead when the
 * server cannot be reached.
 */
namespace Velduran;

/// <summary>The menu's way to the rankings.</summary>
static class RankingHome
{
    public static readonly HomeFeature Tile = new(HomePlace.Ranking) { Open = OnClickOpenRankingLeaderboard };

    public static readonly Sample Sample = Sample.OverHome("ranking", MakePlayer, new()
    {
        ["power"] = _ => OpenSample(tab: 0),
        ["gold"] = _ => OpenSample(tab: 1),
    });

    /// <summary>A server that fails is told there.</summary>
    static void OnClickOpenRankingLeaderboard()
    {
        if (APIService.getInstance().IsReachable) PopupRanking.getInstance().Show();
        else PopupMessage.ShowNoInternet();
    }

    public static void MakePlayer()
    {
        SamplePlayer.At(1, 10, 10, GameFeature.Ranking, GameFeature.BattlePass).data!.current_ranking_season = Season.At(GameTime.UtcNow).Number;
        OfflineLogic.Pay(new OfferData { gold = 1.7e9 }, "sample");
    }

    static void OpenSample(int tab)
    {
        OnClickOpenRankingLeaderboard();
        // The call above may have shown the message and no popup, so a missing popup is passed
        // over here.
        PopupRanking.Existing?.tabController.ShowTab(tab);
    }
}
