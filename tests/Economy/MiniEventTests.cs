/*
 * Checks the token wallets, daily limits and reward chests of the three games in
 * MiniEventUtils.Games. A test moves the session's calendar, lets the day check and the refill
 * react, usually through Pass, and then reads the wallet or tries to pay. Waiting brings one token
 * per 30 minutes, up to 2 in the wallet and 4 a day, and leaves a larger balance alone. Tokens,
 * points and claims lie in the player's record, which the properties fetch anew on each use.
 */
using static Velduran.MiniEventType;

namespace Velduran.Tests;

/// <summary>Tokens, days and chests of the small games.</summary>
public sealed class MiniEventTests : ScreenTest
{
    public MiniEventTests()
    {
        // The hour matters: from 08:00 the short waits stay within one day, while the long ones
        // cross midnight.
        session.Calendar.Set(new DateTime(2040, 2, 20, 8, 0, 0));
        SamplePlayer.At(1, 3, 6, GameFeature.DizOzev);
    }

    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    static MiniEventData Wallet(MiniEventType game) => MiniEventUtils.StateOf(game)!;

    static int Pay(MiniEventType game, MiniGameFare fare) => OfflineLogic.PayMiniGame(game, fare).error_code;

    /// <summary>The refill looks once a second.</summary>
    void Pass(TimeSpan time)
    {
        // The day check runs before the wait, so the refill that follows already meets the wallet
        // of the new day.
        session.Calendar.Skip(time);
        HomeFeatures.CheckNewDay();
        Wait(1.1f);
    }

    /// <summary>
    /// One token takes 1800 seconds. After 1000 there are 800 to go. 2700 bring one token and the
    /// spare 900 are lost. 5400 would be worth three, but the wallet stops at 2. 3600 would be
    /// worth two, but after 3 fills the day allows just a fourth.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1000, 1, 0, 800, "not yet")]
    [InlineData(0, 0, 2700, 1, 1, 1800, "the rest of the wait is dropped")]
    [InlineData(0, 0, 5400, 2, 2, MiniEventUtils.WalletIsFull, "no more than the wallet holds")]
    [InlineData(0, 3, 3600, 1, 4, MiniEventUtils.NoMoreToday, "no more than the day gives")]
    [InlineData(5, 0, 5400, 5, 0, MiniEventUtils.WalletIsFull, "gifts stay")]
    [InlineData(0, 0, -9000, 0, 0, 1800, "a clock that is set back makes no wait longer")]
    public void Time_brings_tokens(int held, int fills, int seconds, int thenHeld, int thenFills, int next, string why)
    {
        MiniEventData wallet = Wallet(Monopoly);
        (wallet.mini_event_token, wallet.mini_event_daily_fill) = (held, fills);
        // Negative seconds put the last refill into the future, which is how the last row imitates
        // a clock that was set back.
        MiniEventUtils.SaveLastMiniEventReloadTokenTime(Monopoly, GameTime.Now.AddSeconds(-seconds));
        MiniEventUtils.CheckReloadMiniEventToken(Monopoly);
        Assert.True((thenHeld, thenFills) == (wallet.mini_event_token, wallet.mini_event_daily_fill), why);
        // A real wait may come out up to 30 seconds shorter, as time passes while the test runs. A
        // negative value is compared exactly.
        Assert.InRange(MiniEventUtils.GetNextTokenRefillInSeconds(Monopoly), next < 0 ? next : next - 30, next);
    }

    [Fact]
    public void The_wait_begins_with_the_first_token_that_is_missing()
    {
        Pass(TimeSpan.FromHours(3));
        Assert.Equal(0, Pay(DizOzev, MiniGameFare.Token));
        // The wait began with the payment above, which left 1 of 2 tokens. The second payment, at
        // minute 20, must not start it again: 20 + 11 minutes are enough for a token, 11 alone
        // would not be.
        session.Calendar.Skip(TimeSpan.FromMinutes(20));
        Assert.Equal([0, ErrorCode.MINI_EVENT_NO_TOKEN], [Pay(DizOzev, MiniGameFare.Token), Pay(DizOzev, MiniGameFare.Token)]);
        Assert.Equal(0, AfterKill.See(session, () => MiniEventUtils.TokensOf(DizOzev)));
        session.Calendar.Skip(TimeSpan.FromMinutes(11));
        Wait(1.1f);
        Assert.Equal(1, MiniEventUtils.TokensOf(DizOzev));
    }

