namespace Velduran;

/// <summary>One reward as it is shown: a thing and how much of it.</summary>
partial class ItemRewardData
{
    public RewardType type { get; set; }
    public int itemId { get; set; }
    public string e_name_code { get; set; } = "";
    public string display_name_code { get; set; } = "";
    public string display_name { get; set; } = "";
    public double count { get; set; }
    public int level { get; set; }
    public ItemRarity rarity { get; set; }

    /// <summary>A second key: the kind of a shard, the event of a token, the code of a key.</summary>
    public string subValue { get; set; } = "";

    public bool hide_count { get; set; }
    public bool random_item { get; set; }
    public bool hide_bg { get; set; }

    /// <summary>Becomes what a monster or a chest has left.</summary>
    public void ConvertFromDropData((RewardType type, int value) dropData) => (type, count) = dropData;
}
