/*
 * Starts a gold rush, or a boss raid if that did not start, and either only while PriceOf gives 0
 * for it.
 */
namespace Velduran.Balance;

/// <summary>Every play that costs nothing.</summary>
sealed class DailyEvents() : RunHabit(HomePlace.DailyEvent)
{
    protected override double LongestRun => 120;

    protected override bool Prepare(Visit visit) => Start(GameMode.GoldRush, SceneHome.DoStartGoldRush) || Start(GameMode.BossRaid, SceneHome.DoStartBossRaid);

    static bool Start(GameMode mode, Func<bool> prepareRun) => DailyEventUtils.PriceOf(mode) == 0 && OfflineLogic.StartDailyEvent(mode, prepareRun).success > 0;
}
