using Newtonsoft.Json;

namespace Velduran;

/// <summary>A reward as tables write it: {"item_type": "pet_shard", "name_code": "eagle", "amount": 5}.</summary>
partial class ItemRewardDataConfig : ItemRewardData
{
    const string Shard = "_shard";

    /// <summary>The name of gold of which the table says how many minutes of the player's income it is worth.</summary>
    public const string InMinutes = "minutes";

    /// <summary>The name of a <see cref="RewardType"/>, or of an <see cref="EquipmentType"/> and "_shard".</summary>
    public string item_type { get; set; } = "";

    [NameOf(typeof(DBHeroConfig), When = "item_type=hero"), NameOf(typeof(KeyKind), When = "item_type=key")]
    [NameOf(typeof(DBEquipment), When = "item_type=weapon_shard"), NameOf(typeof(DBEquipment), When = "item_type=armor_shard")]
    [NameOf(typeof(DBEquipment), When = "item_type=belt_shard"), NameOf(typeof(DBPet), When = "item_type=pet_shard")]
    [NameOf(typeof(DBSkill), When = "item_type=skill_shard"), NameOf(typeof(DBGachaBox), When = "item_type=gacha_box")]
    [NameOf(typeof(HeroClass), When = "item_type=alchemy_fragment"), NameOf(typeof(DBSkin), When = "item_type=skin")]
    [NameOf(typeof(MiniEventType), When = "item_type=mini_event_token")]
    public string name_code { get; set; } = "";

    public double amount { get; set; }

    /// <summary>A server may give what only a newer version of the game has.</summary>
    [JsonIgnore] public bool IsKnown => ShardKind(item_type) != null || Word.Of<RewardType>(item_type) != null;

    /// <summary>Fills what is shown from what the table says. An unknown kind looks like a closed chest, and pays nothing.</summary>
    public void Normalize()
    {
        if (ShardKind(item_type) is { } kind)
        {
            type = RewardType.shard;
            subValue = kind.ToString();
        }
        else
            type = Word.Of<RewardType>(item_type) ?? RewardType.chest;
        (e_name_code, count) = type == RewardType.gold && name_code == InMinutes ? ("", DBHelper.GetGoldOfMinutes(amount)) : (name_code, amount);
    }

    public static ItemRewardDataConfig GoldOfMinutes(int minutes) => new() { item_type = nameof(RewardType.gold), name_code = InMinutes, amount = minutes };

    public ItemRewardDataConfig Clone()
    {
        var copy = (ItemRewardDataConfig)MemberwiseClone();
        copy.Normalize();
        return copy;
    }

    /// <summary>The kind of item whose shards a reward of this type pays, if it pays any.</summary>
    public static EquipmentType? ShardKind(string itemType) =>
        itemType.EndsWith(Shard, StringComparison.Ordinal) ? Word.Of<EquipmentType>(itemType[..^Shard.Length]) : null;
}
