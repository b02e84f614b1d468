namespace Velduran;

/// <summary>How strong the monsters of a story chapter are, and how much gold they drop.</summary>
sealed class DBChapter : CachableObject
{
    [Key] public int id { get; set; }
    public string version { get; set; } = "";
    public int index { get; set; }
    public string world { get; set; } = "";
    public int level { get; set; }
    [Code] public string name_code { get; set; } = "";
    [BigNumber] public string hp_scale { get; set; } = "";
    [BigNumber] public string atk_scale { get; set; } = "";
    [BigNumber] public string hp_boss_scale { get; set; } = "";
    [BigNumber] public string atk_boss_scale { get; set; } = "";
    [BigNumber] public string gold_scale { get; set; } = "";

    public string getId() => id.ToString();
}
