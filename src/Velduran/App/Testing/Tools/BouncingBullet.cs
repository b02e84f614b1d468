/*
 * Flies one kinematic bullet about inside an invisible rectangle around the middle of the scenery.
 * Buttons and keys never move it themselves: they rotate the pivot that carries the crosshairs, or
 * raise m_GiveVelocity. PhysicsStep then reads both, picks the velocity for the coming step and
 * lowers the flag.
 */
using Microsoft.Xna.Framework;
using Microsoft.Xna.Framework.Input;
using Velduran.Engine;

namespace Velduran;

/// <summary>A rig for bounces: Z and X turn the aim, and C sends the bullet that way.</summary>
sealed class BouncingBullet : SingletonPopup<BouncingBullet>
{
    const float Speed = 15, DegreesAFrame = 5, PointsPerUnit = 60;

    /// <summary>From the middle to where the bullet turns back.</summary>
    static readonly Vector2 walls = new(4.1f, 5.3f);

    /// <summary>
    /// Hangs below the pivot, 2.5 units up, so rotating the pivot swings it round the ring without
    /// any position being worked out.
    /// </summary>
    readonly Node m_ShotDirObj = new("aim") { new Sprite("effects/crosshairs") };
    readonly Node m_ShotDirCenter = new("pivot") { new Sprite("effects/ring") };
    readonly Node bullet = new("bullet") { new Sprite("effects/magic_ball") };
    readonly Body m_Rigibody = new() { Kind = BodyKind.Kinematic };
    bool m_GiveVelocity;

    protected override UiNode Build()
    {
        m_ShotDirObj.Position = new(0, 2.5f);
        m_ShotDirCenter.Add(m_ShotDirObj);
        bullet.Add(m_Rigibody);
        return new PopupFrame("Bouncing bullet")
        {
            new Panel("ui/panel_dark")
            {
                Stretch = Stretch.Width, Height = 680,
                Content = [new Scenery(PointsPerUnit) { Stretch = Stretch.Both, Origin = At.Middle, Actors = [m_ShotDirCenter, bullet] }],
            },
            new Row(gap: 8)
            {
                new Button("btnLeft", Style.Blue, "Z", "ui/arrow_left") { OnClick = () => Turn(3) },
                new Button("btnShoot", Style.Orange, "C: shoot") { OnClick = () => m_GiveVelocity = true },
                new Button("btnRight", Style.Blue, "X", "ui/arrow_right") { OnClick = () => Turn(-3) },
            },
        };
    }

    protected override void EveryFrame()
    {
        HeldKeys keys = Stage.Interface.Keys;
        if (keys.Held.Contains(Keys.X)) Turn(-1);
        if (keys.Held.Contains(Keys.Z)) Turn(1);
        // Gathered with |= because frames and physics steps need not alternate: a plain assignment
        // in a later frame could wipe out a press that no step has seen yet.
        m_GiveVelocity |= keys.WentDown(Keys.C);
    }

    protected override void PhysicsStep()
    {
        Vector2 way = m_GiveVelocity ? Speed * MyUtils.RotateVector2(Vector2.UnitY, m_ShotDirCenter.Rotation) : m_Rigibody.Velocity;
        // Looks one step ahead and mirrors only the axis that would cross a wall. With X at 4.0, a
        // speed of 15 to the right and a step of 0.02, next.X is 4.3, beyond 4.1, so X becomes -15
        // while Y keeps its value.
        Vector2 next = bullet.Position + way * Clock.StepLength;
        m_Rigibody.Velocity = new(Math.Abs(next.X) > walls.X ? -way.X : way.X, Math.Abs(next.Y) > walls.Y ? -way.Y : way.Y);
        m_GiveVelocity = false;
    }

    /// <summary>
    /// A click on an arrow passes 3 steps, thus 15 degrees; a held key adds 5 degrees in each
    /// frame, and both keys together cancel out.
    /// </summary>
    void Turn(int steps) => m_ShotDirCenter.Rotation += steps * DegreesAFrame;
}
