/*
 * Describes one pack and its price. The id is staminaId rather than the key; DBPlayerStamina
 * builds its own id from a staminaId and a time frame.
 */
namespace Velduran;

/// <summary>A pack of stamina for sale.</summary>
sealed class DBStaminaConfig : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public int staminaId { get; set; }
    public int type { get; set; }
    public int value { get; set; }
    public string price_unit { get; set; } = "";
    public int price { get; set; }
    public int count { get; set; }
    public string iap_id { get; set; } = "";

    public string getId() => staminaId.ToString();
}
