/*
 * Draws shards at random: a kind first, then its rarity by weight, then a name of that kind and
 * rarity. DrawShards takes this path for boxes and summons, while GetRandomShardAllType is given
 * the rarities and picks only the kinds. Both gather results by name in one dictionary. Drawing
 * leaves the player untouched until the result goes to GetRewardShard.
 */
using Shards = System.Collections.Generic.Dictionary<string, (string type, int count, int rarity)>;

namespace Velduran;

/// <summary>
/// The dice of everything that is drawn by rarity. The chances are the rows that the player is shown
/// (<see cref="DBHelper.GetSummonRate"/>), nothing else.
/// </summary>
static partial class OfflineLogic
{
    static readonly EquipmentType[] summonedGear = [EquipmentType.weapon, EquipmentType.armor];

    static readonly RowsBy<DBEquipment, (string, int)> gearByRarity = new(row => (row.type, row.rarity));

    /// <summary>
    /// When no row has this type and rarity, a fixed name stands in, so the caller still gets one;
    /// types other than armor and belt fall back to the sword.
    /// </summary>
    public static string GetRandomEquipmentShard(EquipmentType type, ItemRarity rarity) =>
        gearByRarity.All((type.ToString(), (int)rarity)) is { Count: > 0 } gear ? Dice.Pick(gear).name_code : type switch
        {
            EquipmentType.armor => "assassin_armor_1",
            EquipmentType.belt => "assassin_belt_1",
            _ => "old_sword_1",
        };

    public static string GetRandomSkillShard(ItemRarity rarity) =>
        DBHelper.GetListDBSkillByRarity((int)rarity) is { Count: > 0 } skills ? Dice.Pick(skills).namecode : "magic_coin";

    public static string GetRandomPetShard(ItemRarity rarity) =>
        DBHelper.GetListDBPetByRarity((int)rarity) is { Count: > 0 } pets ? Dice.Pick(pets).namecode : "white_chicken";

    public static string GetRandomShard(EquipmentType kind, ItemRarity rarity) => kind switch
    {
        EquipmentType.skill => GetRandomSkillShard(rarity),
        EquipmentType.pet => GetRandomPetShard(rarity),
        _ => GetRandomEquipmentShard(kind, rarity),
    };

    /// <summary>So many shards of each rarity, of any kind. Nobody receives them yet.</summary>
    public static Shards GetRandomShardAllType(Dictionary<ItemRarity, int> counts)
    {
        EquipmentType[] kinds = [.. summonedGear, EquipmentType.skill, EquipmentType.pet];
        var drawn = new Shards();
        foreach ((ItemRarity rarity, int count) in counts)
            foreach (int worth in Amounts.Draws(count)) AddShard(drawn, Dice.Pick(kinds), rarity, worth);
        return drawn;
    }

    /// <summary>Shards from a box, by the chances of the player's own summon levels. They are the player's at once.</summary>
    public static BaseRewardData GetSummonBoxReward(int summon_count, params EquipmentType[] kinds)
    {
        Shards drawn = DrawShards(summon_count, kinds, kind => Player.GetSummonLevel(SummonOf(kind).ToString()));
        GetRewardShard(drawn, "summon_box_reward");
        return new() { shards = drawn };
    }

    /// <summary>
    /// Weapon and armor both end at Gear, so they share one summon level and its chances.
    /// </summary>
    static SummonType SummonOf(EquipmentType kind) => kind switch
    {
        EquipmentType.skill => SummonType.Skill,
        EquipmentType.pet => SummonType.Pet,
        _ => SummonType.Gear,
    };

    static Shards DrawShards(int count, EquipmentType[] kinds, Func<EquipmentType, int> levelOf)
    {
        // One row of chances for each kind, at the same index as in kinds: with weapon and skill,
        // index 1 takes the skill chances.
        float[][] chances = [.. kinds.Select(kind => ChancesAt(levelOf(kind)))];
        var drawn = new Shards();
        foreach (int worth in Amounts.Draws(count))
        {
            int kind = Dice.Below(kinds.Length);
            AddShard(drawn, kinds[kind], DrawRarity(chances[kind]), worth);
        }
        return drawn;
    }

    /// <summary>
    /// A new name starts from the default count of 0, so draws worth 5 and 3 under one name leave
    /// 8. The rarity stored is that of the latest draw.
    /// </summary>
    static void AddShard(Shards drawn, EquipmentType kind, ItemRarity rarity, int worth)
    {
        string namecode = GetRandomShard(kind, rarity);
        drawn[namecode] = (kind.ToString(), drawn.GetValueOrDefault(namecode).count + worth, (int)rarity);
    }

    /// <summary>By rarity, from the most common on.</summary>
    static float[] ChancesAt(int summon_level) => [.. DBHelper.GetSummonRate(summon_level).Values.DefaultIfEmpty()];

    /// <summary>
    /// The index drawn becomes the rarity by a cast, so the chances must stand in the numeric order
    /// of ItemRarity: index 2 gives the rarity of value 2.
    /// </summary>
    static ItemRarity DrawRarity(float[] chances) => (ItemRarity)Dice.Weighted(chances);
}
