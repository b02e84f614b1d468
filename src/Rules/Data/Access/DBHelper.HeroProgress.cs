/*
 * Supplies the numbers by which heroes grow. Config rows are found by level, type or code, while
 * level caps and evolution costs are worked out from constants or config texts. A missing row is
 * answered case by case: with a price that cannot be paid, a plain default number, or null where
 * the caller gets the row itself. Shards are the one thing kept in the player's record here, and
 * SetHeroShard writes them.
 */
namespace Velduran;

/// <summary>How heroes and their stats rise: levels, promotions, shards, stats for gold, mastery and talents.</summary>
static partial class DBHelper
{
    /// <summary>
    /// The cap on a hero's level is 100 without promotion and grows by 20 with each one.
    /// </summary>
    const int LevelsWithoutPromotion = 100, LevelsPerPromotion = 20;

    static readonly RowsBy<DBHeroUpgrade, int> heroUpgradesByLevel = new(row => row.level);
    /// <summary>
    /// The key is the level at which a promotion begins, so a level between two such beginnings
    /// finds no row.
    /// </summary>
    static readonly RowsBy<DBHeroPromotion, int> promotionsByLevel = new(row => row.min_level);
    static readonly RowsBy<DBLevelInGame, int> runLevels = new(row => row.level);
    static readonly RowsBy<DBMastery, string> masteriesById = new(row => row.mastery_id), masteriesByType = new(row => row.type);
    /// <summary>
    /// Type and group form the key together, so group 1 of one type stays apart from group 1 of
    /// another.
    /// </summary>
    static readonly RowsBy<DBMastery, (string, int)> masteriesByGroup = new(row => (row.type, row.condition.group));
    static readonly RowsBy<DBCollectionBook, string> booksByCode = new(row => row.namecode);

    public static List<DBHeroUpgrade> GetListDBHeroUpgrade() => GetList<DBHeroUpgrade>();
    public static DBHeroUpgrade? GetHeroUpgradeAt(int level) => heroUpgradesByLevel.First(level);

    /// <summary>The experience for every level.</summary>
    public static Dictionary<int, int> GetHeroLevelUpConfig() =>
        GetListDBHeroUpgrade().DistinctBy(row => row.level).ToDictionary(row => row.level, row => row.exp);

    /// <summary>
    /// Goes through the heroes the player lacks as well as the owned ones, so CheckLevelUpStatus
    /// has to cope with both. It stops at the first that can rise.
    /// </summary>
    public static bool CanUpgradeAnyHero() => GetAllPlayersHeroModels().Exists(hero => OfflineLogic.CheckLevelUpStatus(hero).can_upgrade);

    /// <summary>The experience to reach a level; no experience reaches a level without a row.</summary>
    public static int GetHeroUpgradeExpAt(int level) => GetHeroUpgradeAt(level)?.exp ?? int.MaxValue;

    /// <summary>
    /// Promotion 0 gives 100, and promotion 3 gives 100 + 20 * 3 = 160.
    /// </summary>
    public static int GetHeroMaxLevel(HeroModel hero) => LevelsWithoutPromotion + LevelsPerPromotion * hero.m_Promotion;

    /// <summary>The promotion that a hero of this level can have, if any.</summary>
    public static DBHeroPromotion? GetHeroPromotionAt(int level) => promotionsByLevel.First(level);

    /// <summary>The promotions that a hero of this level has outgrown.</summary>
    public static List<DBHeroPromotion> GetHeroPromoWithinLevel(int level) => GetList<DBHeroPromotion>().FindAll(row => row.max_level < level);

    public static List<DBLevelInGame> GetAllLevelEXP() => GetList<DBLevelInGame>();

    /// <summary>The experience for a level within a run.</summary>
    public static float GetEXPIngameOfLevel(int level) => runLevels.First(level)?.exp ?? 100;

    /// <summary>The shards that call a hero.</summary>
    public static int GetHeroShardUnlock() => GetConfigInt("unlock_hero_shard_require", 80);

