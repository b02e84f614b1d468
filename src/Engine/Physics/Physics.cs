using Microsoft.Xna.Framework;

namespace Velduran.Engine;

/// <summary>The end of a circle's way.</summary>
/// <param name="Met">Nothing when the way was free.</param>
/// <param name="Centre">Of the circle, as it touches.</param>
/// <param name="Normal">Of length 1, away from what was met.</param>
public readonly record struct Bump(Collider? Met, float Distance, Vector2 Centre, Vector2 Normal);

/// <summary>Moves the bodies, notices what touches, and finds what lies in a circle. Nothing is ever pushed or stopped.</summary>
public sealed class Physics
{
    readonly record struct Meeting(Collider One, int Use, Collider Other, int OtherUse);

    readonly List<Body> bodies = [];
    readonly List<Collider> noticing = [];
    readonly List<Collider>[] layers = [.. Enumerable.Range(0, ContactLayer.Most).Select(_ => new List<Collider>())];
    readonly List<Meeting> meetings = [];

    /// <summary>
    /// What a circle touches right now, layer by layer and the longest awake first, in the caller's buffer;
    /// what does not fit in is left out.
    /// </summary>
    public ReadOnlySpan<Collider> Find(Vector2 centre, float radius, ContactLayers wanted, Span<Collider> buffer)
    {
        var circle = new Shape(centre, radius);
        int count = 0;
        for (int layer = 0; layer < layers.Length; layer++)
        {
            if (!wanted.Contains(layer)) continue;
            foreach (Collider collider in layers[layer])
            {
                if (count == buffer.Length) return buffer;
                if (!collider.CanTouch) continue;
                collider.Look();
                if (circle.Touches(collider.Seen)) buffer[count++] = collider;
            }
        }
        return buffer[..count];
    }

    /// <summary>The first thing that a ray meets within its length, and where it ends: there, or in the open.</summary>
    /// <param name="direction">Of length 1.</param>
    public (Collider? Met, Vector2 End) Cast(Vector2 start, Vector2 direction, float length, ContactLayers wanted)
    {
        Collider? met = null;
        for (int layer = 0; layer < layers.Length; layer++)
        {
            if (!wanted.Contains(layer)) continue;
            foreach (Collider collider in layers[layer])
            {
                if (!collider.CanTouch) continue;
                collider.Look();
                if (collider.Seen.DistanceAlong(start, direction) is var distance && distance < length) (met, length) = (collider, distance);
            }
        }
        return (met, start + direction * length);
    }

    /// <summary>
    /// Where a moving circle first bumps into something within its length. What it touches at the start counts only while it
    /// moves towards that, so a ball that has bounced is free to leave.
    /// </summary>
    /// <param name="direction">Of length 1.</param>
    public Bump CastCircle(Vector2 start, float radius, Vector2 direction, float length, ContactLayers wanted)
    {
        (Collider? met, Vector2 normal) = (null, Vector2.Zero);
        for (int layer = 0; layer < layers.Length; layer++)
        {
            if (!wanted.Contains(layer)) continue;
            foreach (Collider collider in layers[layer])
            {
                if (!collider.CanTouch) continue;
                collider.Look();
                if (collider.Seen.Stops(start, radius, direction, length) is { } stop) (met, length, normal) = (collider, stop.Distance, stop.Normal);
            }
        }
        return new(met, length, start + direction * length, normal);
    }

    internal void Add(Body body) => bodies.Add(body);

    internal void Remove(Body body) => bodies.Remove(body);

    internal void Add(Collider collider)
    {
        layers[collider.Layer.Number].Add(collider);
        if (collider.Meets != ContactLayers.None) noticing.Add(collider);
    }

    internal void Remove(Collider collider)
    {
        layers[collider.Layer.Number].Remove(collider);
        if (collider.Meets != ContactLayers.None) noticing.Remove(collider);
    }

    internal void Step()
    {
        foreach (Body body in bodies) body.Move();
        foreach (List<Collider> layer in layers)
            foreach (Collider collider in layer) collider.Look();

        // All meetings are collected before the first is told: a listener may add, end and move whatever it likes.
        meetings.Clear();
        foreach (Collider one in noticing)
            if (one.CanTouch) Collect(one);
        foreach (Meeting meeting in meetings)
            if (meeting.One.Uses == meeting.Use && meeting.Other.Uses == meeting.OtherUse) Contacts.Update(meeting.One, meeting.Other);
    }

    void Collect(Collider one)
    {
        for (int layer = 0; layer < layers.Length; layer++)
        {
            if (!one.Meets.Contains(layer)) continue;
            foreach (Collider other in layers[layer])
            {
                if (!other.CanTouch || other == one || (one.Body != null && one.Body == other.Body)) continue;
                if (one.Seen.Touches(other.Seen) || one.Touched.Contains(other))
                    meetings.Add(new(one, one.Uses, other, other.Uses));
            }
        }
    }
}
