using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

// Takes hits, and falls.
partial class EnemyController
{
    const float NumberScatter = 0.2f, OnHitDamFXDeltaTime = 0.2f;
    const float KnockbackPart = 0.9f, m_TimeWaitDisappear = 2;

    readonly HeroMainStatModel heroStats = GameSession.Current.Get<HeroMainStatModel>();
    HeroController? m_Hero;
    double lastHitShownAt;
    DelayedCall thaw;
    Routine? doom;

    public double m_HP { get; protected set; }

    public bool CAN_GET_DAM { get; set; }

    /// <summary>Hears of the end of this life only, be it death or expiry.</summary>
    public Action<EnemyController>? m_OnDie { get; set; }

    bool IsFrozen => m_RigidBody.Kind == BodyKind.Static;

    public double GetHPRatio() => m_HP / m_EnemyData.m_HP;

    public override bool CanHitted() => IS_ALIVE && CAN_FOCUS && CAN_GET_DAM;

    public override bool DoHitted(DamModel hit)
    {
        if (!IS_ALIVE || !m_DamHistory.ReceiveDam(hit.m_InstanceID) || !CAN_GET_DAM) return false;
        // Once the battle is decided, what was in the air hits nobody: neither a boss who has won nor the winner.
        if (InGameBase.IsDecided || m_Hero is { IS_ALIVE: false }) return true;

        HeroMainStat bonus = m_EnemyData.m_EnemyRank == EnemyRank.Mob ? HeroMainStat.NormalEnemyDmg : HeroMainStat.BossDmg;
        double dam = hit.m_Dam * (1 + heroStats.GetHeroMainStat(bonus));
        LoseHealth(dam);
        UpdateGetDamEffect(dam, hit.m_IsCrit);
        if (hit.m_Knockback > 0) DoKnockBack(hit.m_Knockback, hit.m_ImpactDirect);
        if (m_HP <= 0) DoDie();
        return true;
    }

    /// <summary>Along the road only. Who is frozen stays, and so does who cannot walk: push by push it would slide out of the hero's reach.</summary>
    public void DoKnockBack(float force, Vector2 direction)
    {
        if (IsFrozen || IS_KNOCKING_BACK || m_EnemyData.m_MoveSpeed == 0) return;
        wasPushedAway |= IS_ATTACKING;
        StartKnockback(new(direction.ToUnit().X * force * KnockbackPart, 0));
    }

    /// <summary>Holds it in its place; it still strikes.</summary>
    public void StartFreezing(float seconds)
    {
        (m_RigidBody.Velocity, m_RigidBody.Kind) = (default, BodyKind.Static);
        Stage.Timers.Cancel(thaw);
        thaw = Stage.Timers.After(seconds, static enemy => ((EnemyController)enemy!).EndFreezing(), this);
    }

    public void EndFreezing()
    {
        Stage.Timers.Cancel(thaw);
        m_RigidBody.Kind = BodyKind.Dynamic;
    }

    /// <summary>Whoever hears of it on the <see cref="EnemyObserverCenter"/> still finds the enemy in its place.</summary>
    public void DoDie()
    {
        if (!IS_ALIVE) return;
        EndLife();
        Looks.Active = false;
        fallen.Take(Seen.ScenePosition).Get<FallenEnemy>()!.Show(Node.Scale, isBoss: m_EnemyData.m_EnemyRank == EnemyRank.Boss, dropsGold: InGameBase.DropsGold);
        TellEnd(NotificationKey.OnEnemyDie);
        DoDisappear();
    }

    /// <summary>Dies by itself after so many seconds; the last call counts.</summary>
    public void ForceDisappear(float seconds)
    {
        doom?.Stop();
        doom = StartAfter(seconds, DoDie);
    }

    public void StartExpire(float seconds) => StartAfter(seconds, () => Expire(animDie: true));

    /// <summary>Its time is over: that is no kill, and nobody is paid for it.</summary>
    /// <param name="animDie">Falls and lies there for a while; otherwise it is gone from sight at once.</param>
    public void Expire(bool animDie)
    {
        if (!IS_ALIVE) return;
        EndLife();
        m_BloodBar.Hide();
        HideShadow();
        if (animDie) Looks.Fall();
        else Looks.Active = false;
        StartAfter(m_TimeWaitDisappear, DoDisappear);
        TellEnd(NotificationKey.OnEnemyExpired);
    }

    protected virtual void LoseHealth(double dam) => m_HP -= dam;

    void TellEnd(string how)
    {
        m_OnDie?.Invoke(this);
        EnemyObserverCenter.PostNotification(how, this);
    }

    void UpdateGetDamEffect(double dam, bool isCrit)
    {
        m_BloodBar.Show();
        if (m_BloodBar.m_ShowHp) m_BloodBar.SetHpValue(Math.Max(0, m_HP));
        m_BloodBar.SetValue(GetHPRatio(), trails: true);
        Looks.Flinch(flash: 1);
        TextDMGEffect.Spawn(GetTextFXPosition() + Anywhere.Around(NumberScatter, NumberScatter), -dam, isCrit, is_hero: false, isSkill: false);

        if (Clock.Now < lastHitShownAt + OnHitDamFXDeltaTime) return;
        lastHitShownAt = Clock.Now;
        prefabs.m_PrefHit.Play(m_HitboxCollider.Centre + Seen.Position * Node.Scale);
    }
}
