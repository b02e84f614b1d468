/*
 * Drives the monopoly mini event through its popup with simulated taps on a fixed date. The
 * constructor sets the calendar, the sample player and a home scene; a test then opens the board,
 * taps a button or calls Roll, and lets the game run with Wait. Results are read from two sides,
 * the player's record (Record, Today, Wallet) and the screen (HeroSlot, labels, pictures), so a
 * difference between them shows up. The accessors look their object up on each use and hold no
 * copy.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class MonopolyScreenTests : ScreenTest
{
    public MonopolyScreenTests()
    {
        // The date comes first, so that the player and the home scene are made under it.
        session.Calendar.Set(new DateTime(2040, 2, 20, 12, 0, 0));
        SamplePlayer.At(1, 3, 6);
        HomeFeatures.Replace(MiniEventsHome.Hub);
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.5f);
    }

    static PopupMonopoly Popup => PopupMonopoly.getInstance();

    static DBGameData Record => DBHelper.GetGameData()!;

    static MonopolyData Today => Record.data!.mini_event_monopoly_data;

    static MiniEventData Wallet => MiniEventUtils.StateOf(MiniEventType.Monopoly)!;

    static int HeroSlot => Popup.Below<MonopolySpinPanel>()!.CurrentSlot;

    static bool IsRevealing => PopupChestOpen2.Existing is { IsShown: true };

    void Open()
    {
        GameFeaturesUtils.GoToFeature(GameFeature.Monopoly);
        Wait(0.5f);
    }

    [Fact]
    public void The_way_leads_from_the_home_button_through_the_hub_to_the_board()
    {
        Assert.True(Finger.Tap(TutorialTarget.Find("btnSpecialEvent")!));
        Wait(1);
        PopupSpecialEvent hub = PopupSpecialEvent.getInstance();
        Assert.False(hub.Find(nameof(MiniEventType.GrowthJournal))!.Active);
        Assert.True(Tap(hub.Find(nameof(MiniEventType.Monopoly))!, "btnPlay"));
        // One tap has to swap the popups: the hub closes as the board opens.
        Assert.Equal((false, true), (hub.IsShown, Popup.IsShown));
    }

    [Theory]
    [InlineData(0f)]
    [InlineData(0.6f)]
    [InlineData(1.3f)]
    [InlineData(2.2f)]
    [InlineData(3.1f)]
    [InlineData(null)]
    public void A_roll_ends_alike_whenever_it_is_skipped(float? skippedAfter)
    {
        // Just the third dice rate is above zero, so the roll is certain: from slot 4 the hero
        // always lands on slot 6, which pays 50 rubies.
        DBHelper.SaveConfigs<DBGameConfig>([new() { id = 1, name = "monopoly_special_rate", value = "0" }, new() { id = 2, name = "mini_game_monopoly_dice_rate", value = "0|0|1" }]);
        Today.current_slot = 4;
        Open();
        double before = Record.ruby;
        Assert.True(Tap(Popup, "btnPlay"));
        Assert.True(Tap(Popup, "btnClose"));
        // The tap on the close button reaches it, yet the board stays open and the hero still
        // stands on 4, because a running roll may not be left.
        Assert.Equal((true, 4), (Popup.IsShown, HeroSlot));

        // Null stands for nobody skipping: five seconds then let the hops run out by themselves.
        Wait(skippedAfter ?? 5);
        if (skippedAfter != null) Assert.True(Tap(Popup, "btnSkip"));
        Wait(1);
        Assert.Equal((6, "50"), (HeroSlot, RewardLook.CountOf(PopupChestOpen2.getInstance().Below<RewardCard>()!.Reward)));
        // At most three steps back close the reveal. The bound ends the loop even if it stays
        // open, and the assertion below then reports it.
        for (int taps = 0; taps < 3 && IsRevealing; taps++, Wait(0.5f)) stage.Interface.GoBack();

        Wait(4);
        Assert.Equal((false, 6, before + 50, 1), (IsRevealing, HeroSlot, Record.ruby, Wallet.mini_event_token));
        Assert.True(Tap(Popup, "btnClose"));
        Assert.False(Popup.IsShown);
    }

    [Fact]
    public void While_the_hero_hops_the_header_keeps_the_prize_secret_and_opens_nothing()
    {
        Open();
        static string RubiesShown() => UIHeader.getInstance().btnRuby.Below<Label>()!.Text;
        string before = RubiesShown();
        Popup.Roll(MiniGameFare.Token, chosenFace: 6);
        Wait(1);
        // The header still reads the old sum in mid-roll, and its ruby button takes no tap.
        Assert.Equal((before, false), (RubiesShown(), Tap(UIHeader.getInstance(), "btnRuby")));
        Wait(4);
        PopupManager.getInstance().HideAll();
        Wait(2);
        Assert.Equal((true, true), (RubiesShown() != before, UIHeader.getInstance().IsTouchable));
    }

    [Fact]
    public void A_new_day_is_begun_before_the_board_is_drawn()
    {
        Today.current_slot = 9;
        // Slot 9 belongs to the day before, so opening has to begin the new day before it places
        // the hero, who must stand on 0.
        session.Calendar.Skip(TimeSpan.FromDays(1));
        PopupMonopoly.Open();
        Assert.Equal(0, HeroSlot);
    }

    [Fact]
    public void The_board_names_the_gold_that_is_paid_now()
    {
        // All slots are joined into one text, so a change in any of them makes the two readings
        // differ.
        static string Words() => string.Join(' ', Popup.Below<MonopolySpinPanel>()!.Children.OfType<MonopolySlot>().Select(static slot => slot.Words.Text));
        Open();
        string before = Words();
        Popup.Hide();
        Record.data!.current_story_mode_chapter.MoveTo(1, 9, 1);
        Open();
        Assert.NotEqual(before, Words());
    }

    [Fact]
    public void Only_without_a_token_a_video_buys_a_roll_and_only_when_it_is_watched()
    {
        Open();
        Assert.False(Popup.Find("btnPlayByAd")!.Active);
        Wallet.mini_event_token = 0;
        // Exactly one video is left for today. These fields are written past the popup, so
        // UpdateUI has to be called for the button to appear.
        Wallet.mini_event_ad_play = GameConfigManager.CF_MINI_EVENT_DAILY_PLAY_ADS - 1;
        Popup.Below<TicketBooth>()!.UpdateUI();

        Assert.True(Tap(Popup, "btnPlayByAd"));
        Wait(1);
        // Leaving the video after a second buys nothing: no dice are thrown and the one video is
        // still left.
        PopupAdBreak.getInstance().Hide();
        Wait(1);
        Assert.Equal((0, 1), (Today.total_dice_point, MiniEventUtils.VideosLeft(MiniEventType.Monopoly)));

        Assert.True(Tap(Popup, "btnPlayByAd"));
        Answers.PlayUntil(() => Today.total_dice_point > 0);
        Assert.True(Tap(Popup, "btnSkip"));
        // The roll was paid by the video, so the tokens stay at 0, and with the last video used up
        // the button goes.
        Assert.Equal((0, false), (Wallet.mini_event_token, Popup.Find("btnPlayByAd")!.Active));
    }

    [Fact]
    public void A_game_that_takes_a_ticket_for_its_video_shows_the_ticket()
    {
        Open();
        Wallet.mini_event_token = 0;
        DBHelper.IncreaseSkipAdsToken(Record, 1, "test");
        Assert.Equal("icons/currency/skip_ads_token", Price());

        Assert.True(Tap(Popup, "btnPlayByAd"));
        Assert.True(Tap(Popup, "btnSkip"));
        Assert.Equal((0, "ui/ad"), (QZAdUtils.GetSkipAdsToken(), Price()));

        // Reads the price from the first picture in the button's row: the ticket while one is
        // owned, the video sign after it is spent.
        static string Price() => Popup.Find("btnPlayByAd")!.Below<Row>()!.Children.OfType<Image>().First().Picture.Name;
    }
}
