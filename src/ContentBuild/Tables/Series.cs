/*
 * Turns a series file into table rows: Expand reads one object or an array of them, Count yields
 * the combinations of its counters, and a RowTemplate made for each object fills the "row" part
 * with them. Names and counters are paired by position, with k last in both arrays. Rows are made
 * lazily, so a fault in the file shows only when the caller enumerates them.
 */
using System.Globalization;
using System.Text.RegularExpressions;
using Newtonsoft.Json.Linq;

namespace Velduran.ContentBuild;

/// <summary>
/// Expands {"for": {"w": [1, 6], "l": [1, 10]}, "row": {"id": "=k", "name_code": "{w}_{l}"}}: nested loops, where k is the
/// running number over all loops of a file. A text that starts with = is a formula; {w} in other texts is replaced.
/// </summary>
static partial class Series
{
    public static IEnumerable<SourceRow> Expand(string file)
    {
        JToken content = SourceFile.Read(file);
        // Lives outside the loop over parts, so numbering goes on: if the first part makes 6 * 10
        // = 60 rows, the second begins at k = 61.
        int k = 0;
        foreach (JToken part in content is JArray parts ? parts : [content])
        {
            // Both bounds are inclusive and the loops keep their written order, so the first one
            // runs slowest. [1, 6] makes six passes and [1, 0] none; [1, -1] makes
            // Enumerable.Range throw.
            var loops = part["for"]!.Children<JProperty>().Select(loop => (loop.Name, From: (int)loop.Value[0]!, To: (int)loop.Value[1]!)).ToArray();
            var template = new RowTemplate([.. loops.Select(loop => loop.Name), "k"]);
            foreach (double[] counters in Count(loops.Select(loop => (loop.From, loop.To))))
            {
                // k rises here, before Fill gets it, so the first row has k = 1. The row exists
                // before it is filled, so that a fault can name its place.
                var row = new SourceRow(Path.GetFileName(file), $"{SourceFile.LineOf(part)}, k = {++k}", []);
                try { row.Values.Merge(template.Fill(part["row"]!, [.. counters, k])); }
                catch (FormatException error) { throw row.Fault(error.Message); }
                yield return row;
            }
        }
    }

    /// <summary>All combinations; the last counter runs fastest.</summary>
    static IEnumerable<double[]> Count(IEnumerable<(int From, int To)> loops) =>
        loops.Aggregate<(int From, int To), IEnumerable<double[]>>([[]], (counted, loop) =>
            counted.SelectMany(before => Enumerable.Range(loop.From, loop.To - loop.From + 1).Select(i => (double[])[.. before, i])));

    sealed class RowTemplate(string[] names)
    {
        /// <summary>
        /// By the whole text with its =, so that a formula is parsed once for a part and not once
        /// for each row.
        /// </summary>
        readonly Dictionary<string, Formula> formulas = [];

        /// <summary>
        /// Goes down through objects and lists; member names stay as written. The formula case must
        /// stand before the one for other texts, which would match it too. With w = 2 and l = 7,
        /// "{w}_{l}" becomes "2_7", while a {name} that is no loop stays as it is.
        /// </summary>
        public JToken Fill(JToken value, double[] counters) => value switch
        {
            JObject row => new JObject(row.Properties().Select(member => new JProperty(member.Name, Fill(member.Value, counters)))),
            JArray list => new JArray(list.Select(element => Fill(element, counters))),
            JValue { Value: string text } when text.StartsWith('=') => FormulaOf(text).Evaluate(counters),
            JValue { Value: string text } => Hole.Replace(text, hole =>
                Array.IndexOf(names, hole.Groups[1].Value) is >= 0 and var i ? counters[i].ToString(CultureInfo.InvariantCulture) : hole.Value),
            _ => value,
        };

        /// <summary>
        /// Only a formula whose names are all known is kept; the exception for another is given its
        /// file and place by Expand.
        /// </summary>
        Formula FormulaOf(string text)
        {
            if (formulas.TryGetValue(text, out Formula? known)) return known;
            Formula formula = Formula.Parse(text[1..], names);
            if (formula.UnknownNames.Count > 0) throw new FormatException($"\"{text}\" uses {formula.UnknownNames[0]}, which is no loop.");
            return formulas[text] = formula;
        }
    }

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex Hole { get; }
}
