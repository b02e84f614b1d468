/*
 * Checks how the home screen treats features that come in through entries: which button or tab
 * leads where, what the menu shows, and when an entry may unlock, announce itself or open
 * something unasked. Each test except the one on the real entries starts with Begin, which
 * registers the test's own entries, prepares a sample player and loads a new home scene. Callbacks
 * of those entries write into the list happened, which the test compares with the order it
 * expects. Wait moves the scene on, while session.Calendar moves the clock that the rests between
 * offers go by.
 */
using Velduran.Engine;
using static Velduran.GameFeature;

namespace Velduran.Tests;

/// <summary>What the home screen does for a feature that comes in by its entry.</summary>
public sealed class HomeFeatureTests : ScreenTest
{
    /// <summary>
    /// xUnit makes a new instance for each case, so the list starts empty. Its order matters, since
    /// the checks compare whole sequences.
    /// </summary>
    readonly List<string> happened = [];

    /// <summary>
    /// Looked up at each use, because loading another scene replaces the instance and a kept
    /// reference would still point to the former one.
    /// </summary>
    static SceneHome Home => SceneHome.instance!;

    /// <summary>
    /// False both while there is no such popup and while one exists but is hidden.
    /// </summary>
    static bool IsRevealing => PopupUnlockNewFeature.Existing is { IsShown: true };

    /// <summary>Whatever the game's own gates say, only these features are open.</summary>
    void Begin(GameFeature[] open, params HomeFeature[] entries)
    {
        // The call without entries comes before the player changes, and the test's own entries
        // follow only when he is ready, so they do not see him being set up. The scene is loaded
        // last and therefore starts with exactly these entries.
        HomeFeatures.Replace();
        SamplePlayer.At(1, 1, 2, open).data!.SetNewQuestQueue(3);
        HomeFeatures.Replace(entries);
        SceneConfig.LoadScene(new SceneHome());
        Wait(0.2f);
    }

    /// <summary>
    /// The name of a place is also the name of its button, so the same text, such as "btnMail",
    /// serves for Tap and for the record. A test that needs other behaviour replaces Open or adds
    /// callbacks with a "with" expression.
    /// </summary>
    HomeFeature At(HomePlace place) => new(place) { Open = () => happened.Add(place.Name) };

    bool Tap(string name) => Tap(stage.Root, name);

    /// <summary>
    /// Gives the picture of the sign, such as "ui/notice", or null if the sign is absent or
    /// inactive. Only direct children are searched.
    /// </summary>
    static string? SignOn(Node? button) => button!.Children.OfType<Image>().FirstOrDefault(child => child is { Name: "icon_notice", Active: true })?.Picture.Name;

    /// <summary>
    /// Distinct places in the same number as HomePlace.All mean that no place is left without an
    /// entry and none has two. A tab must then bring a Page, and any other place an Open.
    /// </summary>
    [Fact]
    public void Each_button_belongs_to_one_feature_and_leads_somewhere()
    {
        HomeFeature[] placed = [.. HomeFeatures.All.Where(entry => entry.Place != null)];
        Assert.Distinct(placed.Select(entry => entry.Place));
        Assert.Equal(HomePlace.All.Count, placed.Length);
        Assert.All(placed, entry => Assert.True(entry.Place!.Area == HomeArea.Tabs ? entry.Page != null : entry.Open != null, entry.Place.Name));
    }

    [Fact]
    public void The_menu_keeps_locked_tiles_and_shows_none_that_leads_nowhere()
    {
        // The other features of the menu are open but mostly have no entry here, so they must get
        // no tile. PiggyBank is open and has an entry, yet its IsThere takes the tile away.
        GameFeature[] others = [PiggyBank, .. HomePlace.In(HomeArea.Menu).Select(static place => place.Feature).Except([None, Arena, Mail])];
        Begin(others, At(HomePlace.Arena), At(HomePlace.Mail), At(HomePlace.GrowthFund), At(HomePlace.PiggyBank) with { IsThere = () => false },
            At(HomePlace.Talents) with { Lock = (() => true, () => happened.Add("explained")) });
        Assert.True(Tap("btnMenu"));
        Wait(0.6f);
        PopupMainMenu menu = PopupMainMenu.Existing!;
        Assert.Equal([HomePlace.Arena, HomePlace.Talents, HomePlace.Mail], HomePlace.All.Where(place => place.IsInMenu && menu.TileOf(place).IsAwake));

        // Three outcomes of a tap: Arena is not among the open features, so nothing is recorded
        // and the menu stays; Talents runs the explanation of its Lock instead of Open; Mail opens
        // and closes the menu.
        Assert.True(Tap("btnArena") && Tap("btnTalent") && menu.IsShown);
        // The button of a feature is its tile while the menu is shown, and the menu's own button
        // once it is closed, as the last line of this test checks.
        Assert.Same(menu.TileOf(HomePlace.Mail), Home.ButtonOf(Mail));
        Assert.True(Tap("btnMail") && !menu.IsShown);
        Assert.Equal(["explained", "btnMail"], happened);
        Assert.Equal("btnMenu", Home.ButtonOf(Mail)!.Name);
    }

