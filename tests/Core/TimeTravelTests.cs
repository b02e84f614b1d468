/*
 * Sets clocks and time zones wrong, right and across midnights, and checks that gifts, waits and
 * countdowns are neither lost nor multiplied. TimeTravelTests moves the session's calendar, with
 * Skip for a clock that jumps and Pass for time that goes by; TimeZoneTests changes the zone of
 * the process. For whole journeys both prepare a player and hand the session to a Traveller, which
 * takes all gifts after each leg and measures them against a long absence. Game data is persisted
 * before a restart, so that the next session goes on from that state.
 */
using System.Globalization;
using static Velduran.Tests.TimedGifts;

namespace Velduran.Tests;

/// <summary>
/// The same journeys for whatever comes with time. None brings more than a long absence does, a clock that is set back brings
/// nothing, and afterwards everything comes again as always.
/// </summary>
public sealed class TimeTravelTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    /// <summary>
    /// The numbers are jumps in days, made one after the other.
    /// </summary>
    [Theory]
    [InlineData("a day back", new[] { -1.0 })]
    [InlineData("three years back", new[] { -1095.0 })]
    [InlineData("a month ahead and back again", new[] { 30.0, -30 })]
    [InlineData("ten years ahead and back again", new[] { 3652.0, -3652 })]
    [InlineData("a year back and right again", new[] { -365.0, 365 })]
    [InlineData("asleep for a night", new[] { 0.4 })]
    public void No_set_clock_locks_or_multiplies_anything(string journey, double[] days)
    {
        // The clock may jump while the game is closed, where the next start finds it, or under a
        // running game.
        foreach (bool isClosed in (bool[])[false, true])
        {
            // Both rounds begin at the same date, whatever the first one did to the calendar.
            session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
            session.Restart();
            Prepare();
            // Comes after Prepare, because the constructor already lets the long absence pass and
            // takes its gifts as the measure.
            var traveller = new Traveller(session);
            // A leg back in time must bring nothing at all; a leg ahead may bring gifts, but not a
            // multiple of the measure.
            foreach (double leg in days) traveller.Go(() => session.Calendar.Skip(TimeSpan.FromDays(leg)), isClosed, bringsNothing: leg < 0);
            traveller.GoOnAsAlways();
            Assert.True(traveller.Faults.Count == 0, $"{journey}{(isClosed ? " while closed" : "")}:\n{string.Join('\n', traveller.Faults)}");
        }
    }

    /// <summary>
    /// The last array names the entries of Look that have to be the same afterwards; for the month
    /// ahead these are two, and nothing is claimed of the others.
    /// </summary>
    [Theory]
    [InlineData("an empty battery", new[] { -6000.0, 0, 6000 }, new[] { "pass", "fair", "piggy bank", "double speed", "challenge" })]
    [InlineData("a machine that wakes from an old copy", new[] { -14.0, 14 }, new[] { "pass", "fair", "piggy bank", "double speed", "challenge" })]
    [InlineData("a month ahead for one start", new[] { 31.0, -31 }, new[] { "pass", "challenge" })]
    public void No_clock_that_was_wrong_for_a_while_takes_anything_away(string journey, double[] days, string[] kept)
    {
        session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
        session.Restart();
        DBUserProperty player = SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>()).data!;
        // From here on the player gets something to lose in each entry of Look: a bought pass,
        // double speed, seven coins and a full piggy bank.
        OfflineLogic.PurchaseBPPremium(BPPurchaseType.Normal, new() { transactionId = "t" });
        OfflineLogic.ClaimLimitedDoubleSpeed();
        SeasonEventUtils.Enter().season_event_token = 7;
        while (!DBHelper.CanGetPiggyBank()) DBHelper.AddPiggybankPoint();
        Dictionary<string, string> before = Look();
        foreach (double leg in days)
        {
            DBHelper.PersitGameData();
            session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(leg)));
            // Called for its effects: the check for a new day and the countdown of double speed
            // run while the clock is wrong, which is when something could be taken away.
            Look();
        }
        // The journey is part of the tuples so that a failure tells which one it was.
        Assert.Equal(kept.Select(thing => (journey, thing, before[thing])), kept.Select(thing => (journey, thing, Look()[thing])));
    }

    /// <summary>As it happens after each start of a machine whose clock is only put right by the network.</summary>
    [Theory]
    [InlineData(-0.2)]
    [InlineData(-2)]
    [InlineData(-20)]
    public void A_clock_that_is_put_right_while_the_game_runs_brings_no_time(double days)
    {
        SamplePlayer.At(2, 6, 1);
        // The second round shows that one correction does not spoil the handling of the next.
        for (int times = 0; times < 2; times++)
        {
            DateTime before = GameTime.UtcNow;
            session.Calendar.Skip(TimeSpan.FromDays(days));
            // The game's time stays where it was although the calendar went back; the tolerance
            // covers the run time of the test.
            Assert.Equal(before, GameTime.UtcNow, TimeSpan.FromSeconds(20));
            session.Calendar.Skip(TimeSpan.FromHours(3)); // asleep
            Assert.Equal(before.AddHours(3), GameTime.UtcNow, TimeSpan.FromSeconds(20));
            session.Calendar.Skip(TimeSpan.FromDays(-days));
            // For -2 days the calendar went -2 days, +3 hours, +2 days. Just the three hours of
            // sleep may remain, so putting the clock right adds nothing.
            Assert.Equal(before.AddHours(3), GameTime.UtcNow, TimeSpan.FromSeconds(20));
        }
    }

    [Fact]
    public void A_clock_that_ran_ahead_is_put_right_while_the_game_runs()
    {
        SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>());
        DBHelper.PersitGameData();
        // The game starts 15 hours ahead and is set back by 10 while it runs, so the patrol begins
        // on a time that is later withdrawn.
        session.Restart(() => session.Calendar.Skip(TimeSpan.FromHours(15)));
        DBHelper.ResetPatrolProperty();
        session.Calendar.Pass(TimeSpan.FromHours(1));
        session.Calendar.Skip(TimeSpan.FromHours(-10));
        DBHelper.BeginFrame();
        // The level counts minutes here: the hour that passed gives 60, and the step back of ten
        // hours takes nothing from it. Two more hours make it 180.
        Assert.Equal(60, DBHelper.GetPatrolLevel());
        session.Calendar.Pass(TimeSpan.FromHours(2));
        Assert.Equal(180, DBHelper.GetPatrolLevel());
        Assert.Equal(session.Calendar.GetUtcNow().UtcDateTime, MyTimeManager.GetTimeNow().time.ToUniversalTime(), TimeSpan.FromSeconds(5));
        DBHelper.SaveWhatIsDue();
    }

    /// <summary>A study of two days begins an hour before each visit ends.</summary>
    /// <param name="pause">Days between two visits.</param>
    /// <param name="ahead">By how many days the clock is wrong, visit for visit.</param>
    /// <param name="days">How many have begun. Nobody knows how long a pause was in which the clock was set.</param>
    [Theory]
    [InlineData("two starts ahead, then once a week", 7, new[] { 0.0, 30, 30, 0, 0 }, 3)]
    [InlineData("two starts ahead, then twice a week", 3.5, new[] { 0.0, 30, 30, 0, 0, 0 }, 4)]
    [InlineData("two starts ahead, then every evening", 1, new[] { 0.0, 30, 30, 0, 0, 0, 0, 0, 0, 0, 0 }, 9)]
    [InlineData("a first evening ahead", 4, new[] { 60.0, 0, 0, 0 }, 2)]
    [InlineData("a first evening with an empty battery", 1, new[] { -6000.0, 0 }, 0)]
    [InlineData("two evenings with an empty battery", 1, new[] { -6000.0, -6001, 0 }, 0)]
    [InlineData("hours ahead at every start", 0.5, new[] { 0.125, 0, 0.125, 0, 0.125, 0 }, 3)]
    public void A_wrong_clock_is_forgotten_however_rarely_somebody_plays(string story, double pause, double[] ahead, int days)
    {
        session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
        // What a right clock would show. It grows by the hour of play and the pause, whatever the
        // calendar is set to.
        DateTime truth = GameTime.UtcNow;
        // The first error is in place before the player is made, so a story can begin on a wrong
        // clock.
        session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(ahead[0])));
        SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>());
        for (int visit = 0; visit < ahead.Length; visit++)
        {
            if (visit > 0)
            {
                // A new study of 48 hours replaces the last one, so each visit measures its own
                // wait.
                TimeSpan left = Study();
                session.Calendar.Pass(TimeSpan.FromHours(1));
                DBHelper.PersitGameData();
                // The jump is the pause plus the change of the error. With a pause of 7 days,
                // going from 0 to 30 ahead skips 37 days, staying at 30 skips 7, and returning to
                // 0 skips -23.
                session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(pause + ahead[visit] - ahead[visit - 1])));
                truth += TimeSpan.FromHours(1) + TimeSpan.FromDays(pause);
                // However the pause is judged, the hour of play has to count. The missing
                // hundredth, 36 seconds, is tolerance.
                Assert.True(TimeLeft() <= left - TimeSpan.FromHours(0.99), $"{story}: the study had {left} left, and {TimeLeft()} at visit {visit}");
            }
            // Counts down from the expected number, so the zero demanded at the end fails for too
            // many new days as well as for too few.
            if (DBHelper.IsNewDailyReward()) days--;
        }
        Assert.Equal(truth, GameTime.UtcNow, TimeSpan.FromMinutes(1));
        Assert.Equal(truth.ToLocalTime().Date, GameTime.Today);
        Assert.Equal(0, days);

        static TimeSpan Study()
        {
            DBHelper.GetGameData()!.data!.SetResearchPerk("", nameof(ResearchType.ImprovedCooking), 1, GameTime.Now, 48 * 3600);
            return TimeLeft();
        }

        // Fetches the game data anew at each call, because a restart lies between the calls.
        static TimeSpan TimeLeft() => TimeSpan.FromSeconds(DBHelper.GetGameData()!.data!.researching_perk!.GetTimeRemain(0));
    }

    [Fact]
    public void What_began_before_a_clock_is_believed_keeps_its_time()
    {
        session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
        session.Restart();
        SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>());
        // The jumps add up to seven days, so the calendar is right again, yet the game still goes
        // by the time of the month ahead.
        foreach (double days in (double[])[30, 0.1, -30, 6.9]) Close(days);
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        player.SetResearchPerk("", nameof(ResearchType.ImprovedCooking), 1, GameTime.Now, 48 * 3600);
        DBHelper.ResetPatrolProperty();
        UserData.SetDate("wait", GameTime.Now);
        // A precondition of the test: the waits above must have begun on a time that is more than
        // 20 days ahead.
        Assert.True(GameTime.UtcNow - session.Calendar.GetUtcNow() > TimeSpan.FromDays(20));

        Close(0.25);
        player = DBHelper.GetGameData()!.data!;
        // After six more hours the game believes the calendar. The starts of the waits have to
        // move with it, or they would lie weeks in the future.
        Assert.Equal(session.Calendar.GetUtcNow().UtcDateTime, GameTime.UtcNow, TimeSpan.FromMinutes(1));
        // 48 hours less the 6 that went by.
        Assert.Equal(42 * 3600, player.researching_perk!.GetTimeRemain(0), 60.0);
        // The added hundredth of an hour keeps a value just below 6 from being cut to 5.
        Assert.Equal((6, 6), ((int)(DBHelper.GetPatrolTimeSpan().TotalHours + 0.01), (int)(Elapsed.Since("wait")!.Value.TotalHours + 0.01)));

        void Close(double days)
        {
            DBHelper.PersitGameData();
            session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(days)));
            Look();
        }
    }

    /// <summary>
    /// Does what a visit to the home screen would do to the timed things, then describes them as
    /// text. It changes the player, so calling it is a step of a test and not a mere reading.
    /// </summary>
    static Dictionary<string, string> Look()
    {
        HomeFeatures.CheckNewDay();
        DBUserProperty player = DBHelper.GetGameData()!.data!;
        // Time in which the game was closed uses up double speed here, too.
        OfflineLogic.CountDownDoubleSpeed(player, GameTime.Now, alsoWhileClosed: true);
        return new()
        {
            ["pass"] = $"{player.bp_purchase}, {player.bp_token} points, level {BattlePassUtils.GetCurrentBPLevel()}",
            ["fair"] = $"{DBHelper.GetUserEventToken()} coins",
            ["piggy bank"] = $"full {DBHelper.CanGetPiggyBank()}, for sale {DBHelper.GetPiggyBankFullDuration() < DBHelper.GetPiggyBankMaxTimeKeepFull()}",
            ["double speed"] = $"{player.remain_x2_speed.TotalHours:0.0} hours",
            ["challenge"] = $"day {DBHelper.GetCurrentDayChallenge()}",
        };
    }
}

