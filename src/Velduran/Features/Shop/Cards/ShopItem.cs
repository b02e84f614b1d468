/*
 * Shows one small article in one of two forms: a deal of the day, with a slot cell and a sale
 * badge, or a pack, with a picture and amounts. The row's category decides the form, both for what
 * is seen and for which ShopHelper method a tap calls. SetShopItem switches the parts and then
 * reloads; ReloadShopItem alone refreshes price and status for the row already stored.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A small card for gold, rubies, skip tokens and the deals of the day.</summary>
sealed class ShopItem : Panel, IShopItem
{
    readonly Label name = new("", Theme.Body.Sized(17)) { Stretch = Stretch.Width, Height = 42, Lines = 2, Align = At.Middle };
    readonly Image picture = new("ui/lock") { Size = new(88), Anchor = At.Top, Position = new(0, 6) };
    readonly Label amount = new("", Theme.Amount.Sized(20)), bonus = new("", Theme.Amount.In(Theme.Gold));
    readonly Row amounts;
    readonly BaseSlotItem cell = new(92, iconPart: 0.72f) { IsTouchable = false, Anchor = At.Middle, Position = new(0, -5) };
    readonly Label off = new("", Theme.Amount.Sized(17)) { Stretch = Stretch.Both, Align = At.Middle, Margin = new(6, 0, 6, 6) };
    readonly Panel sale;
    readonly PriceButton buy = new("btnBuy", letters: 20) { Stretch = Stretch.Width, Height = 64 };
    readonly Label bought = new("Shop/bought", Theme.Note) { Height = 64, Align = At.Middle };
    readonly IconText freeIn = new("ui/clock", "", Theme.Amount.Sized(16), iconSize: 22) { Position = new(8, 8), Active = false };
    DBShopItem item = new();

    public ShopItem() : base("ui/panel_card")
    {
        (Stretch, Height) = (Stretch.Width, 288);
        buy.OnClick = ClickBuy;
        amounts = new Row(gap: 5) { Anchor = At.Bottom, Position = new(0, -6), Content = [amount, bonus] };
        sale = new("ui/btn_red") { Size = new(84, 36), Position = new(4, 56), Rotation = 6, Blocks = false, Content = [off] };
        Compose(
            new Column
            {
                Stretch = Stretch.Both, Padding = new(14, 10, 14, 22), Gap = 14,
                Content = [name, new Showcase { Stretch = Stretch.Both, Content = [picture, amounts, cell, freeIn] }, buy, bought],
            },
            sale);
    }

    /// <summary>
    /// Read from the row each time, so the form follows whatever row was set last.
    /// </summary>
    bool IsDeal => item.category == "Daily";

    /// <summary>
    /// The row must be stored first, since IsDeal and the reload both look at it.
    /// </summary>
    public void SetShopItem(DBShopItem row)
    {
        item = row;
        (Name, name.Text) = (row.name_code, "Shop/" + row.name_code);
        (cell.Active, picture.Active, amounts.Active) = (IsDeal, !IsDeal, !IsDeal);
        ReloadShopItem();
    }

    public void ReloadShopItem()
    {
        if (IsDeal) ShowDeal(ShopWare.Of(item));
        else ShowPack(ShopWare.Of(item));
    }

    void ClickBuy()
    {
        if (IsDeal) ShopHelper.ClickBuyShopDaily(item);
        else ShopHelper.ClickBuy(item);
    }

    /// <summary>
    /// Picture, rarity and amount come from the reward of the deal, while price and whether it can
    /// still be bought come from its status. Once it cannot be bought, the "bought" label takes the
    /// button's place at the same height.
    /// </summary>
    void ShowDeal(ShopWare ware)
    {
        cell.Show(ware.Picture, (int)ware.Rarity);
        cell.Tag($"{ware.AmountText}");
        ShopDailyItem deal = ShopUtils.GetShopDailyItem(item);
        ShopDailyStatus status = ShopUtils.GetShopDailyStatus(item);
        sale.Active = deal.sale > 0;
        // The sale is a fraction: 0.3 is written as 30. Rounding before the cast matters, as a
        // product just below 30 would otherwise be cut to 29.
        off.Text = string.Format(LanguageUtils.GetLocalizeShort("off", LanguageCategory.Shop), (int)Math.Round(deal.sale * 100));
        (buy.Active, bought.Active) = (status.can_buy, !status.can_buy);
        // Purchases left today, for instance 3 allowed and 1 made gives 2; the button writes the
        // number only for a video.
        buy.ShowPrice(item, status.price_unit, status.price, item.data.max_buy - deal.buy_count);
    }

    void ShowPack(ShopWare ware)
    {
        picture.Show(ware.Picture);
        (amount.Text, bonus.Text) = (ware.AmountText, ware.BonusText);
        ShopSaleStatus status = ShopUtils.GetChestStatus(item);
        // Free takes and watched videos draw on the same allowance: of 5, with 1 taken and 2
        // watched, 2 are left.
        int left = DBHelper.GetMaxShopItemFree() - DBHelper.GetShopItemFree(item.name_code) - DBHelper.GetShopItemWatch(item.name_code);
        (sale.Active, buy.Active, bought.Active) = (false, true, false);
        // The clock is only for articles with a sale time, and only while no video is ready.
        freeIn.Active = item.data.sale_time > 0 && !status.ads_available;
        // Minutes turned into seconds, with one minute as the least that is shown.
        freeIn.Text = Readable.Time(Math.Max(1, status.sale_wait) * 60);
        // A ready video goes before the price. The number left is passed on only for the unit
        // "daily_free"; otherwise 0 keeps it off the button.
        if (status.ads_available) buy.ShowPrice(item, "ad", 0, status.alt_price_unit == "daily_free" ? left : 0);
        else buy.ShowPrice(item, status.price_unit, status.price);
    }
}