    [Fact]
    public void The_longest_menu_scrolls_to_its_last_offer()
    {
        Begin([OfferAds, PiggyBank, GrowthFund, RemoveAds, SeasonEvent], [.. HomePlace.All.Where(place => place.IsInMenu).Select(At)]);
        PopupMainMenu.Open();
        Wait(1);
        Scroll list = PopupMainMenu.Existing!.Below<Scroll>()!;
        // Without anything to scroll, the tap below would succeed and prove nothing about
        // scrolling.
        Assert.True(list.Longest > 0);
        list.Offset = list.Longest;
        Assert.True(Tap("btnHiddenTreasure"));
        Assert.Equal(["btnHiddenTreasure"], happened);
    }

    /// <summary>
    /// The numbers are cast to NoticeType, and null means no notice. With 0 from the mail and 1
    /// from the offer the plain notice wins over the ad sign; in the last row the same offer shows
    /// "ui/notice" because ads are removed. Arena always reports a notice but is not open, so it
    /// must never count.
    /// </summary>
    [Theory]
    [InlineData(null, null, null)]
    [InlineData(null, 1, "ui/ad")]
    [InlineData(0, 1, "ui/notice")]
    [InlineData(null, 1, "ui/notice", true)]
    public void The_menus_button_learns_by_itself_what_waits_behind_open_tiles(int? mail, int? offer, string? sign, bool needsNoVideos = false)
    {
        // The notices start silent and change without any call to the scene, so the sign can only
        // appear if the button looks again by itself within the wait.
        bool isLater = false;
        Begin([OfferAds], At(HomePlace.Mail) with { Notice = () => isLater ? (NoticeType?)mail : null },
            At(HomePlace.AdHero) with { Notice = () => isLater ? (NoticeType?)offer : null }, At(HomePlace.Arena) with { Notice = () => NoticeType.Notice });
        Wait(1);
        Assert.Null(SignOn(Home.Find("btnMenu")));
        isLater = true;
        QZAdUtils.SetRemoveAds(needsNoVideos);
        Wait(3.2f);
        Assert.Equal(sign, SignOn(Home.Find("btnMenu")));
    }

    /// <summary>
    /// The expected text lists the steps in order. Monopoly has an entry without a place, so the
    /// way leads through the button of Events, hands the target on there and then runs Monopoly's
    /// own GoOn. Research lies behind a tab, which has a Page and no Open, so only the handing on
    /// is recorded.
    /// </summary>
    [Theory]
    [InlineData("Arena", "btnArena, on to Arena")]
    [InlineData("Monopoly", "btnSpecialEvent, on to Monopoly, game")]
    [InlineData("Research", "on to Research")]
    [InlineData("Alchemy", "")] // locked
    public void The_way_to_a_feature_opens_its_place_and_goes_on(string feature, string way)
    {
        void GoOn(GameFeature to) => happened.Add($"on to {to}");
        Begin([Arena, Monopoly, Graveyard, Research], At(HomePlace.Arena) with { GoOn = GoOn }, At(HomePlace.Events) with { GoOn = GoOn },
            new(HomePlace.CastleTab) { Page = () => new UiNode(), GoOn = GoOn }, new(Monopoly) { GoOn = _ => happened.Add("game") });
        // An open popup shows whether the way to a tab clears the view: only for Research must the
        // castle be chosen and the settings be hidden.
        PopupSettings.getInstance().Show();
        GameFeaturesUtils.GoToFeature(Enum.Parse<GameFeature>(feature));
        Assert.Equal(way, string.Join(", ", happened));
        Assert.Equal(feature == "Research", Home.m_CurHomeSubScreen == HomeSubScreen.Castle && !PopupSettings.Existing!.IsShown);
    }

