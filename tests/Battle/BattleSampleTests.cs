/*
 * Plays the pages of each sample sheet for 140 frames of 0.05 seconds, seven seconds in all, and
 * gathers the errors they log. The empty name put in front opens the sheet without a page.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>
/// Log.Write is static and replaced during the test, hence the shared collection.
/// </summary>
[Collection(nameof(ChangesTheProgram))]
public sealed class BattleSampleTests
{
    public static TheoryData<string> Sheets => ["monsters", "moments", "effects", "timed", "hand", "skills", "heroskills", "perkskills", "weapons", "signs", "field", "dungeon"];

    /// <summary>A routine that fails only tells the log, so that is where to look.</summary>
    [Theory]
    [MemberData(nameof(Sheets))]
    public void Every_page_plays_without_an_error(string name)
    {
        using var session = new TemporarySession();
        OfflineMgr.InitData("");
        Stage stage = GameSession.Current.Stage;
        List<string> errors = [];
        Action<string> usual = Log.Write;
        try
        {
            foreach (string page in Screens.Samples.Single(sheet => sheet.Name == name).Pages().Prepend(""))
            {
                // Set anew for each page so that an error names the page it came from.
                Log.Write = line => { if (line.StartsWith("error")) errors.Add($"{page}: {line}"); };
                Screens.Open(stage, $"{name}/{page.ToUpperInvariant()}");
                for (int frame = 0; frame < 140; frame++) stage.Advance(0.05f);
            }
        }
        finally
        {
            // Restored even after a failure, or later tests would write into this list.
            Log.Write = usual;
        }
        Assert.Empty(errors);
    }
}
