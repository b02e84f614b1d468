/*
 * Moves one track's clip time forward, tells the skeleton which events it passes, and chooses what
 * follows at the end of a round. Every new entry goes through Change, which raises a counter.
 * Advance's helpers compare that counter after each callback and give up the step when a listener
 * has replaced the entry.
 */
namespace Velduran.Engine;

/// <summary>What plays on one track of a skeleton, and what waits there.</summary>
sealed class SkeletonTrack(Skeleton skeleton, int number)
{
    /// <param name="Clip">Nothing lets the lower tracks through.</param>
    public readonly record struct Entry(BodyClip? Clip, bool Loops, float Speed, float Blend, Action? Done);

    readonly List<Entry> waiting = [];
    Entry current;
    bool hasEnded;

    /// <summary>Tells whether a listener has started something else meanwhile.</summary>
    int changes;

    public int Number => number;

    public BodyClip? Clip => current.Clip;

    public float Time { get; private set; }

    public void Start(in Entry entry)
    {
        waiting.Clear();
        Change(entry);
    }

    public void Add(in Entry entry)
    {
        // An empty track or a held last pose has no end left to wait for, so the entry begins at
        // once.
        if (current.Clip == null || hasEnded) Start(entry);
        else waiting.Add(entry);
    }

    public void Rebind(Anatomy anatomy)
    {
        // Time and the change count stay, so the clip of the same name goes on from the same
        // moment.
        current = current with { Clip = Same(current.Clip) };
        for (int i = 0; i < waiting.Count; i++) waiting[i] = waiting[i] with { Clip = Same(waiting[i].Clip) };

        BodyClip? Same(BodyClip? clip) => clip == null ? null : anatomy.ClipNamed(clip.Clip.Name);
    }

    public void Advance(float seconds)
    {
        while (seconds > 0 && current.Speed > 0 && !hasEnded && current.Clip is { Clip: var clip })
        {
            // In seconds before the entry's speed: with 0.1 of the clip left at speed 2 this is
            // 0.05, and the rest of the step goes to what follows.
            float toEnd = (clip.Duration - Time) / current.Speed;
            float until = seconds < toEnd ? Time + seconds * current.Speed : clip.Duration;
            if (!TellEvents(clip, until)) return;
            Time = until;
            if (seconds < toEnd || !FinishRound(clip)) return;
            seconds -= toEnd;
        }
    }

    /// <summary>False when a listener started something else.</summary>
    bool TellEvents(AnimationClip clip, float until)
    {
        int change = changes;
        foreach (ClipEvent happening in clip.Events)
        {
            // An event exactly at until waits for the next step, unless the clip ends there.
            if (happening.Time < Time || happening.Time >= until && until < clip.Duration) continue;
            skeleton.Tell(happening.Name);
            if (changes != change) return false;
        }
        return true;
    }

    /// <summary>True when there is more to play at once.</summary>
    bool FinishRound(AnimationClip clip)
    {
        int change = changes;
        bool isLast = waiting.Count == 0;
        bool goesOn = isLast && current.Loops;
        // Set before the callbacks, so that an Add from one of them starts at once.
        hasEnded = isLast && !goesOn;
        skeleton.TellCompleted(clip.Name);
        if (changes != change) return false;
        if (!current.Loops) current.Done?.Invoke();
        if (changes != change) return false;

        if (goesOn) Time = 0;
        else if (!isLast)
        {
            Entry next = waiting[0];
            waiting.RemoveAt(0);
            Change(next);
        }
        else if (number > 0) Change(new(null, false, 1, Skeleton.UsualBlend, null));
        return !hasEnded;
    }

    void Change(in Entry entry)
    {
        changes++;
        // Must come before the assignment, because the skeleton reads the old clip from this
        // track.
        skeleton.Blend(this, entry.Clip, entry.Blend);
        (current, Time, hasEnded) = (entry, 0, false);
    }
}