    [Fact]
    public void Nothing_runs_while_it_is_locked_and_everything_once_at_the_unlock()
    {
        Begin([], new HomeFeature(WeeklyMission)
        {
            OnUnlock = () => happened.Add("unlock"), OnStart = () => happened.Add("start"),
            NewDay = () => { happened.Add("day"); return false; },
            OpensItself = (HomeTurn.Offer, () => { happened.Add("itself"); return false; }),
        });
        Wait(6);
        Assert.Empty(happened);
        // Unlocking DailyMission also reaches the entry of WeeklyMission. The second call must add
        // nothing, as the list below holds each step once.
        GameFeaturesUtils.Unlock(DailyMission);
        GameFeaturesUtils.Unlock(DailyMission);
        Assert.Equal(["unlock", "day", "start"], happened);

        happened.Clear();
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
        // After a reload "unlock" must not come again. Callbacks that return false may be asked
        // repeatedly, so Distinct reduces the list to the order of first calls.
        Assert.Equal(["day", "start", "itself"], happened.Distinct());
    }

    [Fact]
    public void A_feature_that_fails_takes_no_other_along()
    {
        ExpectError("btnMail failed");
        // Generic, so that one helper fits callbacks of different result types. Mail is registered
        // before Ranking; an exception that escaped from it would keep Ranking's callbacks from
        // running.
        static T Fail<T>() => throw new InvalidDataException();
        Begin([Mail, Ranking], At(HomePlace.Mail) with { Notice = Fail<NoticeType?>, OnStart = () => Fail<int>(), NewDay = Fail<bool> },
            At(HomePlace.Ranking) with { Notice = () => NoticeType.Notice, OnStart = () => happened.Add("start"), NewDay = () => { happened.Add("day"); return false; } });
        Assert.Equal(["day", "start"], happened.Distinct());
        Assert.Equal("ui/notice", SignOn(Home.Find("btnMenu")));
    }

    [Fact]
    public void What_opens_by_itself_takes_its_turn_and_waits_for_popups_and_dungeons()
    {
        // Opens a popup the first time and returns false afterwards, so each turn can be recorded
        // only once. The entries are registered in another order than the expected one, which
        // shows that HomeTurn decides and not the registration.
        HomeFeature Once(HomeTurn turn) => new(None)
        {
            OpensItself = (turn, () =>
            {
                if (happened.Contains($"{turn}")) return false;
                happened.Add($"{turn}");
                PopupUserInfo.getInstance().Show();
                return true;
            }
            ),
        };
        Begin([], Once(HomeTurn.Offer), Once(HomeTurn.Login7Day), Once(HomeTurn.AdHeroOffer), Once(HomeTurn.Patrol));
        Wait(3);
        Assert.Equal(["Patrol"], happened);

        BattleController battle = InGameBase.instance!.m_BattleController;
        InGameBase.instance.StartBattleDungeon(new GoldRushBattle(1));
        // The dungeon must be running before the popup is hidden; otherwise the next turn could
        // come in the gap between them.
        Answers.PlayUntil(() => battle.Mode is DungeonBattle);
        PopupUserInfo.getInstance().Hide();
        Wait(3);
        Assert.Equal(["Patrol"], happened);

        // Each round clears the popups so that the next turn may come. The limit of 200 lets a
        // missing turn end in a failed assertion instead of an endless loop.
        for (int second = 0; second < 200 && happened.Count < 3; second++)
        {
            PopupManager.getInstance().HideAll();
            ((IBattleListener)Home).BattleWon(); // no offer comes after a defeat
            Wait(1);
        }
        Assert.Equal(["Patrol", "Login7Day", "AdHeroOffer"], happened);
    }

    [Theory]
    [InlineData(true, "a hand that trains")]
    [InlineData(false, "another window")]
    public void What_opens_by_itself_waits_for_the_player(bool isTraining, string why)
    {
        Begin([], new HomeFeature(None)
        {
            OpensItself = (HomeTurn.Patrol, () =>
            {
                happened.Add("patrol");
                PopupUserInfo.getInstance().Show();
                return true;
            }
            ),
        });
        // One case keeps the focus and moves the finger down and up every 0.1 s, the other takes
        // the focus away; both last 60 steps, about 6 s. The last step, 59, is odd and leaves the
        // finger lifted, so the idle time can begin afterwards.
        ApplicationManager.getInstance().OnApplicationFocus(isTraining);
        for (int tap = 0; tap < 60; tap++)
        {
            if (isTraining) Finger.See(new(5, 5), isDown: tap % 2 == 0);
            Wait(0.1f);
        }
        Assert.True(happened.Count == 0, why);
        ApplicationManager.getInstance().OnApplicationFocus(true);
        Wait(2);
        Assert.Equal(["patrol"], happened);
    }

