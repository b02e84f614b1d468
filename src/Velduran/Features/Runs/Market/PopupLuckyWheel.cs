/*
 * Gives the run one random perk and plays the draw as a light running round eight places. The
 * outcome stands before anything moves: Mix shuffles the candidates and the first is won, UpdateUI
 * picks only the place where it will sit, and the spin then calls RunTo, Land and Reveal in that
 * order. The perk is gained in Reveal, which also turns the button from skipping into closing.
 * LuckyWheelItem draws one place and its light, LuckyWheelResult the card at the end.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What a boss leaves: a light runs round a ring of perks by itself, and the one where it rests is the run's.</summary>
sealed class PopupLuckyWheel : PopupPerk<PopupLuckyWheel>
{
    const int Slots = 8, Turns = 3;
    const float Radius = 166, StartsAfter = 0.5f, RunsFor = 2.6f, RestsFor = 0.7f;

    readonly LuckyWheelItem[] slots = [.. Enumerable.Range(0, Slots).Select(static index => new LuckyWheelItem { Position = Direction(index) * Radius })];
    readonly Image hand = new("perks/wheel_hand") { Anchor = At.Middle };
    readonly UiNode wheel = new() { Size = new(520), Anchor = At.Middle };
    readonly LuckyWheelResult result = new();
    readonly Button btnContinue = new("btnContinue", Style.Green) { IsBack = true, Size = new(260, 80) };
    List<PerkModel> prizes = [];
    Motion spin;
    int lit;

    /// <summary>False, and nothing has changed, without prizes.</summary>
    public bool Show(List<PerkModel> candidates, Action? onHide)
    {
        // Mix reads the prizes while the popup loads its perks, so they are set before it opens.
        prizes = candidates;
        return Show(onHide);
    }

    protected override List<PerkModel> LoadPerks() => run.OfferOnce(Mix);

    /// <summary>As many as the ring has room for. The first is won, so each candidate is as likely as any other.</summary>
    List<PerkModel> Mix()
    {
        // A copy, so that shuffling leaves the caller's list in its order.
        PerkModel[] mixed = [.. prizes];
        Dice.Shuffle<PerkModel>(mixed);
        return [.. mixed.Take(Slots)];
    }

    protected override UiNode Build()
    {
        btnContinue.OnClick = ClickContinue;
        foreach (UiNode part in (UiNode[])[new Image("perks/wheel") { Stretch = Stretch.Both }, .. slots, hand]) wheel.Add(part);
        var stage = new Showcase { Stretch = Stretch.Width, Height = 600, RaysColor = Theme.Dusk, Content = [wheel, result] };
        return new PopupFrame("Ingame/lucky_wheel", hasClose: false) { RibbonStyle = Style.Purple, Gap = 14, Content = [stage, btnContinue] };
    }

    /// <summary>A few prizes fill the ring several times.</summary>
    protected override void UpdateUI()
    {
        // Decides only where the winner sits, not what is won.
        int won = Dice.Scatter.Next(Slots);
        // Starts at the winning place and wraps round. With won = 6 and three perks, places 6, 7,
        // 0 and 1 get perks 0, 1, 2 and 0 again. The list must not be empty, or the remainder
        // would divide by zero.
        for (int i = 0; i < Slots; i++) slots[(won + i) % Slots].SetPerk(m_ListPerks[i % m_ListPerks.Count]);
        // The fade that Reveal started may still run when the wheel is shown again, and would dim
        // it after the reset below.
        wheel.StopMotions();
        (wheel.Alpha, hand.Rotation, lit, result.Active) = (1, 0, -1, false);
        (btnContinue.Style, btnContinue.Text) = (Style.Blue, "Common/skip");
        // Three rounds of eight plus the winning place: for won = 6 the count ends at 30, and 30 %
        // 8 = 6.
        spin = hand.Begin().Wait(StartsAfter).Count(0, Turns * Slots + won, RunsFor, RunTo, Ease.OutCubic)
            .Then.Call(() => Land(won)).Wait(RestsFor).Then.Call(() => Reveal(m_ListPerks[0])).InRealTime();
    }

    /// <summary>
    /// Place 0 is at the top and the others follow clockwise, 45 degrees apart, since y grows
    /// downwards: place 2 gives (1, 0), to the right.
    /// </summary>
    static Vector2 Direction(int slot) => new(MathF.Sin(slot * MathF.Tau / Slots), -MathF.Cos(slot * MathF.Tau / Slots));

    void RunTo(float steps)
    {
        hand.Rotation = -steps * 360 / Slots;
        // Rounding lights a place once the hand is nearer to it than to the one before: 23.6 steps
        // become 24, which is place 0.
        int reached = (int)MathF.Round(steps) % Slots;
        // The count passes through many values within one place, and only a change may light and
        // click. UpdateUI sets lit to -1, so that place 0 counts as a change at the start.
        if (reached == lit) return;
        slots[lit = reached].SelectSlot();
        SoundConfig.getInstance().PlaySoundWheelPeg();
    }

    void Land(int slot)
    {
        slots[slot].DecideSlot();
        SoundConfig.getInstance().PlaySoundWheelStop();
    }

    void Reveal(PerkModel perk)
    {
        wheel.FadeTo(0.2f, 0.2f).InRealTime();
        result.SetPerk(perk);
        SoundConfig.getInstance().PlaySoundPerkPick(perk.IsSuper);
        (btnContinue.Style, btnContinue.Text) = (Style.Green, "Ingame/run_receive");
        OnSelectPerk(perk, hideOnSelect: false);
    }

    void ClickContinue()
    {
        // The result is active only from Reveal on. A press before that cuts the spin short
        // instead of closing, because the perk is not gained until then.
        if (result.Active) Hide();
        else spin.Finish();
    }
}

/// <summary>A place on the wheel, in the colour of its perk's card.</summary>
sealed class LuckyWheelItem : UiNode
{
    readonly Image m_SelectedEffect = new("perks/wheel_light") { Anchor = At.Middle };
    readonly Image plate = new("ui/itembox_silver") { Stretch = Stretch.Both }, m_PerkSprite = new("perks/slot") { Stretch = Stretch.Both, Margin = 11 };
    readonly Label amount = new("", Theme.Title.Sized(23)) { Anchor = At.Bottom, Position = new(0, 10) };

    public LuckyWheelItem()
    {
        (Size, Anchor) = (new(92), At.Middle);
        Compose(m_SelectedEffect, plate, m_PerkSprite, amount);
    }

    public void SetPerk(PerkModel perk)
    {
        // The first match wins, so a super perk is purple even if it is also an active one.
        plate.Show("ui/itembox_" + (perk.IsSuper ? "purple" : perk.IsActiveKind ? "red" : perk.m_Category == PerkCategory.PassiveSkill ? "emerald" : "yellow"));
        m_PerkSprite.Show(GameDataManager.GetPerkImg(perk.m_PerkName));
        // Outside a run's battle there is no amount, and one below 1 leaves the label empty.
        float gold = (InGameBase.instance?.m_BattleController.Mode as RunBattle)?.GoldOf(perk) ?? 0;
        amount.Text = gold >= 1 ? Readable.Coins(gold) : "";
        Light(0);
    }

    /// <summary>The light passes, and leaves a trail.</summary>
    public void SelectSlot()
    {
        Light(1);
        m_SelectedEffect.Begin().Wait(0.1f).FadeTo(0, 0.3f).InRealTime();
    }

    public void DecideSlot()
    {
        // SelectSlot has just started to fade this same place; lighting it again stops that fade,
        // so the winner stays bright.
        Light(1);
        this.Swell(1.4f);
    }

    void Light(float alpha)
    {
        // A fade left from the last pass would otherwise go on and darken a place that has just
        // been lit.
        m_SelectedEffect.StopMotions();
        m_SelectedEffect.Alpha = alpha;
    }
}

/// <summary>The card of what the wheel has given.</summary>
sealed class LuckyWheelResult : UiNode
{
    readonly ItemPerk card = new();

    public LuckyWheelResult()
    {
        (Anchor, Position) = (At.Middle, new(0, 14));
        Compose(card);
    }

    /// <summary>Before the run gains it: the card then lights the new star.</summary>
    public void SetPerk(PerkModel perk)
    {
        Active = true;
        card.SetPerk(perk);
        // Also ends the card's own rise and puts it in place at full opacity, so that only the
        // growth below is seen.
        card.Decide(isChosen: true);
        this.StopMotions();
        Scale = new(0.2f);
        this.ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
    }
}
