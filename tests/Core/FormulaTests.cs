/*
 * Checks the formula parser: order of operations, functions and constants, refusal of bad text,
 * and evaluation without garbage. Variables get their values by position, in the order in which
 * their names were given to Parse.
 */
namespace Velduran.Tests;

public class FormulaTests
{
    /// <summary>
    /// Here a is 5 and b is 3. The curve gives -1 / (1 + 0.04 * 25) * 8 + 8 = 4. round(2.5) is 2,
    /// as halves go to the even number, so that row is 2 + 1 + 1 - 1 = 3.
    /// </summary>
    [Theory]
    [InlineData("1 + 2 * 3 ^ 2", 19, "power before product before sum")]
    [InlineData("10 - 4 - 3", 3, "from left to right")]
    [InlineData("2^3^2", 512, "powers from right to left")]
    [InlineData("-2^2", -4, "the sign after the power")]
    [InlineData("2^-1 * -(3 - 5)", 1, "signs within")]
    [InlineData("(-1/(1+0.04*a*a))* 8+8", 4, "a curve of the tables")]
    [InlineData("500+(b-1)*10", 520, "variables in their order")]
    [InlineData("max(a, b) + min(2, sqrt(9)) + ceiling(0.2) + floor(-0.5)", 7, "functions")]
    [InlineData("round(2.5) + abs(-1) + ln(e) + cos(PI)", 3, "constants")]
    [InlineData("a + missing", 5, "a name that nobody knows is 0")]
    [InlineData(" ", 0, "nothing is 0")]
    public void Works_out(string text, double result, string why) =>
        Assert.True(Math.Abs(Formula.Parse(text, "a", "b").Evaluate(5, 3) - result) < 1e-9, why);

    /// <summary>
    /// An unknown function is refused, though an unknown variable counts as 0. The message must
    /// quote the refused text.
    /// </summary>
    [Theory]
    [InlineData("1 +")]
    [InlineData("(1")]
    [InlineData("1 2")]
    [InlineData("a b")]
    [InlineData("1.2.3")]
    [InlineData("nothing(1)")]
    [InlineData("min(1)")]
    [InlineData("a; b")]
    public void Refuses_what_is_no_formula(string text) =>
        Assert.Contains(text, Assert.Throws<FormatException>(() => Formula.Parse(text, "a", "b")).Message);

    [Fact]
    public void Refuses_endless_formulas_instead_of_crashing()
    {
        // A stack overflow cannot be caught in .NET and would end the whole test run. A long sum,
        // deep brackets and a chain of powers must each end in an exception instead.
        Assert.Throws<FormatException>(() => Formula.Parse(string.Concat(Enumerable.Repeat("1+", 200_000)) + "1"));
        Assert.Throws<FormatException>(() => Formula.Parse(new string('(', 100_000)));
        Assert.Throws<FormatException>(() => Formula.Parse(string.Concat(Enumerable.Repeat("2^", 100_000)) + "2"));
    }

    [Fact]
    public void Names_what_it_does_not_know() =>
        Assert.Equal(["speed"], Formula.Parse("speed * 2 + speed * level", "level").UnknownNames);

    [Fact]
    public void Working_out_allocates_nothing()
    {
        var stat = Formula.Parse("base_stat*1.07^(level-1)*(1+(evolve-1)*0.09)", "base_stat", "level", "evolve");
        // 100 * 1.07 * 1.09 is 116.63.
        Assert.Equal(116.63, stat.Evaluate(100, 2, 2), 1e-9);

        Assert.Equal(0, Garbage.Of(() => { for (int i = 0; i < 1000; i++) stat.Evaluate(100, i, 2); }));
    }
}
