/*
 * Puts single widgets on a bare canvas, works them with taps, finger moves or direct calls, and
 * checks what they show and what they report. Callbacks write into told, so one look at the list
 * proves number and order at once. The constructor puts the canvas on the stage, and a widget that
 * needs time or a finger is added to it first. The gear tests at the end fill their widgets
 * without a canvas and read the children.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public class WidgetTests : ScreenTest
{
    readonly Canvas canvas = new("test");
    readonly List<string> told = [];

    public WidgetTests() => stage.Scene.Add(canvas);

    [Theory]
    [InlineData(true, 10, 0, 10)]
    [InlineData(false, 10, 0.5f, 5)]
    [InlineData(true, 0, 0, 0)]
    public void A_countdown_ends_once_and_cannot_be_begun_again_meanwhile(bool fills, float total, float firstPart, float seconds)
    {
        var bar = new FillBar(Style.Blue);
        var countdown = new CountDownProgress { m_ProgressBar = bar, INCREASE = fills, OnCountDownFinish = () => told.Add("ready") };
        bar.Add(countdown);
        canvas.Add(bar);
        countdown.StartCountDown(total, percentStart: 0.5f);
        // Must be ignored while the first one runs; taken up, it would put the end off far beyond
        // the waits below.
        countdown.StartCountDown(99);
        // The start at one half counts when the bar empties, where 10 s become 5, but not when it
        // fills.
        Assert.Equal((firstPart, false), (bar.Part, countdown.CAN_USE));
        Wait(seconds - 0.1f);
        Assert.Empty(told);
        Wait(0.3f);
        Assert.Equal(["ready"], told);
        Assert.Equal((fills ? 1 : 0, true), (bar.Part, countdown.CAN_USE));
    }

    [Fact]
    public void A_long_text_stays_on_its_button()
    {
        var button = new Button("long", Style.Blue, "A text that is far too long", "ui/ad");
        canvas.Add(button);
        Assert.InRange(button.Below<Label>()!.PointIn(button, At.Right).X, 0, button.Width);
    }

    [Theory]
    [InlineData(false, 0, false, 1)]
    [InlineData(false, 1, true, 0)]
    [InlineData(true, 0, true, 1)]
    public void A_switch_remembers_how_it_stands(bool isReverse, int stored, bool startsOn, int storedAfterTap)
    {
        GamePlayerPrefs.SetInt("key", stored);
        var toggle = new ToggleSetting("key", defaultValue: 1, isReverse);
        canvas.Add(toggle);
        // The stored value wins over the default of 1: a stored 0 reads as off, or as on when
        // reversed. Either way a tap turns the stored number over.
        Assert.Equal(startsOn, toggle.IsOn);
        Finger.Tap(toggle);
        Assert.Equal((!startsOn, storedAfterTap), (toggle.IsOn, GamePlayerPrefs.GetInt("key")));
    }

    [Theory]
    [InlineData("campaign", null, 1, "campaign")]
    [InlineData("endless", "12", 11, "Default/lock_endless")]
    [InlineData("endless", "12", 12, "endless")]
    [InlineData("endless", null, 99, "Default/lock_endless")]
    [InlineData("moon", "soon", 99, "Default/coming_soon")]
    public void A_section_of_the_map_opens_at_its_level(string name, string? configured, int level, string answer)
    {
        OfflineMgr.InitData("").level = level;
        if (configured != null) DBHelper.SaveConfigs<DBGameConfig>([new() { name = name + "_unlock_level", value = configured }]);
        if (name == "moon") ExpectError("Default/moon");
        // A refusal is given by the name of its text, which becomes the English wording with the
        // level filled in: 12 for endless, or 8 where none is configured.
        if (answer != name) answer = string.Format(Written.Of(answer), configured ?? "8");
        var section = new ItemMapSection(name, "ui/gear") { OnClickSection = told.Add };
        canvas.Add(section);
        Finger.Tap(section);
        Assert.Equal(answer, told.SingleOrDefault() ?? SingletonObject<Toast>.Existing!.Below<Label>()!.Text);
    }

    [Fact]
    public void Thrown_pages_come_to_rest_at_one_and_say_which()
    {
        var pages = new DynamicScrollView { Size = new(400, 200), m_OnStartScroll = () => told.Add("moves"), m_OnEndScroll = page => told.Add($"at {page}") };
        for (int i = 0; i < 5; i++) pages.Add(new UiNode { Size = new(400, 200) });
        canvas.Add(pages);
        Wait(0.02f);
        for (int step = 0; step < 40; step++)
        {
            // Goes left from 380 by 25 a step, reaches 30 at step 14 and stays there, so the pages
            // are let go by a finger at rest.
            Finger.See(new(Math.Max(30, 380 - step * 25), 100), isDown: true);
            Wait(0.02f);
        }
        Assert.Equal(["moves"], told);
        Finger.See(new(30, 100), isDown: false);
        Wait(2);
        // 350 units of dragging settle at one whole page of 400, and pages are counted from 1.
        Assert.Equal((400, "at 2"), (pages.Offset, told[^1]));
    }

    [Fact]
    public void Tab_buttons_show_their_views_and_a_locked_one_refuses()
    {
        UiNode[] views = [new(), new(), new()];
        var tabs = new TabHolder("tab", "a", "b", "c") { listTabs = views, clickOnStart = true, OnTabSelected = id => told.Add($"{id}") };
        canvas.Add(tabs);
        tabs.listButtonTabs[2].ShowLock(true);
        Wait(0.02f);
        Assert.True(Tap(tabs, "tab_1") && Tap(tabs, "tab_2"));
        tabs.DisableTab(1);
        // The 0 comes from clickOnStart. The tap on tab_2 does land, but as the tab is locked it
        // neither tells nor changes the view; disabling tab 1 leaves its view open.
        Assert.Equal(["0", "1"], told);
        Assert.Equal([false, true, false], views.Select(view => view.Active));
    }

    [Fact]
    public void A_strip_of_tabs_can_be_built_anew()
    {
        var tabs = new TabController("a", "b", "c") { onClickTab = id => told.Add($"{id}") };
        canvas.Add(tabs);
        tabs.ShowTab(2);
        tabs.m_ListTitle = [];
        tabs.InitTab(0);
        Assert.False(tabs.Active);
        tabs.m_ListTitle = ["x", "y"];
        tabs.InitTab(0);
        Wait(0.4f);
        Assert.True(Tap(tabs, "TabNameItem_y"));
        // InitTab ran twice but 0 is told once, as the empty strip has nothing to choose.
        Assert.Equal(["2", "0", "1"], told);
    }

    [Fact]
    public void Stars_shine_up_to_the_tapped_one()
    {
        var stars = new Star(size: 60) { userCanChange = true };
        canvas.Add(stars);
        stars.ChangeStar(7);
        Assert.Equal(5, stars.GetNumActive());
        Tap(stars, "Star_3");
        Assert.Equal(3, stars.GetNumActive());
        stars.SetStar(9, max: 2);
        // A maximum of 2 caps the nine and also hides the other stars, so the shining and the
        // visible ones are both counted.
        Assert.Equal((2, 2), (stars.GetNumActive(), stars.Children.Count(star => star.Active)));
    }

    [Fact]
    public void A_typewriter_breathes_after_a_comma_and_drops_what_it_was_writing()
    {
        var label = new Label("", Theme.Body);
        var writer = new UITextTypeWriter { OnFinishTextCallback = () => told.Add(label.Text) };
        label.Add(writer);
        canvas.Add(label);
        writer.ChangeText("never");
        writer.ChangeText("a,b");
        Wait(0.6f);
        // After 0.6 s the pause behind the comma still holds back the b; at 1.1 s it is there, and
        // the callback follows by 1.5 s, once, for the second text alone.
        Assert.Equal("a,", label.Text);
        Wait(0.5f);
        Assert.Equal(("a,b", 0), (label.Text, told.Count));
        Wait(0.4f);
        Assert.Equal(["a,b"], told);
    }

    [Theory]
    [InlineData("crit_chance", "gear", "12%")]
    [InlineData("HP", "gear", "0.12")]
    [InlineData("range", "weapon", "0.12")]
    public void Gear_gives_shares_but_for_attack_and_health(string stat, string type, string shown)
    {
        var row = new ItemSupport();
        row.SetValue(stat, 0.1234f, type);
        Assert.Equal(shown, ((Label)row.Below<Row>()!.Children[^1]).Text);
    }

    [Theory]
    [InlineData(1, 0, 1e9, null)]
    [InlineData(1, 9999, 0, "ui/arrow_up_red")]
    [InlineData(1, 9999, 1e9, "ui/arrow_up")]
    [InlineData(10, 9999, 1e9, null)]
    public void An_arrow_says_what_a_piece_of_gear_lacks(int level, int material, double gold, string? arrow)
    {
        DBGameData player = OfflineMgr.InitData("");
        player.gold = gold;
        MyUtils.AddMaterial(player, "weapon", material);
        var slot = new BasicSlotItem();
        slot.SetEquipmentModel(new() { m_NameCode = "old_sword_1", m_Type = EquipmentType.weapon, m_Level = level }, EquipmentType.weapon);
        // Missing material hides the arrow, missing gold turns it red, and at level 10 there is
        // none even with plenty of both. SingleOrDefault also fails if two arrows show at once.
        Assert.Equal(arrow, slot.Children[0].Children.OfType<Image>().SingleOrDefault(image => image.Active && image.Picture.Name.Contains("arrow"))?.Picture.Name);
    }
}
