/*
 * Tests the values of one row against the rules attached to the members of its record class, and
 * yields each fault as text. The row check picks the rules that count for this row, hands them to
 * the rule switch, and then calls itself for structures inside the values, so nested faults carry
 * a path such as "data: price: ...". Rewards get further tests of their own. The formula check is
 * static because GameConfigCheck uses it too.
 */
using System.Reflection;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>Checks what one row says about the rest of the content: the rules at the members of its record class.</summary>
sealed partial class ContentCheck(SourceTables tables, IReadOnlySet<string> texts, PictureList pictures)
{
    /// <summary>Rewards that only show something; a list that holds one would leave the player without.</summary>
    static readonly HashSet<RewardType> payNothing =
    [
        RewardType.exp, RewardType.chest, RewardType.token, RewardType.challenge_token,
        RewardType.remove_ads, RewardType.shard, RewardType.hard_token,
    ];

    /// <summary>Everything that is wrong with the row.</summary>
    public IEnumerable<string> FaultsOf(JObject row, Type record)
    {
        foreach (var (name, member) in Member.Of(record))
        {
            // An absent or empty value is skipped before any rule is looked at, so no rule here
            // can demand that a column be filled.
            if (row[name] is not { } value || IsEmpty(value)) continue;
            // A list is spread only where the member's type has elements; then each element is
            // tested by itself. Otherwise the value stays whole.
            JToken[] values = value is JArray list && Member.ElementOf(member.Type) != null ? [.. list] : [value];
            foreach (ContentRule rule in member.Rules.Where(rule => Counts(rule, row)))
                foreach (string fault in FaultsOf(rule, row, values))
                    yield return $"{name}: {fault}";

            // The structure takes the place of the row in the nested call, so conditions and
            // column names in its rules are looked up within it, not in the outer row.
            foreach (JObject structure in values.OfType<JObject>())
            {
                Type type = Member.ElementOf(member.Type) ?? member.Type;
                if (type.IsGenericType) continue; // a map of plain values
                IEnumerable<string> faults = FaultsOf(structure, type);
                // The rules of the surrounding member go along because they may excuse a reward
                // from a test: PaysAttribute allows one that pays nothing, DrawsShardsAttribute a
                // shard without name_code.
                if (type == typeof(ItemRewardDataConfig)) faults = faults.Concat(FaultsOfReward(structure, member.Rules));
                foreach (string fault in faults) yield return $"{name}: {fault}";
            }
        }
    }

    /// <summary>Every name of an enumeration that misses what it should have.</summary>
    public IEnumerable<string> FaultsOf(Type words) =>
        words.GetCustomAttributes<ContentRule>().SelectMany(rule => FaultsOf(rule, [], [.. tables.Names(words).Select(static name => new JValue(name))]));

    /// <summary>
    /// For an enumeration the values are its names and the row is empty, so a template that refers
    /// to another column yields nothing to look up.
    /// </summary>
    IEnumerable<string> FaultsOf(ContentRule rule, JObject row, JToken[] values)
    {
        // Most rules judge value by value, but PaysAttribute compares the whole sequence of
        // item_type, so order and number count. When that sequence fits, the rule falls through to
        // the empty default.
        return rule switch
        {
            TextAttribute text => Filled(text.Key).Where(key => !texts.Contains(key)).Select(key => $"there is no text {key}"),
            PictureAttribute picture => Filled(picture.Name).Where(name => !pictures.HasPicture(name)).Select(name => $"there is no picture {name}"),
            DrawingAttribute drawing => Filled(drawing.Name).Where(name => !pictures.HasDrawing(name)).Select(name => $"there is no drawing {name}"),
            NameOfAttribute names => values.Select(value => value.ToString())
                .Where(name => name == names.Except || !names.Kinds.Any(kind => tables.Names(kind).Contains(name)))
                .Select(name => $"'{name}' is no {string.Join(" or ", names.Kinds.Select(kind => kind.Name))}"),
            FormulaAttribute formula => values.SelectMany(value => FaultsOfFormula(value.ToString(), formula.Variables)),
            RangeAttribute range => values.Where(value => (double)value < range.Least || (double)value > range.Most)
                .Select(value => $"{value} does not lie between {range.Least} and {range.Most}"),
            BigNumberAttribute => values.Where(value => !BigNumber.IsOne(value.ToString()))
                .Select(value => $"'{value}' is no number"),
            PaysAttribute pays when !values.Select(value => (string?)value["item_type"]).SequenceEqual(pays.Kinds) =>
                [$"must pay {string.Join(" and ", pays.Kinds)}, in this order"],
            _ => [],
        };

        IEnumerable<string> Filled(string template) => values.Select(value => Fill(template, row, value)).OfType<string>();
    }

