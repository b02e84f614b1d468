/*
 * Places the season clock against the dates of the event that DBHelper supplies; the rest of the
 * fair asks here before it lets a player spin, score or buy.
 */
namespace Velduran;

/// <summary>Whether the fair is open, by the server's clock.</summary>
static class SeasonEventManager
{
    public enum SeasonEventStats { ComingSoon, Available, End }

    static DateTime Now => MyTimeManager.GetSeasonTime().time;

    /// <summary>
    /// Both ends are inclusive, and no planned event counts as ComingSoon.
    /// </summary>
    public static SeasonEventStats CheckSeasonEvent() => DBHelper.GetSeasonEventInfo() is not { } season || Now < season._StartDate ? SeasonEventStats.ComingSoon
        : Now <= season._EndDate ? SeasonEventStats.Available : SeasonEventStats.End;

    public static bool CheckSeasonEventAvailable() => CheckSeasonEvent() == SeasonEventStats.Available;

    public static bool CheckSeasonOfferAvailable() => SeasonEventUtils.OffersLeft.Any();

    /// <summary>
    /// Opens at _ShowDate, which is independent of _StartDate.
    /// </summary>
    public static bool CanShowSeasonEventButton() => DBHelper.GetSeasonEventInfo() is { } season && season._ShowDate <= Now && Now <= season._EndDate;
}
