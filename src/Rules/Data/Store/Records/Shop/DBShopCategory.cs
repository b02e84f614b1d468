/*
 * Describes a shelf whose name_code serves both as its key and as the code of its text.
 */
namespace Velduran;

/// <summary>A shelf of the shop.</summary>
sealed class DBShopCategory : CachableObject
{
    [Key] public int id { get; set; }
    public int version { get; set; }
    [Text("Default/{0}")] public string name_code { get; set; } = "";
    public int row { get; set; }
    public string container { get; set; } = "";

    public string getId() => name_code;
}
