/*
 * Checks the header's gold counter, the double speed it switches on and counts down, and the icons
 * that fly to it. The constructor makes a player, and the tests change that record directly and
 * then call Show so that the header takes it in. Double speed shows in stage.Clock.Scale, which is
 * 2 while it runs and 1 otherwise. The countdown itself is also tested without the header, on
 * records with times of their own. Flights are judged by the number of icons that are still on the
 * stage.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class HeaderTests : ScreenTest
{
    static readonly DateTime noon = new(2030, 5, 1, 12, 0, 0, DateTimeKind.Local);

    readonly DBGameData player;
    readonly UIHeader header;

    /// <summary>
    /// The parts of a tuple are evaluated from left to right, so the player exists before the
    /// header is asked for.
    /// </summary>
    public HeaderTests() => (player, header) = (OfflineMgr.InitData(""), UIHeader.getInstance());

    /// <summary>
    /// Fractions are cut and not rounded: 9999.9 would otherwise show as ten thousand.
    /// </summary>
    [Theory]
    [InlineData(0, "0")]
    [InlineData(9999.9, "9,999")]
    [InlineData(10_000, "10.00A")]
    public void Gold_is_short_from_ten_thousand_on(double gold, string shown)
    {
        player.gold = gold;
        header.Show();
        Assert.Contains(shown, header.btnGold.Children.OfType<Label>().Select(label => label.Text));
    }

    /// <summary>
    /// While closed time counts, 15 - 10 leaves 5 minutes. If it does not, one call takes a second
    /// at most, however long the gap: 15 minutes less a second are 14.98333.
    /// </summary>
    [Theory]
    [InlineData(15, 10, true, 5, "it also runs out while the game is closed")]
    [InlineData(15, 10, false, 14.98333, "a second at a time, if it is configured so")]
    [InlineData(15, 20, true, 0, "never below nothing")]
    [InlineData(15, -60, true, 15, "a clock that was set back gives no time")]
    public void Double_speed_runs_out(double left, double minutesLater, bool alsoWhileClosed, double expected, string why)
    {
        var record = new DBUserProperty { remain_x2_speed = TimeSpan.FromMinutes(left), last_x2_speed_active = noon };
        OfflineLogic.CountDownDoubleSpeed(record, noon.AddMinutes(minutesLater), alsoWhileClosed);
        Assert.True(Math.Abs(expected - record.remain_x2_speed.TotalMinutes) < 0.001, why);
        // The time of the last count moves even when the clock was set back, so the next count
        // starts from the new time.
        Assert.Equal(noon.AddMinutes(minutesLater), record.last_x2_speed_active);
    }

    [Fact]
    public void Time_that_is_counted_by_the_second_does_not_run_faster_when_somebody_looks_often()
    {
        var record = new DBUserProperty { remain_x2_speed = TimeSpan.FromMinutes(1), last_x2_speed_active = noon };
        // Twenty looks a tenth of a second apart make 2 seconds, which leaves 58. Taking a whole
        // second at each look would leave 40.
        for (int i = 1; i <= 20; i++) OfflineLogic.CountDownDoubleSpeed(record, noon.AddSeconds(i * 0.1), alsoWhileClosed: false);
        Assert.Equal(58, record.remain_x2_speed.TotalSeconds, tolerance: 0.001);
    }

    [Fact]
    public void Who_finds_double_speed_before_its_tutorial_comes_has_it_at_once()
    {
        player.data!.current_story_mode_chapter.SaveStoryModeChapter(1, 1, 6, false, false);
        header.Show();
        // One click both unlocks the feature and starts it.
        header.btnX2.Click();
        Assert.Equal((2f, true), (stage.Clock.Scale, GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed)));
    }

    [Fact]
    public void Stored_time_does_nothing_while_double_speed_is_locked()
    {
        player.data!.remain_x2_speed = TimeSpan.FromMinutes(5);
        header.Show();
        // Long enough for two whole seconds to be taken off, if time were counted while the
        // feature is locked.
        Wait(2.2f);
        Assert.Equal((1, 5), (stage.Clock.Scale, player.data.remain_x2_speed.TotalMinutes));
    }

    [Fact]
    public void The_first_use_is_free_and_then_there_is_an_offer()
    {
        // The entry unlocks the feature without playing up to it; it does not start double speed,
        // as the scale of 1 below shows.
        player.data!.list_features_unlock[nameof(GameFeature.X2Speed)] = 1;
        int offers = 0;
        header.OnOfferDoubleSpeed = () => offers++;
        header.Show();
        Assert.Equal(1, stage.Clock.Scale);

        header.btnX2.Click();
        Assert.Equal((2f, 0), (stage.Clock.Scale, offers));
        // Time is still running, so this click neither uses anything up nor brings the offer.
        header.btnX2.Click();
        Assert.Equal(0, offers);
        // A pause sets the clock back to normal speed but keeps the time that is left, so resuming
        // needs no new use.
        header.PauseX2Speed();
        Assert.Equal(1, stage.Clock.Scale);
        header.ResumeX2Speed();
        Assert.Equal(2, stage.Clock.Scale);

        player.data.remain_x2_speed = TimeSpan.Zero;
        // The header looks about once a second, so it needs a little more than that to notice that
        // the time is up.
        Wait(1.2f);
        Assert.Equal(1, stage.Clock.Scale);
        header.btnX2.Click();
        Assert.Equal(1, offers);
    }

    [Fact]
    public void Without_a_free_use_the_header_has_a_video_for_double_speed_while_that_is_off()
    {
        // The video needs two things: the feature must be unlocked and the free uses must be
        // spent. They are fulfilled one after the other here, and the button appears only with the
        // second.
        header.Show();
        Assert.False(header.btnX2Video.Active);
        player.data!.list_features_unlock[nameof(GameFeature.X2Speed)] = 1;
        header.Show();
        Assert.False(header.btnX2Video.Active);
        player.data.x2_speed_used_time = DBHelper.GetX2SpeedFreeCount();
        header.Show();
        Assert.True(header.btnX2Video.Active);

        // With ads removed the reward comes without a video, so a tenth of a second is enough.
        QZAdUtils.SetRemoveAds(true);
        header.btnX2Video.Click();
        Wait(0.1f);
        Assert.Equal((true, false), (header.isX2Speed, header.btnX2Video.Active));
    }

    /// <summary>
    /// A step begins at its bound: 499 still gives 10 icons and 500 gives 20. Exactly 1 is a case
    /// of its own with a single icon, while 0.5 gets 10.
    /// </summary>
    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.5, 10)]
    [InlineData(499, 10)]
    [InlineData(500, 20)]
    [InlineData(1999.99, 20)]
    [InlineData(2000, 30)]
    public void More_of_it_lets_more_icons_fly(double value, int icons) => Assert.Equal(icons, CountFXManager.CountIcons(value));

    [Fact]
    public void Coins_of_kills_land_in_the_header_and_leave_no_garbage()
    {
        var flights = CountFXManager.getInstance();
        flights.DoCountFX(Vector2.Zero, CountType.Gold, 5, ingame: true);
        header.Hide();
        Assert.Equal(0, Flying());
        header.Show();
        void Fight(int kills)
        {
            for (int i = 0; i < kills; i++)
            {
                flights.DoCountFX(new(i % 5, 0), CountType.Gold, 2 + i % 9, ingame: true);
                // Five frames make only a tenth of a second per kill, so the coins of many kills
                // are in the air together.
                for (int frame = 0; frame < 5; frame++) stage.Advance(0.02f);
            }
        }
        // Whatever is made once and then used again is made in this first fight, so that the
        // measured one shows only what each further kill costs.
        Fight(60);
        Assert.InRange(Flying(), 20, 100);
        Assert.InRange(Garbage.Of(() => Fight(100)), 0, 1000);
        Wait(2);
        Assert.Equal(0, Flying());
    }

    [Theory]
    [InlineData("hero_material", "", true, 10, "without a counter it lands on the avatar")]
    [InlineData("key", "BossRaid", false, 10, "keys fly, but nobody waits for them")]
    [InlineData("key", "gold", false, 0, "other keys stay")]
    public void Rewards_fly_from_their_cards(string type, string code, bool isWaitedFor, int icons, string why)
    {
        header.Show();
        // The result says whether the caller has to wait for the landing, which is not the same as
        // whether icons fly: BossRaid keys send 10 and return false.
        bool waits = CountFXManager.getInstance().ShowFXCountRewards(header.btnSetting, new() { type = Enum.Parse<RewardType>(type), e_name_code = code, count = 3 });
        Assert.True((waits, Flying()) == (isWaitedFor, icons), why);
    }

    /// <summary>
    /// A video is worth 15 minutes. In the second row the 5 that were left ran out during the 600
    /// minutes away, so the new ones are added to 0, giving 15 and not 20.
    /// </summary>
    [Theory]
    [InlineData(60, 0, 75)]
    [InlineData(5, 600, 15)]
    public async Task A_video_adds_its_whole_time_to_what_is_left(int left, int minutesAgo, int expected)
    {
        player.data!.list_features_unlock[nameof(GameFeature.X2Speed)] = 1;
        (player.data.remain_x2_speed, player.data.last_x2_speed_active) = (TimeSpan.FromMinutes(left), GameTime.Now.AddMinutes(-minutesAgo));
        QZAdUtils.SetRemoveAds(true);
        await header.GetX2SpeedAds();
        Assert.Equal((expected, true), (Math.Round(player.data.remain_x2_speed.TotalMinutes), header.isX2Speed));
    }

    [Fact]
    public void What_a_page_counts_itself_lands_in_the_header_again_when_that_is_closed()
    {
        header.Show();
        // The counter that rubies would fly to now: the shop's own while it is open, and the
        // header's once it has closed.
        static UiNode? Lands() => CountFXManager.getInstance().CounterFor(CountType.Ruby);
        PopupShopIngame.getInstance().Show();
        Assert.NotNull(Lands()?.Above<MoneyPanel>());
        PopupShopIngame.getInstance().Hide();
        Wait(0.3f);
        Assert.Same(header.btnRuby.Icon, Lands());
    }

    int Flying() => stage.Root.Children.OfType<FlyingIcons>().Sum(layer => layer.Count);
}
