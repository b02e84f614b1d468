/*
 * Lets the player buy from a merchant's wares between two rooms. Show settles which merchant it
 * is, LoadPerks takes up the wares left in the run or draws new ones, UpdateUI fills the row, and
 * Reload refreshes the prices at each UPDATE_MONEY. Two records must stay in step:
 * run.m_MerchantWares holds what is still unsold, while currentMerchantItems and isBought hold
 * what this visit shows. A purchase shortens only the first, so a bought lot stays in view with
 * its stamp.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The merchant between two rooms of a trial. He stays until the player moves on, or has bought everything.</summary>
sealed class PopupBlackMarket : PopupPerk<PopupBlackMarket>
{
    const float LastIsSeenFor = 0.7f;

    readonly Row itemListHolder = new(gap: 14) { Padding = new(12, 30, 12, 0) };
    readonly Label speech = new("", Theme.RowTitle) { Stretch = Stretch.Both, Lines = 3, Align = At.Middle };
    readonly LogoAnim merchant = new("characters/goblin1", pointsPerUnit: 118) { Size = new(260, 220), Position = new(66, 158), Scale = new(-1, 1) };
    readonly HashSet<MerchantData> isBought = [];
    string merchantBoxId = "";

    public List<MerchantData> currentMerchantItems { get; private set; } = [];

    /// <summary>
    /// Counts lots and not perks: with nothing but materials LoadPerks returns an empty list, and
    /// there is still something to sell.
    /// </summary>
    protected override bool HasOffer => currentMerchantItems.Count > 0;

    IEnumerable<MerchantItem> Items => itemListHolder.Children.OfType<MerchantItem>().Where(static item => item.Active);

    /// <summary>
    /// Also true for an empty list, but it is asked only after a purchase, when there is at least
    /// one lot.
    /// </summary>
    bool IsFinishBuy => currentMerchantItems.TrueForAll(isBought.Contains);

    /// <summary>False when he has nothing to sell.</summary>
    /// <param name="boxId">A merchant, or a box of them.</param>
    public bool Show(string boxId, Action? onHide = null)
    {
        // LoadPerks draws with this id, so it is settled before the popup opens. The id of a box
        // is first turned into that of a merchant.
        merchantBoxId = DBHelper.IsMerchantId(boxId) ? boxId : MerchantManager.OpenMerchantBox(boxId);
        // The button is there by default; a configured value of 0 or less takes it away.
        layoutBtn.Active = MyFirebase.GetRemoteConfigInt(MyFirebase.MERCHANT_REROLL, 1) > 0;
        return Show(onHide);
    }

    public override void Hide()
    {
        // Leaving gives up the unsold wares, and they go before the base closes the popup, so that
        // a save made on closing no longer holds them. Without the check, a Hide while nothing is
        // shown would wipe wares that an interrupted run still needs.
        if (IsShown) run.m_MerchantWares.Clear();
        base.Hide();
    }

    /// <summary>What he still had before an interruption, or a fresh draw.</summary>
    protected override List<PerkModel> LoadPerks()
    {
        isBought.Clear();
        // Draws only when nothing is left over. If one of four wares was bought before an
        // interruption, the other three come back and no new ones join them.
        if (run.m_MerchantWares.Count == 0) run.m_MerchantWares.AddRange(MerchantManager.RandomMerchant(merchantBoxId));
        currentMerchantItems = [.. run.m_MerchantWares];
        return [.. currentMerchantItems.Select(MerchantManager.PerkOf).OfType<PerkModel>()];
    }

    protected override UiNode Build()
    {
        (layoutBtn.Anchor, layoutBtn.Position) = (At.Top, new(0, 1070));
        merchant.SetRepeatAnim("idle");
        return NightSky(
            new Image("perks/market_tent") { Position = new(8, 128) }, merchant, new Image("perks/market_counter") { Position = new(8, 316) },
            new Panel("ui/panel_row") { Size = new(262, 108), Position = new(318, 216), Padding = new(14, 8, 14, 14), Content = [speech] },
            new Ribbon("Ingame/black_market") { Anchor = At.Top, Position = new(0, 88), Style = Style.Purple },
            new MoneyPanel { Position = new(34, 22) },
            new CloseButton { Anchor = At.UpperRight, Position = new(-12, 10), OnClick = Hide },
            new Scroll(isVertical: false) { Size = new(640, 604), Position = new(0, 454), Content = [itemListHolder] },
            layoutBtn,
            new Button("btnMoveOn", Style.Orange, "Ingame/move_on") { Size = new(270, 80), Anchor = At.Top, Position = new(0, 1182), OnClick = Hide });
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, Reload);

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundOffer();

    protected override void UpdateUI()
    {
        speech.Text = "Ingame/merchant_hello";
        itemListHolder.Fill(currentMerchantItems.Index(), (MerchantItem item, (int Index, MerchantData Lot) place) =>
        {
            item.SetData(place.Lot, place.Index);
            item.ClickBuy = lot => BuyMerchantItem(lot).Forget();
        });
        Reload();
    }

    protected override void ReRoll()
    {
        // LoadPerks draws afresh only when this list is empty; with the old wares still in it, a
        // reroll would bring them back.
        run.m_MerchantWares.Clear();
        base.ReRoll();
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
    }

    void Reload()
    {
        foreach (MerchantItem item in Items) item.ShowPrice(isBought.Contains(item.Lot));
    }

    async Task BuyMerchantItem(MerchantData lot)
    {
        if (isBought.Contains(lot) || !canClickPerk) return;
        BaseRewardResponse response = OfflineLogic.BuyMerchant(lot);
        if (response.success == 0)
        {
            ErrorMgr.ShowError(response, isIngame: true);
            return;
        }
        isBought.Add(lot);
        // Has to come before the perk is gained, because PerkRun.OnPerkGained counts these wares
        // and saves. After the last one it must find 0 to end the choice; removed later, the lot
        // would still be counted and saved as unsold.
        run.m_MerchantWares.Remove(lot);
        if (MerchantManager.PerkOf(lot) is { } perk) OnSelectPerk(perk, hideOnSelect: false);
        QZGameLog.LogMerchantBuy(lot);
        // Brings Reload, which stamps the lot because isBought already holds it.
        NotificationCenter.PostNotification(null, GameEvent.UPDATE_MONEY);
        Thank();
        await RewardShower.ShowReward(response.data);
    }

    void Thank()
    {
        SoundConfig.getInstance().PlaySoundBuy();
        speech.Text = "Ingame/merchant_thanks";
        ((UiNode)speech.Parent!).Swell(1.12f);
        if (!IsFinishBuy) return;
        // With all sold, the button closes at once, so it cannot be used in the 0.7 seconds before
        // the popup hides.
        layoutBtn.Close();
        this.Begin().Wait(LastIsSeenFor).Then.Call(Hide).InRealTime();
    }
}
