using Velduran.Engine;

namespace Velduran;

/// <summary>A step of a tutorial that stops the game until the player follows. Whoever has waited long enough may skip the rest.</summary>
abstract class InsistingTutorial<T>() : SingletonPopup<T>(PopupOrder.Tutorial) where T : InsistingTutorial<T>, new()
{
    protected Button btnSkip => field ??= new("btnSkip", Style.Sand, "Common/skip")
    {
        Size = new(170, 70), Anchor = At.UpperRight, Position = new(-Theme.Edge, 120), OnClick = Skip,
    };

    /// <summary>Whatever the last step still waited for is forgotten.</summary>
    protected void Begin(bool canSkip)
    {
        Show();
        StopRoutines();
        btnSkip.Active = false;
        After(canSkip ? 0 : MyFirebase.GetRemoteConfigInt(MyFirebase.TIME_TUTORIAL_SKIP, 5), ShowSkipButton);
    }

    protected virtual void ShowSkipButton() => btnSkip.Active = true;

    protected void Next()
    {
        Hide();
        TutorialMgr.NextAction();
    }

    /// <summary>In real time, since a tutorial may have paused the game.</summary>
    protected void After(float seconds, Action step)
    {
        if (seconds <= 0) step();
        else Start(Waiting());

        IEnumerator<Wait> Waiting()
        {
            yield return Wait.RealSeconds(seconds);
            step();
        }
    }

    protected override void PlayPopupSound() { }

    void Skip()
    {
        Hide();
        TutorialMgr.Skip();
    }
}
