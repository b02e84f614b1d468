using Velduran.Engine;

namespace Velduran;

/// <summary>
/// An enemy with one life after another: it comes from its pool, walks to the left until the hero is in reach, strikes
/// again and again, and is back in its pool when the call that killed it returns.
/// </summary>
sealed partial class EnemyController : CharacterBase
{
    const float BossSize = 1.85f, HighestBoss = 4.2f;

    readonly GamePrefabManager prefabs;
    readonly Pool bullets, fallen;
    readonly ZombieDamBox m_ZombieDamBox;
    float appearsIn;

    public EnemyController(string name, GamePrefabManager prefabs) : base(name, PlayTeam.Team_B, GameLayer.Enemy)
    {
        this.prefabs = prefabs;
        bullets = prefabs.GetPrefabEnemyBullet(name);
        fallen = prefabs.GetFallenEnemy(name);
        m_ZombieDamBox = new(this);
        Node.Add(m_ZombieDamBox.Node);
        Looks.Landed = LandBlow;
    }

    /// <summary>The stats of this life, shared by the group that came together.</summary>
    public EnemyModel m_EnemyData { get; private set; } = new();

    public double m_ATK => m_EnemyData.m_ATK;

    /// <summary>A new life begins where its node stands, with nothing left of the last one.</summary>
    /// <param name="stats">With all scales of the battle.</param>
    /// <param name="delay">Seconds until it can be seen and hit.</param>
    /// <param name="placeInRow">The first of a group comes closest to the hero.</param>
    public void DoAppear(EnemyModel stats, float delay, int placeInRow)
    {
        (m_EnemyData, m_HP, m_Hero) = (stats, stats.m_HP, null);
        m_DamHistory.ResetData();
        m_BubbleChat.Hide();
        m_BloodBar.Hide();
        m_BloodBar.SetValue(1, trails: false);

        bool isBoss = stats.m_EnemyRank == EnemyRank.Boss;
        Node.Scale = new(isBoss ? Math.Min(BossSize, HighestBoss / Looks.Height) : 1);
        Looks.Depth = Node.Position.Y;
        Looks.Hovers = stats.move_type == "Fly";
        ResetAttack(isBoss, isBoss ? 0 : placeInRow);

        SetPresent(false);
        appearsIn = delay;
        if (delay <= 0) Appear();
    }

    /// <summary>Back to its pool, without a death.</summary>
    public void DoDisappear()
    {
        SetPresent(false);
        Node.Recycle();
    }

    protected override void PhysicsStep()
    {
        if (IS_ALIVE)
        {
            UpdateMove();
            UpdateAttack();
        }
        else if ((appearsIn -= Clock.StepLength) <= 0) Appear();
    }

    void Appear()
    {
        SetPresent(true);
        Looks.Reset();
        Looks.Move(0);
    }

    void SetPresent(bool isPresent)
    {
        IS_ALIVE = Looks.Active = m_HitboxCollider.IsOn = m_RigidBody.IsSimulated = isPresent;
        Walk(0);
    }
}
