using Velduran.Engine;

namespace Velduran;

/// <summary>The referee: lets two teams in, gives the signal, and says who has won when one is down or the time is up.</summary>
sealed class ArenaController : Node
{
    const float ChargeSeconds = 1, SignSeconds = 2;

    readonly double m_ATKScale = DBHelper.GetConfigFloat("arena_atk_scale", 1), m_HPScale = DBHelper.GetConfigFloat("arena_hp_scale", 10);
    readonly Colosseum colosseum = new();
    readonly Dictionary<HeroMainStat, double> stats1, stats2;
    bool isFighting;

    /// <param name="TEST_MODE">Chance says how strong each side is.</param>
    public ArenaController(ArenaPlayerData player, ArenaPlayerData opponent, bool TEST_MODE = false) : base("arena")
    {
        (m_PlayerData1, m_PlayerData2) = (player, opponent);
        (stats1, stats2) = (ModHeroStat(player, TEST_MODE), ModHeroStat(opponent, TEST_MODE));
        Add(colosseum);
        Add(m_Player1);
        Add(m_Player2);
    }

    public ArenaPlayerData m_PlayerData1 { get; }
    public ArenaPlayerData m_PlayerData2 { get; }
    public ArenaPlayerController m_Player1 { get; } = new(PlayTeam.Team_A);
    public ArenaPlayerController m_Player2 { get; } = new(PlayTeam.Team_B);

    public float m_BattleTime { get; set; } = DBHelper.GetConfigFloat("arena_battle_time", 20);

    /// <summary>Seconds that are left.</summary>
    public float m_CurrentBattleTime { get; private set; }

    public bool END_GAME { get; private set; }

    /// <summary>True when the teams stand face to face, false when that moment is over.</summary>
    public event Action<bool>? Announcing;

    /// <summary>Once, with whether the player has won.</summary>
    public event Action<bool>? Ended;

    /// <summary>There will be no fight.</summary>
    public event Action? CalledOff;

    /// <summary>A fight that is decided stays so.</summary>
    public void ResetBattle()
    {
        if (END_GAME) return;
        StopRoutines();
        Announcing?.Invoke(false);
        (isFighting, m_CurrentBattleTime) = (false, m_BattleTime);
        m_Player1.LoadPlayer(m_PlayerData1, stats1);
        m_Player2.LoadPlayer(m_PlayerData2, stats2);
        Start(ShowAnimBattleStart());
    }

    protected override void Created()
    {
        (InGameManager.getInstance().m_Hero, InGameManager.getInstance().STAND_STILL) = (null, false);
        NotificationCenter.AddObserver(this, NotificationKey.OnHeroDie, OnHeroDie);
        m_CurrentBattleTime = m_BattleTime;
    }

    protected override void FirstFrame()
    {
        try { ResetBattle(); }
        catch (Exception error)
        {
            Log.Error("The teams could not enter the arena", error);
            CalledOff?.Invoke();
        }
    }

    protected override void PhysicsStep()
    {
        if (!isFighting) return;
        m_CurrentBattleTime = Math.Max(0, m_CurrentBattleTime - Clock.StepLength);
        if (m_CurrentBattleTime == 0) EndBattle(isWin: m_Player1.HealthLeft >= m_Player2.HealthLeft);
    }

    /// <summary>A copy of the side's stats in which health grows with attack and luck, so that a fight lasts however they were trained.</summary>
    Dictionary<HeroMainStat, double> ModHeroStat(ArenaPlayerData side, bool byChance)
    {
        const float Weakest = 0.6f, Strongest = 1.6f, HitsToFall = 10;
        var stats = new Dictionary<HeroMainStat, double>(side.hero_main_stat);
        double atk = stats.GetValueOrDefault(HeroMainStat.ATK, 10), hp = stats.GetValueOrDefault(HeroMainStat.HP, 200);
        double luck = 1 + stats.GetValueOrDefault(HeroMainStat.CritChance);
        stats[HeroMainStat.ATK] = m_ATKScale * atk * (byChance ? float.Lerp(Weakest, Strongest, Dice.Fraction()) : 1);
        stats[HeroMainStat.HP] = byChance ? HitsToFall * stats[HeroMainStat.ATK] : m_HPScale * (hp + atk) * luck * luck;
        // By the levels alone a critical hit would add next to nothing, and less than for a side that never trained it.
        stats[HeroMainStat.CritDmg] = Math.Max(stats.GetValueOrDefault(HeroMainStat.CritDmg), DBHelper.GetMainUpgradeValueByLevel(HeroMainStat.CritDmg, 1));
        return stats;
    }

    IEnumerator<Wait> ShowAnimBattleStart()
    {
        colosseum.Open();
        m_Player1.Charge(ChargeSeconds);
        m_Player2.Charge(ChargeSeconds);
        yield return Wait.Seconds(ChargeSeconds);

        Announcing?.Invoke(true);
        yield return Wait.Seconds(SignSeconds);

        Announcing?.Invoke(false);
        SoundConfig.getInstance().PlaySoundCountdownStart();
        isFighting = true;
        m_Player1.StartFight();
        m_Player2.StartFight();
    }

    void OnHeroDie()
    {
        if (!isFighting) return;
        colosseum.Cheer();
        if (m_Player1.GetAliveHeroCount() == 0) EndBattle(isWin: false);
        else if (m_Player2.GetAliveHeroCount() == 0) EndBattle(isWin: true);
    }

    void EndBattle(bool isWin)
    {
        (isFighting, END_GAME) = (false, true);
        m_Player1.EndFight(hasWon: isWin);
        m_Player2.EndFight(hasWon: !isWin);
        if (isWin) colosseum.Celebrate();
        Ended?.Invoke(isWin);
    }
}
