/*
 * Reads gear from two separate stores. The collection has one config row per kind, and its level,
 * shards and worn state come from the player's record through Gear; the single items are
 * DBPlayerEquipmentItem rows found by uid. Models are built on request: a collection model gets
 * its numbers from Gear and then works out its stats, while an item model takes level and rarity
 * straight from its own row. The collection is only read here, and the one change made to player
 * data is the deletion of single items.
 */
namespace Velduran;

/// <summary>
/// Gear. The collection has one entry for each kind, with level and shards in the player's record; apart from it, the
/// player's single items are rows of their own.
/// </summary>
static partial class DBHelper
{
    static readonly RowsBy<DBEquipment, string> gearByType = new(row => row.type);
    /// <summary>
    /// The rows of all levels of a type share this key, so a lookup here serves only for what does
    /// not depend on the level.
    /// </summary>
    static readonly RowsBy<DBEquipmentStat, string> gearStats = new(row => row.type);

    /// <summary>
    /// Built anew at each use from the player's record, so a caller sees the record as it is now.
    /// Without game data it is the default PlayerCollection, and the members below call it
    /// unchecked, so that value has to be able to answer them.
    /// </summary>
    static PlayerCollection Gear => GetGameData()?.data is { } data
        ? new(data.list_owned_equipment, data.shard_equipment, data.equipped_equipemnt.Values, GetEquipmentMaxLevelConfig())
        : default;

    public static List<DBEquipment> GetListEquipment() => GetList<DBEquipment>();
    public static DBEquipment? GetDBEquipmentByNameCode(string name_code) => GetItemById<DBEquipment>(name_code);
    public static List<DBWeaponConfig> GetWeaponConfigs() => GetList<DBWeaponConfig>();

    /// <summary>From the weakest to the strongest.</summary>
    public static IReadOnlyList<DBEquipment> GetEquipmentByType(string type) => gearByType.All(type);

    /// <summary>
    /// The id joins type and level: "weapon" at level 3 is looked up as "weapon_3". Null when there
    /// is no such row.
    /// </summary>
    public static DBEquipmentStat? GetEquipmentStatBy(string type, int level) => GetItemById<DBEquipmentStat>($"{type}_{level}");
    /// <summary>
    /// Takes the values of the first row of the type, whatever its level; null when the type has no
    /// rows.
    /// </summary>
    public static EquipmentStatData? GetEquipmentStatData(string equipment_type) => gearStats.First(equipment_type)?.values;

    /// <summary>The formula for the stat of an item; empty when its kind has none.</summary>
    public static string GetEquipmentCalcStat(EquipmentType equipment_type, ItemRarity rarity) =>
        GetEquipmentStatData(equipment_type.ToString())?.GetDataByRarity((int)rarity) ?? "";

    public static List<DBEquipmentUpgrade> GetListEquipmentUpgrades() => GetList<DBEquipmentUpgrade>();

    /// <summary>
    /// Level 5 is looked up as "equipment_5". A level without a row gets a default made for it, so
    /// callers need no null check.
    /// </summary>
    public static DBEquipmentUpgrade GetEquipmentUpgradeByLevel(int level) =>
        GetItemById<DBEquipmentUpgrade>($"equipment_{level}") ?? DBEquipmentUpgrade.GetDefault(level);

    public static int GetEquipmentLevel(string namecode) => Gear.LevelOf(namecode);
    public static int GetEquipmentShard(string namecode) => Gear.ShardsOf(namecode);
    public static int GetEquipmentMaxLevelConfig() => GameConfigManager.CF_EQUIPMENT_MAX_LEVEL;
    public static bool IsEquipmentUnlock(string namecode) => Gear.Owns(namecode);
    public static bool IsEquipmentEquiped(string namecode) => Gear.Wears(namecode);

    /// <summary>
    /// The name of the enum value is the type text in the rows, so renaming a value would leave its
    /// gear unfound and the list of codes empty.
    /// </summary>
    public static bool CanEnhanceAllEquipment(EquipmentType type) =>
        Gear.CanEnhanceAny([.. GetEquipmentByType(type.ToString()).Select(row => row.name_code)]);

    /// <summary>Shards from a level to the next; 0 at the highest.</summary>
    public static int GetEquipmentShardRequire(int level) => Gear.ShardsForNext(level);

