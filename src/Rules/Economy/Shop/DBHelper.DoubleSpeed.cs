namespace Velduran;

/// <summary>Battles at double speed.</summary>
static partial class DBHelper
{
    const double Noticeable = 0.1;

    public static bool IsX2Speeding() =>
        GetGameData()?.data is { } data && (data.unlimited_x2_speed || data.remain_x2_speed.TotalSeconds > Noticeable);

    public static bool IsBuyUnlimitedX2Speed() => GetGameData()?.data?.unlimited_x2_speed ?? false;

    /// <summary>What is left, as players read it.</summary>
    public static string GetX2SpeedTime() =>
        IsBuyUnlimitedX2Speed() ? Constants.INFINITY_SYNTAX : Readable.Time(GetGameData()?.data?.remain_x2_speed.TotalSeconds ?? 0);

    /// <summary>Free uses, once and for all.</summary>
    public static int GetX2SpeedFreeCount() => GetConfigInt("x2_speed_free", 1);

    /// <summary>Minutes that one use lasts.</summary>
    public static float GetX2SpeedDuration() => GetConfigFloat("x2_speed_duration", 15);
}
