using Velduran.Engine;

namespace Velduran;

/// <summary>The hero in battle: walks on until an enemy is in reach, stands and shoots until it has fallen, and walks on.</summary>
sealed partial class HeroController : CharacterBase, IRunHero
{
    /// <param name="model">With all its stats, see <see cref="HeroModel.CalcStats"/>.</param>
    /// <param name="team">Heroes of the other team come from the right.</param>
    public HeroController(HeroModel model, PlayTeam team = PlayTeam.Team_A)
        : base(team == PlayTeam.Team_A ? DBHelper.GetLookOf(model.m_NameCode) : model.m_NameCode, team, GameLayer.HeroHitBox)
    {
        m_HeroData = m_HeroDataCurrent = model;
        m_ZombieTargetAttack = new(m_HitboxCollider);
        m_Powers = [Relics = new(this), Perks = new(this)];
        Looks.Landed = SpawnBullet;
    }

    /// <summary>The stats that every battle begins with.</summary>
    public HeroModel m_HeroData { get; private set; }

    /// <summary>The stats as they are now; its HP is the health that is left.</summary>
    public HeroModel m_HeroDataCurrent { get; private set; }

    public ZombieTargetAttack m_ZombieTargetAttack { get; }

    /// <summary>What fights along with the hero.</summary>
    public List<IHeroPower> m_Powers { get; }

    public WornRelics Relics { get; }

    /// <summary>He fights other heroes, with the stats of his team.</summary>
    public bool IN_ARENA { get; init; }

    /// <summary>He wears the player's relics, gloves and helmet; an opponent wears nothing.</summary>
    public bool IsPlayers => m_PlayTeam == PlayTeam.Team_A;

    /// <summary>His stats are the sum of all that the player has.</summary>
    public bool HasPlayersStats => IsPlayers && !IN_ARENA;

    /// <summary>Neither held back nor out of the fight.</summary>
    public bool IsFighting => IS_ALIVE && !IS_PAUSE && m_CurrentState != HeroState.Win && !InGameBase.IsDecided;

    public event Action? m_OnLoadHeroDataFinish;

    /// <summary>Other stats for the same figure; he keeps a copy.</summary>
    public void SetHeroData(HeroModel model)
    {
        m_HeroData = model.Clone();
        LoadHeroData();
    }

    /// <summary>Forgets what the battle has done to his stats.</summary>
    public void LoadHeroData()
    {
        m_HeroDataCurrent = m_HeroData.Clone();
        Perks.RaiseStats();
        m_OnLoadHeroDataFinish?.Invoke();
    }

    /// <summary>Ready for a battle.</summary>
    public void ResetHero()
    {
        ResetData();
        StartControl();
    }

    /// <summary>Healthy, standing, and with nothing left of the battle before.</summary>
    public void ResetData()
    {
        foreach (IHeroPower power in m_Powers) power.ResetData();
        m_HeroData.ResetHero();
        m_HeroDataCurrent = m_HeroData.Clone();
        Perks.RaiseStats();
        m_HeroDataCurrent.ResetHero();
        m_InRoomHPLoss = m_OriginDamReceive = 0;
        ResetFighter();
        EndAllThatLasts();
        IS_ALIVE = CAN_FOCUS = m_CanMove = m_CanHittedMelee = m_CanHittedGun = m_RigidBody.IsSimulated = Looks.Active = true;
        m_CanControl = false;

        HandleStateChanged(HeroState.Idle);
        Looks.Reset();
        Looks.Move(0);
        ShowUIInfo(true);
    }

    public void UpdateHeroMainStat(HeroMainStat stat, double value)
    {
        m_HeroData.ApplyMainStatHero(stat, value);
        m_HeroDataCurrent.ApplyMainStatHero(stat, value);
        Perks.RaiseStats();
    }

    /// <summary>How much a relic does for him; 0 unless he wears it.</summary>
    public double RelicValue(RelicNamecode relic, int index = 0) => IsPlayers ? RelicUtils.WornValue(relic, index) : 0;

    public int RelicLevel(RelicNamecode relic) => IsPlayers ? RelicUtils.WornLevel(relic) : 0;

    protected override void Created()
    {
        bullets = GamePrefabManager.getInstance().GetHeroBullet(m_HeroData.m_NameCode);
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, OnEnemyDie);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_HERO_MAIN_STAT_CHANGED, OnHeroMainStatChanged);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_RELIC, Relics.Reload);
        IngameNotificationCenter.AddObserver(GameEvent.EVENT_UPGRADE_MAINSTAT, OnUpgradeMainStat);
        ResetHero();
    }

    protected override void PhysicsStep()
    {
        if (Leader != null) FollowLeader(Leader);
        if (Leader != null || IS_PAUSE || !IS_ALIVE || m_WaitRespawn) return;
        UpdateImmortal();
        UpdateKnockback();
        if (UpdateFreezing()) return;
        if (!IsPosing)
        {
            UpdateTarget();
            UpdateMoving();
            UpdateAttack();
        }
        UpdateHealing();
    }

    /// <summary>Only the player's own hero grows with the player.</summary>
    void OnHeroMainStatChanged(IReadOnlyDictionary<string, object>? data)
    {
        if (game.m_Hero != this || data?["list_update_stat"] is not IReadOnlyDictionary<HeroMainStat, double> stats) return;
        foreach ((HeroMainStat stat, double value) in stats) UpdateHeroMainStat(stat, value);
        UpdateHP(trails: false);
    }

    void OnUpgradeMainStat(IReadOnlyDictionary<string, object>? data)
    {
        if (game.m_Hero == this) GamePrefabManager.getInstance().m_PrefUpgrade.Play(Node.Position);
    }
}