    [Fact]
    public void However_eager_offers_are_they_take_turns_and_rest_in_between()
    {
        HomeFeature Eager(HomeTurn turn) => new(None) { OpensItself = (turn, () => Open(turn)) };
        bool Open(HomeTurn turn)
        {
            happened.Add($"{turn}");
            PopupUserInfo.getInstance().Show();
            return true;
        }
        // Tries once a minute and closes whatever opened, so only the rests between offers limit
        // the count. The first hour allows 4 to 6, each of the four following hours 1 or 2.
        int OffersInAnHour()
        {
            int before = happened.Count;
            for (int minute = 0; minute < 60; minute++)
            {
                HomeTrigger.TriggerHomeScene();
                PopupManager.getInstance().HideAll();
                session.Calendar.Skip(TimeSpan.FromMinutes(1));
            }
            return happened.Count - before;
        }
        Begin([], Eager(HomeTurn.Favour), Eager(HomeTurn.Offer), Eager(HomeTurn.AdHeroOffer));
        Assert.InRange(OffersInAnHour(), 4, 6);
        Assert.Equal(["AdHeroOffer", "Offer", "Favour", "AdHeroOffer"], happened.Take(4));
        for (int hour = 2; hour < 6; hour++) Assert.InRange(OffersInAnHour(), 1, 2);

        // The popup stays open for an hour of the calendar and is then closed. The refusal that
        // follows shows that the rest counts from the closing, not from the opening.
        session.Calendar.Skip(TimeSpan.FromHours(1));
        Assert.True(HomeTrigger.TriggerHomeScene());
        session.Calendar.Skip(TimeSpan.FromHours(1));
        PopupManager.getInstance().HideAll();
        Assert.False(HomeTrigger.TriggerHomeScene(), "one that stood open for long is not followed by the next");
    }

    [Fact]
    public void After_a_defeat_offers_wait_for_a_victory()
    {
        // This entry is always willing, so only the defeat can make the trigger return false.
        Begin([], new HomeFeature(None) { OpensItself = (HomeTurn.Offer, () => true) });
        IBattleListener home = Home;
        home.BattleLost("dead");
        Assert.False(HomeTrigger.TriggerHomeScene());
        home.BattleWon();
        Assert.True(HomeTrigger.TriggerHomeScene());
    }

    [Fact]
    public void Whoever_closes_what_the_menu_or_the_arcade_led_to_is_there_again_unless_he_went_elsewhere()
    {
        Begin([Shop, Monopoly], At(HomePlace.Mail) with { Open = () => PopupUserInfo.getInstance().Show() },
            At(HomePlace.ShopTab) with { Page = () => new Label("page", Theme.Title) });
        Assert.True(Tap("btnMenu"));
        Wait(0.6f);
        Assert.True(Tap("btnMail"));
        Wait(0.6f);
        Assert.False(PopupMainMenu.Existing!.IsShown);
        stage.Interface.GoBack();
        Wait(0.6f);
        Assert.True(PopupMainMenu.Existing.IsShown);

        Action[] waysToClose = [() => Click((UiNode)PopupUserInfo.Existing!.Find("btnClose")!), () => Finger.See(Finger.Place, isDown: false, backPressed: true)];
        foreach (Action close in waysToClose)
        {
            Assert.True(Tap("btnMail"));
            Wait(1);
            close();
            Wait(0.4f);
            // Clicked only 0.4 s after the closing, while other steps wait 0.6 s: the menu must
            // already take clicks when it has just come back.
            Click(PopupMainMenu.Existing.TileOf(HomePlace.Mail)); // he knows the menu, and is quick
            Assert.True(PopupUserInfo.Existing!.IsShown);
            Wait(0.3f);
            stage.Interface.GoBack();
            Wait(0.6f);
        }

        // Going to the shop from the popup breaks the way back to the menu, so closing must end on
        // the plain home screen.
        Assert.True(Tap("btnMail") && GameFeaturesUtils.GoToFeature(Shop));
        Wait(0.6f);
        stage.Interface.GoBack();
        Wait(0.6f);
        Assert.Equal((HomeSubScreen.None, false), (Home.m_CurHomeSubScreen, PopupMainMenu.Existing.IsShown));

        PopupMonopoly.Entry.Enter();
        Wait(1);
        stage.Interface.GoBack();
        Wait(0.6f);
        Assert.True(PopupSpecialEvent.Existing!.IsShown);

        // Presses and lifts the finger at the middle of the node, converted to its place on the
        // stage, with a short wait after each so that both states are seen.
        void Click(UiNode node)
        {
            foreach (bool isDown in (bool[])[true, false])
            {
                Finger.See(node.Place.Apply(node.Size / 2), isDown);
                Wait(0.02f);
            }
        }
    }

