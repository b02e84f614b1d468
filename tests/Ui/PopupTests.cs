/*
 * Plays through popups, toasts, tooltips, waits and the scene curtain as a player would, with
 * taps, the back key and passing time. Popups are singletons by type: getInstance builds one on
 * demand, Show and Hide open and close it, and RemovePopup discards it. Closing takes time, so
 * IsShown turns false at once while Active may stay true until the motion is over. That is why the
 * tests let a certain time pass between steps, and the lengths of these waits are part of what
 * they check.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class PopupTests : ScreenTest
{
    static PopupManager Manager => PopupManager.getInstance();

    /// <summary>
    /// The key press is only reported here; the short wait gives the stage the frames in which to
    /// act on it.
    /// </summary>
    void Back()
    {
        Finger.See(Vector2.Zero, isDown: false, backPressed: true);
        Wait(0.04f);
    }

    /// <summary>
    /// There is one instance for each type, so a test with two popups at once needs two classes.
    /// </summary>
    sealed class Lower : SingletonPopup<Lower>
    {
        protected override UiNode Build() => new PopupFrame("Lower") { new Button("btnLower", Style.Green, "Lower") };
    }

    /// <summary>
    /// Opens something in answer to the back key, so that a popup can appear as the result of what
    /// the player did.
    /// </summary>
    sealed class Page : UiNode
    {
        public required Action OnBack { get; init; }

        protected override bool BackPressed()
        {
            OnBack();
            return true;
        }
    }

    sealed class Upper : SingletonPopup<Upper>
    {
        protected override UiNode Build() => new PopupFrame("Upper") { new Button("btnUpper", Style.Green, "Upper") };
    }

    /// <summary>
    /// Upper is shown first and once more after Lower, so it can lie on top only if showing it
    /// again raises it. The tap at (5, 5) is beside the frame, which closes Lower as well.
    /// </summary>
    [Fact]
    public void Popups_lie_over_each_other_and_close_from_the_top()
    {
        Lower lower = Lower.getInstance();
        Upper upper = Upper.getInstance();
        upper.Show();
        lower.Show();
        upper.Show();
        Wait(1);
        Assert.False(Tap(lower, "btnLower"));
        Assert.True(Tap(upper, "btnUpper"));

        Back();
        Assert.Equal((true, false), (lower.IsShown, upper.IsShown));
        Wait(0.3f);
        // The motion of closing is over by now, and only then is the popup switched off.
        Assert.False(upper.Active);
        Finger.Tap(new Vector2(5, 5));
        Assert.False(lower.IsShown);
    }

    /// <summary>
    /// A popup that comes unasked ignores taps at first, so that a finger already on its way does
    /// not press a button unseen. After 0.5 seconds it still does so, after 0.9 no longer. If the
    /// player called for it with the back key, 0.5 seconds are enough.
    /// </summary>
    [Theory]
    [InlineData(false, 0.5f, false, "not seen yet")]
    [InlineData(false, 0.9f, true, "seen")]
    [InlineData(true, 0.5f, true, "expected")]
    public void What_opens_by_itself_takes_no_tap_before_it_could_be_seen(bool answersBackKey, float after, bool feels, string why)
    {
        int taps = 0;
        Upper popup = Upper.getInstance();
        var button = (Button)popup.Find("btnUpper")!;
        button.OnClick = () => taps++;
        if (answersBackKey)
        {
            stage.Scene.Add(new Canvas("page") { new Page { OnBack = popup.Show } });
            Back();
        }
        else popup.Show();
        Wait(after);
        // The button knows its middle only in its own space, and the finger needs it in that of
        // the scene.
        Vector2 middle = button.Place.Apply(button.Size / 2);
        foreach (bool isDown in (bool[])[true, false])
        {
            Finger.See(middle, isDown);
            Wait(0.04f);
        }
        // The comparison binds more tightly than the equality, so this reads feels == (taps > 0).
        Assert.True(feels == taps > 0, why);
    }

    /// <summary>
    /// The handler reads the count while it is told of the closing, so the count must have gone
    /// down before the event. A second Show adds nothing and a second Hide tells nothing, while
    /// RemovePopup counts as closing: 2 open, then 1, then 0.
    /// </summary>
    [Fact]
    public void The_home_screen_counts_what_is_open_and_nothing_twice()
    {
        var told = new List<int>();
        Manager.Closed += _ => told.Add(Manager.m_PopupShowCount);
        Lower.getInstance().Show();
        Lower.getInstance().Show();
        Upper.getInstance().Show();
        Assert.Equal(2, Manager.m_PopupShowCount);

        Lower.getInstance().Hide();
        Lower.getInstance().Hide();
        Upper.getInstance().RemovePopup();
        Assert.Equal([1, 0], told);
    }

    /// <summary>
    /// The second Show comes 0.06 seconds into the closing. It has to call off the rest of that
    /// motion, which would otherwise switch the popup off or leave it faded and deaf to touches.
    /// </summary>
    [Fact]
    public void One_that_is_opened_while_it_closes_stays_open()
    {
        Lower popup = Lower.getInstance();
        popup.Show();
        Wait(0.3f);
        popup.Hide();
        Wait(0.06f);
        popup.Show();
        Wait(0.5f);
        Assert.Equal((true, true, 1f), (popup.Active, popup.IsTouchable, popup.Alpha));
        Assert.True(Tap(popup, "btnLower"));
    }

    /// <summary>
    /// With animations turned off there is no motion to bring the alpha back, so StartAnim must set
    /// it to 1 itself. No time passes before the last check, as it has to happen at once.
    /// </summary>
    [Fact]
    public void Without_motion_what_has_faded_away_is_seen_again()
    {
        GameSetting.getInstance().SaveSetting_AnimUI(false);
        var anim = new AnimShowUI(AnimType.Fade);
        var panel = new UiNode { anim };
        stage.Scene.Add(new Canvas("home") { panel });
        anim.AnimHide();
        Wait(0.3f);
        Assert.Equal(0, panel.Alpha);
        anim.StartAnim();
        Assert.Equal(1, panel.Alpha);
    }

    [Fact]
    public void A_removed_popup_is_built_anew_and_all_stay_when_the_scene_changes()
    {
        Lower first = Lower.getInstance();
        stage.Open(new Node("other"));
        Assert.Same(first, Lower.getInstance());
        first.RemovePopup();
        // Existing only looks, whereas getInstance would build a new popup and so hide whether the
        // old one is gone.
        Assert.Null(Lower.Existing);
        Assert.NotSame(first, Lower.getInstance());
    }

    /// <summary>
    /// Only the right button means yes; the left one, the back key, closing and being replaced by
    /// another message all mean no. No way out may leave the caller waiting.
    /// </summary>
    [Theory]
    [InlineData("btnRight", true)]
    [InlineData("btnLeft", false)]
    [InlineData("back key", false)]
    [InlineData("another message", false)]
    [InlineData("closed", false)]
    public void A_question_gets_one_answer(string how, bool expected)
    {
        // The clock of the game stands still, and the question must open and be answered all the
        // same.
        stage.Clock.SetSpeed("pause", 0);
        Wait(0.02f);
        var answers = new List<bool>();
        // It runs up to the await at once, so the question is already asked when the call returns.
        // The list stays empty until there is an answer.
        async void AskAsync() => answers.Add(await PopupMessage.AskAsync("Your progress is saved.", "Leave the game?"));
        AskAsync();
        Wait(1);
        Assert.Empty(answers);
        switch (how)
        {
            case "back key": Back(); break;
            case "another message": PopupMessage.ShowNoInternet(); break;
            case "closed": PopupMessage.HidePopup(); break;
            default: Assert.True(Tap(PopupMessage.getInstance(), how)); break;
        }
        Wait(0.02f);
        Assert.Equal([expected], answers);
        // The new message takes over the same box, so the box stays open although the question has
        // ended.
        Assert.Equal(how == "another message", PopupMessage.getInstance().IsShown);
        PopupMessage.HidePopup();
        Wait(0.3f);
        Assert.Single(answers);
    }

    /// <summary>
    /// Touches are blocked from the start, but the box with the text comes only after a while, so
    /// short waits do not flicker. After Hide the block lasts a little longer: it still holds after
    /// 0.1 seconds and is gone after 0.3. In the last case 0.45 + 0.1 seconds have passed, and the
    /// box must not come up late while the wait is closing.
    /// </summary>
    [Theory]
    [InlineData(0.3f, 0.1f, true, false, "a short wait only stops touches")]
    [InlineData(0.6f, 0.1f, true, true, "a longer one says so")]
    [InlineData(0.6f, 0.3f, false, false, "over")]
    [InlineData(0.45f, 0.1f, true, false, "one that ends just then says nothing any more")]
    public void Waiting_stops_touches(float waits, float afterwards, bool blocks, bool saysSo, string why)
    {
        // 270 + 50 and 590 + 50 put its middle at (320, 640), the centre of a canvas of 640 ×
        // 1280.
        var button = new TouchArea { Size = new(100, 100), Position = new(270, 590) };
        stage.Scene.Add(new Canvas("home") { button });
        PopupLoading.Show();
        Wait(waits);
        PopupLoading.Hide();
        Wait(afterwards);
        Assert.True(blocks != Finger.Tap(button), why);
        // Existing is enough here, as Show has already built the popup.
        var box = SingletonObject<PopupLoading>.Existing!.Below<Panel>()!;
        Assert.True(saysSo == box.IsAwake, why);
    }

    /// <summary>
    /// The first wait would end 0.1 seconds after the second begins, and must not take that one
    /// along. The same holds for a Hide directly followed by Show: half a second later the closing
    /// would be over, yet the popup must still be there.
    /// </summary>
    [Fact]
    public void The_next_wait_does_not_end_with_the_last()
    {
        PopupLoading.ShowWithDelay("Loading", 1);
        Wait(0.9f);
        PopupLoading.Show("Loading");
        Wait(1);
        Assert.True(SingletonObject<PopupLoading>.Existing!.Active);
        PopupLoading.Hide();
        PopupLoading.Show("Loading");
        Wait(0.5f);
        Assert.True(SingletonObject<PopupLoading>.Existing!.Active);
    }

    /// <summary>
    /// A toast shown just before a message is taken for its reason and stays. After a second it
    /// belongs to what was there before and goes, although 2 of its 3 seconds are left.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void A_remark_goes_with_its_screen_unless_it_tells_why_another_comes(float secondsLater, bool stays)
    {
        Toast.showToast("first", 3);
        Wait(secondsLater);
        PopupMessage.ShowNoInternet();
        Wait(0.1f);
        Assert.Equal(stays, SingletonObject<Toast>.Existing!.Active);
    }

    /// <summary>
    /// The first toast would end at 1 second, the second begins at 0.9 and so ends at 1.9. It must
    /// still be there then, and gone with its fading by 2.3.
    /// </summary>
    [Fact]
    public void A_new_remark_has_its_whole_time()
    {
        Toast.showToast("first", 1);
        Wait(0.9f);
        Toast.showToast("second", 1);
        Wait(1);
        Assert.Equal("second", SingletonObject<Toast>.Existing!.Below<Label>()!.Text);
        Assert.True(SingletonObject<Toast>.Existing!.Active);
        Wait(0.4f);
        Assert.False(SingletonObject<Toast>.Existing!.Active);
    }

    /// <summary>
    /// The places are the left edge, the right edge, since 580 + 60 = 640, and the top, where there
    /// is no room above and the bubble may go below.
    /// </summary>
    [Theory]
    [InlineData(0, 700)]
    [InlineData(580, 700)]
    [InlineData(300, 10)]
    public void A_tooltip_stays_in_the_window_and_ends_with_the_next_touch(float x, float y)
    {
        int taps = 0;
        var thing = new TouchArea { Size = new(60, 60), Position = new(x, y), OnClick = () => taps++ };
        stage.Scene.Add(new Canvas("home") { thing });
        PopupTooltip.ShowInfo("Something to wear or to swing.", thing);
        Wait(0.3f);
        PopupTooltip tooltip = PopupTooltip.getInstance();
        Panel bubble = tooltip.Below<Panel>()!;
        Vector2 corner = bubble.PointIn(tooltip, At.UpperLeft), end = bubble.PointIn(tooltip, At.LowerRight);
        Assert.True(corner.X >= 5 && corner.Y >= 5 && end.X <= tooltip.Width - 5 && (end.Y <= y || corner.Y >= y + 60), $"{corner} to {end}");

        // The touch that closes the tooltip must also reach what lies beneath it.
        Assert.True(Finger.Tap(thing));
        Assert.Equal((false, 1), (tooltip.IsShown, taps));
    }

    /// <summary>
    /// The server is never reached here, so the type alone decides whether there is a question and
    /// what the left button means.
    /// </summary>
    [Theory]
    [InlineData(0, "", true, "never asks")]
    [InlineData(1, "btnLeft", true, "plays anyway")]
    [InlineData(2, "btnLeft", false, "may not")]
    public async Task Without_internet_the_player_is_asked(int type, string tapped, bool goesOn, string why)
    {
        Wait(0.02f);
        Task<bool> answer = InternetHelper.CheckInternet(type, mayCancel: true, isOnline: () => false);
        Wait(0.3f);
        if (tapped != "") Assert.True(Tap(PopupMessage.getInstance(), tapped));
        Wait(0.02f);
        // Checked before the await, because no frame would pass during it and an open question
        // would never be answered.
        Assert.True(answer.IsCompleted);
        Assert.True(goesOn == await answer, why);
    }

    [Fact]
    public void Where_there_is_no_way_back_only_trying_again_is_offered()
    {
        bool isOnline = false;
        Wait(0.02f);
        Task<bool> answer = InternetHelper.CheckInternet(2, mayCancel: false, () => isOnline);
        Wait(0.3f);
        Assert.False(PopupMessage.getInstance().Find("btnLeft")!.Active);

        // Closing the box is no answer where there is no way back, so the question has to come up
        // again by itself.
        PopupMessage.HidePopup();
        Wait(1.5f);
        // The lambda reads this variable anew at each call, so the next try finds the connection.
        isOnline = true;
        Assert.True(Tap(PopupMessage.getInstance(), "btnRight"), "asked again");
        Wait(1.1f);
        Assert.True(answer is { IsCompleted: true, Result: true });
    }

    /// <summary>
    /// Relic has index 2 and only reports its lock. The second tap on Skill tells nothing, as that
    /// tab is already open, and a tab 7 beyond the three leaves everything as it is.
    /// </summary>
    [Fact]
    public void A_locked_tab_says_so_and_stays_behind()
    {
        var told = new List<string>();
        var tabs = new TabController("Hero", "Skill", "Relic") { onClickTab = id => told.Add($"tab {id}"), onClickTabLock = id => told.Add($"locked {id}") };
        tabs.SetLock(2, true);
        stage.Scene.Add(new Canvas("home") { tabs });
        Wait(0.02f);
        foreach (string name in (string[])["Relic", "Skill", "Skill"]) Finger.Tap((UiNode)tabs.Find("TabNameItem_" + name)!);
        tabs.ShowTab(7);
        Assert.Equal(["locked 2", "tab 1"], told);
        Assert.Equal(1, tabs.current_tab);
    }

    /// <summary>
    /// The popup is closed before the language changes and is not shown again, so its label must
    /// have changed while hidden.
    /// </summary>
    [Fact]
    public void Texts_by_name_follow_a_change_of_the_language_also_on_closed_popups()
    {
        PopupMessage.ShowNoInternet();
        PopupMessage.HidePopup();
        LocalizeText.ChangeTo("pt");
        Assert.Equal(Written.Of("Default/no_internet", "pt"), PopupMessage.getInstance().Below<Ribbon>()!.Below<Label>()!.Text);
    }

    /// <summary>
    /// A notice gives the new power and the sum of the loud changes since the last one, without a
    /// sign. The steps of 100 and 50 make 150; the silent 50 between them counts only towards the
    /// total of 1,200. A start from 0, a change of 0.005 and a loss regained at once, 1500 to 1100
    /// and back, are not worth a notice.
    /// </summary>
    [Fact]
    public void Power_is_told_once_and_counts_from_what_was_told_last()
    {
        PopupPowerDelicate notice = PopupPowerDelicate.getInstance();
        string Told() => string.Join(" ", notice.Below<Row>()!.Children.OfType<Label>().Select(label => label.Text));
        void Change(double before, double now, bool isLoud = true) => IngameNotificationCenter.PostNotification(
            GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, new Dictionary<string, object> { ["old_power"] = before, ["power"] = now, ["noti"] = isLoud });

        Change(0, 1000);
        Change(1000, 1000.005);
        Wait(0.4f);
        Assert.False(notice.Below<Panel>()!.Active);
        Change(1000, 1100);
        Change(1100, 1150, isLoud: false);
        Wait(0.1f);
        Change(1150, 1200);
        Wait(0.4f);
        Assert.Equal("1,200 150", Told());
        Wait(2.5f);
        Assert.False(notice.Below<Panel>()!.Active);
        Change(1200, 1100);
        Wait(0.4f);
        Assert.Equal("1,100 100", Told());

        // The notice holds back for 2 seconds: after 1.5 there is none, after 2.5 it is there, and
        // nothing of the change is lost.
        notice.MakeWay(2);
        Change(1100, 1500);
        Wait(1.5f);
        Assert.False(notice.Below<Panel>()!.Active);
        Wait(1);
        Assert.Equal("1,500 400", Told());
        Wait(2.5f);
        Change(1500, 1100);
        Change(1100, 1500);
        Wait(0.4f);
        Assert.False(notice.Below<Panel>()!.Active);
    }

    /// <summary>
    /// Fail hands itself over as the action of the button, so the tap shows the box again just as
    /// it would close. That second Show has to win.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_error_closes_without_an_answer_only_where_that_is_allowed(bool disableXClose)
    {
        void Fail() => PopupError.Show("It failed.", "", "Again", Fail, disableXClose);
        Fail();
        Wait(0.3f);
        PopupError box = PopupError.getInstance();
        Assert.True(Tap(box, "btnRight"));
        Wait(0.3f);
        Assert.True(box.IsShown, "the second failure is seen too");
        Back();
        Finger.Tap(new Vector2(5, 5));
        Assert.Equal(disableXClose, box.IsShown);
    }

    /// <summary>
    /// With disableHide the left button does not close the message, so the right one can be tapped
    /// after it. The next message comes without it and goes with its button, which frees the update
    /// box beneath for the third tap.
    /// </summary>
    [Fact]
    public void Boxes_that_insist_stay_whatever_is_tapped()
    {
        Wait(0.1f); // asked outside a frame, the answer would go to the test runner, which then may wait for ever
        int taps = 0;
        PopupUpdate.Show("A new version is there.", "", "Update", () => taps++);
        PopupMessage.Show2Btns("Again?", "", "No", () => taps++, "Yes", () => taps++, disableHide: true);
        Wait(0.3f);
        Assert.True(Tap(PopupMessage.getInstance(), "btnLeft") && Tap(PopupMessage.getInstance(), "btnRight"));
        PopupMessage.Show("Another one.");
        Assert.True(Tap(PopupMessage.getInstance(), "btnRight") && Tap(PopupUpdate.getInstance(), "btnRight"));
        Back();
        Assert.Equal((3, false, true), (taps, PopupMessage.getInstance().IsShown, PopupUpdate.getInstance().IsShown));
    }

    /// <summary>
    /// The limit lies between 9.5 and 10.5 seconds. The progress ends with a callback that puts a
    /// message into the same popup, so neither the automatic hiding nor that limit may close it:
    /// after 12 seconds it must still wait for its button.
    /// </summary>
    [Fact]
    public void A_wait_of_a_task_ends_by_itself_but_takes_no_message_with_it()
    {
        MyPopup popup = MyPopup.getInstance();
        popup.ShowPopupLoading("Wait");
        Wait(9.5f);
        Assert.True(popup.IsShown);
        Wait(1);
        Assert.False(popup.IsShown);

        popup.ShowFakeProgress("Wait", 1, autoHide: true, () => popup.ShowPopupMsg("", "Done", null));
        Wait(12);
        Assert.True(popup.IsShown && Tap(popup, "btnRight"));
        Assert.False(popup.IsShown);
    }

    [Fact]
    public void The_scene_changes_only_behind_the_closed_curtain()
    {
        OfflineMgr.InitData("");
        PopupTransition curtain = PopupTransition.getInstance();
        string? sceneWhenOpen = null;
        curtain.LoadScene(SceneConfig.SCENE_SHOP, fadeOutCallback: () => sceneWhenOpen = SceneConfig.GetCurScene());
        // Loading takes real time, so the loop passes frames until the scene is there and gives up
        // after 30 seconds on the wall clock.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            Wait(0.02f);
            return SceneConfig.GetCurScene() == SceneConfig.SCENE_SHOP;
        }, TimeSpan.FromSeconds(30)));
        // Checked in the very frame that brings the new scene, when the curtain must not have
        // opened yet.
        Assert.True(curtain.IS_FADING);
        Wait(0.6f);
        Assert.Equal((SceneConfig.SCENE_SHOP, false, false), (sceneWhenOpen, curtain.IS_FADING, curtain.IsShown));
    }

    /// <summary>
    /// The cooldown bar makes room for the lesson and returns with its end. The second move must
    /// not end it again, so the callback counts 1.
    /// </summary>
    [Fact]
    public void The_lesson_in_walking_ends_with_the_first_step()
    {
        Screens.Open(stage, "hand");
        Wait(0.1f);
        HeroController hero = stage.Scene.Below<HeroController>()!;
        PopupIngameTutorial lesson = PopupIngameTutorial.getInstance();
        int ends = 0;
        lesson.Show(hero, () => ends++);
        Wait(0.1f);
        Assert.Equal((true, false), (lesson.Active, hero.m_CooldownBar!.IsShown));
        hero.DoStartMove(MoveDirect.Right);
        hero.DoStartMove(MoveDirect.Left);
        Assert.Equal((false, 1, true), (lesson.Active, ends, hero.m_CooldownBar.IsShown));
    }
}
