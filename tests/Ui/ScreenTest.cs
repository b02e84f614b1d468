using System.Collections.Concurrent;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A game without a window, in which a test taps and waits like a player. An error or warning in the log fails it.</summary>
public abstract class ScreenTest : IDisposable
{
    private protected readonly TemporarySession session;
    private protected readonly Stage stage;
    readonly ConcurrentQueue<string> complaints = [];
    readonly List<string> expected = [];

    protected ScreenTest()
    {
        Log.Listener = complaints.Enqueue;
        session = new();
        stage = GameSession.Current.Stage;
    }

    public virtual void Dispose()
    {
        session.Dispose();
        Log.Listener = null;
        string[] unexpected = [.. complaints.Where(line => !expected.Exists(line.Contains)).Distinct()];
        if (unexpected.Length > 0) Assert.Fail(string.Join('\n', unexpected));
        foreach (string words in expected) Assert.Contains(complaints, line => line.Contains(words));
    }

    /// <summary>The test provokes an error or warning with these words, and fails without it.</summary>
    private protected void ExpectError(string words) => expected.Add(words);

    private protected Finger Finger => stage.Interface.Finger;

    private protected void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += 0.02f) stage.Advance(0.02f);
    }

    /// <summary>Real taps of two frames each on one place, with so many seconds from one to the next.</summary>
    private protected void KeepTapping(Vector2 place, float seconds, float every = 0.25f, Func<bool>? until = null)
    {
        for (float time = 0; time < seconds && until?.Invoke() != true; time += every)
        {
            Finger.See(place, isDown: true);
            Wait(0.04f);
            Finger.See(place, isDown: false);
            Wait(every - 0.04f);
        }
    }

    /// <summary>False when something else lies over it.</summary>
    private protected bool Tap(Node screen, string name) => Finger.Tap((UiNode)screen.Find(name)!);

    /// <summary>Taps what a tutorial would find by this name, and fails when it is missing or covered.</summary>
    private protected void Press(string name, float thenWait = 0.5f)
    {
        Assert.True(TutorialTarget.Find(name) is { } target && Finger.Tap(target), $"{name} cannot be tapped");
        Wait(thenWait);
    }
}
