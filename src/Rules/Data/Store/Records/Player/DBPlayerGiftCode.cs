namespace Velduran;

/// <summary>A gift code that the player has used.</summary>
sealed class DBPlayerGiftCode : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public string name_code { get; set; } = "";
    public bool is_receive { get; set; }

    public string getId() => name_code;
}
