using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A whole screen for a league: the hall, and under it tabs with the board.</summary>
sealed class LeaguePage : UiNode
{
    /// <param name="board">From top to bottom on the panel of the tabs.</param>
    public LeaguePage(LeagueHall hall, TabController tabs, UiNode[] board, Action close)
    {
        (Stretch, Blocks) = (Stretch.Both, true);
        tabs.Add(new UiNode { Stretch = Stretch.Both, Margin = new(16, 82, 16, 20), Content = [new Column(gap: 2) { Stretch = Stretch.Both, Content = [.. board] }] });
        Compose(new Area(new Color(74, 52, 150), new Color(40, 30, 108)) { Stretch = Stretch.Both }, hall, tabs,
            new CloseButton { Anchor = At.UpperRight, Position = new(-6, 6), OnClick = close });
    }

    /// <summary>Seen only with the server in the program.</summary>
    public static Label NewMadeUpNote() => new("Ranking/made_up", Theme.Note.Sized(16)) { Margin = new(0, 4, 0, 0), Active = APIService.getInstance().IsInside };
}
