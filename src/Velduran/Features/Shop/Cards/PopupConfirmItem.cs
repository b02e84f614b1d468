using Velduran.Engine;

namespace Velduran;

/// <summary>A line of a sum that the player is asked to agree to: a sign, and so many of something.</summary>
sealed class PopupConfirmItem : Row
{
    readonly Image symbol = new("ui/plus") { Size = new(36) };
    readonly BaseSlotItem cell = new(74) { IsTouchable = false };
    readonly Label result = new("", Theme.RowTitle);

    public PopupConfirmItem() : base(Theme.IconGap) => Compose(symbol, cell, result);

    /// <param name="icon">Without one the thing is named in words.</param>
    public void SetItem(string sign, ItemRarity rarity, string icon, string name, double amount)
    {
        symbol.Show(sign);
        (cell.Active, result.Active) = (icon != "", icon == "");
        if (cell.Active) cell.Show(icon, (int)rarity);
        cell.Tag($"{Readable.Number(amount)}");
        result.Text = $"{name} {Readable.Number(amount)}";
    }
}
