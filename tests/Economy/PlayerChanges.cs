using System.Globalization;
using Newtonsoft.Json.Linq;

namespace Velduran.Tests;

/// <summary>What an action does to the player's record, as in "ruby +10, keys.gold =3": a rule must change that and nothing else.</summary>
static class PlayerChanges
{
    public static string Of(Action action)
    {
        Dictionary<string, JValue> before = Values();
        action();
        Dictionary<string, JValue> after = Values();
        return string.Join(", ", before.Keys.Union(after.Keys)
            .Select(path => (path, before: before.GetValueOrDefault(path), after: after.GetValueOrDefault(path)))
            .Where(value => !JToken.DeepEquals(value.before, value.after))
            .Select(value => $"{value.path} {Change(value.before, value.after)}"));
    }

    static string Change(JValue? before, JValue? after) =>
        before is { Type: JTokenType.Integer or JTokenType.Float } && after != null
            ? ((double)after - (double)before).ToString("+0.##;-0.##", CultureInfo.InvariantCulture)
            : $"={after?.ToString(CultureInfo.InvariantCulture) ?? "gone"}";

    /// <summary>All single values of the player's record, by path. The gold total and the power are left out, which are sums of others, and the time of the save.</summary>
    public static Dictionary<string, JValue> Values() => JObject.Parse(Json.Write(DBHelper.GetGameData())).Descendants().OfType<JValue>()
        .Where(value => value.Path is not (nameof(DBGameData.total_gold) or nameof(DBGameData.total_power)) && !value.Path.StartsWith("data.clock"))
        .ToDictionary(value => value.Path.StartsWith("data.") ? value.Path[5..] : value.Path);
}
