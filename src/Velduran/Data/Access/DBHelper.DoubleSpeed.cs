namespace Velduran;

/// <summary>Battles at double speed.</summary>
static partial class DBHelper
{
    const double Noticeable = 0.1;

    public static bool IsX2Speeding() =>
        GetGameData()?.data is { } data && (data.unlimited_x2_speed || data.remain_x2_speed.TotalSeconds > Noticeable);

    public static bool IsBuyUnlimitedX2Speed() => GetGameData()?.data?.unlimited_x2_speed ?? false;

    /// <summary>What is left, as "01:05:09".</summary>
    public static string GetX2SpeedTime()
    {
        if (IsBuyUnlimitedX2Speed()) return "Unlimited";
        TimeSpan left = GetGameData()?.data?.remain_x2_speed ?? TimeSpan.Zero;
        return $"{(int)left.TotalHours:00}:{left.Minutes:00}:{left.Seconds:00}";
    }

    /// <summary>Free uses a day.</summary>
    public static int GetX2SpeedFreeCount() => GetConfigInt("x2_speed_free", 1);

    /// <summary>Minutes that one use lasts.</summary>
    public static float GetX2SpeedDuration() => GetConfigFloat("x2_speed_duration", 15);
}
