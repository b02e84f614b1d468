/*
 * Checks the upload tool and the small rules for league rounds, rewards, user segments, shop
 * shelves, summons and unlocking, mostly by calling their static methods directly. The constructor
 * gives each test a fresh offline player; a test then sets up the record, the calendar or the
 * preferences before it asks. Where a server is needed, a LoopbackServer plays it and its requests
 * are counted or read.
 */
using System.Collections.Concurrent;
using System.Text;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The tools and the small rules that only the test panel asks.</summary>
public sealed class TestToolTests : ScreenTest
{
    static readonly byte[] png = Convert.FromBase64String("iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg==");

    readonly DBUserProperty player;

    public TestToolTests() => player = OfflineMgr.InitData("").data!;

    [Fact]
    public void One_press_posts_one_form_and_none_without_an_address()
    {
        ConcurrentQueue<string> forms = [];
        using var listener = new LoopbackServer
        {
            Serve = context =>
            {
                // Latin1 turns each byte into one character, so the picture's bytes can be looked
                // for in the form as text.
                forms.Enqueue(new StreamReader(context.Request.InputStream, Encoding.Latin1).ReadToEnd());
                context.Response.Close();
            },
        };
        static string Press() => ImageUploader.Upload(() => Task.FromResult<ImageFile?>(ImageFile.Read(png))).Result();

        Assert.Contains(ServerAddress.Uploads, Press());
        // Without an address the press only returns a message that names this setting. The single
        // form found below shows that the first press sent nothing and the second sent one.
        GamePlayerPrefs.SetString(ServerAddress.Uploads, listener.Address);
        Assert.Equal("Finished Uploading Screenshot", Press());

        string form = Assert.Single(forms);
        Assert.Matches(@"name=frameCount\s+\d+\s", form);
        Assert.Contains(Encoding.Latin1.GetString(png), form[form.IndexOf("name=fileUpload", StringComparison.Ordinal)..]);
    }

    /// <summary>
    /// The round is the number of days divided by the duration, rounded down: day 10 of 7-day
    /// rounds is round 1, from day 7 to 14, and day 7 itself already belongs to it. Before the
    /// start, -0.5 gives round -1, not 0. A duration of 0 counts as one day, so day 2.5 lies in
    /// round 2.
    /// </summary>
    [Theory]
    [InlineData(7, 10, "endless_1", 7, 14)]
    [InlineData(7, 7, "endless_1", 7, 14)]
    [InlineData(7, -0.5, "endless_-1", -7, 0)]
    [InlineData(0, 2.5, "endless_2", 2, 3)]
    public void The_endless_league_has_rounds_of_whole_days(int duration, double day, string name, int from, int to)
    {
        DBLeagueCycle cycle = DBHelper.GetLeagueCycle("endless")!;
        (cycle.duration, cycle.start_date) = (duration, new(2040, 1, 2));
        session.Calendar.Set(DateTime.SpecifyKind(cycle.start_date, DateTimeKind.Utc).AddDays(day).ToLocalTime());
        Assert.Equal((cycle.start_date.AddDays(from), cycle.start_date.AddDays(to), name), LeagueUtils.GetEndlessTimeFrame());
    }

    /// <summary>
    /// Places count from 0: place 9 still earns 700 rubies, place 10 nothing, and -1, no place at
    /// all, is accepted without failing.
    /// </summary>
    [Fact]
    public void Only_the_first_places_have_a_reward() =>
        Assert.Equal(["", "Ruby:1500", "Ruby:700", ""], ((int[])[-1, 0, 9, 10]).Select(LeagueUtils.GetEndlessReward));

    [Theory]
    [InlineData(2, 3)]
    [InlineData(-1, 0)]
    public void The_rank_of_an_ended_round_is_asked_until_it_comes_and_then_kept(int told, int kept)
    {
        using var server = new LoopbackServer { Instead = _ => (200, """{"success": 0, "error_code": 0}""") };
        int AskedAfterLoading()
        {
            Task loading = LeagueUtils.LoadRankEndless();
            Answers.PlayUntil(() => loading.IsCompleted);
            return server.Asked.Count;
        }

        // No round has ended yet, so nothing is asked. A week later one has, and the refused
        // answer must not be stored.
        Assert.Equal(0, AskedAfterLoading());
        session.Calendar.Set(GameTime.Now.AddDays(7));
        Assert.Equal(1, AskedAfterLoading());
        server.Instead = _ => (200, $$$"""{"success": 1, "data": {"rank": {{{told}}}}}""");
        // The tuple is evaluated from left to right: the first load asks again because the last
        // one failed, and the second finds the rank kept and stays at 2. The kept rank is one
        // higher than the told one, so -1 becomes 0.
        Assert.Equal((2, 2), (AskedAfterLoading(), AskedAfterLoading()));
        Assert.Equal(kept, GamePlayerPrefs.GetInt(GamePlayerPrefs.RANK_ENDLESS_REWARD));
    }

    /// <summary>
    /// A purchase alone gives segment 3. Without one, 15 videos or 500 rubies spent give 2, and 14
    /// videos give 1; two videos and 499 rubies stay at 0.
    /// </summary>
    [Theory]
    [InlineData(0, 2, 499, 0)]
    [InlineData(0, 14, 0, 1)]
    [InlineData(0, 15, 0, 2)]
    [InlineData(0, 0, 500, 2)]
    [InlineData(1, 0, 0, 3)]
    public void Spending_and_videos_decide_the_segment(int purchases, int videos, int rubies, int segment)
    {
        (player.purchase_count, player.ad_watched, player.ruby_spent) = (purchases, videos, rubies);
        Assert.Equal(segment, MonetizationManager.GetMonetizationUserSegment());
    }

    [Fact]
    public void The_shop_filters_by_shelf_in_every_language()
    {
        // The shelves must come out under the same names although the language has changed, so the
        // filter cannot rest on translated labels.
        LocalizeText.ChangeTo("pt");
        Assert.Equal(["Offers", "Chest SpecialChest", "HeroShard", "Gold Ruby"], Enumerable.Range(0, 4).Select(tab => string.Join(' ', PopupShop.ShelvesOf(tab))));
        PopupShop.CheckShowPopup(onlyRuby: true);
        Assert.Equal(["Ruby"], PopupShop.ShelvesOf(4));
    }

    [Fact]
    public void The_test_summon_deals_no_more_than_is_left()
    {
        PopupAutoSummon popup = PopupAutoSummon.getInstance();
        popup.Show();
        (int, int) Summon()
        {
            popup.SummonBtn(35);
            Wait(2);
            return (popup.Find("summonContent")!.Children.Count, popup.summonLeft);
        }
        // 40 summons are left at first: 35 are dealt and 5 remain, then a second request for 35
        // deals just those 5.
        Assert.Equal(((35, 5), (5, 0)), (Summon(), Summon()));
    }

    [Fact]
    public void Unlocking_all_keeps_the_levels_that_were_earned()
    {
        string pet = DBHelper.GetListDBPet()[0].namecode;
        player.SetPetLevel(pet, 9);
        // The second pass meets a full collection and must add no duplicates, nor reset the pet's
        // level 9.
        for (int twice = 0; twice < 2; twice++)
        {
            OfflineLogic.UnlockAllPets();
            OfflineLogic.UnlockAllHeroes();
        }
        Assert.Equal((9, DBHelper.GetListDBPet().Count, DBHelper.GetListHeroConfigs().Count), (player.list_owned_pet[pet], player.list_owned_pet.Count, DBHelper.GetListPlayerHeroes().Count));
    }
}
