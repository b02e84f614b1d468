/*
 * Lets a crate carry out one timed action at a button, while ornaments above it move by their own
 * effects. The table's titles name both buttons and pages. Each entry goes through Run, which
 * clears away what the last one left and calls Bring to put up a new crate with its shadow and
 * schedule the action. An action may therefore end anywhere, or remove the crate, and the next
 * still starts from home.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.TimedActions;

namespace Velduran;

/// <summary>A crate does each timed action at a button, beneath a row of ornaments that move by themselves.</summary>
sealed class TimedSample : BattleSample
{
    const float PauseSeconds = 2;

    static readonly Vector2 home = new(2, 0.55f), way = new(4.5f, 0);

    /// <summary>
    /// sequence takes its actions one after the other, spawn takes them together. In Shake, eight
    /// shakes of 0.1 seconds start 0.12 apart, so each is over before the next. In Remove, the
    /// crate goes at 0.8 seconds, when it has shrunk to nothing.
    /// </summary>
    static readonly (string Title, Action<TimedSample> Show)[] actions =
    [
        ("Move", it => it.Run(sequence(moveBy(way, 0.8f), moveBy(-way, 0.8f)))),
        ("Tween", it => it.Run(sequence(tweenBy(way, 0.8f), tweenTo(home, 0.8f)))),
        ("Dash", it => it.Run(sequence(dashBy(way, 0.5f), delay(0.3f), dashBy(-way, 0.5f)))),
        ("Slide", it => it.Run(sequence(slideBy(way, 0.8f), slideTo(home, 0.8f)))),
        ("Shake", it => it.Run(callFunc(static node => node.schedule(shake(new(0.3f, 0), 0.1f)), 0.12f, times: 8))),
        ("Turn", it => it.Run(spawn(rotateBy(-360, 1.2f), tweenBy(way, 1.2f)))),
        ("Spin", it => it.Run(rotateBy(new Vector3(0, 720, 0), 1.6f))),
        ("Scale", it => it.Run(sequence(scaleTo(new(2), 0.5f), delay(0.3f), scaleTo(Vector2.One, 0.5f)))),
        ("Throw", it => it.Throw()),
        ("Repeat", it => it.Run(Hopping())),
        ("Remove", it => it.Run(spawn(scaleTo(Vector2.Zero, 0.8f), rotateBy(new Vector3(0, 0, 540), 0.8f), removeSelf(0.8f)))),
        ("Pause", it => it.Pause()),
    ];

    /// <summary>
    /// Starts as an empty node, so that the first Run has something to destroy.
    /// </summary>
    Node things = new();

    public TimedSample(string page) : base(Fighter())
    {
        AddButtons(this, actions, page);
        Node planet = Ornament("planet_green", 2.6f), moon = Ornament("star", 3.8f);
        Ornament("magic_ball", -2.2f).Add(new BubbleEffect());
        Ornament("magic_box", 0).Add(new FloatingEffect());
        moon.Add(new RotateAroundPointEffect(planet));
        Ornament("ruby", 5.2f).Add(new TwinklingEffect());
        Put(new Node { new Figure("pets/blue_bird") { Layer = BattleLayer.Effects }, new AutoLoopAnim { anim_loop = "run", restartOnEnable = true } }, new(7.1f, 5));
    }

    public static readonly Sample Sample = new("timed", () => actions.Select(action => action.Title), page => new TimedSample(page));

    public static readonly BackRoom Room = new(Wing.Battle, "Timed actions and ornaments", Sample);

    protected override void FirstFrame()
    {
        game.STAND_STILL = true;
        Run(stop());
    }

    /// <summary>
    /// A hop lasts 0.4 + 0.4 + 0.08 + 0.12 = 1 second and ends at the height and scale it began
    /// with, so repeating it does not let the thing drift.
    /// </summary>
    static TimedAction Hopping() => repeatForever(slideBy(new(0, 2), 0.4f), dashBy(new(0, -2), 0.4f), scaleTo(new(1.3f, 0.7f), 0.08f), scaleTo(Vector2.One, 0.12f));

    Node Ornament(string drawing, float x) => Put(new Node { new Sprite("effects/" + drawing) { Layer = BattleLayer.Effects } }, new(x, 5.5f));

    TimedNode Run(TimedAction action, string drawing = "crate")
    {
        things.Destroy();
        Add(things = new("things"));
        return Bring(new(), drawing, home, action);
    }

    TimedNode Bring(TimedNode timed, string drawing, Vector2 place, TimedAction action)
    {
        var thing = new Node(drawing) { timed, new Sprite("effects/" + drawing) { Layer = BattleLayer.Effects } };
        thing.Position = place;
        things.Add(thing);
        // The shadow is put beside the thing and not into it, so the thing's own turn and scale
        // are not passed on to it.
        things.Add(new FollowedShadow { m_Target = thing });
        timed.setAwake(true);
        timed.schedule(action);
        return timed;
    }

    /// <summary>The arrow is drawn pointing to the right.</summary>
    void Throw() => Run(spawn(setVelocity(new Vector2(4, 8)), setAcceleration(new(0, -13)), stop(1.24f)), "piercing_arrow").setCheckRotate(90);

    /// <summary>The crate stands in the air, and the coin of a pause menu hops on.</summary>
    void Pause()
    {
        // At 0.3 seconds the crate is still on its 0.4 second way up. The coin has to come after
        // Run, which would otherwise clear it away.
        Run(spawn(Hopping(), callFunc(() =>
        {
            game.PauseGame();
            game.ResumeGame(PauseSeconds);
        }, 0.3f)));
        Bring(new() { pauseMenuItem = true }, "magic_coin", home + way / 2, Hopping());
    }
}
