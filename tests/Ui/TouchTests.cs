/*
 * Checks which area receives a tap, and when a tap is refused. The tests put areas on a canvas
 * whose clicks write their names into told, move the finger, and compare that list. Finger.Tap
 * makes a whole tap at once, while Frame gives the finger's state for a single frame, which drags
 * and quick taps need. Rest lets time pass without touching, and much here depends on how long the
 * finger was still.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class TouchTests : IDisposable
{
    readonly Stage stage = new();
    readonly Canvas canvas = new("test");
    readonly List<string> told = [];

    public TouchTests() => stage.Scene.Add(canvas);

    public void Dispose() => stage.Dispose();

    Finger Finger => stage.Interface.Finger;

    TouchArea Area(string name, Vector2 place, Vector2 size) =>
        new(name) { Position = place, Size = size, OnClick = () => told.Add(name) };

    void Frame(Vector2 finger, bool isDown)
    {
        // The finger is reported first, so that the frame which follows already works with its new
        // state.
        Finger.See(finger, isDown);
        stage.Advance(0.016f);
    }

    [Fact]
    public void The_topmost_area_gets_the_tap_and_canvases_lie_by_their_order()
    {
        canvas.Add(Area("below", Vector2.Zero, new(200, 200)));
        canvas.Add(Area("above", new(100, 0), new(200, 200)));
        // A plain node on top does not block, and the area with scale zero covers nothing, so both
        // must let the taps through to what lies below.
        canvas.Add(new UiNode { Size = new(300, 300) });
        UiNode growing = Area("not there yet", Vector2.Zero, new(300, 300));
        growing.Scale = Vector2.Zero;
        canvas.Add(growing);
        Finger.Tap(new Vector2(50, 50));
        Finger.Tap(new Vector2(150, 50));
        Assert.Equal(["below", "above"], told);

        var popup = new Canvas("popup", order: 5) { new UiNode { Blocks = true, Stretch = Stretch.Both } };
        // The popup goes in first but has order 5, which shows that the order counts and not the
        // place in the scene. With order -5 it falls behind the canvas and blocks no more.
        stage.Scene.Insert(0, popup);
        Finger.Tap(new Vector2(150, 50));
        Assert.Equal(2, told.Count);
        popup.Order = -5;
        Assert.True(Finger.Tap((UiNode)canvas.Find("above")!));
        Assert.Equal("above", told[^1]);
    }

    [Fact]
    public void A_click_needs_press_and_release_on_the_same_area()
    {
        canvas.Add(Area("button", Vector2.Zero, new(100, 100)));
        Frame(new(50, 50), true);
        Assert.Empty(told);
        // The finger slides off before it lets go, so there is no click. The small shift from 50
        // to 53 in the second try is forgiven.
        Frame(new(300, 50), true);
        Frame(new(300, 50), false);
        Assert.Empty(told);
        Frame(new(50, 50), true);
        Frame(new(53, 50), false);
        Assert.Equal(["button"], told);
    }

    [Fact]
    public void Dragging_a_list_scrolls_it_and_clicks_nothing()
    {
        var column = new Column();
        for (int i = 0; i < 20; i++) column.Add(Area($"row {i}", Vector2.Zero, new(300, 100)));
        var scroll = new Scroll { Size = new(300, 400), Content = [column] };
        canvas.Add(scroll);
        // One frame lets the column lay out its rows before the finger arrives.
        stage.Advance(0.016f);
        // The finger travels 300 upwards in steps of 30. The range below leaves room for a late
        // start of the drag and for some extra speed.
        for (int y = 350; y >= 50; y -= 30) Frame(new(100, y), true);
        Frame(new(100, 50), false);
        Assert.Empty(told);
        Assert.InRange(scroll.Offset, 250, 400);

        // The list glides on after the release, to at least 400, but must come to rest within its
        // length.
        for (int i = 0; i < 300; i++) stage.Advance(0.016f);
        Assert.InRange(scroll.Offset, 400, scroll.Longest);
        scroll.Offset = 0;
        Finger.Tap(new Vector2(100, 150));
        Assert.Equal(["row 1"], told);

        // Pulling down at the top drags the list beyond its start, though by less than the
        // finger's 300. Once released it springs back to exactly 0.
        for (int y = 50; y <= 350; y += 30) Frame(new(100, y), true);
        Assert.InRange(scroll.Offset, -200, -1);
        Frame(new(100, 350), false);
        for (int i = 0; i < 100; i++) stage.Advance(0.016f);
        Assert.Equal(0, scroll.Offset);
    }

    [Fact]
    public void Whoever_vanishes_under_the_finger_is_not_clicked()
    {
        TouchArea button = Area("button", Vector2.Zero, new(100, 100));
        canvas.Add(button);
        Frame(new(50, 50), true);
        // Vanishing between press and release must cancel the click and also clear the pressed
        // state, which would otherwise remain when the button comes back.
        button.Active = false;
        Frame(new(50, 50), false);
        Assert.Empty(told);
        Assert.False(button.IsPressed);
    }

    /// <summary>Quick taps on one place, of which each lasts three frames.</summary>
    void TapQuickly(int taps, float pause = 0.1f)
    {
        for (int i = 0; i < taps; i++)
        {
            for (int frame = 0; frame < 3; frame++) Frame(new(50, 50), true);
            Frame(new(50, 50), false);
            Rest(pause);
        }
    }

    void Rest(float seconds)
    {
        for (float time = 0; time < seconds; time += 0.016f) stage.Advance(0.016f);
    }

    /// <summary>
    /// The third tap puts something else in place of the button while the finger keeps tapping. The
    /// six quick taps left over must reach nobody, and only after half a second of rest does a tap
    /// count for the successor.
    /// </summary>
    [Theory]
    [InlineData("promote", "a button of another name")]
    [InlineData("popup", "a page above")]
    [InlineData("meaning", "the same button, which does something else")]
    public void What_takes_the_place_of_a_button_does_not_take_its_taps(string successor, string what)
    {
        TouchArea raise = Area("raise", Vector2.Zero, new(100, 100)), promote = Area("promote", Vector2.Zero, new(100, 100));
        promote.Active = false;
        canvas.Add(raise);
        canvas.Add(promote);
        raise.OnClick = () =>
        {
            told.Add("raise");
            if (told.Count != 3) return;
            raise.Active = successor != "promote";
            promote.Active = successor == "promote";
            if (successor == "popup") stage.Scene.Add(new Canvas("popup", order: 5) { Area("promote", Vector2.Zero, new(100, 100)) });
            if (successor != "meaning") return;
            raise.OnClick = () => told.Add("promote");
            // The area and its name stay the same here, so the new meaning has to be announced for
            // the taps to be held back.
            raise.ChangeMeaning();
        };
        Rest(0.1f);
        TapQuickly(9);
        Assert.True(told is ["raise", "raise", "raise"], what);
        Rest(0.5f);
        TapQuickly(1);
        Assert.True(told is [.., "raise", "promote"], what);
    }

    [Fact]
    public void The_next_of_the_same_kind_feels_quick_taps_and_what_a_closed_page_uncovers_only_after_a_rest()
    {
        canvas.Add(Area("below", Vector2.Zero, new(100, 100)));
        var page = new Canvas("page", order: 5) { Area("claim", Vector2.Zero, new(100, 100)) };
        stage.Scene.Add(page);
        Rest(0.1f);
        ((TouchArea)page.Children[0]).OnClick = () =>
        {
            told.Add("claim");
            // The clicked area is replaced by a new one of the same name. That counts as the same
            // kind of button, so the second quick tap is accepted.
            page.Children[0].Destroy();
            page.Add(Area("claim", Vector2.Zero, new(100, 100)));
        };
        TapQuickly(2);
        Assert.Equal(["claim", "claim"], told);
        Rest(1);
        page.Active = false; // as late as after a flight of coins
        Rest(0.3f);
        // Even 0.3 s after the page has gone, these quick taps do not reach what it uncovered.
        // They count only once the finger has paused, here for the last tap's 0.1 s and another
        // 0.2 s.
        TapQuickly(6);
        Assert.Equal(2, told.Count);
        Rest(0.2f);
        TapQuickly(2);
        Assert.Equal(["below", "below"], told[2..]);
    }

    [Fact]
    public void A_page_that_only_wants_a_tap_takes_quick_ones_when_it_has_been_seen()
    {
        TouchArea open = Area("open", Vector2.Zero, new(100, 100));
        canvas.Add(open);
        open.OnClick = () =>
        {
            told.Add("open");
            var page = new Canvas("rewards", order: 5);
            // CostsNothing lets this page take a tap in the middle of a quick series, with no rest
            // before it.
            page.Add(new TouchArea("page") { Size = new(100, 100), CostsNothing = true, OnClick = () => { told.Add("go on"); page.Active = false; } });
            stage.Scene.Add(page);
        };
        Rest(0.1f);
        TapQuickly(3);
        Assert.Equal(["open"], told);
        // One of these taps closes the page once it has been up for a while. Those after it must
        // not open it again through the area underneath.
        TapQuickly(9);
        Assert.Equal(["open", "go on"], told);
    }
}
