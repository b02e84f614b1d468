/*
 * Drives a Stage by hand, without a window, to pin down the order and timing of what lives on it:
 * components, clock, timers, routines, pooled nodes, motions and awaited tasks. Time passes only
 * through stage.Advance, so a test sets something up, advances by chosen seconds and compares the
 * words collected in told. xUnit builds a new instance for each case, so every case starts with
 * its own stage and an empty list, and Dispose ends that stage.
 */
using System.Runtime.CompilerServices;
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class SceneTests : IDisposable
{
    readonly Stage stage = new();
    readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Writes one word per lifecycle call into the list it is given. Bystanders get a list of their
    /// own, so that told holds only the calls of the component under test.
    /// </summary>
    sealed class Witness(List<string> told) : Component
    {
        public Action? OnStep, OnFirstFrame;
        protected override void Created() => told.Add("created");
        protected override void Enabled() => told.Add("enabled");
        protected override void FirstFrame() { told.Add("first frame"); OnFirstFrame?.Invoke(); }
        protected override void PhysicsStep() { told.Add("step"); OnStep?.Invoke(); }
        protected override void EveryFrame() => told.Add("frame");
        protected override void AfterFrame() => told.Add("late");
        protected override void Disabled() => told.Add("disabled");
        protected override void Destroyed() => told.Add("destroyed");
    }

    /// <summary>
    /// Physics steps are 0.02 s long, so 0.04 s gives two of them before the one frame. The 0.02 s
    /// spent inactive add no word, and 0.001 s is too short for another step. Switching on again
    /// repeats "enabled" but not "first frame", and destroying an active node disables it first.
    /// </summary>
    [Fact]
    public void A_component_lives_through_its_moments_in_order()
    {
        var node = new Node { new Witness(told) };
        stage.Scene.Add(node);
        stage.Advance(0.04f);
        node.Active = false;
        stage.Advance(0.02f);
        node.Active = true;
        stage.Advance(0.001f);
        node.Destroy();

        Assert.Equal(
            ["created", "enabled", "first frame", "step", "step", "frame", "late", "disabled",
             "enabled", "frame", "late", "disabled", "destroyed"], told);
        Assert.False(node.Exists());
    }

    [Fact]
    public void Whoever_is_switched_off_during_a_step_gets_no_further_calls()
    {
        var victim = new Node { new Witness(told) };
        // The killer must be added before the victim: its step then comes first and destroys the
        // victim while that same round of steps is under way.
        var killer = new Node { new Witness([]) { OnStep = victim.Destroy } };
        stage.Scene.Add(killer);
        stage.Scene.Add(victim);
        stage.Advance(0.04f);
        Assert.DoesNotContain("step", told);
        Assert.DoesNotContain("frame", told);
    }

    [Fact]
    public void Whoever_is_made_in_a_first_frame_has_its_own_before_anything_else()
    {
        // The inner node appears in the middle of the frame's work. Its first frame, frame and
        // late call must all still come within this one Advance, which is too short for a step.
        var first = new Witness([]) { OnFirstFrame = () => stage.Scene.Add(new Node { new Witness(told) }) };
        stage.Scene.Add(new Node { first });
        stage.Advance(0.001f);
        Assert.Equal(["created", "enabled", "first frame", "frame", "late"], told);
    }

    [Theory]
    [InlineData(1, 50)]
    [InlineData(2, 100)]
    [InlineData(0, 0)]
    public void Game_speed_changes_the_number_of_steps_not_their_length(float speed, int steps)
    {
        stage.Scene.Add(new Node { new Witness(told) });
        stage.Clock.SetSpeed("double", speed);
        for (int i = 0; i < 60; i++) stage.Advance(1 / 60f);
        // Sixty float additions of 1/60 can end just short of a full second, so the last step may
        // still be due; hence the tolerance of one.
        Assert.InRange(told.Count(word => word == "step"), steps - 1, steps);
        Assert.Equal(speed, stage.Clock.Now, 3);
        Assert.Equal(1, stage.Clock.RealNow, 3);
    }

    [Fact]
    public void Taking_back_a_pause_leaves_the_double_speed()
    {
        stage.Clock.SetSpeed("double", 2);
        stage.Clock.SetSpeed("paused", 0);
        // Speeds are kept by name, so setting "paused" to 1 lifts only the pause and the 2 under
        // "double" remains.
        stage.Clock.SetSpeed("paused", 1);
        Assert.Equal(2, stage.Clock.Scale);
    }

    /// <summary>
    /// A delay of 0 still means the next frame, so told is empty until the first Advance, and a
    /// timer set inside a timer waits one frame more. During the pause the real clock reaches 0.11
    /// s and "real" is due, while the game clock stands at 0.01 s; "game" needs the Advance after
    /// the pause.
    /// </summary>
    [Fact]
    public void Delayed_calls_wait_for_the_next_frame_and_for_their_own_clock()
    {
        stage.Timers.After(0, () => told.Add("a"));
        stage.Timers.After(0, () => stage.Timers.After(0, () => told.Add("nested")));
        stage.Timers.AfterReal(0.05f, () => told.Add("real"));
        stage.Timers.After(0.05f, () => told.Add("game"));
        stage.Timers.Cancel(stage.Timers.After(0, () => told.Add("cancelled")));
        Assert.Empty(told);
        stage.Advance(0.01f);
        Assert.Equal(["a"], told);
        stage.Clock.SetSpeed("paused", 0);
        stage.Advance(0.1f);
        Assert.Equal(["a", "nested", "real"], told);
        stage.Clock.SetSpeed("paused", 1);
        stage.Advance(0.1f);
        Assert.Equal("game", told[^1]);
    }

    /// <summary>
    /// Three seconds hold 100 waits of 0.03 s. At 15 frames a second one frame spans about two
    /// waits, so the time left over from a wait must count towards the next or rounds would fall
    /// well short.
    /// </summary>
    [Theory]
    [InlineData(15, 1), InlineData(60, 1), InlineData(60, 2), InlineData(144, 1)]
    public void Waits_in_a_row_lose_nothing_between_frames_and_make_up_for_no_standstill(int framesPerSecond, int speed)
    {
        int rounds = 0;
        stage.Clock.SetSpeed("double", speed);
        stage.Scene.Start(Repeat());
        while (stage.Clock.Now < 3) stage.Advance(1f / framesPerSecond);
        Assert.InRange(rounds, 100, 105);

        int before = rounds;
        // Two seconds in one frame would hold 66 waits, but only about 0.2 s worth of them may
        // run: a standstill is not caught up with.
        stage.Advance(2);
        Assert.InRange(rounds - before, 6, 8);

        IEnumerator<Wait> Repeat()
        {
            // The count rises when the routine goes on after a wait, so it counts finished waits
            // and not begun ones.
            for (; ; rounds++) yield return Wait.Seconds(0.03f);
        }
    }

    [Fact]
    public void A_routine_stopped_from_within_runs_on_to_its_next_wait()
    {
        var owner = new Node();
        stage.Scene.Add(owner);
        IEnumerator<Wait> Steps()
        {
            yield return Wait.Seconds(0.1f);
            // An iterator cannot be cut off between two yields. The stop therefore takes effect at
            // the next one: the word after it is still told, the word behind the second wait is
            // not.
            owner.StopRoutines();
            told.Add("after the stop");
            yield return Wait.NextFrame;
            told.Add("never");
        }
        owner.Start(Steps());
        for (int i = 0; i < 10; i++) stage.Advance(0.05f);
        Assert.Equal(["after the stop"], told);
    }

    [Fact]
    public void A_routine_ends_with_its_owner_also_when_it_has_only_begun()
    {
        var owner = new Node();
        stage.Scene.Add(owner);
        IEnumerator<Wait> Steps()
        {
            // The owner is switched off before the routine has handed out its first wait, so the
            // stop has to hold even though no wait is pending yet.
            owner.Active = false;
            yield return Wait.NextFrame;
            told.Add("never");
        }
        owner.Start(Steps());
        for (int i = 0; i < 3; i++) stage.Advance(0.05f);
        Assert.Empty(told);
    }

    [Fact]
    public void A_stale_return_does_not_touch_an_object_in_use_again()
    {
        // The pool hands out the same node again after its return, so the delayed return from the
        // first use is still pending when the second use begins. It must belong to that first use
        // only, or it would put a node to sleep that somebody is using.
        var pool = new Pool(stage.Scene, () => new Node());
        Node node = pool.Take(Vector2.Zero);
        pool.ReturnAfter(node, 1);
        pool.Return(node);
        Assert.Same(node, pool.Take(Vector2.One));
        stage.Advance(2);
        stage.Advance(2);
        Assert.True(node.IsAwake);
    }

    [Fact]
    public void An_awaited_task_goes_on_with_the_game()
    {
        string where = "";
        async Task Ask()
        {
            await Task.Run(() => { });
            where = SynchronizationContext.Current == stage.Context ? "game thread" : "elsewhere";
        }
        _ = Ask();
        var patience = System.Diagnostics.Stopwatch.StartNew();
        // The rest of Ask is posted to the context that was current at the await and gets its turn
        // through Advance, so the loop has to keep the stage going. The sleep leaves the pool
        // thread time to finish, and the 30 s keep a lost continuation from hanging the test.
        while (where == "" && patience.Elapsed.TotalSeconds < 30)
        {
            stage.Advance(0.01f);
            Thread.Sleep(1);
        }
        Assert.Equal("game thread", where);
    }

    [Fact]
    public void Motions_follow_one_another_and_end_with_their_target()
    {
        var node = new Node();
        stage.Scene.Add(node);
        Motion motion = node.ScaleTo(2, 0.1f).Then.ScaleTo(1, 0.1f).Call(() => told.Add("done"));
        stage.Advance(0.1f);
        Assert.Equal(2, node.Scale.X, 3);
        stage.Advance(0.1f);
        Assert.Equal(1, node.Scale.X, 3);
        Assert.Equal(["done"], told);
        Assert.False(motion.IsRunning);

        // Six times 0.2 s is 1.2 s: the node reaches 5 after one second and is on its way back for
        // 0.2 s, which puts it at 4.
        node.MoveTo(new(5, 0), 1, Ease.Linear).Repeat(swings: true);
        for (int i = 0; i < 6; i++) stage.Advance(0.2f);
        Assert.Equal(4, node.Position.X, 3);
        node.Destroy();
        // Nothing is asserted after this. The motion would repeat for ever, and the test passes if
        // advancing without its node throws nothing.
        stage.Advance(1);
    }

    sealed class Spot : Drawable
    {
        public override void Draw(Painter painter) { }
    }

    /// <summary>
    /// The stage advances but nothing is ever painted, as with a minimised window. Lists that are
    /// emptied only by painting would then keep every destroyed Spot alive. A weak reference shows
    /// this, since it does not hold its target; up to 20 of the 200 may still be held when the
    /// collector runs.
    /// </summary>
    [Theory]
    [InlineData("the battlefield")]
    [InlineData("a small world on a page")]
    public void A_minimised_game_forgets_whom_it_no_longer_shows(string place)
    {
        Scenery? small = place == "the battlefield" ? null : new(pointsPerUnit: 100);
        stage.Scene.Add(small == null ? new Node() : new Canvas("page") { small });
        List<WeakReference> shown = [.. Enumerable.Range(0, 200).Select(_ => ShowForAMoment(small?.Floor ?? stage.Scene))];
        GC.Collect();
        Assert.InRange(shown.Count(static spot => spot.IsAlive), 0, 20);
    }

    /// <summary>
    /// Without NoInlining the locals could end up in the caller's frame, where they might keep the
    /// last spot reachable during the collection.
    /// </summary>
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference ShowForAMoment(Node floor)
    {
        var spot = new Spot();
        var node = new Node { spot };
        floor.Add(node);
        stage.Advance(0.02f);
        node.Destroy();
        stage.Advance(0.02f);
        return new(spot);
    }

    /// <summary>
    /// Compares to four decimals, because the way there and back goes through float rounding.
    /// </summary>
    [Fact]
    public void An_inverse_leads_back()
    {
        Affine place = Affine.Create(new(3, 4), 30, new(2, 0.5f));
        Vector2 back = place.Inverse().Apply(place.Apply(new(7, -2)));
        Assert.Equal(7, back.X, 4);
        Assert.Equal(-2, back.Y, 4);
    }
}
