namespace Velduran;

/// <summary>What the boxes that fly by hold, once their video was watched.</summary>
static partial class OfflineLogic
{
    const int MinutesOfFirstGold = 2, MinutesOfCooldown = 15;

    public static BaseRewardResponse GetFlyingBoxRubyReward()
    {
        CountFlyingBox("Ruby");
        return Pay(new() { ruby = DBHelper.GetConfigInt("flying_box_Ruby_reward", 500) }, "flying_box_Ruby");
    }

    /// <summary>The first one pays by the chapter, later ones what the player lacked when they were sent.</summary>
    public static BaseRewardResponse GetFlyingBoxGoldReward()
    {
        double gold = Player.flying_box_gold_first_time == 1
            ? DBHelper.GetPatrolSpeed() * MinutesOfFirstGold
            : Player.flying_box_gold_reward * Player.flying_box_gold_multiplier;
        if (gold <= 0) return Refuse<BaseRewardResponse>(ErrorCode.FLYING_BOX_EMPTY);
        CountFlyingBox("Gold");
        return Pay(new() { gold = gold }, "flying_box_Gold");
    }

    /// <summary>Skills are ready sooner for a while.</summary>
    public static BaseRewardResponse GetFlyingBoxCooldownReward()
    {
        Player.flying_box_buff_time_remain += TimeSpan.FromMinutes(MinutesOfCooldown);
        CountFlyingBox("Cooldown");
        QZGameLog.LogEvent("flying_box_Cooldown");
        Keep();
        return new() { success = 1 };
    }

    static void CountFlyingBox(string type) =>
        Player.flying_box_daily_count[type] = Player.flying_box_daily_count.GetValueOrDefault(type) + 1;
}
