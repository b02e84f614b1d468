namespace Velduran;

/// <summary>Lets the tokens of the small games come back, in whatever scene, and knows which game is open.</summary>
sealed class MiniEventManager
{
    const float LooksEvery = 1;

    readonly HashSet<MiniEventType> refilling = [], open = [];

    static MiniEventManager Current => GameSession.Current.Get<MiniEventManager>();

    /// <summary>Midnight takes nothing away under the player's eyes: the new day of an open game waits until it is closed.</summary>
    public static bool IsOpen(MiniEventType type) => Current.open.Contains(type);

    /// <summary>Before its screen shows anything, and again when nobody has played there for a while; true when a new day has begun.</summary>
    public static bool Enter(MiniEventType type)
    {
        Current.open.Remove(type);
        bool isNewDay = DBHelper.CheckNewDayMiniEvent(type);
        Current.open.Add(type);
        StartRefillMiniEventTokenIfPossible(type);
        return isNewDay;
    }

    public static void Leave(MiniEventType type)
    {
        Current.open.Remove(type);
        StartRefillMiniEventTokenIfPossible(type);
    }

    public static void StartRefillAllMiniEventToken()
    {
        foreach (MiniEventType game in MiniEventUtils.Games) StartRefillMiniEventTokenIfPossible(game);
    }

    public static void StartRefillMiniEventTokenIfPossible(MiniEventType type)
    {
        if (Current.refilling.Add(type)) UpdateRefillMiniEventToken(type);
    }

    static void UpdateRefillMiniEventToken(MiniEventType type)
    {
        if (MiniEventUtils.RoomForRefills(type) == 0)
        {
            Current.refilling.Remove(type);
            return;
        }
        CallFuncDelay.CallFunc(LooksEvery, realtime: true, () => UpdateRefillMiniEventToken(type));
        MiniEventUtils.CheckReloadMiniEventToken(type);
    }
}
