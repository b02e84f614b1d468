using System.Globalization;
using Newtonsoft.Json;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Gear that a bundle leaves to chance. What was drawn for a key stays, also for the next session, so that the player gets
/// what was shown.
/// </summary>
sealed class RandomItemCache
{
    const string _jsonFileName = "random_cache.json", Level = "_level";
    const int HighestLevel = 10;

    readonly Dictionary<string, string> randomCacheId = LoadJson();

    int max_level;

    public static RandomItemCache getInstance() => GameSession.Current.Get<RandomItemCache>();

    /// <summary>From now on the level formulas of items may use the highest level.</summary>
    public void UpdateMaxLevel() => max_level = HighestLevel;

    /// <summary>Draws every item that is left to chance anew.</summary>
    public void RandomWeapons(IEnumerable<EquipmentItem> items)
    {
        foreach (EquipmentItem item in items) RandomEquipment(item);
    }

    public void RandomEquipment(EquipmentItem item)
    {
        if (!IsLeftToChance(item)) return;
        randomCacheId[item.key!] = RandomId();
        randomCacheId[item.key + Level] = RandomLevel(item).ToString(CultureInfo.InvariantCulture);
    }

    public void SaveJson() => MyUtils.SaveStringToFile(Json.Write(randomCacheId), "", _jsonFileName);

    /// <summary>What was drawn for one player is not the next one's.</summary>
    public void Forget()
    {
        randomCacheId.Clear();
        SaveJson();
    }

    public string GetItemId(EquipmentItem item) =>
        item.e_name_code != "" ? item.e_name_code
        : randomCacheId.GetValueOrDefault(item.key ?? "") is { Length: > 0 } drawn ? drawn
        : RandomId();

    /// <summary>0 when no level was drawn.</summary>
    public int GetItemLevel(EquipmentItem item) =>
        item.level > 0 ? item.level
        : int.TryParse(randomCacheId.GetValueOrDefault(item.key + Level), CultureInfo.InvariantCulture, out int drawn) ? drawn
        : 0;

    /// <summary>0 when the bundle leaves nothing to chance; otherwise 1 if its first such item was drawn already, and 2 if not.</summary>
    public int IsExist(OfferData offer) =>
        offer.equipments.Find(IsLeftToChance) is not { } first ? 0
        : randomCacheId.GetValueOrDefault(first.key!) is { Length: > 0 } ? 1
        : 2;

    static bool IsLeftToChance(EquipmentItem item) => item.e_name_code == "" && !string.IsNullOrEmpty(item.key);

    static string RandomId() => EquipmentUtils.GetRandomEquipment()?.name_code ?? "";

    int RandomLevel(EquipmentItem item) =>
        item.level > 0 ? item.level
        : string.IsNullOrEmpty(item.flevel) ? DBHelper.randomLevel()
        : Math.Max(1, (int)MyUtils.ParseFunc(item.flevel, "max_level").Evaluate(max_level));

    /// <summary>A file that cannot be read costs nothing but the draws.</summary>
    static Dictionary<string, string> LoadJson()
    {
        try
        {
            if (MyUtils.ReadStringFromFile("", _jsonFileName) is { Length: > 0 } text) return Json.Read<Dictionary<string, string>>(text) ?? [];
        }
        catch (Exception error) when (error is JsonException or IOException) { Log.Error($"{_jsonFileName} starts afresh", error); }
        return [];
    }
}
