/*
 * Picks one reachable control per call, taps it and tells whether a click came of it. The counts
 * of earlier taps live in a file, one name per line, so the next process goes on where this one
 * was killed.
 */
using Velduran.Engine;

namespace Velduran.KillTest;

/// <summary>Taps anything that a player could, first what was tapped least. It remembers that over a death.</summary>
sealed class Hand(string memory)
{
    /// <summary>Whoever taps these wants everything gone.</summary>
    static readonly string[] farewells = ["btnClearData", "btnLogout"];

    readonly Dictionary<string, int> taps = File.Exists(memory) ? File.ReadLines(memory).CountBy(static name => name).ToDictionary() : [];

    public string LastTap { get; private set; } = "before the first tap";

    /// <summary>Answers what has felt it, or none.</summary>
    public string? Tap(Stage stage)
    {
        string? felt = null;
        void Feel(TouchArea area) => felt = LastTap;
        // The random part is below 1, so it only decides between equal counts: 2 taps give less
        // than 3, and 3 taps at least 3.
        TouchArea? target = stage.Interface.Seen.OfType<TouchArea>().Where(static area => area is not Scroll && !farewells.Contains(area.Name) && area.IsInReach())
            .MinBy(area => taps.GetValueOrDefault(NameOf(area)) + Random.Shared.NextDouble());
        LastTap = target == null ? "the back key" : NameOf(target);
        taps[LastTap] = taps.GetValueOrDefault(LastTap) + 1;
        // Written before the tap, so that a tap which ends in death is counted too.
        File.AppendAllText(memory, LastTap + "\n");
        if (target == null) stage.Interface.GoBack();
        else
        {
            // Listens during this tap only; a click raised later is not reported.
            stage.Interface.Finger.Clicked += Feel;
            stage.Interface.Finger.Tap(target);
            stage.Interface.Finger.Clicked -= Feel;
        }
        return felt;
    }

    /// <summary>
    /// Climbs to the nearest popup, or else to the topmost UiNode, so that equal controls on
    /// different pages count apart. Line breaks would split a name in the file.
    /// </summary>
    static string NameOf(UiNode node)
    {
        Node page = node;
        while (page is not Popup && page.Parent is UiNode above) page = above;
        return $"{page.GetType().Name} > {node}".ReplaceLineEndings(" ");
    }
}
