/*
 * Checks how a text is prepared and measured before it is drawn: separators, colour tags, missing
 * letters, line breaks and shrinking. Block builds a text in a shared style of size 20, and the
 * tests compare Drawn or the measured size. The last test puts a label on a stage to watch its
 * allocations.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class TextTests
{
    static readonly Font font = new(BuiltContent.PathOf("fonts/OpenSans-ExtraBold.ttf"));
    static readonly TextStyle style = new(font, 20, Color.White);

    static TextBlock Block(string text)
    {
        var block = new TextBlock(style);
        block.Set(text);
        return block;
    }

    /// <summary>
    /// Points and commas are swapped only inside real numbers. The blanks in "5, 6" mark a list,
    /// "1,2,3" has no groups of three digits, and "v.1.0.3" has too many points, so all of these
    /// stay.
    /// </summary>
    [Theory]
    [InlineData("3,200", "3.200")]
    [InlineData("+1,234,567.5% em 0.25 s.", "+1.234.567,5% em 0,25 s.")]
    [InlineData("<color=lime>8,718</color>/12.3A", "8.718/12,3A")]
    [InlineData("12. Ganhe 5, 6 ou 7.", "12. Ganhe 5, 6 ou 7.")]
    [InlineData("v.1.0.3 e 1,2,3", "v.1.0.3 e 1,2,3")]
    public void Only_numbers_change_their_separators(string given, string drawn)
    {
        var block = new TextBlock(style with { HasDecimalComma = static () => true });
        block.Set(given);
        Assert.Equal(drawn, block.Drawn);
        // Only the drawn form changes. Text still returns what was set, tags included.
        Assert.Equal(given, block.Text);
    }

    [Theory]
    [InlineData("Attack <color=lime>+5</color>", "Attack +5", "a named colour")]
    [InlineData("<color='#f00'>a<color=#00FF00>b</color>c</color>", "abc", "nested, quoted")]
    [InlineData("a < b <colour> <color=nonsense>", "a < b <colour> <color=nonsense>", "no tags at all")]
    public void Tags_take_no_room(string text, string plain, string why) =>
        Assert.True(Block(plain).Measure(999, 1) == Block(text).Measure(999, 1) || text == plain, why);

    /// <summary>
    /// Each character without a glyph becomes one question mark. The face is a surrogate pair
    /// followed by a variation selector, three chars in all, yet gives a single mark, and the wide
    /// blank before it is kept.
    /// </summary>
    [Theory]
    [InlineData("日本語", "???", "a name from elsewhere is seen")]
    [InlineData("Ana\u2003\ud83d\ude00\ufe0f", "Ana\u2003?", "a face, and what colours it")]
    [InlineData("Μάγος Иван", "Μάγος Иван", "what has letters keeps them")]
    public void What_has_no_letters_is_not_invisible(string given, string drawn, string why) => Assert.True(Block(given).Drawn == drawn, why);

    [Fact]
    public void Long_texts_break_at_blanks_and_then_shrink()
    {
        TextBlock text = Block("Your progress is saved. You can come back at any time.");
        Vector2 natural = text.NaturalSize;
        Assert.Equal(20 * TextBlock.LineHeight, natural.Y, 3);

        // At 60 percent of the width the text needs two of its three permitted lines, and neither
        // may be wider than the limit.
        Vector2 broken = text.Measure(natural.X * 0.6f, 3);
        Assert.Equal(2 * natural.Y, broken.Y, 3);
        Assert.InRange(broken.X, natural.X * 0.4f, natural.X * 0.6f);

        // With one line permitted it cannot break, so width and height both shrink to 80 percent.
        Vector2 shrunk = text.Measure(natural.X * 0.8f, 1);
        Assert.Equal(natural.X * 0.8f, shrunk.X, 0.1f);
        Assert.Equal(natural.Y * 0.8f, shrunk.Y, 0.1f);
    }

    [Fact]
    public void Lines_that_a_text_brings_never_make_it_grow()
    {
        TextBlock text = Block("Hero element: Fire\nAttack: +5%");
        // The limit of one line does not count against a break in the text itself, and the room to
        // spare in the next check must not enlarge it either.
        Assert.Equal(text.NaturalSize, text.Measure(float.PositiveInfinity, 1));
        Assert.Equal(text.NaturalSize, text.Measure(text.NaturalSize.X * 3, 1));
    }

    [Fact]
    public void A_counting_label_allocates_nothing()
    {
        using var stage = new Stage();
        var label = new Label("0", style);
        stage.Scene.Add(new Canvas("test") { label });
        Assert.Equal(0, Garbage.Of(() =>
        {
            for (int i = 0; i < 1000; i++)
            {
                // Building a string here would allocate at each call, so Write has to take the
                // pieces without making one.
                label.Write($"{i} / {1000}");
                // Ten of the rounds also advance the stage, so the work of a frame on the changed
                // label is measured too.
                if (i % 100 == 0) stage.Advance(0.01f);
            }
        }));
        Assert.Equal("999 / 1000", label.Text);
    }
}
