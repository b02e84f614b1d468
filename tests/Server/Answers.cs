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

    /// <summary>Until the server knows everything that was to be told.</summary>
    public static void PlayUntilTold()
    {
        UpdateTaskMgr.getInstance();
        PlayUntil(() => DBService.getInstance().GetPendingUpdateTask(UpdateTaskMgr.TASK_RETRY_COUNT).Count == 0);
    }
}
