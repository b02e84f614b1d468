/*
 * Tests the timed actions that call back, move, turn and scale a node, mostly at 10, 30, 60 and
 * 144 frames per second, so that no result hangs on the frame rate. Run puts a TimedNode into the
 * scene, wakes it and schedules the action. The two-argument Play then advances the stage frame by
 * frame, while calls with one argument go to the inherited Play. The tables of timings and motions
 * feed the theories by name, and their keys are the theory data.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.TimedActions;

namespace Velduran.Tests;

public sealed class TimedActionTests : Battlefield
{
    static readonly Vector2 way = new(4, 2);
    static readonly int[] frameRates = [10, 30, 60, 144];

    /// <summary>Each with the seconds at which it calls back in the first seven.</summary>
    static readonly Dictionary<string, (Func<Action, TimedAction> Build, float[] Times)> timings = new()
    {
        ["three times"] = (a => callFunc(a, 2, 3), [2, 4, 6]),
        ["with an offset"] = (a => repeatForever(a, 3, offSet: 2.75f), [0.25f, 3.25f, 6.25f]),
        ["in a chain"] = (a => sequence(delay(1), callFunc(a, 0.5f)), [1.5f]),
        ["side by side"] = (a => spawn(delay(1), callFunc(a, 0.5f)), [0.5f]),
        ["after a group"] = (a => sequence(spawn(delay(1), moveBy(way, 2)), callFunc(a)), [2]),
        ["a chain repeated"] = (a => repeatForever(delay(1.05f), callFunc(a, 1)), [2.05f, 4.1f, 6.15f]),
        ["never true"] = (a => callFuncIf(a, () => false, 1), []),
        ["after its delay"] = (a => executeOn(callFunc(a), () => true, delay: 1.25f), [1.25f]),
    };

    /// <summary>Each takes a second: how far along the way it is after a quarter of that, and at the end.</summary>
    static readonly Dictionary<string, (TimedAction Action, float Quarter, float End)> motions = new()
    {
        ["move"] = (moveBy(way, 1), 0.25f, 1),
        ["tween"] = (tweenBy(way, 1), 0.125f, 1),
        ["tween to"] = (tweenTo(way, 1), 0.125f, 1),
        ["dash"] = (dashBy(way, 1), 0.0625f, 1),
        ["slide"] = (slideTo(way, 1), 0.4375f, 1),
        ["shake"] = (shake(way, 1), 0.75f, 0),
        ["chained"] = (sequence(moveBy(way, 0.5f), slideBy(way, 0.2f), moveBy(way, 0.3f)), 0.5f, 3),
    };

    public static TheoryData<string> Timings => [.. timings.Keys];

    public static TheoryData<string> Motions => [.. motions.Keys];

    TimedNode Run(TimedAction action, TimedNode? timed = null)
    {
        Stage.Scene.Add(new Node { (timed ??= new()) });
        timed.setAwake(true);
        timed.schedule(action);
        return timed;
    }

    void Play(float seconds, int frameRate)
    {
        // The last step is cut to what remains: 0.25 seconds at 10 frames are 0.1, 0.1 and 0.05.
        // The bound of 1e-5 keeps rounding residue from adding a further tiny frame.
        for (; seconds > 1e-5; seconds -= 1f / frameRate) Stage.Advance(Math.Min(seconds, 1f / frameRate));
    }

    static void AssertNear(Vector2 expected, Vector2 actual) => Assert.True(Vector2.Distance(expected, actual) < 0.01f, $"{actual} is not {expected}");

    [Theory, MemberData(nameof(Timings))]
    public void Calls_come_at_their_times_at_any_frame_rate(string name)
    {
        foreach (int frameRate in frameRates)
        {
            var timed = new TimedNode();
            List<float> times = [];
            // The node is made beforehand so that the callback can read its localTime. At 10
            // frames per second 0.25 falls between two frames and must still be recorded as 0.25.
            Run(timings[name].Build(() => times.Add(MathF.Round(timed.localTime, 2))), timed);
            Play(7, frameRate);
            Assert.Equal(timings[name].Times, times);
            // Ends the endless repeats before the next frame rate is played.
            timed.Node.Destroy();
        }
    }

    [Theory, MemberData(nameof(Motions))]
    public void Motions_take_their_way_and_rest_at_its_end_at_any_frame_rate(string name)
    {
        foreach (int frameRate in frameRates)
        {
            TimedNode timed = Run(motions[name].Action);
            Play(0.25f, frameRate);
            AssertNear(way * motions[name].Quarter, timed.Node.Position);
            Play(1.5f, frameRate);
            AssertNear(way * motions[name].End, timed.Node.Position);
            // After 1.75 seconds the motion of one second is over and must have left the schedule.
            Assert.Empty(timed.events);
        }
    }

    [Fact]
    public void Turns_and_scales_reach_their_goal_at_any_frame_rate()
    {
        foreach (int frameRate in frameRates)
        {
            TimedNode turn = Run(rotateBy(190, 1)), lateSpin = Run(rotateBy(new Vector3(0, 60, 90), 0.5f, delay: 1));
            TimedNode told = Run(setRotation(static _ => 1)), grown = Run(scaleTo(new(3), 4));
            Play(2, frameRate);
            // 190 degrees are told as 190 - 360 = -170. A turn of 1 per update gives 120 in two
            // seconds, so 60 a second at whatever frame rate.
            Assert.Equal([-170, 90, 120], new[] { turn, lateSpin, told }.Select(timed => MathF.Round(timed.Node.Rotation)));
            // The turn of 60 degrees about the second axis shows as a width of cos 60° = 0.5.
            AssertNear(new(0.5f, 1), lateSpin.Node.Scale);
            // Two of four seconds are halfway from 1 to 3.
            AssertNear(new(2), grown.Node.Scale);
        }
    }

    [Fact]
    public void Without_a_period_it_is_asked_in_every_update_until_it_is_over()
    {
        int rounds = 0, started = 0;
        // With a period of 0 the rounds rise by one per update, so three steps give 3 and the
        // waiting call has not started. It starts once rounds reaches 4, and the repeat ends at 5.
        TimedNode timed = Run(spawn(repeatUntil(() => rounds++, 0, exit: () => rounds == 5), executeOn(callFunc(() => started++), () => rounds >= 4)));
        Play(3 * Clock.StepLength);
        Assert.Equal((3, 0), (rounds, started));
        Play(1);
        Assert.Equal((5, 1, 0), (rounds, started, timed.events.Count));
    }

    [Fact]
    public void A_pause_freezes_all_but_a_pause_menu_and_double_speed_hastens_who_feels_it()
    {
        TimedAction walk = setVelocity(Vector2.UnitX);
        TimedNode[] nodes = [Run(walk), Run(walk, new() { pauseMenuItem = true }), Run(walk)];
        nodes[2].setTimeSensitive(false);
        Game.PauseGame();
        Play(1);
        Assert.Equal([0, 1, 0], Ways());
        Game.ResumeGame();
        Game.IS_X2_SPEED = true;
        Play(1);
        // The first adds 2 to 0 and the menu item 2 to the 1 it walked during the pause. The third
        // is not sensitive to time, which spares it the double speed but not the pause, so it has
        // 1.
        Assert.Equal([2, 3, 1], Ways());

        IEnumerable<float> Ways() => nodes.Select(timed => MathF.Round(timed.Node.Position.X, 2));
    }

    [Fact]
    public void It_works_for_as_long_as_it_is_woken_and_can_remove_itself()
    {
        TimedNode timed = Run(setVelocity(way));
        timed.tempTick(0.5f, keepOperating: false);
        timed.removeSelf(0.75f);
        Play(1);
        AssertNear(way / 2, timed.Node.Position);
        // Sleep after half a second resets localTime and holds up the removal due at 0.75. Of that
        // 0.25 is left, so 0.3 seconds after waking are enough.
        Assert.Equal((0, false), (timed.localTime, timed.IsGone));
        timed.setAwake(true);
        Play(0.3f);
        Assert.True(timed.IsGone);
    }

    /// <summary>
    /// A rotation of 0 looks up the y axis, while the direction to the hero counts from the x axis
    /// and is 90 more in each row. For (-1, -1) the rotation of -225 is told as 135.
    /// </summary>
    [Theory]
    [InlineData(1, 0, -90, 0)]
    [InlineData(0, 1, 0, 90)]
    [InlineData(-1, 0, 90, 180)]
    [InlineData(-1, -1, 135, 225)]
    [InlineData(0, -1, -180, -90)]
    public void Ways_have_their_angles(float x, float y, float rotation, float towardsHero)
    {
        TimedNode timed = Run(stop());
        timed.Node.Position = Hero.Node.Position - new Vector2(x, y);
        Assert.Equal((rotation, towardsHero), (MathF.Round(getRotation(new(x, y))), MathF.Round(timed.getPlayerDirection())));
        AssertNear(new(-x, y), flip(new(x, y), 0));
    }
}
