using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The result of a summon: card by card, the best one last. From here the player summons again, by hand, or the large pack
/// automatically until the rubies run out.
/// </summary>
sealed class PopupReward : SingletonPopup<PopupReward>
{
    /// <summary>Seconds in which the last card is looked at before the next summon, be it automatic or by a hand that has hurried the cards.</summary>
    const float LookSeconds = 1;

    /// <summary>Seconds in which the best one is alone face down. A tap turns it at once.</summary>
    const float Suspense = 1.1f;

    const int Columns = 5;
    const float PacksTop = 984, WayOutTop = 1110;

    /// <summary>Three rows, as a free summon soon brings, just fit without scrolling when they begin higher.</summary>
    const float CardsTop = 596, ThreeRowsTop = 574;

    readonly Ribbon title = new("", 400) { Anchor = At.Top, Position = new(0, 56) };
    readonly BestPlate best = new() { Position = new(194, 230) };
    readonly Label name = new("", Theme.Title.Sized(32)) { Position = new(20, 494), Size = new(600, 44), Align = At.Middle };
    readonly Label rarity = new("", Theme.Title.Sized(22)) { Position = new(20, 538), Size = new(600, 32), Align = At.Middle };
    readonly CardTable<SummonPlate> others;
    readonly Pack small = new("btnSummon11", Style.Blue) { Position = new(22, PacksTop) }, large = new("btnSummon35", Style.Purple) { Position = new(326, PacksTop) };
    readonly Label autoPack = new("", Theme.Warm.Sized(22));
    readonly Toggle auto = new("btnAutoSummon");
    readonly Panel autoPlate = new("ui/panel_dark") { Position = new(22, WayOutTop), Size = new(292, 84) };
    readonly Button close = new("btnClose", Style.Sand, "Common/close") { IsBack = true, Size = new(292, 84), Letters = Theme.Button.Sized(26) };

    Action<int>? summonAgain;
    DelayedCall nextRound, suspense, look;

    public PopupReward() : base(PopupOrder.Noti)
    {
        others = new(Columns, gapX: 14, gapY: 12) { Apart = 0.08f, LightSize = 220, Width = 640, OnAllOpen = HoldBest, OnTap = OpenAll };
        autoPlate.Add(new Row(gap: 24) { Stretch = Stretch.Both, Align = At.Middle, Content = [autoPack, auto] });
        foreach (Pack pack in (Pack[])[small, large])
        {
            pack.OnClick = () => Summon(pack);
            pack.OnRefused += () =>
            {
                if (Stage.Timers.IsWaiting(look)) BeginLook(); // a hand that still hurries the cards has not looked
            };
        }
        (close.OnClick, close.OnRefused) = (Hide, OpenAll);
        auto.OnChange = _ => ContinueAuto();
    }

    bool IsTurning => !best.IsOpen;

    /// <param name="data">What came of the summon; it is stored already.</param>
    /// <param name="onSummon">Summons so many of the same kind again and shows the result here.</param>
    public static void ShowAnimReveal(SummonType type, BaseRewardData data, Action<int> onSummon) => getInstance().Reveal(type, data, onSummon);

    public override void Hide()
    {
        base.Hide();
        (summonAgain, auto.IsOn) = (null, false);
        foreach (DelayedCall call in (DelayedCall[])[nextRound, suspense, look]) CallFuncDelay.Cancel(call);
    }

    protected override UiNode Build() =>
        new Backdrop(new Color(90, 63, 180), new Color(51, 34, 108), rays: 1120, glow: (660, Theme.Cream * 0.6f), focus: new(320, 356))
        {
            OnClick = OpenAll,
            Content = [title, others, best, name, rarity, small, large, close, autoPlate],
        };

    protected override void PlayPopupSound() { }

    void Reveal(SummonType type, BaseRewardData data, Action<int> onSummon)
    {
        Show();
        summonAgain = onSummon;
        title.Text = "Shop/summon_" + type.ToString().ToLowerInvariant();
        OfferAgain(type != SummonType.Helmet && !SummonUtils.IsComplete(type));

        List<ItemRewardData> cards = BaseRewardData.GetListItemRewardData(data, true);
        Func<ItemRewardData, bool> isNew = RewardLook.FirstOnes(data);
        ItemRewardData finest = cards.MaxBy(static card => card.rarity) ?? new();
        cards.Remove(finest);
        (name.Active, rarity.Active) = (false, false);
        best.LieDown(finest, isNew(finest));
        float top = cards.Count is > 2 * Columns and <= 3 * Columns ? ThreeRowsTop : CardsTop;
        (others.Position, others.Height) = (new(0, top), PacksTop - top);
        others.Deal(cards, isNew);
        UpdateBtn();
        PlaySound(cards.Count + 1);
    }

