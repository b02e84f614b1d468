/*
 * Shows the VIP level, its bonuses and the progress towards the next goal. All that changes is
 * written in Show, and no event is observed, so the numbers stay as they were at the opening until
 * the next Show.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What the VIP level gives, and how many videos lead to the next.</summary>
sealed class PopupVipAds : SingletonPopup<PopupVipAds>
{
    readonly Image badge = new("rewards/vip_badge") { Size = new(190) };
    readonly VipBonuses bonuses = new() { Align = At.Middle };
    readonly FillBar sliderProgressBar = new(Style.Yellow) { Stretch = Stretch.Width, Height = 38 };

    public override void Show()
    {
        base.Show();
        // Read once, so that the bonuses and the goal belong to the same level.
        DBFavour vip = FavourUtils.Vip;
        bonuses.Show(vip);
        // The bar gets the total of videos and not those since the last level: a total of 23 and a
        // goal of 50 show as 23 of 50.
        sliderProgressBar.SetValue(FavourUtils.GetTotalFavourAdWatched(), vip.goal);
        badge.PopIn(0.1f);
    }

    protected override UiNode Build() => new PopupFrame("VIP", width: 540)
    {
        RibbonStyle = Style.Purple,
        Gap = 14,
        Content =
        [
            new Showcase
            {
                Stretch = Stretch.Width, Height = 330, RaysAt = new(0.5f, 0.33f), RaysColor = Rarity.Color((int)ItemRarity.Epic),
                Content = [new Column(gap: 4) { Anchor = At.Middle, Content = [badge, bonuses] }],
            },
            new Label("Favour/vip_desc", Theme.Body) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
            new Row(Theme.IconGap) { Stretch = Stretch.Width, Margin = new(16, 0), Content = [new Image("ui/ad") { Size = new(48) }, sliderProgressBar] },
        ],
    };
}
