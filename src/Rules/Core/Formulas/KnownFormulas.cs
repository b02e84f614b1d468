using System.Collections.Concurrent;
using Velduran.Engine;

namespace Velduran;

/// <summary>Every formula that was ever asked for, parsed once for each order of variables.</summary>
static class KnownFormulas
{
    static readonly ConcurrentDictionary<string, Formula[]> formulas = new();

    /// <exception cref="FormatException">The text is no formula.</exception>
    public static Formula Get(string text, IReadOnlyList<string> variables)
    {
        foreach (var known in formulas.GetValueOrDefault(text, []))
            if (known.Variables.SequenceEqual(variables)) return known;

        var formula = Formula.Parse(text, variables);
        if (formula.UnknownNames.Count > 0)
            Log.Warning($"Formula \"{text}\": {string.Join(", ", formula.UnknownNames)} counts as 0; known are {string.Join(", ", variables)}.");
        formulas.AddOrUpdate(text, [formula], (_, others) => [.. others, formula]);
        return formula;
    }
}
