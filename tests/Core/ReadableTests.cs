/*
 * Pins down the exact texts for amounts, prices, progress, gains, dates and times, and how a label
 * follows a change of language. The letters count thousands: A is 1e3, B is 1e6, C is 1e9 and so
 * on to F for 1e18. Rounding differs by purpose, so the theories keep purse, price and gain apart.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class ReadableTests : ScreenTest
{
    [Theory]
    [InlineData(999, "999", "999")]
    [InlineData(999.7, "1,000", "1,000")]
    [InlineData(8718, "8,718", "8,718")]
    [InlineData(72_340, "72,340", "72.3A")]
    [InlineData(1_234_567, "1.2B", "1.2B")]
    public void Numbers_have_one_form(double number, string full, string tight) => Assert.Equal((full, tight), (Readable.Number(number), Readable.Short(number)));

    /// <summary>
    /// Gold is cut and not rounded: 12,999 as 13.00A would promise one piece too many.
    /// </summary>
    [Theory]
    [InlineData(9_999.9, "9,999")]
    [InlineData(12_999, "12.99A")]
    [InlineData(128_400, "128.40A")]
    public void A_purse_never_shows_more_gold_than_it_holds(double gold, string text) => Assert.Equal(text, Readable.Gold(gold));

    /// <summary>
    /// Prices are rounded up, the counterpart to the purse: 12,341 becomes 12.35A, and 999,999
    /// carries over from 1000.00A to 1.00B.
    /// </summary>
    [Theory]
    [InlineData(5, "5")]
    [InlineData(5.5, "6")]
    [InlineData(12_340, "12.34A")]
    [InlineData(12_341, "12.35A")]
    [InlineData(999_999, "1.00B")]
    public void A_purse_that_shows_the_price_can_pay_it(double price, string text) => Assert.Equal(text, Readable.Price(price));

    /// <summary>
    /// The larger side picks the unit for both, so 7,449 beside 10.9 million becomes 0.0B.
    /// </summary>
    [Theory]
    [InlineData(7_449, 10_900, "7,449/10,900")]
    [InlineData(7_449, 10_900_000, "0.0B/10.9B")]
    [InlineData(999_999, 1_200_000, "1.0B/1.2B")]
    public void Both_sides_of_a_bar_are_written_alike(double now, double all, string text) => Assert.Equal(text, Readable.Progress(now, all));

    /// <summary>
    /// Digits are added until the two texts differ. Where that would take too many, the gain itself
    /// stands in brackets: the last two numbers are 72,000,000,000 apart, hence (+72.0C).
    /// </summary>
    [Theory]
    [InlineData(332.1, 332.4, "332.1", "332.4")]
    [InlineData(332, 340, "332", "340")]
    [InlineData(9_982, 10_100, "9.98A", "10.1A")]
    [InlineData(12_340, 12_345, "12.34A", "12.35A")]
    [InlineData(7_825_984_266.4, 7_830_747_494.8, "7.826C", "7.831C")]
    [InlineData(23_781_435_711_630_499_840.0, 23_781_435_783_630_499_840.0, "23.8F", "(+72.0C)")]
    public void A_gain_is_always_seen(double now, double next, string before, string after)
    {
        MainStat attack = MainStat.All[0];
        Assert.Equal((before, after), attack.WriteStep(now, next));
    }

    /// <summary>
    /// The values are shares of one: 3.3211 is 332.11%, and a step of 0.01 is 1%.
    /// </summary>
    [Theory]
    [InlineData(3.3211, 3.3214, "+332.11%", "+332.14%")]
    [InlineData(14_800, 14_800.01, "+1.5B%", "(+1%)")]
    public void A_gain_in_percent_is_seen_too(double now, double next, string before, string after) => Assert.Equal((before, after), ItemEffect.WriteShareStep(now, next));

    [Fact]
    public void Whatever_training_reaches_is_short()
    {
        // Powers of seven give ever new leading digits, and the gains reach from a doubling down
        // to a billionth, so both ways of writing a step are met.
        foreach (MainStat stat in MainStat.All)
            for (double value = 1; value < 1e60; value *= 7)
                foreach (double gain in (double[])[value, value / 1e3, value / 1e5, value / 1e9])
                {
                    (string now, string next) = stat.WriteStep(value, value + gain);
                    Assert.True(now.Length <= 8 && next.Length <= 11, $"{stat.Stat} {value} + {gain}: {now} {next}");
                }
    }

    [Fact]
    public void A_date_is_written_as_the_language_has_it()
    {
        DateTime day = new(2026, 12, 27);
        Assert.Equal("2026-12-27", Readable.Date(day));
        GamePlayerPrefs.SaveLocalize("pt");
        Assert.Equal("27/12/2026", Readable.Date(day));
    }

    /// <summary>
    /// Seconds are rounded up, 898.2 to 14m59s, but a smaller unit that is left out is dropped:
    /// 34,499 seconds are 9h 34m 59s and read 9h34m.
    /// </summary>
    [Theory]
    [InlineData(-5, "0m")]
    [InlineData(898.2, "14m59s")]
    [InlineData(34_499, "9h34m")]
    [InlineData(284_700, "3D 7h")]
    public void A_time_shows_its_two_largest_units(double seconds, string text) => Assert.Equal(text, Readable.Time(seconds));

    [Fact]
    public void A_number_on_the_screen_follows_the_language_and_what_was_typed_does_not()
    {
        Label number = new("", Theme.Body), name = new("Rex 2.0", Theme.Body.AsTyped());
        // The number is written once; after each change of language the label has to form its text
        // anew from the value and its format.
        number.Write($"{3200.5:N1}");
        stage.Open(new Canvas("test") { number, name });
        Wait(0.1f);
        LocalizeText.ChangeTo("pt");
        Assert.Equal(("3.200,5", "Rex 2.0"), (number.Drawn, name.Drawn));
        LocalizeText.ChangeTo("en");
        Assert.Equal("3,200.5", number.Drawn);
    }
}
