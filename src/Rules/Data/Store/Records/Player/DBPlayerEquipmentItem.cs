namespace Velduran;

/// <summary>A piece of gear that the player owns.</summary>
sealed class DBPlayerEquipmentItem : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public int level { get; set; }
    public int rarity { get; set; }
    public int onNew { get; set; }
    public string e_name_code { get; set; } = "";

    public string getId() => uid;
}
