/*
 * Trades fragments of one class for those of another, at the ratio that DBHelper gives. Open
 * suggests both classes, the two slots let the player change them through the picker, and Want
 * bounds the amount and writes the figures. OnClickExchange has OfflineLogic make the trade,
 * redraws the workshop and plays the pouring before the reward is shown. UpdateUI must follow a
 * change of class, since the slots do not recount by themselves.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Several fragments of one class for one of another.</summary>
sealed class PanelAlchemyExchange : AlchemyPanel
{
    const float PourSeconds = 0.45f, SwapSide = 100;

    readonly AlchemyFragmentSlot slotExchange = new("slotExchange", "Alchemy/you_give", Style.Red) { Position = new(20, 466) };
    readonly AlchemyFragmentSlot slotWanted = new("slotWanted", "Alchemy/you_get", Style.Green) { Position = new(340, 466) };
    readonly Image swap = new("alchemy/swap") { Size = new(SwapSide), Position = Around(320, 660, SwapSide) };
    readonly Rays rays = new(520, alpha: 0.7f) { Position = new(160, 30) };
    readonly Label amount = new("", Theme.Title.Sized(34)) { Stretch = Stretch.Both, Align = At.Middle };
    readonly Label description = NewDescription(AlchemyTab.Exchange);
    readonly Label hint = new("", Theme.Note.Sized(20)) { Stretch = Stretch.Width, Align = At.Middle };
    readonly Button exchange = new("btnExchange", Style.Green, "Alchemy/swap") { Size = new(320, 92), Letters = Theme.Button.Sized(29) };
    readonly Column panelExchange;
    int exchange_selected;
    bool isPouring;

    public PanelAlchemyExchange()
    {
        slotExchange.OnClick = () => Choose(slotExchange, slotWanted).Forget();
        slotWanted.OnClick = () => Choose(slotWanted, slotExchange).Forget();
        // A button that is off takes the same path, for only the refused request yields the error
        // code that IsRefused puts into words.
        exchange.OnClick = exchange.OnRefused = () => OnClickExchange().Forget();
        var amounts = new Row(gap: 6)
        {
            new Button("btnMin", Style.Blue, "Alchemy/least") { Size = new(100, 76), Letters = Theme.Button.Sized(22), OnClick = () => Want(1) },
            new HoldClickableButton("btnSub", Style.Blue, icon: "ui/minus") { Size = new(84, 76), OnClick = () => Want(exchange_selected - 1) },
            new Panel("ui/panel_dark") { Size = new(196, 84), Content = [amount] },
            new HoldClickableButton("btnAdd", Style.Blue, icon: "ui/plus") { Size = new(84, 76), OnClick = () => Want(exchange_selected + 1) },
            new Button("btnMax", Style.Blue, "Alchemy/most") { Size = new(100, 76), Letters = Theme.Button.Sized(22), OnClick = () => Want(int.MaxValue) },
        };
        panelExchange = new(gap: 16) { Margin = new(0, 6, 0, 4), Content = [amounts, exchange] };
        Compose(
            new Area(Theme.Night * 0.3f) { Stretch = Stretch.Both },
            NewRoom(rays, slotExchange, slotWanted, swap),
            NewFoot(description, hint, panelExchange));
    }

    static int Ratio => DBHelper.GetAlchemyFragmentExchangeRatio();

    /// <summary>
    /// Whole trades only: at a ratio of 5, 17 fragments pay for 3 and 2 stay behind. An empty slot
    /// gives 0, and so does a ratio of 0, which would otherwise be divided by.
    /// </summary>
    int max_exchange => Ratio > 0 && slotExchange.IsSet && slotWanted.IsSet ? Held(slotExchange.hero_class) / Ratio : 0;

    /// <summary>Begins with what the next hero lacks, paid with what no hero needs; with every hero at home the rarest is wanted.</summary>
    public override void Open()
    {
        // Keeps the heroes whom CanCraftAlchemyHero turns down, nearest first: one who lacks 10
        // fragments comes before one who lacks 40.
        HeroModel[] awaited = [.. DBHelper.GetListHeroAlchemy().Where(static hero => !DBHelper.CanCraftAlchemyHero(hero)).OrderBy(Lacking)];
        HeroClass wanted = awaited is [var next, ..] ? next.m_Class : Classes.MinBy(Held);
        slotWanted.hero_class = wanted;
        // Tuples compare item by item, and true ranks above false. A class that can pay for one
        // trade wins, then one that no awaited hero needs, then the larger stock. At a ratio of 5,
        // a class with 40 that nobody needs beats one with 90 that a hero awaits, and one with 4
        // loses to both.
        slotExchange.hero_class = Classes.Where(given => given != wanted)
            .MaxBy(given => (Held(given) >= Ratio, !awaited.Any(hero => hero.m_Class == given), Held(given)));
    }

    public override void UpdateUI()
    {
        (panelExchange.Active, rays.Active) = (slotExchange.IsSet, slotWanted.IsSet);
        ShowPurpose(description, AlchemyTab.Exchange);
        hint.Text = string.Format(Text("ratio"), Ratio);
        // Starts again at one, because the former amount may be beyond what the slots now pay for.
        Want(1);
    }

    static int Lacking(HeroModel hero) => DBHelper.GetHeroFragmentRequire(hero.m_Rarity) - Held(hero.m_Class);

    /// <summary>As many of these as the fragments that are given pay for.</summary>
    void Want(int fragments)
    {
        // The upper bound is applied last and so prevails: with a maximum of 3, a wish for 0
        // becomes 1 and int.MaxValue becomes 3, but with a maximum of 0 the result is 0.
        // Math.Clamp would throw there, its lower bound being above the upper.
        exchange_selected = Math.Min(Math.Max(fragments, 1), max_exchange);
        amount.Write($"{exchange_selected:N0}");
        exchange.IsOff = exchange_selected == 0;
        // The price is shown for at least one, so that a player with 4 fragments at a ratio of 5
        // reads 4/5 and not 4/0.
        slotExchange.Count = $"{Held(slotExchange.hero_class):N0}/{Ratio * Math.Max(exchange_selected, 1):N0}";
        slotWanted.Count = $"{Held(slotWanted.hero_class):N0}" + (exchange_selected > 0 ? $" <color=lime>(+{exchange_selected:N0})</color>" : "");
    }

    async Task Choose(AlchemyFragmentSlot slot, AlchemyFragmentSlot other)
    {
        HeroClass chosen = await PopupAlchemyFragmentSelect.ShowAsync();
        if (chosen == HeroClass.None) return;
        // Choosing the class of the other slot empties that slot, so that a class is not traded
        // for itself. The maximum is then 0 until the slot is set again.
        if (other.hero_class == chosen) other.hero_class = HeroClass.None;
        slot.hero_class = chosen;
        slot.Bottle.PopIn(delay: 0);
        SoundConfig.getInstance().PlaySoundEquip();
        UpdateUI();
    }

    /// <summary>With nothing to be had the rule is asked for one, so that it says what is missing.</summary>
    async Task OnClickExchange()
    {
        // Further taps are ignored while the essence pours, or each would make another trade.
        if (isPouring) return;
        BaseRewardResponse answer = OfflineLogic.ExchangeAlchemyFragment(slotWanted.hero_class, slotExchange.hero_class, Math.Max(exchange_selected, 1));
        if (IsRefused(answer)) return;
        // The trade has already been made, so the figures are renewed at once; the pouring and the
        // reward only tell of it.
        Workshop.UpdateUI();
        isPouring = true;
        Pour();
        await CallFuncDelay.RealSeconds(PourSeconds);
        isPouring = false;
        await RewardShower.ShowReward(answer.data);
    }

    void Pour()
    {
        SoundConfig.getInstance().PlaySoundEssenceSwap();
        // The last turn ended at -360, so without this a second one would have no way to go.
        swap.Rotation = 0;
        swap.TurnTo(-360, PourSeconds, Ease.InOutQuad).InRealTime();
        slotExchange.Bottle.ScaleTo(0.7f, PourSeconds / 2).Then.ScaleTo(1, PourSeconds / 2).InRealTime();
        // Waits 0.15 seconds, swells for 0.15 and shrinks for 0.15, so that it ends together with
        // the turning sign and the other bottle.
        slotWanted.Bottle.Begin().Wait(PourSeconds / 3).ScaleTo(1.25f, PourSeconds / 3).Then.ScaleTo(1, PourSeconds / 3).InRealTime();
    }
}

/// <summary>A table of the exchange: the bottle of a class and its count, or a plus.</summary>
sealed class AlchemyFragmentSlot : Pressable
{
    readonly Image plus = new("ui/plus") { Size = new(80), Anchor = At.Top, Position = new(0, 170) };
    readonly Plaque count = new() { Width = 190, Anchor = At.Bottom };

    public AlchemyFragmentSlot(string name, string title, Style ribbon) : base(name)
    {
        Size = new(280, 376);
        plus.Add(new AnimBlink { min_opacity = 0.6f });
        Look = new() { Stretch = Stretch.Both, Content = [new Image("alchemy/dais") { Width = 280, Position = new(0, 244) }, Bottle, plus, count] };
        Compose(Look, new Ribbon(title) { Style = ribbon, Width = 320, Scale = new(0.75f), Anchor = At.Top, Pivot = At.Top });
    }

    protected override UiNode Look { get; }

    public Image Bottle { get; } = new("ui/plus") { Size = new(210), Anchor = At.Top, Pivot = At.Bottom, Position = new(0, 82) };

    public HeroClass hero_class
    {
        get;
        set
        {
            // Stored first, because IsSet reads it back; set later, the bottle and the plus would
            // follow the previous class.
            field = value;
            (Bottle.Active, count.Active, plus.Active) = (IsSet, IsSet, !IsSet);
            if (IsSet) Bottle.Show(AlchemyPanel.IconOf(value));
        }
    }

    public bool IsSet => hero_class != HeroClass.None;

    public string Count { set => count.Text = value; }
}
