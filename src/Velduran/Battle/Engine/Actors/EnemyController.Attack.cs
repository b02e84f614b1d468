using Velduran.Engine;

namespace Velduran;

// Walks up to the hero and strikes.
sealed partial class EnemyController
{
    const float FirstCooldown = 1, UsualCooldown = 1;
    const float ShortestArm = 0.85f, Elbow = 0.2f, GunnerReach = 4.2f, FlyingGunnerReach = 3.4f, BossGunnerPart = 0.75f, LungePart = 0.6f;

    /// <summary>A group stands in a row, or it would look like one: each this part of its width behind the one before.</summary>
    const float RowStep = 0.4f;

    float m_CurrentAtkCooldown;

    public bool IS_ATTACKING { get; private set; }

    /// <summary>What it strikes at; without one it never does.</summary>
    public Collider? m_TargetAttack { get; set; }

    bool IsGunner => m_EnemyData.m_EnemyAtkType == EnemyAttackType.Gunner;

    float Cooldown => m_EnemyData.m_CoolDownATK > 0 ? m_EnemyData.m_CoolDownATK : UsualCooldown;

    /// <summary>The hero is in reach: whoever strikes by hand does so at once.</summary>
    public void StartAttack()
    {
        (IS_ATTACKING, m_CurrentAtkCooldown) = (true, FirstCooldown);
        if (m_EnemyData.m_EnemyAtkType == EnemyAttackType.Melee) Looks.Swing();
    }

    public void EndAttack() => IS_ATTACKING = false;

    void ResetAttack(bool isBoss, int placeInRow)
    {
        (IS_ATTACKING, m_TargetAttack) = (false, game.m_Hero?.m_HitboxCollider);
        float arm = Math.Max(ShortestArm, Looks.WeaponReach + Elbow), behind = placeInRow * RowStep * Looks.Width;
        float shot = (Looks.Hovers ? FlyingGunnerReach : GunnerReach) * (isBoss ? BossGunnerPart : 1);
        Looks.Lunge = IsGunner ? 0 : behind * LungePart;
        m_ZombieDamBox.Reach = (IsGunner ? shot : arm) + behind;
        m_ZombieDamBox.ResetData();
    }

    /// <summary>Nobody tramples over a hero who has fallen.</summary>
    void UpdateMove()
    {
        bool stands = IS_ATTACKING || game.STAND_STILL || game.m_Hero is { IS_ALIVE: false };
        Walk(stands ? 0 : -m_EnemyData.m_MoveSpeed);
    }

    void UpdateAttack()
    {
        if (!IS_ATTACKING || game.STAND_STILL) return;
        m_CurrentAtkCooldown -= Clock.StepLength;
        if (m_CurrentAtkCooldown > 0 || m_TargetAttack == null) return;
        m_CurrentAtkCooldown = Cooldown;
        Looks.Strike(mostSeconds: Cooldown);
    }

    void LandBlow()
    {
        if (!IS_ALIVE) return;
        if (IsGunner) SpawnBullet();
        else m_ZombieDamBox.ResetData();
    }

    void SpawnBullet()
    {
        if (m_ZombieDamBox.m_Hero == null || m_TargetAttack == null) return;
        m_Hero = m_ZombieDamBox.m_Hero as HeroController;
        var bullet = bullets.Take(Looks.FirePoint).Get<E_BulletController>()!;
        bullet.Node.Scale = Node.Scale;
        bullet.m_ATK = m_ATK;
        bullet.StartMove(m_TargetAttack.Centre, default, BulletFlyType.Forward);
    }
}
