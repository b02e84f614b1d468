using System.Diagnostics;

namespace Velduran;

/// <summary>Numbers the stretches of time since the player's first day; what is rationed per stretch counts under their names.</summary>
static class GameTime
{
    /// <summary>When the program started (UTC).</summary>
    public static DateTime start_game_time { get; } = Process.GetCurrentProcess().StartTime.ToUniversalTime();

    public static DateTime GetInitTime() => DBHelper.GetGameData()?.data?.init_time.ToUniversalTime() ?? DateTime.UtcNow;

    /// <summary>The number of the current stretch of so many minutes; without a length, the seconds so far.</summary>
    public static long GetTimeFrameNowMin(int minuteInterval) => GetTimeFrameNowSec(minuteInterval * 60);

    public static long GetTimeFrameNowSec(int secondInterval) =>
        (long)((DateTime.UtcNow - GetInitTime()).TotalSeconds / Math.Max(1, secondInterval));

    public static string GetTimeFrameNowString(int minuteInterval) => $"game_time_{GetTimeFrameNowMin(minuteInterval)}";
}
