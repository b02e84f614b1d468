namespace Velduran;

/// <summary>
/// A popup that is opened to learn something: <c>if (await PopupConfirmRuby.ShowAsync(chest, price)) Buy();</c>
/// Each question is answered exactly once, also when the popup is closed or asks the next one.
/// </summary>
abstract class AskingPopup<T, TAnswer>(PopupOrder order = PopupOrder.Transparent) : SingletonPopup<T>(order) where T : AskingPopup<T, TAnswer>, new()
{
    TaskCompletionSource<TAnswer>? question;

    /// <summary>What closing it without an answer means.</summary>
    protected abstract TAnswer WhenClosed { get; }

    public override void Hide()
    {
        base.Hide();
        Reply(WhenClosed);
    }

    protected Task<TAnswer> Ask()
    {
        Reply(WhenClosed);
        var asked = question = new();
        Show();
        return asked.Task;
    }

    /// <summary>Closes it; whoever asked goes on in the same frame.</summary>
    protected void Answer(TAnswer answer)
    {
        Reply(answer);
        Hide();
    }

    void Reply(TAnswer answer)
    {
        if (question is not { } asked) return;
        question = null;
        Stage.Post(() => asked.SetResult(answer));
    }
}
