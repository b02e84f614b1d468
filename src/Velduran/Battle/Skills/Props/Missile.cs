using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Something that is sent out to hit: how it looks on its way and where it ends.</summary>
sealed record Missile(string Drawing)
{
    /// <summary>How close it must come to hit, in world units.</summary>
    public float Radius { get; init; } = 0.3f;

    /// <summary>Times the drawing's own size.</summary>
    public float Size { get; init; } = 1;

    /// <summary>Degrees a second, counter-clockwise.</summary>
    public float Spin { get; init; }

    /// <summary>How fast it comes down when it is thrown.</summary>
    public float Gravity { get; init; } = 1;

    /// <summary>Is not turned to where it flies.</summary>
    public bool IsUpright { get; init; }

    /// <summary>Light around it.</summary>
    public Color Glow { get; init; }

    public Spray? Trail { get; init; }

    public Spray[]? Impact { get; init; }

    /// <summary>The pool of the running battle, for <see cref="MissileExtensions.TakeMissile"/>.</summary>
    /// <param name="amount">Made in advance.</param>
    public Pool Pool(int amount) => Pool<HeroBulletController>(amount);

    /// <typeparam name="T">What it does when it hits.</typeparam>
    public Pool Pool<T>(int amount) where T : BulletController, new() =>
        GamePrefabManager.getInstance().CreateRecyleBin(typeof(T).Name + this, amount, Make<T>);

    Node Make<T>() where T : BulletController, new()
    {
        var bullet = new T { m_Impact = Impact, curve_MaxSpeed = 20 };
        bullet.m_Rigidbody.GravityScale = Gravity;
        return Dress(new Node("missile")
        {
            bullet, bullet.m_Rigidbody,
            new CircleCollider(Radius) { Layer = GameLayer.Bullet, Meets = GameLayer.Fighters | GameLayer.ShootableObject },
        });
    }

    /// <summary>Gives its looks to whatever flies.</summary>
    public Node Dress(Node node)
    {
        if (Trail != null) node.Add(new Stream(Trail) { Layer = BattleLayer.Effects });
        if (Glow != default) node.Add(new Node("glow") { new Sprite("effects/glow") { Layer = BattleLayer.Effects, Color = Glow } });
        var look = new Node("look") { Scale = new(Size) };
        look.Add(new Sprite(Drawing) { Layer = BattleLayer.Effects });
        if (Spin != 0) look.Add(new Spin(Spin));
        if (IsUpright) look.Add(new KeepRotation());
        node.Add(look);
        return node;
    }
}

static class MissileExtensions
{
    const float MostFlightSeconds = 2, FlightBeyondAim = 0.25f;

    /// <param name="ratio">Times the hero's own damage.</param>
    public static HeroBulletController TakeMissile(this Pool pool, HeroController hero, Vector2 from, double ratio)
    {
        Node node = pool.Take(from);
        node.StopMotions();
        var missile = node.Get<HeroBulletController>()!;
        (missile.m_Hero, missile.m_DmgRatio, missile.m_IsSkill, missile.m_IsPiercing, missile.onEnd) = (hero, (float)ratio, true, false, null);
        return missile;
    }

    /// <summary>Stays where it is put or moved, and hits what it touches.</summary>
    public static void Hover(this HeroBulletController missile, float seconds)
    {
        missile.StartMove(default, default, BulletFlyType.None, seconds);
        (missile.m_Rigidbody.Kind, missile.m_Rigidbody.Velocity, missile.m_Rigidbody.AngularVelocity) = (BodyKind.Kinematic, default, 0);
    }

    /// <summary>In an arc that comes down where it is aimed.</summary>
    public static void Throw(this HeroBulletController missile, Vector2 aim)
    {
        Vector2 way = aim - missile.Node.Position;
        missile.StartMove(aim, way, BulletFlyType.Curve);
        float flight = way.X == 0 ? 0 : MathF.Abs(way.X / missile.m_Rigidbody.Velocity.X);
        missile.m_LifeTime = Math.Min(flight + FlightBeyondAim, MostFlightSeconds);
    }

    /// <summary>Straight to the aim, through everyone on the way, and no further.</summary>
    public static void Strike(this HeroBulletController missile, Vector2 aim, float speed)
    {
        (missile.m_IsPiercing, missile.m_Speed) = (true, speed);
        missile.m_Range = Vector2.Distance(missile.Node.Position, aim);
        missile.StartMove(aim, default, BulletFlyType.Forward);
    }
}
