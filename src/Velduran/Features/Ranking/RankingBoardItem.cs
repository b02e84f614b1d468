/*
 * Fills a RankRow with one player's picture, name and amount of gold or power. PopupRanking passes
 * rows through IsValid before they reach SetData. SetData writes the texts, the plate and the
 * photo anew each time, so a row can be used again for another player.
 */
using System.Globalization;
using Velduran.Engine;

namespace Velduran;

/// <summary>A player in a ranking: the photo, or else two letters on a plate whose colour stays with the name.</summary>
sealed class RankingBoardItem : RankRow
{
    const int SmallestPhoto = 10, Plates = 7;

    readonly Image plate = new(Rarity.Plate(0)) { Stretch = Stretch.Both };
    readonly Label txtAbbreviateName = new("", Theme.Amount.Sized(23).AsTyped()) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(6, 0, 6, 2) };
    readonly RemoteImage userAva = new(Rarity.Plate(0)) { Stretch = Stretch.Both, Margin = 7, Alpha = 0 };
    readonly Label txtName = new("", Theme.RowTitle.Sized(22).AsTyped()) { Stretch = Stretch.Width, Height = 34, Align = At.Left };
    readonly IconText txtTotalPoint = new(IconOf(RankType.Gold), "", Theme.RowTitle.Sized(22), iconSize: 38) { Width = 150, Align = At.Left };

    public RankingBoardItem() => Content = [new UiNode { Size = new(66), Content = [plate, txtAbbreviateName, userAva] }, txtName, txtTotalPoint];

    public static string IconOf(RankType type) => type == RankType.Gold ? "icons/currency/gold" : "Images/UI/Overall_ATK_icon";

    /// <summary>What a server has garbled is not shown.</summary>
    public static bool IsValid(RankingInfo? row) => row != null && int.TryParse(row.ranking, CultureInfo.InvariantCulture, out _)
        && row.gold >= 0 && IsAmount(row.getTotalGold()) && IsAmount(row.getTotalPower());

    public void SetData(RankType rankType, RankingInfo data, bool isMyInfo)
    {
        string name = data.getDisplayName();
        SetRankBg(data.getRank(), isMyInfo);
        (txtName.Text, txtAbbreviateName.Text) = (name, Abbreviate(name));
        (txtTotalPoint.Icon, txtTotalPoint.Text) = (IconOf(rankType), Readable.Short(rankType == RankType.Gold ? data.getTotalGold() : data.getTotalPower()));
        // The sum of the character codes modulo 7 picks the plate, so a name keeps its colour on
        // any board: "AB" gives 65 + 66 = 131, and 131 % 7 = 5.
        plate.Show(Rarity.Plate(name.Sum(static letter => letter) % Plates));
        // Hides the photo of the player whom this row showed before, so that the letters are seen
        // until the new one is there.
        userAva.Alpha = 0;
        // Only an avatar with "://" in it is taken as an address. The photo is made visible by the
        // callback alone, so a failed load leaves the letters.
        userAva.LoadImageFromURL(data.avatar.Contains("://") ? data.avatar : null, SmallestPhoto, isThere => userAva.Alpha = isThere ? 1 : 0);
    }

    /// <summary>
    /// The comparison alone would let positive infinity through, hence the test for a finite value.
    /// </summary>
    static bool IsAmount(double value) => double.IsFinite(value) && value >= 0;

    /// <summary>
    /// Counts text elements and not chars, so that an emoji or a letter with a combining mark is
    /// not cut in two. "anna" gives "AN"; a name of one element gives no letters at all.
    /// </summary>
    static string Abbreviate(string name) => new StringInfo(name) is { LengthInTextElements: >= 2 } letters ? letters.SubstringByTextElements(0, 2).ToUpperInvariant() : "";
}
