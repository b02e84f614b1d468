/*
 * Checks that game time follows the server once it has answered, and that a wrong device clock
 * neither repeats nor ends anything that hangs on the day. In the tests with a LoopbackServer, its
 * Instead delegate makes up the time reply, usually as the device's time plus an offset. Loss of
 * focus or a restart puts the clock in doubt, and LoadServerTime settles it again, so the tests
 * look at shops, gifts and events on both sides of that call. The test of TrustedClock needs no
 * server and uses Device, whose shown time and running ticks can be moved apart.
 */
namespace Velduran.Tests;

public sealed class ServerTimeTests : IDisposable
{
    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    [Fact]
    public void The_clock_goes_on_evenly_when_the_device_is_set_back()
    {
        var device = new Device();
        var clock = new TrustedClock(device);
        DateTime start = clock.Now;

        device.Pass(minutes: 10);
        // Only the shown time jumps here, the ticks stay. The device now shows ten minutes less a
        // day after the start, yet the clock must say start plus ten minutes.
        device.Shown -= TimeSpan.FromDays(1);
        Assert.Equal(start.AddMinutes(10), clock.Now);
        device.Pass(minutes: 5);
        Assert.Equal(start.AddMinutes(15), clock.Now);
        // The ticks stand still while the shown time leaps ahead, so the steady count alone would
        // say start plus 15 minutes. A later shown time has to win, though an earlier one did not.
        device.Shown = start.AddDays(1); // the computer has slept
        Assert.Equal(start.AddDays(1), clock.Now);
    }

    [Fact]
    public void The_time_is_the_servers_as_long_as_it_can_be_relied_on()
    {
        // A well-formed success whose timestamp is no number must count as a failed load.
        string reply = Reply("soon");
        using var server = new LoopbackServer { Instead = _ => (200, reply) };
        // Asking for the time ten times and then loading it must cost one request altogether, as
        // the count of server.Asked shows.
        for (int i = 0; i < 10; i++) Assert.False(MyTimeManager.GetTimeNow().synced);
        Assert.False(MyTimeManager.LoadServerTime().Result());
        Assert.Single(server.Asked);

        // The server's lambda holds the variable and not its value, so this assignment changes
        // what the running server answers.
        reply = ReplyAhead(TimeSpan.FromSeconds(90));
        MyTimeManager.OnApplicationFocus(true);
        Assert.True(MyTimeManager.LoadServerTime().Result());
        (bool synced, DateTime time) = MyTimeManager.GetTimeNow();
        Assert.True(synced);
        // The reply was fixed before the request went out, so the lead of 90 seconds shrinks by
        // whatever the request takes. The range allows ten seconds for that and one for rounding.
        Assert.InRange((time - GameTime.Now).TotalSeconds, 80, 91);
        MyTimeManager.OnApplicationFocus(false);
        Assert.False(MyTimeManager.m_IsSyncTimeWithServer);
    }

    [Fact]
    public void The_shops_count_to_the_servers_midnight()
    {
        // With the server three days ahead, mixing its midnight with the device's time gives more
        // than one day or less than nothing, and both fall outside the range below.
        using var server = new LoopbackServer { Instead = _ => (200, ReplyAhead(TimeSpan.FromDays(3))) };
        Assert.True(MyTimeManager.LoadServerTime().Result());
        Assert.InRange(DBHelper.GetNextDayTimeRemainInSeconds(), 0, TimeSpan.SecondsPerDay);
    }

    /// <summary>What is paid twice would come twice; what a doubt moves would come again.</summary>
    [Theory]
    [InlineData(5), InlineData(-5), InlineData(30), InlineData(-30)]
    public void Whoever_looks_away_and_back_gets_nothing_for_it_though_the_device_is_hours_off(int hours)
    {
        using var server = new LoopbackServer { OnlyAt = Routes.API_SERVER_TIME, Instead = _ => (200, ReplyAhead(TimeSpan.FromHours(hours))) };
        session.Restart();
        Assert.True(MyTimeManager.LoadServerTime().Result());
        TimedGifts.Prepare();
        var gained = new List<string>();
        // Two looks away and one restart. Each round takes gifts and refreshes the shop while in
        // doubt, then loads the time and checks again, so a day counted on either side would show
        // up.
        foreach (Action interruption in (Action[])[LookAway, LookAway, BeginAnew])
        {
            interruption();
            Take("in doubt");
            DBHelper.RefreshArenaShop();
            List<ArenaShopModel> paid = DBHelper.GetGameData()!.data!.arena_daily_shop;
            Assert.True(MyTimeManager.LoadServerTime().Result());
            DBHelper.CheckArenaNewTime();
            // Compares the reference, so a shop filled anew fails even if it holds the same goods.
            Assert.Same(paid, DBHelper.GetGameData()!.data!.arena_daily_shop);
            paid.ForEach(static offer => offer.is_sold = true);
            Take("later");
        }
        Assert.Empty(gained);

        // Keeps only gifts above zero, with the moment they were taken, so a failure names the
        // gift and the side of the sync it came from.
        void Take(string when) => gained.AddRange(TimedGifts.TakeAll().Where(static gift => gift.Value > 0).Select(gift => $"{when}: {gift.Value} of {gift.Key}"));

        static void LookAway()
        {
            MyTimeManager.OnApplicationFocus(false);
            MyTimeManager.OnApplicationFocus(true);
        }

        void BeginAnew()
        {
            // The new game starts from what is stored, so the state has to be saved before the
            // restart.
            DBHelper.PersitGameData();
            session.Restart();
        }
    }

