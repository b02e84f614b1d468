/*
 * Lays out one row of the league table and fills it. SetPlayerData writes the place, face, name,
 * power, points and arrow anew at each call, so the same row can serve one player after another.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A player in the league, and which way the place leads when the season ends.</summary>
sealed class ArenaLeaderboardItem : RankRow
{
    readonly Avatar imgAvatar = new(size: 66) { IsTouchable = false };
    readonly Label txtName = new("", Theme.RowTitle.Sized(20).AsTyped()) { Stretch = Stretch.Width, Height = 30, Align = At.Left };
    readonly IconText txtPower = new(ArenaIcons.Power, "", Theme.Note, iconSize: 24);
    readonly IconText txtPoint = new(ArenaIcons.Points, "", Theme.RowTitle.Sized(22), iconSize: 36) { Width = 116, Align = At.Left };
    readonly Image imgArrow = new("ui/arrow_up") { Size = new(34) };

    public ArenaLeaderboardItem() =>
        Content = [imgAvatar, new Column { Stretch = Stretch.Width, Align = At.Left, Content = [txtName, txtPower] }, txtPoint, imgArrow];

    public void SetPlayerData(RankingInfo player, bool isMine, ArenaRankStatus status)
    {
        SetRankBg(player.getRank(), isMine);
        imgAvatar.LoadAvatar(player.avatar);
        txtName.Text = $"{LanguageUtils.WriteLevel(player.level)} - {player.getDisplayName()}";
        (txtPower.Text, txtPoint.Text) = (Readable.Short(player.getTotalPower()), Readable.Number(player.total_point));
        // None hides the arrow through its alpha and leaves it active in the row. Of the other
        // states only Demote points down; the rest get the up arrow.
        imgArrow.Alpha = status == ArenaRankStatus.None ? 0 : 1;
        imgArrow.Show(status == ArenaRankStatus.Demote ? "ui/arrow_down" : "ui/arrow_up");
    }
}
