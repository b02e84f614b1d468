/*
 * Covers the two daily events, the gold mine and the boss raid, from their plays and prices to the
 * menu and the end report. The first test calls OfflineLogic and DailyEventUtils without a battle;
 * the others open the home scene, start a raid and win it up to the summary. The play-time fields
 * in the record hold the plays still left, so tests set them to choose between a free and a paid
 * start.
 */
namespace Velduran.Tests;

public sealed class DailyEventTests : RunScreenTest
{
    static BaseResponse Start(GameMode mode, bool canStart = true) => OfflineLogic.StartDailyEvent(mode, () => canStart);

    [Theory]
    [InlineData(GameMode.GoldRush, 160, 2, 160, "the mine is free")]
    [InlineData(GameMode.BossRaid, 260, 2, 160, "the second raid costs")]
    [InlineData(GameMode.BossRaid, 60, 1, 60, "and is not had for less")]
    internal void A_day_brings_its_plays_once(GameMode mode, int rubies, int plays, double left, string why)
    {
        Record.ruby = rubies;
        DailyEventUtils.CheckNewDay();
        // A start refused by canStart must not use up a play.
        Assert.Equal((0, 2), (Start(mode, canStart: false).success, DailyEventUtils.PlaysLeft(mode)));
        Assert.True(plays == Enumerable.Range(0, 4).Sum(_ => Start(mode).success), why);
        Assert.Equal((false, 2 - plays, left), AfterKill.See(session, () => (DailyEventUtils.CheckNewDay(), DailyEventUtils.PlaysLeft(mode), Record.ruby)));

        GameSession.Current.Calendar.Skip(TimeSpan.FromDays(1));
        // The tuple is evaluated from left to right, so CheckNewDay has renewed the plays before
        // PlaysLeft and PriceOf are read.
        Assert.Equal((true, 2, 0), (DailyEventUtils.CheckNewDay(), DailyEventUtils.PlaysLeft(mode), DailyEventUtils.PriceOf(mode)));
    }

    [Fact]
    public void Both_events_bring_an_hours_income_and_the_raid_counts_its_giants()
    {
        OpenHome();
        Record.data!.current_story_mode_chapter.MoveTo(1, 9, 1);
        Record.data.SetBestNormalChapter(1, 9, 1);
        double hour = 60 * DBHelper.GetPatrolSpeed();
        Assert.Equal((hour, hour), (new GoldMineBattle().Prize, new DailyRaidBattle().Prize));

        Begin(SceneHome.DoStartBossRaid);
        WinUntil(() => IsSummaryShown);
        var raid = (DailyRaidBattle)Battle.Mode;
        Assert.Equal((11, 11), (raid.Parts, raid.Fallen));
        Assert.InRange(Run.m_CoinCollected, hour * 0.99, hour * 2);
    }

    [Theory]
    [InlineData(1, true), InlineData(0, false)]
    public void What_is_still_free_is_offered_after_an_event(int freeMines, bool isOffered)
    {
        OpenHome();
        (Record.data!.boss_raid_play_time, Record.data.gold_mine_play_time) = (1, freeMines);
        // This uses the last raid, so only the mine's count decides whether the popup comes.
        Begin(SceneHome.DoStartBossRaid);
        WinUntil(() => IsSummaryShown);
        CollectAndGoHome();
        Wait(0.3f);
        Assert.Equal(isOffered, PopupDailyEvent.Existing is { IsShown: true, IsSeen: true });
    }

    [Fact]
    public void A_paid_raid_is_begun_from_the_menu_takes_no_key_and_is_reported_as_paid()
    {
        OpenHome();
        (Record.ruby, Record.data!.boss_raid_play_time, Record.data.gold_mine_play_time) = (100, 1, 0);
        Assert.Null(HomeFeatures.At(HomePlace.DailyEvent).Waiting); // nobody is called to pay
        int keys = Record.data.GetDungeonKey(GameMode.BossRaid);
        TapWhenCalm(stage.Root, "btnMenu");
        TapWhenCalm(PopupMainMenu.getInstance(), "btnDailyEvent");
        TapWhenCalm(PopupDailyEvent.getInstance().Find("boss_raid")!, "btnPlay");
        Until(() => Battle.Mode is DailyRaidBattle);
        WinUntil(() => IsSummaryShown);

        // The start took the 100 rubies and the last play, but no dungeon key.
        Assert.Equal((0, 0, keys), (Record.ruby, Record.data.boss_raid_play_time, Record.data.GetDungeonKey(GameMode.BossRaid)));
        string end = Assert.Single(Reports().Split('\n'), line => line.Contains("\"daily_event_end\""));
        Assert.All(["\"start_by\":\"ruby\"", "\"start_count\":\"2\"", "\"max_count\":\"2\"", "\"complete_type\":\"win\""], value => Assert.Contains(value, end));
    }
}
