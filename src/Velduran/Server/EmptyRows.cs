using System.Text.RegularExpressions;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace Velduran;

/// <summary>No list of a reply may hold a null: it counts as a row that could not be read.</summary>
static partial class EmptyRows
{
    /// <summary>The same JSON without them; each is told to <paramref name="skipped"/> with its path.</summary>
    public static string LeaveOut(string json, Action<string> skipped)
    {
        if (!LikeOne.IsMatch(json)) return json;
        using var source = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
        JToken tree = JToken.Load(source);
        JToken[] empty = [.. tree.SelectTokens("$..*").Where(static token => token is { Type: JTokenType.Null, Parent: JArray })];
        foreach (JToken row in empty) skipped($"{row.Path}: The row is null.");
        foreach (JToken row in empty) row.Remove();
        return tree.ToString(Formatting.None);
    }

    /// <summary>Spares a sound reply, which may be large, from being read twice.</summary>
    [GeneratedRegex(@"[\[,]\s*null")]
    private static partial Regex LikeOne { get; }
}