    [Fact]
    public void Every_game_has_tokens_and_videos_again_day_after_day()
    {
        // Four visits with an hour after each and the 20 hours here make exactly one day, so each
        // round starts at 08:00 again.
        for (int day = 0; day < 3; day++, Pass(TimeSpan.FromHours(20)))
        {
            int[] byToken = new int[3], byVideo = new int[3];
            // Each game is played until it refuses. The first visit spends the 2 tokens in the
            // wallet, the next two find 2 new ones each, and the fourth finds none because the 4
            // fills of the day are used.
            for (int visit = 0; visit < 4; visit++, Pass(TimeSpan.FromHours(1)))
                foreach (var (place, game) in MiniEventUtils.Games.Index())
                {
                    while (Pay(game, MiniGameFare.Token) == 0) byToken[place]++;
                    while (Pay(game, MiniGameFare.Video) == 0) byVideo[place]++;
                }
            // Token counts come first, then videos, both in the order of Games. Only the third
            // game differs, with 6 tokens on the first day and 4 on later ones.
            Assert.Equal([6, 6, day == 0 ? 6 : 4, 5, 5, 5], [.. byToken, .. byVideo]);
        }
    }

    [Fact]
    public void A_new_day_clears_points_and_chests_but_not_those_of_the_ball_game_or_of_an_open_one()
    {
        Player.mini_event_monopoly_data = new() { current_slot = 7, total_dice_point = 7 };
        Player.mini_event_whackamole_data.total_point = Player.mini_event_dizozev_data.total_point = 100;
        // Claiming the first chest everywhere gives each game a claim, so that the clearing of
        // claims can be seen as well as that of points.
        Assert.All(MiniEventUtils.Games, game => Assert.Equal(1, OfflineLogic.ClaimMiniEventChest(game, MiniEventUtils.ChestsOf(game).First().index).success));
        static IEnumerable<(int, int)> PointsAndClaims() => MiniEventUtils.Games.Select(game => (DBHelper.GetPlayerMiniEventRewardPoint(game), Wallet(game).reward_progress_claim.Count));

        // An entered game is skipped by the day change. Its clearing is put off until the first
        // day check after Leave, which is why that check returns true once and then false.
        MiniEventManager.Enter(WhackAMole);
        Pass(TimeSpan.FromDays(1));
        Assert.Equal([(0, 0), (100, 1), (100, 1)], PointsAndClaims());
        Assert.Equal(0, Player.mini_event_monopoly_data.current_slot);

        MiniEventManager.Leave(WhackAMole);
        Assert.Equal([true, false], [DBHelper.CheckNewDayAllMiniEvent(), DBHelper.CheckNewDayAllMiniEvent()]);
        Assert.Equal([(0, 0), (0, 0), (100, 1)], PointsAndClaims());
    }

    [Theory]
    [InlineData(0, 2)]
    [InlineData(1, 2)]
    [InlineData(7, 7)]
    public void Midnight_fills_the_wallet_up_and_takes_no_token_away(int held, int thenHeld)
    {
        foreach (MiniEventType game in MiniEventUtils.Games) Wallet(game).mini_event_token = held;
        Pass(TimeSpan.FromDays(1));
        Assert.All(MiniEventUtils.Games, game => Assert.Equal(thenHeld, MiniEventUtils.TokensOf(game)));
    }

    [Fact]
    public void A_locked_game_keeps_what_waits_for_it_and_cannot_be_played()
    {
        SamplePlayer.At(1, 2, 8);
        // The wallet is written by its key and not through Wallet, as the player now stands at a
        // place where Monopoly is locked.
        Player.mini_event_data["mini_event_monopoly"] = new() { mini_event_token = 7 };
        Player.mini_event_monopoly_data.total_dice_point = 50;
        Pass(TimeSpan.FromDays(1));
        Assert.Equal((ErrorCode.MINI_EVENT_NO_TOKEN, 0), (Pay(Monopoly, MiniGameFare.Token), OfflineLogic.ClaimMiniEventChest(Monopoly, 1).success));
        Assert.Equal(7, Player.mini_event_data["mini_event_monopoly"].mini_event_token);
    }

    [Fact]
    public void A_chest_pays_once_its_goal_is_reached_and_only_once()
    {
        double before = Record.ruby;
        static int Claim(int index) => OfflineLogic.ClaimMiniEventChest(Monopoly, index).success;
        Player.mini_event_monopoly_data.total_dice_point = 3;
        // The elements are evaluated from left to right: 3 points miss the goal of chest 2, index
        // 99 is refused, and only then is chest 1 paid with 30 rubies.
        Assert.Equal([0, 0, 1], [Claim(2), Claim(99), Claim(1)]);
        Assert.Equal((before + 30, 0, false), AfterKill.See(session, () => (Record.ruby, Claim(1), MiniEventUtils.CanClainAnyRewardChest(Monopoly))));
    }
}
