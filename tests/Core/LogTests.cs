/*
 * Checks what the log writes, by swapping the static writer for a list and turning test mode on.
 * Both hold for the whole program, so Dispose puts back the writer and turns test mode off.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>For tests that change what holds for the whole program, such as <see cref="Constants"/>: they run alone.</summary>
[CollectionDefinition(nameof(ChangesTheProgram), DisableParallelization = true)]
public class ChangesTheProgram;

/// <summary>
/// Without this collection, tests running at the same time could write into this list or lose their
/// own lines.
/// </summary>
[Collection(nameof(ChangesTheProgram))]
public sealed class LogTests : IDisposable
{
    /// <summary>
    /// Field initialisers run before the constructor, so this still gets the earlier writer.
    /// </summary>
    readonly Action<string> before = Log.Write;
    readonly List<string> lines = [];

    public LogTests()
    {
        Log.Write = lines.Add;
        Constants.TEST_MODE = true;
    }

    public void Dispose()
    {
        Log.Write = before;
        Constants.TEST_MODE = false;
    }

    [Fact]
    public void Lines_show_every_value()
    {
        // Each value is followed by a blank, the last one too, and null is written as a word.
        SimpleLog.Log("a", null, 3);
        SimpleLog.Log((string?)null);
        SimpleLog.LogEvent("x", null);
        SimpleLog.LogEvent("x", new Dictionary<string, object?> { ["level"] = 3, ["name"] = null });
        Assert.Equal(["a null 3 ", "null", "TRACKING: Log event:x ----> ", "TRACKING: Log event:x ----> level:3|name:null|"], lines);
    }

    [Fact]
    public void Secrets_stay_out_of_the_log()
    {
        SimpleLog.LogObject(new { username = "bob", token = "secret" });
        // The property named token is left out, while the rest of the object is written.
        Assert.Equal(["{\"username\":\"bob\"}"], lines);
    }

    [Fact]
    public void The_log_is_silent_unless_it_is_wanted()
    {
        Constants.TEST_MODE = false;
        SimpleLog.Log("a", 1);
        SimpleLog.LogError("a");
        SimpleLog.LogObject(new object());
        Assert.Empty(lines);
    }
}
