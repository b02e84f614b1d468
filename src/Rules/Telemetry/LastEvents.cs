namespace Velduran;

/// <summary>What was reported last, as a text that fits into a property: "run_start|Hl|scene_shop".</summary>
sealed class LastEvents
{
    const int MAX_PROPERTY_LENGTH = 36;

    readonly Queue<string> names = [];
    readonly int MAX_LAST_EVENT = Math.Max(0, MyFirebase.GetRemoteConfigInt(MyFirebase.LOG_LAST_EVENT, 3));

    /// <summary>What happens all the time says nothing about where the player was.</summary>
    public void Add(string eventName)
    {
        if (eventName is QZGameLogCode.log_time or QZGameLogCode.show_ad_network or QZGameLogCode.asset_change) return;
        names.Enqueue(eventName);
        if (names.Count > MAX_LAST_EVENT) names.Dequeue();
    }

    /// <summary>Oldest first; where there is no room, the oldest are left out.</summary>
    public override string ToString()
    {
        string text = "";
        foreach (string name in names.Reverse())
        {
            if (text.Length + name.Length + 1 >= MAX_PROPERTY_LENGTH) break;
            text = text == "" ? name : $"{name}|{text}";
        }
        return text;
    }
}
