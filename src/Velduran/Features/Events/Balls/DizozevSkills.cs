/*
 * Holds the three skills and the projectiles they send out. Each skill owns a pool, and its
 * CastSkill launches from the hero's place with a velocity worked out there. From then on the
 * projectile runs by itself: contacts with enemies come in through Entered and go to Meet, while
 * PhysicsStep watches for the end of the flight. Despawn gives the node back to the pool and
 * reports to the game, so each way of ending has to go through it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>What the hero can buy with balls instead of throwing them.</summary>
interface DizozevSkill
{
    void CastSkill();
}

/// <summary>A fan of three that burst on whoever they meet. The balls need not wait for them.</summary>
sealed class DizozevSkill_MagicBall(DizozevGameController game) : DizozevSkill
{
    const float Speed = 10;

    /// <summary>
    /// Six are made ready, enough for two casts of three.
    /// </summary>
    readonly Pool projectiles = DizozevSkillProjectile.Pool(game, 6, () => new Dizozev_MagicBall_Projectile(game));

    public void CastSkill()
    {
        foreach (float degrees in (ReadOnlySpan<float>)[120, 90, 60])
        {
            DizozevSkillProjectile.Launch(projectiles, game.playerController.Node.Position, Directions.FromDegrees(degrees) * Speed);
            // Goes up once for each ball launched and down once in its Despawn, so a cast adds 3
            // and the count is back where it was when all three are gone.
            game.playerController.currentAliveMagicBallCount++;
        }
        SoundConfig.getInstance().PlaySoundMagicBall();
    }
}

/// <summary>Straight up through a whole column.</summary>
sealed class DizozevSkill_PiercingArrow(DizozevGameController game) : DizozevSkill
{
    const float Speed = 10;

    readonly Pool projectiles = DizozevSkillProjectile.Pool(game, 2, () => new Dizozev_PiercingArrow_Projectile(game));

    public void CastSkill()
    {
        DizozevSkillProjectile.Launch(projectiles, game.playerController.Node.Position, new(0, Speed));
        SoundConfig.getInstance().PlaySoundPiercingArrow();
    }
}

/// <summary>In an arc whose top lies over the middle of the board, through everyone on the way up and down.</summary>
sealed class DizozevSkill_ThrowAxe(DizozevGameController game) : DizozevSkill
{
    static readonly Vector2 parabolPeek = new(0, 4);

    readonly Pool projectiles = DizozevSkillProjectile.Pool(game, 2, () => new Dizozev_ThrowAxe_Projectile(game));

    public void CastSkill()
    {
        Vector2 from = game.playerController.Node.Position;
        // The speed that just reaches height h is the root of 2·h·gravity. It needs a hero below
        // the peak: at the same height the division in the next line would be by zero.
        float rise = MathF.Sqrt(2 * (parabolPeek.Y - from.Y) * Body.Gravity);
        // The climb lasts rise / gravity, and the sideways speed covers -from.X in that time. Were
        // gravity 10 and the hero at (3, -4), h would be 8, rise about 12.65, the climb 1.265
        // seconds and the sideways speed -2.37, which ends at x = 0.
        DizozevSkillProjectile.Launch(projectiles, from, new(-from.X * Body.Gravity / rise, rise));
        SoundConfig.getInstance().PlaySoundAxe();
    }
}

/// <summary>What a skill sends through the board. Each one that is gone lets the game look how the turn goes on.</summary>
abstract class DizozevSkillProjectile : Component, DizozevProjectile, IContactListener
{
    const float GoneBeyond = 10;

    readonly float skillDamage;
    readonly Missile kind;

    /// <param name="damage">Unless the configuration has one under this key.</param>
    protected DizozevSkillProjectile(DizozevGameController game, string key, float damage, Missile kind)
    {
        (Game, this.kind) = (game, kind);
        // A missing key yields -1, so it falls back to the given damage, and so does a configured
        // zero or negative number.
        skillDamage = DBHelper.GetConfigFloat(key, -1) is > 0 and var configured ? configured : damage;
        Body.GravityScale = kind.Gravity;
        // Only enemies are met, not the rims, which lie on the Land layer. A projectile that
        // should heed a rim has to check for it by itself, as the magic ball does.
        kind.Dress(new Node("projectile") { this, Body, new CircleCollider(kind.Radius) { Layer = GameLayer.Bullet, Meets = GameLayer.Enemy } });
    }

    protected DizozevGameController Game { get; }

    protected Body Body { get; } = new();

    public static Pool Pool(DizozevGameController game, int amount, Func<DizozevSkillProjectile> make)
    {
        var pool = new Pool(game.bulletGroup, () => make().Node);
        pool.Prepare(amount);
        return pool;
    }

    /// <summary>
    /// The velocity is set at each launch, since a node from the pool may have flown before. Its
    /// angle also turns the node to face its way.
    /// </summary>
    public static void Launch(Pool pool, Vector2 from, Vector2 velocity) => pool.Take(from, velocity.ToDegrees()).Get<Body>()!.Velocity = velocity;

    public float GetDamage() => skillDamage;

    void IContactListener.Entered(Collider mine, Collider other)
    {
        GamePrefabManager.getInstance().Burst(kind.Impact!, Node.Position, size: kind.Size);
        Meet(other.Get<DizozevEnemyController>()!);
    }

    /// <summary>
    /// Does not end the flight, so the arrow and the axe go on to the next enemy and hit each one
    /// they enter.
    /// </summary>
    protected virtual void Meet(DizozevEnemyController enemy)
    {
        enemy.Hit(this);
        SoundConfig.getInstance().PlaySoundCrossbow();
    }

    protected virtual void Despawn()
    {
        Node.Recycle();
        Game.SetUseSkill(false);
    }

    protected override void PhysicsStep()
    {
        // Checks both ends: the arrow leaves above, the axe falls out below. Sideways nothing is
        // checked.
        if (MathF.Abs(Node.Position.Y) >= GoneBeyond) Despawn();
    }
}

sealed class Dizozev_MagicBall_Projectile(DizozevGameController game) : DizozevSkillProjectile(game, "dizozev_skill_magicball_damage", 40,
    new("effects/magic_ball") { Size = 0.8f, Gravity = 0, Spin = 360, Glow = SkillLights.Violet, Trail = SkillStreams.VioletTail, Impact = SkillBursts.VioletBlast })
{
    const float explodeRadius = 1;

    readonly Collider[] caught = new Collider[10];

    protected override void Meet(DizozevEnemyController enemy)
    {
        // The enemy that was touched gets no hit of its own; it is found by this search like its
        // neighbours. The array is kept between blasts and has room for 10 colliders.
        foreach (Collider near in Stage.Physics.Find(Node.Position, explodeRadius, GameLayer.Enemy, caught)) near.Get<DizozevEnemyController>()!.Hit(this);
        SoundConfig.getInstance().PlaySoundMagicBallImpact();
        Game.ShakeCam(0.08f, 4, 8);
        Despawn();
    }

    protected override void Despawn()
    {
        // Counted down before the base reports to the game, so that whatever looks at the count
        // there no longer finds this ball in it.
        Game.playerController.currentAliveMagicBallCount--;
        base.Despawn();
    }

    /// <summary>The rims send it back, so that none is wasted by a hero who stands beside one.</summary>
    protected override void PhysicsStep()
    {
        // True only beyond the rim and still heading outwards. Were the limit 3, a ball at 3.1
        // with speed 5 would turn to -5; in the next step the product is negative, so it does not
        // flip back while still outside.
        if (Node.Position.X * MathF.Sign(Body.Velocity.X) > HalfWidth - BallFlight.Radius) Body.Velocity *= new Vector2(-1, 1);
        base.PhysicsStep();
    }
}

/// <summary>
/// Without gravity it keeps the straight line that the skill gave it, and it takes 90 damage unless
/// the configuration says otherwise.
/// </summary>
sealed class Dizozev_PiercingArrow_Projectile(DizozevGameController game) : DizozevSkillProjectile(game, "dizozev_skill_piercingarrow_damage", 90,
    new("effects/piercing_arrow") { Radius = 0.35f, Gravity = 0, Glow = SkillLights.Ice, Trail = SkillStreams.IceTail, Impact = SkillBursts.Steel });

/// <summary>
/// Sets no Gravity of its own, unlike the two above: its arc depends on being pulled down.
/// </summary>
sealed class Dizozev_ThrowAxe_Projectile(DizozevGameController game) : DizozevSkillProjectile(game, "dizozev_skill_throwaxe_damage", 50,
    new("effects/axe") { Radius = 0.4f, Spin = -900, Trail = SkillStreams.Axes, Impact = SkillBursts.Steel });