    /// <summary>Puts the value for {0} and other columns for their names; nothing where one of them is empty.</summary>
    static string? Fill(string template, JObject row, JToken value)
    {
        // Stays true only while each hole finds a filled value. One empty part drops the whole
        // name, so no fault is reported for a half-built key.
        bool isWhole = true;
        string name = Hole.Replace(template, hole =>
        {
            // Other names are paths into the row, so a dot reaches into a structure. With the
            // value "Knight", "icon_{0:lower}" becomes "icon_knight".
            JToken? part = hole.Groups[1].Value == "0" ? value : row.SelectToken(hole.Groups[1].Value);
            isWhole &= part != null && !IsEmpty(part);
            return hole.Groups[2].Success ? $"{part}".ToLowerInvariant() : $"{part}";
        });
        return isWhole ? name : null;
    }

    static IEnumerable<string> FaultsOfReward(JObject reward, IEnumerable<ContentRule> rulesOfList)
    {
        // A kind is first sought among the reward types, then as a shard. Only a shard must name
        // what it belongs to, unless the list's rules draw it.
        string kind = (string?)reward["item_type"] ?? "";
        if (Word.Of<RewardType>(kind) is { } type)
        {
            if (payNothing.Contains(type) && !rulesOfList.OfType<PaysAttribute>().Any()) yield return $"{kind} pays nothing";
        }
        else if (ItemRewardDataConfig.ShardKind(kind) == null) yield return $"there is no reward '{kind}'";
        else if (string.IsNullOrEmpty((string?)reward["name_code"]) && !rulesOfList.OfType<DrawsShardsAttribute>().Any())
            yield return $"{kind} needs a name_code";
        // The comparison is negated so that a missing amount fails as well: null > 0 is false.
        if (!((double?)reward["amount"] > 0)) yield return "the amount must be above 0";
    }

    /// <summary>One formula, or several with | between them.</summary>
    public static IEnumerable<string> FaultsOfFormula(string text, IReadOnlyList<string> variables)
    {
        foreach (string part in text.Split('|'))
        {
            // The fault is kept until after the try block, because C# forbids yield return inside
            // a try that has a catch. A part that cannot be parsed does not stop the check of the
            // next one.
            string? fault = null;
            try
            {
                Formula formula = Formula.Parse(part, variables);
                if (formula.UnknownNames.Count > 0)
                    fault = $"\"{part}\" uses {string.Join(", ", formula.UnknownNames)}, but only knows {string.Join(", ", variables)}";
            }
            catch (FormatException error) { fault = error.Message; }
            if (fault != null) yield return fault;
        }
    }

    static bool Counts(ContentRule rule, JObject row)
    {
        if (rule.When == "") return true;
        // A condition reads "column=value" and is compared as exact text. If the row lacks the
        // column, the rule does not count.
        string[] condition = rule.When.Split('=');
        return row[condition[0]]?.ToString() == condition[1];
    }

    /// <summary>
    /// Only null and empty text are empty; zero, false and an empty list are values and go on to
    /// the rules.
    /// </summary>
    static bool IsEmpty(JToken value) => value.Type == JTokenType.Null || value is JValue { Value: "" };

    [GeneratedRegex(@"\{([\w.]+)(:lower)?\}")]
    private static partial Regex Hole { get; }
}
