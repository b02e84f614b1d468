/*
 * Shows the player's number of coins between the coin's icon and a plus sign. The number is
 * written by UpdateUI alone, so the owner has to call it once at the start and again after each
 * change.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The coins that the player holds; a tap buys more.</summary>
sealed class SeasonCoins : Pressable
{
    /// <summary>
    /// Shared with the buying popup, so that both picture the same coin.
    /// </summary>
    public const string Icon = "icons/currency/season_event_token";

    readonly Label count = new("", Theme.Title.Sized(27)) { Stretch = Stretch.Width };

    public SeasonCoins() : base("btnBuyToken")
    {
        Size = new(218, 64);
        Look = new Panel("ui/panel_tooltip")
        {
            Stretch = Stretch.Both, Blocks = false,
            Content = [new Row(gap: 10) { Stretch = Stretch.Both, Padding = new(16, 0), Content = [new Image(Icon) { Size = new(44) }, count, new Image("ui/plus") { Size = new(28) }] }],
        };
        Compose(Look);
    }

    protected override UiNode Look { get; }

    public void UpdateUI() => count.Write($"×{DBHelper.GetUserEventToken():N0}");
}
