/*
 * Keeps levels, shards and equipped items in dictionaries, where the presence of a key in the
 * owned lists is what makes something owned. Levels of equipment, skills and pets are read through
 * LevelOf, and skills and pets are put into slots through Equip. Relics are worn per loadout, so
 * reading or changing them goes through GetCurrentRelicLoadout, which makes the loadouts on first
 * use.
 */
namespace Velduran;

/// <summary>What the player owns and wears: levels, shards and slots, by name code.</summary>
sealed partial class DBUserProperty
{
    public int GetMainUpgradeLevel(HeroMainStat stat) => main_upgrade.GetValueOrDefault(stat, 1);
    /// <summary>
    /// A negative level is stored as 0, which then reads as 0; only a stat that was never set reads
    /// as 1.
    /// </summary>
    public void SetMainUpgradeLevel(HeroMainStat stat, int level) => main_upgrade[stat] = Math.Max(level, 0);

    /// <summary>What is not owned stands at level 0, or at level 1 for showing what it would do.</summary>
    public int GetEquipmentLevel(string namecode, bool check_owned) => LevelOf(list_owned_equipment, namecode, check_owned);
    /// <summary>
    /// Storing any level, even 0, adds the key and so makes the item owned for GetEquipmentLevel.
    /// </summary>
    public void SetEquipmentLevel(string namecode, int level) => list_owned_equipment[namecode] = level;
    public int GetEquipmentShard(string namecode) => shard_equipment.GetValueOrDefault(namecode);
    public void SetEquipmentShard(string namecode, int shard) => shard_equipment[namecode] = shard;
    public string GetEquippedEquipment(string type) => equipped_equipemnt.GetValueOrDefault(type, "");
    public void SetEquippedEquipment(string type, string namecode) => equipped_equipemnt[type] = namecode;

    public int GetSkillLevel(string namecode, bool check_owned) => LevelOf(list_owned_skill, namecode, check_owned);
    public void SetSkillLevel(string namecode, int level) => list_owned_skill[namecode] = level;
    public int GetSkillShard(string namecode) => shard_skill.GetValueOrDefault(namecode);
    public void SetSkillShard(string namecode, int shard) => shard_skill[namecode] = shard;
    public void SetSkillEquiped(int index, string namecode) => Equip(equiped_skill, index, namecode);

    public int GetPetLevel(string namecode, bool check_owned) => LevelOf(list_owned_pet, namecode, check_owned);
    public void SetPetLevel(string namecode, int level) => list_owned_pet[namecode] = level;
    public int GetPetShard(string namecode) => shard_pet.GetValueOrDefault(namecode);
    public void SetPetShard(string namecode, int shard) => shard_pet[namecode] = shard;
    public void SetPetEquiped(int index, string namecode) => Equip(equiped_pet, index, namecode);
    /// <summary>
    /// Equip refuses a pet that sits in some slot, so moving one takes this call on its old slot
    /// first.
    /// </summary>
    public void RemovePetEquiped(int index) => equiped_pet.Remove(index);

    public void SetEquippedGloves(string uid) => equipped_gloves_uid = uid;
    /// <summary>
    /// The empty string stands for no gloves worn.
    /// </summary>
    public void RemoveEquippedGloves() => SetEquippedGloves("");
    public void SetEquippedHelmet(string uid) => equipped_helmet_uid = uid;
    public void RemoveEquippedHelmet() => SetEquippedHelmet("");

    /// <summary>
    /// A relic without an entry reads as level 1 too, so this does not tell whether it is owned.
    /// </summary>
    public int GetRelicLevel(string namecode) => list_owned_relic.GetValueOrDefault(namecode, 1);
    public void SetRelicLevel(string namecode, int level) => list_owned_relic[namecode] = level;

    /// <summary>The set of relics in use; the five sets are made when first asked for.</summary>
    public RelicLoadout? GetCurrentRelicLoadout()
    {
        // Only an empty list is filled, with indexes 0 to 4 named "Loadout 1" to "Loadout 5".
        if (list_relic_loadout.Count == 0)
            for (int i = 0; i < 5; i++) list_relic_loadout.Add(new() { index = i, loadout_name = $"Loadout {i + 1}" });
        // Null when no loadout has the current index; the methods below then find nothing equipped
        // and change nothing.
        return list_relic_loadout.Find(loadout => loadout.index == current_relic_loadout_index);
    }

    public bool IsEquippedRelic(string namecode, int r_class) =>
        GetCurrentRelicLoadout()?.equipped_relic.GetValueOrDefault(r_class) == namecode;

    public void SetEquippedRelic(int r_class, string namecode)
    {
        if (GetCurrentRelicLoadout() is { } loadout) loadout.equipped_relic[r_class] = namecode;
    }

    public void SetTrait(int index, string namecode) => equipped_trait[index] = namecode;

    public void SetTraitLock(int index, bool is_locked)
    {
        // Removing first keeps an index from being entered twice when it is locked again.
        trait_locked.Remove(index);
        if (is_locked) trait_locked.Add(index);
    }

    public int GetCollectionBookLevel(string namecode) => list_collection_book.GetValueOrDefault(namecode);
    public void SetCollectionBookLevel(string namecode, int level) => list_collection_book[namecode] = level;

    static int LevelOf(Dictionary<string, int> owned, string namecode, bool check_owned) =>
        owned.GetValueOrDefault(namecode, check_owned ? 0 : 1);

    /// <summary>What already sits in a slot stays there.</summary>
    static void Equip(Dictionary<int, string> slots, int index, string namecode)
    {
        // A name sits in one slot at most, but another name in the wanted slot is replaced: with
        // "a" in slot 0, putting "a" into 1 does nothing, while putting "b" into 0 drops "a".
        if (!slots.ContainsValue(namecode)) slots[index] = namecode;
    }
}
