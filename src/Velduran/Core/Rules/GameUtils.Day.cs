using System.Globalization;

namespace Velduran;

static partial class GameUtils
{
    const string DayKey = "daily_time";

    /// <summary>The day whose counters are running; long ago before the first.</summary>
    public static DateTime GetDailyTime() =>
        DateTime.TryParse(UserData.GetDataString(DayKey, ""), CultureInfo.InvariantCulture, out DateTime day) ? day : GameTime.Today.AddDays(-5);

    public static void SetDailyTime() => UserData.SetDataString(DayKey, GameTime.Today.ToString(CultureInfo.InvariantCulture));

    /// <summary>True for the first question of a local day: what is counted per day starts anew.</summary>
    public static bool CheckNewDay()
    {
        if (GetDailyTime().Date == GameTime.Today || DBHelper.GetGameData() is not { data: { } player } record) return false;

        SetDailyTime();
        player.ResetDungeonAdsTime();
        player.ResetSummonAds();
        player.ResetDailyArena();
        DBHelper.SaveGameData(record, false);
        return true;
    }

    public static double GetTimeRemainToNextDay() => (GameTime.Today.AddDays(1) - GameTime.Now).TotalSeconds;
}
