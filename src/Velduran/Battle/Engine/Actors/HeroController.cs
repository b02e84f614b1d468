using Velduran.Engine;

namespace Velduran;

/// <summary>The hero in battle: walks on until an enemy is in reach, stands and shoots until it has fallen, and walks on.</summary>
sealed partial class HeroController : CharacterBase
{
    /// <param name="model">With all its stats, see <see cref="HeroModel.CalcStats"/>.</param>
    /// <param name="team">Heroes of the other team come from the right.</param>
    public HeroController(HeroModel model, PlayTeam team = PlayTeam.Team_A) : base(model.m_NameCode, team, GameLayer.HeroHitBox)
    {
        m_HeroData = m_HeroDataCurrent = model;
        Looks.Landed = SpawnBullet;
    }

    /// <summary>The stats that every battle begins with.</summary>
    public HeroModel m_HeroData { get; }

    /// <summary>The stats as they are now; its HP is the health that is left.</summary>
    public HeroModel m_HeroDataCurrent { get; private set; }

    /// <summary>What fights along with the hero.</summary>
    public List<IHeroPower> m_Powers { get; } = [];

    /// <summary>Healthy, standing, and with nothing left of the battle before.</summary>
    public void ResetHero()
    {
        foreach (IHeroPower power in m_Powers) power.ResetData();
        m_HeroData.ResetHero();
        m_HeroDataCurrent = m_HeroData.Clone();
        m_DamHistory.ResetData();
        (IS_ALIVE, m_RigidBody.IsSimulated) = (true, true);

        StopAttack();
        EndFreezing();
        Walk(0);
        Looks.Reset();
        Looks.Move(0);
        m_BubbleChat.Hide();
        m_BloodBar.Show();
        UpdateHP(trails: false);
    }

    protected override void Created()
    {
        bullets = GamePrefabManager.getInstance().GetHeroBullet(m_HeroData.m_NameCode);
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, OnEnemyDie);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, OnHeroMainStatChanged);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_UPGRADE_MAINSTAT, OnUpgradeMainStat);
        ResetHero();
    }

    protected override void PhysicsStep()
    {
        if (!IS_ALIVE || IsFrozen()) return;
        UpdateTarget();
        UpdateMoving();
        UpdateAttack();
        UpdateHealing();
    }

    /// <summary>Only the player's own hero grows with the player.</summary>
    void OnHeroMainStatChanged(IReadOnlyDictionary<string, object>? data)
    {
        if (game.m_Hero != this || data?["list_update_stat"] is not IReadOnlyDictionary<HeroMainStat, double> stats) return;
        foreach ((HeroMainStat stat, double value) in stats)
        {
            m_HeroData.ApplyMainStatHero(stat, value);
            m_HeroDataCurrent.ApplyMainStatHero(stat, value);
        }
        UpdateHP(trails: false);
    }

    void OnUpgradeMainStat(IReadOnlyDictionary<string, object>? data)
    {
        if (game.m_Hero == this) GamePrefabManager.getInstance().m_PrefUpgrade.Play(Node.Position);
    }
}