    public static EquipmentModel? GetEquipmentModelByNamecode(string namecode) =>
        GetEquipmentModelByNamecode(GetDBEquipmentByNameCode(namecode));

    /// <summary>
    /// Null in, null out, which lets the overload above pass on the result of a failed lookup.
    /// </summary>
    public static EquipmentModel? GetEquipmentModelByNamecode(DBEquipment? row)
    {
        if (row == null) return null;
        // The equipped formula depends on the rank: rank 2 reads the config key
        // "gear_equipped_effect_2", with an empty text as fallback. The owned formula is the same
        // for all gear.
        var model = new EquipmentModel
        {
            m_NameCode = row.name_code,
            m_Type = TypeOf(row),
            m_Rarity = (ItemRarity)row.rarity,
            m_Rank = row.rank,
            owned_effect_formula = GameConfigManager.CF_GEAR_OWNED_EFFECT,
            equipped_effect_formula = GetConfigString($"gear_equipped_effect_{row.rank}", ""),
        };
        Gear.Fill(model, row.name_code);
        // Has to stay last: before this point the model lacks the formulas or what Gear fills in.
        model.CalcStat();
        return model;
    }

    public static DBPlayerEquipmentItem? GetDBPlayerEquipmentFromDB(string uid) => GetItemById<DBPlayerEquipmentItem>(uid);

    /// <summary>
    /// Several items can share a name code, and then this gives the first in the list; only the uid
    /// names one certain item.
    /// </summary>
    public static DBPlayerEquipmentItem? GetPlayerEquipmentByNameCode(string nameCode) =>
        GetList<DBPlayerEquipmentItem>().Find(item => item.e_name_code == nameCode);

    /// <summary>One of the player's items.</summary>
    public static EquipmentModel? GetPlayerEquipmentFromDB(DBPlayerEquipmentItem? item) => item == null ? null : new()
    {
        m_Uid = item.uid,
        m_PlayerUid = item.playerUid,
        m_NameCode = item.e_name_code,
        m_Type = TypeOf(GetDBEquipmentByNameCode(item.e_name_code)),
        m_Rarity = (ItemRarity)item.rarity,
        m_Level = item.level,
    };

    /// <summary>The same item as it would be at another level.</summary>
    public static EquipmentModel GetPlayerEquipmentByLevel(EquipmentModel item, int level) => GetPlayerEquipmentFromDB(new()
    {
        uid = item.m_Uid, playerUid = item.m_PlayerUid, e_name_code = item.m_NameCode, rarity = (int)item.m_Rarity, level = level,
    })!;

    public static EquipmentModel? GetPlayerEquipmentItemByUid(string uid) => GetPlayerEquipmentFromDB(GetDBPlayerEquipmentFromDB(uid));

    /// <summary>
    /// The null-forgiving mark holds because the conversion gives null only for a null item.
    /// </summary>
    public static List<EquipmentModel> GetListPlayerEquipmentItems() =>
        [.. GetList<DBPlayerEquipmentItem>().Select(item => GetPlayerEquipmentFromDB(item)!)];

    /// <summary>What the player's heroes wear; a new, empty row when nothing was ever put on.</summary>
    public static DBPlayerEquipment GetPlayerEquipment() =>
        GetItemById<DBPlayerEquipment>(GetPlayerId()) ?? new() { uid = Guid.NewGuid().ToString(), playerUid = GetPlayerId() };

    public static void DeletePlayerEquipmentId(string uid) => DeletePlayerEquipmentIds([uid]);

    public static void DeletePlayerEquipmentIds(List<string> uids) =>
        Delete<DBPlayerEquipmentItem>(uids, (database, gone) => database.DeletePlayerEquipmentIds(gone));

    public static Task DeletePlayerEquipmentIdsAsync(List<string> uids) => AtOnce(() => DeletePlayerEquipmentIds(uids));

    /// <summary>
    /// A missing row or a type word that is no EquipmentType counts as a weapon, so a model has a
    /// type even when its config row is gone.
    /// </summary>
    static EquipmentType TypeOf(DBEquipment? row) => Word.Of<EquipmentType>(row?.type) ?? EquipmentType.weapon;
}
