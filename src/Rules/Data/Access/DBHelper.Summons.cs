namespace Velduran;

/// <summary>Summons and their chances, reward boxes, research.</summary>
static partial class DBHelper
{
    const int OutOfReach = 100_000;

    static readonly RowsBy<DBSummon, int> summonLevels = new(row => row.level);
    static readonly RowsBy<DBGachaBox, string> boxLines = new(row => row.boxId);
    static readonly RowsBy<DBResearch, string> researchByType = new(row => row.type);
    static readonly RowsBy<DBResearch, (string, int)> researchByLevel = new(row => (row.type, row.level));

    public static List<DBSummon> GetListDBSummon() => GetList<DBSummon>();

    /// <summary>Levels beyond the table count as its first or last.</summary>
    public static DBSummon? GetDBSummonByLevel(int level) =>
        GetListDBSummon().Count is > 0 and var levels ? summonLevels.First(Math.Clamp(level, 1, levels)) : null;

    public static Dictionary<ItemRarity, float> GetSummonRate(int level) => GetDBSummonByLevel(level) is not { } row ? [] : new()
    {
        [ItemRarity.Common] = row.common,
        [ItemRarity.UnCommon] = row.uncommon,
        [ItemRarity.Rare] = row.rare,
        [ItemRarity.Epic] = row.epic,
        [ItemRarity.Legendary] = row.legendary,
        [ItemRarity.Mythic] = row.mythic,
        [ItemRarity.Exotic] = row.exotic,
    };

    /// <summary>The points that lead to a level.</summary>
    public static int GetSummonUpgradeRequire(int level) => GetDBSummonByLevel(level)?.upgrade_require ?? OutOfReach;
    public static int GetHelmetSummonUpgradeRequire(int level) => GetDBSummonByLevel(level)?.helmet_upgrade_require ?? OutOfReach;

    /// <summary>Summons for a video today.</summary>
    public static int GetSummonAdsTime(string summonType) => GetGameData()?.data?.GetSummonAdsTime(summonType) ?? 0;
    public static void SetSummonAdsTime(string summonType, int time) => GetGameData()?.data?.SetSummonAdsTime(summonType, time);

    /// <summary>Summons for money.</summary>
    public static int GetSummonIAPTime(string summonType) => GetGameData()?.data?.GetSummonIAPTime(summonType) ?? 0;
    public static void SetSummonIAPTime(string summonType, int time) => GetGameData()?.data?.SetSummonIAPTime(summonType, time);

    /// <summary>The items of the next summon for a video: one more each time, up to a limit.</summary>
    public static int GetSummonAdsItemCount(SummonType summonType) => Math.Min(GameConfigManager.CF_SUMMON_AD_MAX,
        GameConfigManager.CF_SUMMON_AD_MIN + (GetGameData()?.data?.GetSummonTotalAdsTime(summonType.ToString()) ?? 0));

    /// <summary>What a reward box can hold.</summary>
    public static IReadOnlyList<DBGachaBox> GetListGachaBox(string gachaBoxId) => boxLines.All(gachaBoxId);

    public static List<DBResearch> GetListDBResearch() => GetList<DBResearch>();
    public static IReadOnlyList<DBResearch> GetListDBResearchByType(string type) => researchByType.All(type);
    public static DBResearch? GetDBResearchByTypeAndLevel(string type, int level) => researchByLevel.First((type, level));

    /// <summary>How often a stamina pack was bought in a span of time; a new, empty row when never.</summary>
    public static DBPlayerStamina GetPlayerStamina(int staminaId, string time_frame) =>
        GetItemById<DBPlayerStamina>($"{staminaId}_{time_frame}")
        ?? new() { uid = Guid.NewGuid().ToString(), playerUid = GetPlayerId(), staminaId = staminaId, time_frame = time_frame };
}
