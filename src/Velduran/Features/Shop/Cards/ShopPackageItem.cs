/*
 * Shows a package with its contents, its worth, the time it ends and a button to buy it.
 * SetShopItem fills in what belongs to the row and then calls ReloadShopItem, which renews only
 * price, sold-out state and remaining time. Contents come from SummonUtils for packs that it
 * knows, and otherwise from opening the row's box through ShopOpenings.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A package of several things. What is seen on the card is what is in it.</summary>
sealed class ShopPackageItem : Card, IShopItem
{
    readonly Label title = new("", Theme.Button.Sized(25)) { Position = new(24, 14), Size = new(400, 34) };
    readonly Label description = new("", Theme.Warm.Sized(17)) { Position = new(24, 48), Size = new(520, 28) };
    readonly Row contents = new(gap: 14) { Position = new(24, 82) };
    readonly Label worth = new("", Theme.Amount.Sized(19).In(Theme.Gold)) { Anchor = At.UpperRight, Position = new(-22, 18) };
    readonly Label end = new("", Theme.Note) { Lines = 2, Align = At.Middle, Width = 240 };
    readonly PriceButton buy = new("btnBuy", letters: 25) { Size = new(260, 76) };
    /// <summary>
    /// An empty row until SetShopItem; the buy handler reads this field at the tap, so it buys the
    /// row set last.
    /// </summary>
    DBShopItem item = new();

    public ShopPackageItem()
    {
        (Height, RaysAt) = (306, new(0.5f, 0.7f));
        buy.OnClick = () => ShopHelper.ClickBuy(item);
        Content = [title, description, contents, worth];
        Foot = [end, buy];
    }

    public void SetShopItem(DBShopItem row)
    {
        item = row;
        (Name, title.Text, description.Text) = (row.name_code, "Shop/" + row.name_code, DescriptionOf(row));
        // A multiple above 1 is written into the "worth" text; at 1 or less there is no gain to
        // name, and the label says "hot".
        worth.Text = row.data.multiple > 1 ? string.Format(LanguageUtils.GetLocalizeShort("worth", LanguageCategory.Shop), row.data.multiple) : "Shop/hot";
        worth.Active = SummonUtils.OfPack(row) == null; // these are always there, at their usual price
        contents.Fill(ContentsOf(row), static (PackedReward cell, ItemRewardData reward) => cell.SetData(reward));
        ReloadShopItem();
    }

    /// <summary>
    /// Leaves title, contents and worth alone, so a row with other contents has to go through
    /// SetShopItem.
    /// </summary>
    public void ReloadShopItem()
    {
        UpdateStatus();
        UpdateTime();
    }

    void UpdateStatus()
    {
        ShopSaleStatus status = ShopUtils.GetChestStatus(item);
        buy.ShowPrice(item, status.price_unit, status.price);
        buy.IsOff = ShopUtils.IsSoldOut(item);
        // Has to follow ShowPrice, which would otherwise write the price over the words.
        if (buy.IsOff) (buy.Icon, buy.Text) = ("", "Shop/sold_out");
    }

    /// <summary>
    /// The label is seen only if ShopUtils reports a running time for the offer.
    /// </summary>
    void UpdateTime()
    {
        (end.Active, _, DateTime over) = ShopUtils.GetTimeOffer(item);
        // Seconds are cut to whole minutes before they are written: 150 seconds become 2 minutes,
        // passed on as 120.
        if (end.Active) end.Text = string.Format(LanguageUtils.GetLocalizeShort("end_in"), Readable.Time((int)(GameTime.SecondsTo(over) / 60) * 60.0));
    }

    /// <summary>
    /// A fuse offer names its piece of equipment within a shared sentence; other packages have a
    /// text key of their own, made from the row's name.
    /// </summary>
    static string DescriptionOf(DBShopItem row) => OfferFuseMgr.OfferOf(row) is { } fuse
        ? string.Format(LanguageUtils.GetLocalizeShort("fuse_offer_desc", LanguageCategory.Shop), LanguageUtils.GetLocalizeShort(fuse.itemNameCode, LanguageCategory.Equipment))
        : $"Shop/{row.name_code}_desc";

    /// <summary>Boxes of packages hold fixed things.</summary>
    static List<ItemRewardData> ContentsOf(DBShopItem row) => SummonUtils.OfPack(row) switch
    {
        { } type => [new() { count = SummonUtils.GetCountForMoney(type), type = SummonUtils.RewardOf(type) }],
        _ => OfferData.GetListItemRewardData(ShopOpenings.Open(row, row.box)),
    };

    sealed class PackedReward() : ItemReward(80);
}
