/*
 * Writes the player's luminous on the hut's sign, and picks the line below it by whether
 * AlchemyPanel still has anyone left.
 */
namespace Velduran;

/// <summary>The witch's hut: the luminous.</summary>
sealed class UICastleAlchemyItem()
    : CastleItem(CastleMode.Alchemy, "castle/witch_hut", foot: new(170, 770), height: 300, signAside: -10, doorAside: -34, Style.Purple, "luminous")
{
    protected override void ShowSign()
    {
        item_count.Text = Readable.Number(Player.luminous);
        txtTime.Text = Text(AlchemyPanel.IsAnyoneLeft ? "Alchemy_desc" : "Alchemy_shop");
    }
}
