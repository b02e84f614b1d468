using Velduran.Engine;

namespace Velduran;

/// <summary>
/// What other threads do and the game waits for. Its result comes with a frame; who plays faster than real time lets no frame
/// pass meanwhile, or chance would say with which.
/// </summary>
sealed class BackgroundWork
{
    readonly Stage stage = GameSession.Current.Stage;
    int underWay;

    public static bool IsUnderWay => Volatile.Read(ref Current.underWay) > 0;

    static BackgroundWork Current => GameSession.Current.Get<BackgroundWork>();

    /// <summary>For the end of the program: what was begun may still be done, for so long at most. Nobody hears its result any more.</summary>
    public static void Finish(TimeSpan patience) => SpinWait.SpinUntil(static () => !IsUnderWay, patience);

    public static Task<T> Run<T>(Func<Task<T>> work) => Current.Start(work);

    Task<T> Start<T>(Func<Task<T>> work)
    {
        var done = new TaskCompletionSource<T>();
        bool isAnswer = stage.Interface.Finger.IsAnswered;
        Interlocked.Increment(ref underWay);
        Task.Run(work).ContinueWith(result =>
        {
            stage.Post(() => done.SetFromTask(result), isAnswer);
            Interlocked.Decrement(ref underWay);
        }, TaskScheduler.Default);
        return done.Task;
    }
}
