using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Shows a step of a tutorial: darkness with a hole over what matters, a hand that taps there, and a few words. It takes no
/// touch away, so whatever the player wants to do instead works too; the darkness lifts then, and after some more touches
/// the tutorial ends.
/// </summary>
sealed class PopupTutorialMask() : SingletonPopup<PopupTutorialMask>(PopupOrder.Tutorial)
{
    const float DelaySeconds = 0.1f, LookEvery = 0.1f, Patience = 3;

    /// <summary>Words stay at least so long, also for a player whose finger is busy.</summary>
    const float ReadingSeconds = 0.8f;

    const int MostTouchesElsewhere = 5;

    readonly Spotlight mask = new();
    readonly HandTutorial hand = new();
    readonly TutorialText text = new();
    Routine? playing;
    int touchesElsewhere;
    bool wasTouched, wasFollowed;

    /// <summary>A tutorial is running; nothing else should ask for attention.</summary>
    public static bool m_IsShowing => Existing is { IsShown: true };

    /// <summary>What the hand points at now.</summary>
    public UiNode? Target { get; private set; }

    protected internal override bool isPopupCount => false;

    /// <param name="index">The number of the step in its tutorial.</param>
    public void ShowDelay(DBTutorialAction action, int index)
    {
        if (!IsShown) Show();
        playing?.Stop();
        (Target, mask.Target, touchesElsewhere) = (null, null, 0);
        HideWords();
        playing = Start(DoShow(action, index));
    }

    protected override UiNode Build()
    {
        text.BtnContinue.OnClick = ClickContinue;
        return new UiNode { Stretch = Stretch.Both, Content = [mask, text, hand] };
    }

    protected override void PlayPopupSound() { }

    protected override bool BackPressed() => false;

    protected override void Enabled()
    {
        base.Enabled();
        Stage.Interface.Finger.Pressed += OnPressed;
        Stage.Interface.Finger.Clicked += OnClicked;
    }

    protected override void Disabled()
    {
        Stage.Interface.Finger.Pressed -= OnPressed;
        Stage.Interface.Finger.Clicked -= OnClicked;
        base.Disabled();
    }

    IEnumerator<Wait> DoShow(DBTutorialAction action, int index)
    {
        yield return Wait.RealSeconds(DelaySeconds);
        if (action.action == "wait") yield return Wait.RealSeconds(action.data.time_wait);
        else if (action.action == "speak")
        {
            PointAt(TutorialTarget.Find(action, index), action);
            yield return Wait.RealSeconds(ReadingSeconds);
            wasTouched = false;
            yield return Wait.Until(() => wasTouched);
        }
        else
        {
            float missing = 0, shown = 0;
            wasFollowed = false;
            while (!wasFollowed && (action.action != "show" || shown < action.data.time_force))
            {
                UiNode? found = TutorialTarget.Find(action, index);
                if (TutorialTarget.IsInReach(found)) (missing, shown) = (0, shown + LookEvery);
                else
                {
                    found = null;
                    // Whoever reads something else comes back to this later.
                    if (PopupManager.getInstance().m_PopupShowCount == 0) missing += LookEvery;
                }
                if (found != Target) PointAt(found, action);
                if (missing > Patience)
                {
                    TutorialMgr.TargetNull();
                    yield break;
                }
                yield return Wait.RealSeconds(LookEvery);
            }
        }
        TutorialMgr.NextAction();
    }

    void PointAt(UiNode? target, DBTutorialAction action)
    {
        Target = target;
        mask.Target = action.data.hide_background < 1 ? target : null;
        if (action.action == "speak")
        {
            text.Show(action, target, distance: 24);
            hand.ShowHand(text, "bottom");
        }
        else if (target == null || action.action == "show") HideWords();
        else
        {
            text.Show(action, target, distance: HandTutorial.Length);
            hand.ShowHand(target, action.data.position);
        }
    }

    void HideWords()
    {
        text.Active = false;
        hand.ShowHand(null, "");
    }

    void OnPressed() => wasTouched = true;

    void OnClicked(TouchArea touched)
    {
        if (Target == null) return;
        Node? node = touched;
        while (node != null && node != Target) node = node.Parent;
        if (node != null) wasFollowed = true;
        else if (touched != text.BtnContinue) LetGo();
    }

    void LetGo()
    {
        mask.Target = null;
        if (++touchesElsewhere >= MostTouchesElsewhere) TutorialMgr.Skip();
    }

    /// <summary>The same as a tap on what the hand points at.</summary>
    void ClickContinue()
    {
        Target?.Get<TouchArea>()?.Click();
        wasFollowed = true;
    }
}
