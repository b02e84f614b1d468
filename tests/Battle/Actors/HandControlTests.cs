/*
 * Drives the hero's controls through simulated finger, keys and pad. Bind builds a control handler
 * around two skill buttons, attaches it to the hero and writes what it reports into done. Touch
 * and Hold feed one input and then play one short step, because the controls react as time runs.
 * Tests compare the order of entries in done, or the hero's movement, with the input given.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class HandControlTests : Battlefield
{
    readonly BtnSkill blink = new(new(HeroSkill.NameCode.Blink, coolDown: 10) { m_Charge = 2 }, "icons/skills/axe");
    readonly BtnSkill grenade = new(new(HeroSkill.NameCode.Grenade, coolDown: 10) { m_RequireAim = true }, "icons/skills/axe");
    readonly List<string> done = [];

    HeroControlEventHandler Bind(bool isAuto = false)
    {
        var controls = new HeroControlEventHandler(blink, grenade) { IS_AUTO = isAuto, m_BloodScreen = new() };
        // The blood screen stands beside the controls, not inside them, so it can go on fading
        // when death deactivates them.
        Stage.Scene.Add(new Canvas("controls") { controls.m_BloodScreen, controls });
        Hero.SetHeroControl(controls);
        controls.ActionShootStart = () => done.Add("fire");
        controls.ActionPrepareSkill = skill => done.Add($"prepare {skill.m_NameCode}");
        // The handler passes a callback along with the skill; calling it confirms that the cast
        // took place.
        controls.ActionActiveSkill = (skill, isCast) =>
        {
            done.Add($"cast {skill.m_NameCode}");
            isCast();
        };
        // One step runs before the first touch, which takes its point from the control's place and
        // size.
        Play(0.02f);
        return controls;
    }

    /// <param name="way">Points from its middle, y down.</param>
    void Touch(UiNode control, Vector2 way = default, bool isDown = true)
    {
        // The offset is added after the middle has been placed, so it is measured in points of the
        // interface.
        Stage.Interface.Finger.See(control.Place.Apply(control.Size / 2) + way, isDown);
        Play(0.02f);
    }

    void Hold(params Key[] keys)
    {
        // Keys count as held only for the step they are reported in, so Hold without arguments
        // lets go of everything.
        foreach (Key key in keys) Stage.Interface.Keys.See(key);
        Play(0.02f);
    }

    [Fact]
    public void The_stick_steers_him_he_keeps_to_the_road_and_stands_when_it_is_let_go()
    {
        VirtualJoystick stick = Bind().m_MoveJoystick;
        Touch(stick);
        Touch(stick, new(-12, -12));
        Play(1);
        Assert.Equal(MoveDirect.Left, Hero.m_TowardDirect);
        // Full tilt on the diagonal gives 3 * 0.71 = 2.1 units a second to the left; upwards the
        // road's edge stops him at about 0.35.
        Assert.InRange(Hero.Node.Position.X, -2.3f, -2);
        Assert.InRange(Hero.Node.Position.Y, 0.3f, 0.4f);
        Touch(stick, isDown: false);
        Play(0.04f);
        Assert.Equal((HeroState.Idle, Vector2.Zero), (Hero.m_CurrentState, Hero.m_RigidBody.Velocity));
    }

    [Fact]
    public void Automatic_controls_leave_him_to_himself()
    {
        HeroControlEventHandler controls = Bind(isAuto: true);
        controls.SetInputType(HeroControlEventHandler.InputType.PC_Keyboard);
        Touch(controls.m_MoveJoystick);
        Touch(controls.m_MoveJoystick, new(-50, 0));
        Hold(Keys.Space);
        Play(1);
        // About 1.1 seconds of his own walk at 3 units a second lead right, although stick and
        // Space were both used.
        Assert.InRange(Hero.Node.Position.X, 3, 3.5f);
        Assert.Empty(done);
    }

    [Theory]
    [InlineData(0, 1, "fixed: still right of its place")]
    [InlineData(1, 0.5f, "floating: from where the finger came down")]
    [InlineData(7, 0.5f, "unknown: floating")]
    [InlineData(2, -1, "dynamic: it was dragged along")]
    public void The_setting_says_where_the_middle_of_the_stick_is(int setting, float axis, string why)
    {
        GameSetting.getInstance().SaveSettings_JoystickType(setting);
        VirtualJoystick stick = Bind().m_MoveJoystick;
        // The finger comes down 40 right of the middle, goes to 240 and back to 68. Fixed, 68 is
        // beyond full tilt: 1. Floating, 68 - 40 = 28 points are half tilt. Dynamic, the middle
        // has followed towards 240, so 68 lies to its left: -1.
        foreach (float x in new[] { 40, 240, 68 }) Touch(stick, new(x, 0));
        Assert.True(Math.Abs(stick.Axis.X - axis) < 0.01f, why);
    }

    [Fact]
    public void Charges_are_spent_at_a_touch_and_come_back_one_by_one()
    {
        Bind();
        // The third tap still lands on the button but casts nothing, as both charges are gone.
        for (int i = 0; i < 3; i++) Assert.True(Stage.Interface.Finger.Tap(blink));
        Assert.Equal(2, done.Count(what => what == "cast Blink"));
        // Only one charge cools down at a time: one is back after 10 seconds, the second needs 10
        // more.
        Play(10.1f);
        Assert.Equal(1, blink.m_CurCharge);
        Play(10.1f);
        Assert.Equal(2, blink.m_CurCharge);
    }

    [Fact]
    public void A_one_time_button_acts_as_often_as_it_has_charges_however_long_one_waits()
    {
        var twice = new BtnSkill(new(HeroSkill.NameCode.Blink, coolDown: 1) { m_Charge = 2 }, "icons/skills/axe") { IS_ONE_TIME = true };
        var controls = new HeroControlEventHandler(twice);
        Stage.Scene.Add(new Canvas("controls") { controls });
        int casts = 0;
        controls.ActionActiveSkill = (_, isCast) =>
        {
            casts++;
            isCast();
        };
        foreach (int left in (int[])[1, 0, 0])
        {
            Play(0.02f);
            Assert.True(Stage.Interface.Finger.Tap(twice));
            // Even a cooldown started by hand and waited out three times over gives a one-time
            // button no charge back. The third round taps with none left and must not cast.
            twice.StartCoolDown(1);
            Play(3);
            Assert.Equal((left, left > 0), (twice.m_CurCharge, twice.CanActive()));
        }
        Assert.Equal(2, casts);
    }

    [Theory]
    [InlineData(false, "prepare Grenade, cast Grenade")]
    [InlineData(true, "prepare Grenade")]
    public void An_aimed_skill_leaves_with_the_finger_unless_he_has_fallen_meanwhile(bool falls, string expected)
    {
        HeroControlEventHandler controls = Bind();
        Touch(grenade);
        Assert.Same(grenade.m_Joystick, controls.m_CurJoystickAttack);
        // Falls between touch and release, so the skill is prepared but never cast, and the
        // controls are switched off.
        if (falls) Hero.DoDie();
        Touch(grenade, isDown: false);
        Assert.Equal((expected, !falls), (string.Join(", ", done), controls.Active));
    }

    [Fact]
    public void Keys_and_pad_count_only_when_chosen_and_the_first_skill_wins()
    {
        HeroControlEventHandler controls = Bind();
        Hold(Keys.Space);
        controls.SetInputType(HeroControlEventHandler.InputType.PC_Keyboard);
        // E and R go down together and only Blink, the first button, is prepared; the pad does not
        // count while the keyboard is chosen.
        Hold(Keys.E, Keys.R, Key.Pad(0));
        Hold(Keys.Space);
        // Space stays down through a second step and fires no second time.
        Hold(Keys.Space);
        controls.SetInputType(HeroControlEventHandler.InputType.PS4_GamePad);
        // With Blink barred, pad button 4 leaves no entry, and button 5 prepares Grenade.
        controls.SetCanActiveSkill(blink.m_SkillData, false);
        Hold(Key.Pad(4));
        Hold();
        Hold(Key.Pad(5));
        Assert.Equal(["prepare Blink", "fire", "cast Blink", "prepare Grenade"], done);
    }

    [Fact]
    public void The_edges_redden_even_for_the_last_hit()
    {
        BloodScreen blood = Bind().m_BloodScreen!;
        while (Hero.IS_ALIVE) Hero.DoHittedByEnemies(Hit(5000));
        Play(0.36f);
        Assert.Equal(0.75f, blood.Alpha, 0.1f);
        Play(0.4f);
        Assert.Equal(0, blood.Alpha);
    }
}
