using static Velduran.GameConfigManager;

namespace Velduran;

enum ArenaRankStatus { None, Promote, Demote }

/// <summary>What a place in a league of the arena means when the season ends.</summary>
static class ArenaLeague
{
    const int Tiers = 3;

    public const RankLevelType Lowest = RankLevelType.bronze_1, Highest = RankLevelType.gold_1;

    /// <summary>The next league up or down, never beyond the ends; none when there is no way further.</summary>
    public static RankLevelType? Beside(RankLevelType level, int step) =>
        (step < 0 ? level <= Lowest : level >= Highest) ? null : (RankLevelType)Math.Clamp((int)level + step * Tiers, (int)Lowest, (int)Highest);

    /// <summary>In a league too small for both zones nobody falls, and who has not fought stays where he is.</summary>
    public static ArenaRankStatus StatusOf(RankingInfo player, int players, RankLevelType level)
    {
        int rank = player.getRank();
        int rising = Math.Max((int)(ARENA_PROMOTE_PLAYER_RANK_PERCENT * players), ARENA_MIN_PLAYERS_PROMOTE);
        int firstFalling = players - Math.Max((int)(ARENA_DEMOTE_PLAYER_RANK_PERCENT * players), ARENA_MIN_PLAYERS_DEMOTE);
        if (rank < 1 || player.total_point <= 0) return ArenaRankStatus.None;
        if (rank <= rising && rising <= players && level != Highest) return ArenaRankStatus.Promote;
        return rank >= firstFalling && rising <= firstFalling && level != Lowest ? ArenaRankStatus.Demote : ArenaRankStatus.None;
    }

    public static List<DBArenaReward> RewardsOf(RankLevelType level) => DBHelper.GetListDBArenaReward().FindAll(row => row.rank_type == level.ToString());

    public static DBArenaReward? RewardOf(RankLevelType level, int rank) => RewardsOf(level).Find(row => row.from <= rank && rank <= row.to);
}
