namespace Velduran;

/// <summary>A reward as tables write it: {"item_type": "pet_shard", "name_code": "eagle", "amount": 5}.</summary>
partial class ItemRewardDataConfig : ItemRewardData
{
    const string Shard = "_shard";

    /// <summary>The name of a <see cref="RewardType"/>, or of an <see cref="EquipmentType"/> and "_shard".</summary>
    public string item_type { get; set; } = "";

    public string name_code { get; set; } = "";
    public double amount { get; set; }

    /// <summary>Fills what is shown from what the table says. A kind that does not exist counts as gold.</summary>
    public void Normalize()
    {
        if (ShardKind(item_type) is { } kind)
        {
            type = RewardType.shard;
            subValue = kind.ToString();
        }
        else
            type = Enum.TryParse(item_type, out RewardType named) && named.ToString() == item_type ? named : RewardType.gold;
        e_name_code = name_code;
        count = amount;
    }

    public ItemRewardDataConfig Clone()
    {
        var copy = (ItemRewardDataConfig)MemberwiseClone();
        copy.Normalize();
        return copy;
    }

    /// <summary>The kind of item whose shards a reward of this type pays, if it pays any.</summary>
    public static EquipmentType? ShardKind(string itemType) =>
        itemType.EndsWith(Shard, StringComparison.Ordinal)
        && Enum.TryParse(itemType.AsSpan(0, itemType.Length - Shard.Length), out EquipmentType kind)
        && itemType == kind + Shard ? kind : null;
}
