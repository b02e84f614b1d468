/*
 * Measures chances over many throws of the dice and compares the share of hits, or the average,
 * with what was asked for.
 */
namespace Velduran.Tests;

public sealed class DiceTests : IDisposable
{
    const int Throws = 200_000;

    readonly TemporarySession session = new();

    /// <summary>
    /// A fixed start repeats the same throws, so the narrow tolerances cannot fail by chance from
    /// run to run.
    /// </summary>
    public DiceTests() => Dice.Fix(1);

    public void Dispose() => session.Dispose();

    [Theory]
    [InlineData(0, "none")]
    [InlineData(0.1, "the first level of training")]
    [InlineData(1.1, "one level more than 1 %")]
    [InlineData(1.9, "one less than 2 %")]
    [InlineData(100, "always")]
    public void Every_level_of_critical_chance_hits_more_often(float percent, string why)
    {
        double hits = Enumerable.Range(0, Throws).Count(_ => GameUtils.CalcCanCritDmg(percent)) * 100.0 / Throws;
        // The tolerance is below 0.1, so a chance of 1.9 that was rounded to 2 would fail.
        Assert.True(Math.Abs(hits - percent) < 0.08, $"{percent} % ({why}) hit {hits:0.00} % of the time.");
    }

    [Fact]
    public void A_part_of_one_more_comes_as_often_as_it_is_large()
    {
        // 1.92 gives 2 in 92 % of the throws and otherwise 1.
        int[] axes = [.. Enumerable.Range(0, Throws).Select(static _ => Dice.Whole(1.92))];
        Assert.Equal([1, 2], axes.Distinct().Order());
        Assert.Equal(1.92, axes.Average(), 0.01);
    }
}
