namespace Velduran;

/// <summary>
/// The ladder of the day, and the big prizes for all videos ever watched. Rows come as copies whose rewards have grown with the
/// best world: what a screen has read is what it pays.
/// </summary>
static class AdRewardsManager
{
    /// <summary>The article of the shop that lets the ladder be climbed again today.</summary>
    public const string RefreshItem = "RefreshAdRewards";

    public static DataAdRewards Progress => DBHelper.GetGameData()!.data!.GetAdRewards();

    public static int BigLevel => Math.Max(1, Progress.current_level_big_reward);

    public static bool CanRefresh => Progress.current_level >= DBHelper.GetConfigInt("ad_rewards_level_show_refresh", 10);

    public static bool IsBigRewardReady => DBHelper.GetList<DBAdRewardsBig>().Exists(IsReady);

    public static bool IsReady(DBAdRewardsBig prize) => prize.reward_id == BigLevel && Progress.ad_watched_today >= prize.goal
        && OfflineLogic.Pays(prize.rewards, $"prize for {prize.goal} videos");

    /// <summary>Midnight waits for the end of a video, which shall pay the step that it was begun for.</summary>
    public static bool CheckNewDay() => !VideoState.Current.IsUnderWay && DBHelper.IsNewDailyAdRewards();

    public static List<DBAdRewards> GetDBAdRewards() => DBHelper.GetDBAdRewards().ConvertAll(static row =>
    {
        DBAdRewards step = row.Clone();
        step.rewards = CalcBonusRewards(row.rewards, row.data.bonus_by_chapter);
        if (step.rewards.TrueForAll(static prize => Usefulness.ForPlayer(prize).type == RewardType.ruby)) step.data = new(); // nobody buys rubies with rubies
        return step;
    });

    public static List<DBAdRewardsBig> GetDBAdRewardsBig() => DBHelper.GetList<DBAdRewardsBig>().ConvertAll(static row =>
    {
        DBAdRewardsBig prize = row.Clone();
        prize.rewards = CalcBonusRewards(row.rewards, row.data.bonus_by_chapter);
        return prize;
    });

    /// <summary>Whole things only. In decimals, since 10 × 1.7 must not come out just below 17.</summary>
    static List<ItemRewardDataConfig> CalcBonusRewards(List<ItemRewardDataConfig> rewards, float bonus) => rewards.ConvertAll(reward =>
    {
        ItemRewardDataConfig grown = reward.Clone();
        decimal factor = 1 + (decimal)Math.Max(0, bonus) * (UserData.GetBestWorld() - 1);
        grown.count = grown.amount = Math.Max(1, (double)Math.Floor((decimal)reward.amount * factor));
        return grown;
    });
}
