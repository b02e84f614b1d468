/*
 * Reports clicks, runs and rooms. LogRun puts the perks of the current run, read from
 * GameDataManager, before the values of an event; LogRoom does the same through LogRun and then
 * renews the property with the last perks. The clicks, the run start and a new best room go
 * straight to LogEvent and carry no perks.
 */
using static Velduran.QZGameLogCode;

namespace Velduran;

// What happens in battles.
static partial class QZGameLog
{
    /// <summary>
    /// Perks 1 to 30 go into perk1, 31 to 60 into perk2 and the rest into perk3. With 100 perks the
    /// last has index 99, and 99 / 30 + 1 = 4 is held to 3, so perk3 takes 40.
    /// </summary>
    const int PerksInOneValue = 30, ValuesOfPerks = 3;

    public static void LogClickHomeStart() => LogEvent(button_play_click);
    public static void LogClickEventStory() => LogEvent(button_play_event_story);
    public static void LogClickEventEndless() => LogEvent(button_play_event_endless);
    public static void LogPauseGame() => LogEvent(session_pause);
    public static void LogResumeGame() => LogEvent(session_resume);

    public static void LogRunStart(int worldId) => LogEvent(run_start, ("world", worldId));
    public static void LogRunComplete(bool isWin) => LogRun(run_complete, ("win", isWin ? 1 : 0), ("game_mode", GameDataManager.getInstance().m_GameMode.ToString()));
    public static void LogRunQuit() => LogRun(run_quit);
    public static void LogShowTreasure() => LogRun(show_treasure);
    public static void LogSpinTreasure() => LogRun(treasure);

    public static void LogChangeBestRoom(int world, int time, string best_world_room) =>
        LogEvent(change_best_room, ("time", time), ("world", world), ("best_room", best_world_room));

    /// <summary>
    /// Only the full health is sent, since nothing has been lost yet; the other room events send
    /// all of Health.
    /// </summary>
    public static void LogRoomStart(IRunHero hero) => LogRoom(room_start, ("hp_start", hero.m_HeroDataCurrent.m_MaxHP));
    public static void LogRoomClear(IRunHero hero, float time) => LogRoom(room_clear, [("run_time", time), .. Health(hero)]);
    public static void LogRoomEnd(IRunHero hero, float time) => LogRoom(room_end, [("run_time", time), .. Health(hero)]);
    public static void LogHeroDie(IRunHero hero) => LogRoom(hero_die_, Health(hero));

    /// <summary>
    /// Unlike the events, this puts all perks into one text, without splitting them.
    /// </summary>
    public static void SetPropertyLastPerks() => SetFirebaseUserProperty(UserProperty.LAST_PERKS, string.Join(',', GetListPerksId()));

    static void LogRoom(string eventName, params IEnumerable<(string, object)> values)
    {
        LogRun(eventName, values);
        SetPropertyLastPerks();
    }

    /// <summary>
    /// A run without perks adds no perk values at all, not empty ones.
    /// </summary>
    static void LogRun(string eventName, params IEnumerable<(string, object)> values) => LogEvent(eventName, [.. GetMissionData(), .. values]);

    /// <summary>The perks of the run as "perk1" to "perk3"; the last takes all that are left.</summary>
    static IEnumerable<(string, object)> GetMissionData() => GetListPerksId().Index()
        .GroupBy(perk => Math.Min(ValuesOfPerks, perk.Index / PerksInOneValue + 1), perk => perk.Item)
        .Select(ids => ($"perk{ids.Key}", (object)string.Join(',', ids)));

    /// <summary>
    /// Sorted, so the same perks give the same text in whatever order they were taken; perks with
    /// an empty identifier are left out before they are counted into groups.
    /// </summary>
    static IEnumerable<string> GetListPerksId() =>
        GameDataManager.getInstance().m_ListPerks.Select(perk => perk.m_TrackId).Where(id => id != "").Order(StringComparer.InvariantCulture);

    /// <summary>Every battle begins with full health.</summary>
    static (string, object)[] Health(IRunHero hero) =>
    [
        ("hp_start", hero.m_HeroDataCurrent.m_MaxHP), ("hp_change", hero.m_InRoomHPLoss),
        ("hp_end", Math.Max(0, hero.m_HeroDataCurrent.m_HP)), ("dmg_receive", hero.m_OriginDamReceive),
    ];
}
