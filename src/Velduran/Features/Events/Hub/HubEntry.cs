namespace Velduran;

/// <summary>
/// A banner in the hub. It announces itself by being a public static field beside what it opens:
/// <c>public static readonly HubEntry Entry = new(MiniEventType.Monopoly, "banners/DiceTrail", () => getInstance().Show());</c>
/// </summary>
sealed record HubEntry(MiniEventType Type, string Banner, Action Open)
{
    static readonly Lazy<HubEntry[]> announced = new(static () => [.. Announced.All<HubEntry>().OrderBy(static entry => entry.Type)]);

    public static IEnumerable<HubEntry> All => announced.Value;

    public static IEnumerable<HubEntry> Unlocked => All.Where(static entry => MiniEventUtils.IsMiniEventUnlock(entry.Type));

    /// <summary>Whether something waits there; in a game that is a token or a chest.</summary>
    public Func<bool> Notice { get; init; } = () => MiniEventUtils.HasAnyToken(Type) || MiniEventUtils.CanClainAnyRewardChest(Type);

    public bool IsGame => MiniEventUtils.Games.Contains(Type);

    public string Title => IsGame ? TitleOf(Type) : $"{Type}/title";

    public static string TitleOf(MiniEventType game) => "MiniEvent/title_" + game.ToString().ToLowerInvariant();

    /// <summary>A game takes the whole screen; anything else opens over the hub.</summary>
    public void Enter()
    {
        if (!IsGame) Open();
        else
        {
            QZGameLog.LogEvent(Type switch
            {
                MiniEventType.Monopoly => QZGameLogCode.mini_event_monopoly_open,
                MiniEventType.WhackAMole => QZGameLogCode.mini_event_whack_a_mole_open,
                _ => QZGameLogCode.mini_event_pun_ball_open,
            });
            PopupManager.getInstance().MakeWay(PopupSpecialEvent.getInstance(), Open);
        }
    }
}

/// <summary>What the home screen asks about the hub.</summary>
static class SpecialEventUtils
{
    public static bool ShouldShowNotiSpecialEvent() => HubEntry.Unlocked.Any(static entry => entry.Notice());
}
