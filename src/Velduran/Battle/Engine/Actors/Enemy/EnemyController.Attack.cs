using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Walks up to the hero and strikes.
partial class EnemyController
{
    const float UsualCooldown = 1;
    const float ShortestArm = 0.85f, Elbow = 0.2f, GunnerReach = 4.2f, FlyingGunnerReach = 3.4f, BossGunnerPart = 0.75f, LungePart = 0.6f;

    /// <summary>A group stands in a row, or it would look like one: each this part of its width behind the one before.</summary>
    const float RowStep = 0.4f;

    float m_CurrentAtkCooldown;

    /// <summary>A push has broken off its attack.</summary>
    bool wasPushedAway;

    bool isHunting;

    /// <summary>Seconds from the hero's coming into reach to the first blow or shot that is aimed.</summary>
    public float m_AtkCooldown { get; set; } = 1;

    /// <summary>Without it, it neither walks nor strikes.</summary>
    public bool CAN_MOVE { get; set; }

    public ZombieDamBox m_ZombieDamBox { get; }

    /// <summary>What it strikes at; without one it never does.</summary>
    public ZombieTargetAttack? m_TargetAttack { get; set; }

    public virtual bool StrikesByHand => m_EnemyData.m_EnemyAtkType == EnemyAttackType.Melee;

    bool IsGunner => m_EnemyData.m_EnemyAtkType == EnemyAttackType.Gunner;

    float Cooldown => m_EnemyData.m_CoolDownATK > 0 ? m_EnemyData.m_CoolDownATK : UsualCooldown;

    /// <summary>The hero is in reach: whoever strikes by hand does so at once. Who was pushed away goes on where it was, or pushes would earn it blows.</summary>
    public void StartAttack()
    {
        IS_ATTACKING = true;
        if (wasPushedAway) return;
        m_CurrentAtkCooldown = m_AtkCooldown;
        if (StrikesByHand) Looks.Swing();
    }

    /// <summary>For this life it keeps to no road and no row, and comes at the hero from any side.</summary>
    public void Hunt(HeroController hero)
    {
        (m_Hero, isHunting) = (hero, true);
        prefabs.Crowd.Leave(this);
        StandAside(Vector2.Zero);
    }

    public void EndAttack() => IS_ATTACKING = false;

    public void SetAttackImmediately() => m_CurrentAtkCooldown = 0;

    public bool CheckCanMove() => CAN_MOVE && !IS_KNOCKING_BACK && !game.STAND_STILL;

    void ResetAttack(bool isBoss, int placeInRow)
    {
        wasPushedAway = isHunting = false;
        ChooseTarget();
        float arm = Math.Max(ShortestArm, Looks.WeaponReach + Elbow), behind = placeInRow * RowStep * Looks.Width;
        float shot = (Looks.Hovers ? FlyingGunnerReach : GunnerReach) * (isBoss ? BossGunnerPart : 1);
        Looks.Lunge = IsGunner ? 0 : behind * LungePart;
        m_ZombieDamBox.Reach = (IsGunner ? shot : arm) + behind;
        m_ZombieDamBox.ResetData();
    }

    /// <summary>The nearest illusion that draws attacks, or else the hero.</summary>
    void ChooseTarget()
    {
        m_TargetAttack = game.FindTargetAttack(this);
        if (m_TargetAttack == null) game.ChangeTargetAttack(this);
    }

    /// <summary>Nobody tramples over a hero who has fallen.</summary>
    void AIUpdateMove()
    {
        bool stands = !CheckCanMove() || IS_ATTACKING || IsFrozen || game.m_Hero is { IS_ALIVE: false };
        float pace = m_EnemyData.m_MoveSpeed * (game.m_Hero?.Relics.EnemyPace ?? 1);
        ApplyMoveVelocity(stands ? default : pace * (isHunting ? TurnToHero() : -Vector2.UnitX));
    }

    /// <summary>Answers the way there. It comes level with him first, as its blows go sideways.</summary>
    Vector2 TurnToHero()
    {
        Vector2 way = m_Hero!.Node.Position - Node.Position;
        Face(way.X < 0 ? MoveDirect.Left : MoveDirect.Right);
        m_ZombieDamBox.TurnTo(m_TowardDirect);
        Looks.Depth = Node.Position.Y;
        return (way with { Y = 2 * way.Y }).ToUnit();
    }

    void AIUpdateAttack()
    {
        if (!IS_ATTACKING || !CheckCanMove()) return;
        m_CurrentAtkCooldown -= Clock.StepLength;
        if (m_CurrentAtkCooldown > 0) return;
        m_CurrentAtkCooldown = Clock.Anew(m_CurrentAtkCooldown, Cooldown);
        DoAttack();
    }

    protected virtual void DoAttack()
    {
        if (m_TargetAttack != null) Looks.Strike(mostSeconds: Cooldown);
    }

    void LandBlow()
    {
        if (!IS_ALIVE) return;
        if (IsGunner) SpawnBullet();
        else m_ZombieDamBox.ResetData();
    }

    protected void SpawnBullet()
    {
        if (m_ZombieDamBox.m_Hero == null || m_TargetAttack == null) return;
        if (!isHunting) m_Hero = m_ZombieDamBox.m_Hero as HeroController;
        var bullet = bullets.Take(Looks.FirePoint).Get<E_BulletController>()!;
        bullet.Node.Scale = Node.Scale;
        bullet.m_ATK = m_ATK;
        bullet.StartMove(m_TargetAttack.m_BoxCollider.Centre, default, BulletFlyType.Forward);
    }
}
