using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A game without a window, in which a test taps and waits like a player.</summary>
public abstract class ScreenTest : IDisposable
{
    private protected readonly TemporarySession session = new();
    private protected readonly Stage stage = GameSession.Current.Stage;

    public void Dispose() => session.Dispose();

    private protected Finger Finger => stage.Interface.Finger;

    private protected void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += 0.02f) stage.Advance(0.02f);
    }

    /// <summary>False when something else lies over it.</summary>
    private protected bool Tap(Node screen, string name) => Finger.Tap((UiNode)screen.Find(name)!);
}
