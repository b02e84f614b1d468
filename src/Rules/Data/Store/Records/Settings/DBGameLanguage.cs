namespace Velduran;

/// <summary>A text by code; the real texts lie in the localisation.</summary>
sealed class DBGameLanguage : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    public string name_code { get; set; } = "";
    [Json("db_data")] public Dictionary<string, string> languages { get; set; } = [];

    public string getId() => name_code;
}
