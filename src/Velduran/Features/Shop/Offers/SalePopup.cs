/*
 * Common ground for popups that sell a single article. A subclass returns Arrange from its Build,
 * with its own nodes around the buy button, and calls ShowSale to fill in the texts, price and
 * wares. A tap on the button reports the click, then hands the article and the subclass's OnPaid
 * to ShopHelper. The item field links the two: what ShowSale displayed last is what gets bought.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>One article for money on a stage of its own: picture, a few words, the wares, the price.</summary>
abstract class SalePopup<T> : SingletonPopup<T> where T : SalePopup<T>, new()
{
    const float WaresApart = 0.08f;

    protected readonly OfferStage stage = new();
    protected readonly PopupFrame frame = new() { RibbonStyle = Style.Red, Gap = 6 };
    readonly Label description = new("", Theme.RowTitle.Sized(22)) { Stretch = Stretch.Width, Height = 70, Lines = 2, Align = At.Middle, Margin = new(16, 0) };
    readonly Row wares = new(gap: 24) { Anchor = At.Middle, Position = new(0, -4) };
    readonly Button btnBuy = new("btnBuy", Style.Yellow) { Size = new(340, 92), Letters = Theme.Button.Sized(36) };
    DBShopItem item = new();

    /// <summary>Where the sale took place, for reports.</summary>
    protected abstract string Location { get; }

    protected abstract string ClickEvent { get; }

    protected PopupFrame Arrange(UiNode abovePrice, UiNode belowPrice)
    {
        btnBuy.OnClick = OnClickBuy;
        UiNode[] parts = [stage, description, new Showcase { Stretch = Stretch.Width, Height = 170, RaysColor = Theme.Dusk, Content = [wares] }, abovePrice, btnBuy, belowPrice];
        foreach (UiNode part in parts) frame.Add(part);
        return frame;
    }

    protected void ShowSale(DBShopItem article, string words)
    {
        base.Show();
        (item, frame.Title, description.Text, btnBuy.Text) = (article, "Shop/" + article.name_code, words, PurchaseStore.GetPriceText(article));
        List<ItemRewardData> contents = OfferData.GetListItemRewardData(ShopOpenings.Open(article, article.box));
        // Shares a width of 500 among the wares, less the gap: 3 would get about 142 and are held
        // to 132, while 5 get 76. The inner Max keeps an empty bundle from dividing by zero.
        float cellSize = Math.Min(132, 500f / Math.Max(1, contents.Count) - wares.Gap);
        // The first cell pops in as the hero lands, at 0.4 seconds, and the next follow at 0.48
        // and 0.56.
        foreach ((int place, ItemReward cell) in OfferMgr.Fill(wares, contents, null, cellSize).Index()) cell.PopIn(OfferStage.Lands + place * WaresApart);
    }

    /// <summary>Before the wares are shown.</summary>
    protected abstract void OnPaid();

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOffer();

    void OnClickBuy()
    {
        QZGameLog.LogEvent(ClickEvent, ("location", Location));
        ShopHelper.ClickBuyOffer(item, Location, OnPaid);
    }
}
