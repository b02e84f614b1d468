/*
 * Writes the shovels as owned/maximum on the crypt's sign, with a countdown, or else a fixed text,
 * below.
 */
using static Velduran.CastleGraveyardItemType;

namespace Velduran;

/// <summary>The crypt: the shovels, and when the next one comes.</summary>
sealed class UICastleGraveyardItem()
    : CastleItem(CastleMode.Graveyard, "castle/crypt", foot: new(452, 1036), height: 260, signAside: 4, doorAside: 0, Style.Green, "graveyard_shovel")
{
    protected override void ShowSign()
    {
        // Comes before the count is read, so that the sign shows the state after this check.
        CastleGraveyardUtils.CheckLoadGraveyardActiveItem(Shovel);
        item_count.Write($"{Player.graveyard_shovel:N0}/{CastleGraveyardUtils.GetMaxShovelCount()}");
        // Without a countdown, a full store is told apart from the plain description.
        txtTime.Text = CastleGraveyardUtils.SecondsToNext(Shovel) is { } seconds ? string.Format(Text("graveyard_get_shovel_in_time"), 1, Readable.Time(seconds))
            : Text(CastleGraveyardUtils.IsFull(Shovel) ? "graveyard_shovel_full" : "Graveyard_desc");
    }
}
