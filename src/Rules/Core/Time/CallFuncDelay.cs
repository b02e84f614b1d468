using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Calls that happen later, whatever becomes of their caller.
/// None runs before the next frame; in game time they stand still while the game is paused.
/// </summary>
static class CallFuncDelay
{
    static Timers Timers => GameSession.Current.Stage.Timers;

    /// <summary>The answer takes the call back, see <see cref="Cancel"/>.</summary>
    public static DelayedCall CallFunc(float seconds, bool realtime, Action action) =>
        realtime ? Timers.AfterReal(seconds, action) : Timers.After(seconds, action);

    /// <summary>The same for whoever awaits.</summary>
    public static Task RealSeconds(float seconds)
    {
        var over = new TaskCompletionSource();
        Timers.AfterReal(seconds, over.SetResult);
        return over.Task;
    }

    /// <summary>Harmless when the call has already happened.</summary>
    public static void Cancel(DelayedCall call) => Timers.Cancel(call);
}
