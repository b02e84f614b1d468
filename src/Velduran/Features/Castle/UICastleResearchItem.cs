namespace Velduran;

/// <summary>The library: the bottled souls, and how long the research under way still takes.</summary>
sealed class UICastleResearchItem()
    : CastleItem(CastleMode.Research, "castle/library", foot: new(474, 540), height: 330, signAside: 4, doorAside: 0, Style.Blue, "research_material")
{
    protected override void ShowSign()
    {
        item_count.Text = Readable.Number(Player.research_material);
        txtTime.Text = Player.researching_perk?.GetTimeRemain(GameSession.Current.Get<HeroMainStatModel>().research_spd_total.CalcValue()) switch
        {
            null => Text("research_idle"),
            > 0 and var seconds => string.Format(Text("research_time_remain"), Readable.Time(Math.Ceiling(seconds))),
            _ => Text("research_complete"),
        };
    }
}
