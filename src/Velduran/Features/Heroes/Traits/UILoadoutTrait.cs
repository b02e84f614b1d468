/*
 * Shows the hero's equipped traits and lets the player lock them, or pay material to change the
 * ones that are not locked. Both ways of changing end in Change, which asks OfflineLogic for new
 * traits and tells a refusal. SummonTrait does it once and turns the cards over, while
 * IEAutoChange repeats it with a short wait until a trait reaches the goal rank or a change is
 * refused. The count of turning cards and the running routine keep the two ways from overlapping.
 * UpdateUI redraws price, buttons and hint from the stored state, so it has to follow each change
 * of that state.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The hero's five traits: all that are not locked change together, once or until a fine one comes up.</summary>
sealed class UILoadoutTrait : UiNode
{
    const string MaterialIcon = "icons/currency/trait_material";
    const float AutoChangeSeconds = 0.25f;

    readonly TraitSky sky = new();
    readonly TraitItem[] listTraitItem;
    readonly CurrencyPill txtTraitMaterial = new("Trait_Material", MaterialIcon, width: 140) { HasPlus = false, Position = new(30, 14) };
    readonly Label hint = new("", Theme.Note) { Stretch = Stretch.Width, Height = 26, Align = At.Middle };
    readonly CostButton btnChange;
    readonly Button btnAutoChange, btnStopAutoChange;
    Routine? ieAutoChange;
    /// <summary>
    /// How many cards are still turning after a single change. Above zero, both SummonTrait and
    /// AutoChange return at once, so no new change starts before the last card has landed.
    /// </summary>
    int flipping;

    public UILoadoutTrait()
    {
        Stretch = Stretch.Both;
        listTraitItem = [.. Enumerable.Range(0, TraitUtils.Slots).Select(slot => new TraitItem { Name = $"TraitItem{slot}", OnClick = () => OnClickTraitItem(slot) })];
        // A press on the button while it is off runs the same handler. That way the attempt
        // reaches Change, whose refusal tells the player why nothing happened.
        btnChange = new("Trait_BtnChange", "Trait/change") { Stretch = Stretch.Both, Letters = Theme.Button.Sized(28), OnClick = OnClickSummonTrait, OnRefused = OnClickSummonTrait };
        btnAutoChange = new("Trait_BtnAuto", Style.Green, "Trait/auto_change") { Size = new(140, 96), OnClick = OnClickAutoChange, OnRefused = OnClickAutoChange };
        btnStopAutoChange = new("Trait_BtnStop", Style.Red, "Trait/stop") { Size = new(140, 96), OnClick = StopAutoChange, CostsNothing = true };
        var btnCatalogue = new Button("Trait_BtnCatalogue", Style.Blue, "Trait/catalogue")
        {
            Size = new(160, 96), Letters = Theme.Button.Sized(21), OnClick = static () => PopupTraitCatalogue.getInstance().Show(),
        };
        var btnSynergy = new InfoButton("Trait_BtnSynergy") { Anchor = At.UpperRight, Position = new(-12, 10), OnClick = static () => PopupTraitSynergyInfo.getInstance().Show() };
        Compose(new Column(gap: 4)
        {
            Stretch = Stretch.Both,
            Content =
            [
                new UiNode { Stretch = Stretch.Both, Content = [sky, UILoadout.Edge(At.Top), UILoadout.Edge(At.Bottom), txtTraitMaterial, btnSynergy] },
                new Column(gap: 4) { Stretch = Stretch.Width, Padding = new(12, 6, 12, 0), Content = listTraitItem },
                hint,
                new Row(gap: 8) { Stretch = Stretch.Width, Height = 102, Padding = new(12, 0, 12, 6), Content = [btnCatalogue, btnAutoChange, btnStopAutoChange, btnChange] },
            ],
        });
    }

    static int Material => DBHelper.GetGameData()!.data!.trait_material;

    bool IsAutoChanging => ieAutoChange is { IsRunning: true };

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);

    protected override void Enabled()
    {
        // The count falls only in the callbacks of the flips. Were one left over from an earlier
        // showing, both buttons would stay blocked, so it starts again from zero.
        flipping = 0;
        for (int slot = 0; slot < listTraitItem.Length; slot++) listTraitItem[slot].SetTrait(TraitUtils.GetEquippedTrait(slot), TraitUtils.IsLocked(slot));
        sky.SetSynergy(TraitUtils.Synergy);
        if (DBHelper.GetCurrentHero() is { } hero) sky.ShowHero(hero.m_NameCode);
        // Comes last because it also calls UpdateUI, which draws price and buttons for the state
        // just loaded. It ends a search that was still running, too.
        StopAutoChange();
    }

    void UpdateUI()
    {
        // The money event can arrive while this view is not awake, and then nothing is drawn.
        // Enabled draws it again later.
        if (!IsAwake) return;
        int open = TraitUtils.OpenSlots.Count, price = TraitUtils.GetChangePrice(open);
        txtTraitMaterial.Write($"{Readable.Number(Material)}");
        btnChange.ShowCost(MaterialIcon, Readable.Number(price), Material >= price);
        // Off during a search, when all slots are locked, or when the material does not cover the
        // price for the open slots. The handlers read this state too: an off button skips the
        // question about losing fine traits.
        btnChange.IsOff = btnAutoChange.IsOff = IsAutoChanging || open == 0 || Material < price;
        (btnAutoChange.Active, btnStopAutoChange.Active) = (!IsAutoChanging, IsAutoChanging);
        hint.Text = IsAutoChanging ? WithRank("auto_desc", TraitUtils.GoalRank) : TraitUtils.GetEquippedTrait(0) == null ? "Trait/empty_desc" : "Trait/lock_desc";
    }

    static string WithRank(string text, ItemRank rank) => string.Format(LanguageUtils.GetLocalizeShort(text, LanguageCategory.Trait), rank);

    void OnClickTraitItem(int slot)
    {
        // Locks cannot change during a search, because each round asks for the open slots anew.
        // When the request fails, the card keeps its old look.
        if (IsAutoChanging || OfflineLogic.DoLockTrait(slot, !TraitUtils.IsLocked(slot)).success == 0) return;
        listTraitItem[slot].SetLock(TraitUtils.IsLocked(slot));
        listTraitItem[slot].RattleLock();
        SoundConfig.getInstance().PlaySoundTraitLock();
        // One lock more or less changes the number of open slots, and the price is computed from
        // that number.
        UpdateUI();
    }

    void OnClickSummonTrait() => SummonTrait().Forget();

    async Task SummonTrait()
    {
        if (flipping > 0) return;
        if (IsAutoChanging)
        {
            Toast.showToast("Trait/stop_first");
            return;
        }
        // The question comes only if the change could go through. With the button off, the code
        // goes straight on to Change for its refusal message.
        if (!btnChange.IsOff && !await MayChangeFineOnes("Trait/change")) return;
        TraitSummonResponse response = Change();
        // Lack of material brings this offer on top of the toast that Change has already shown.
        // Other refusals end with the toast.
        if (response.error_code == ErrorCode.TRAIT_NOT_ENOUGH_MATERIAL) OfferMore();
        // The full count is set before the first flip starts, since each callback takes one away.
        // With three new traits it goes 3, 2, 1, 0, and the callback that reaches 0 celebrates all
        // three together.
        flipping = response.success > 0 ? response.list_summon.Count : 0;
        if (flipping == 0) return;
        foreach ((int slot, TraitModel trait) in response.list_summon)
            listTraitItem[slot].SetTraitWithFlipAnim(trait, () =>
            {
                if (--flipping == 0) Celebrate(response.list_summon);
            });
    }

    void OnClickAutoChange() => AutoChange().Forget();

    async Task AutoChange()
    {
        // The && binds tighter than the ||, so this returns if cards are turning, or if the button
        // is on and the player declines. With the button off the routine still starts; its first
        // Change is refused, which shows the toast and ends it.
        if (flipping > 0 || !btnAutoChange.IsOff && !await MayChangeFineOnes("Trait/auto_change")) return;
        ieAutoChange?.Stop();
        ieAutoChange = Start(IEAutoChange());
        UpdateUI();
    }

    /// <summary>What the last search was for would be gone with the next change.</summary>
    async Task<bool> MayChangeFineOnes(string title)
    {
        // Max throws on an empty sequence of ranks, so at least one slot must be open here. Both
        // callers see to that by skipping the question while their button is off. An empty slot
        // counts as the default rank.
        ItemRank best = TraitUtils.OpenSlots.Select(TraitUtils.GetEquippedTrait).Max(static trait => trait?.rank ?? default);
        // Below the goal rank nothing is asked. Otherwise the view may have closed or a search may
        // have begun while the question stood open, so a yes is valid only if neither is the case.
        return best < TraitUtils.GoalRank
            || await PopupMessage.AskAsync(WithRank("lose_fine", best), title, yes: "Trait/change", isLoss: true) && IsAwake && !IsAutoChanging;
    }

    IEnumerator<Wait> IEAutoChange()
    {
        // Each pass pays for one change. The loop ends on a refusal, for instance when the
        // material runs out, or at the break below.
        while (Change() is { success: > 0, list_summon: var traits })
        {
            foreach ((int slot, TraitModel trait) in traits) listTraitItem[slot].SetTrait(trait);
            Celebrate(traits);
            ItemRank best = traits.Values.Max(static trait => trait.rank);
            if (best >= TraitUtils.GoalRank)
            {
                Toast.showToast(WithRank("got_rank", best));
                break;
            }
            yield return Wait.Seconds(AutoChangeSeconds);
        }
        // Whichever way the loop ended, the routine is stopped and the buttons and the hint are
        // drawn for the idle state.
        StopAutoChange();
    }

    void StopAutoChange()
    {
        ieAutoChange?.Stop();
        UpdateUI();
    }

    /// <summary>A refusal is told.</summary>
    TraitSummonResponse Change()
    {
        TraitSummonResponse response = OfflineLogic.DoSummonTrait(TraitUtils.OpenSlots);
        if (response.success > 0)
        {
            SoundConfig.getInstance().PlaySoundTraitFlip();
            UpdateUI();
        }
        else Toast.showToast(response.error_code == ErrorCode.TRAIT_NONE_CHOSEN ? "Trait/all_locked" : "Loadout/not_enough_material");
        return response;
    }

    void Celebrate(Dictionary<int, TraitModel> traits)
    {
        // The sky first goes back to the synergy without the new SSS traits, and the loop below
        // then lights one for each of them. With a synergy of 3 and two new SSS traits, it is set
        // to 1 and LightNext is called twice.
        sky.SetSynergy(TraitUtils.Synergy - traits.Values.Count(static trait => trait.rank >= ItemRank.SSS));
        var fine = traits.Where(static each => each.Value.rank >= ItemRank.A).ToList();
        if (fine.Count > 0) SoundConfig.getInstance().PlaySoundTraitRare();
        foreach ((int slot, TraitModel trait) in fine)
        {
            listTraitItem[slot].Celebrate();
            if (trait.rank >= ItemRank.SSS) sky.LightNext(listTraitItem[slot].Rank, this);
        }
    }

    /// <summary>
    /// UpdateUI runs once the reward has been received, so that the new amount of material can turn
    /// the buttons on again.
    /// </summary>
    void OfferMore() => PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(new()
    {
        resourceType = RewardType.trait_material,
        targetGameFeature = nameof(GameFeature.TyrantDragon),
        purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_TRAIT_REWARD,
        watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_TRAIT_AD_REWARD,
    }, onFinishReceiveReward: UpdateUI);
}
