namespace Velduran;

/// <summary>Double speed that was earned with a video or bought.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimWatchAdDoubleSpeed() => AddDoubleSpeed(DBHelper.GetConfigInt("cf_double_speed_watch_ad_minutes", 20));

    public static BaseRewardResponse ClaimLimitedDoubleSpeed() => AddDoubleSpeed(DBHelper.GetConfigInt("cf_double_speed_purchase_minutes", 180));

    public static BaseRewardResponse ClaimUnLimitedDoubleSpeed()
    {
        Player.unlimited_x2_speed = true;
        Keep();
        return new() { success = 1 };
    }

    static BaseRewardResponse AddDoubleSpeed(int minutes)
    {
        Player.remain_x2_speed += TimeSpan.FromMinutes(minutes);
        Player.last_x2_speed_active = DateTime.Now;
        Keep();
        return new() { success = 1 };
    }
}
