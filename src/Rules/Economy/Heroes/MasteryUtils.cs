namespace Velduran;

/// <summary>The rules of the two mastery trees.</summary>
static class MasteryUtils
{
    public const string Common = "common", Promotion = "promotion";

    public static int ResetPrice => DBHelper.GetConfigInt("mastery_reset_price", 100);

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;

    /// <summary>As the rows and the player's points name it.</summary>
    public static string Text(this MasteryType type) => type == MasteryType.Promotion ? Promotion : Common;

    public static IReadOnlyList<DBMastery> NodesOf(MasteryType type) => DBHelper.GetListDBMasteryByType(type.Text());

    public static int PointsOf(MasteryType type) => Player?.GetMasteryPoint(type.Text()) ?? 0;

    /// <summary>What a reset gives back.</summary>
    public static int SpentOn(MasteryType type) => NodesOf(type).Sum(node => LevelOf(node) * node.cost);

    public static bool IsFull(DBMastery node) => LevelOf(node) >= node.max_level;

    /// <summary>The nodes that must be full before this one opens.</summary>
    public static IEnumerable<DBMastery> NeedsOf(DBMastery node) =>
        node.condition.require.Select(number => DBHelper.GetDBMasteryById(number, node.type)).OfType<DBMastery>();

    public static bool IsMasteryUnlock(DBMastery node) => NeedsOf(node).All(IsFull);

    /// <summary>The bonus as a share: 0.05 is 5 %.</summary>
    public static float GetMasteryValue(DBMastery node, int level) => level < 1 ? 0 : (float)MyUtils.ParseFunc(node.value_fn, "level").Evaluate(level);

    public static MasteryLevelUpStatus GetLevelUpStatus(DBMastery node)
    {
        int level = Math.Min(node.max_level, LevelOf(node)), points = Player?.GetMasteryPoint(node.type) ?? 0;
        int refusal = !IsMasteryUnlock(node) ? ErrorCode.MASTERY_LOCKED
            : IsFull(node) ? ErrorCode.MASTERY_LEVEL_MAX
            : points >= node.cost ? 0
            : node.type == Promotion ? ErrorCode.MASTERY_NOT_ENOUGH_PROMOTION_POINT : ErrorCode.MASTERY_NOT_ENOUGH_COMMON_POINT;
        return new(level, points, GetMasteryValue(node, level), GetMasteryValue(node, level + 1), refusal);
    }

    public static bool IsMasteryUpgradeAble(MasteryType type) => PointsOf(type) > 0 && NodesOf(type).Any(static node => GetLevelUpStatus(node).can_levelup);

    /// <summary>Where points go next: a node that can be had at once, or else the first that is open and not full.</summary>
    public static DBMastery? NextOf(MasteryType type)
    {
        IReadOnlyList<DBMastery> nodes = NodesOf(type);
        return nodes.FirstOrDefault(static node => GetLevelUpStatus(node).can_levelup)
            ?? nodes.FirstOrDefault(static node => IsMasteryUnlock(node) && !IsFull(node))
            ?? nodes.FirstOrDefault();
    }

    /// <summary>Every node counts with its level.</summary>
    public static void ApplyMasteryStat(HeroMainStatModel stats)
    {
        foreach ((string id, int level) in Player?.mastery_level ?? [])
        {
            if (level < 1 || DBHelper.GetDBMasteryByNamecode(id) is not { } node || Word.Of<HeroMainStat>(node.boost) is not { } stat) continue;
            StatSource tree = node.type == Promotion ? stats.mastery_promotion : stats.mastery_common;
            tree.Add(stat, MyUtils.ParseFunc(node.value_fn, "level").Evaluate(level));
        }
    }

    static int LevelOf(DBMastery node) => Player?.GetMasteryLevel(node.mastery_id) ?? 0;
}

/// <summary>Heroes earn common points up to level 100, and those of promotion above it.</summary>
enum MasteryType { Common, Promotion }

/// <summary>A node as the player has it, and why it cannot rise.</summary>
readonly record struct MasteryLevelUpStatus(int current_level, int current_point, float current_value, float next_value, int error_code)
{
    public bool is_unlocked => error_code != ErrorCode.MASTERY_LOCKED;

    public bool can_levelup => error_code == 0;
}
