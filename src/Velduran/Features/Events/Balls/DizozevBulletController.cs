using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>Where a ball is and which way it goes. Balls ignore each other.</summary>
record struct BallFlight(Vector2 Place, Vector2 Direction)
{
    public const float Radius = 0.25f;

    /// <summary>The least part of its way that leads up or down; a flatter ball would cross the court for minutes.</summary>
    const float LeastRise = 0.14f;

    /// <summary>Only a ball that is wedged in a corner has so many within one step.</summary>
    const int MostBounces = 8;

    static readonly ContactLayers collideMask = GameLayer.Enemy | GameLayer.Land;

    /// <summary>Degrees by which a bounce goes astray.</summary>
    public float Wobble { get; set; }

    public readonly bool IsBack => Place.Y <= BaseLine && Direction.Y < 0;

    public readonly Bump LookAhead(Physics physics, float distance) => physics.CastCircle(Place, Radius, Direction, distance, collideMask);

    /// <summary>Up to whatever is in the way, and on from there with the rest: so it passes through nothing, however fast it is.</summary>
    public void Fly(Physics physics, float distance, Action<Bump> bounced)
    {
        for (int bounces = 0; bounces < MostBounces; bounces++)
        {
            Bump bump = LookAhead(physics, distance);
            Place = bump.Centre;
            if (bump.Met == null) return;
            distance -= bump.Distance;
            Vector2 mirrored = Vector2.Reflect(Direction, bump.Normal), astray = Vector2.Rotate(mirrored, MathHelper.ToRadians(Wobble));
            Direction = NotTooFlat(Vector2.Normalize(Vector2.Dot(astray, bump.Normal) > 0 ? astray : mirrored), bump.Normal);
            bounced(bump);
        }
    }

    /// <summary>Tilted away from what it has just left, never into it.</summary>
    static Vector2 NotTooFlat(Vector2 direction, Vector2 normal) => MathF.Abs(direction.Y) >= LeastRise ? direction
        : new(MathF.CopySign(MathF.Sqrt(1 - LeastRise * LeastRise), direction.X), MathF.CopySign(LeastRise, MathF.Abs(normal.Y) > 0.001f ? normal.Y : direction.Y));
}

/// <summary>One ball, from the hero's hand back into the basket.</summary>
sealed class DizozevBulletController : Component, DizozevProjectile
{
    const float damage = 35;

    /// <summary>Units a second. One that is out for long hurries, up to twice as fast.</summary>
    const float Speed = 15, HurriesAfter = 2.5f, HurriesWithin = 3;

    /// <summary>A ball can find a round that repeats itself, between the ceiling and the boss's head: so an old one bounces less truly.</summary>
    const float WobblesAfter = 4, MostWobble = 20;

    const int StepsToGather = 10;

    readonly DizozevGameController game;
    readonly Node trail = new("trail") { new Sprite("fair/balls/trail") { Layer = BattleLayer.Effects, Order = -2 } };
    readonly Action<Bump> bounced;
    BallFlight flight;
    float age, sinceBounce;
    int gathersIn;

    public DizozevBulletController(DizozevGameController game)
    {
        (this.game, bounced) = (game, Bounced);
        _ = new Node("ball") { this, trail, new Node("look") { new Sprite("fair/balls/ball") { Layer = BattleLayer.Effects, Order = -1 }, new Spin(720) } };
        Node.MovesInSteps = true;
    }

    public bool IsBeingCollected => gathersIn > 0;

    public float GetDamage() => damage;

    /// <param name="secondsAgo">Balls leave between two steps, and would otherwise fly in pairs.</param>
    public void Throw(Vector2 direction, float secondsAgo)
    {
        (flight, age, sinceBounce, gathersIn) = (new(Node.Position, direction), 0, 0, 0);
        flight.Fly(Stage.Physics, Speed * secondsAgo, bounced);
        Node.Jump(flight.Place);
        ShowTrail();
    }

    protected override void PhysicsStep()
    {
        if (IsBeingCollected) Gather();
        else Fly();
    }

    void Fly()
    {
        age += Clock.StepLength;
        float distance = Speed * (1 + Math.Clamp((age - HurriesAfter) / HurriesWithin, 0, 1)) * Clock.StepLength;
        sinceBounce += distance;
        flight.Wobble = age < WobblesAfter ? 0 : MostWobble * MathF.Sin(age * age);
        flight.Fly(Stage.Physics, distance, bounced);
        Node.Position = flight.Place;
        if (flight.IsBack)
        {
            (gathersIn, sinceBounce) = (StepsToGather, 0);
            game.GetCollectBulletPosition(flight.Place);
        }
        ShowTrail();
    }

    void Gather()
    {
        Node.Position = Vector2.Lerp(Node.Position, game.GetCollectBulletPosition(flight.Place), 1f / gathersIn);
        if (--gathersIn > 0) return;
        Node.Recycle();
        game.playerController.CatchBall();
        game.AddBulletCollected();
    }

    void Bounced(Bump bump)
    {
        sinceBounce = 0;
        if (bump.Met!.Get<DizozevEnemyController>() is not { } enemy)
        {
            SoundConfig.getInstance().PlaySoundBallWall();
            return;
        }
        enemy.Hit(this);
        game.IncreasePlayerCombo(1);
        SoundConfig.getInstance().PlaySoundBallHit(game.playerCurrentCombo);
        GamePrefabManager.getInstance().Burst(DizozevBursts.Strike, bump.Centre - bump.Normal * BallFlight.Radius);
    }

    /// <summary>It grows again after each bounce, so that it never sticks into what the ball came from.</summary>
    void ShowTrail() => (trail.Rotation, trail.Scale) = (flight.Direction.ToDegrees(), new(0.75f * Math.Min(1, sinceBounce), 0.9f));
}
