/*
 * Runs the movement lesson over the game: it shows or hides the hero's control buttons, speaks
 * through GuideText and, if the lesson lasts, shows a guiding hand. A TutTrigger calls
 * OnTriggerTut, which leads to StartTut after a delay or straight to OnEndTut. ShowTut_HoldDevice
 * can come before that: it pauses the game until a tap, and HideTut_HoldDevice then starts the
 * lesson. A living m_Hero is needed throughout, because EveryFrame closes the popup without one.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Coaches a hero who is steered by hand, from one <see cref="TutTrigger"/> to the next. The game goes on beneath it.</summary>
sealed class InGameTutorialController : SingletonPopup<InGameTutorialController>
{
    public enum TutCode { None = -1, Move }

    const float GuideComesAfter = 2.5f, GuideLeavesIn = 0.5f, TapAfter = 1.5f;

    readonly LogoAnim m_AnimTut = new("effects/guide_hand", pointsPerUnit: 128) { Size = Vector2.One, Anchor = At.LowerLeft, Position = new(162, -182), Active = false };
    readonly Label m_LbTapToContinue = new("Common/tap_to_continue", Theme.Button) { Anchor = At.Bottom, Margin = new(0, 120) };
    readonly TouchArea m_Tut_HoldDevice = new("btnContinue") { Stretch = Stretch.Both, Active = false };
    HeroController? m_Hero;
    Action? OnCloseTut;

    public TutCode m_CurTut { get; private set; } = TutCode.None;

    /// <summary>A lesson has ended, and no other has begun.</summary>
    public bool FINISH_TUT { get; private set; }

    protected internal override bool isPopupCount => false;

    static InGameManager Game => InGameManager.getInstance();

    /// <summary>The words of a tutorial's first step; empty when there is none.</summary>
    public static string GetTutString(string name_code) =>
        DBHelper.GetTutorialByNameCode(name_code) is { } tutorial && DBHelper.GetTutorialActions(tutorial.tutorialId) is [var first, ..]
            ? TutorialMgr.GetMessage(first) : "";

    /// <summary>Takes his controls away; a lesson brings them back.</summary>
    public void SetHero(HeroController hero)
    {
        (m_Hero, m_CurTut) = (hero, TutCode.None);
        hero.m_HeroControlEventHandler?.ShowAllControlBtn(false);
    }

    public override void Show()
    {
        base.Show();
        // ShowTut_HoldDevice names no hero, so the one in the game is taken. SetHero also resets
        // m_CurTut and hides his buttons, which is why StartTut sets the lesson only after Show.
        if (!m_Hero.Exists() && Game.m_Hero is { } fighting) SetHero(fighting);
    }

    public override void Hide()
    {
        if (!IsShown) return;
        StopRoutines();
        GuideText.ForceHideGuideText();
        // An open picture means that ShowTut_HoldDevice has paused the game, so closing it must
        // resume. A pause made by the overload with onClose is left to that callback.
        if (m_Tut_HoldDevice.Active) Game.ResumeGame();
        // Taken out before the fields are cleared, so that the callback runs once and finds no
        // lesson current. Should it call Hide again, OnCloseTut is already null.
        Action? then = OnCloseTut;
        (m_Hero, m_CurTut, OnCloseTut, m_AnimTut.Active, m_Tut_HoldDevice.Active) = (null, TutCode.None, null, false, false);
        then?.Invoke();
        base.Hide();
    }

    public void OnTriggerTut(HeroController hero, TutCode tutCode, TutTrigger.TriggerPhase phase, float delayTime, bool lockControl)
    {
        // Set before Show, which would otherwise look for a hero itself and take his buttons away
        // through SetHero.
        m_Hero = hero;
        Show();
        if (phase == TutTrigger.TriggerPhase.EndTut)
        {
            OnEndTut(tutCode);
            return;
        }
        if (lockControl)
        {
            SetHero(hero);
            hero.StopControl();
        }
        m_AnimTut.Active = false;
        // With a delay of 2 the lesson begins after 2 seconds and the hand is due 2.5 seconds
        // later, at 4.5. Under lockControl the hero stands for those 2 seconds, until DoTut_Move
        // starts his control again.
        StartAfter(delayTime, () => StartTut(tutCode));
    }

    /// <summary>The game waits; whoever hears of the closing lets it go on.</summary>
    public void OnTriggerTut(HeroController hero, TutCode tutCode, Action onClose)
    {
        (m_Hero, m_CurTut, OnCloseTut) = (hero, tutCode, onClose);
        Game.PauseGame();
        Show();
    }

    public void StartTut(TutCode tutCode)
    {
        Show();
        // Drops a start or a hand still due from an earlier call, so that two lessons do not run
        // side by side.
        StopRoutines();
        (m_CurTut, FINISH_TUT, m_AnimTut.Active) = (tutCode, false, false);
        if (tutCode == TutCode.Move) DoTut_Move();
        QZGameLog.LogTutorialStart($"{tutCode}");
        if (Constants.SHOW_LOG) Log.Info($"Tutorial: {tutCode}");
        StartAfter(GuideComesAfter, ShowGuideAnim);
    }

    public void OnEndTut(TutCode tutCode)
    {
        // Cancels a hand that is still due, so whoever reaches the end within 2.5 seconds does not
        // see it. This must precede HideGuideAnim, which is itself a routine and would be stopped
        // with the others.
        StopRoutines();
        (m_CurTut, FINISH_TUT) = (TutCode.None, true);
        if (tutCode == TutCode.Move) OnTut_Move_Done();
        if (m_AnimTut.Active) Start(HideGuideAnim());
    }

    /// <summary>The game waits until the picture is tapped away.</summary>
    public void ShowTut_HoldDevice()
    {
        Show();
        (m_AnimTut.Active, m_Tut_HoldDevice.Active, m_LbTapToContinue.Active) = (false, true, false);
        GuideText.ForceHideGuideText();
        Game.PauseGame();
        Start(OfferTap());
    }

    public void HideTut_HoldDevice()
    {
        Game.ResumeGame();
        // Hide reads this flag to decide on ResumeGame, so it is cleared together with the pause;
        // left on, closing would resume a second time.
        m_Tut_HoldDevice.Active = false;
        StartTut(TutCode.Move);
    }

    protected override UiNode Build()
    {
        var picture = new Column(gap: 14)
        {
            Anchor = At.Middle, Align = At.Middle, Position = new(0, -50),
            Content = [new Ribbon("Campaign/hold_device"), new Image("banners/hold_device"), new Label("Campaign/hold_device_how", Theme.Warm.Sized(22))],
        };
        picture.Add(new AnimShowUI(AnimType.Scale) { FirstScale = 0.8f, m_TimeAnim = 0.2f });
        m_LbTapToContinue.Add(new AnimBlink());
        m_Tut_HoldDevice.Add(new Area(Theme.Dusk, Theme.Night) { Stretch = Stretch.Both, Content = [picture, m_LbTapToContinue] });
        m_Tut_HoldDevice.OnClick = () => { if (m_LbTapToContinue.Active) HideTut_HoldDevice(); };
        return new() { Stretch = Stretch.Both, Content = [m_AnimTut, m_Tut_HoldDevice] };
    }

    protected override void PlayPopupSound() { }

    protected override bool BackPressed() => false;

    /// <summary>It outlasts neither the hero nor his scene.</summary>
    protected override void EveryFrame()
    {
        if (!m_Hero.Exists() || !m_Hero.IS_ALIVE) Hide();
    }

    /// <summary>
    /// The tutorial data has the first word; the fixed text steps in where GetTutString finds
    /// nothing.
    /// </summary>
    static void Say(LevelText text, string otherwise) => GuideText.ShowGuide(GetTutString($"{text}") is not "" and var words ? words : otherwise, duration: 0);

    void DoTut_Move()
    {
        m_Hero?.StartControl();
        // The order counts: all buttons go first, then the one for moving comes back alone.
        m_Hero?.m_HeroControlEventHandler?.ShowAllControlBtn(false);
        m_Hero?.m_HeroControlEventHandler?.ShowBtnMove(true);
        Say(LevelText.tut_move, "Move with the joystick");
    }

    void OnTut_Move_Done()
    {
        m_Hero?.m_HeroControlEventHandler?.ShowAllControlBtn(true);
        Say(LevelText.tut_run_next_room, "Run to the next room");
    }

    /// <summary>For whoever has not found the stick by now.</summary>
    void ShowGuideAnim()
    {
        m_AnimTut.Active = true;
        m_AnimTut.ShowAnimAndRepeat("appear", "idle");
    }

    IEnumerator<Wait> HideGuideAnim()
    {
        m_AnimTut.ShowAnim("go_out");
        yield return Wait.RealSeconds(GuideLeavesIn);
        m_AnimTut.Active = false;
    }

    IEnumerator<Wait> OfferTap()
    {
        // Real time, since the game is paused by now. Until the label appears OnClick ignores
        // taps, so a hasty one cannot skip the picture.
        yield return Wait.RealSeconds(TapAfter);
        m_LbTapToContinue.Active = true;
    }
}