/// <summary>Time zones belong to the whole process, so nothing else may run beside this.</summary>
[CollectionDefinition(nameof(TimeZoneTests), DisableParallelization = true)]
[Collection(nameof(TimeZoneTests))]
public sealed class TimeZoneTests : IDisposable
{
    const string Variable = "TZ";

    /// <summary>
    /// Null if the variable was not set; FlyTo then removes it again.
    /// </summary>
    readonly string? home = Environment.GetEnvironmentVariable(Variable);
    readonly TemporarySession session = new();

    public void Dispose()
    {
        // The session ends in the zone it ran in, before the zone of the machine returns.
        session.Dispose();
        FlyTo(home);
    }

    [Theory]
    [InlineData("America/New_York", "Asia/Tokyo", "2031-07-10", "east and home")]
    [InlineData("Pacific/Auckland", "Pacific/Honolulu", "2031-07-10", "over the date line and home")]
    [InlineData("Europe/Berlin", "Europe/Berlin", "2031-03-29", "the night in which an hour is left out")]
    [InlineData("Europe/Berlin", "Europe/Berlin", "2031-10-25", "the night in which an hour comes twice")]
    public void No_time_zone_locks_or_multiplies_anything(string from, string to, string day, string journey)
    {
        FlyTo(from);
        // The Traveller lets its absence pass first, so the start lies that much earlier and the
        // journey begins at 23:00 on the given day. The first four hours then lead over midnight,
        // and in Berlin over the change of the clocks.
        session.Calendar.Set(DateTime.Parse(day, CultureInfo.InvariantCulture).AddHours(23) - Traveller.Absence);
        session.Restart();
        Prepare();
        var traveller = new Traveller(session);
        foreach (string zone in (string[])[to, from])
        {
            session.Calendar.Pass(TimeSpan.FromHours(4));
            // Time does go by on the way, so gifts may come, but no multiple of the measure.
            traveller.Go(() => FlyTo(zone), isClosed: true, bringsNothing: false);
        }
        traveller.GoOnAsAlways();
        Assert.True(traveller.Faults.Count == 0, $"{journey}:\n{string.Join('\n', traveller.Faults)}");
    }

