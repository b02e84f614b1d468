using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Shows a step of a tutorial: darkness with a hole over what matters, a hand that taps there, and a few words. Where the hand
/// only points, whatever the player wants to do instead works too; the darkness lifts then, and whoever goes elsewhere again and
/// again ends the tutorial. Words to be read keep the touch that passes them, unless it does already what comes after them.
/// </summary>
sealed class PopupTutorialMask() : SingletonPopup<PopupTutorialMask>(PopupOrder.Tutorial)
{
    const float DelaySeconds = 0.1f, LookEvery = 0.1f, Patience = 3;

    /// <summary>Whoever only watches keeps a free view of the fight: darkness lifts, and beside a hand the words go, too.</summary>
    const float WatchingSeconds = 5, DarkSeconds = 12;

    /// <summary>Whoever goes elsewhere so often, with a rest in between, wants no help. A hand that trains goes there once.</summary>
    const int MostWaysElsewhere = 5;

    const double RestElsewhere = 3;

    readonly Spotlight mask = new();
    readonly HandTutorial hand = new();
    readonly TutorialText text = new();
    readonly HashSet<Popup> openedMeanwhile = [];
    Routine? playing;
    int waysElsewhere;
    double wasElsewhereAt = double.NegativeInfinity;
    bool wasTouched, wasFollowed, isOnTheWay, isSpeaking;

    /// <summary>Where the hand points after the words that the last touch has passed: some players need no hand.</summary>
    UiNode? ahead;

    /// <summary>A tutorial is running; nothing else should ask for attention.</summary>
    public static bool m_IsShowing => Existing is { IsShown: true };

    /// <summary>What the hand points at now.</summary>
    public UiNode? Target { get; private set; }

    /// <summary>What opens now is part of the tutorial.</summary>
    public bool IsLeading { get; set; }

    /// <summary>The player looks elsewhere, has opened something on his own, or watches a boss: no time for words.</summary>
    public bool IsInterrupted => IsAway || openedMeanwhile.Any(static popup => popup.IsShown);

    protected internal override bool isPopupCount => false;

    /// <summary>Before a boss, or at another window. While the step itself has paused the game there is no boss.</summary>
    bool IsAway => !ApplicationManager.getInstance().HasFocus || SceneHome.instance is { IsInBigFight: true } && !Clock.IsPaused;

    /// <summary>Until the player has time for the step.</summary>
    public void StepAside()
    {
        Clear();
        playing = Start(WaitForTime());

        IEnumerator<Wait> WaitForTime()
        {
            yield return Wait.Until(() => !IsInterrupted);
            TutorialMgr.Repeat();
        }
    }

    public void ShowDelay(DBTutorialAction action)
    {
        Clear();
        playing = Start(action.action switch { "wait" => Rest(action), "speak" => Speak(action), _ => Point(action) });
    }

    protected override UiNode Build()
    {
        text.btnContinue.OnClick = ClickContinue;
        return new UiNode { Stretch = Stretch.Both, Content = [mask, text, hand] };
    }

    protected override void PlayPopupSound() { }

    protected override bool BackPressed() => false;

    protected override void Enabled()
    {
        base.Enabled();
        Stage.Interface.Finger.Pressed += OnPressed;
        Stage.Interface.Finger.Clicked += OnClicked;
        PopupManager.getInstance().Opening += OnOpening;
        (IsLeading, isSpeaking) = (false, false);
        openedMeanwhile.Clear();
    }

    protected override void Disabled()
    {
        Stage.Interface.Finger.Pressed -= OnPressed;
        Stage.Interface.Finger.Clicked -= OnClicked;
        PopupManager.getInstance().Opening -= OnOpening;
        base.Disabled();
    }

    static IEnumerator<Wait> Rest(DBTutorialAction action)
    {
        yield return Wait.RealSeconds(action.data.time_wait);
        TutorialMgr.NextAction();
    }

