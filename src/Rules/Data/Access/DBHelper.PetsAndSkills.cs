/*
 * Serves pets and skills in the same way: config rows are found by code or rarity, the player's
 * state comes through Pets or Skills, and a model is put together from both. Both collections are
 * views of the player's record made at each use, with level cap, shards and worn entries passed
 * in. Relics and traits are config only here, with plain lookups by code, class or type. Nothing
 * in this code changes the record.
 */
namespace Velduran;

/// <summary>Pets, skills, relics and traits.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBPet, string> petsByCode = new(row => row.namecode);
    static readonly RowsBy<DBPet, int> petsByRarity = new(row => row.rarity);
    static readonly RowsBy<DBSkill, string> skillsByCode = new(row => row.namecode);
    static readonly RowsBy<DBSkill, int> skillsByRarity = new(row => row.rarity);
    static readonly RowsBy<DBRelic, int> relicsByClass = new(row => row.relic_class);
    /// <summary>
    /// Two keys over the same trait rows: the code for a single trait, the type for a group of
    /// them.
    /// </summary>
    static readonly RowsBy<DBTrait, string> traitsByCode = new(row => row.namecode), traitsByType = new(row => row.trait_type);

    /// <summary>
    /// Made from the record at each call, so it follows changes there. Only the values of
    /// equiped_pet go in: for the question whether a pet is worn, its place does not matter.
    /// Without game data the default value has to answer the calls.
    /// </summary>
    static PlayerCollection Pets => GetGameData()?.data is { } data
        ? new(data.list_owned_pet, data.shard_pet, data.equiped_pet.Values, GetPetMaxLevelConfig())
        : default;

    /// <summary>
    /// The counterpart of Pets, with the skill tables and the skill cap; keep the order of the
    /// arguments the same in both.
    /// </summary>
    static PlayerCollection Skills => GetGameData()?.data is { } data
        ? new(data.list_owned_skill, data.shard_skill, data.equiped_skill.Values, GetSkillMaxLevelConfig())
        : default;

    /// <summary>From the weakest to the strongest.</summary>
    public static List<DBPet> GetListDBPet() => GetList<DBPet>();

    public static DBPet? GetDBPetByNamecode(string namecode) => petsByCode.First(namecode);
    public static IReadOnlyList<DBPet> GetListDBPetByRarity(int rarity) => petsByRarity.All(rarity);
    public static int GetPetLevel(string namecode) => Pets.LevelOf(namecode);
    public static int GetPetMaxLevelConfig() => GameConfigManager.CF_PET_MAX_LEVEL;
    public static int GetPetShard(string namecode) => Pets.ShardsOf(namecode);
    public static int GetPetShardRequire(int level) => Pets.ShardsForNext(level);
    public static bool IsPetUnlock(string namecode) => Pets.Owns(namecode);
    public static bool IsPetEquiped(string namecode) => Pets.Wears(namecode);
    /// <summary>
    /// Hands over the codes of all pets, owned or not, and leaves it to the collection to judge
    /// which can be enhanced.
    /// </summary>
    public static bool CanEnhanceAllPet() => Pets.CanEnhanceAny(GetListDBPet().ConvertAll(row => row.namecode));

    /// <summary>The pets that fight along, by their place.</summary>
    public static Dictionary<int, string> GetListEquipedPet() => GetGameData()?.data?.equiped_pet ?? [];

    /// <summary>
    /// An unknown code gives a null row, and the overload below turns that into a null model.
    /// </summary>
    public static PetModel? GetPetModelByNamecode(string namecode) => GetPetModelByNamecode(GetDBPetByNamecode(namecode));

    public static PetModel? GetPetModelByNamecode(DBPet? row)
    {
        if (row == null) return null;
        // The attack formula goes by rank: rank 3 reads "pet_atk_ratio_3". Class words that are
        // unknown, and the word for None, are left out, so the class list can end up empty.
        var model = new PetModel
        {
            m_ASPD = row.aspd,
            atk_ratio_formula = GetConfigString($"pet_atk_ratio_{row.rank}", ""),
            pet_class = [.. row.pet_class.list_class.Select(Word.Of<PetClass>).OfType<PetClass>().Where(kind => kind != PetClass.None)],
        };
        // The order counts: first the row's data, then the player's state from Pets, and the stats
        // last, when both are in the model.
        model.SetPetFromDB(row);
        Pets.Fill(model, row.namecode);
        model.CalcStat();
        return model;
    }

    /// <summary>From the weakest to the strongest.</summary>
    public static List<DBSkill> GetListDBSkill() => GetList<DBSkill>();

    public static DBSkill? GetDBSkillByNamecode(string namecode) => skillsByCode.First(namecode);
    public static IReadOnlyList<DBSkill> GetListDBSkillByRarity(int rarity) => skillsByRarity.All(rarity);
    public static int GetSkillLevel(string namecode) => Skills.LevelOf(namecode);
    public static int GetSkillMaxLevelConfig() => GameConfigManager.CF_SKILL_MAX_LEVEL;
    public static int GetSkillShard(string namecode) => Skills.ShardsOf(namecode);
    public static int GetSkillShardRequire(int level) => Skills.ShardsForNext(level);
    public static bool IsSkillUnlock(string namecode) => Skills.Owns(namecode);
    public static bool IsSkillEquiped(string namecode) => Skills.Wears(namecode);
    public static bool CanEnhanceAllSkill() => Skills.CanEnhanceAny(GetListDBSkill().ConvertAll(row => row.namecode));

    /// <summary>The skills of the bar, by their slot.</summary>
    public static Dictionary<int, string> GetListEquipedSkill() => GetGameData()?.data?.equiped_skill ?? [];

    public static SkillModel? GetSkillModelByNamecode(string namecode) => GetSkillModelByNamecode(GetDBSkillByNamecode(namecode));

    public static SkillModel? GetSkillModelByNamecode(DBSkill? row)
    {
        if (row == null) return null;
        // An empty value list becomes a list with one default value, so reading the first entry
        // works for every skill. A code without a SkillNameCode becomes None. Unlike pets, all
        // skills share one owned-effect formula.
        var model = new SkillModel
        {
            m_NameCode = Word.Of<SkillNameCode>(row.namecode) ?? SkillNameCode.None,
            m_Rarity = (ItemRarity)row.rarity,
            m_Cooldown = row.cooldown,
            m_Duration = row.duration,
            owned_effect_formula = GetConfigString("skill_owned_effect", ""),
            list_value = [.. row.data.list_value.DefaultIfEmpty()],
        };
        // Uses the code from the row and not m_NameCode, which is None for an unknown code and
        // would lose the link to the record.
        Skills.Fill(model, row.namecode);
        // Takes the row as well, and runs after Fill so that the player's state is already in the
        // model.
        model.CalcStat(row);
        return model;
    }

    public static List<DBRelic> GetListDBRelic() => GetList<DBRelic>();
    /// <summary>
    /// Relics are found by their id, which is the name code, so they need no table by code as pets,
    /// skills and traits do.
    /// </summary>
    public static DBRelic? GetDBRelicByNamecode(string namecode) => GetItemById<DBRelic>(namecode);
    public static IReadOnlyList<DBRelic> getListDBRelicByClass(int relic_class) => relicsByClass.All(relic_class);

    public static List<DBTrait> GetListDBTrait() => GetList<DBTrait>();
    public static IReadOnlyList<DBTrait> GetListDBTraitByType(string type) => traitsByType.All(type);
    public static DBTrait? GetDBTraitByNamecode(string namecode) => traitsByCode.First(namecode);
}
