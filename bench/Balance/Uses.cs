using System.Reflection;
using static Velduran.GameFeature;

namespace Velduran.Balance;

/// <summary>All that a player can use, by name: what opens as he goes on, and the tiles of the menu that stand for nothing of that.</summary>
static class Uses
{
    static readonly Dictionary<HomePlace, string> names = typeof(HomePlace).GetFields(BindingFlags.Public | BindingFlags.Static)
        .Where(static field => field.FieldType == typeof(HomePlace)).ToDictionary(static field => (HomePlace)field.GetValue(null)!, static field => field.Name);

    /// <summary>These are there only when a server's configuration says so.</summary>
    static readonly HomePlace[] absent = [HomePlace.FreeRubies];

    /// <summary>Who has looked has used them: doors to other features, boards, and what only money buys.</summary>
    static readonly HashSet<string> toLookAt =
    [
        .. new[] { Loadout, Dungeon, Castle, Summon, SpecialEvent, Ranking, PiggyBank, RemoveAds }.Select(static feature => $"{feature}"),
        .. new[] { HomePlace.Offer, HomePlace.Settings }.Select(NameOf),
    ];

    public static IEnumerable<string> All => GameFeaturesUtils.Opening.Select(static feature => $"{feature}").Concat(Tiles.Select(NameOf));

    /// <summary>Those that no feature of their own stands for.</summary>
    public static IEnumerable<HomePlace> Tiles => HomePlace.All.Where(static place => place.IsInMenu && HomePlace.Of(place.Feature) != place).Except(absent);

    public static string NameOf(HomePlace place) => names[place];

    public static bool IsToLookAt(string use) => toLookAt.Contains(use);
}
