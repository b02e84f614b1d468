using System.Diagnostics;

namespace Velduran;

/// <summary>The menu's way to the rankings, which opens only when the server has any.</summary>
static class RankingHome
{
    const int Retries = 3;

    public static readonly HomeFeature Tile = new(HomePlace.Ranking) { Open = static () => OnClickOpenRankingLeaderboard().Forget() };

    public static readonly Sample Sample = Sample.OverHome("ranking", MakePlayer, new()
    {
        ["power"] = _ => OpenSample(tab: 0).Forget(),
        ["gold"] = _ => OpenSample(tab: 1).Forget(),
    });

    static async Task OnClickOpenRankingLeaderboard()
    {
        if (!APIService.getInstance().IsReachable) PopupMessage.ShowNoInternet();
        else if (await PopupLoading.While(MeetServer()) is { } error) ErrorMgr.ShowErrorCode(error);
        else PopupRanking.getInstance().Show();
    }

    /// <summary>Answers with what went wrong, if anything did. A server that has kept the player waiting is not asked again.</summary>
    static async Task<int?> MeetServer()
    {
        if (!APIHelper.IsLoggedIn() && !await TaskCreatePlayer.Run()) return ErrorCode.NO_REPLY;
        var waited = Stopwatch.StartNew();
        for (int retry = 0; await APIHelper.GetTotalGoldRank(nameof(RankLevelType.current)) is { ok: false } failure; retry++)
            if (retry == Retries || waited.Elapsed.TotalSeconds > APIService.getInstance().REQUEST_TIME_OUT / 2.0) return failure.error_code;
        await RankingUtils.UpdateOwnPlaces();
        return null;
    }

    public static void MakePlayer()
    {
        SamplePlayer.At(1, 10, 10, GameFeature.Ranking, GameFeature.BattlePass).data!.current_ranking_season = Season.At(GameTime.UtcNow).Number;
        OfflineLogic.Pay(new OfferData { gold = 1.7e9 }, "sample");
    }

    static async Task OpenSample(int tab)
    {
        await OnClickOpenRankingLeaderboard();
        PopupRanking.Existing?.tabController.ShowTab(tab);
    }
}
