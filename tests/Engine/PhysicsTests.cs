/*
 * Checks contacts, casts, searches and the movement of bodies in stage.Physics. Enemy and Shot put
 * ready-made nodes into the scene; a shot meets the enemy layer and carries an Ear that writes
 * what it hears into the shared list told. Tests compare that list as a whole, so the order of
 * calls is checked as well. Contacts are found when Step advances the stage, while a collider that
 * vanishes is left at once.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

public class PhysicsTests : IDisposable
{
    static readonly ContactLayer hero = new(0), enemy = new(1), shot = new(2);

    readonly Stage stage = new();
    readonly List<string> told = [];

    public void Dispose() => stage.Dispose();

    /// <summary>Notes what it hears and does what a test asks for.</summary>
    sealed class Ear(List<string> told) : Component, IContactListener
    {
        /// <summary>
        /// Called while contacts are still being told and after the entry is noted, so whatever it
        /// causes comes later in the list.
        /// </summary>
        public Action<Collider>? OnEnter;

        void IContactListener.Entered(Collider mine, Collider other)
        {
            told.Add($"{Node.Name} enters {other.Node.Name}");
            OnEnter?.Invoke(other);
        }

        void IContactListener.Stayed(Collider mine, Collider other) => told.Add($"{Node.Name} stays in {other.Node.Name}");

        void IContactListener.Left(Collider mine, Collider other) => told.Add($"{Node.Name} leaves {other.Node.Name}");
    }

    /// <summary>
    /// Has no Meets and no listener: it is met by others and writes nothing itself.
    /// </summary>
    Node Enemy(string name = "orc", float x = 0) => Put(new Node(name) { new Body(), new CircleCollider(0.5f) { Layer = enemy } }, x);

    /// <summary>
    /// With radii of 0.1 and 0.5, shot and enemy touch when their centres are less than 0.6 apart.
    /// </summary>
    Node Shot(string name = "shot", float x = 0, Action<Collider>? onEnter = null) => Put(
        new Node(name) { new Ear(told) { OnEnter = onEnter }, new Body(), new CircleCollider(0.1f) { Layer = shot, Meets = enemy } }, x);

    Node Put(Node node, float x)
    {
        // Jumps before it joins the scene, so that it is in its place from the first step.
        node.Jump(new(x, 0));
        stage.Scene.Add(node);
        return node;
    }

    /// <summary>
    /// The orc covers 2.5 to 3.5 and the wall 5.5 to 6.5; the shot at 1 is on another layer and is
    /// ignored. A ray that starts inside something ends where it starts, and one that meets nothing
    /// ends after its full 10, as from -8 to 2.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 1, "orc", 2.5f)]
    [InlineData(0, 0.8f, 1, "wall", 5.5f)]
    [InlineData(0, 1.1f, 1, null, 10)]
    [InlineData(3, 0, 1, "orc", 3)]
    [InlineData(9, 0, -1, "wall", 6.5f)]
    [InlineData(-8, 0, 1, null, 2)]
    [InlineData(7, 0, 1, null, 17)]
    public void A_ray_ends_at_the_first_thing_in_its_way(float x, float y, float side, string? first, float endsAt)
    {
        Put(new Node("wall") { new BoxCollider(1, 2) { Layer = enemy } }, 6);
        Enemy(x: 3);
        Shot(x: 1);
        (Collider? met, Vector2 end) = stage.Physics.Cast(new(x, y), new(side, 0), 10, enemy);
        Assert.Equal((first, new Vector2(endsAt, y)), (met?.Node.Name, end));
    }

    /// <summary>
    /// The wall covers 5 to 7 across and -1 to 1 in height. At a height of 1.3 the centre passes
    /// 0.3 above the corner, so a radius of 0.5 touches it 0.4 before: it stops at 4.6, with the
    /// normal (-0.4, 0.3) / 0.5 = (-0.8, 0.6).
    /// </summary>
    [Theory]
    [InlineData(0, 0.5f, 0, 4.5f, -1, 0, "a side")]
    [InlineData(0, 1.3f, 0, 4.6f, -0.8f, 0.6f, "a corner is round to it")]
    [InlineData(0, 1.51f, 0, 10, 0, 0, "passes by")]
    [InlineData(4.5f, 0, 0, 0, -1, 0, "touches and moves towards it")]
    [InlineData(4.6f, 0, 180, 10, 0, 0, "is free to leave, also from a little within")]
    [InlineData(4.55f, 1.45f, 45, 10, 0, 0, "slips past the corner that it starts beside")]
    [InlineData(6, 4, 270, 2.5f, 0, 1, "from above")]
    [InlineData(0, -5, 0, 2, -1, 0, "a circle")]
    public void A_circle_bumps_into_what_is_in_its_way(float x, float y, float degrees, float distance, float normalX, float normalY, string why)
    {
        Put(new Node("wall") { new BoxCollider(2, 2) { Layer = enemy } }, 6);
        Enemy().Jump(new(3, -5));
        Bump bump = stage.Physics.CastCircle(new(x, y), 0.5f, Directions.FromDegrees(degrees), 10, enemy);
        Assert.True(MathF.Abs(bump.Distance - distance) < 0.001f && Vector2.Distance(bump.Normal, new(normalX, normalY)) < 0.001f, $"{why}: {bump}");
        // A free way is reported as the full distance of 10 with nothing met.
        Assert.Equal(distance < 10, bump.Met != null);
    }

    /// <summary>
    /// Advancing by exactly one StepLength gives one step of physics each time.
    /// </summary>
    void Step(int count = 1)
    {
        for (int i = 0; i < count; i++) stage.Advance(Clock.StepLength);
    }

    [Fact]
    public void A_shot_enters_stays_and_leaves_once()
    {
        Enemy();
        // Moves 0.4 in each step of 0.02 seconds. From -0.8 it comes to -0.4, 0, 0.4 and 0.8, of
        // which the first three lie within the 0.6 of touching: one entry, two stays, one leave.
        Shot(x: -0.8f).Get<Body>()!.Velocity = new(20, 0);
        Step(10);
        Assert.Equal(["shot enters orc", "shot stays in orc", "shot stays in orc", "shot leaves orc"], told);
    }

    /// <summary>
    /// Ways for a node to stop taking part. Turning off the parent takes the other node along too,
    /// and still one leave is told.
    /// </summary>
    public static TheoryData<string, Action<Node>> WaysToVanish => new()
    {
        { "collider off", node => node.Get<Collider>()!.IsOn = false },
        { "body not simulated", node => node.Get<Body>()!.IsSimulated = false },
        { "node off", node => node.Active = false },
        { "parent off", node => node.Parent!.Active = false },
        { "destroyed", node => node.Destroy() },
    };

    [Theory]
    [MemberData(nameof(WaysToVanish))]
    public void Whoever_vanishes_is_left_at_once(string how, Action<Node> vanish)
    {
        Enemy();
        Shot();
        Step();
        told.Clear();
        vanish(stage.Scene.Find("orc")!);
        // The leave is told within the call that made the orc vanish, before any step. The two
        // steps after it must not tell it again.
        Assert.True(told is ["shot leaves orc"], how);
        Step(2);
        Assert.Single(told);
    }

    [Theory]
    [MemberData(nameof(WaysToVanish))]
    public void Whoever_vanishes_leaves_what_it_touched(string how, Action<Node> vanish)
    {
        Enemy();
        Node hit = Shot();
        Step();
        told.Clear();
        // Here the listener itself vanishes, and it must still hear that it left the orc.
        vanish(hit);
        Assert.True(told is ["shot leaves orc"], how);
        Step(2);
        Assert.Single(told);
    }

    [Fact]
    public void Back_again_means_a_new_contact()
    {
        Body body = Enemy().Get<Body>()!;
        Shot();
        Step();
        body.IsSimulated = false;
        // Off and on again between two steps is no stay: the contact ends at once and a new one
        // begins with the next step.
        body.IsSimulated = true;
        Step();
        Assert.Equal(["shot enters orc", "shot leaves orc", "shot enters orc"], told);
    }

    [Fact]
    public void What_the_first_shot_killed_the_second_does_not_meet()
    {
        Enemy();
        // Both shots overlap the orc in the same step, but it is gone before the second one is
        // told, which must then hear nothing.
        Shot("first", onEnter: orc => orc.Node.Destroy());
        Shot("second");
        Step(2);
        Assert.Equal(["first enters orc", "first leaves orc"], told);
    }

    [Fact]
    public void An_object_taken_again_from_its_pool_hears_nothing_of_its_earlier_life()
    {
        var pool = new Pool(stage.Scene, () => new Node("orc") { new Body(), new CircleCollider(0.5f) { Layer = enemy } });
        Node orc = pool.Take(Vector2.Zero);
        Shot("first", onEnter: _ =>
        {
            // The list holds one line at the first call and more at any later one, so the orc goes
            // through the pool only once.
            if (told.Count > 1) return;
            pool.Return(orc);
            Assert.Same(orc, pool.Take(Vector2.Zero));
        });
        Shot("second");
        Step();
        // The pool gave back the same object at the same place, yet the second shot does not enter
        // it in this step. It does so in the next one, as a new contact.
        Assert.Equal(["first enters orc", "first leaves orc"], told);
        Step();
        Assert.Equal(["first enters orc", "second enters orc"], told[2..]);
    }

    [Fact]
    public void What_moved_away_while_contacts_are_told_is_not_met()
    {
        Enemy();
        // The orc is out of reach before the second shot is told, so only the first one enters and
        // leaves it.
        Shot("first", onEnter: orc => orc.Node.Jump(new(10, 0)));
        Shot("second");
        Step(2);
        Assert.Equal(["first enters orc", "first leaves orc"], told);
    }

    [Fact]
    public void What_appears_while_contacts_are_told_is_met_in_the_next_step()
    {
        Enemy();
        // The check of the name keeps the new enemy from calling forth another one when it is
        // entered in turn.
        Shot(onEnter: other => { if (other.Node.Name == "orc") Enemy("chick"); });
        Step();
        Assert.Equal(["shot enters orc"], told);
        Step();
        Assert.Equal(["shot stays in orc", "shot enters chick"], told[1..]);
    }

    [Fact]
    public void A_failing_listener_does_not_stop_the_others()
    {
        Enemy();
        // The exception must not reach Step, nor keep the second shot from being told.
        Shot("first", onEnter: _ => throw new InvalidOperationException("on purpose"));
        Shot("second");
        Step();
        Assert.Equal(["first enters orc", "second enters orc"], told);
    }

    [Fact]
    public void A_child_follows_its_body_and_speaks_for_it_unless_it_has_its_own_listener()
    {
        Put(new Node("knight") { new Body(), new CircleCollider(0.3f) { Layer = hero } }, 3);
        Node orc = Put(new Node("orc")
        {
            new Body { Velocity = new(-1, 0) },
            new Ear(told),
            new CircleCollider(0.3f) { Layer = enemy },
            new Node("blade") { new BoxCollider(1, 1) { Offset = new(-0.5f, 0), Layer = enemy, Meets = hero | enemy } },
            new Node("reach") { new BoxCollider(4, 1) { Layer = enemy, Meets = hero | enemy }, new Ear(told) },
        }, 5.5f);
        // After 20 steps the orc is at 5.1. Its reach then begins at 3.1 and touches the knight,
        // who ends at 3.3, while the blade begins only at 4.1. The blade overlaps the orc's own
        // circle without a word, as colliders of one body do not meet.
        Step(20);
        Assert.Equal("reach enters knight", told[0]);
        // At 4 the blade begins at 3 and touches the knight, but the orc's own circle does not.
        // The blade has no listener, so its contact is told to the orc.
        orc.Jump(new(4, 0));
        told.Clear();
        Step();
        Assert.Equal(["orc enters knight", "reach stays in knight"], told);
    }

    /// <summary>
    /// The search radius of 1 and the orc's 0.5 make 1.5. The shot at 0.5 is within it in both
    /// cases and adds one to the second search.
    /// </summary>
    [Theory]
    [InlineData(1.499f, true, "a hair closer touches")]
    [InlineData(1.501f, false, "a hair farther does not")]
    public void A_circle_finds_what_it_touches(float x, bool isFound, string why)
    {
        Enemy(x: x);
        Shot(x: 0.5f);
        var buffer = new Collider[5];
        Assert.True(isFound == stage.Physics.Find(Vector2.Zero, 1, enemy, buffer).Length > 0, why);
        Assert.Equal(isFound ? 2 : 1, stage.Physics.Find(Vector2.Zero, 1, enemy | shot, buffer).Length);
    }

    [Fact]
    public void A_search_fills_the_buffer_and_leaves_out_what_is_off()
    {
        Enemy("off").Get<Collider>()!.IsOn = false;
        Enemy("dead").Get<Body>()!.IsSimulated = false;
        foreach (string name in new[] { "a", "b", "c" }) Enemy(name);
        // Three enemies match but the buffer holds two, so the search ends there. The two that are
        // off were put in first and take up no place.
        ReadOnlySpan<Collider> found = stage.Physics.Find(Vector2.Zero, 1, enemy, new Collider[2]);
        Assert.Equal(["a", "b"], found.ToArray().Select(each => each.Node.Name));
    }

    /// <summary>
    /// Turned by 45 degrees, the box reaches 1.41 along the axis, so a circle of 0.5 at 1.6 touches
    /// it. Towards (1.1, 1.1), which is 1.56 away, it reaches only 1, and 1.5 is not enough.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1.4f, 0, true, "side by side")]
    [InlineData(0, 1, 1.6f, 0, false, "apart")]
    [InlineData(45, 1, 1.6f, 0, true, "a turned box reaches farther with its corner")]
    [InlineData(0, 1, 1.1f, 1.1f, true, "at the corner")]
    [InlineData(45, 1, 1.1f, 1.1f, false, "where a turned box has a side instead")]
    [InlineData(0, 2, 1.9f, 0, true, "a grown box")]
    [InlineData(0, -2, 1.9f, 0, true, "a mirrored one")]
    public void Boxes_and_circles_turn_and_grow_with_their_node(float degrees, float scale, float x, float y, bool touches, string why)
    {
        Node box = Put(new Node { new BoxCollider(2, 2) { Layer = enemy } }, 0);
        (box.Rotation, box.Scale) = (degrees, new(scale, 1));
        // The very thin box gives the same answers as the circle, so boxes are tested against
        // boxes too.
        foreach (Collider other in new Collider[] { new CircleCollider(0.5f) { Meets = enemy }, new BoxCollider(1, 0.01f) { Meets = enemy } })
        {
            told.Clear();
            Node node = Put(new Node { other, new Ear(told) }, 0);
            node.Jump(new(x, y));
            Step();
            Assert.True(touches == told.Count > 0, $"{why}: {other}");
        }
    }

    [Theory]
    [InlineData(BodyKind.Dynamic, 8, 0)]
    [InlineData(BodyKind.Kinematic, 8, 8)]
    [InlineData(BodyKind.Static, 0, 0)]
    public void A_throw_lands_where_it_was_aimed_at(BodyKind kind, float x, float y)
    {
        // One second of flight; only what falls comes down again.
        float rise = kind == BodyKind.Dynamic ? Body.Gravity * 2 / 2 : 8;
        // Gravity is doubled and the dynamic body starts upwards at just that speed halved, so
        // after one second rise and fall cancel and y is 0. The kinematic one feels no gravity and
        // rises 8; the static one neither moves nor turns.
        Node node = Put(new Node { new Body { Kind = kind, GravityScale = 2, Velocity = new(8, rise), AngularVelocity = 90 } }, 0);
        Step(50);
        Assert.Equal(x, node.Position.X, 3);
        Assert.Equal(y, node.Position.Y, 3);
        Assert.Equal(kind == BodyKind.Static ? 0 : 90, node.Rotation, 2);
    }

    [Fact]
    public void A_body_is_drawn_between_its_steps_and_jumps_unseen()
    {
        Node node = Put(new Node { new Body { Velocity = new(50, 0) } }, 0);
        // One whole step moves the body by 50 times 0.02, which is 1. The half step left over
        // draws it halfway between 0 and 1, while after a jump it is drawn at its new place at
        // once.
        stage.Advance(Clock.StepLength * 1.5f);
        Assert.Equal(1, node.Position.X, 4);
        Assert.Equal(0.5f, node.DrawnPosition.X, 4);
        node.Jump(new(7, 0));
        Assert.Equal(7, node.DrawnPosition.X);
    }

    [Fact]
    public void Steps_contacts_and_searches_allocate_nothing()
    {
        for (int i = 0; i < 20; i++) Enemy(x: i);
        var counter = new Counter();
        Node hit = Put(new Node { new Body { Velocity = new(40, 0) }, new CircleCollider(0.1f) { Meets = enemy }, counter }, 0);
        var buffer = new Collider[30];
        void Fly(int steps)
        {
            for (int i = 0; i < steps; i++)
            {
                if (hit.Position.X > 20) hit.Jump(Vector2.Zero);
                stage.Physics.Find(hit.Position, 4, enemy, buffer);
                Step();
            }
        }
        // A first flight lets everything that grows or is set up on first use do so before memory
        // is measured.
        Fly(200);
        int before = counter.Entered;
        Assert.Equal(0, Garbage.Of(() => Fly(200)));
        // Without contacts the zero above would prove nothing, so the second flight must have
        // entered more than 100 enemies.
        Assert.True(counter.Entered - before > 100);
    }

    /// <summary>
    /// Counts instead of writing text as Ear does, because each new string would show up as
    /// garbage.
    /// </summary>
    sealed class Counter : Component, IContactListener
    {
        public int Entered;

        void IContactListener.Entered(Collider mine, Collider other) => Entered++;
    }
}
