/*
 * Shows one chest with up to three ways to open it: by video, for its usual price, or ten at once.
 * SetShopItem stores the row and ends in ReloadShopItem, which asks ShopUtils for the present
 * status and sets the three buttons from it. The click handlers read the stored row when they run,
 * so a card given another row opens that one.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>A chest: for its price or a key at any time, some every few hours for a video, some ten at once.</summary>
sealed class ShopChestItem : Card, IShopItem
{
    const float TextsFrom = 196, TextWidth = 360;

    readonly ChestAnimation chest = new(140) { Position = new(28, 10) };
    readonly Label title = new("", Theme.Button.Sized(25)) { Position = new(TextsFrom, 16), Size = new(TextWidth, 34) };
    readonly Label description = new("", Theme.Warm.Sized(17)) { Position = new(TextsFrom, 52), Size = new(TextWidth, 52), Lines = 2, Align = At.UpperLeft };
    readonly Label promise = new("", Theme.Amount.Sized(17).In(Theme.Gold)) { Position = new(TextsFrom, 106), Size = new(TextWidth, 46), Lines = 2, Align = At.UpperLeft };
    readonly PriceButton video = NewButton("btnAds"), buy = NewButton("btnBuy"), ten = NewButton("btnBuy10");
    /// <summary>
    /// An empty row until SetShopItem gives the real one.
    /// </summary>
    DBShopItem item = new();

    public ShopChestItem()
    {
        (Height, RaysAt) = (286, new(0.17f, 0.5f));
        video.OnClick = () => ShopHelper.ClickOpenChest(item, clickAds: true);
        // While the video is off its text is the waiting time, so the button's own text completes
        // the sentence.
        video.OnRefused = () => Toast.showToast(LanguageUtils.GetLocalizeShort("free_in", LanguageCategory.Shop) + video.Text);
        buy.OnClick = () => ShopHelper.ClickOpenChest(item);
        buy.OnRefused = static () => Toast.showToast("Shop/of_no_use");
        ten.OnClick = () => ShopHelper.ClickOpen10Chest(item);
        ten.Add(new Label("×10", Theme.Warm.Sized(17)));
        Content = [chest, title, description, promise];
        Foot = [video, buy, ten];
    }

    public void SetShopItem(DBShopItem row)
    {
        item = row;
        (Name, title.Text) = (row.name_code, "Shop/" + row.name_code);
        chest.m_ChestType = row.data.icon;
        ReloadShopItem();
    }

    public void ReloadShopItem()
    {
        (description.Text, promise.Text) = (ShopWare.DescriptionOf(item), Promise());

        ShopSaleStatus status = ShopUtils.GetChestStatus(item);
        video.Active = item.data.sale_time > 0;
        // ShowPrice comes first, because it sets icon, text and notice for a video that is ready;
        // the lines below replace them while the player has to wait.
        video.ShowPrice(item, "ad", 0);
        video.ShowNotice(status.ads_available);
        video.IsOff = !status.ads_available;
        // The wait is in minutes and is shown as at least one, so a wait of 0 gives 60 seconds and
        // not an empty time.
        if (!status.ads_available) (video.Icon, video.Text) = ("ui/clock", Readable.Time(Math.Max(1, status.sale_wait) * 60));
        buy.ShowPrice(item, status.price_unit, status.price);
        // The price stays readable, but a tap is refused with the toast set in the constructor.
        buy.IsOff = ShopUtils.IsForNothing(item, status.price_unit);
        // An empty second unit means that the chest is not sold by ten.
        ten.Active = status.alt_price_unit != "";
        if (ten.Active) ten.ShowPrice(item, status.alt_price_unit, status.alt_price);
    }

    protected override void Enabled() => chest.ShowAnim();

    /// <summary>How soon a better box is due.</summary>
    string Promise()
    {
        ShopItemData data = item.data;
        if (data.pity_box == "") return "";
        string special = item.category == "SpecialChest" ? "txt_special" : "txt";
        // Purchases so far are taken from the count: with a count of 10 and 8 bought, 2 are left.
        // The second box has a counter of its own, under the name with "alt_" before it.
        string text = Line(special + "_pity", data.pity_count - DBHelper.GetShopBuy(item.name_code));
        return data.alt_pity_box == "" ? text
            : $"{text}\n{Line("txt_special_alt_pity", data.alt_pity_count - DBHelper.GetShopBuy("alt_" + item.name_code))}";
    }

    /// <summary>
    /// More than 1 left picks the text with a count, and 1 or less the text of a guarantee.
    /// </summary>
    static string Line(string key, int left) =>
        string.Format(LanguageUtils.GetLocalizeShort(key + (left > 1 ? "_count" : "_guarantee"), LanguageCategory.Shop), left);

    static PriceButton NewButton(string name) => new(name) { Size = new(186, 76) };
}
