namespace Velduran;

/// <summary>Tells the server once a minute how much gold this season has brought, from the first home screen on.</summary>
sealed class RankingManager
{
    const float SecondsBetweenReports = 60;

    public static readonly HomeFeature Start = new(GameFeature.None) { OnStart = static () => getInstance().UpdateSeasonRank() };

    bool isUpdating;

    public static RankingManager getInstance() => GameSession.Current.Get<RankingManager>();

    public void UpdateSeasonRank()
    {
        if (isUpdating) return;
        isUpdating = true;
        KeepReporting().Forget();
    }

    /// <summary>A guest whom the server does not know yet waits for the next round.</summary>
    static async Task KeepReporting()
    {
        while (true)
        {
            if (APIHelper.IsLoggedIn() && await RankingUtils.CheckAndResetSeason() && ApplicationManager.getInstance().HasFocus)
                await RankingUtils.UpdatePlayerSeasonRank();
            await CallFuncDelay.RealSeconds(SecondsBetweenReports);
        }
    }
}
