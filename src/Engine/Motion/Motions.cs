/*
 * Keeps the running motions and steps them once per call of Advance. Begin takes a run from the
 * pool or makes one, and notes its use number; ending a run raises that number, so handles and
 * list entries from before no longer match. Only Advance removes entries and returns runs to the
 * pool.
 */
using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>All motions under way.</summary>
public sealed class Motions(Clock clock)
{
    readonly List<(Motion.Run Run, int Use)> running = [];
    readonly Stack<Motion.Run> free = new();

    /// <summary>Ends with <paramref name="target"/>, and waits while that is switched off.</summary>
    public Motion Begin(Living target)
    {
        if (!free.TryPop(out Motion.Run? run)) run = new();
        run.Begin(target);
        running.Add((run, run.Use));
        return new Motion(run);
    }

    /// <summary>Ends every motion of this target where it stands.</summary>
    public void StopAll(Living target)
    {
        // Only marks them as ended; the list stays untouched, so a motion's own callback may call
        // this during Advance.
        foreach (var (run, use) in running)
            if (run.Use == use && run.Target == target) run.End();
    }

    internal void Advance()
    {
        // Callbacks may begin motions meanwhile. Those land behind end and are first stepped next
        // time: with 5 entries, 2 ending and 1 begun, the new one slides from index 5 to 3.
        int end = running.Count, kept = 0;
        for (int i = 0; i < end; i++)
        {
            var (run, use) = running[i];
            // While the target sleeps, the entry is kept without time passing.
            if (run.Use == use && !run.Target.IsGone && (!run.Target.IsAwake || Advance(run))) running[kept++] = (run, use);
            else
            {
                // Must come before the run is pooled, or old handles would steer its next motion.
                if (run.Use == use) run.End();
                run.Forget();
                free.Push(run);
            }
        }
        running.RemoveRange(kept, end - kept);
    }

    bool Advance(Motion.Run run)
    {
        // An exception from a callback or setter ends this motion alone; the others go on.
        try { return run.Advance(run.RealTime ? clock.RealDelta : clock.Delta); }
        catch (Exception error)
        {
            Log.Error($"A motion of {run.Target} failed", error);
            return false;
        }
    }
}

/// <summary>Starts motions on what is on stage: <c>coin.MoveTo(header, 0.5f)</c>.</summary>
public static class MotionExtensions
{
    /// <summary>
    /// Needs a target on stage, whereas StopMotions does nothing without one.
    /// </summary>
    public static Motion Begin(this Living target) => target.Stage.Motions.Begin(target);

    public static void StopMotions(this Living target) => target.Stage?.Motions.StopAll(target);

    /// <summary>
    /// Each call starts a motion of its own; chain on the result to extend the same one.
    /// </summary>
    public static Motion MoveTo(this Node node, Vector2 position, float seconds, Ease ease = Ease.OutQuad) =>
        node.Begin().MoveTo(position, seconds, ease);

    public static Motion ScaleTo(this Node node, float scale, float seconds, Ease ease = Ease.OutQuad) =>
        node.Begin().ScaleTo(scale, seconds, ease);

    public static Motion TurnTo(this Node node, float degrees, float seconds, Ease ease = Ease.OutQuad) =>
        node.Begin().TurnTo(degrees, seconds, ease);

    public static Motion FadeTo<T>(this T target, float alpha, float seconds, Ease ease = Ease.OutQuad) where T : Living, ITinted =>
        target.Begin().FadeTo(alpha, seconds, ease);

    public static Motion TintTo<T>(this T target, Color color, float seconds, Ease ease = Ease.OutQuad) where T : Living, ITinted =>
        target.Begin().TintTo(color, seconds, ease);
}
