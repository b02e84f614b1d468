/*
 * Checks how OwnInput collects button events between frames and passes them to the interface. A
 * test notes presses and releases, then Frame tells them to the stage and advances it, and the
 * touch area counts the taps it felt.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class OwnInputTests : IDisposable
{
    static readonly Point here = new(50, 50), elsewhere = new(500, 500);

    readonly Stage stage = new();
    readonly OwnInput input = new();
    int taps;

    public OwnInputTests()
    {
        stage.Scene.Add(new Canvas("test") { new TouchArea { Size = new(100), OnClick = () => taps++ } });
        for (int frame = 0; frame < 3; frame++) Frame();
    }

    public void Dispose()
    {
        input.Dispose();
        stage.Dispose();
    }

    [Fact]
    public void A_tap_within_one_frame_is_felt_where_it_was_wherever_the_mouse_is_now()
    {
        // Press and release arrive together but are spread over two frames: the finger is down in
        // the first and up in the second.
        Tap(here);
        Frame();
        Assert.True(stage.Interface.Finger.IsDown && stage.Interface.Keys.WentDown(Key.MouseLeft));
        Frame();
        Assert.Equal((1, false), (taps, stage.Interface.Finger.IsDown));

        input.NoteButton(1, isDown: true, here);
        Frame();
        input.NoteButton(1, isDown: false, elsewhere);
        Frame();
        Assert.Equal(1, taps);
    }

    [Fact]
    public void Taps_during_a_long_frame_are_one()
    {
        for (int i = 0; i < 4; i++) Tap(here);
        // Nine frames would be enough for four taps of two frames each, had they been queued.
        for (int frame = 0; frame < 9; frame++) Frame();
        Assert.Equal(1, taps);
    }

    [Fact]
    public void The_click_that_brings_the_window_forward_touches_nothing_nor_does_a_button_that_was_held_in_another()
    {
        input.NoteButton(1, isDown: true, here);
        input.Forget();
        Frame();
        Assert.False(stage.Interface.Finger.IsDown);
        input.NoteButton(1, isDown: false, here);
        // The late release and this tap fall into the same frame, and neither may count. The tap
        // after the nine frames is felt again.
        Tap(here);
        for (int frame = 0; frame < 9; frame++) Frame();
        Assert.Equal(0, taps);

        Tap(here);
        Frame();
        Frame();
        Assert.Equal(1, taps);
    }

    void Tap(Point place)
    {
        input.NoteButton(1, isDown: true, place);
        input.NoteButton(1, isDown: false, place);
    }

    void Frame()
    {
        // Told before the stage advances, so that this frame already acts on it.
        input.Tell(stage.Interface, corner: Point.Zero);
        stage.Advance(0.016f);
    }
}
