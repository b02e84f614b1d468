namespace Velduran;

/// <summary>
/// The attacks that have already hurt a fighter. It remembers the latest only: no attack lasts as long as that many
/// others, and a hero may stand in the same battle all night.
/// </summary>
sealed class DamHistory
{
    readonly int[] latest = new int[256];
    int next;

    /// <summary>False when this attack has hit before.</summary>
    public bool ReceiveDam(int instanceID)
    {
        if (!CheckCanReceiveDam(instanceID)) return false;
        latest[next] = EntryOf(instanceID);
        next = (next + 1) % latest.Length;
        return true;
    }

    /// <summary>Only asks.</summary>
    public bool CheckCanReceiveDam(int instanceID) => !latest.AsSpan().Contains(EntryOf(instanceID));

    public void ResetData()
    {
        Array.Clear(latest);
        next = 0;
    }

    /// <summary>0 marks a free place, and some attacks share it as their number.</summary>
    static int EntryOf(int instanceID) => instanceID + 1;
}
