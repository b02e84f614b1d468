namespace Velduran;

/// <summary>What calls the boxes that fly by, and what they pay once their video was watched.</summary>
static partial class OfflineLogic
{
    /// <summary>Whoever runs out of rubies soon meets a flying box with some.</summary>
    public static void OfferRubyBox()
    {
        Player.flying_box_show_ruby_next = 1;
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_SHORT_OF_RUBY);
    }

    /// <summary>Whoever runs out of gold while training soon meets a flying box with many times the price.</summary>
    public static void OfferGoldBox(double price)
    {
        Player.flying_box_gold_multiplier = float.Lerp(
            GameConfigManager.CF_FLYING_BOX_GOLD_MIN_MULTIPLIER, GameConfigManager.CF_FLYING_BOX_GOLD_MAX_MULTIPLIER, Dice.Fraction());
        Player.flying_box_gold_reward = Math.Max(Player.flying_box_gold_reward, price);
        Player.flying_box_show_gold_next = 1;
    }

    public static BaseRewardResponse GetFlyingBoxRubyReward()
    {
        CountFlyingBox(FlyingBoxType.Ruby);
        return Pay(new() { ruby = FlyingBoxUtils.RubyAmount }, "flying_box_Ruby");
    }

    /// <param name="gold">What the box has shown.</param>
    public static BaseRewardResponse GetFlyingBoxGoldReward(double gold)
    {
        if (gold <= 0) return Refuse<BaseRewardResponse>(ErrorCode.FLYING_BOX_EMPTY);
        CountFlyingBox(FlyingBoxType.Gold);
        return Pay(new() { gold = gold }, "flying_box_Gold");
    }

    /// <summary>Skills are ready sooner for a while.</summary>
    public static BaseRewardResponse GetFlyingBoxCooldownReward()
    {
        Player.flying_box_buff_time_remain += TimeSpan.FromMinutes(FlyingBoxUtils.MinutesOfCooldown);
        CountFlyingBox(FlyingBoxType.Cooldown);
        FlyingBoxUtils.ApplyCooldownBuff();
        QZGameLog.LogEvent("flying_box_Cooldown");
        return Done<BaseRewardResponse>();
    }

    static void CountFlyingBox(FlyingBoxType type) =>
        Player.flying_box_daily_count[type.ToString()] = FlyingBoxUtils.TakenToday(type) + 1;
}
