using System.Globalization;

namespace Velduran;

/// <summary>
/// One opening of a save, and how often it was saved since. Saves are never merged: so of two one is an earlier state of the other
/// exactly if that one lists its last start, with at least as many saves.
/// </summary>
sealed class GameStart
{
    /// <summary>Where a server finds them: among the texts in the player's record, which every server keeps as they are.</summary>
    public const string InRecord = "game_starts";

    const string Told = "game_start_told";

    /// <summary>The record travels often. Whoever has stayed away for longer is asked once in vain.</summary>
    const int MostTold = 60;

    [Key] public string id { get; set; } = "";
    public double saves { get; set; }

    public static GameStart New() => new() { id = Guid.NewGuid().ToString("N") };

    public static bool IsEarlier(List<GameStart> save, List<GameStart> other) =>
        save is not [.., var last] || other.Exists(start => start.id == last.id && start.saves >= last.saves);

    public static string Write(List<GameStart> starts) =>
        string.Join(' ', starts.TakeLast(MostTold).Select(static start => string.Create(CultureInfo.InvariantCulture, $"{start.id}:{start.saves}")));

    /// <summary>Older versions listed none: such a save counts as one start, by its player and all gold that he ever had.</summary>
    public static GameStart OfOlder(DBGameData record) => new() { id = record.playerUid, saves = PlayerDatabaseFile.AllGold(record) };

    public static List<GameStart> ToldWith(DBGameData record) =>
        record.data?.user_property?.GetValueOrDefault(InRecord) is { Length: > 0 } told ? Read(told) : [OfOlder(record)];

    /// <summary>Those of the save that was here until somebody put this one in its place; none otherwise.</summary>
    public static List<GameStart> OfFormerSave =>
        GamePlayerPrefs.GetString(GamePlayerPrefs.PREF_FORMER_SAVE) is { Length: > 0 } name && DBService.ReadBeside(name) is { } save ? ToldWith(save) : [];

    /// <summary>How far a server has confirmed to have everything; nothing before the first time.</summary>
    public static List<GameStart> LastTold => UserData.GetDataString(Told, "") is { Length: > 0 } told ? Read(told) : [];

    /// <summary>The server has taken the record as it was written last.</summary>
    public static void NoteTold() => UserData.SetDataString(Told, UserData.GetDataString(InRecord, "").Split(' ')[^1]);

    static List<GameStart> Read(string told) =>
        [.. from start in told.Split(' ') let parts = start.Split(':') select new GameStart { id = parts[0], saves = SavesIn(parts[^1]) }];

    static double SavesIn(string text) => double.TryParse(text, CultureInfo.InvariantCulture, out double saves) ? saves : 0;
}
