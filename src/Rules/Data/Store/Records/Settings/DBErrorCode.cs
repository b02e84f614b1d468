namespace Velduran;

/// <summary>What to tell the player about an error of the server.</summary>
sealed class DBErrorCode : CachableObject
{
    [Key] public int id { get; set; }
    public int error_code { get; set; }
    public string msg { get; set; } = "";
    public int version { get; set; }
    public string msg_vn { get; set; } = "";
    [Json("db_data")] public Dictionary<string, string> languages { get; set; } = [];

    public string getId() => id.ToString();

    public string TextIn(string language) => languages.GetValueOrDefault(language) is { Length: > 0 } text ? text : msg;
}
