/*
 * Drives the test panel over a running home screen and checks what its switches, fields and
 * buttons change in the record, the settings and the fight. The constructor makes the sample
 * player first and then opens home, so each test starts in that player's battle. Open expands the
 * panel at a page, and The and Enter work its controls by node name. The switches in Constants are
 * static and would outlive a test, so Dispose turns them off again.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.PopupTestPanel;

namespace Velduran.Tests;

[Collection(nameof(ChangesTheProgram))]
public sealed class TestPanelTests : ScreenTest
{
    readonly DBGameData record;

    public TestPanelTests()
    {
        record = SamplePlayer.At(1, 3, 5);
        Screens.Open(stage, "home");
        Wait(0.2f);
    }

    static BattleController Battle => InGameBase.instance!.m_BattleController;

    static bool IsExpanded => PopupTestPanel.Existing is { IsShown: true };

    public override void Dispose()
    {
        Constants.TEST_MODE = Constants.SHOW_LOG = Constants.ENABLE_ALL_FEATURES = Constants.HIDE_BATTLE_UI = Constants.ENABLE_CHANGE_THEME = false;
        base.Dispose();
    }

    void Open(LayoutTest page)
    {
        UITestGame.getInstance().Expand();
        PopupTestPanel.getInstance().ShowLayoutTest(page);
        Wait(0.3f);
    }

    static T The<T>(string name) where T : Node => (T)PopupTestPanel.getInstance().Find(name)!;

    /// <summary>
    /// Relies on the panel naming a value's two nodes alike, for example the field edit_ATK and the
    /// button set_ATK.
    /// </summary>
    static void Enter(string name, string typed)
    {
        The<TextField>("edit_" + name).Text = typed;
        The<Button>("set_" + name).Click();
    }

    /// <summary>
    /// The first pause comes before the first tap, so four taps have three gaps. Gaps of 1.9 s
    /// still open the panel although the taps span 5.7 s, while a single gap of 2.2 s breaks the
    /// row. Eight quick taps open it with the fourth and close it with the eighth.
    /// </summary>
    [Theory]
    [InlineData(0, new[] { 0.1f, 0.1f, 0.1f, 0.1f }, false)]
    [InlineData(1, new[] { 0.1f, 1.9f, 1.9f, 1.9f }, true)]
    [InlineData(1, new[] { 0.1f, 0.1f, 0.1f, 2.2f }, false)]
    [InlineData(1, new[] { 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f }, false)]
    public void Four_quick_taps_of_a_tester_on_the_version_bring_the_panel_or_take_it_away(int isTester, float[] pauses, bool opens)
    {
        record.data!.is_tester = isTester;
        PopupSettings.getInstance().Show();
        foreach (float pause in pauses)
        {
            Wait(pause);
            PopupSettings.getInstance().Find("btnVersion")!.Get<CheckIsTesterController>()!.OnClickAva();
        }
        Assert.Equal((opens, opens), (IsExpanded, UITestGame.getInstance().Active));
    }

    /// <summary>
    /// With null the built-in phrase is in force and must match in case and without a trailing
    /// space. Once the setting holds another phrase, the built-in one no longer works.
    /// </summary>
    [Theory]
    [InlineData(null, "Harlow Sails Onward", true)]
    [InlineData(null, "harlow sails onward", false)]
    [InlineData(null, "Harlow Sails Onward ", false)]
    [InlineData("Open up", "Harlow Sails Onward", false)]
    [InlineData("Open up", "Open up", true)]
    public void Only_the_phrase_of_the_settings_makes_a_tester(string? setting, string typed, bool works)
    {
        if (setting != null) GamePlayerPrefs.SetString(OfflineLogic.TesterPhraseSetting, setting);
        PopupGiftCode.getInstance().Show();
        foreach (char key in typed + "\r") stage.Interface.Type(key);
        Answers.PlayUntilAsked();
        Assert.Equal(works, GameUtils.IsTester());
    }

    [Fact]
    public void Only_the_expanded_panel_holds_the_home_screen_back()
    {
        Open(LayoutTest.Main);
        Assert.False(SceneHome.instance!.CanShowTut());
        UITestGame.Collapse();
        Wait(0.3f);
        Assert.True(SceneHome.instance.CanShowTut());
        Assert.True(Tap(stage.Root, "btnTestPanel"));
        Assert.True(IsExpanded);
    }

    [Fact]
    public void The_list_of_rooms_is_where_it_was_left()
    {
        Open(LayoutTest.Rooms);
        Scroll list = PopupTestPanel.getInstance().Below<UITestRooms>()!.Above<Scroll>()!;
        list.Offset = 700;
        UITestGame.Collapse();
        Wait(0.3f);
        Open(LayoutTest.Rooms);
        Assert.Equal(700, list.Offset);
    }

    /// <summary>
    /// 5000000000 is above int.MaxValue (2147483647), so gold takes it and ruby refuses it, as ruby
    /// also refuses a negative number or a word; ATK refuses 0. Where taken is null, the value must
    /// still read as it did before, and the check asks TestValue rather than the text field.
    /// </summary>
    [Theory]
    [InlineData("gold", "5000000000", "5000000000")]
    [InlineData("ruby", "5000000000", null)]
    [InlineData("ruby", "-5", null)]
    [InlineData("ruby", "many", null)]
    [InlineData("ATK", "0", null)]
    [InlineData("key_TyrantDragon", "9", "9")]
    [InlineData("Archer", "40", "40")]
    [InlineData("shards_Witch", "80", "80")]
    [InlineData("season_event_token", "77", "77")]
    public void A_number_is_taken_only_if_the_record_can_hold_it(string name, string typed, string? taken)
    {
        Open(LayoutTest.TestGameData);
        string before = The<TextField>("edit_" + name).Text;
        Enter(name, typed);
        Assert.Equal(taken ?? before, TestValue.All.SelectMany(group => group.Values).Single(value => value.Name == name).Text);
    }

    [Fact]
    public void An_edited_stat_and_hero_work_in_the_running_fight()
    {
        double damage = Battle.hero.m_HeroDataCurrent.m_Dmg;
        Open(LayoutTest.TestGameData);
        Enter("ATK", "5000");
        // The fight may take 0.1 s to pick up the new stat, whereas the hero's level below is
        // compared without a wait and must be set by the click itself.
        Wait(0.1f);
        Assert.True(Battle.hero.m_HeroDataCurrent.m_Dmg > 10 * damage);

        Open(LayoutTest.Battle);
        Enter("hero_level", "17");
        Assert.Equal(17, Battle.hero.m_HeroDataCurrent.m_Level);
    }

    [Fact]
    public void Any_chapter_starts_at_once_and_in_the_chosen_land()
    {
        Open(LayoutTest.Battle);
        MapAssetPack.Current.Chosen = MapAssetPack.Current.Units.Length - 1;
        The<Toggle>("Keep it for the next battles").Click();
        (The<DropField>("world").Chosen, The<DropField>("level").Chosen, The<DropField>("chapter").Chosen) = (1, 6, 3);
        // The fields hold positions counted from 0, so world 1, level 6 and chapter 3 start
        // chapter 2_7_4. The last unit chosen above must give the last of the Maps as the land.
        The<Button>("btnStart").Click();
        Assert.Equal(("chapter 2_7_4", ArtStore.Shared.Maps[^1]), ($"{Battle.Mode}", Battle.land));
    }

    [Theory]
    [InlineData(9000)]
    [InlineData(1)]
    public void A_test_map_is_played_again_however_it_ends(int training)
    {
        Open(LayoutTest.TestGameData);
        foreach (string stat in (string[])["ATK", "HP", "HPRecovery"]) Enter(stat, $"{training}");
        InGameBase.instance!.IS_TEST_MAP = true;
        UITestGame.Collapse();
        for (int second = 0; second < 200 && !Battle.END_GAME; second++) Wait(1);
        Assert.True(Battle.END_GAME);
        // Plays at most 3.2 s in tenths and stops as soon as a battle is running again.
        for (int tenth = 0; tenth < 32 && Battle.END_GAME; tenth++) Wait(0.1f); // a strong hero may soon have won it once more
        // Whichever way the fight went, the same chapter runs again, the record stays at chapter 5
        // and no defeat popup has been made.
        Assert.Equal(("chapter 1_3_5", false, 5), ($"{Battle.Mode}", Battle.END_GAME, record.data!.current_story_mode_chapter.chapter));
        Assert.Null(PopupDefeated.Existing);
    }

    [Fact]
    public void A_chapter_can_be_started_from_a_dungeon()
    {
        InGameBase.instance!.StartBattleDungeon(new BossRaidBattle(1));
        Wait(2);
        Open(LayoutTest.Battle);
        The<Button>("btnStart").Click();
        Wait(1);
        // After the raid the home screen must be free again and its training button must be within
        // reach of a real tap.
        Assert.True(SceneHome.instance!.CanShowTut());
        Assert.True(Tap(stage.Root, "btnLevelUpATK"));
    }

    [Fact]
    public void All_features_are_also_those_without_a_gate_and_no_tutorial_follows()
    {
        Open(LayoutTest.Main);
        The<Toggle>("Enable all features").Click();
        UITestGame.Collapse();
        Wait(2);
        // The comparison is exact: None alone may stay locked, so a new feature that the switch
        // misses fails here.
        Assert.Equal([GameFeature.None], Enum.GetValues<GameFeature>().Where(feature => !GameFeaturesUtils.IsUnlockedFeature(feature)));
        Assert.False(PopupTutorialMask.m_IsShowing);
    }

    [Fact]
    public void The_hidden_interface_stays_hidden_in_the_next_battle()
    {
        Open(LayoutTest.Main);
        The<Toggle>("Hide the battle's interface").Click();
        // Setting up the next battle must not bring the header or the home buttons back.
        InGameBase.instance!.SetupBattle();
        Assert.Equal((false, false), (UIHeader.getInstance().isShow, stage.Scene.Below<HomeButtons>()!.AreIn));
    }

    [Fact]
    public void The_console_needs_both_switches_and_shows_the_last_line()
    {
        Open(LayoutTest.Main);
        The<Toggle>("Log console (in test mode)").Click();
        // With its own switch alone the console must not even be created; the test mode switch
        // below completes the pair.
        Assert.Null(SingletonObject<LogConsole>.Existing);
        The<Toggle>("Test mode: cheats in the screens").Click();
        Log.Info("a line");
        Wait(0.02f);
        Assert.Contains(SingletonObject<LogConsole>.Existing!.Below<Column>()!.Children, row => row is Label { Text: "a line" });
    }

    /// <summary>
    /// The room is 1000 wide around the origin and the button 100, so its centre rests at 450 at
    /// most. From (-300, 100) the left edge is 150 away and the nearest other 350, hence x becomes
    /// -450. (480, -470) is outside on both axes and both are clamped. In the exact middle all
    /// edges are equally near, and negative y wins.
    /// </summary>
    [Theory]
    [InlineData(-300, 100, -450, 100)]
    [InlineData(480, -470, 450, -450)]
    [InlineData(20, 300, 20, 450)]
    [InlineData(0, 0, 0, -450)]
    public void The_floating_button_goes_to_the_nearest_edge(float x, float y, float restX, float restY) =>
        Assert.Equal(new(restX, restY), DragableUI.Snap(new(x, y), room: new(1000), size: new Vector2(100)));
}
