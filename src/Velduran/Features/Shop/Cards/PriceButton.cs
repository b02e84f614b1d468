/*
 * Turns a price unit into the look of a buy button: style, icon, text, letters and notice.
 * ShowPrice sets them all anew at each call, so a card that wants something else on the button
 * must change it afterwards.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Buys, and says for what: nothing, a video, a key, gold, rubies or money.</summary>
sealed class PriceButton : Button
{
    const string Key = "key_";

    /// <summary>
    /// The letters as first given; each price starts from these, so the look of an earlier price
    /// does not linger.
    /// </summary>
    readonly TextStyle letters;

    public PriceButton(string name, float letters = 22) : base(name, Style.Green) => Letters = this.letters = Theme.Button.Sized(letters);

    /// <param name="left">How often it is still free today; 0 says nothing.</param>
    public void ShowPrice(DBShopItem item, string unit, double price, int left = 0)
    {
        DBGameData? player = DBHelper.GetGameData();
        // With 3 left the video text ends in " (3)"; with 1 or 0 nothing is added. The other units
        // ignore it.
        string more = left > 1 ? $" ({left})" : "";
        (Style, Icon, Text) = unit switch
        {
            "free" => (Style.Green, "", "Shop/Free"),
            "ad" when QZAdUtils.CheckCanUseSkipAdsToken() => (Style.Green, "icons/currency/skip_ads_token", QZAdUtils.WriteSkipAdsToken()),
            "ad" => (Style.Green, "ui/ad", LanguageUtils.GetLocalizeShort("free", LanguageCategory.Common) + more),
            "usd" => (Style.Purple, "", PurchaseStore.GetPriceText(item)),
            "ruby" or "gold" => (Style.Blue, "icons/currency/" + unit, $"{Math.Truncate(price):N0}"),
            _ when unit.StartsWith(Key) => (Style.Green, "icons/currency/" + unit, $"{DBHelper.GetKey(unit[Key.Length..])}/{price}"),
            _ => (Style.Gray, "ui/lock", ""),
        };
        // Prices are cut to whole numbers as on the button, so 99.9 rubies need 99. Without player
        // data the comparison is false; units other than rubies, gold and keys count as
        // affordable.
        bool isAffordable = unit switch
        {
            "ruby" => player?.ruby >= Math.Truncate(price),
            "gold" => player?.gold >= Math.Truncate(price),
            _ => !unit.StartsWith(Key) || DBHelper.GetKey(unit[Key.Length..]) >= price,
        };
        Letters = letters.AsPrice(isAffordable);
        this.ShowNotice(unit is "free" or "ad" || unit.StartsWith(Key) && isAffordable);
    }
}