    /// <summary>Helmets are summoned too seldom for that, and nobody pays for what is complete: under these there is only the way out.</summary>
    void OfferAgain(bool isOffered)
    {
        small.Active = large.Active = autoPlate.Active = isOffered;
        close.Position = new(isOffered ? 326 : 174, WayOutTop);
        small.Offer(11, GameConfigManager.CF_PRICE_SUMMON_11);
        large.Offer(35, GameConfigManager.CF_PRICE_SUMMON_35);
        autoPack.Write($"{LanguageUtils.GetLocalizeShort("auto", LanguageCategory.Common)} ×{large.Amount}");
    }

    void OpenAll()
    {
        if (!others.IsAllOpen) others.TurnAll();
        else if (IsTurning) TurnBest();
    }

    void HoldBest()
    {
        best.Tremble(Suspense);
        suspense = CallFuncDelay.CallFunc(Suspense, realtime: true, TurnBest);
    }

    void TurnBest()
    {
        CallFuncDelay.Cancel(suspense);
        best.Turn();
        (name.Text, rarity.Text) = (best.Reward.GetRewardName(), "Default/" + best.Reward.rarity);
        rarity.Color = Rarity.Color((int)best.Reward.rarity);
        foreach (Label label in (Label[])[name, rarity])
        {
            (label.Active, label.Alpha) = (true, 0);
            label.FadeTo(1, 0.3f).InRealTime();
        }
        close.ChangeMeaning();
        BeginLook();
        ContinueAuto();
    }

    void BeginLook()
    {
        CallFuncDelay.Cancel(look);
        look = CallFuncDelay.CallFunc(LookSeconds, realtime: true, UpdateBtn);
        UpdateBtn();
    }

    void Summon(Pack pack) => summonAgain?.Invoke(pack.Amount);

    void ContinueAuto()
    {
        CallFuncDelay.Cancel(nextRound);
        if (!auto.IsOn || IsTurning) return;
        if (large.IsAffordable)
        {
            nextRound = CallFuncDelay.CallFunc(LookSeconds, realtime: true, () => Summon(large));
            return;
        }
        auto.IsOn = false;
        Toast.showToast("Shop/auto_summon_short");
    }

    /// <summary>While cards turn there is nothing to press but the switch. The taps that hurry them pay for nothing, nor do they leave.</summary>
    void UpdateBtn()
    {
        bool isLooking = IsTurning || Stage.Timers.IsWaiting(look);
        foreach (Pack pack in (Pack[])[small, large])
        {
            bool isOff = isLooking || !pack.IsAffordable;
            if (pack.IsOff != isOff && pack.IsPressed) pack.ChangeMeaning(); // that press was for the gray one; whoever has looked need not wait
            pack.IsOff = isOff;
        }
        close.IsOff = IsTurning;
    }

    static void PlaySound(int cards)
    {
        SoundConfig sounds = SoundConfig.getInstance();
        if (cards == 11) sounds.PlaySoundSummon11();
        else if (cards == 35) sounds.playSoundSummon35();
        else sounds.PlaySoundOpenShopChest();
    }

    /// <summary>So many of them at this price.</summary>
    sealed class Pack : Button
    {
        readonly IconText price = new("icons/currency/ruby", "", Theme.Button.Sized(24), 34);
        int cost;

        public Pack(string name, Style style) : base(name, style)
        {
            (Size, Letters) = (new(292, 108), Theme.Button.Sized(27));
            Add(price);
            OnRefused = () =>
            {
                if (!IsAffordable) Toast.showToast($"ErrorCode/{ErrorCode.NOT_ENOUGH_RUBY}");
            };
        }

        public int Amount { get; private set; }

        public bool IsAffordable => DBHelper.GetGameData()?.ruby >= cost;

        public void Offer(int amount, int cost)
        {
            (Amount, this.cost) = (amount, cost);
            Text = $"{LanguageUtils.GetLocalizeShort("summon", LanguageCategory.Common)} {amount}";
            price.Text = Readable.Number(cost);
        }
    }
}
