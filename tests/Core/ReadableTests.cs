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
        number.Write($"{3200.5:N1}");
        stage.Open(new Canvas("test") { number, name });
        Wait(0.1f);
        LocalizeText.ChangeTo("pt");
        Assert.Equal(("3.200,5", "Rex 2.0"), (number.Drawn, name.Drawn));
        LocalizeText.ChangeTo("en");
        Assert.Equal("3,200.5", number.Drawn);
    }
}
