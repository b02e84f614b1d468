using Velduran.Engine;

namespace Velduran;

/// <summary>What an item does in words, and how long it rests afterwards.</summary>
sealed class ItemDescription : Panel
{
    readonly Label text = new("", Theme.Body) { Stretch = Stretch.Both, Lines = 3 };
    readonly IconText cooldown = new("ui/clock", "", Theme.RowTitle.Sized(20), iconSize: 32);

    public ItemDescription() : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 96);
        Compose(new Row(gap: 16) { Stretch = Stretch.Both, Padding = new(24, 6, 20, 12), Content = [text, cooldown] });
    }

    /// <summary>Nothing at all is seen without a text.</summary>
    /// <param name="seconds">0 for what never rests.</param>
    public void Show(string words, float seconds)
    {
        Active = words != "";
        text.Text = words;
        cooldown.Active = seconds > 0;
        cooldown.Text = $"{seconds:0.#} s";
    }
}
