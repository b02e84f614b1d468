using Velduran.Engine;

namespace Velduran;

/// <summary>A word that sorts an item, such as the family of a pet.</summary>
sealed class ItemTag : Panel
{
    readonly Label label = new("", Theme.Amount.Sized(15)) { Align = At.Middle };

    public ItemTag() : base("ui/panel_tooltip")
    {
        (Blocks, Height, Padding, Align) = (false, 28, new(14, 0, 14, 3), At.Middle);
        Compose(label);
    }

    public string Text { set => label.Text = value; }
}
