namespace Velduran.Engine;

/// <summary>Begins, keeps and ends contacts, and tells the side that notices the other.</summary>
static class Contacts
{
    enum Moment { Entered, Stayed, Left }

    /// <summary>What was found in the step may be over, because a listener moved or ended something since: only what is true now counts.</summary>
    public static void Update(Collider one, Collider other)
    {
        bool touched = one.Touched.Contains(other);
        if (!TouchNow(one, other))
        {
            if (touched) End(one, other);
        }
        else if (touched) Tell(one, other, Moment.Stayed);
        else
        {
            one.Touched.Add(other);
            other.TouchedBy.Add(one);
            Tell(one, other, Moment.Entered);
        }
    }

    public static void End(Collider one, Collider other)
    {
        one.Touched.Remove(other);
        other.TouchedBy.Remove(one);
        Tell(one, other, Moment.Left);
    }

    static bool TouchNow(Collider one, Collider other)
    {
        if (!one.CanTouch || !other.CanTouch) return false;
        one.Look();
        other.Look();
        return one.Seen.Touches(other.Seen);
    }

    static void Tell(Collider one, Collider other, Moment moment)
    {
        if (!TellAt(one.Node, one, other, moment) && one.Body is { } body) TellAt(body.Node, one, other, moment);
    }

    /// <summary>Answers whether anyone listens there.</summary>
    static bool TellAt(Node node, Collider one, Collider other, Moment moment)
    {
        bool isHeard = node is IContactListener;
        if (node is IContactListener self) Tell(self, one, other, moment);
        for (int i = 0; i < node.Components.Count; i++)
        {
            if (node.Components[i] is not IContactListener listener) continue;
            isHeard = true;
            Tell(listener, one, other, moment);
        }
        return isHeard;
    }

    static void Tell(IContactListener listener, Collider one, Collider other, Moment moment)
    {
        if (listener is Living { IsGone: true }) return;
        // The listener before this one may have ended the contact, and all have heard of that already.
        if (moment != Moment.Left && !one.Touched.Contains(other)) return;
        try
        {
            if (moment == Moment.Entered) listener.Entered(one, other);
            else if (moment == Moment.Stayed) listener.Stayed(one, other);
            else listener.Left(one, other);
        }
        catch (Exception error) { Log.Error($"{moment} of {listener} failed", error); }
    }
}
