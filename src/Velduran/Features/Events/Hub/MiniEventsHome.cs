/*
 * Ties the hub and its games to the home screen: the hub opens from there, passes on its notice
 * and checks for a new day, and each game begins its state when unlocked.
 */
namespace Velduran;

/// <summary>The small games on the home screen.</summary>
static class MiniEventsHome
{
    /// <summary>
    /// GoOn compares names, so an event must be spelled like its feature; a locked or unknown one
    /// opens nothing.
    /// </summary>
    public static readonly HomeFeature Hub = new(HomePlace.Events)
    {
        NeedsServerTime = true,
        Open = () => PopupSpecialEvent.getInstance().Show(),
        GoOn = feature => HubEntry.Unlocked.FirstOrDefault(entry => entry.Type.ToString() == feature.ToString())?.Enter(),
        Notice = () => Badges.NoticeIf(SpecialEventUtils.ShouldShowNotiSpecialEvent()),
        NewDay = CheckNewDay,
    };

    public static readonly HomeFeature
        Monopoly = new(GameFeature.Monopoly) { OnUnlock = () => MiniEventUtils.Begin(MiniEventType.Monopoly) },
        WhackAMole = new(GameFeature.WhackAMole) { OnUnlock = () => MiniEventUtils.Begin(MiniEventType.WhackAMole) },
        DizOzev = new(GameFeature.DizOzev) { OnUnlock = () => MiniEventUtils.Begin(MiniEventType.DizOzev) };

    /// <summary>
    /// Refills are started on every call, whether the day is new or not.
    /// </summary>
    public static bool CheckNewDay()
    {
        bool isNew = DBHelper.CheckNewDayAllMiniEvent();
        MiniEventManager.StartRefillAllMiniEventToken();
        return isNew;
    }
}
