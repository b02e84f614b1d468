/*
 * Shows the player's money as a row of counters, some of which open a shop page or an explanation
 * when tapped. UpdateUI reads the figures from the records; it runs when the row is enabled and on
 * each UPDATE_MONEY event until it is disabled. The page that holds the row chooses the smaller
 * counters through the Show members. PopupShopToken, opened by the token's counter, explains a
 * token with texts found by its name code.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What the player has to spend, for pages that cover the header. Of tokens, skin buttons and stamina it shows one at most.</summary>
sealed class MoneyPanel : Row
{
    const float SmallPill = 110;

    readonly CurrencyPill gold = new("btnGold", "icons/currency/gold") { OnClick = static () => UIShop.Open(ShopPackageCategory.Gold) };
    readonly CurrencyPill ruby = new("btnRuby", "icons/currency/ruby") { OnClick = static () => UIShop.Open(ShopPackageCategory.Ruby) };
    readonly CurrencyPill shopToken = Counter("shop_token", "Images/Shop/shop_token"), eventItem = Counter("event_item", "icons/currency/season_event_token");
    readonly CurrencyPill skinButton = Counter("skin_button", "icons/currency/skin_button");

    /// <summary>The player's record keeps none, so there is nothing to count.</summary>
    readonly CurrencyPill stamina = Counter("stamina", "icons/currency/stamina");

    public MoneyPanel() : base(gap: 38)
    {
        shopToken.OnClick = static () => PopupShopToken.getInstance().Show("Images/Shop/shop_token", "shop_token");
        Compose(gold, ruby, shopToken, skinButton, stamina, eventItem);
    }

    /// <summary>The coins of the fair.</summary>
    public bool ShowEventItem { init => eventItem.Active = value; }

    /// <summary>
    /// Token and stamina change places here, while the skin button keeps its state. Passing false
    /// brings stamina up, so a page that wants neither has to call ShowStamina(false) afterwards.
    /// </summary>
    public void ShowShopToken(bool isShown) => (shopToken.Active, stamina.Active) = (isShown, !isShown);

    public void ShowSkinButton(bool isShown) => (skinButton.Active, stamina.Active) = (isShown, !isShown);

    public void ShowStamina(bool isShown) => stamina.Active = isShown;

    public void UpdateUI()
    {
        // Without a player's record the counters keep what they showed before.
        if (DBHelper.GetGameData() is not { } player) return;
        gold.Write($"{Readable.Gold(player.gold)}");
        ruby.Write($"{player.ruby:N0}");
        shopToken.Write($"{QZAdUtils.GetSkipAdsToken()}");
        skinButton.Write($"{DBHelper.GetSkinButton()}");
        // Season data is asked for only if the page chose this counter, which it can do only while
        // creating the row.
        if (eventItem.Active) eventItem.Write($"{DBHelper.GetSeasonEventData(false).season_event_token}");
    }

    /// <summary>
    /// The figures are read anew first, because the row does not listen for changes while it is
    /// disabled. The observer added here is taken off again in Disabled.
    /// </summary>
    protected override void Enabled()
    {
        base.Enabled();
        UpdateUI();
        CountFXManager.getInstance().SetTargetTransform(gold.Icon, CountType.Gold);
        CountFXManager.getInstance().SetTargetTransform(ruby.Icon, CountType.Ruby);
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
    }

    protected override void Disabled() => NotificationCenter.RemoveObserver(this, GameEvent.UPDATE_MONEY);

    /// <summary>
    /// Such a counter starts hidden and has no plus; the Show members turn it on.
    /// </summary>
    static CurrencyPill Counter(string name, string icon) => new(name, icon, SmallPill) { HasPlus = false, Active = false };
}

/// <summary>What a token is good for.</summary>
sealed class PopupShopToken : SingletonPopup<PopupShopToken>
{
    readonly Image icon = new("Images/Shop/shop_token") { Size = new(128) };
    readonly Label subtitle = new("", Theme.RowTitle), description = new("", Theme.Note) { Stretch = Stretch.Width, Lines = 3, Align = At.Middle };
    readonly PopupFrame frame;

    public PopupShopToken() : base(PopupOrder.TransparentInfo1) => frame = new(width: 540) { icon, subtitle, description };

    /// <summary>
    /// One name code leads to all three texts: "shop_token" gives Default/shop_token_name,
    /// Default/shop_token_subtitle and Default/shop_token_desc.
    /// </summary>
    public void Show(string iconPath, string name_code)
    {
        Show();
        icon.Show(iconPath);
        (frame.Title, subtitle.Text, description.Text) = ($"Default/{name_code}_name", $"Default/{name_code}_subtitle", $"Default/{name_code}_desc");
    }

    protected override UiNode Build() => frame;
}
