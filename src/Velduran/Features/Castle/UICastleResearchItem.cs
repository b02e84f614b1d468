/*
 * Writes the research material on the library's sign and, while a research runs, shows its node in
 * small with the time left. Each ShowSign reads the state afresh from CastleResearchUtils.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The library: the bottled souls, the research under way, and how long it still takes.</summary>
sealed class UICastleResearchItem : CastleItem
{
    const float NodeSide = 68;

    /// <summary>
    /// Starts hidden; ShowSign turns it on only while a research runs. The scale brings the node
    /// from ResearchItem.Side down to NodeSide.
    /// </summary>
    readonly ResearchItem researchItem = new()
    {
        Scale = new(NodeSide / ResearchItem.Side), Anchor = At.LowerRight, Pivot = At.LowerRight, Position = new(14, -4),
        ShowsLevels = false, IsTouchable = false, Active = false,
    };

    public UICastleResearchItem()
        : base(CastleMode.Research, "castle/library", foot: new(474, 540), height: 330, signAside: 4, doorAside: 0, Style.Blue, "research_material") =>
        Sign.Add(researchItem);

    protected override void ShowSign()
    {
        ResearchType? running = CastleResearchUtils.Running;
        item_count.Text = Readable.Number(Player.research_material);
        researchItem.Active = running != null;
        if (running is { } type) researchItem.SetResearch(type);
        // No research is ruled out first, then one whose time is up, so only a running one gets a
        // countdown. Rounding up keeps 0.4 seconds from reading as 0.
        txtTime.Text = running == null ? Text(CastleResearchUtils.IsAllComplete ? "research_all" : "research_idle")
            : CastleResearchUtils.IsTimeUp ? Text("research_complete")
            : string.Format(Text("research_time_remain"), Readable.Time(Math.Ceiling(CastleResearchUtils.SecondsLeft)));
    }
}
