using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum BulletFlyType { None, Forward, Curve, Homing }

/// <summary>Anything that flies and hits. It ages in game time and then waits in its pool for the next flight.</summary>
abstract class BulletController : Component, IContactListener
{
    /// <summary>A thrown shot leaves at this angle, about 22 degrees, whatever its target.</summary>
    static readonly Vector2 throwDirection = new(0.92847669f, 0.37139067f);

    const float FastestThrow = 20;

    protected readonly InGameManager game = InGameManager.getInstance();

    /// <summary>In flight: only then does it hit and age.</summary>
    public bool IS_ACTIVE { get; set; }

    public BulletFlyType m_FlyType { get; private set; }

    /// <summary>Multiplies the shooter's damage.</summary>
    public float m_DmgRatio { get; set; } = 1;

    public float m_Speed { get; set; } = 5;
    public float m_Range { get; set; } = 10;

    /// <summary>Flies on after a hit, and hits each victim once.</summary>
    public bool m_IsPiercing { get; set; }

    public float curve_MaxSpeed { get; set; } = 2.5f;
    public float homing_rorate_speed { get; set; } = 500;

    /// <summary>What a homing flight steers at.</summary>
    public Vector2 homing_target_position { get; set; }

    /// <summary>The number of this flight as an attack.</summary>
    public int m_DmgIDInstance { get; private set; }

    public double m_StartTime { get; set; }
    public float m_LifeTime { get; set; } = 5;
    public Action? onEnd { get; set; }

    /// <summary>What is seen where it ends.</summary>
    public Spray[]? m_Impact { get; init; }

    public Body m_Rigidbody { get; } = new() { Kind = BodyKind.Kinematic };

    /// <param name="targetPos">Where a straight or thrown shot wants to arrive.</param>
    /// <param name="moveDirect">Where a homing shot leaves to, and to which side a thrown one goes.</param>
    /// <param name="force_LifeTime">Above 0 it replaces the seconds that follow from range and speed.</param>
    public void StartMove(Vector2 targetPos, Vector2 moveDirect, BulletFlyType flyType, float force_LifeTime = 0)
    {
        ResetData();
        (IS_ACTIVE, m_FlyType, m_StartTime) = (true, flyType, Clock.Now);
        Vector2 way = targetPos - Node.Position;
        if (flyType == BulletFlyType.Curve) Throw(way, moveDirect.X < 0 ? -1 : 1);
        else if (flyType == BulletFlyType.Homing) Fly(moveDirect);
        else if (flyType == BulletFlyType.Forward)
        {
            Fly(way);
            m_LifeTime = m_Range / m_Speed;
        }
        if (force_LifeTime > 0) m_LifeTime = force_LifeTime;
    }

    /// <summary>A new attack begins.</summary>
    public virtual void ResetData() => m_DmgIDInstance = game.GenDamInstanceID();

    public virtual void End()
    {
        onEnd?.Invoke();
        SpawnImpact(Node.Position);
        IS_ACTIVE = false;
        Node.Recycle();
    }

    public void SpawnImpact(Vector2 position)
    {
        if (m_Impact != null) GamePrefabManager.getInstance().Burst(m_Impact, position, Node.Rotation);
    }

    void IContactListener.Entered(Collider mine, Collider other)
    {
        if (IS_ACTIVE) Touch(other);
    }

    protected virtual void Touch(Collider other)
    {
        if (other.Node.Get<CharacterBase>() is { } victim && Hit(victim) && !m_IsPiercing) End();
    }

    /// <summary>Answers whether it counted.</summary>
    protected abstract bool Hit(CharacterBase victim);

    protected override void PhysicsStep()
    {
        if (IS_ACTIVE && Clock.Now >= m_StartTime + m_LifeTime) End();
        else Steer();
    }

    /// <summary>Before each step of its way.</summary>
    protected virtual void Steer()
    {
        if (m_FlyType != BulletFlyType.Homing) return;
        Vector2 ahead = Directions.FromDegrees(Node.Rotation), wanted = (homing_target_position - Node.Position).ToUnit();
        m_Rigidbody.AngularVelocity = homing_rorate_speed * (ahead.X * wanted.Y - ahead.Y * wanted.X);
        m_Rigidbody.Velocity = m_Speed * ahead;
    }

    protected override void AfterFrame()
    {
        if (IS_ACTIVE && m_FlyType == BulletFlyType.Curve) Node.Rotation = m_Rigidbody.Velocity.ToDegrees();
    }

    void Fly(Vector2 way)
    {
        Vector2 direction = way.ToUnit();
        Node.Rotation = direction.ToDegrees();
        (m_Rigidbody.Kind, m_Rigidbody.Velocity, m_Rigidbody.AngularVelocity) = (BodyKind.Kinematic, m_Speed * direction, 0);
    }

    /// <summary>So that gravity brings it down at the target, if its highest speed allows.</summary>
    void Throw(Vector2 way, int side)
    {
        Vector2 direction = throwDirection * new Vector2(side, 1);
        float gravity = Body.Gravity * m_Rigidbody.GravityScale;
        float drop = 2 * direction.X * (way.X * direction.Y - direction.X * way.Y);
        bool reachesIt = drop > 0;
        if (!reachesIt) direction = way.ToUnit();
        float speed = reachesIt && gravity * way.X != 0 ? MathF.Sqrt(gravity * way.X * way.X / drop) : FastestThrow;
        speed = Math.Min(speed, curve_MaxSpeed);

        (m_Rigidbody.Kind, m_Rigidbody.Velocity, m_Rigidbody.AngularVelocity) = (BodyKind.Dynamic, speed * direction, 0);
        m_LifeTime = 0.25f + 1 / speed;
    }
}
