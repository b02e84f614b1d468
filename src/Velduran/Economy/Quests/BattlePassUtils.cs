namespace Velduran;

/// <summary>The battle pass: its season, its levels and what the player has claimed.</summary>
static partial class BattlePassUtils
{
    static readonly RowsBy<DBBattlePassReward, int> levelsBySeason = new(row => row.season);
    static readonly RowsBy<DBBattlePassTask, int> tasksBySeason = new(row => row.season);

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>The season of now; between two seasons the last one that the tables know.</summary>
    public static (bool running, int season) GetRunningSeason()
    {
        (bool synced, DateTime now) = MyTimeManager.GetTimeNow();
        if (!synced) return (false, 0);
        List<DBBattlePassSeason> seasons = DBHelper.GetList<DBBattlePassSeason>();
        DBBattlePassSeason? running = seasons.Find(row => row.show > 0 && row.start_date <= now && now < row.end_date);
        return (running != null, (running ?? seasons.LastOrDefault())?.season ?? 0);
    }

    /// <summary>The level that the player's points have reached; with none of them, the first.</summary>
    public static DBBattlePassReward? GetCurrentReward() => LevelsFromCurrent().FirstOrDefault();

    /// <summary>After the last level comes the last level, and before the first threshold the first.</summary>
    public static DBBattlePassReward? GetNextReward() => LevelsFromCurrent() switch
    {
        [] => null,
        [var first, ..] when first.token > Player?.bp_token => first,
        [_, var next, ..] => next,
        [var last] => last,
    };

    public static int GetBPMaxLevel() => Levels.LastOrDefault()?.rewardId ?? 0;

    /// <summary>The points that lift a player by so many levels, as far as there are any.</summary>
    public static int GetTokensOfNextLevels(int count) =>
        LevelsFromCurrent() is [var current, ..] levels ? levels[Math.Min(count, levels.Count - 1)].token - current.token : 0;

    /// <summary>Levels passed since the last call can be claimed from now on.</summary>
    public static int GetCurrentBPLevel()
    {
        int level = GetCurrentReward()?.rewardId ?? 1;
        if (Player is not { } player || player.bp_current_level >= level) return level;
        foreach (PlayerBattlePassRewardData reward in player.bp_rewards.Values)
            if (reward.RewardId <= level) reward.IsComplete = 1;
        return player.bp_current_level = level;
    }

    public static bool IsClaimReward(DBBattlePassReward reward, BPRewardType type) =>
        Player?.bp_rewards.GetValueOrDefault(KeyOf(reward)) is { } claimed
        && (type == BPRewardType.Premium ? claimed.IsPremiumClaimed : claimed.IsNormalClaimed) > 0;

    public static void SetClaimReward(DBBattlePassReward reward, BPRewardType type)
    {
        if (Player is not { } player) return;
        if (!player.bp_rewards.TryGetValue(KeyOf(reward), out PlayerBattlePassRewardData? claimed))
            player.bp_rewards[KeyOf(reward)] = claimed = new() { RewardId = reward.rewardId, IsComplete = 1 };
        if (type == BPRewardType.Premium) claimed.IsPremiumClaimed = 1;
        else claimed.IsNormalClaimed = 1;
    }

    public static bool IsClaimQuest(DBBattlePassTask task) => StateOf(task) is { IsClaimed: > 0 };

    public static void SetClaimQuest(DBBattlePassTask task)
    {
        if (StateOf(task) is { } state) state.IsClaimed = 1;
    }

    /// <summary>Points for every task that asks for this, of those that the player has drawn.</summary>
    public static void RecordAddBattlePassQuest(BattlePassQuestVariable variable, int addPoint)
    {
        if (Player?.IsUnlockedFeature(GameFeature.BattlePass) != true || GetRunningSeason() is not (true, var season)) return;
        foreach (DBBattlePassTask task in tasksBySeason.All(season))
        {
            if (!task.action.Equals(variable.ToString(), StringComparison.OrdinalIgnoreCase) || StateOf(task) is not { } state) continue;
            state.Point += addPoint;
            state.IsComplete = state.Point >= task.goal ? 1 : 0;
        }
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_BATTLE_PASS_QUEST);
    }

    /// <summary>None for a task that the player has not drawn.</summary>
    public static PlayerBattlePassTaskData? StateOf(DBBattlePassTask task) =>
        (IsWeekly(task) ? Player?.bp_weekly_task : Player?.bp_daily_tasks)?.GetValueOrDefault($"BpTask-{task.quest_id}");

    static IReadOnlyList<DBBattlePassReward> Levels => levelsBySeason.All(GetRunningSeason().season);

    static List<DBBattlePassReward> LevelsFromCurrent()
    {
        int points = Player?.bp_token ?? 0;
        IReadOnlyList<DBBattlePassReward> levels = Levels;
        return [.. levels.Skip(Math.Max(0, levels.Count(level => level.token <= points) - 1))];
    }

    static bool IsWeekly(DBBattlePassTask task) => task.type.Equals("weekly", StringComparison.OrdinalIgnoreCase);

    static string KeyOf(DBBattlePassReward reward) => $"BpReward-{reward.rewardId}";
}

enum BPRewardType { Normal, Premium }

enum BPPurchaseType { Normal, Plus }
