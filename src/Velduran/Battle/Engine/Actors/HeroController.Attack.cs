/*
 * Runs the hero's fight in steps: PhysicsStep calls UpdateTarget, UpdateMoving and UpdateAttack in
 * that order, so walking and shooting go by the target just chosen. An attack has two halves:
 * DoAttack starts the strike, and SpawnBullet, which the constructor hangs on Looks.Landed, fires
 * the first shot. UpdateAttack fires the rest of the volley, counted by shotsLeft and spaced by
 * nextShotIn.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Walks, looks for a target, and shoots at it.
sealed partial class HeroController
{
    const float LongestGap = 0.1f;

    /// <summary>Where a volley goes whose target has fallen meanwhile.</summary>
    static readonly Vector2 aheadOfFeet = new(4, 0.5f);

    readonly Collider[] enemyFoundColliders = new Collider[50];
    Pool bullets = null!;
    float m_CurrentAtkCooldown, nextShotIn;
    int shotsLeft;
    Vector2 aim;

    /// <summary>Someone exactly this far away is not yet a target.</summary>
    public float m_AttackRange { get; set; } = 4;

    /// <summary>Kept until it falls, however far it gets.</summary>
    public CharacterBase? m_CurrentTarget { get; private set; }

    float AtkCooldown => 1 / m_HeroDataCurrent.m_ASPD;

    protected override void MovingChanged() =>
        NotificationCenter.PostNotification(this, IS_MOVING ? NotificationKey.OnHeroStartMove : NotificationKey.OnHeroStopMove);

    /// <summary>Also once a battle is won: the hero walks on until the next one begins.</summary>
    void UpdateMoving()
    {
        bool stands = m_CurrentTarget != null || game.STAND_STILL;
        Walk(stands ? 0 : (int)m_TowardDirect * m_HeroDataCurrent.m_MoveSpeed);
    }

    void UpdateTarget()
    {
        if (m_CurrentTarget is not { IS_ALIVE: true }) m_CurrentTarget = GetClosestInRadius(m_AttackRange);
    }

    void UpdateAttack()
    {
        if (game.STAND_STILL) return;
        m_CurrentAtkCooldown -= Clock.StepLength;
        nextShotIn -= Clock.StepLength;
        // Needs no target: a volley once begun is finished at the old aim.
        if (shotsLeft > 0 && nextShotIn <= 0) Shoot();
        if (m_CurrentTarget != null && m_CurrentAtkCooldown <= 0) DoAttack();
    }

    CharacterBase? GetClosestInRadius(float radius)
    {
        CharacterBase? closest = null;
        // Squares are compared, which spares the root: a radius of 4 starts best at 16, and
        // someone 3 away lowers it to 9.
        float best = radius * radius;
        foreach (Collider collider in Stage.Physics.Find(Node.Position, radius, GameLayer.Fighters, enemyFoundColliders))
        {
            if (this.Opponent(collider) is not { } other) continue;
            float distance = Vector2.DistanceSquared(Node.Position, other.Node.Position);
            if (distance < best) (closest, best) = (other, distance);
        }
        return closest;
    }

    void DoAttack()
    {
        m_CurrentAtkCooldown = AtkCooldown;
        Looks.Strike(mostSeconds: AtkCooldown);
    }

    void SpawnBullet()
    {
        aim = m_CurrentTarget?.m_HitboxCollider.Centre ?? Node.Position + aheadOfFeet * new Vector2((int)m_TowardDirect, 1);
        // The double is drawn only when the triple fails: chances of 0.2 and 0.5 give a double in
        // 0.8 * 0.5 = 0.4 of volleys.
        shotsLeft = Draws(m_HeroDataCurrent.m_TripleShotChance) ? 3 : Draws(m_HeroDataCurrent.m_DoubleShotChance) ? 2 : 1;
        SoundConfig.getInstance().PlaySoundCrossbow();
        Shoot();
    }

    void Shoot()
    {
        shotsLeft--;
        // At one attack a second the gap is 0.1, as 1 / 5 is longer; at four it is 0.25 / 5 =
        // 0.05.
        nextShotIn = Math.Min(AtkCooldown / 5, LongestGap);
        var bullet = bullets.Take(Looks.FirePoint).Get<HeroBulletController>()!;
        (bullet.m_Hero, bullet.m_DmgRatio) = (this, 1);
        bullet.StartMove(aim, default, BulletFlyType.Forward);
    }

    void StopAttack() => (m_CurrentTarget, shotsLeft) = (null, 0);

    void OnEnemyDie(EnemyController enemy)
    {
        if (enemy == m_CurrentTarget) m_CurrentTarget = null;
    }

    /// <summary>
    /// NextSingle can return 0, which would let a chance of 0 succeed without the first test.
    /// </summary>
    static bool Draws(float chance) => chance > 0 && Random.Shared.NextSingle() <= chance;
}
