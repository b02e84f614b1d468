/*
 * Gives Options.Parse wrong command lines and compares the message of the exception word for word.
 */
namespace Velduran.Tests;

public class OptionsTests
{
    /// <summary>
    /// A bar separates the arguments: "--data|" passes an empty value, which is refused like a
    /// missing one.
    /// </summary>
    [Theory]
    [InlineData("--data", "--data needs a value.")]
    [InlineData("--data|", "--data needs a value.")]
    [InlineData("--seconds|soon", "--seconds needs a number from 0, not 'soon'.")]
    [InlineData("--size|540", "--size needs a width and a height up to 8192, such as 540x1080, not '540'.")]
    [InlineData("--fast", "There is no switch '--fast'.")]
    public void A_wrong_switch_is_named(string line, string told) =>
        Assert.Equal(told, Assert.Throws<FormatException>(() => Options.Parse(line.Split('|'))).Message);
}
