using Newtonsoft.Json.Linq;

namespace Velduran;

/// <summary>What a player's record holds that is below nothing, or no number at all.</summary>
static class ImpossibleNumbers
{
    /// <summary>A date that never was is -1, and may be.</summary>
    public static IEnumerable<string> In(DBGameData record) => JToken.FromObject(record).SelectTokens("$..*").OfType<JValue>()
        .Where(static value => value.Value is long and < 0 or double and not (>= 0 and < double.PositiveInfinity) && !value.Path.Contains(".last_"))
        .Select(static value => $"{value.Path} = {value}");
}