    /// <summary>Eight hours on a plane are eight hours of waiting, also for whoever left with an older version.</summary>
    [Theory]
    [InlineData("Europe/Berlin", "America/New_York")]
    [InlineData("America/New_York", "Europe/Berlin")]
    public void A_wait_is_as_long_in_every_time_zone(string from, string to)
    {
        FlyTo(from);
        session.Calendar.Set(new DateTime(2031, 7, 10, 9, 0, 0));
        session.Restart();
        DBUserProperty player = SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>()).data!;
        (player.graveyard_shovel, player.arena_ticket) = (0, 0);
        CastleGraveyardUtils.SaveLastGraveyardActiveItemTime(CastleGraveyardItemType.Shovel, GameTime.Now);
        ArenaUtils.SaveLastArenaTicketTime(GameTime.Now);
        UserData.SetDate("day", GameTime.Today);
        DBHelper.GetPlayerDailyGift();
        // A text with the month first and no zone, which has to be read as the same wall time
        // after the flight.
        UserData.SetDataString("older", "07/10/2031 09:00:00");
        DBHelper.PersitGameData();
        session.Restart(() =>
        {
            session.Calendar.Pass(TimeSpan.FromHours(8));
            FlyTo(to);
        });
        CastleGraveyardUtils.RefillTools();
        ArenaUtils.CheckArenaTicket();
        player = DBHelper.GetGameData()!.data!;
        // Both counts began at zero, so they show what eight hours refill: full recharge times for
        // the shovels, and for the tickets at most the daily number. At 120 minutes each that
        // would be 480 / 120 = 4 tickets before the limit.
        Assert.Equal(8 * 3600 / CastleGraveyardUtils.GetShovelRechargeTime(), player.graveyard_shovel);
        Assert.Equal(Math.Min(DBHelper.GetDailyArenaTicketConfig(), 8 * 60 / DBHelper.GetConfigInt("arena_ticket_recharge_time", 120)), player.arena_ticket);
        // Stored dates keep their wall time. Both flights also land on the day of departure, at
        // 11:00 in New York or 23:00 in Berlin, so the gift of the week is still at its first day.
        Assert.Equal((new DateTime(2031, 7, 10), new DateTime(2031, 7, 10, 9, 0, 0)), (UserData.GetDate("day"), UserData.GetDate("older")));
        Assert.Equal(0, WeeklyGiftUtils.Today);
    }

    [Theory]
    [InlineData("Europe/Berlin", "Pacific/Kiritimati", 13, true)]
    [InlineData("Europe/Berlin", "Pacific/Kiritimati", 13, false)]
    [InlineData("Europe/Lisbon", "Europe/Madrid", 23.5, true)]
    [InlineData("Europe/Lisbon", "Europe/Madrid", 23.5, false)]
    public void A_date_that_was_paid_is_not_paid_again(string home, string east, double hour, bool isClosed)
    {
        string[] daily = ["quests of the day", "tasks of the pass", "calendar", "present of the week", "deal", "keys", "arena shop", "alchemy", "alchemy shop", "ladder of videos"];
        FlyTo(home);
        session.Calendar.Set(new DateTime(2031, 7, 31).AddHours(hour)); // so that a season begins, too
        session.Restart();
        Prepare();
        // Empties everything for the first date, so that what the legs bring belongs to a new one.
        TakeAll();
        List<string> paid = [];
        int legs = 0;
        // From Berlin at 13:00 it is already 01:00 on August 1 in Kiritimati, so the first leg
        // pays. Back home it is July 31 again, and the third and fourth legs reach August 1, which
        // was paid. The fifth reaches August 2 and pays.
        Travel(east, 0);
        Travel(home, 0.1);
        Travel(home, 23.9 - hour);
        Travel(home, 0.4);
        Travel(home, 24);
        // Sorted on both sides, because the order of gifts within a leg does not matter.
        Assert.Equal(daily.SelectMany(static gift => new[] { $"1: {gift}", $"5: {gift}" }).Order(), paid.Order());

        void Travel(string zone, double hours)
        {
            legs++;
            session.Calendar.Pass(TimeSpan.FromHours(hours));
            if (isClosed)
            {
                DBHelper.PersitGameData();
                session.Restart(() => FlyTo(zone));
            }
            else
            {
                // Unlike FlyTo this leaves the cached zone of .NET alone, so the running game has
                // to find out by itself once the next frame begins.
                Environment.SetEnvironmentVariable(Variable, zone);
                session.Calendar.Pass(TimeSpan.FromMinutes(1));
                DBHelper.BeginFrame();
                DBHelper.SaveWhatIsDue();
            }
            paid.AddRange(TakeAll().Where(gift => gift.Value > 0 && daily.Contains(gift.Key)).Select(gift => $"{legs}: {gift.Key}"));
        }
    }

    [Fact]
    public void A_running_game_that_hears_of_another_zone_keeps_its_waits()
    {
        FlyTo("Europe/Berlin");
        session.Calendar.Set(new DateTime(2031, 7, 10, 12, 0, 0));
        session.Restart();
        SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>());
        DBHelper.ResetPatrolProperty();
        UserData.SetDate("wait", GameTime.Now);
        Environment.SetEnvironmentVariable(Variable, "America/New_York");
        session.Calendar.Pass(TimeSpan.FromHours(2));
        DBHelper.BeginFrame();
        // 14:00 in Berlin is 08:00 in New York, while both waits have run for 120 minutes. The
        // tenth of a minute guards against cutting to 119.
        Assert.Equal((8, 120, 120), (GameTime.Now.Hour, DBHelper.GetPatrolLevel(), (int)(Elapsed.Since("wait")!.Value.TotalMinutes + 0.1)));
        DBHelper.SaveWhatIsDue();
    }

    /// <summary>Each count ends at a local midnight, also if the clocks change before, and at the first of two.</summary>
    [Theory]
    [InlineData("Europe/Berlin", "2031-03-29")]
    [InlineData("Europe/Berlin", "2031-10-25")]
    [InlineData("Atlantic/Azores", "2031-10-25")]
    public void Countdowns_to_a_date_heed_the_change_of_the_clocks(string zone, string day)
    {
        FlyTo(zone);
        session.Calendar.Set(DateTime.Parse(day, CultureInfo.InvariantCulture).AddHours(20));
        session.Restart();
        SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>());
        HomeFeatures.CheckNewDay();
        Dictionary<string, double> counts = new()
        {
            ["pass"] = BattlePassUtils.GetSecondsToSeasonEnd(), ["tasks"] = BattlePassUtils.GetSecondsToNewTasks(BPTaskType.Weekly),
            ["fair"] = DBHelper.GetSeasonEventTimeRemainInSeconds(), ["week"] = DBHelper.GetWeeklyQuestTimeRemainInSeconds(),
            ["challenge"] = DBHelper.GetChallengeTimeRemainInSeconds(), ["arena"] = DBHelper.GetNextDayTimeRemainInSeconds(),
        };
        // Each countdown must end at a local midnight, give or take 20 seconds. Shifting by 30
        // seconds and back keeps an end at 23:59:55 from counting as almost a day: it gives -5.
        Assert.All(counts, static count => Assert.Equal(0, (GameTime.UtcNow.AddSeconds(count.Value + 30).ToLocalTime().TimeOfDay - TimeSpan.FromSeconds(30)).TotalSeconds, 20.0));

        DBShopItem offer = new() { name_code = "offer", data = new() { duration = "12h" } };
        Assert.True(ShopOfferUtils.CheckTimeAvail(offer));
        List<bool> isOpen = [];
        // Fixed in UTC before the night begins, so the loop can compare the change of the date
        // with the end of the countdown.
        DateTime today = GameTime.Today, midnight = GameTime.UtcNow.AddSeconds(GameUtils.GetTimeRemainToNextDay());
        for (int halfHours = 1; halfHours <= 30; halfHours++)
        {
            session.Calendar.Pass(TimeSpan.FromHours(0.5));
            isOpen.Add(ShopOfferUtils.CheckTimeAvail(offer));
            // In the Azores the clock goes from 01:00 back to 00:00, so the date has to change at
            // the first midnight and stay changed through the second.
            Assert.Equal(GameTime.UtcNow < midnight, GameTime.Today == today);
        }
        // Twelve hours are 24 half hours of real time, whatever the clock on the wall does in
        // between: open at the 23rd, closed at the 24th.
        Assert.Equal(Enumerable.Range(1, 30).Select(static halfHours => halfHours < 24), isOpen);
    }

    static void FlyTo(string? zone)
    {
        Environment.SetEnvironmentVariable(Variable, zone);
        // .NET caches the local zone; without this the process would go on with the old one.
        TimeZoneInfo.ClearCachedData();
    }
}

