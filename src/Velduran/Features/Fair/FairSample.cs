/*
 * Puts a sample player's fair into a chosen state and opens the popup that shows it. The wheel,
 * spin, chest, tasks and coins entries share Show, which returns the open popup so that an entry
 * can go on to spin or change the tab.
 */
namespace Velduran;

/// <summary>"--open fair/wheel": the fair of a player who has been there for some days.</summary>
static class FairSample
{
    public static readonly Sample Sample = Sample.OverHome("fair", () => SamplePlayer.At(1, 5, 2), new()
    {
        ["wheel"] = _ => Show(spins: 62),
        ["spin"] = _ => Show(spins: 62).OnClickSpin(),
        ["chest"] = _ => Show(spins: 100),
        ["tasks"] = _ => Show(spins: 62).ShowPanelMissions(),
        ["coins"] = _ => Show(spins: 62, tokens: 0).OnClickSpin(),
        ["stalls"] = _ => PopupSeasonEventOffer.ShowSeasonEventOffer(),
        ["refund"] = _ =>
        {
            // The tokens are given before the calendar moves on a month, so they belong to the
            // fair that is then left behind.
            SeasonEventUtils.Enter().season_event_token = 7;
            GameSession.Current.Calendar.Set(GameTime.Now.AddMonths(1));
            DBHelper.CheckDailyLoginSeasonEvent();
            FairHome.Button.OpensItself!.Value.TryOpen();
        },
    });

    static PopupSeasonEventSpin Show(int spins, int tokens = 14)
    {
        // The login check runs first, so the numbers written below are not exposed to it on this
        // call.
        DBHelper.CheckDailyLoginSeasonEvent();
        SeasonEventData state = SeasonEventUtils.Enter();
        (state.season_event_token, state.total_spin_time, state.today_spin) = (tokens, spins, 12);
        state.UpdateQuestPoint(SeasonEventQuestType.OpenChest, 2);
        DBHelper.GetGameData()!.ruby = 6350;
        ShopHelper.UpdateMoney();
        PopupSeasonEventSpin.getInstance().Show();
        return PopupSeasonEventSpin.getInstance();
    }
}
