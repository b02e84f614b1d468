/*
 * Checks how numbers, prices, times and percentages become short text, and how short text is read
 * back. Letters stand for powers of a thousand: A is 10^3, Z is 10^78, and AA follows with 10^81.
 * Counters are cut off and prices are rounded, so the two formatters may differ for the same
 * number.
 */
namespace Velduran.Tests;

public class NumberTextTests
{
    /// <summary>
    /// Digits are cut, not rounded: 999999 stays 999.99A. With round set, 999.7 first becomes 1000
    /// and so 1.00A, while 2.5 goes to the even 2. 10^159 is the 53rd step, one after AZ, hence BA.
    /// </summary>
    [Theory]
    [InlineData(0, 0, false, "0")]
    [InlineData(999.7, 0, false, "999")]
    [InlineData(999.7, 0, true, "1.00A")]
    [InlineData(2.5, 0, true, "2")]
    [InlineData(5.35, 1, false, "5.3")]
    [InlineData(5.7, 1, true, "5.7")]
    [InlineData(1234, 0, false, "1.23A")]
    [InlineData(1230, 0, false, "1.23A")]
    [InlineData(-1205999, 0, false, "-1.20B")]
    [InlineData(999999, 0, false, "999.99A")]
    [InlineData(1e78, 0, false, "1.00Z")]
    [InlineData(1e81, 0, false, "1.00AA")]
    [InlineData(4.56e159, 0, false, "4.56BA")]
    [InlineData(1.5e308, 0, false, "150.00CX")]
    [InlineData(double.PositiveInfinity, 0, false, "∞")]
    public void Counters_are_cut_off(double number, int decimals, bool round, string text) =>
        Assert.Equal(text, NumberHelper.ToStringScientific(number, decimals, round));

    /// <summary>
    /// As a float 8.2 lies slightly below 8.2, so plainly cutting it off would show 8.1.
    /// </summary>
    [Theory]
    [InlineData(1234f, 0, "1.23 A")]
    [InlineData(8.2f, 1, "8.2")]
    public void Counters_of_single_precision_have_a_blank(float number, int decimals, string text) =>
        Assert.Equal(text, NumberHelper.ToStringScientific(number, decimals, false));

    /// <summary>
    /// A number with no more whole digits than active is written whole: 5.5 with active 1 gives 6,
    /// 1234 with active 4 stays as it is. Otherwise limit caps the digits in all, so 12345 gives
    /// 12.3A with 3 and 12.345A with 5. An active of -1 turns letters and limit off. Letters end at
    /// AZ, so 1e160 keeps 10000 in front, and -0.2 loses its sign.
    /// </summary>
    [Theory]
    [InlineData(1234, 0, 4, 3, "1234")]
    [InlineData(123456, 0, 4, 3, "123A")]
    [InlineData(12345, 2, 4, 3, "12.3A")]
    [InlineData(12345, 4, 4, 5, "12.345A")]
    [InlineData(1234567, 2, 4, 3, "1.23B")]
    [InlineData(-12345, 1, 4, 3, "-12.3A")]
    [InlineData(12.345, 2, 1, 3, "12.3")]
    [InlineData(1.239, 2, 0, 3, "1.24")]
    [InlineData(5.5, 2, 1, 3, "6")]
    [InlineData(1234.5678, 3, -1, 3, "1234.568")]
    [InlineData(-0.2, 0, 4, 3, "0")]
    [InlineData(1e160, 0, 4, 3, "10000AZ")]
    public void Prices_are_rounded(double number, int deci, int active, int limit, string text) =>
        Assert.Equal(text, AbbrevationUtils.AbbreviateNumber(number, deci, active, limit));

    /// <summary>
    /// Unreadable text gives 0 instead of an exception. The tolerance grows with the number, so
    /// where 0 is expected it must be exactly 0.
    /// </summary>
    [Theory]
    [InlineData("7", 7)]
    [InlineData("2A", 2000)]
    [InlineData("1.5B", 1.5e6)]
    [InlineData("1.5AZ", 1.5e156)]
    [InlineData("3QQ", 0)]
    [InlineData("A", 0)]
    [InlineData("x7", 0)]
    [InlineData(null, 0)]
    public void Short_texts_are_read_back(string? text, double number) =>
        Assert.Equal(number, AbbrevationUtils.StringToNumber(text), number * 1e-12);

    [Fact]
    public void Small_numbers_make_no_new_text()
    {
        // The numbers stay below 1000 even after rounding, where both formatters must hand out
        // text that already exists.
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 999; i++)
            {
                NumberHelper.ToStringScientific(i + 0.3, 0, true);
                AbbrevationUtils.AbbreviateNumber(i, 0, 4, 3);
            }
        }));
    }

    [Fact]
    public void Times_are_short()
    {
        // Smaller units stay once a larger one is shown, even at zero: 3600 is 1h0m0s.
        Assert.Equal(["1h2m5s", "2m5s", "1h0m0s"], new[] { 3725, 125, 3600 }.Select(MyUtils.FormatTimeSeconds));
        Assert.Equal(["1h0m", "0m5s"], new[] { 3600, 5 }.Select(MyUtils.FormatTimeSecondsSimple));
        // This one takes minutes, the next one hours: 1500 minutes are 24 hours and 60 minutes, so
        // 1D 1h.
        Assert.Equal(["59m", "1h5m", "1D 1h"], new[] { 59, 65, 1500 }.Select(MyUtils.FormatTimeDayOrHour));
        Assert.Equal(["23h", "1D 2h"], new[] { 23, 26 }.Select(MyUtils.FormatTimeHours));
        Assert.Equal("01:15", MyUtils.ConvertSecondsToTime(75.5f));
        // Despite its name this writes a clock, and it stops at an hour; 5000 seconds would be
        // 83:20.
        Assert.Equal("60:00", NumberHelper.NumberToStringScientific(5000));
    }

    /// <summary>
    /// Blanks and dashes do not count in the comparison. Two empty names are equal, but two nulls
    /// are not.
    /// </summary>
    [Theory]
    [InlineData("Abc", "aBC", true, true)]
    [InlineData("Abc", "aBC", false, false)]
    [InlineData("gold rush", "Gold-Rush", true, true)]
    [InlineData("", "", false, true)]
    [InlineData(null, null, true, false)]
    public void Code_names_are_compared(string? a, string? b, bool ignoreCase, bool equal) =>
        Assert.Equal(equal, StringUtils.CompareStringAlphabet(a, b, ignoreCase));

    [Fact]
    public void Percentages_show_no_crumbs()
    {
        // 0.07 * 100 is 7.000000000000001 in double precision, so the product has to be rounded
        // before it is written.
        Assert.Equal("7%", DoubleValueRound.percentValue(0.07));
        Assert.Equal("12.5%", FloatValueRound.percentValue(0.125f));
    }
}
