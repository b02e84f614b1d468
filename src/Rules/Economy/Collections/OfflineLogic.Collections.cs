/*
 * Connects the requests for pets, skills and gear to one shared set of rules, ShardCollection, and
 * handles what is worn. Enhancing and fusing pick the collection of the kind and let it do the
 * work; the type arguments only choose the form of the answer. Equipping does not use
 * ShardCollection: it writes to the player's record, updates the stats where they are affected,
 * and saves last.
 */
namespace Velduran;

/// <summary>Shards of gear, pets and skills put to use.</summary>
static partial class OfflineLogic
{
    /// <summary>
    /// Built anew at each access from the current player and the pet table. The collection receives
    /// all that differs between kinds: the rows, the top level, two error codes and the stat update
    /// to run.
    /// </summary>
    static ShardCollection Pets => new(Player, EquipmentType.pet, DBHelper.GetListDBPet().Select(row => (row.namecode, row.rarity)),
        DBHelper.GetPetMaxLevelConfig(), ErrorCode.PET_LEVEL_MAX, ErrorCode.PET_NOTHING_TO_ENHANCE, HeroStats.UpdatePet);

    static ShardCollection Skills => new(Player, EquipmentType.skill, DBHelper.GetListDBSkill().Select(row => (row.namecode, row.rarity)),
        DBHelper.GetSkillMaxLevelConfig(), ErrorCode.SKILL_LEVEL_MAX, ErrorCode.SKILL_NOTHING_TO_ENHANCE, HeroStats.UpdateSkill);

    /// <summary>
    /// Gear types differ only in their rows; the top level, the error codes and the stat update are
    /// the same for all of them.
    /// </summary>
    static ShardCollection Gear(EquipmentType type) => new(Player, type, DBHelper.GetEquipmentByType(type.ToString()).Select(row => (row.name_code, row.rarity)),
        DBHelper.GetEquipmentMaxLevelConfig(), ErrorCode.EQUIPMENT_LEVEL_MAX, ErrorCode.EQUIPMENT_NOTHING_TO_ENHANCE, HeroStats.UpdateEquipment);

    /// <summary>
    /// Whatever is neither pet nor skill is taken as gear, so a new kind with rules of its own
    /// needs an arm here.
    /// </summary>
    public static ShardCollection CollectionOf(EquipmentType kind) => kind switch
    {
        EquipmentType.pet => Pets,
        EquipmentType.skill => Skills,
        _ => Gear(kind),
    };

    public static EnhancePetResponse DoEnhancePet(string namecode) => Pets.Enhance<EnhancePetResponse>(namecode);
    public static FusePetResponse DoFusePet(string namecode) => Pets.Fuse<FusePetResponse, FusePetResultResponse>(namecode);
    public static EnhanceAllPetResponse DoEnhanceAllPet() => Pets.EnhanceAll<EnhanceAllPetResponse, FusePetResultResponse>();

    public static EnhanceSkillResponse DoEnhanceSkill(string namecode) => Skills.Enhance<EnhanceSkillResponse>(namecode);
    public static FuseSkillResponse DoFuseSkill(string namecode) => Skills.Fuse<FuseSkillResponse, FuseSkillResultResponse>(namecode);
    public static EnhanceAllSkillResponse DoEnhanceAllSkill() => Skills.EnhanceAll<EnhanceAllSkillResponse, FuseSkillResultResponse>();

    public static EnhanceEquipmentResponse DoEnhanceEquipment(string namecode) =>
        Gear(EquipmentType.weapon).Enhance<EnhanceEquipmentResponse>(namecode);

    public static FuseEquipmentResponse DoFuseEquipment(EquipmentType type, string namecode) =>
        Gear(type).Fuse<FuseEquipmentResponse, FuseEquipmentResultResponse>(namecode);

    /// <summary>
    /// Hands over the names of the whole type, whether owned or not, so it is up to Fuse to pick
    /// out those that can be fused.
    /// </summary>
    public static FuseEquipmentResponse DoFuseAllEquipment(EquipmentType type) =>
        Gear(type).Fuse<FuseEquipmentResponse, FuseEquipmentResultResponse>(DBHelper.GetEquipmentByType(type.ToString()).Select(row => row.name_code));

    public static EnhanceAllEquipmentResponse DoEnhanceAllEquipment(EquipmentType type) =>
        Gear(type).EnhanceAll<EnhanceAllEquipmentResponse, FuseEquipmentResultResponse>();

    /// <summary>In place of what was worn.</summary>
    /// <param name="namecode">Empty to take it off.</param>
    public static void DoEquipEquipment(EquipmentType type, string namecode)
    {
        // The stats are updated after the change, since they depend on what is worn.
        Player.SetEquippedEquipment(type.ToString(), namecode);
        HeroStats.UpdateEquipment();
        Keep();
    }

    /// <param name="namecode">Empty to clear the place.</param>
    public static void DoEquipPet(int place, string namecode)
    {
        Put(Player.equiped_pet, place, namecode);
        HeroStats.UpdatePet();
        Keep();
    }

    /// <summary>It does nothing for the stats before it is cast.</summary>
    /// <param name="namecode">Empty to clear the place.</param>
    public static void DoEquipSkill(int place, string namecode)
    {
        Put(Player.equiped_skill, place, namecode);
        Keep();
    }

    /// <summary>
    /// Changes the given dictionary in place and does not save; the callers do that. A place holds
    /// one name, so a new one pushes out the old.
    /// </summary>
    static void Put(Dictionary<int, string> places, int place, string namecode)
    {
        if (namecode == "") places.Remove(place);
        else places[place] = namecode;
    }
}
