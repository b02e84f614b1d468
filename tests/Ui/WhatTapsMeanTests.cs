/*
 * Plays runs of taps, holds and drags against popups, buttons and lists on a simulated stage, and
 * checks which are heard and which are let pass. Handlers write a word into felt, or a time into a
 * local, and the assertions read what was gathered. Ask puts up First or Second, whose answers lie
 * in the same spot, and place says where the taps go. The pauses are part of what is tested, so
 * changing a Wait can change which taps should count.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>What players want of their taps, held against real presses of any pace.</summary>
public sealed class WhatTapsMeanTests : ScreenTest
{
    const float Frame = 0.02f;

    readonly List<string> felt = [];

    public WhatTapsMeanTests() => SamplePlayer.At(1, 3, 5);

    /// <summary>One that lies over the middle of the window, so that all of them take each other's place.</summary>
    abstract class Question<T> : SingletonPopup<T> where T : Question<T>, new()
    {
        public readonly Button Answer = new("btnAnswer", Style.Green, "Common/go") { Anchor = At.Middle };

        protected override UiNode Build() => new PopupFrame { FrameHeight = 500, Content = [new UiNode { Stretch = Stretch.Both, Content = [Answer] }] };
    }

    sealed class First : Question<First>;

    sealed class Second : Question<Second>;

    Vector2 place = Canvas.Reference / 2;

    /// <summary>
    /// Turns the two numbers round: KeepTapping wants the length before the pace, and as both are
    /// floats a mix-up would still compile.
    /// </summary>
    void Tap(float every, float seconds, Func<bool>? until = null) => KeepTapping(place, seconds, every, until);

    T Ask<T>(Action? then = null) where T : Question<T>, new()
    {
        T popup = SingletonObject<T>.getInstance(static made => made.PutTogether());
        popup.Answer.OnClick = () =>
        {
            felt.Add(typeof(T).Name);
            then?.Invoke();
        };
        popup.Show();
        return popup;
    }

    [Theory]
    [InlineData(0.12f), InlineData(0.25f), InlineData(0.3f), InlineData(0.45f)]
    public void Steady_taps_are_heard_by_whatever_came_by_itself(float every)
    {
        for (float firstTap = -0.5f; firstTap < 1; firstTap += 0.06f)
        {
            felt.Clear();
            CallFuncDelay.CallFunc(0.5f, realtime: true, () => Ask<First>());
            Wait(0.5f + firstTap);
            // Leaves two seconds of tapping once the popup is there: at -0.5 the taps start at
            // once and last 2.5 s, at 0.4 they last 2 s.
            Tap(every, 2 - Math.Min(0, firstTap), until: () => felt.Count > 0);
            Assert.True(felt.Count > 0, $"The first tap came {firstTap:0.00} s after it.");
            First.Existing!.Hide();
            Wait(2);
        }
    }

    [Theory]
    [InlineData(0.12f), InlineData(0.25f), InlineData(0.3f)]
    public void Quick_taps_do_nothing_beneath_or_in_the_place_of_what_they_were_for(float every)
    {
        First below = Ask<First>();
        Ask<Second>(then: () => Second.Existing!.Hide());
        Wait(1);
        // The first tap that counts closes Second and bares First's answer in the same spot; the
        // rest of the run must not reach it.
        Tap(every, 4);
        Assert.Equal(["Second"], felt);
        Wait(0.4f);

        // Added, so that Ask's recorder still runs. This time Second gets no handler that hides
        // it, and stays until the test does so.
        below.Answer.OnClick += () => Ask<Second>(); // "Sell", and then "Are you sure?"
        Tap(every, 4);
        Assert.Equal(["Second", "First"], felt);
        Second.Existing!.Hide();
        Wait(0.6f);

        // Replaces both earlier handlers, so no popup comes up: here the button itself changes its
        // meaning under the finger, and the same run must not go on to promote.
        below.Answer.OnClick = () =>
        {
            felt.Add("train");
            below.Answer.Text = "Common/claim";
            below.Answer.OnClick = () => felt.Add("promote");
        };
        Tap(every, 4);
        Assert.Equal("train", felt[^1]);
        Wait(0.4f);
        Tap(every, every);
        Assert.Equal("promote", felt[^1]);
    }

    [Theory]
    [InlineData(0.12f), InlineData(0.17f), InlineData(0.25f), InlineData(0.6f), InlineData(0.9f), InlineData(1.2f)]
    public void Whoever_hurries_cards_pays_nothing_before_the_last_was_seen(float every)
    {
        double lastTurned = 0, paidAt = 0;
        PopupReward page = PopupReward.getInstance();
        PopupReward.ShowAnimReveal(SummonType.Gear, new() { ruby = 1, gold = 1, hero_material = 1 }, _ => paidAt = stage.Clock.RealNow);
        DBHelper.GetGameData()!.ruby = 99_999;
        var again = (Button)page.Find("btnSummon11")!;
        Wait(0.8f); // so that the taps begin on this page
        place = again.Place.Apply(again.Size / 2);
        var best = page.Below<BestPlate>()!;
        Tap(every, 5, until: () =>
        {
            // Goes back by one pause, as the plate may have opened since the last look. Zero means
            // not yet, here and in paidAt.
            if (lastTurned == 0 && best.IsOpen) lastTurned = stage.Clock.RealNow - every;
            return paidAt > 0;
        });
        // With the last card at 3.0 s, a payment at 3.9 s fails and one at 4.0 s passes, as does
        // none at all.
        Assert.True(lastTurned > 0 && (paidAt == 0 || paidAt >= lastTurned + 1), $"{paidAt - lastTurned:0.00} s after it");
        if (every < 1) Assert.Equal(0, paidAt);
        Wait(1);
        Tap(1, 1);
        Assert.True(paidAt > 0, "whoever rests for a moment is heard");
    }

    [Theory]
    [InlineData(0.08f), InlineData(0.25f), InlineData(0.5f)]
    public void Training_and_claiming_row_after_row_lose_no_tap(float every)
    {
        First page = Ask<First>();
        page.Answer.IsOff = true;
        page.Answer.OnRefused = () =>
        {
            felt.Add("no gold yet");
            // The first four refusals leave the button off and the fifth turns it on, so ten taps
            // give five refusals and five times First.
            page.Answer.IsOff = felt.Count < 5;
        };
        Wait(1);
        // Stops a frame short, before an eleventh tap is due: at a pace of 0.25 s the tenth comes
        // at 2.25 s and the run ends at 2.48 s.
        Tap(every, 10 * every - Frame);
        Assert.Equal(10, felt.Count);

        var rows = new Column { Anchor = At.Middle, Position = new(0, 100) };
        page.Answer.Parent!.Add(rows);
        page.Answer.Active = false;
        for (int i = 0; i < 20; i++) rows.Add(Row());
        place = new(320, 760);
        Wait(1);
        felt.Clear();
        Tap(every, 10 * every - Frame);
        Assert.Equal(10, felt.Count);

        Button Row()
        {
            var claim = new Button("btnClaim", Style.Green, "Common/claim");
            claim.OnClick = () =>
            {
                felt.Add("claim");
                // Another row moves under the finger once this is gone, and the one added at the
                // end keeps their number at twenty.
                claim.Destroy();
                rows.Add(Row());
            };
            return claim;
        }
    }

    /// <summary>These answer the first of the taps, and lie where it was.</summary>
    [Theory]
    [InlineData("btnRight"), InlineData("btnClose")]
    public void Whoever_goes_on_tapping_gets_out_of_what_only_wants_to_be_left(string wayOut)
    {
        Popup popup = wayOut == "btnRight" ? PopupMessage.getInstance() : PopupReward.getInstance();
        Open();
        Wait(0.1f);
        // Has to be measured while the popup is open; the taps on the page will then fall where
        // its way out is going to lie.
        place = ((UiNode)popup.Find(wayOut)!).PointIn(popup, At.Middle);
        popup.Hide();
        Wait(1);
        var page = new Canvas("page") { new TouchArea { Stretch = Stretch.Both, OnClick = Open } };
        stage.Scene.Add(page);
        Wait(1);
        Tap(0.25f, 0.25f);
        Assert.True(popup.IsShown);
        Tap(0.25f, 4, until: () => !popup.IsShown);
        Assert.False(popup.IsShown);

        void Open()
        {
            if (popup is PopupReward) PopupReward.ShowAnimReveal(SummonType.Helmet, new() { ruby = 1 }, static _ => { });
            else PopupMessage.Show("Default/no_internet_msg");
        }
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_back_key_ends_nothing_that_came_just_before_it(bool isHero)
    {
        Popup popup = isHero ? PopupUnlockHero2.getInstance() : PopupMessage.getInstance();
        if (isHero) PopupUnlockHero2.ShowAsync(new() { hero_name_code = "Knight" });
        else PopupMessage.Show("Default/no_internet_msg");
        for (int press = 0; press < 2; press++)
        {
            Finger.See(place, isDown: false, backPressed: true);
            Wait(1);
            // The first press comes right after the popup and must leave it open; the second comes
            // a second later and closes it.
            Assert.Equal(press == 0, popup.IsShown);
        }
    }

    [Fact]
    public void Words_over_a_button_keep_the_taps_that_pass_them_and_no_more()
    {
        Ask<First>();
        Wait(1);
        double wordsEnd = stage.Clock.RealNow + 1;
        Finger.Pressed += () =>
        {
            if (stage.Clock.RealNow < wordsEnd) Finger.Take();
        };
        Tap(0.25f, 3, until: () => felt.Count > 0);
        // The first tap after the words falls within a quarter of a second and must not be
        // answered, yet the button may not wait for a pause either. Were nothing heard, the run
        // would end about two seconds after the words, out of range.
        Assert.InRange(stage.Clock.RealNow - wordsEnd, 0.5, 1.5);
    }

    /// <summary>As after a promotion, whose button has given its place to the one that trains, or on a list that a tap has opened.</summary>
    [Theory]
    [InlineData(false), InlineData(true)]
    public void Whoever_touches_too_early_is_heard_once_he_stays_and_drags_at_once(bool drags)
    {
        var row = new TouchArea("row") { Size = new(400, 3000), CostsNothing = true, OnClick = () => felt.Add("row") };
        var list = new Scroll { Size = new(400, 600), Anchor = At.Middle, Content = [row] };
        var page = new Canvas("page", order: 9) { new TouchArea("way in") { Stretch = Stretch.Both, OnClick = () => list.Active = true }, list };
        list.Active = false;
        stage.Scene.Add(page);
        Wait(1);
        Tap(0.4f, 0.4f);
        Assert.True(list.Active);
        Finger.See(place, isDown: true);
        Wait(drags ? 0.1f : 0.9f);
        for (int y = 0; drags && y < 100; y += 10)
        {
            Finger.See(place - new Vector2(0, y), isDown: true);
            Wait(Frame);
        }
        Finger.See(place - new Vector2(0, drags ? 100 : 0), isDown: false);
        Wait(0.1f);
        // Exactly one of the two happens: a drag moves the list without a click, a hold clicks the
        // row without moving the list.
        Assert.Equal((drags, !drags), (list.Offset > 50, felt.Contains("row")));
    }

    [Fact]
    public void A_tap_that_comes_too_early_and_drifts_does_not_go_on_with_the_last_hold()
    {
        var cover = new Canvas("cover", order: 9);
        cover.Add(new TouchArea { Stretch = Stretch.Both, OnClick = () => cover.Active = false });
        stage.Scene.Add(new Canvas("page", order: 8) { new HoldClickableButton("btnEnhance", Style.Green) { Anchor = At.Middle, OnClick = () => felt.Add("paid") } });
        Wait(1);
        Press(place, 0.5f);
        Assert.NotEmpty(felt);
        felt.Clear();
        stage.Scene.Add(cover);
        Wait(1);
        Press(place, 0.1f);
        Assert.False(cover.Active);
        // The touch before took the cover away, so this one falls on the button; drifting 15 units
        // aside, it must not pay as the long hold did.
        Press(place + new Vector2(15, 0), 0.1f);
        Assert.Empty(felt);

        void Press(Vector2 end, float seconds)
        {
            Finger.See(place, isDown: true);
            Wait(seconds);
            Finger.See(end, isDown: true);
            Wait(Frame);
            Finger.See(end, isDown: false);
            Wait(0.1f);
        }
    }

    [Fact]
    public void Whoever_rests_for_a_moment_and_taps_once_is_heard()
    {
        Ask<First>();
        Ask<Second>(then: () => Second.Existing!.Hide());
        for (int tap = 0; tap < 3; tap++)
        {
            // The first two taps meet a popup that has just come up or been bared and get the
            // longer rest; the third goes to First again, which stayed.
            Wait(tap < 2 ? 0.85f : 0.5f);
            Tap(0.1f, 0.1f);
        }
        Assert.Equal(["Second", "First", "First"], felt);
    }
}
