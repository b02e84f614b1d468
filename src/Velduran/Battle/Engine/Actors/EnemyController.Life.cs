using Microsoft.Xna.Framework;

namespace Velduran;

// Takes hits, and falls.
sealed partial class EnemyController
{
    const float NumberScatter = 0.2f, NumberHeight = 0.4f, NumberIsReadFor = 0.35f, OnHitDamFXDeltaTime = 0.2f;
    const int NumbersAbove = 3;

    readonly HeroMainStatModel heroStats = GameSession.Current.Get<HeroMainStatModel>();
    HeroController? m_Hero;
    double lastHitShownAt, lastNumberAt;
    int numberRow;

    public double m_HP { get; private set; }

    public double GetHPRatio() => m_HP / m_EnemyData.m_HP;

    public override bool DoHitted(DamModel hit)
    {
        if (!CanHitted() || !m_DamHistory.ReceiveDam(hit.m_InstanceID)) return false;
        // Nobody falls any more once the hero that it shot at has fallen.
        if (m_Hero is { IS_ALIVE: false }) return true;

        bool isMob = m_EnemyData.m_EnemyRank == EnemyRank.Mob;
        double dam = hit.m_Dam * (isMob ? 1 + heroStats.GetHeroMainStat(HeroMainStat.NormalEnemyDmg) : 1);
        m_HP -= dam;
        ShowHit(dam, hit.m_IsCrit);
        if (m_HP <= 0) DoDie();
        return true;
    }

    /// <summary>Whoever hears of it on the <see cref="EnemyObserverCenter"/> still finds the enemy in its place.</summary>
    public void DoDie()
    {
        if (!IS_ALIVE) return;
        SetPresent(false);
        fallen.Take(Node.Position).Get<FallenEnemy>()!.Show(Node.Scale, isBoss: m_EnemyData.m_EnemyRank == EnemyRank.Boss);
        EnemyObserverCenter.PostNotification(NotificationKey.OnEnemyDie, this);
        Node.Recycle();
    }

    void ShowHit(double dam, bool isCrit)
    {
        m_BloodBar.Show();
        m_BloodBar.SetValue(GetHPRatio(), trails: true);
        Looks.Flinch(flash: 1);
        TextDMGEffect.Spawn(NumberPlace(), -dam, isCrit, is_hero: false, isSkill: false);

        if (Clock.Now < lastHitShownAt + OnHitDamFXDeltaTime) return;
        lastHitShownAt = Clock.Now;
        prefabs.m_PrefHit.Play(m_HitboxCollider.Centre);
    }

    /// <summary>Numbers of quick hits stand above each other, or none could be read.</summary>
    Vector2 NumberPlace()
    {
        numberRow = Clock.RealNow < lastNumberAt + NumberIsReadFor ? (numberRow + 1) % NumbersAbove : 0;
        lastNumberAt = Clock.RealNow;
        return GetTextFXPosition() + Anywhere.Around(NumberScatter, NumberScatter) + new Vector2(0, numberRow * NumberHeight);
    }
}
