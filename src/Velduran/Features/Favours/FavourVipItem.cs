/*
 * Shows the VIP level with its bonuses as a row that opens PopupVipAds. The numbers are drawn by
 * VipBonuses, a column which that popup uses as well. Neither class follows the data by itself:
 * the owner calls UpdateUI or Show whenever the level may have changed.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The purple row with the VIP level; a tap tells more.</summary>
sealed class FavourVipItem : Pressable
{
    readonly VipBonuses bonuses = new() { Position = new(148, 22) };

    public FavourVipItem() : base("btnVip")
    {
        (Size, OnClick) = (new(532, 134), static () => PopupVipAds.getInstance().Show());
        // The rays turn about a point behind the badge: 0.13 of the width of 532 is about 69, and
        // the badge has its middle at 12 + 62 = 74.
        var rays = new Cutout("ui/light_rays") { Stretch = Stretch.Both, Margin = new(6, 6, 6, 12), Radius = 16, PictureSize = 230, PictureMiddle = new(0.13f, 0.5f), Alpha = 0.6f };
        // Look has no setter, so it must be assigned here in the constructor; the same expression
        // hands it to Compose.
        Compose(Look = new("ui/panel_row_purple")
        {
            Stretch = Stretch.Both, Blocks = false,
            Content =
            [
                rays, new Image("rewards/vip_badge") { Size = new(124), Position = new(12, 2) }, bonuses,
                new Image("ui/btn_info") { Size = new(52), Anchor = At.LowerRight, Position = new(-20, -24) },
            ],
        });
    }

    protected override Panel Look { get; }

    public void UpdateUI() => bonuses.Show(FavourUtils.Vip);
}

/// <summary>A VIP level and what it adds to attack and health.</summary>
sealed class VipBonuses : Column
{
    readonly Label txtVipLevel = new("", Theme.Title.In(Theme.Gold));
    readonly IconText txtAtkPercent = new("icons/stats/ATK", "", Theme.Button.Sized(23), iconSize: 34), txtHpPercent = new("icons/stats/HP", "", Theme.Button.Sized(23), iconSize: 34);

    public VipBonuses() : base(gap: 8)
    {
        Align = At.Left;
        Compose(new Row(gap: 14) { txtVipLevel, new Label("Favour/vip_title", Theme.Amount) }, new Row(gap: 22) { txtAtkPercent, txtHpPercent });
    }

    /// <summary>
    /// All three texts come from one DBFavour, so level and bonuses can't disagree.
    /// </summary>
    public void Show(DBFavour vip) =>
        (txtVipLevel.Text, txtAtkPercent.Text, txtHpPercent.Text) = ($"VIP {vip.level}", "+" + Readable.Percent(vip.value.ATK), "+" + Readable.Percent(vip.value.HP));
}
