using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Stops all touches while the game waits for something. Only a wait that lasts says so; the next one may begin just after
/// the last has ended without a flicker.
/// </summary>
sealed class PopupLoading : Canvas
{
    const float Patience = 0.5f, Afterglow = 0.2f;

    readonly WaitPlate box = new();
    DelayedCall appearance, end;
    int waits;

    public PopupLoading() : base(nameof(PopupLoading), (int)PopupOrder.Loading)
    {
        Active = false;
        Add(new UiNode { Stretch = Stretch.Both, Blocks = true, Content = [box] });
    }

    public static void Show(string msg = "Common/loading") => ShowWithMsg(msg, force_show: false);

    /// <param name="force_show">Says so at once: it will take a while.</param>
    public static void ShowWithMsg(string msg, bool force_show) => SingletonObject<PopupLoading>.getInstance().Begin(msg, force_show);

    /// <summary>Ends by itself, whatever becomes of the wait.</summary>
    public static void ShowWithDelay(string msg, float hideDelay)
    {
        Show(msg);
        SingletonObject<PopupLoading>.getInstance().EndAfter(hideDelay);
    }

    /// <summary>Without a word: a short motion is to be seen to its end.</summary>
    public static void HoldFor(float seconds)
    {
        ShowWithDelay("", seconds);
        CallFuncDelay.Cancel(SingletonObject<PopupLoading>.getInstance().appearance);
    }

    /// <summary>No touch gets through until this has ended, and all others that are waited for in the same way.</summary>
    public static async Task<T> While<T>(Task<T> answer, string msg = "Common/loading")
    {
        if (answer.IsCompleted) return await answer;
        PopupLoading blocker = SingletonObject<PopupLoading>.getInstance();
        if (blocker.waits++ == 0) Show(msg);
        try { return await answer; }
        finally
        {
            if (--blocker.waits == 0) Hide();
        }
    }

    public static void Hide()
    {
        if (SingletonObject<PopupLoading>.Existing is not { } blocker) return;
        CallFuncDelay.Cancel(blocker.appearance);
        blocker.EndAfter(Afterglow);
    }

    protected override bool BackPressed() => true;

    void Begin(string msg, bool atOnce)
    {
        CallFuncDelay.Cancel(end);
        CallFuncDelay.Cancel(appearance);
        box.Text = msg;
        if (!Active) box.Active = false;
        Active = true;
        if (atOnce) box.Active = true;
        else appearance = CallFuncDelay.CallFunc(Patience, realtime: true, () => box.Active = true);
    }

    void EndAfter(float seconds)
    {
        CallFuncDelay.Cancel(end);
        end = CallFuncDelay.CallFunc(seconds, realtime: true, () => Active = false);
    }
}
