using Velduran.Engine;

namespace Velduran;

/// <summary>One way to get what is missing: what it brings, and the button that leads there.</summary>
sealed class WayToGet : Panel
{
    readonly ItemReward amount = new(74) { IsTouchable = false };
    readonly Image place = new("ui/lock") { Size = new(74) };
    readonly Label text = new("", Theme.Body) { Stretch = Stretch.Width, Lines = 3 };
    readonly PriceButton button;

    /// <param name="name">Of its button.</param>
    public WayToGet(string name, Action onClick) : base("ui/panel_row")
    {
        (Stretch, Height) = (Stretch.Width, 108);
        button = new(name) { Size = new(170, 72), OnClick = onClick };
        Compose(new Row(Theme.IconGap) { Stretch = Stretch.Both, Padding = new(16, 4, 14, 10), Content = [amount, place, text, button] });
    }

    /// <summary>The place where it is earned. A locked one says what opens it.</summary>
    public void ShowPlace(GameFeature feature)
    {
        (amount.Active, place.Active) = (false, true);
        place.Show(GameFeaturesUtils.GetFeatureImage(feature));
        text.Text = $"GameFeatures/go_to_{feature}_desc";
        bool isOpen = GameFeaturesUtils.IsUnlockedFeature(feature);
        (button.Style, button.Text, button.Icon) = (isOpen ? Style.Blue : Style.Gray, "Common/go", isOpen ? "" : "ui/lock");
    }

    /// <param name="unit">A video or money.</param>
    public void ShowAmount(ItemRewardData reward, DBShopItem pack, string unit)
    {
        (amount.Active, place.Active) = (true, false);
        amount.SetData(reward);
        text.Text = reward.GetRewardName();
        button.ShowPrice(pack, unit, 0);
    }
}