    [Fact]
    public void Shops_without_goods_are_filled_while_the_clock_is_in_doubt_but_no_day_begins()
    {
        // The time request fails, so the clock stays in doubt for the whole test.
        using var server = new LoopbackServer { OnlyAt = Routes.API_SERVER_TIME, Instead = _ => (500, "") };
        session.Restart();
        DBUserProperty player = SamplePlayer.At(1, 5, 2).data!;
        (player.alchemy_daily_shop, player.arena_daily_shop) = ([], []);
        (DateTime, DateTime, DateTime) stamps = Stamps();
        // The single | runs both checks whatever the first returns. Both must say false although
        // they fill the empty shops: the result speaks of a new day, not of new goods.
        Assert.False(DBHelper.CheckAlchemyNewTime() | DBHelper.CheckArenaNewTime());
        // Six goods in each shop, but the three stamps as before, since a moved stamp would mean
        // that a day had begun.
        Assert.Equal((6, 6, stamps), (player.alchemy_daily_shop.Count, player.arena_daily_shop.Count, Stamps()));

        (DateTime, DateTime, DateTime) Stamps() => (player.last_alchemy_shop_time, player.last_arena_shop_time, player.last_arena_special_shop_time);
    }

    /// <summary>A fair that was taken for over would have sold the player's coins, and an audition would forget its videos.</summary>
    [Fact]
    public void A_fair_and_an_audition_outlast_a_device_that_is_weeks_off_when_the_game_begins()
    {
        session.Calendar.Set(new(2040, 2, 10, 12, 0, 0));
        TimeSpan ahead = TimeSpan.Zero;
        // The reply is the device's time less ahead. When the device later leaps 40 days and ahead
        // becomes 40 days, the server still tells 10 February.
        using var server = new LoopbackServer { OnlyAt = Routes.API_SERVER_TIME, Instead = _ => (200, ReplyAhead(-ahead)) };
        session.Restart();
        Assert.True(MyTimeManager.LoadServerTime().Result());
        DBUserProperty player = SamplePlayer.At(1, 5, 2, GameFeature.OfferAds).data!;
        player.offer_ad_hero_used.Add("AdHero_Bomber");
        Assert.True(OfferAdUtils.CanShowAdOffer());
        player.offer_ad_hero_data.current_hero_offer_ad_watched = 4;
        DBHelper.CheckDailyLoginSeasonEvent();
        SeasonEventUtils.Enter().season_event_token = 7;
        DBHelper.PersitGameData();

        // The assignment inside the argument moves the device and the server's lag together.
        session.Restart(() => session.Calendar.Skip(ahead = TimeSpan.FromDays(40)));
        // The first round runs before the test loads the server's time again, the second after it.
        // The login count goes from 1 to 2, while the 7 tokens and the 4 watched videos must stay.
        for (int i = 0; i < 2; i++)
        {
            FairHome.Button.NewDay!();
            Assert.Equal(("lantern_fair_2040_02", 7, i + 1), (DBHelper.GetSeasonEventData(false).event_code, DBHelper.GetUserEventToken(), DBHelper.GetSeasonEventData(false).login_count));
            Assert.Equal((true, 4), (OfferAdUtils.CanShowAdOffer(), OfferAdUtils.Watched));
            Assert.True(MyTimeManager.LoadServerTime().Result());
        }
    }

    /// <summary>
    /// No LoadServerTime is called here: with no server to wait for, the device's time counts as
    /// synced.
    /// </summary>
    [Fact]
    public void Without_a_server_address_the_time_is_there_at_once()
    {
        (bool synced, DateTime time) = MyTimeManager.GetTimeNow();
        Assert.True(synced);
        Assert.InRange((time - GameTime.Now).TotalSeconds, -1, 1);
    }

    /// <summary>
    /// The server tells time as whole milliseconds since the Unix epoch, written as text. A lead of
    /// 90 seconds adds 90000.
    /// </summary>
    static string ReplyAhead(TimeSpan ofDevice) => Reply($"{(GameTime.UtcNow + ofDevice - DateTime.UnixEpoch).TotalMilliseconds:0}");

    static string Reply(string timestamp) => Json.Write(new RequestServerTimeResponse { success = 1, data = new() { timestamp = timestamp } });

    sealed class Device : TimeProvider
    {
        /// <summary>
        /// The kind must stay Utc: GetUtcNow turns this into a DateTimeOffset, and any other kind
        /// would be taken for local time.
        /// </summary>
        public DateTime Shown = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);
        long ticks;

        /// <summary>
        /// One timestamp unit equals one TimeSpan tick, so Pass can add TimeSpan ticks as they are.
        /// </summary>
        public override long TimestampFrequency => TimeSpan.TicksPerSecond;
        public override long GetTimestamp() => ticks;
        public override DateTimeOffset GetUtcNow() => Shown;

        /// <summary>
        /// Ordinary passing of time moves both clocks alike. A test that sets Shown by itself plays
        /// a changed clock or a sleep.
        /// </summary>
        public void Pass(int minutes)
        {
            ticks += TimeSpan.FromMinutes(minutes).Ticks;
            Shown += TimeSpan.FromMinutes(minutes);
        }
    }
}
