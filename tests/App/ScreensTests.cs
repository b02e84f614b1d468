using System.Collections.Concurrent;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>What "--open" shows is rarely looked at, and an error in a frame ends nothing: it only stands in the log.</summary>
[Collection(nameof(ChangesTheProgram))]
public sealed class ScreensTests : ScreenTest
{
    public static TheoryData<string> Names
    {
        get
        {
            using var tables = new TemporarySession();
            return [.. Screens.Addresses];
        }
    }

    [Theory]
    [MemberData(nameof(Names))]
    public void A_screen_opens_by_its_name_and_runs_without_complaint(string name)
    {
        Action<string> before = Log.Write;
        ConcurrentQueue<string> lines = [];
        Log.Write = lines.Enqueue;
        try
        {
            Screens.Open(stage, name);
            Wait(2);
        }
        finally { Log.Write = before; }
        Assert.DoesNotContain(lines, static line => line.StartsWith("error:") || line.StartsWith("warning:"));
    }
}
