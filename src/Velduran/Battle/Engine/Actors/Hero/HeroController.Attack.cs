using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Looks for a target and shoots at it.
sealed partial class HeroController
{
    const float LongestGap = 0.1f, BarAboveBar = 0.25f;

    /// <summary>Where a volley goes whose target has fallen meanwhile.</summary>
    static readonly Vector2 aheadOfFeet = new(4, 0.5f);

    readonly Collider[] enemyFoundColliders = new Collider[50];
    readonly Dictionary<MainStatModel, double> hastes = [];
    Pool bullets = null!;
    float m_CurrentAtkCooldown, nextShotIn;
    int shotsLeft;
    Vector2 aim;

    /// <summary>Someone exactly this far away is not yet a target.</summary>
    public float m_AttackRange { get; set; } = 4;

    /// <summary>Kept until it falls, however far it gets; a hero who is steered by hand takes whoever is nearest.</summary>
    public CharacterBase? m_CurrentTarget { get; private set; }

    public BulletFlyType bullet_FlyType { get; set; } = BulletFlyType.Forward;

    /// <summary>Seconds between two attacks.</summary>
    public float m_AtkCooldown => 1 / m_HeroDataCurrent.m_ASPD;

    /// <summary>How near his next attack is. Only a hero who is steered by hand has one: nobody else waits for it.</summary>
    public CooldownBar? m_CooldownBar { get; private set; }

    /// <summary>He alone strikes faster by this share, until the same source says 0.</summary>
    /// <param name="source">Where it stands among the player's stats, if he has those.</param>
    public void Hasten(MainStatModel source, double share)
    {
        if (HasPlayersStats)
        {
            source.value = share;
            GameDataManager.getInstance().m_HeroMainStat.UpdateStatWithoutNoti(HeroMainStat.ASPD);
            return;
        }
        hastes[source] = share;
        m_HeroDataCurrent.m_ASPD = (float)hastes.Values.Aggregate((double)m_HeroData.m_ASPD, static (speed, haste) => speed * (1 + haste));
    }

    void AddCooldownBar() => Node.Add(new Node("cooldown") { (m_CooldownBar = new() { Height = m_BloodBar.Height + BarAboveBar }) });

    void UpdateTarget()
    {
        if (IsSteered || m_CurrentTarget is not { IS_ALIVE: true }) m_CurrentTarget = GetClosestInRadius(Reach);
        if (m_CurrentTarget == null) IS_ATTACKING = false;
    }

    void UpdateAttack()
    {
        if (game.STAND_STILL) return;
        m_CurrentAtkCooldown -= Clock.StepLength;
        m_CooldownBar?.SetValue(1 - m_CurrentAtkCooldown / m_AtkCooldown);
        nextShotIn -= Clock.StepLength;
        if (shotsLeft > 0 && nextShotIn <= 0) Shoot();
        if (m_CurrentTarget != null && m_CurrentAtkCooldown <= 0) DoAttack();
    }

    CharacterBase? GetClosestInRadius(float radius)
    {
        CharacterBase? closest = null;
        float best = radius * radius;
        foreach (Collider collider in Stage.Physics.Find(Node.Position, radius, GameLayer.Fighters, enemyFoundColliders))
        {
            if (this.Opponent(collider) is not { CAN_FOCUS: true } other) continue;
            float distance = Vector2.DistanceSquared(Node.Position, other.Node.Position);
            if (distance < best) (closest, best) = (other, distance);
        }
        return closest;
    }

    /// <summary>At once, however long ago the last one was.</summary>
    public void DoAttack()
    {
        if (IsPosing || m_CurrentTarget == null) return;
        // What the last step has overshot counts, or many a level of attack speed would change nothing.
        float overshot = Math.Clamp(m_CurrentAtkCooldown, -Clock.StepLength, 0);
        (IS_ATTACKING, m_CurrentAtkCooldown) = (true, m_AtkCooldown + overshot);
        Looks.Strike(mostSeconds: m_AtkCooldown);
    }

    void SpawnBullet()
    {
        if (IsPosing || m_WaitRespawn) return;
        aim = m_CurrentTarget?.m_HitboxCollider.Centre ?? Node.ScenePosition + aheadOfFeet * new Vector2((int)m_TowardDirect, 1);
        shotsLeft = Dice.Happens(m_HeroDataCurrent.m_TripleShotChance) ? 3 : Dice.Happens(m_HeroDataCurrent.m_DoubleShotChance) ? 2 : 1;
        SoundConfig.getInstance().PlaySoundCrossbow();
        Shoot();
    }

    void Shoot()
    {
        shotsLeft--;
        nextShotIn = Math.Min(m_AtkCooldown / 5, LongestGap);
        var bullet = bullets.Take(Looks.FirePoint).Get<HeroBulletController>()!;
        (bullet.m_Hero, bullet.m_DmgRatio) = (this, 1);
        bullet.StartMove(aim, (aim - m_HitboxCollider.Centre).ToUnit(), bullet_FlyType);
    }

    void StopAttack() => (m_CurrentTarget, shotsLeft, IS_ATTACKING) = (null, 0, false);

    void OnEnemyDie(EnemyController enemy)
    {
        if (game.m_Hero == this) GameDataManager.getInstance().m_KilledEnemiesTotal++;
        if (enemy == m_CurrentTarget) m_CurrentTarget = null;
    }
}
