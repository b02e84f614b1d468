/*
 * SetConfig binds the row to one pack and shows the button that fits its price_unit; taps leave
 * through the three action properties. For a video pack EveryFrame calls ShowAdState whenever
 * nextUpdate has passed, and that method writes the tries and the countdown and sets the next
 * time. SetConfig must come before any tap, because the click methods pass on _staminaConfig,
 * which is null until then.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>A pack of stamina for a video, rubies or money. It only shows and passes taps on: whoever lists it sells it.</summary>
sealed class ItemStamina : ListRow
{
    /// <summary>
    /// Without tries there is no countdown to keep current, so the row looks again only after an
    /// hour, or at the next SetConfig.
    /// </summary>
    const float SecondsWhenUsedUp = 3600;

    static readonly Vector2 buttonSize = new(164, 68);

    readonly Label txtAdsRemain = new("", Theme.Note) { Name = "txtAdsRemain" };
    readonly Button btnAd = new("btnAd", Style.Yellow, icon: "ui/ad") { Size = buttonSize, Letters = Theme.Button.Sized(22) };
    readonly Button btnRuby = new("btnRuby", Style.Blue, icon: "icons/currency/ruby") { Size = buttonSize };
    readonly Button btnUsd = new("btnUsd", Style.Purple) { Size = buttonSize };
    readonly Button[] listButtons;
    readonly BaseSlotItem cell;
    DBStaminaConfig? _staminaConfig;
    double nextUpdate;

    public ItemStamina() : this(new BaseSlotItem(88) { IsTouchable = false }) { }

    /// <summary>
    /// Takes the cell as a parameter because the base constructor and the field need the same
    /// object.
    /// </summary>
    ItemStamina(BaseSlotItem cell) : base(cell, "", height: 116)
    {
        (this.cell, listButtons, Title.Style) = (cell, [btnAd, btnRuby, btnUsd], Theme.RowTitle.Sized(28));
        (btnAd.OnClick, btnRuby.OnClick, btnUsd.OnClick) = (ClickAds, ClickRuby, ClickPurchase);
        btnAd.OnRefused = () => Toast.showToast(StaminaUtils.GetCount(_staminaConfig!) < 1 ? "Stamina/none_left" : "Stamina/not_yet");
        Below = txtAdsRemain;
        Right = new Row(gap: 0) { Content = listButtons };
    }

    public Action<DBStaminaConfig>? WatchAdAction { get; set; }

    /// <summary>Also gets the place that the rubies leave from.</summary>
    public Action<DBStaminaConfig, UiNode>? BuyRubyAction { get; set; }

    public Action<DBStaminaConfig>? PurchaseAction { get; set; }

    public void SetConfig(DBStaminaConfig config)
    {
        (_staminaConfig, Title.Text) = (config, $"×{Readable.Number(config.value)}");
        (btnAd.Active, btnRuby.Active, btnUsd.Active) = (config.price_unit == "ad", config.price_unit == "ruby", config.price_unit == "usd");
        txtAdsRemain.Active = btnAd.Active;
        // The rarity here stands for the way of paying, not for the size of the pack.
        cell.ShowItemOnly("icons/currency/stamina", (int)(btnAd.Active ? ItemRarity.UnCommon : btnRuby.Active ? ItemRarity.Rare : ItemRarity.Epic));
        btnRuby.Text = $"×{Readable.Number(config.price)}";
        // Without game data the comparison with null is false, so the price is lettered as too
        // high.
        btnRuby.Letters = Theme.Button.AsPrice(DBHelper.GetGameData()?.ruby >= config.price);
        // GetPriceText wants a shop item, so a temporary one carries the two price fields.
        btnUsd.Text = PurchaseStore.GetPriceText(new() { data = new() { iap_id = config.iap_id, price = config.price } });
        // A row that is used again may still be off from its last pack; ShowAdState can then
        // switch it off anew.
        SetInteract(true);
        if (btnAd.Active) ShowAdState(config);
    }

    /// <summary>
    /// For a video pack ShowAdState sets this again at its next refresh, so a value from outside
    /// holds only until then.
    /// </summary>
    public void SetInteract(bool isInteract)
    {
        foreach (Button button in listButtons) button.IsOff = !isInteract;
    }

    /// <summary>
    /// Null for a name other than btnAd, btnRuby or btnUsd.
    /// </summary>
    public Button? getButton(string name) => Array.Find(listButtons, button => button.Name == name);

    public void ClickAds() => WatchAdAction?.Invoke(_staminaConfig!);

    public void ClickRuby() => BuyRubyAction?.Invoke(_staminaConfig!, btnRuby);

    public void ClickPurchase() => PurchaseAction?.Invoke(_staminaConfig!);

    protected override void EveryFrame()
    {
        if (_staminaConfig is { price_unit: "ad" } config && Clock.RealNow >= nextUpdate) ShowAdState(config);
    }

    void ShowAdState(DBStaminaConfig config)
    {
        // The wait counts only while a try is left: with 2 left and 90 seconds to go the button is
        // off and shows the time; with none left it is off without a countdown.
        int left = Math.Max(0, StaminaUtils.GetCount(config)), wait = left > 0 ? StaminaUtils.SecondsToNextAd : 0;
        // Rounding down puts refreshes on full seconds: at 12.7 the next is at 13, or at 3612 when
        // no try is left.
        nextUpdate = Math.Floor(GameSession.Current.Stage.Clock.RealNow) + (left > 0 ? 1 : SecondsWhenUsedUp);
        txtAdsRemain.Text = $"{LanguageUtils.GetLocalizeShort("Remain attemps", LanguageCategory.Home).ToUpperInvariant()}: {left}";
        btnAd.Text = wait > 0 ? Readable.Time(wait) : "Common/free";
        SetInteract(left > 0 && wait == 0);
    }
}
