using System.Diagnostics;

namespace Velduran.Tests;

/// <summary>Lets the game run until an answer has come.</summary>
static class Answers
{
    static readonly TimeSpan patience = TimeSpan.FromSeconds(30);

    public static T Result<T>(this Task<T> answer)
    {
        PlayUntil(() => answer.IsCompleted);
        return answer.Result;
    }

    public static void PlayUntil(Func<bool> happened)
    {
        for (var time = Stopwatch.StartNew(); !happened(); Thread.Sleep(1))
        {
            Assert.True(time.Elapsed < patience, "Nothing came.");
            GameSession.Current.Stage.Advance(0.05f);
        }
    }

    /// <summary>Until the player is asked something.</summary>
    public static void PlayUntilAsked() => PlayUntil(static () => PopupMessage.Existing is { IsShown: true });

    /// <summary>The player's own, by a button of the question that he is asked.</summary>
    /// <param name="before">While he still thinks about it.</param>
    public static void Give(string button, Action? before = null)
    {
        PlayUntilAsked();
        before?.Invoke();
        ((Button)PopupMessage.Existing!.Find(button)!).Click();
    }

    /// <summary>Until the server knows everything that was to be told.</summary>
    public static void PlayUntilTold()
    {
        UpdateTaskMgr.getInstance();
        PlayUntil(() => DBService.getInstance().GetPendingUpdateTask(UpdateTaskMgr.TASK_RETRY_COUNT).Count == 0);
    }
}
