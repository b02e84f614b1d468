namespace Velduran;

/// <summary>
/// One opening of a save, and how often it was saved since. Saves are never merged: so of two one is an earlier state of the other
/// exactly if that one lists its last start, with at least as many saves.
/// </summary>
sealed class GameStart
{
    [Key] public string id { get; set; } = "";
    public double saves { get; set; }

    public static GameStart New() => new() { id = Guid.NewGuid().ToString("N") };
}
