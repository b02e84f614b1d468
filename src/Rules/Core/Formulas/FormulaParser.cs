/*
 * Turns a formula's text into a tree of terms by recursive descent. Parse starts at Sum, which
 * calls Product, Signed, Power and Single in turn, so what binds tighter ends up deeper in the
 * tree; parentheses and function arguments lead back to Sum. All methods share one position in the
 * text, which only moves forward, so a parser serves for a single Parse. UnknownNames is complete
 * only after that call. Errors leave as FormatException.
 */
using System.Globalization;

namespace Velduran;

/// <summary>
/// Reads formulas: + and - bind least, then * and /, then the sign, then ^ (power, from right to left).
/// </summary>
sealed class FormulaParser(string text, IReadOnlyList<string> variables)
{
    /// <summary>
    /// Upper and lower case count, and Name looks here only after the variables: a variable called
    /// "e" hides the constant.
    /// </summary>
    static readonly Dictionary<string, double> constants = new() { ["PI"] = Math.PI, ["e"] = Math.E };

    /// <summary>
    /// Math.Round sends halves to the even neighbour: round(2.5) is 2 and round(3.5) is 4.
    /// </summary>
    static readonly Dictionary<string, Func<double, double>> functions = new()
    {
        ["sqrt"] = Math.Sqrt, ["abs"] = Math.Abs, ["ln"] = Math.Log,
        ["floor"] = Math.Floor, ["ceiling"] = Math.Ceiling, ["round"] = Math.Round,
        ["sin"] = Math.Sin, ["cos"] = Math.Cos, ["tan"] = Math.Tan,
        ["asin"] = Math.Asin, ["acos"] = Math.Acos, ["atan"] = Math.Atan,
    };

    static readonly Dictionary<string, Func<double, double, double>> pairFunctions = new()
    {
        ["min"] = Math.Min, ["max"] = Math.Max, ["atan2"] = Math.Atan2,
    };

    /// <summary>Far more than any formula needs, far less than the stack holds: each term of a sum lies within the next one.</summary>
    const int MaxDepth = 200, MaxTerms = 1000;

    const int LongestShown = 200;

    readonly List<string> unknownNames = [];
    int position, depth, terms;

    public IReadOnlyList<string> UnknownNames => unknownNames;

    public FormulaTerm Parse()
    {
        if (string.IsNullOrWhiteSpace(text)) return new NumberTerm(0);
        var whole = Sum();
        return Next == '\0' ? whole : throw Wrong($"'{Next}' was not expected");
    }

    /// <summary>The next character that is not blank, or 0 at the end.</summary>
    char Next
    {
        // Reading it moves the position past blanks. That is why callers may take text[position++]
        // right after a test of Next: the position already stands on that character.
        get
        {
            while (position < text.Length && char.IsWhiteSpace(text[position])) position++;
            return position < text.Length ? text[position] : '\0';
        }
    }

    /// <summary>
    /// Each new operation takes the sum so far as its left side, so equal ranks count from the
    /// left: 10-4-3 becomes (10-4)-3, which is 3.
    /// </summary>
    FormulaTerm Sum()
    {
        if (++depth > MaxDepth) throw Wrong("too many parentheses within each other");
        var sum = Product();
        while (Next is '+' or '-')
            sum = new OperationTerm(text[position++], sum, Product());
        depth--;
        return sum;
    }

    FormulaTerm Product()
    {
        var product = Signed();
        while (Next is '*' or '/')
            product = new OperationTerm(text[position++], product, Signed());
        return product;
    }

    /// <summary>
    /// The sign is put around the finished power, so -2^2 is -4. Several signs cancel in pairs: --2
    /// is 2.
    /// </summary>
    FormulaTerm Signed()
    {
        bool negative = false;
        while (Next is '+' or '-')
            negative ^= text[position++] == '-';
        var power = Power();
        return negative ? new NegativeTerm(power) : power;
    }

    FormulaTerm Power()
    {
        var power = Single();
        if (!Take('^')) return power;
        if (++depth > MaxDepth) throw Wrong("too many powers of powers");
        // The exponent is read by Signed, which comes back to Power: 2^3^2 is 2^9 = 512, and 2^-1
        // is 0.5. This recursion does not pass through Sum, so it has to count its own depth.
        power = new OperationTerm('^', power, Signed());
        depth--;
        return power;
    }

    FormulaTerm Single()
    {
        // Parentheses and calls count as well as what they hold: "(1)" makes two.
        if (++terms > MaxTerms) throw Wrong($"it has more than {MaxTerms} terms");
        if (Take('('))
        {
            var inner = Sum();
            Expect(')');
            return inner;
        }
        if (char.IsAsciiDigit(Next) || Next == '.') return Number();
        if (char.IsAsciiLetter(Next) || Next == '_') return Name();
        throw Wrong(Next == '\0' ? "it ends too early" : $"'{Next}' was not expected");
    }

    NumberTerm Number()
    {
        // Takes all digits and points first, so "1.2.3" is refused as a whole. Exponents are not
        // read: in "1e5" the number ends before the "e", which is then not expected.
        string digits = TakeWhile(c => char.IsAsciiDigit(c) || c == '.');
        return double.TryParse(digits, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out double number)
            ? new NumberTerm(number)
            : throw Wrong($"'{digits}' is no number");
    }

    FormulaTerm Name()
    {
        string name = TakeWhile(c => char.IsAsciiLetterOrDigit(c) || c == '_');
        // The parenthesis decides before any lookup, so a variable may share its name with a
        // function.
        if (Next == '(') return Function(name);

        for (int i = 0; i < variables.Count; i++)
            if (variables[i] == name) return new VariableTerm(i);
        if (constants.TryGetValue(name, out double constant)) return new NumberTerm(constant);
        if (!unknownNames.Contains(name)) unknownNames.Add(name);
        return new NumberTerm(0);
    }

    FormulaTerm Function(string name)
    {
        FormulaTerm call;
        Expect('(');
        if (functions.TryGetValue(name, out var function))
            call = new FunctionTerm(function, Sum());
        else if (pairFunctions.TryGetValue(name, out var pairFunction))
        {
            var first = Sum();
            Expect(',');
            call = new PairFunctionTerm(pairFunction, first, Sum());
        }
        else if (name == "rnd")
            call = new RandomTerm();
        else
            throw Wrong($"there is no function '{name}'");
        Expect(')');
        return call;
    }

    /// <summary>
    /// Skips no blanks itself; the caller's look at Next has already brought the position to the
    /// first character.
    /// </summary>
    string TakeWhile(Func<char, bool> belongs)
    {
        int start = position;
        while (position < text.Length && belongs(text[position])) position++;
        return text[start..position];
    }

    bool Take(char wanted)
    {
        if (Next != wanted) return false;
        position++;
        return true;
    }

    void Expect(char wanted)
    {
        if (!Take(wanted)) throw Wrong($"'{wanted}' is missing");
    }

    /// <summary>
    /// Only builds the exception; the caller throws it. Characters count from 1, at the place
    /// reached so far, which may lie behind the culprit.
    /// </summary>
    FormatException Wrong(string reason) => new($"Formula \"{Excerpt}\", character {position + 1}: {reason}.");

    string Excerpt => text.Length <= LongestShown ? text : text[..LongestShown] + "…";
}