/// <summary>Takes whatever there is on the way, and notes what is wrong with it. A long absence before shows what it may be.</summary>
sealed class Traveller
{
    public static readonly TimeSpan Absence = TimeSpan.FromDays(40);

    readonly TemporarySession session;
    /// <summary>
    /// What each gift brought after the long absence, the measure for all later amounts.
    /// </summary>
    readonly Dictionary<string, double> most;

    public Traveller(TemporarySession session)
    {
        this.session = session;
        // Lets the absence pass and collects at once, so the player must be prepared before, and
        // no gift is left over when the journey begins.
        session.Calendar.Pass(Absence);
        most = TakeAll();
    }

    public List<string> Faults { get; } = [];

    public void Go(Action travel, bool isClosed, bool bringsNothing)
    {
        DBHelper.PersitGameData();
        // When closed, the travel happens within the restart; otherwise it happens under the live
        // session.
        if (isClosed) session.Restart(travel);
        else travel();
        // Any amount is a fault where nothing may come. Elsewhere the fault begins at twice the
        // measure: 6 for a gift that brought 3, and 2 for one that brought 0 or 1.
        foreach (var (gift, amount) in TakeAll())
            if (bringsNothing ? amount > 0 : IsMultiplied(gift, amount)) Faults.Add($"{gift}: it brought {amount}, and a long absence {most[gift]}");
    }

    public void GoOnAsAlways()
    {
        // Gifts that have not come since the journey ended.
        HashSet<string> awaited = [.. All.Keys];
        for (int hours = Day; hours <= LongestWait; hours += Day)
        {
            session.Calendar.Pass(TimeSpan.FromDays(1));
            foreach (var (gift, amount) in TakeAll())
            {
                // Struck off before the check for lateness, so a gift that comes on the last day
                // of its wait is in time.
                if (amount > 0) awaited.Remove(gift);
                if (IsMultiplied(gift, amount)) Faults.Add($"{gift}: {hours} hours later there were {amount}, and after a long absence {most[gift]}");
                // The comparison is for equality and the loop goes in steps of Day, so a wait has
                // to be a multiple of Day, up to LongestWait, to be checked.
                if (hours == All[gift].Hours && awaited.Contains(gift)) Faults.Add($"{gift}: nothing came within {hours} hours");
            }
        }
    }

    /// <summary>Chance pays a few keys more or less.</summary>
    bool IsMultiplied(string gift, double amount) => amount >= Math.Max(1, most[gift]) * 2;
}
