/*
 * Holds the tree that FormulaParser builds and Formula evaluates. Each term asks its parts for
 * their values and combines them, passing the same span of values down to the variables. Terms
 * keep no changing state, so one tree can serve many callers at once.
 */
namespace Velduran;

/// <summary>A part of a formula that has a value of its own.</summary>
abstract class FormulaTerm
{
    public abstract double Evaluate(ReadOnlySpan<double> values);
}

sealed class NumberTerm(double number) : FormulaTerm
{
    public override double Evaluate(ReadOnlySpan<double> values) => number;
}

sealed class VariableTerm(int index) : FormulaTerm
{
    /// <summary>
    /// The index is the variable's place in the list given to the parser; too few values end in an
    /// IndexOutOfRangeException.
    /// </summary>
    public override double Evaluate(ReadOnlySpan<double> values) => values[index];
}

sealed class NegativeTerm(FormulaTerm term) : FormulaTerm
{
    public override double Evaluate(ReadOnlySpan<double> values) => -term.Evaluate(values);
}

sealed class OperationTerm(char sign, FormulaTerm left, FormulaTerm right) : FormulaTerm
{
    public override double Evaluate(ReadOnlySpan<double> values)
    {
        // These are doubles: dividing by zero throws nothing but gives infinity, or NaN for 0/0.
        double a = left.Evaluate(values), b = right.Evaluate(values);
        return sign switch
        {
            '+' => a + b,
            '-' => a - b,
            '*' => a * b,
            '/' => a / b,
            _ => Math.Pow(a, b),
        };
    }
}

sealed class FunctionTerm(Func<double, double> function, FormulaTerm argument) : FormulaTerm
{
    public override double Evaluate(ReadOnlySpan<double> values) => function(argument.Evaluate(values));
}

sealed class PairFunctionTerm(Func<double, double, double> function, FormulaTerm first, FormulaTerm second) : FormulaTerm
{
    public override double Evaluate(ReadOnlySpan<double> values) => function(first.Evaluate(values), second.Evaluate(values));
}

/// <summary>A new number from 0 up to 1 each time.</summary>
sealed class RandomTerm : FormulaTerm
{
    /// <summary>
    /// Does not draw from Dice, so a fixed seed does not repeat it.
    /// </summary>
    public override double Evaluate(ReadOnlySpan<double> values) => Random.Shared.NextDouble();
}
