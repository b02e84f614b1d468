/*
 * Reads and changes the materials and elements in a player's record, and tells which modes are
 * daily events. Amounts written here never fall below 0. The changes are made in memory only;
 * these methods do not store the record.
 */
namespace Velduran;

static partial class MyUtils
{
    public static int GetMaterial(DBGameData gameData, string name_code) => gameData.data?.material.GetValueOrDefault(name_code) ?? 0;

    /// <summary>A negative amount takes away, at most what there is.</summary>
    public static void AddMaterial(DBGameData gameData, string name_code, int amount) =>
        (gameData.data ??= new()).material[name_code] = Math.Max(0, GetMaterial(gameData, name_code) + amount);

    /// <summary>
    /// A record without data, or without this element, counts as 0; reading creates nothing.
    /// </summary>
    public static int GetElement(DBGameData gameData, int hero_element) =>
        gameData.data?.element.GetValueOrDefault($"element_{hero_element}") ?? 0;

    public static void AddElement(DBGameData gameData, int hero_class, int amount) =>
        SetElement(gameData, hero_class, GetElement(gameData, hero_class) + amount);

    /// <summary>
    /// Creates the data if the record has none.
    /// </summary>
    public static void SetElement(DBGameData gameData, int hero_class, int amount) =>
        (gameData.data ??= new()).element[$"element_{hero_class}"] = Math.Max(0, amount);

    /// <summary>The daily events are boss raid and gold rush.</summary>
    public static bool IsDailyEventMode(GameMode gameMode) => gameMode is GameMode.BossRaid or GameMode.GoldRush;
}
