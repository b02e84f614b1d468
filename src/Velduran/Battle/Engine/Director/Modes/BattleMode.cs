namespace Velduran;

/// <summary>
/// What sets one kind of battle apart: who comes, how long it may last, what is paid, and what follows its end. The
/// <see cref="BattleController"/> plays it and never asks which kind it is.
/// </summary>
abstract class BattleMode(GameMode mode, int level)
{
    const double LeastStat = 0.1, GoldOfKill = 10;
    const float BossSeconds = 20;

    public GameMode Mode => mode;

    /// <summary>Of the story or of the dungeon.</summary>
    public int Level { get; protected set; } = level;

    /// <summary>The battle that plays this; known before anything else is asked.</summary>
    public BattleController Battle { get; set; } = null!;

    /// <summary>Seconds of rest before a wave.</summary>
    public virtual float RestBeforeWave => 0.75f;

    /// <summary>Seconds from the beginning of a wave to its first enemies.</summary>
    public virtual float RestBeforeEnemies => 0;

    /// <summary>The last wave comes with music and a warning.</summary>
    public virtual bool AnnouncesBoss => false;

    /// <summary>Whoever falls bursts into coins, because there is gold for him.</summary>
    public virtual bool KillsPay => false;

    /// <summary>Everyone stays where they are, however it ends; otherwise only when the time is up.</summary>
    public virtual bool StandsAfterEnd => false;

    /// <summary>Heroes who fight along behind the player's.</summary>
    public virtual IReadOnlyList<HeroModel> Companions => [];

    /// <summary>The player's pets fight along, too.</summary>
    public virtual bool HasPets => true;

    /// <summary>The room with the strength of its level; nothing when there is none to play.</summary>
    public abstract RoomModel? LoadRoom();

    public virtual void BattleStarts() { }

    public virtual void WaveStarts() { }

    public virtual void SubwaveStarts() { }

    public virtual void EnemyFalls(EnemyController enemy) { }

    public virtual void WaveIsBeaten() { }

    /// <summary>Another battle takes its place, or the scene ends: whatever it has lent the hero goes back.</summary>
    public virtual void BattleIsLeft() { }

    public abstract void Win();

    /// <param name="reason">"die" or "time".</param>
    public abstract void Lose(string reason);

    /// <summary>Makes a monster of the tables one of this battle.</summary>
    public virtual void Scale(EnemyModel enemy, double hpScale, double atkScale) =>
        SetStats(enemy, enemy.m_HP * hpScale, enemy.m_ATK * atkScale);

    /// <summary>What a monster of this chapter leaves the player.</summary>
    protected static double GoldOfKillIn(RoomModel chapter) => chapter.m_DropGoldScale * GoldOfKill * GameSession.Current.Get<HeroMainStatModel>().GoldFactor;

    protected static void SetStats(EnemyModel enemy, double hp, double atk) =>
        (enemy.m_HP, enemy.m_ATK) = (Math.Max(LeastStat, hp), Math.Max(LeastStat, atk));

    /// <summary>For <see cref="WaveStarts"/>: the boss must fall in time.</summary>
    protected void TimeLastWave()
    {
        if (Battle.IsLastWave) Battle.StartClock(BossSeconds);
    }

    /// <summary>The view grows dark in the second half of the wait.</summary>
    protected void LeaveAfter(float seconds, Action where)
    {
        float half = seconds / 2;
        Battle.After(half, () => Battle.Darken(half));
        Battle.After(seconds, where);
    }
}
