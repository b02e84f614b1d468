/*
 * Finds the config rows of gloves and helmets, prices their upgrades, and turns the player's own
 * rows into models. Config rows are found by code, rarity or level, the player's by uid. Glove
 * costs depend on level and rarity, helmet costs on the level alone. The total spent on a helmet
 * counts rows by their place in the upgrade list, not by their level field, so that list has to
 * stay in order of level.
 */
namespace Velduran;

/// <summary>Gloves and helmets: every one that the player owns is a row of its own.</summary>
static partial class DBHelper
{
    /// <summary>
    /// The key field is namecode for gloves but name_code for helmets, so code copied from one to
    /// the other needs that changed.
    /// </summary>
    static readonly RowsBy<DBGloves, string> glovesByCode = new(row => row.namecode);
    static readonly RowsBy<DBGloves, int> glovesByRarity = new(row => row.rarity);
    static readonly RowsBy<DBGlovesUpgrade, int> glovesUpgrades = new(row => row.level);
    static readonly RowsBy<DBHelmet, string> helmetsByCode = new(row => row.name_code);
    static readonly RowsBy<DBHelmetUpgrade, int> helmetUpgrades = new(row => row.level);
    static readonly RowsBy<DBHelmetBonus, string> helmetBonuses = new(row => row.name_code);

    public static List<DBGloves> GetListDBGloves() => GetList<DBGloves>();
    public static DBGloves? GetDBGlovesByNamecode(string namecode) => glovesByCode.First(namecode);
    public static IReadOnlyList<DBGloves> GetListDBGlovesByRarity(int rarity) => glovesByRarity.All(rarity);
    public static List<DBPlayerGloves> GetListDBPlayerGloves() => GetList<DBPlayerGloves>();
    public static DBPlayerGloves? GetDBPlayerGlovesByUid(string uid) => GetItemById<DBPlayerGloves>(uid);

    /// <summary>
    /// Makes a new model at each call and leaves all filling to SetGlove. The row must not be null,
    /// so check the result of a lookup by uid first.
    /// </summary>
    public static GlovesModel GetGlovesModelFromPlayerGloves(DBPlayerGloves playerGloves)
    {
        var model = new GlovesModel();
        model.SetGlove(playerGloves);
        return model;
    }

    public static DBGlovesUpgrade? GetDBGlovesUpgradeByLevel(int level) => glovesUpgrades.First(level);
    /// <summary>
    /// Reads the row of the level the gloves have now, not of the one they go to: at level 3 the
    /// price is the enhance_cost of row 3 for the given rarity. Without that row the null goes on
    /// to CostOf, which makes it 1.
    /// </summary>
    public static int GetGlovesUpgradeCost(int cur_level, int rarity) => CostOf(GetDBGlovesUpgradeByLevel(cur_level)?.enhance_cost, rarity);
    /// <summary>
    /// Uses the same row as the upgrade cost but its separate dismantle_cost list, so the two can
    /// be tuned apart. It falls back to 1 in the same way.
    /// </summary>
    public static int GetGlovesDismantleCost(int cur_level, int rarity) => CostOf(GetDBGlovesUpgradeByLevel(cur_level)?.dismantle_cost, rarity);

    public static void DeletePlayerGlovesId(string uid) => DeletePlayerGlovesIds([uid]);
    /// <summary>
    /// The call inside the lambda goes to the method of the same name on the database, not back to
    /// this one.
    /// </summary>
    public static void DeletePlayerGlovesIds(List<string> uids) =>
        Delete<DBPlayerGloves>(uids, (database, gone) => database.DeletePlayerGlovesIds(gone));

    public static List<DBHelmet> GetListDBHelmet() => GetList<DBHelmet>();
    public static DBHelmet? GetDBHelmetByNamecode(string namecode) => helmetsByCode.First(namecode);
    public static List<DBHelmetBonus> GetListDBHelmetBonus() => GetList<DBHelmetBonus>();
    public static DBHelmetBonus? GetDBHelmetBonusByNamecode(string namecode) => helmetBonuses.First(namecode);
    public static List<DBPlayerHelmet> GetListDBPlayerHelmet() => GetList<DBPlayerHelmet>();
    public static DBPlayerHelmet? GetDBPlayerHelmetByUid(string uid) => GetItemById<DBPlayerHelmet>(uid);

    /// <summary>
    /// As with gloves, the model is new at each call and the row must not be null.
    /// </summary>
    public static HelmetModel GetHelmetModelFromPlayerHelmet(DBPlayerHelmet playerHelmet)
    {
        var model = new HelmetModel();
        model.SetHelmet(playerHelmet);
        return model;
    }

    /// <summary>What each level costs, from the first on.</summary>
    public static List<DBHelmetUpgrade> GetListDBHelmetUpgrade() => GetList<DBHelmetUpgrade>();

    public static DBHelmetUpgrade? GetDBHelmetUpgradeByLevel(int level) => helmetUpgrades.First(level);
    /// <summary>
    /// A level without a row costs 1000, whereas the sums over several levels below simply have
    /// nothing to add for it.
    /// </summary>
    public static int GetHelmetUpgradeCost(int cur_level) => GetDBHelmetUpgradeByLevel(cur_level)?.cost ?? 1000;

    /// <summary>What all levels after this one cost, up to and with the highest.</summary>
    public static int GetHelmetUpgradeMaxLevelCost(int cur_level, int max_level) =>
        GetListDBHelmetUpgrade().Where(row => row.level > cur_level && row.level <= max_level).Sum(row => row.cost);

    /// <summary>What went into a helmet to bring it to this level.</summary>
    public static int GetHelmetTotalMaterialEnhance(int helmet_level) => GetListDBHelmetUpgrade().Take(helmet_level).Sum(row => row.cost);

    public static void DeletePlayerHelmetId(string uid) => DeletePlayerHelmetIds([uid]);
    public static void DeletePlayerHelmetIds(List<string> uids) =>
        Delete<DBPlayerHelmet>(uids, (database, gone) => database.DeletePlayerHelmetIds(gone));

    /// <summary>
    /// The pattern fails for null as well as for an empty list, so both cost 1 and Of is only
    /// called on a list with at least one entry.
    /// </summary>
    static int CostOf(List<int>? costs, int rarity) => costs is { Count: > 0 } ? costs.Of((ItemRarity)rarity) : 1;
}
