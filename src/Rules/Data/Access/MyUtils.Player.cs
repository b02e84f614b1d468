/*
 * Reads and changes the materials and elements counted in a player's record, and holds small
 * helpers for random names, report texts and the order of missions. Both counts lie in
 * gameData.data under text keys: reading a missing one gives 0, while writing creates the data if
 * needed and stops at 0. The changes are made in memory only; nothing here saves them.
 */
using Velduran.Engine;

namespace Velduran;

static partial class MyUtils
{
    const string NameLetters = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    /// <summary>
    /// Sets the order of the report and also which types NameOfGear names: a type left out here
    /// gets an empty name.
    /// </summary>
    static readonly EquipmentType[] materialsInOrder =
        [EquipmentType.weapon, EquipmentType.helmet, EquipmentType.armor, EquipmentType.belt, EquipmentType.boots, EquipmentType.gloves];

    public static string RandomName() => string.Concat(Enumerable.Range(0, 8).Select(static _ => NameLetters[Dice.Below(NameLetters.Length)]));

    public static int GetMaterial(DBGameData gameData, string name_code) => gameData.data?.material.GetValueOrDefault(name_code) ?? 0;

    /// <summary>A negative amount takes away, at most what there is.</summary>
    public static void AddMaterial(DBGameData gameData, string name_code, int amount) =>
        (gameData.data ??= new()).material[name_code] = Math.Max(0, GetMaterial(gameData, name_code) + amount);

    /// <summary>For reports: "{Weapon: 3, Helmet: 0, …}".</summary>
    public static string GetMaterialString(IReadOnlyDictionary<string, int> materials) =>
        $"{{{string.Join(", ", materialsInOrder.Select(type => $"{NameOfGear(type)}: {materials.GetValueOrDefault(type.ToString())}"))}}}";

    public static string GetMaterialString(EquipmentType equipmentType, int amount) => $"{{{NameOfGear(equipmentType)}: {amount}}}";

    public static int GetElement(DBGameData gameData, int hero_element) =>
        gameData.data?.element.GetValueOrDefault($"element_{hero_element}") ?? 0;

    /// <summary>
    /// A negative amount takes away, and SetElement stops at 0: 3 held with -5 leaves 0.
    /// </summary>
    public static void AddElement(DBGameData gameData, int hero_class, int amount) =>
        SetElement(gameData, hero_class, GetElement(gameData, hero_class) + amount);

    public static void SetElement(DBGameData gameData, int hero_class, int amount) =>
        (gameData.data ??= new()).element[$"element_{hero_class}"] = Math.Max(0, amount);

    /// <summary>The daily events are boss raid and gold rush.</summary>
    public static bool IsDailyEventMode(GameMode gameMode) => gameMode is GameMode.BossRaid or GameMode.GoldRush;

    /// <summary>Whether the first mission, such as "2_10", lies further on than the second; every mission lies after none.</summary>
    public static bool CompareMission(string m1, string m2) =>
        m2 == "" || ReadMission(m1) is { } first && ReadMission(m2) is { } second && first.CompareTo(second) > 0;

    /// <summary>
    /// Read as numbers, because as text "2_10" would come before "2_9"; the act is compared first,
    /// then the number.
    /// </summary>
    static (int Act, int Number)? ReadMission(string text)
    {
        // Takes exactly two whole numbers: "2_10" gives (2, 10), while "2" or "2_10_1" is logged
        // and gives null, which makes CompareMission false.
        if (text.Split('_') is [var act, var number] && int.TryParse(act, out int a) && int.TryParse(number, out int n)) return (a, n);
        Log.Error($"'{text}' is no mission");
        return null;
    }

    static string NameOfGear(EquipmentType type) => materialsInOrder.Contains(type) ? StringCase.FirstCharToUpper(type.ToString()) : "";
}
