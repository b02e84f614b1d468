/*
 * Checks delayed calls and routines by advancing the stage by hand, so that game time and real
 * time can be told apart. A failing callback or job must not hold up the others.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class DelayTests : IDisposable
{
    readonly GameSession session = new("");

    public void Dispose() => session.Dispose();

    [Fact]
    public void Delayed_calls_follow_their_clock_and_can_be_taken_back()
    {
        var told = new List<string>();
        // Speed 0 stops game time, while calls in real time go on.
        session.Stage.Clock.SetSpeed("pause", 0);
        CallFuncDelay.CallFunc(0.1f, realtime: false, () => told.Add("game"));
        CallFuncDelay.CallFunc(0, realtime: true, () => throw new InvalidOperationException("on purpose"));
        CallFuncDelay.CallFunc(0.1f, realtime: true, () => told.Add("real"));
        CallFuncDelay.Cancel(CallFuncDelay.CallFunc(0.1f, realtime: true, () => told.Add("cancelled")));
        Assert.Empty(told);

        // Ten steps make 0.2 seconds, past every delay of 0.1. The call that throws is due first
        // and must not keep "real" from coming.
        for (int i = 0; i < 10; i++) session.Stage.Advance(0.02f);
        Assert.Equal(["real"], told);
        session.Stage.Clock.SetSpeed("pause", 1);
        for (int i = 0; i < 10; i++) session.Stage.Advance(0.02f);
        Assert.Equal(["real", "game"], told);
    }

    [Fact]
    public void A_routine_goes_on_when_its_job_has_failed()
    {
        bool wentOn = false;
        IEnumerator<Wait> Steps()
        {
            yield return new WaitForThreadedTask(() => throw new InvalidOperationException("on purpose")).End;
            wentOn = true;
        }
        session.Stage.Root.Start(Steps());
        // The job ends on another thread at no fixed moment, so the stage is advanced until the
        // routine resumes, for 20 seconds at most.
        Assert.True(SpinWait.SpinUntil(() => { session.Stage.Advance(0.02f); return wentOn; }, TimeSpan.FromSeconds(20)));
    }
}