    /// <summary>
    /// The seven taps in order: three turns 6.5 s apart, one tap on the third offer, and one
    /// release after 7 s of holding, which still opens that same offer. Then PiggyBank insists and
    /// is still there after 15 s; once tapped, it gives way again after 6.5 s although isFull stays
    /// true.
    /// </summary>
    [Fact]
    public void Offers_take_turns_but_not_under_a_finger_nor_while_one_insists()
    {
        bool isFull = false;
        Begin([OfferAds, PiggyBank, GrowthFund], At(HomePlace.AdHero), At(HomePlace.PiggyBank) with { Insists = () => isFull }, At(HomePlace.GrowthFund), At(HomePlace.RemoveAds));
        void TapAfter(float seconds)
        {
            Wait(seconds);
            Assert.True(Tap("btnOffers"));
        }
        TapAfter(0);
        TapAfter(6.5f);
        TapAfter(6.5f);

        var button = (UiNode)Home.Find("btnOffers")!;
        Assert.True(Tap("btnOffers"));
        Finger.See(Finger.Place, isDown: true);
        Wait(7);
        Assert.True(((TouchArea)button).IsPressed);
        Finger.See(Finger.Place, isDown: false);

        isFull = true;
        TapAfter(15);
        TapAfter(6.5f);
        Assert.Equal(["btnAdHero", "btnPiggyBank", "btnAdHero", "btnAdHero", "btnAdHero", "btnPiggyBank", "btnAdHero"], happened);
    }

    [Theory]
    [InlineData("Ranking", true, true)]
    [InlineData("Ranking", false, false)] // its button is away
    [InlineData("Patrol", true, false)] // its tutorial speaks for it
    [InlineData("Skill3", true, false)]
    [InlineData("RemoveAds", true, false)] // an offer is no gift
    public void A_new_button_without_a_tutorial_is_revealed_when_the_player_has_time(string name, bool isThere, bool isRevealed)
    {
        var feature = Enum.Parse<GameFeature>(name);
        Begin([SummonSkill], isThere ? [At(HomePlace.Ranking), At(HomePlace.Patrol), At(HomePlace.Mail), At(HomePlace.RemoveAds)] : []);
        // The open popup stands for a player who is busy: the feature is earned now, but the
        // reveal may only come after the popup is hidden. Skill3 is announced at once by a toast
        // instead.
        PopupSettings.getInstance().Show();
        Earn(feature);
        Assert.Equal(feature == Skill3, SingletonObject<Toast>.Existing is { Active: true });
        Wait(1);
        Assert.False(IsRevealing);

        PopupSettings.getInstance().Hide();
        Wait(1);
        Assert.Equal((true, isRevealed), (GameFeaturesUtils.IsUnlockedFeature(feature), IsRevealing));
        Assert.False(isRevealed && Home.CanShowTut());
    }

    [Fact]
    public void Nothing_is_announced_to_whoever_has_been_there()
    {
        Begin([], At(HomePlace.Ranking));
        PopupSettings.getInstance().Show();
        Earn(Ranking);
        // The visit happens before the settings are hidden, so the waiting reveal is dropped
        // before it could be shown.
        HomeFeatures.At(HomePlace.Ranking).Click();
        PopupSettings.getInstance().Hide();
        Wait(3);
        Assert.False(IsRevealing);
    }

    [Fact]
    public void A_reveal_waits_until_the_buttons_are_back_from_a_boss()
    {
        Begin([], At(HomePlace.Ranking));
        // The buttons are away during the fight with the boss, so the feature earned there has to
        // wait until SetupBattle brings them back.
        InGameBase.instance!.m_BattleController.DoAttackBoss();
        Wait(3);
        Earn(Ranking);
        Wait(1);
        Assert.False(IsRevealing);

        InGameBase.instance.SetupBattle();
        Wait(3);
        Assert.True(IsRevealing);
    }

    /// <summary>
    /// Replaces the gate of the feature by one that the sample player of Begin already meets, then
    /// lets the home screen look for news. The old row is removed first so that one gate remains,
    /// and the new id is one above the highest left.
    /// </summary>
    static void Earn(GameFeature feature)
    {
        string gate = $"{feature}_unlock_by_chapter";
        List<DBGameConfig> rows = [.. DBHelper.GetList<DBGameConfig>().Where(row => row.name != gate)];
        DBHelper.SaveConfigs<DBGameConfig>([.. rows, new() { id = rows.Max(row => row.id) + 1, name = gate, value = "1|1|1" }]);
        Home.CheckNewFeaturesUnlock();
    }
}
