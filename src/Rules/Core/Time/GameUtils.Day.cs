namespace Velduran;

static partial class GameUtils
{
    static readonly DayStamp dailyTime = new("daily_time");

    /// <summary>The day whose counters are running; long ago before the first.</summary>
    public static DateTime GetDailyTime() => dailyTime.Day;

    /// <summary>True for the first question of a local day: what is counted per day starts anew.</summary>
    public static bool CheckNewDay()
    {
        DBHelper.CheckAlchemyNewTime(); // it goes by the server's clock, whose midnight may be another
        if (DBHelper.GetGameData() is not { data: { } player } record || !dailyTime.Renew()) return false;

        player.ResetDungeonAdsTime();
        player.ResetSummonAds();
        player.ResetDailyArena();
        DBHelper.SaveGameData(record, false);
        return true;
    }

    public static double GetTimeRemainToNextDay() => GameTime.SecondsTo(GameTime.Today.AddDays(1));
}
