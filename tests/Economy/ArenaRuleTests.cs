/*
 * Plays the arena's rules against a moving calendar: ticket refill, the midnight reset, the
 * formation, the token shop, rise and fall in the leagues, rivals and season gold. The constructor
 * sets the hour and makes a player, and a test then writes straight into the player record. Where
 * time matters it moves the calendar with Skip and afterwards calls the check that catches up,
 * such as CheckArenaTicket, CheckNewDay or CheckArenaNewTime. The season test needs a met server
 * before anything else.
 */
using static Velduran.ArenaRankStatus;
using static Velduran.RankLevelType;

namespace Velduran.Tests;

public sealed class ArenaRuleTests : ScreenTest
{
    /// <summary>Early in the morning, so that no midnight comes between.</summary>
    public ArenaRuleTests()
    {
        // Lands on one o'clock of the next day: at 22:30 the skip is two and a half hours. The
        // longest forward case below, 900 minutes, then ends at 16:00 of the same day.
        Skip(GameTime.Today.AddHours(25) - GameTime.Now);
        ArenaSample.MakePlayer();
    }

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static void Skip(TimeSpan time) => GameSession.Current.Calendar.Skip(time);

    /// <summary>
    /// One ticket grows per 120 minutes, up to three. With none left, 250 minutes bring two and are
    /// 10 minutes into the third, so 110 remain. Six held and one spent stay at five, since nothing
    /// grows at three or more. A clock set back by 600 minutes takes nothing away and asks for one
    /// full wait.
    /// </summary>
    [Theory]
    [InlineData(3, 3, 119, 0, 1), InlineData(3, 3, 130, 1, 110), InlineData(3, 3, 250, 2, 110), InlineData(3, 1, 900, 3, 120)]
    [InlineData(6, 1, 900, 5, 120), InlineData(3, 2, -600, 1, 120)]
    public void Tickets_come_back_one_by_one_also_while_the_game_is_closed(int held, int spent, int minutes, int tickets, int minutesToNext)
    {
        // A stale time from a day ago. The wait has to begin when the ticket is spent; counted
        // from here, the case of 119 minutes would find tickets instead of none.
        ArenaUtils.SaveLastArenaTicketTime(GameTime.Now.AddDays(-1));
        Player.arena_ticket = held;
        for (int i = 0; i < spent; i++) Assert.True(OfflineLogic.SpendArenaTicket());
        // Fixed before the restart, so that the time the restart takes is not added to the wait.
        DateTime later = GameTime.Now.AddMinutes(minutes);
        session.Restart();
        Skip(later - GameTime.Now);

        ArenaUtils.CheckArenaTicket();
        Assert.Equal((tickets, minutesToNext), (Player.arena_ticket, (int)Math.Round(ArenaUtils.SecondsToNextTicket / 60)));
        Assert.Equal(tickets > 0, OfflineLogic.SpendArenaTicket());
    }

    [Theory]
    [InlineData(0, 3), InlineData(7, 7)]
    public void Midnight_fills_the_tickets_up_and_takes_none_away(int before, int after)
    {
        Player.arena_ticket = before;
        OfflineLogic.PayArenaRefreshByRuby(100);
        Assert.Equal(200, OfflineLogic.ArenaRefreshPrice);
        Skip(TimeSpan.FromDays(1));
        GameUtils.CheckNewDay();
        Assert.Equal((after, 100), (Player.arena_ticket, OfflineLogic.ArenaRefreshPrice));
    }

    [Fact]
    public void The_first_six_step_in_and_a_lost_hero_leaves_only_a_gap()
    {
        Assert.Equal([0, 1, 2, 3, 4, 5], DBHelper.GetArenaFormation().Keys);
        // Only the Witch comes back as a hero, and she keeps place 4 instead of moving up. By the
        // end the stored formation has dropped the other two names as well.
        Player.SaveArenaFormation(new() { [0] = "Vampire", [4] = "Witch", [5] = "Nobody" });
        Assert.Equal([null, null, null, null, "Witch", null], ArenaUtils.GetTeam().Select(hero => hero?.m_NameCode));
        Assert.Single(Player.arena_formation);
    }

    [Fact]
    public void New_heroes_join_the_team_and_whom_the_player_left_out_stays_out()
    {
        Player.SaveArenaFormation(new() { [1] = "Knight" });
        // Whoever is missing from this list counts as new and is added, here five heroes beside
        // the Knight. Saving through OfflineLogic below must leave nobody new, or the team of one
        // would fill up again.
        Player.arena_known_heroes = ["Knight"];
        Assert.Equal((6, "Knight"), (DBHelper.GetArenaFormation().Count, Player.arena_formation[1]));

        OfflineLogic.SaveArenaFormation([DBHelper.GetAllPlayersHeroModels().Find(static hero => hero.m_NameCode == "Witch")]);
        Assert.Equal("Witch", DBHelper.GetArenaFormation().Single().Value);
    }

