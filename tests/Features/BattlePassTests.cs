/*
 * Drives the battle pass through its seasons, both by direct calls to the pass logic and by taps
 * on the open popup. xUnit builds the class anew for each test, so the constructor gives them a
 * common clock and sample player. Earn, Buy and Finish then change the saved player, the session's
 * calendar moves time, and CheckAndResetBattlePass or the home scene brings tasks and season in
 * line with the new date. Tokens are a running total within a season; the level follows from them,
 * and both start over when the season turns.
 */
using static Velduran.BattlePassUtils;

namespace Velduran.Tests;

public sealed class BattlePassTests : ScreenTest
{
    /// <summary>A Wednesday in the second week of a season that runs from May 31 to June 28.</summary>
    static readonly DateTime today = new(2027, 6, 9, 12, 0, 0);

    public BattlePassTests()
    {
        // The clock comes first, so that the sample player is made within the season the tests
        // count on.
        session.Calendar.Set(today);
        SamplePlayer.At(1, 3, 5);
    }

    /// <summary>
    /// Looked up again on every access, so that a test reads the current record after a restart and
    /// not one it kept from before.
    /// </summary>
    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    static void Earn(int tokens) => DBHelper.IncreaseBPToken(Record, tokens, "test");

    static void Buy(BPPurchaseType type = BPPurchaseType.Normal) => OfflineLogic.PurchaseBPPremium(type, new() { transactionId = "t" });

    /// <summary>
    /// Takes the last task of the list and reports its whole goal at once through the task's
    /// action. The task is then complete but unclaimed. Other tasks with the same action are
    /// counted by the same call.
    /// </summary>
    static DBBattlePassTask Finish(BPTaskType type)
    {
        DBBattlePassTask task = GetListPlayerBpTask(type)[^1];
        RecordAddBattlePassQuest(ActionOf(task)!.Value, task.goal);
        return task;
    }

    /// <summary>The clock is known, and the seasons are those of a server.</summary>
    static void WriteSeasons(params (int season, int fromDay, int toDay)[] rows)
    {
        // Day offsets count from midnight while the clock stands at noon: the row (1, -9, 1) runs
        // from May 31 to the start of June 10, half a day from now.
        GamePlayerPrefs.SetString(ServerAddress.GameServer, "https://example.org/");
        DBHelper.SaveConfigs<DBBattlePassSeason>([.. rows.Select(row => new DBBattlePassSeason
        {
            id = row.season, season = row.season, show = 1, start_date = today.Date.AddDays(row.fromDay), end_date = today.Date.AddDays(row.toDay),
        })]);
        // Forgets the season the sample player already holds, so that the next call has to choose
        // one from the new rows.
        Player.bp_season = 0;
    }

    /// <summary>
    /// Moves the clock and then runs the check by hand, since no scene need be open to do it. The
    /// answer tells whether the check renewed anything.
    /// </summary>
    bool PassDays(double days)
    {
        session.Calendar.Pass(TimeSpan.FromDays(days));
        return CheckAndResetBattlePass();
    }

    void GoHome()
    {
        // Leaves the pass as the one feature of the home screen, so that no other feature gets in
        // the way of the taps.
        HomeFeatures.Replace(PassHome.Button);
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
    }

    void CloseReward()
    {
        // The pass itself is the one popup that may remain. The limit of 20 ends the loop if a
        // popup refuses to close.
        for (int i = 0; i < 20 && PopupManager.getInstance().m_PopupShowCount > 1; i++)
        {
            stage.Interface.GoBack();
            Wait(0.5f);
        }
    }

    /// <summary>
    /// A season may begin in the month before its own: January 1, 2027 is a Friday, so that season
    /// starts on Monday, December 28. February 1, 2027 is itself a Monday and starts its season on
    /// the same day.
    /// </summary>
    [Theory]
    [InlineData("2026-12-27 23:59", "gift_goblins", "2026-11-30", "2026-12-28")]
    [InlineData("2026-12-28 00:01", "snowball_season", "2026-12-28", "2027-02-01")]
    [InlineData("2027-02-01 00:01", "cupids_crossbow", "2027-02-01", "2027-03-01")]
    [InlineData("2040-02-29 12:00", "spring_sneezes", "2040-02-27", "2040-03-26")]
    [InlineData("1999-07-15 12:00", "pirate_holidays", "1999-06-28", "1999-07-26")]
    public void Every_month_has_its_season_from_the_Monday_on_or_before_the_first(DateTime now, string name, DateTime start, DateTime end)
    {
        session.Restart(() => session.Calendar.Set(now));
        Assert.Equal((name, start, end), (Running!.Config.name_code, Running.Start, Running.End));
        Assert.Equal(30, GetBPMaxLevel());
    }

