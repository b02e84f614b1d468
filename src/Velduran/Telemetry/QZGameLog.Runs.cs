/*
 * Reports the course of a battle, from the button that starts it to the end of each room. Room
 * events pass through LogRoom to LogRun and from there to LogEvent, while the buttons, pausing and
 * the best room go to LogEvent directly. Health supplies the hero's values when a room is cleared
 * or ended and when the hero dies.
 */
using static Velduran.QZGameLogCode;

namespace Velduran;

// What happens in battles.
static partial class QZGameLog
{
    public static void LogClickHomeStart() => LogEvent(button_play_click);
    public static void LogClickEventStory() => LogEvent(button_play_event_story);
    public static void LogClickEventEndless() => LogEvent(button_play_event_endless);
    public static void LogPauseGame() => LogEvent(session_pause);
    public static void LogResumeGame() => LogEvent(session_resume);

    public static void LogRunStart(int worldId) => LogEvent(run_start, ("world", worldId));
    public static void LogRunComplete(GameMode mode, bool isWin) => LogRun(run_complete, ("win", isWin ? 1 : 0), ("game_mode", mode.ToString()));
    public static void LogRunQuit() => LogRun(run_quit);
    public static void LogShowTreasure() => LogRun(show_treasure);
    public static void LogSpinTreasure() => LogRun(treasure);

    public static void LogChangeBestRoom(int world, int time, string best_world_room) =>
        LogEvent(change_best_room, ("time", time), ("world", world), ("best_room", best_world_room));

    /// <summary>
    /// Only the full health is sent, as nothing has been lost yet.
    /// </summary>
    public static void LogRoomStart(HeroController hero) => LogRoom(room_start, ("hp_start", hero.m_HeroDataCurrent.m_MaxHP));
    /// <summary>
    /// The time is put before the four values of Health, which reports 0 for a hero whose health
    /// has fallen below it.
    /// </summary>
    public static void LogRoomClear(HeroController hero, float time) => LogRoom(room_clear, [("run_time", time), .. Health(hero)]);
    public static void LogRoomEnd(HeroController hero, float time) => LogRoom(room_end, [("run_time", time), .. Health(hero)]);
    public static void LogHeroDie(HeroController hero) => LogRoom(hero_die_, Health(hero));

    static void LogRoom(string eventName, params IEnumerable<(string, object)> values) => LogRun(eventName, values);

    /// <summary>
    /// Room events come through here as well, so a value added at this point would reach them too.
    /// </summary>
    static void LogRun(string eventName, params IEnumerable<(string, object)> values) => LogEvent(eventName, values);

    /// <summary>Every battle begins with full health.</summary>
    static (string, object)[] Health(HeroController hero) =>
    [
        ("hp_start", hero.m_HeroDataCurrent.m_MaxHP), ("hp_change", hero.m_InRoomHPLoss),
        ("hp_end", Math.Max(0, hero.m_HeroDataCurrent.m_HP)), ("dmg_receive", hero.m_OriginDamReceive),
    ];
}