    [Fact]
    public void The_weekly_item_stays_sold_until_its_week_is_over()
    {
        Player.arena_token = 10_000;
        DBHelper.CheckArenaNewTime();
        DateTime weekBegan = Player.last_arena_special_shop_time = GameTime.Now;
        Assert.All(Player.arena_daily_shop, offer => Assert.Equal(1, OfflineLogic.BuyArenaShopItem(offer).success));
        Assert.Equal([0, 1, 2, 3, 4, 5], Sold());

        Skip(TimeSpan.FromDays(6));
        Assert.Equal([0], Sold());
        // Ten days have passed now. The next week starts on day 7, not on the day of the check, so
        // late visits do not shift the rhythm.
        Skip(TimeSpan.FromDays(4));
        Assert.Empty(Sold());
        Assert.Equal(weekBegan.Date.AddDays(7), Player.last_arena_special_shop_time.Date);

        OfflineLogic.BuyArenaShopItem(Player.arena_daily_shop[0]);
        // Unlike a new day, a refresh also puts the weekly item back on sale, yet the start of its
        // week stays where it was.
        OfflineLogic.RefreshArenaShop();
        Assert.Equal((0, weekBegan.Date.AddDays(7), false), (Sold().Length, Player.last_arena_special_shop_time.Date, DBHelper.CanRefreshArenaShopByAd()));

        static int[] Sold()
        {
            DBHelper.CheckArenaNewTime();
            return [.. Player.arena_daily_shop.Where(offer => offer.is_sold).Select(offer => offer.slot)];
        }
    }

    /// <summary>
    /// Of 100 players in silver, ranks 1 to 20 rise and 80 to 100 fall, which makes 21. Of 15 ten
    /// rise and nobody falls, and of 8 nobody moves. Nobody falls from bronze_1 or rises from
    /// gold_1. The single point marks a player as having fought.
    /// </summary>
    [Theory]
    [InlineData(100, silver_1, 20, 21), InlineData(30, silver_1, 10, 11), InlineData(15, silver_1, 10, 0), InlineData(8, silver_1, 0, 0)]
    [InlineData(100, bronze_1, 20, 0), InlineData(100, gold_1, 0, 21)]
    internal void The_best_rise_and_the_last_fall(int players, RankLevelType level, int rising, int falling) => Assert.Equal(
        [.. Enumerable.Repeat(Promote, rising), .. Enumerable.Repeat(None, players - rising - falling), .. Enumerable.Repeat(Demote, falling)],
        Enumerable.Range(1, players).Select(rank => ArenaLeague.StatusOf(new() { ranking = $"{rank}", total_point = 1 }, players, level)));

    [Fact]
    public void Who_has_not_fought_neither_rises_nor_falls() =>
        Assert.All([1, 100], static rank => Assert.Equal(None, ArenaLeague.StatusOf(new() { ranking = $"{rank}" }, 100, silver_1)));

    [Theory]
    [InlineData(bronze_1, null, silver_1), InlineData(bronze_2, bronze_1, silver_2), InlineData(silver_3, bronze_3, gold_1), InlineData(challenger, gold_1, null)]
    internal void The_arrows_never_leave_the_leagues(RankLevelType level, RankLevelType? below, RankLevelType? above) =>
        Assert.Equal((below, above), (ArenaLeague.Beside(level, -1), ArenaLeague.Beside(level, 1)));

    [Fact]
    public void Who_has_no_rivals_yet_gets_new_ones()
    {
        using var server = new LoopbackServer { OnlyAt = Routes.API_ARENA_GET_LIST_COMPETITOR, Instead = static _ => (200, """{"success":1,"data":null}""") };
        Assert.NotEmpty(ArenaUtils.GetListCompetitor().Result()!);
    }

    [Fact]
    public void A_new_season_counts_its_gold_from_nothing_before_the_report()
    {
        Assert.True(ArenaSample.MeetServer().Result());
        // Left over from before the season. Were it kept, the server would be told 570 below
        // instead of 70.
        Player.gold_this_season = 500;
        RankingManager.getInstance().UpdateSeasonRank();
        Answers.PlayUntil(() => Player.current_ranking_season > 0);
        Assert.Equal(0, Player.gold_this_season);

        DBHelper.IncreaseGold(DBHelper.GetGameData(), 70, "test");
        Wait(61);
        Answers.PlayUntil(() => APIHelper.GetPlayerCurrentSeasonGold().Result().reply!.data!.getTotalGold() == 70);
    }
}
