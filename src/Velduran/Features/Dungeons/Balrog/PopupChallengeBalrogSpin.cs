/*
 * Draws a random bonus for the gloves and lets a wheel reveal it. ShowAsync fetches the
 * candidates, Show brings in the wheel and sets off the first turn, and DoSpin chooses the result
 * before the wheel moves. A watched video leads through SpinAgain to a second DoSpin, whose result
 * replaces the first. The task ends with the last drawn bonus when the popup closes, which Hide
 * refuses while the wheel is undecided. Motions run in real time, as the popup carries a
 * BattlePause.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The spin before a wave: one turn by itself, one more for a video. The battle waits for as long as it is seen.</summary>
sealed class PopupChallengeBalrogSpin : AskingPopup<PopupChallengeBalrogSpin, GloveBonusModel?>
{
    const float SpinsAfter = 1;

    static readonly Vector2 wheelPlace = new(0, 390);
    static readonly Color smoke = new(46, 26, 60), embers = new(84, 28, 66), glow = new(235, 80, 56);

    readonly ChallengeBalrogProgress progress = new() { Anchor = At.Top, Position = new(0, 112) };
    readonly BalrogWheel wheel = new();
    readonly Button btnAds, btnOK;
    readonly Row btnHolder = new(gap: 14) { Anchor = At.Top, Position = new(0, 1150) };
    Action<GloveBonusModel>? onDrawn;
    List<GloveBonusModel> listSelectedGloveBonus = [];
    GloveBonusModel? selectedGloveBonus;
    ItemRarity grade;

    public PopupChallengeBalrogSpin()
    {
        btnAds = new ButtonRewardedVideo("btnSpinAgain", "challenge_balrog_ads_spin", "Balrog/spin_again") { Size = new(288, 94), Style = Style.Blue, OnReward = SpinAgain };
        btnOK = new("btnOk", Style.Green, "Common/ok") { Size = new(288, 94), Letters = Theme.Button.Sized(30), IsBack = true, OnClick = Hide };
    }

    /// <summary>However it is closed, what the wheel stopped on counts.</summary>
    protected override GloveBonusModel? WhenClosed => selectedGloveBonus;

    /// <summary>
    /// Both halves are needed: nothing is selected before the first turn, and during a turn the
    /// bonus is already selected while the wheel still moves.
    /// </summary>
    bool HasStopped => selectedGloveBonus != null && !wheel.IsSpinning;

    /// <summary>Answers with what was won; at once and with nothing where there is nothing to win.</summary>
    /// <param name="onDrawn">Told at every turn where the wheel will stop, before it is seen.</param>
    public static Task<GloveBonusModel?> ShowAsync(GlovesInTheMaking gloves, int wave, Action<GloveBonusModel>? onDrawn = null)
    {
        // A null or empty list ends here with a finished task, so the popup is not opened and the
        // caller goes straight on.
        if (gloves.GetRandomBonus(BalrogWheel.Fields) is not { Count: > 0 } bonuses) return Task.FromResult<GloveBonusModel?>(null);
        // Overwritten at every showing, with null too, so that the listener of an earlier wave is
        // not told of this draw.
        getInstance().onDrawn = onDrawn;
        return getInstance().Show(bonuses, gloves.Grade, wave);
    }

    /// <summary>Not before the wheel has decided.</summary>
    public override void Hide()
    {
        if (HasStopped) base.Hide();
    }

    protected override UiNode Build()
    {
        btnHolder.Add(btnAds);
        btnHolder.Add(btnOK);
        return new Backdrop(smoke, embers, rays: 1700, (1300, glow), focus: new(320, 700), raysAlpha: 0.14f)
        {
            wheel, new Ribbon("Balrog/spin_title", shortest: 432) { Style = Style.Red, Anchor = At.Top, Position = new(0, 24) }, progress,
            new Label("Balrog/spin_desc", Theme.Warm.Sized(19)) { Size = new(600, 36), Anchor = At.Top, Position = new(0, 1096), Align = At.Middle },
            btnHolder,
        };
    }

    protected override void Created() => Add(new BattlePause());

    Task<GloveBonusModel?> Show(List<GloveBonusModel> bonuses, ItemRarity gloves, int wave)
    {
        Task<GloveBonusModel?> won = Ask();
        (listSelectedGloveBonus, grade, selectedGloveBonus) = (bonuses, gloves, null);
        (btnHolder.Active, btnAds.Active) = (false, true);
        progress.SetUI(wave);
        wheel.Show(bonuses, grade);
        wheel.StopMotions();
        // Starts 500 lower, at 890, and rises to 390 in half a second. The first turn waits one
        // second from the same moment, which leaves the wheel half a second at rest.
        wheel.Position = wheelPlace + new Vector2(0, 500);
        wheel.MoveTo(wheelPlace, 0.5f, Ease.OutBack).InRealTime();
        wheel.Begin().Wait(SpinsAfter).Call(DoSpin).InRealTime();
        return won;
    }

    void SpinAgain()
    {
        // A reward that arrives after closing or during a turn starts no new one.
        if (!IsShown || !HasStopped) return;
        btnAds.Active = false;
        DoSpin();
    }

    void DoSpin()
    {
        // One index picks both the bonus and the field to stop on, so the wheel must be given the
        // list in this same order.
        int field = Dice.Below(listSelectedGloveBonus.Count);
        GloveBonusModel bonus = selectedGloveBonus = listSelectedGloveBonus[field];
        onDrawn?.Invoke(bonus);
        btnHolder.Active = false;
        // Takes back a raised grade that the first turn may have stamped. The field grade itself
        // stays unchanged, so a second turn also raises by one step from the starting grade, not
        // by two.
        wheel.Stamp(grade);
        wheel.SpinTo(field, () =>
        {
            if (bonus.RaisesGrade) wheel.Stamp(grade + 1);
            (btnHolder.Active, btnHolder.Scale) = (true, new(0.7f));
            btnHolder.ScaleTo(1, 0.25f, Ease.OutBack).InRealTime();
        });
    }
}