    /// <summary>Until a touch tells that they were seen.</summary>
    IEnumerator<Wait> Speak(DBTutorialAction action)
    {
        yield return Wait.RealSeconds(DelaySeconds);
        PointAt(TutorialTarget.FindInReach(action), action);
        (wasFollowed, isSpeaking) = (false, text.Active);
        double read = Clock.RealNow + Finger.Moment, end = read + WatchingSeconds;
        yield return Wait.Until(() => wasFollowed || IsInterrupted || Clock.RealNow > read);
        wasTouched = false;
        yield return Wait.Until(() => wasFollowed || wasTouched || IsInterrupted || Clock.RealNow > end);
        if (Clock.RealNow > end) mask.Target = null;
        yield return Wait.Until(() => wasFollowed || wasTouched || IsInterrupted);
        if (wasFollowed || wasTouched) TutorialMgr.NextAction();
        else TutorialMgr.Repeat();
    }

    /// <summary>Until the player follows the hand; what is only to be looked at passes by itself.</summary>
    IEnumerator<Wait> Point(DBTutorialAction action)
    {
        yield return Wait.RealSeconds(DelaySeconds);
        wasFollowed = false;
        for (float missing = 0, seen = 0; !wasFollowed && (action.action != "show" || seen < action.data.time_force);)
        {
            if (TutorialMgr.IsStepDone) break; // the player was quicker than the hand
            bool hasTime = !IsAway;
            UiNode? found = hasTime ? TutorialTarget.FindInReach(action) : null;
            isOnTheWay = hasTime && found == null && (found = TutorialTarget.TabTo(action)) != null;
            if (found != Target) PointAt(found, action);
            if (found != null) (missing, seen) = (0, seen + LookEvery);
            else if (hasTime && PopupManager.getInstance().m_PopupShowCount == 0) missing += LookEvery; // whoever reads a popup has time
            if (seen > DarkSeconds) (mask.Target, text.Active) = (null, false);
            if (missing > Patience)
            {
                TutorialMgr.TargetNull();
                yield break;
            }
            yield return Wait.RealSeconds(LookEvery);
        }
        TutorialMgr.NextAction();
    }

    /// <summary>Words that only tell of something light it; the hand comes where their row says from which side.</summary>
    void PointAt(UiNode? target, DBTutorialAction action)
    {
        bool speaks = action.action == "speak";
        string? side = target != null && (!speaks || action.data.position != "") ? action.data.position : null;
        Target = side == null ? null : target;
        mask.Target = action.data.hide_background < 1 ? target : null;
        if (!speaks && (target == null || action.action == "show")) HideWords();
        else if (isOnTheWay)
        {
            text.Active = false;
            hand.ShowHand(Target, "bottom");
        }
        else
        {
            text.Show(action, target, side);
            hand.ShowHand(Target, action.data.position);
        }
    }

    void Clear()
    {
        if (!IsShown) Show();
        playing?.Stop();
        (Target, mask.Target, waysElsewhere, isOnTheWay, isSpeaking) = (null, null, 0, false, false);
        HideWords();
    }

    void HideWords()
    {
        text.Active = false;
        hand.ShowHand(null, "");
    }

    void OnPressed()
    {
        wasTouched = true;
        ahead = isSpeaking ? TutorialMgr.NextTarget : null;
        if (isSpeaking && IsShown && !IsOurs(Stage.Interface.Hit(Stage.Interface.Finger.Place))) Stage.Interface.Finger.Take();
    }

    bool IsOurs(Node? touched) => touched.IsPartOf(this) || Target != null && touched.IsPartOf(Target) || ahead != null && touched.IsPartOf(ahead);

    void OnOpening(Popup popup)
    {
        if (IsLeading) openedMeanwhile.Remove(popup);
        else if (popup.isPopupCount) openedMeanwhile.Add(popup);
    }

    void OnClicked(TouchArea touched)
    {
        IsLeading = IsOurs(touched);
        if (ahead != null && touched.IsPartOf(ahead)) wasFollowed = true;
        if (Target == null) return;
        if (touched.IsPartOf(Target)) wasFollowed = !isOnTheWay;
        else if (touched != text.btnContinue) LetGo();
    }

    void LetGo()
    {
        mask.Target = null;
        if (Clock.RealNow >= wasElsewhereAt + RestElsewhere) waysElsewhere++;
        wasElsewhereAt = Clock.RealNow;
        if (waysElsewhere >= MostWaysElsewhere) TutorialMgr.Skip();
    }

    /// <summary>The same as a tap on what the hand points at.</summary>
    void ClickContinue()
    {
        Target?.Get<TouchArea>()?.Click();
        wasFollowed = !isOnTheWay;
    }
}
