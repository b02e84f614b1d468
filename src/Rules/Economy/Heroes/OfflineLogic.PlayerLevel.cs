namespace Velduran;

static partial class OfflineLogic
{
    /// <summary>How far experience carries a player, and what the levels on the way pay. Nothing is granted yet.</summary>
    public static LevelUpData CheckLevelUp(int level, long exp)
    {
        var reached = new LevelUpData { next_level = level, new_exp = exp };
        while (DBHelper.GetPlayerLevel(reached.next_level) is { } row && reached.new_exp >= row.xp)
        {
            OfferData rewards = ItemRewardDataConfig.ConvertListRewardConfigToOfferData(row.rewards);
            reached.new_exp -= row.xp;
            reached.next_level++;
            reached.can_level_up = true;
            reached.gold_reward += (int)rewards.gold;
            reached.ruby_reward += rewards.ruby;
        }
        return reached;
    }
}

sealed class LevelUpData
{
    public bool can_level_up;
    public int next_level;
    public long new_exp;
    public int gold_reward;
    public int ruby_reward;
}
