using System.Collections.Concurrent;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>What "--open" shows is rarely looked at, and an error in a frame ends nothing: it only stands in the log.</summary>
[Collection(nameof(ChangesTheProgram))]
public sealed class ScreensTests : ScreenTest
{
    /// <summary>Those of the battle have <see cref="BattleSampleTests"/>.</summary>
    public static TheoryData<string> Names =>
    [
        "splash", "home", "battle", "shop", "shop/scene", "shop/pieces", "tutorial", "tutorial/Reveal", "tutorial/Dialog", "tutorial/Highlight",
        .. Gallery.Pages.Select(static page => "gallery/" + page.Title), .. FigureSamples.Pages.Select(static page => "figures/" + page.Title),
        .. ShopSample.Places.Select(static place => "shop/" + place), .. LoadoutSample.Places.Select(static place => "loadout/" + place),
    ];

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
