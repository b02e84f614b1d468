using Velduran.Engine;

namespace Velduran;

/// <summary>The head of a board: the league's cup between curtains, its name, and arrows to the leagues beside it.</summary>
class LeagueHall : UiNode
{
    public const float HallHeight = 440;

    readonly Ribbon txtRank;
    readonly LeagueCup cup = new() { Anchor = At.Top, Position = new(0, 114) };

    /// <param name="title">Until a league is shown.</param>
    public LeagueHall(string title)
    {
        (Stretch, Height) = (Stretch.Width, HallHeight);
        txtRank = new(title, shortest: 340) { Style = Style.Yellow, Anchor = At.Top, Position = new(0, 28) };
        Compose(
            new Cutout("arena/hall") { Stretch = Stretch.Both },
            new UiNode { Stretch = Stretch.Both, Clips = true, Content = [new Rays(560, alpha: 0.45f) { Position = new(0, 30) }] },
            cup, txtRank, btnPrevRank, btnNextRank);
    }

    public ArrowButton btnPrevRank { get; } = new("btnPrevRank", step: -1) { Anchor = At.Left, Position = new(8, 48), IsOff = true };

    public ArrowButton btnNextRank { get; } = new("btnNextRank", step: 1) { Anchor = At.Right, Position = new(-8, 48), IsOff = true };

    public void Show(RankLevelType level)
    {
        txtRank.Text = LeagueCup.NameOf(level);
        cup.Show(level);
    }
}
