/*
 * Builds the head of one growth fund track and keeps it in step with the player's records. The
 * constructor creates both the buy button and the line that says the track is bought, and UpdateUI
 * decides which of them is seen. The page calls UpdateUI with each refresh of its status, and Grow
 * only after a purchase has gone through.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Stands over a track of the fund: its plant in the garden, its name, all the rubies that it pays, and its price.</summary>
sealed class FundHead : Column
{
    /// <summary>From its top to where the plant stands.</summary>
    public const float Ground = 200;

    /// <summary>
    /// Picked by (int)track, so the entries must stay in the order of the values of GrowthFundType.
    /// </summary>
    static readonly (string Picture, float Size, string Text)[] plants =
        [("rewards/fund_free", 112, "GrowthFund/free"), ("rewards/fund_seedling", 140, "GrowthFund/fund1"), ("rewards/fund_oak", 190, "GrowthFund/fund2")];

    readonly GrowthFundType track;
    readonly Image plant;
    readonly Rays rays;
    readonly IconText rubies = new("icons/currency/ruby", "", Theme.RowTitle.Sized(20), iconSize: 26) { Height = 30 };
    readonly Button btnBuy;
    readonly IconText planted;

    public FundHead(GrowthFundType track, Action<GrowthFundType> onBuy)
    {
        (string picture, float size, string text) = plants[(int)track];
        (float left, float width) = GrowthFundRewardItem.ColumnOf(track);
        (this.track, Width, Position, Align) = (track, width, new(left, 0), At.Top);
        (plant, rays) = (new(picture) { Size = new(size), Anchor = At.Middle }, new(size * 1.5f, alpha: 0.8f));
        btnBuy = new("btnPurchase" + track, track == GrowthFundType.Fund2 ? Style.Yellow : Style.Blue) { Size = new(Math.Min(width, 200), 66), OnClick = () => onBuy(track) };
        planted = new("ui/claimable", track == GrowthFundType.Free ? "GrowthFund/yours" : "GrowthFund/bought", Theme.Gain, iconSize: 30) { Height = 66 };
        // The top margin makes up for the size of the plant, so that they all stand on one line:
        // 88 + 112, 60 + 140 and 10 + 190 each come to Ground.
        var bed = new TouchArea("plant" + track) { Size = new(width, size), Margin = new(0, Ground - size, 0, 44), Content = [rays, plant] };
        bed.OnClick = () => PopupTooltip.ShowInfo(text + "_desc", bed, text);
        Compose(bed, new Label(text, Theme.RowTitle.Sized(23)) { Size = new(width, 32), Align = At.Middle }, rubies, btnBuy, planted);
    }

    public void UpdateUI()
    {
        bool isPlanted = GrowthFundUtils.IsPurchasedGF(track);
        (btnBuy.Active, planted.Active, rays.Active) = (!isPlanted, isPlanted, isPlanted && track != GrowthFundType.Free);
        if (!isPlanted) btnBuy.Text = PurchaseStore.GetPriceText(GrowthFundUtils.ArticleOf(track));
        // No step is left out for being out of reach or claimed already, so the total does not
        // shrink as the player takes his rewards.
        rubies.Text = Readable.Number(DBHelper.GetListDBGrowthFund().SelectMany(step => GrowthFundUtils.RewardsOf(step, track))
            .Where(static reward => reward.item_type == nameof(RewardType.ruby)).Sum(static reward => reward.amount));
    }

    public void Grow()
    {
        plant.PopIn(0);
        SoundConfig.getInstance().PlaySoundFundGrow();
    }

    /// <summary>
    /// The track's number shifts the phase by one radian from plant to plant, so they do not sway
    /// in step. The angle stays within 1.5 to either side.
    /// </summary>
    protected override void EveryFrame() => plant.Rotation = 1.5f * (float)Math.Sin(Clock.RealNow * 1.6 + (int)track);
}
