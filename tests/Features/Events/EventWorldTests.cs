/*
 * Checks how the event worlds follow the calendar: when an event is open, what is reset from day
 * to day, what finished rooms pay, and how a run that broke off is refunded. The constructor sets
 * the calendar to a Monday, when the volcano is open, and tests move on from there by skipping
 * days. Tries are reset with the day, while room progress lasts until the event closes.
 */
using static Velduran.EventUtils;

namespace Velduran.Tests;

public sealed class EventWorldTests : ScreenTest
{
    /// <summary>The volcano is open on Mondays and Tuesdays.</summary>
    static readonly DateTime monday = new(2027, 6, 7, 12, 0, 0);

    public EventWorldTests()
    {
        session.Calendar.Set(monday);
        SamplePlayer.At(1, 3, 5);
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    static DBEvent Volcano => DBHelper.GetEventByNameCode("sleepy_volcano")!;

    [Theory]
    [InlineData(-0.5, 2, false, 0)]
    [InlineData(-20, 2, false, 0)]
    [InlineData(1.5, 2, true, 0)]
    [InlineData(2.01, 2, false, 7)]
    [InlineData(7.25, 2, true, 7)]
    [InlineData(13.9, 7, true, 7)]
    public void An_event_opens_again_and_again_from_its_anchor_on(double daysAfterAnchor, int duration, bool isOpen, int startDay)
    {
        DateTime anchor = new(2028, 1, 1);
        // With 7 days between openings and 2 days open, day 2.01 has missed the first window and
        // gets the next start, day 7. Day 7.25 lies inside that window, which ends one second
        // before day 9.
        session.Calendar.Set(anchor.AddDays(daysAfterAnchor));
        Assert.Equal((isOpen, anchor.AddDays(startDay), anchor.AddDays(startDay + duration).AddSeconds(-1)),
            GetEventAvailable(new() { start_date = anchor, day_repeat = 7, duration = duration }));
    }

    [Fact]
    public void Tries_return_each_day_and_rooms_pay_once_while_the_event_is_open()
    {
        // This check comes before the values are set, so a reset it may do cannot wipe them.
        CheckResetEvent();
        SetAttemp(Volcano, 3);
        UserData.SetEventRoomComplete(Volcano.worldId, 0, 10);
        double rubies = Record.ruby;
        for (int visit = 0; visit < 2; visit++)
        {
            PopupEventWorlds.getInstance().Show();
            Wait(1);
        }
        Assert.Equal((rubies + 20 + 40, 3), (Record.ruby, GetAttemp(Volcano)));

        // Tuesday keeps the 10 rooms and the tries fall to 0; on Wednesday the volcano is shut,
        // and rooms and achievement are gone as well.
        foreach (int room in (int[])[10, 0])
        {
            session.Calendar.Skip(TimeSpan.FromDays(1));
            CheckResetEvent();
            Assert.Equal((0, room, room > 0), (GetAttemp(Volcano), UserData.GetEventRoomComplete(Volcano.worldId, 0), AchievementUtils.GetAchievementComplete("World101.0-5")));
        }
    }

    [Fact]
    public void The_open_world_stands_first_and_its_difficulties_take_turns()
    {
        session.Calendar.Skip(TimeSpan.FromDays(4));
        PopupEventWorlds.getInstance().Show();
        Wait(0.5f);
        ItemEvent first = PopupEventWorlds.getInstance().Below<ItemEvent>()!;
        // Four days after Monday frozen_lake stands first; its button counts up to 3 and then
        // wraps to 0.
        foreach (int difficulty in (int[])[1, 2, 3, 0])
        {
            Assert.True(Tap(first, "btnDifficult"));
            Assert.Equal(difficulty, (int)GetEventDiff("frozen_lake"));
        }
    }

    [Fact]
    public void A_run_that_was_cut_short_is_refunded_once()
    {
        (GameDataManager.getInstance().m_ReviveRuby, GameDataManager.getInstance().m_ReviveCount) = (60, 2);
        var (rubies, revives) = (Record.ruby, Record.revive);
        OfflineLogic.RefundEventRun();
        // The first call has to use the amounts up, so this one adds nothing.
        OfflineLogic.RefundEventRun();
        Assert.Equal((rubies + 60, revives + 2), (Record.ruby, Record.revive));
    }
}
