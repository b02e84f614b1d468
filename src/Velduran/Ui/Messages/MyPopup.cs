using Velduran.Engine;

namespace Velduran;

/// <summary>One popup for a task from its question to its end: it shows a message, a wait or a progress. No wait stays for ever.</summary>
sealed class MyPopup() : SingletonPopup<MyPopup>(PopupOrder.Loading)
{
    const float LongestWait = 10;

    readonly MessageFrame message = new();
    readonly WaitPlate plate = new();
    readonly PopupBG waiting = new();
    DelayedCall autoClose;

    protected internal override bool isPopupCount => false;

    /// <summary>Its button closes it.</summary>
    public void ShowPopupMsg(string title, string msg, Action? onClickCenter)
    {
        message.Say(msg, title, new("Default/OK", Hide + onClickCenter));
        Appear(isWait: false);
    }

    /// <summary>Its buttons leave it open: what they start usually goes on here.</summary>
    public void ShowPopupMsg(string title, string msg, string left, Action? onClickLeft, string right, Action? onClickRight)
    {
        message.Say(msg, title, new(right, onClickRight), new(left, onClickLeft));
        Appear(isWait: false);
    }

    /// <param name="timeShow">Seconds until it closes by itself.</param>
    public void ShowPopupLoading(string msg, float timeShow = LongestWait)
    {
        (plate.Text, plate.Progress) = (msg, null);
        Appear(isWait: true);
        autoClose = CallFuncDelay.CallFunc(timeShow, realtime: true, Hide);
    }

    public void ShowPopupProgress(string msg, float timeShow = LongestWait)
    {
        ShowPopupLoading(msg, timeShow);
        SetProgress(0);
    }

    /// <param name="percent">From 0 to 1.</param>
    public void SetProgress(float percent) => plate.Progress = percent;

    /// <summary>A wait for nothing but time.</summary>
    public void ShowFakeProgress(string msg, float timeShow, bool autoHide, Action? onEndProgress)
    {
        ShowPopupLoading(msg);
        CallFuncDelay.CallFunc(timeShow, realtime: false, () =>
        {
            if (autoHide) Hide();
            onEndProgress?.Invoke();
        });
    }

    public override void Hide()
    {
        CallFuncDelay.Cancel(autoClose);
        base.Hide();
    }

    protected override UiNode Build()
    {
        waiting.Add(plate);
        return new() { Stretch = Stretch.Both, Content = [message, waiting] };
    }

    protected override void PlayPopupSound() { }

    void Appear(bool isWait)
    {
        CallFuncDelay.Cancel(autoClose);
        (message.Active, waiting.Active) = (!isWait, isWait);
        Show();
    }
}