    /// <summary>
    /// Forty days from June 9 reach July 19. In both years that crosses one turn of the season, on
    /// June 28, 2027 and June 25, 2040, hence first + 1 and a pass that has run out at the end.
    /// </summary>
    [Theory]
    [InlineData(2027)]
    [InlineData(2040)]
    public void Tasks_and_seasons_renew_by_themselves_while_the_game_stays_open(int year)
    {
        session.Calendar.Set(new(year, 6, 9, 12, 0, 0));
        GoHome();
        Buy();
        int first = Player.bp_season;
        for (int day = 0; day < 40; day++)
        {
            Assert.Equal(1, OfflineLogic.ClaimBPTask(Finish(BPTaskType.Daily)).success);
            DBBattlePassTask weekly = Finish(BPTaskType.Weekly);
            SetClaimQuest(weekly);
            int season = Player.bp_season;
            session.Calendar.Skip(TimeSpan.FromDays(1));
            SceneHome.instance!.CheckNewDay();

            Assert.Equal((3, 2), (GetListPlayerBpTask(BPTaskType.Daily).Count, GetListPlayerBpTask(BPTaskType.Weekly).Count));
            // Weekly tasks change on Mondays only, so the claim made before the skip must still be
            // there on other mornings.
            Assert.Equal(GameTime.Now.DayOfWeek != DayOfWeek.Monday, Player.bp_weekly_task.Values.Any(task => task.IsClaimed > 0));
            // The daily claim has just added tokens; they may vanish only if the season changed
            // overnight.
            Assert.Equal(Player.bp_season == season, Player.bp_token > 0);
        }
        Assert.Equal((first + 1, false), (Player.bp_season, Player.bp_purchase));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(15)]
    [InlineData(5000)]
    public void A_clock_that_is_set_back_gives_nothing_takes_nothing_and_stops_nothing(int days)
    {
        Buy();
        SetClaimQuest(Finish(BPTaskType.Daily));
        int tokens = Player.bp_token;
        // Saved before the restart, so that the tokens, the pass and the claim are there to be
        // loaded under the earlier date.
        DBHelper.ForceSaveGameData();
        session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(-days)));
        Assert.False(CheckAndResetBattlePass());
        Assert.Equal((tokens, true, true), (Player.bp_token, Player.bp_purchase, Player.bp_daily_tasks.Values.Any(task => task.IsClaimed > 0)));
        Assert.True(PassDays(1));
        // Seasons last four or five weeks, so 70 days contain a turn from any start. After 5000
        // days back the clock is still years behind the saved season, and the pass must run out
        // all the same.
        for (int day = 0; day < 70; day++) PassDays(1);
        Assert.Equal((0, false), (Player.bp_token, Player.bp_purchase));
    }

    [Fact]
    public void The_rows_of_a_server_count_as_written_and_a_pause_skips_no_season()
    {
        // The clock stands at day 0.5. Two days on it is in the gap between days 1 and 5, where
        // season 2 is already named as the next but tokens earned count for nothing.
        WriteSeasons((1, -9, 1), (2, 5, 10), (3, 10, 20));
        Earn(100);
        Assert.Equal(((true, 1), 100), (GetRunningSeason(), Player.bp_token));
        PassDays(2);
        Earn(100);
        Assert.Equal(((false, 2), 2, 0), (GetRunningSeason(), Player.bp_season, Player.bp_token));
        PassDays(3);
        Assert.Equal(3, GetListPlayerBpTask(BPTaskType.Daily).Count);
        Assert.Equal(1, OfflineLogic.ClaimBPReward(Levels[0], BPRewardType.Normal).success);
        // It is now noon of day 5, a Monday. The next Monday is 6.5 days off, but season 2 ends at
        // day 10, so the weekly tasks have only 4.5 days left.
        Assert.Equal(4.5, GetSecondsToNewTasks(BPTaskType.Weekly) / 86400, tolerance: 0.1);
        PassDays(5);
        Assert.Equal(3, Player.bp_season);
    }

    [Fact]
    public void At_its_top_the_pass_promises_no_levels_and_calls_for_no_tasks()
    {
        // Level 25 of 30 leaves five levels to give, fewer than the 10 of the normal pass or the
        // 20 of Plus, so both promise 5.
        Earn(Levels[24].token);
        Assert.Equal((5, 5), (OfflineLogic.LevelsOfPass(BPPurchaseType.Normal), OfflineLogic.LevelsOfPass(BPPurchaseType.Plus)));
        DBBattlePassTask task = Finish(BPTaskType.Daily);
        Assert.True(HasUnclaimQuest());
        Earn(Levels[^1].token);
        // The finished task is still unclaimed, yet at the top it can't be claimed and no longer
        // calls for attention. Rewards of levels still do.
        Assert.Equal((0, 0, false), (OfflineLogic.LevelsOfPass(BPPurchaseType.Plus), OfflineLogic.ClaimBPTask(task).success, HasUnclaimQuest()));
        Assert.True(HasUnclaimReward());
    }

    [Fact]
    public void A_claim_must_be_reached_and_bought_and_pays_once_also_after_a_kill()
    {
        DBBattlePassTask weekly = Finish(BPTaskType.Weekly);
        // The daily task must still be open. One that shares the weekly task's action would have
        // been counted along with it.
        DBBattlePassTask daily = GetListPlayerBpTask(BPTaskType.Daily).First(task => task.action != "Login" && task.action != weekly.action);
        Func<BaseResponse>[] claims =
        [
            () => OfflineLogic.ClaimBPReward(Levels[4], BPRewardType.Normal), () => OfflineLogic.ClaimBPReward(Levels[0], BPRewardType.Premium),
            () => OfflineLogic.ClaimBPTask(daily), () => OfflineLogic.ClaimBPTask(weekly),
        ];
        // Even the weekly task, which is finished, is refused before the pass is bought.
        Assert.All(claims, claim => Assert.Equal(0, claim().success));

        Buy();
        RecordAddBattlePassQuest(ActionOf(daily)!.Value, daily.goal);
        // Read after Buy, because the levels that the pass skips are themselves given as tokens.
        double before = Record.ruby + Tokens;
        Assert.All(claims, claim => Assert.Equal((1, 0), (claim().success, claim().success)));
        // Rubies and tokens are added into one sum, so one number covers all four claims: 80 and
        // 200 from the two level rewards, the rest from the tasks.
        double after = before + 80 + 200 + daily.rewards[0].amount + weekly.rewards[0].amount;
        Assert.Equal((after, 0), AfterKill.See(session, () => (Record.ruby + Tokens, claims.Sum(claim => claim().success))));
    }

    /// <summary>
    /// 180 tokens are 40 into level 3. The normal pass adds 10 levels and Plus 20, giving 13 and
    /// 23, with the same 40 tokens beyond the new level. Level 30 is the limit.
    /// </summary>
    [Theory]
    [InlineData(false, 140 + 40, 13, 40)]
    [InlineData(true, 140 + 40, 23, 40)]
    [InlineData(true, 1180 + 7, 30, 7)]
    [InlineData(false, 3300, 30, 70)]
    public void A_pass_skips_levels_and_keeps_the_progress_within_one(bool isPlus, int tokens, int level, int within)
    {
        Earn(tokens);
        Buy(isPlus ? BPPurchaseType.Plus : BPPurchaseType.Normal);
        Assert.Equal((level, level, within), (Player.bp_current_level, GetCurrentBPLevel(), Tokens - GetCurrentReward()!.token));
    }

    [Fact]
    public void A_pass_that_is_bought_seconds_after_the_season_turned_belongs_to_the_new_one()
    {
        // No check runs between the turn and the purchase, so Buy meets a player who still holds
        // the old season. The check afterwards must not take the pass away: level 1 plus 10 makes
        // 11.
        session.Calendar.Set(Running!.End.AddSeconds(1));
        Buy();
        CheckAndResetBattlePass();
        Assert.Equal((true, 11), (IsPurchasedBP(), GetCurrentBPLevel()));
    }

    [Fact]
    public void A_pass_that_is_paid_between_two_seasons_comes_whole_with_the_next()
    {
        WriteSeasons((1, -9, 1), (2, 5, 10));
        PassDays(2);
        Buy();
        Assert.False(IsPurchasedBP());
        PassDays(3);
        // Delivery runs twice to show that an open purchase is handed out once: a second helping
        // would raise the level above 11 or the count above 1.
        for (int start = 0; start < 2; start++) OfflineLogic.DeliverOpenPurchases();
        Assert.Equal((true, 11, 1), (IsPurchasedBP(), GetCurrentBPLevel(), Player.purchase_count));
    }

    /// <summary>
    /// From 63 to 70 tokens 7 are missing, so the price is 14. With 13 rubies the call fails with
    /// error 26. An offered price of 13 changes nothing either, though its error code is 0.
    /// </summary>
    [Theory]
    [InlineData(14, 14, 0, 0, 70)]
    [InlineData(13, 14, 26, 13, 63)]
    [InlineData(99, 13, 0, 99, 63)]
    public void Skipping_costs_two_rubies_for_each_missing_point(int rubies, int price, int error, int rubiesLeft, int tokens)
    {
        Earn(63);
        Record.ruby = rubies;
        Assert.Equal((error, rubiesLeft, tokens), (OfflineLogic.ByPassBP(0, 70, price).error_code, Record.ruby, Tokens));
    }

    [Fact]
    public void Counting_a_kill_makes_no_garbage()
    {
        // Asks for far more than the usual three daily tasks, so that the one for defeated enemies
        // is among them. The list is renewed only with the next day.
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "num_bp_daily_task", value = "99" }]);
        PassDays(1);
        // The first count stays outside the measurement, so that one-time allocations don't spoil
        // it; kills therefore starts at 1.
        RecordAddBattlePassQuest(BattlePassQuestVariable.DefeatEnemy, 1);
        int kills = 1;
        Assert.Equal(0, Garbage.Of(() => { for (int i = 0; i < 100; i++, kills++) RecordAddBattlePassQuest(BattlePassQuestVariable.DefeatEnemy, 1); }));
        Assert.Equal(kills, GetQuestPoint(GetListPlayerBpTask(BPTaskType.Daily).Single(task => task.action == "DefeatEnemy")));
    }

    [Fact]
    public void The_player_claims_skips_and_finishes_a_task_by_taps_and_sees_the_next_season_come()
    {
        GoHome();
        Press("btnBattlePass");
        double rubies = Record.ruby;
        Press("level_1/rewardNormal");
        CloseReward();
        Press("level_2/btnSkip");
        Press("PopupConfirmRuby/btnContinue");
        CloseReward();
        // The first reward brings 50 rubies, and the skip to level 2 costs 140, two for each of
        // its 70 tokens.
        Assert.Equal((rubies + 50 - 140, 2), (Record.ruby, GetCurrentBPLevel()));

        DBBattlePassTask task = Finish(BPTaskType.Daily);
        PopupBattlePass.getInstance().ShowTab(BattlePassTabType.QuestPanel);
        Press($"task_{task.quest_id}/btnClaim");
        Assert.Equal(70 + task.rewards[0].amount, Tokens);

        session.Calendar.Set(Running!.End.AddSeconds(1));
        // The popup stays open across the turn and gets a second to notice it. The reward of level
        // 1 can then be taken again, for another 50.
        Wait(1);
        Press("level_1/rewardNormal");
        Assert.Equal((rubies + 50 - 140 + 50, 0), (Record.ruby, Tokens));
    }

    [Fact]
    public void With_the_tasks_open_counting_makes_no_garbage_and_the_rows_follow()
    {
        GoHome();
        Press("btnBattlePass");
        PopupBattlePass.getInstance().ShowTab(BattlePassTabType.QuestPanel);
        Assert.Equal(0, Garbage.Of(() => RecordAddBattlePassQuest(BattlePassQuestVariable.DefeatEnemy, 1)));
        DBBattlePassTask task = Finish(BPTaskType.Daily);
        // Gives the open row time to follow the count and offer its claim button.
        Wait(1);
        Press($"task_{task.quest_id}/btnClaim");
        Assert.True(IsClaimQuest(task));
    }
}