    /// <summary>The shards from one of a hero's four evolutions, counted from 1, to the next.</summary>
    public static int GetEvolveHeroShardRequire(int cur_evolve)
    {
        // With the default text, evolution 1 costs 10 shards and evolution 4 costs 40.
        int[] steps = GetConfigNumbers<int>("evolve_hero_shard_require", "10|20|30|40");
        // The second bound guards against a config with fewer than four numbers: with "10|20",
        // evolution 3 gives 100 instead of reading past the end. Values below 1 or above 4 give
        // 100 too.
        return cur_evolve is >= 1 and <= 4 && cur_evolve <= steps.Length ? steps[cur_evolve - 1] : 100;
    }

    /// <summary>
    /// Gives 0 both for a hero without an entry and when no game data is there.
    /// </summary>
    public static int GetHeroShard(string name_code) => GetGameData()?.data?.hero_shards.GetValueOrDefault(name_code) ?? 0;

    /// <summary>
    /// Replaces the count and does not add to it, so to add shards, read GetHeroShard first.
    /// Without game data the call does nothing and gives no sign of it.
    /// </summary>
    public static void SetHeroShard(string name_code, int num)
    {
        if (GetGameData()?.data is { } data) data.hero_shards[name_code] = num;
    }

    /// <summary>
    /// A stat for which MainUpgrade has no entry is worth 0 at any level.
    /// </summary>
    public static double GetMainUpgradeValueByLevel(HeroMainStat stat, int level) => MainUpgrade.Of(stat)?.ValueAt(level) ?? 0;
    /// <summary>
    /// Here the fallback is the level itself, so level 7 of a stat without an entry costs 7.
    /// </summary>
    public static double GetMainUpgradePriceByLevel(HeroMainStat stat, int level) => MainUpgrade.Of(stat)?.PriceAt(level) ?? level;
    public static int GetMainUpgradeMaxLevel(HeroMainStat stat) => MainUpgrade.Of(stat)?.MaxLevel ?? 100;

    public static List<DBMastery> GetListDBMastery() => GetList<DBMastery>();
    public static DBMastery? GetDBMasteryByNamecode(string namecode) => masteriesById.First(namecode);
    /// <summary>
    /// Puts the type before the id: id 3 of type T is looked up as "T_3", so mastery_id has to keep
    /// that form.
    /// </summary>
    public static DBMastery? GetDBMasteryById(int id, string mastery_type) => GetDBMasteryByNamecode($"{mastery_type}_{id}");
    public static IReadOnlyList<DBMastery> GetListDBMasteryByType(string mastery_type) => masteriesByType.All(mastery_type);
    public static IReadOnlyList<DBMastery> GetListDBMasteryByGroup(string mastery_type, int group) =>
        masteriesByGroup.All((mastery_type, group));

    public static List<DBUpgrade> GetListUpgrades() => GetList<DBUpgrade>();

    /// <summary>Every talent once.</summary>
    public static List<DBUpgrade> GetUniqueUpgrades() => GetListUpgrades().FindAll(row => row.level == 1);

    /// <summary>
    /// One row per talent and level; the id is the talent's name, an underscore and the level.
    /// </summary>
    public static DBUpgrade? GetUpgradeAt(string upgrade_name, int level) => GetItemById<DBUpgrade>($"{upgrade_name}_{level}");
    public static List<DBPlayerUpgrade> GetListPlayerUpgrades() => GetList<DBPlayerUpgrade>();
    /// <summary>
    /// Null when the player has no row for the talent. The name code given is compared with the
    /// row's upgrade_name.
    /// </summary>
    public static DBPlayerUpgrade? GetPlayerUpgrade(string name_code) => GetListPlayerUpgrades().Find(row => row.upgrade_name == name_code);

    /// <summary>What the n-th talent costs.</summary>
    public static DBUpgradePrice? GetUpgradePrice(int number) => GetItemById<DBUpgradePrice>(number.ToString());

    public static List<DBCollectionBook> GetListDBCollectionBook() => GetList<DBCollectionBook>();
    public static DBCollectionBook? GetDBCollectionBookByNamecode(string namecode) => booksByCode.First(namecode);
}
