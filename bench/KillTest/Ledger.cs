using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Velduran.KillTest;

/// <summary>
/// Double entry: whatever is earned must leave a mark in the player's record in the same frame, or it could be had again, and
/// whatever is spent must bring something, or it was paid for nothing. Knows no feature.
/// </summary>
sealed partial class Ledger
{
    /// <summary>What these hold is money, not a mark.</summary>
    static readonly HashSet<string> purses = [.. typeof(OfferData).GetFields().Select(field => field.Name), "exp", "level", "revive"];

    readonly List<(string Asset, string Place, double Change)> entries = [];
    readonly HashSet<string> places = [];
    readonly Action<string> tellNewPlace;
    string before = "";

    public Ledger(Action<string> tellNewPlace)
    {
        this.tellNewPlace = tellNewPlace;
        GameTracking.AssetListener = (asset, place, change) =>
        {
            if (asset == "gold" || place == "reroll") return; // every kill pays some; and after a restart the offer is another one, too
            entries.Add((asset, place, change));
        };
    }

    public void Open()
    {
        entries.Clear();
        before = Describe();
    }

    /// <summary>What is wrong with the frame since <see cref="Open"/>, or none.</summary>
    public string? Close()
    {
        if (entries.Count == 0) return null;
        foreach (var (_, place, _) in entries)
            if (places.Add(place)) tellNewPlace(place);

        (string Path, bool IsGone)[] changes = [.. Changes(before, Describe())];
        bool earns = entries.Exists(static entry => entry.Change > 0), spends = entries.Exists(static entry => entry.Change < 0);
        if (earns && spends || changes.Any(change => !IsMoney(change.Path) && (spends || change.IsGone || !Goods().IsMatch(change.Path)))) return null;
        string deeds = string.Join(", ", entries.Select(static entry => $"{entry.Place} {entry.Asset} {entry.Change:+0;-0}").Distinct());
        return $"{deeds} {(earns ? "could be had again" : "was paid for nothing")}; all that changed is {string.Join(", ", changes.Select(static change => change.Path))}.";
    }

    /// <summary>The record, and the rows beside it.</summary>
    static string Describe() => Json.Write(new
    {
        player = DBHelper.GetGameData(), heroes = DBHelper.GetList<DBPlayerHero>(), gear = DBHelper.GetList<DBPlayerEquipmentItem>(),
        gloves = DBHelper.GetList<DBPlayerGloves>(), helmets = DBHelper.GetList<DBPlayerHelmet>(), receipts = DBHelper.GetList<DBPlayerShopItem>(),
    });

    static IEnumerable<(string Path, bool IsGone)> Changes(string before, string after)
    {
        Dictionary<string, JValue> old = Values(before), now = Values(after);
        return old.Keys.Union(now.Keys).Where(path => !JToken.DeepEquals(old.GetValueOrDefault(path), now.GetValueOrDefault(path)))
            .Select(path => (path, !now.ContainsKey(path)));
    }

    static Dictionary<string, JValue> Values(string all) => JObject.Parse(all).Descendants().OfType<JValue>().ToDictionary(static value => value.Path);

    static bool IsMoney(string path) => path.StartsWith("player") && path.Split('.', '[').Any(purses.Contains) || RisesAnyway().IsMatch(path);

    /// <summary>What can be earned beside money.</summary>
    [GeneratedRegex("list_owned_|shard|^(heroes|gear|gloves|helmets)")]
    private static partial Regex Goods();

    /// <summary>What time and totals change, which stops no deed from being done again.</summary>
    [GeneratedRegex(@"_spent$|\.SpentRuby$|kill_|total_|_this_season|updatedAt|_speed|timeRemain|last_time_active|Seconds|_task\..*\.Point", RegexOptions.IgnoreCase)]
    private static partial Regex RisesAnyway();
}
