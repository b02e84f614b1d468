namespace Velduran;

enum BPRewardType { Normal, Premium }

// The levels, and what the player has claimed on their two tracks.
static partial class BattlePassUtils
{
    /// <summary>Of the running season, from the lowest up.</summary>
    public static IReadOnlyList<DBBattlePassReward> Levels => Running is { } season ? DBHelper.GetListBPReward(season.Config.season) : [];

    public static int Tokens => Player?.bp_token ?? 0;

    /// <summary>The level that the player's points have reached; with none of them, the first.</summary>
    public static DBBattlePassReward? GetCurrentReward() => Levels.LastOrDefault(OnEnableReward) ?? Levels.FirstOrDefault();

    /// <summary>After the last level comes the last level, and before the first threshold the first.</summary>
    public static DBBattlePassReward? GetNextReward() => Levels.FirstOrDefault(static level => !OnEnableReward(level)) ?? Levels.LastOrDefault();

    public static int GetBPMaxLevel() => Levels.LastOrDefault()?.rewardId ?? 0;

    /// <summary>Further points raise nothing.</summary>
    public static bool IsAtTop => Levels is [.., var last] && OnEnableReward(last);

    /// <summary>Also marks the levels that were passed since the last call as complete.</summary>
    public static int GetCurrentBPLevel()
    {
        if (GetCurrentReward() is not { rewardId: var level }) return 1;
        if (Player is not { } player || player.bp_current_level >= level) return level;
        foreach (PlayerBattlePassRewardData reward in player.bp_rewards.Values)
            if (reward.RewardId <= level) reward.IsComplete = 1;
        return player.bp_current_level = level;
    }

    /// <summary>The points that lift a player by so many levels, as far as there are any.</summary>
    public static int GetTokensOfNextLevels(int count) =>
        GetCurrentReward() is { } current ? Levels.SkipWhile(level => level != current).Take(count + 1).Last().token - current.token : 0;

    /// <summary>Rubies for the points that are missing to a threshold.</summary>
    public static int GetSkipPrice(int tokenNext) => (int)(DBHelper.GetConfigFloat("bp_pass_pride", 2) * (tokenNext - Tokens));

    public static bool OnEnableReward(DBBattlePassReward reward) => Tokens >= reward.token;

    public static List<ItemRewardDataConfig> BoxOf(DBBattlePassReward reward, BPRewardType type) => type == BPRewardType.Premium ? reward.box_bp : reward.box_normal;

    /// <summary>Reached, bought where that is needed, and not claimed yet.</summary>
    public static bool CanClaim(DBBattlePassReward reward, BPRewardType type) =>
        reward.season == Running?.Config.season && OnEnableReward(reward) && BoxOf(reward, type).Count > 0
        && (type == BPRewardType.Normal || IsPurchasedBP()) && StateOf(reward) != null && !IsClaimReward(reward, type);

    public static bool CanClaimAny(DBBattlePassReward reward) => CanClaim(reward, BPRewardType.Normal) || CanClaim(reward, BPRewardType.Premium);

    public static bool HasUnclaimReward() => Levels.TakeWhile(OnEnableReward).Any(CanClaimAny);

    public static bool IsClaimReward(DBBattlePassReward reward, BPRewardType type) =>
        StateOf(reward) is { } state && (type == BPRewardType.Premium ? state.IsPremiumClaimed : state.IsNormalClaimed) > 0;

    public static void SetClaimReward(DBBattlePassReward reward, BPRewardType type)
    {
        if (StateOf(reward) is not { } state) return;
        if (type == BPRewardType.Premium) state.IsPremiumClaimed = 1;
        else state.IsNormalClaimed = 1;
    }

    /// <summary>Every level has its entry, also one that a server adds during the season.</summary>
    static void CheckAndResetBpReward(DBUserProperty player)
    {
        foreach (DBBattlePassReward level in Levels)
            if (StateOf(level) == null) player.bp_rewards[KeyOf(level)] = new() { RewardId = level.rewardId, IsComplete = OnEnableReward(level) ? 1 : 0 };
    }

    static PlayerBattlePassRewardData? StateOf(DBBattlePassReward reward) => Player?.bp_rewards.GetValueOrDefault(KeyOf(reward));

    static string KeyOf(DBBattlePassReward reward) => $"BpReward-{reward.rewardId}";
}
