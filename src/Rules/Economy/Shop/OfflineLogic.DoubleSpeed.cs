namespace Velduran;

/// <summary>Double speed that is free, earned with a video or bought, and how it runs out.</summary>
static partial class OfflineLogic
{
    /// <summary>It is counted down once in this time.</summary>
    public static readonly TimeSpan DoubleSpeedBeat = TimeSpan.FromSeconds(1);

    public static BaseRewardResponse UseDoubleSpeed()
    {
        Player.x2_speed_used_time++;
        return AddDoubleSpeed(TimeSpan.FromSeconds((int)(DBHelper.GetX2SpeedDuration() * 60)));
    }

    public static BaseRewardResponse ClaimWatchAdDoubleSpeed() => AddDoubleSpeed(TimeSpan.FromMinutes(GameConfigManager.CF_DOUBLE_SPEED_WATCH_AD_MINUTES));

    public static BaseRewardResponse ClaimLimitedDoubleSpeed() => AddDoubleSpeed(TimeSpan.FromMinutes(GameConfigManager.CF_DOUBLE_SPEED_PURCHASE_MINUTES));

    public static BaseRewardResponse ClaimUnLimitedDoubleSpeed()
    {
        Player.unlimited_x2_speed = true;
        return Done<BaseRewardResponse>();
    }

    /// <summary>A clock that was set back gives no time.</summary>
    public static void CountDownDoubleSpeed(DBUserProperty player, DateTime now, bool alsoWhileClosed)
    {
        TimeSpan passed = now.ToUniversalTime() - player.last_x2_speed_active.ToUniversalTime();
        if (!alsoWhileClosed && passed > DoubleSpeedBeat) passed = DoubleSpeedBeat;
        player.last_x2_speed_active = now;
        if (passed <= TimeSpan.Zero) return;
        player.remain_x2_speed = passed < player.remain_x2_speed ? player.remain_x2_speed - passed : TimeSpan.Zero;
    }

    static BaseRewardResponse AddDoubleSpeed(TimeSpan time)
    {
        Player.remain_x2_speed += time;
        Player.last_x2_speed_active = GameTime.Now;
        return Done<BaseRewardResponse>();
    }
}
