/*
 * Finds perk rows and turns them into PerkModel objects, all through GetPerkModelFromDB, whether
 * for one perk, for the whole list or for an act. Texts in a row become enum values on the way,
 * and each kind of text has its own answer to an unknown word. The models come from config alone;
 * nothing of the player's record goes into them.
 */
namespace Velduran;

/// <summary>Perks that a run can offer.</summary>
static partial class DBHelper
{
    /// <summary>
    /// Upper and lower case do not matter here, so an enum name finds its row even if the code is
    /// written in another case.
    /// </summary>
    static readonly RowsBy<DBPerk, string> perksByCode = new(row => row.name_code, StringComparer.OrdinalIgnoreCase);

    public static List<DBPerk> GetListDBPerks() => GetList<DBPerk>();

    /// <summary>The perks that a video can bring.</summary>
    public static List<DBPerk> GetListDBPerkAds() => GetListDBPerks().FindAll(row => row.data.ads == 1);

    public static DBPerk? GetDBPerkByNameCode(string name_code) => perksByCode.First(name_code);
    public static List<DBPerkChance> GetListPerkChances() => GetList<DBPerkChance>();
    public static DBPerkChance? GetPerkChance(string perkName) => GetItemById<DBPerkChance>(perkName);

    public static PerkModel? GetPerkModelByNameCode(string name_code) =>
        GetDBPerkByNameCode(name_code) is { } row ? GetPerkModelFromDB(row) : null;

    public static PerkModel? GetPerkModelByPerkNameType(PerkType perkType) => GetPerkModelByNameCode(perkType.ToString());
    /// <summary>
    /// Perks of equipment have an enum of their own but sit in the same table, so both overloads
    /// end in the same search by name.
    /// </summary>
    public static PerkModel? GetPerkModelByPerkNameType(EquipmentPerkSkill perkType) => GetPerkModelByNameCode(perkType.ToString());

    public static List<PerkModel> GetListPerkModels() => GetListDBPerks().ConvertAll(GetPerkModelFromDB);

    /// <summary>The perks that are known in this act.</summary>
    public static List<PerkModel> GetListPerkModelsForActUnlock(int currentAct) =>
        [.. GetListDBPerks().Where(row => row.act_unlock <= currentAct).Select(GetPerkModelFromDB)];

    /// <summary>The perks that are new in this world.</summary>
    public static List<PerkModel> GetListPerkModelsUnlockAtWorld(int worldId) =>
        [.. GetListDBPerks().Where(row => row.act_unlock == worldId).Select(GetPerkModelFromDB)];

    public static PerkModel GetPerkModelFromDB(DBPerk row)
    {
        // An unknown name code becomes None and an unknown category becomes Weapon, so a bad row
        // still gives a model. The number flags count as set when above 0. Levels that the row
        // leaves null are dropped from the active stats.
        var perk = new PerkModel
        {
            m_Name = row.name,
            m_NameCode = row.name_code,
            m_Desc = LanguageUtils.GetLocalizeShort(row.name_code),
            m_PerkName = Word.Of<PerkType>(row.name_code) ?? PerkType.None,
            m_Category = Enum.TryParse(row.category, ignoreCase: true, out PerkCategory category) ? category : PerkCategory.Weapon,
            m_ActivePerkStats = [.. LevelsOf(row).OfType<ActivePerkStat>()],
            m_PerkCondition = PerksIn(row.perk_cond),
            m_ListUpgrade = PerksIn(row.upgrade_info),
            m_IsFromEquipment = row.data.equipment > 0,
            m_IsHeroUnique = row.data.hero > 0,
            m_LevelUp = row.data.level_up > 0,
            m_Data = new(row.data.additionalData),
            m_TrackId = row.id.ToString(),
        };
        // An unknown stat is kept as none together with its values, so the model has as many
        // passive stats as the row, in the same order.
        foreach (PassiveStatDetail detail in row.passive_level_values.stats)
        {
            PerkStatSupport stat = Word.Of<PerkStatSupport>(detail.passive_stat) ?? PerkStatSupport.none;
            perk.m_PassivePerkStats.m_Stats.Add(new(stat, detail.passive_values));
        }
        return perk;
    }

    /// <summary>
    /// The caller filters out the nulls, which closes gaps: with levels 1 to 3 filled the list has
    /// three entries, and the index is the level less one only as long as no lower level is
    /// missing.
    /// </summary>
    static ActivePerkStat?[] LevelsOf(DBPerk row) => [row.active_lv1, row.active_lv2, row.active_lv3, row.active_lv4, row.active_lv5];

    /// <summary>Names with commas between them. One that is no perk is left out, and the log tells.</summary>
    static List<PerkType> PerksIn(string names)
    {
        // For "A, ,B," the split leaves just A and B, and an empty text gives an empty list. Order
        // and repeated names stay as written.
        var perks = new List<PerkType>();
        foreach (string name in names.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries))
            if (Word.Of<PerkType>(name) is { } perk) perks.Add(perk);
            else Engine.Log.Warning($"There is no perk '{name}'.");
        return perks;
    }
}
