/*
 * Credits double speed to the player's record: two claims add configured minutes through one
 * shared step, the third sets a flag in place of time.
 */
namespace Velduran;

/// <summary>Double speed that was earned with a video or bought.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimWatchAdDoubleSpeed() => AddDoubleSpeed(GameConfigManager.CF_DOUBLE_SPEED_WATCH_AD_MINUTES);

    public static BaseRewardResponse ClaimLimitedDoubleSpeed() => AddDoubleSpeed(GameConfigManager.CF_DOUBLE_SPEED_PURCHASE_MINUTES);

    public static BaseRewardResponse ClaimUnLimitedDoubleSpeed()
    {
        Player.unlimited_x2_speed = true;
        return Done<BaseRewardResponse>();
    }

    static BaseRewardResponse AddDoubleSpeed(int minutes)
    {
        // Minutes add up, so a claim made while time is left extends it.
        Player.remain_x2_speed += TimeSpan.FromMinutes(minutes);
        Player.last_x2_speed_active = GameTime.Now;
        return Done<BaseRewardResponse>();
    }
}
