using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

enum EnemyState { None, Appear, Idle, Run, Attack, Hitted, Die }

/// <summary>
/// An enemy with one life after another: it comes from its pool, walks to the left until the hero is in reach, strikes
/// again and again, and is back in its pool when the call that killed it returns.
/// </summary>
partial class EnemyController : CharacterBase
{
    const float BossSize = 1.85f, HighestBoss = 4.2f;

    /// <summary>World units a second at which it makes room, or moves up.</summary>
    const float ShufflePace = 3;

    readonly GamePrefabManager prefabs;
    readonly Pool bullets, fallen;
    float appearsIn;
    bool isShuffling;

    /// <summary>Why it is not alive, while it is not.</summary>
    EnemyState absence;

    public EnemyController(string name, GamePrefabManager prefabs) : base(name, PlayTeam.Team_B, GameLayer.Enemy)
    {
        this.prefabs = prefabs;
        bullets = prefabs.GetPrefabEnemyBullet(name);
        fallen = prefabs.GetFallenEnemy(name);
        m_ZombieDamBox = new(this);
        Looks.Landed = LandBlow;
        Seen.MovesInSteps = true;
    }

    /// <summary>The stats of this life, shared by the group that came together.</summary>
    public EnemyModel m_EnemyData { get; private set; } = new();

    public double m_ATK => m_EnemyData.m_ATK;

    public EnemyState m_CurrentState =>
        IS_ALIVE ? IS_ATTACKING ? EnemyState.Attack : IS_MOVING ? EnemyState.Run : EnemyState.Idle : absence;

    /// <summary>Whether its coming as a boss is told.</summary>
    public bool NEED_WARNING { get; set; } = true;

    /// <summary>Ready for a new life where its node stands, with nothing left of the last one.</summary>
    /// <param name="stats">With all scales of the battle.</param>
    /// <param name="placeInRow">The first of a group comes closest to the hero.</param>
    public virtual void ResetData(EnemyModel stats, int placeInRow)
    {
        (m_EnemyData, m_HP, m_Hero) = (stats, stats.m_HP, null);
        EndLife();
        ResetFighter();
        (absence, Looks.Active) = (EnemyState.None, false);
        m_BloodBar.Hide();
        m_BloodBar.SetValue(1, trails: false);

        bool isBoss = stats.m_EnemyRank == EnemyRank.Boss;
        m_BloodBar.SetShowHp(isBoss);
        Node.Scale = new(isBoss ? Math.Min(BossSize, HighestBoss / Looks.Height) : 1);
        StandAside(Vector2.Zero);
        Looks.Hovers = stats.move_type == "Fly";
        Looks.Glides = stats.m_EnemyNameCode is EnemyNameCode.golden_dragon or EnemyNameCode.tyrant_dragon;
        ResetAttack(isBoss, isBoss ? 0 : placeInRow);
    }

    /// <param name="delay">Seconds until it can be seen and hit.</param>
    public void DoAppear(float delay)
    {
        (absence, appearsIn) = (EnemyState.Appear, delay);
        if (delay <= 0) Appear();
    }

    /// <summary>Back to its pool, without a death.</summary>
    public void DoDisappear()
    {
        EndLife();
        m_OnDie = null;
        Node.Recycle();
    }

    /// <summary>Only its looks turn: it walks and strikes to the left all the same.</summary>
    public void SetDirectToward(MoveDirect direct) => Face(direct == MoveDirect.None ? MoveDirect.Right : direct);

    /// <summary>Is seen so many world units from where it is, at once.</summary>
    public void StandAside(Vector2 aside)
    {
        Seen.Jump(aside / Node.Scale);
        (Looks.Depth, isShuffling) = (Node.Position.Y + aside.Y, false);
    }

    /// <summary>One physics step on the way there, on its own legs.</summary>
    public void StepAside(Vector2 aside)
    {
        float way = aside.X / Node.Scale.X - Seen.Position.X, step = ShufflePace * Clock.StepLength / Node.Scale.X;
        Seen.Position += new Vector2(Math.Clamp(way, -step, step), 0);
        bool shuffles = !IS_MOVING && Math.Abs(way) > step;
        if (shuffles != isShuffling && !IS_MOVING) Looks.Move(shuffles ? ShufflePace : 0);
        isShuffling = shuffles;
    }

    public void SendBossAppear() => Warn(NotificationKey.OnBossAppear);

    public void SendBossAppearFinish() => Warn(NotificationKey.OnBossAppearFinish);

    protected override void Created() => game.m_OnNotifyChangeTarget += ChooseTarget;

    protected override void Destroyed() => game.m_OnNotifyChangeTarget -= ChooseTarget;

    protected override void PhysicsStep()
    {
        if (IS_PAUSE) return;
        if (IS_ALIVE)
        {
            UpdateKnockback();
            AIUpdateMove();
            AIUpdateAttack();
        }
        else if (absence == EnemyState.Appear && (appearsIn -= Clock.StepLength) <= 0) Appear();
    }

    void Appear()
    {
        SetPresent(true);
        Looks.Active = true;
        Looks.Reset();
        Looks.Move(0);
        prefabs.Crowd.Join(this);
    }

    void EndLife()
    {
        absence = EnemyState.Die;
        prefabs.Crowd.Leave(this);
        m_BubbleChat.Hide();
        StopRoutines();
        EndFreezing();
        m_ZombieDamBox.EndDamage();
        SetPresent(false);
    }

    void SetPresent(bool isPresent)
    {
        IS_ALIVE = CAN_FOCUS = CAN_GET_DAM = CAN_MOVE = m_HitboxCollider.IsOn = m_RigidBody.IsSimulated = isPresent;
        Stand();
    }

    void Warn(string news)
    {
        if (NEED_WARNING) NotificationCenter.PostNotification(this, news, new Dictionary<string, object> { ["enemy"] = this });
    }
}
