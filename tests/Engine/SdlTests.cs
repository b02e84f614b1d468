/*
 * Checks that Sdl.InShortLines breaks text only at spaces and keeps to 80 characters: the path has
 * 96 and no space, so it stands alone and "(denied)" follows on the last line.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public class SdlTests
{
    [Fact]
    public void Long_messages_are_broken_between_words_and_short_lines_stay()
    {
        string path = "/home/" + new string('x', 90), words = string.Join(' ', Enumerable.Repeat("word", 40));
        string[] lines = Sdl.InShortLines($"A short line.\n{words}\n{path} (denied)").Split('\n');
        Assert.Equal(("A short line.", path), (lines[0], lines[^2]));
        Assert.All(lines.Except([path]), line => Assert.InRange(line.Length, 1, 80));
        Assert.Equal($"A short line. {words} {path} (denied)", string.Join(' ', lines));
    }
}
