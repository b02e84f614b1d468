namespace Velduran;

/// <summary>
/// An arithmetic text of the balance tables, such as "base_stat*1.07^(level-1)", ready to be worked out.
/// Parsed once; working it out allocates nothing, and any number of threads may do it at the same time.
/// </summary>
/// <remarks>This folder depends on nothing else of the game: the content build checks formulas with the same code.</remarks>
sealed class Formula
{
    readonly FormulaTerm root;

    Formula(string text, IReadOnlyList<string> variables, FormulaTerm root, IReadOnlyList<string> unknownNames)
    {
        Text = text;
        Variables = variables;
        this.root = root;
        UnknownNames = unknownNames;
    }

    public string Text { get; }

    public IReadOnlyList<string> Variables { get; }

    /// <summary>Names in the text that are neither variables nor constants. They count as 0.</summary>
    public IReadOnlyList<string> UnknownNames { get; }

    /// <summary>Reads a formula of the given variables. An empty text is worth 0.</summary>
    /// <exception cref="FormatException">The text is no formula; the message says what is wrong and where.</exception>
    public static Formula Parse(string text, params IReadOnlyList<string> variables)
    {
        var parser = new FormulaParser(text, variables);
        return new Formula(text, variables, parser.Parse(), parser.UnknownNames);
    }

    /// <summary>The result for the given values, which stand in the order of the variables.</summary>
    public double Evaluate(params ReadOnlySpan<double> values) => root.Evaluate(values);

    public override string ToString() => Text;
}
