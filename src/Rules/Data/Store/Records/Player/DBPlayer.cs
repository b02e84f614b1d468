/*
 * Carries the account: its names and ids, the session token, device and country, and the first and
 * last config. The uid is both the key and the id, and the texts start empty rather than null.
 */
namespace Velduran;

/// <summary>The account of this device.</summary>
sealed class DBPlayer : CachableObject
{
    [Key] public string uid { get; set; } = "";
    public string username { get; set; } = "";
    public string game_id { get; set; } = "";
    public string email { get; set; } = "";
    public string auth_id { get; set; } = "";
    public string avatar { get; set; } = "";
    public string device_id { get; set; } = "";
    public string session_token { get; set; } = "";
    public string config_set_name { get; set; } = "";
    public string os_type { get; set; } = "";
    public string country_code { get; set; } = "";
    public int last_config { get; set; }
    public int first_config { get; set; }

    public string getId() => uid;
}
