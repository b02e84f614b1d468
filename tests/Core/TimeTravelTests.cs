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

    [Theory]
    [InlineData("a day back", new[] { -1.0 })]
    [InlineData("three years back", new[] { -1095.0 })]
    [InlineData("a month ahead and back again", new[] { 30.0, -30 })]
    [InlineData("ten years ahead and back again", new[] { 3652.0, -3652 })]
    [InlineData("a year back and right again", new[] { -365.0, 365 })]
    [InlineData("asleep for a night", new[] { 0.4 })]
    public void No_set_clock_locks_or_multiplies_anything(string journey, double[] days)
    {
        foreach (bool isClosed in (bool[])[false, true])
        {
            session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
            session.Restart();
            Prepare();
            var traveller = new Traveller(session);
            foreach (double leg in days) traveller.Go(() => session.Calendar.Skip(TimeSpan.FromDays(leg)), isClosed, bringsNothing: leg < 0);
            traveller.GoOnAsAlways();
            Assert.True(traveller.Faults.Count == 0, $"{journey}{(isClosed ? " while closed" : "")}:\n{string.Join('\n', traveller.Faults)}");
        }
    }

    [Theory]
    [InlineData("an empty battery", new[] { -6000.0, 0, 6000 }, new[] { "pass", "fair", "piggy bank", "double speed", "challenge" })]
    [InlineData("a machine that wakes from an old copy", new[] { -14.0, 14 }, new[] { "pass", "fair", "piggy bank", "double speed", "challenge" })]
    [InlineData("a month ahead for one start", new[] { 31.0, -31 }, new[] { "pass", "challenge" })]
    public void No_clock_that_was_wrong_for_a_while_takes_anything_away(string journey, double[] days, string[] kept)
    {
        session.Calendar.Set(new DateTime(2031, 6, 4, 12, 0, 0));
        session.Restart();
        DBUserProperty player = SamplePlayer.At(2, 6, 1, Enum.GetValues<GameFeature>()).data!;
        OfflineLogic.PurchaseBPPremium(BPPurchaseType.Normal, new() { transactionId = "t" });
        OfflineLogic.ClaimLimitedDoubleSpeed();
        SeasonEventUtils.Enter().season_event_token = 7;
        while (!DBHelper.CanGetPiggyBank()) DBHelper.AddPiggybankPoint();
        Dictionary<string, string> before = Look();
        foreach (double leg in days)
        {
            DBHelper.PersitGameData();
            session.Restart(() => session.Calendar.Skip(TimeSpan.FromDays(leg)));
            Look();
        }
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
        for (int times = 0; times < 2; times++)
        {
            DateTime before = GameTime.UtcNow;
            session.Calendar.Skip(TimeSpan.FromDays(days));
            Assert.Equal(before, GameTime.UtcNow, TimeSpan.FromSeconds(20));
            session.Calendar.Skip(TimeSpan.FromHours(3)); // asleep
            Assert.Equal(before.AddHours(3), GameTime.UtcNow, TimeSpan.FromSeconds(20));
            session.Calendar.Skip(TimeSpan.FromDays(-days));
            Assert.Equal(before.AddHours(3), GameTime.UtcNow, TimeSpan.FromSeconds(20));
        }
    }

    static Dictionary<string, string> Look()
    {
        HomeFeatures.CheckNewDay();
        DBUserProperty player = DBHelper.GetGameData()!.data!;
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

    readonly string? home = Environment.GetEnvironmentVariable(Variable);
    readonly TemporarySession session = new();

    public void Dispose()
    {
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
        session.Calendar.Set(DateTime.Parse(day, CultureInfo.InvariantCulture).AddHours(23) - Traveller.Absence);
        session.Restart();
        Prepare();
        var traveller = new Traveller(session);
        foreach (string zone in (string[])[to, from])
        {
            session.Calendar.Pass(TimeSpan.FromHours(4));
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
        Assert.Equal(8 * 3600 / CastleGraveyardUtils.GetShovelRechargeTime(), player.graveyard_shovel);
        Assert.Equal(Math.Min(DBHelper.GetDailyArenaTicketConfig(), 8 * 60 / DBHelper.GetConfigInt("arena_ticket_recharge_time", 120)), player.arena_ticket);
        Assert.Equal((new DateTime(2031, 7, 10), new DateTime(2031, 7, 10, 9, 0, 0)), (UserData.GetDate("day"), UserData.GetDate("older")));
        Assert.Equal(0, WeeklyGiftUtils.Today);
    }

    static void FlyTo(string? zone)
    {
        Environment.SetEnvironmentVariable(Variable, zone);
        TimeZoneInfo.ClearCachedData();
    }
}

/// <summary>Takes whatever there is on the way, and notes what is wrong with it. A long absence before shows what it may be.</summary>
sealed class Traveller
{
    public static readonly TimeSpan Absence = TimeSpan.FromDays(40);

    readonly TemporarySession session;
    readonly Dictionary<string, double> most;

    public Traveller(TemporarySession session)
    {
        this.session = session;
        session.Calendar.Pass(Absence);
        most = TakeAll();
    }

    public List<string> Faults { get; } = [];

    public void Go(Action travel, bool isClosed, bool bringsNothing)
    {
        DBHelper.PersitGameData();
        if (isClosed) session.Restart(travel);
        else travel();
        foreach (var (gift, amount) in TakeAll())
            if (bringsNothing ? amount > 0 : IsMultiplied(gift, amount)) Faults.Add($"{gift}: it brought {amount}, and a long absence {most[gift]}");
    }

    public void GoOnAsAlways()
    {
        HashSet<string> awaited = [.. All.Keys];
        for (int hours = Day; hours <= LongestWait; hours += Day)
        {
            session.Calendar.Pass(TimeSpan.FromDays(1));
            foreach (var (gift, amount) in TakeAll())
            {
                if (amount > 0) awaited.Remove(gift);
                if (IsMultiplied(gift, amount)) Faults.Add($"{gift}: {hours} hours later there were {amount}, and after a long absence {most[gift]}");
                if (hours == All[gift].Hours && awaited.Contains(gift)) Faults.Add($"{gift}: nothing came within {hours} hours");
            }
        }
    }

    /// <summary>Chance pays a few keys more or less.</summary>
    bool IsMultiplied(string gift, double amount) => amount >= Math.Max(1, most[gift]) * 2;
}
