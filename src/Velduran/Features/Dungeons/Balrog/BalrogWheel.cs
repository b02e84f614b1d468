/*
 * Draws a wheel of eight bonus fields with blinking lights, a pointer and a hub that shows the
 * grade of the gloves. Show fills the labels and the hub, SpinTo turns the disc to a field that
 * the caller has already chosen and reports through onStop, and Stamp changes the grade on the
 * hub. While the disc turns, its pegs call FlickPointer and EveryFrame blinks the lights faster.
 * Show and SpinTo both clear the mark left by the spin before.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The Ember Lord's wheel on its stand, with himself looking on.</summary>
sealed class BalrogWheel : UiNode
{
    public const int Fields = 8;

    const float SpinSeconds = 3, LabelRadius = 158, Flick = 18, LightStep = 22.5f, SlowLights = 0.4f, FastLights = 0.08f;

    static readonly Vector2 whole = new(640, 700), axle = new(320, 340);

    readonly Wheel disc = new("wheel/disc", Fields);
    readonly Image lights = new("wheel/lights"), chosen = new("wheel/chosen") { Alpha = 0 };
    readonly Image pointer = new("wheel/pointer") { Pivot = new(0.5f, 0.41f) };
    readonly ChallengeBalrogGloveStatus hub = new();
    readonly ChallengeBalrogSpinRewardItem[] listSpinReward = [.. Enumerable.Range(0, Fields).Select(static _ => new ChallengeBalrogSpinRewardItem())];

    public BalrogWheel()
    {
        Size = whole;
        var lord = new LogoAnim("characters/balrog", pointsPerUnit: 105) { Size = new(640, 420), Position = new(-10, -250), Scale = new(-1, 1) };
        lord.SetRepeatAnim("idle");
        foreach ((int field, UiNode label) in listSpinReward.Index()) disc.Carry(label, field, LabelRadius);
        disc.OnPeg = FlickPointer;
        // These three are placed from the middle of the node: (320, 340) less half of (640, 700)
        // is (0, -10), so they share the axle as their centre.
        foreach (UiNode round in (UiNode[])[disc, lights, hub]) (round.Anchor, round.Position) = (At.Middle, axle - whole / 2);
        (chosen.Position, pointer.Position) = (axle - new Vector2(120, 256), axle - new Vector2(55, 344));
        Compose(lord, disc, chosen, new Image("wheel/frame"), lights, hub, pointer);
    }

    public bool IsSpinning => disc.IsSpinning;

    /// <summary>Fields beyond the bonuses stay bare.</summary>
    public void Show(List<GloveBonusModel> bonuses, ItemRarity grade)
    {
        // The assignment in the condition also guards the index: with 6 bonuses, fields 6 and 7
        // are switched off and bonuses[6] is not read.
        foreach ((int field, ChallengeBalrogSpinRewardItem label) in listSpinReward.Index())
            if (label.Active = field < bonuses.Count) label.Show(bonuses[field], grade);
        hub.SetGloveRank(grade);
        Unmark();
    }

    public void SpinTo(int field, Action onStop)
    {
        // The field must lie from 0 to 7, as it also picks the label that jumps when the disc
        // stops.
        Unmark();
        disc.SpinTo(field, SpinSeconds, () =>
        {
            SoundConfig.getInstance().PlaySoundWheelStop();
            chosen.FadeTo(1, 0.1f).InRealTime().Repeat(times: 5, swings: true);
            listSpinReward[field].ScaleTo(1.25f, 0.12f).Then.ScaleTo(1, 0.3f, Ease.OutBack).InRealTime();
            // Runs as soon as the motions above have been started, without waiting for them to
            // end.
            onStop();
        });
    }

    /// <summary>
    /// The hub compares with the grade that Show gave it and does nothing when they are equal.
    /// </summary>
    public void Stamp(ItemRarity grade) => hub.Stamp(grade);

    /// <summary>
    /// Counts steps of real time and turns the lights on every odd one. At rest a step lasts 0.4 s:
    /// 1.0 s falls in step 2 and gives 0, 1.3 s in step 3 and gives 22.5. The cast cuts the
    /// fraction off, so the remainder is 0 or 1.
    /// </summary>
    protected override void EveryFrame() => lights.Rotation = (long)(Clock.RealNow / (IsSpinning ? FastLights : SlowLights)) % 2 * LightStep;

    void Unmark()
    {
        // The repeating fade must stop first, or it would set Alpha again after it was cleared.
        chosen.StopMotions();
        chosen.Alpha = 0;
    }

    void FlickPointer()
    {
        SoundConfig.getInstance().PlaySoundWheelPeg();
        // Pegs can follow each other faster than the 0.14 s of the way back, so the old turn is
        // stopped and each peg starts from the full flick.
        pointer.StopMotions();
        pointer.Rotation = Flick;
        pointer.TurnTo(0, 0.14f).InRealTime();
    }

    sealed class ChallengeBalrogSpinRewardItem : Column
    {
        readonly Image icon = new("icons/stats/ATK") { Height = 46 }, rise = new("ui/arrow_up") { Size = new(30) };
        readonly Label amount = new("", Theme.Title.Sized(24)) { Height = 28 }, stat = new("", Theme.Warm.Sized(16)) { Size = new(92, 20), Align = At.Middle };

        public ChallengeBalrogSpinRewardItem() : base(gap: 0)
        {
            Align = At.Middle;
            Compose(new Row(gap: -10) { Content = [icon, rise] }, amount, stat);
        }

        public void Show(GloveBonusModel bonus, ItemRarity grade)
        {
            // A bonus that raises the grade shows the letter of the next grade, which is why the
            // present one is passed in; others show the icon of their stat.
            icon.Show(bonus.RaisesGrade ? ChallengeBalrogGloveStatus.LetterOf(grade + 1) : $"Images/UI/MainStat/icon_stat_{bonus.stat}");
            (rise.Active, amount.Text, stat.Text) = (bonus.RaisesGrade, bonus.Amount, $"Balrog/field_{bonus.stat}");
            amount.Style = amount.Style.In(bonus.RaisesGrade ? Theme.Gold : Color.White);
        }
    }
}
