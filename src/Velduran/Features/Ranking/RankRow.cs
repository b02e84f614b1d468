using Velduran.Engine;

namespace Velduran;

/// <summary>A line of a board. The first three places have a medal and its colour, the player's own is blue.</summary>
class RankRow : UiNode
{
    public const float Step = 90;

    static readonly string[] podium = ["arena/row", "arena/row_second", "arena/row_third"];

    readonly Image plate = new("ui/panel_row") { Stretch = Stretch.Both };
    readonly Image medal = new("arena/medal_1") { Size = new(66, 77), Anchor = At.Middle, Position = new(0, 2) };
    readonly Label txtRank = new("", Theme.RowTitle.Sized(24)) { Stretch = Stretch.Both, Align = At.Middle };
    readonly Row line = new(gap: 10) { Stretch = Stretch.Both, Padding = new(8, 2, 12, 6) };

    /// <param name="placeWidth">Room for the medal or the number; what is put into the row follows.</param>
    public RankRow(float placeWidth = 68, float height = 84)
    {
        (Stretch, Height) = (Stretch.Width, height);
        line.Add(new UiNode { Size = new(placeWidth, 76), Content = [medal, txtRank] });
        Compose(plate, line);
    }

    protected override Node Inside => line;

    /// <param name="text">In place of the number, for several places at once.</param>
    public void SetRankBg(int rank, bool isMine, string? text = null)
    {
        bool hasMedal = rank >= 1 && rank <= podium.Length;
        (medal.Active, txtRank.Active) = (hasMedal, !hasMedal);
        plate.Show(hasMedal ? podium[rank - 1] : isMine ? "arena/row_mine" : "ui/panel_row");
        if (hasMedal) medal.Show($"arena/medal_{rank}");
        else txtRank.Text = text ?? (rank > 0 ? Readable.Number(rank) : "-");
    }
}
