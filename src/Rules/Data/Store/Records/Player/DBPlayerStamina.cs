namespace Velduran;

/// <summary>How often a stamina pack was bought within a span of time.</summary>
sealed class DBPlayerStamina : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string playerUid { get; set; } = "";
    public int staminaId { get; set; }
    public string time_frame { get; set; } = "";
    public int count { get; set; }

    public string getId() => $"{staminaId}_{time_frame}";
}
