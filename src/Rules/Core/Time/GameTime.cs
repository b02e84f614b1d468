using System.Diagnostics;

namespace Velduran;

/// <summary>
/// The time by the session's <see cref="TrustedClock"/>. Also numbers the stretches of time since the player's first day;
/// what is rationed per stretch counts under their names.
/// </summary>
static class GameTime
{
    /// <summary>A record that is made outside a session goes by the device.</summary>
    public static DateTime UtcNow => Clock?.Now ?? TimeProvider.System.GetUtcNow().UtcDateTime;

    public static DateTime Now => UtcNow.ToLocalTime();

    /// <summary>The player's date, which is the local one on most days (<see cref="TrustedClock.Today"/>).</summary>
    public static DateTime Today => Clock?.Today() ?? Now.Date;

    static TrustedClock? Clock => GameSession.Running?.Get<TrustedClock>();

    /// <summary>To a local date, also over a night in which the clocks change. It counts to the end of the day before: the first of two midnights begins the date.</summary>
    /// <param name="now">For what goes by the server's clock.</param>
    public static double SecondsTo(DateTime date, DateTime? now = null) =>
        (date.AddTicks(date.Ticks > 0 ? -1 : 0).ToUniversalTime() - (now?.ToUniversalTime() ?? UtcNow)).TotalSeconds;

    /// <summary>When the program started (UTC).</summary>
    public static DateTime start_game_time { get; } = Process.GetCurrentProcess().StartTime.ToUniversalTime();

    public static DateTime GetInitTime() => DBHelper.GetGameData()?.data?.init_time.ToUniversalTime() ?? UtcNow;

    /// <summary>The number of the current stretch of so many minutes; without a length, the seconds so far.</summary>
    public static long GetTimeFrameNowMin(int minuteInterval) => GetTimeFrameNowSec(minuteInterval * 60);

    public static long GetTimeFrameNowSec(int secondInterval) =>
        (long)((UtcNow - GetInitTime()).TotalSeconds / Math.Max(1, secondInterval));

    public static string GetTimeFrameNowString(int minuteInterval) => $"game_time_{GetTimeFrameNowMin(minuteInterval)}";
}
