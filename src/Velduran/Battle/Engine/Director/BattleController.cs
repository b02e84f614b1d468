using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The director of the battles: puts up the land, sends wave after wave, keeps the clock, and notices how it ends. What
/// differs between the story and the dungeons is told by a <see cref="BattleMode"/>.
/// </summary>
sealed partial class BattleController(GameCameraController camera, BlackSplash splash) : Component
{
    const float m_SpawnEnemyDelay = 0.75f, LastFallSeconds = 0.5f;

    readonly InGameManager game = InGameManager.getInstance();
    readonly GameDataManager run = GameDataManager.getInstance();

    GamePrefabManager prefabs = null!;

    /// <summary>The number of the battle, or of its part after the end: a delayed step of an earlier one does nothing.</summary>
    int number;

    public InGameBase inGameBase { get; set; } = null!;

    public HeroController hero { get; set; } = null!;

    public BattleMode Mode { get; private set; } = null!;

    public GameMode m_GameMode => Mode.Mode;

    public RoomModel roomModel { get; private set; } = null!;

    /// <summary>Where skills put what they send out.</summary>
    public Node m_SkillHolder { get; } = new("skills");

    /// <summary>Whoever wants to know what happens, in the order in which they learn of it.</summary>
    public List<IBattleListener> Listeners { get; } = [];

    /// <summary>There are coins in whoever falls.</summary>
    public bool DropsGold => Mode.KillsPay && roomModel.m_DropGold && !Constants.DISABLE_GOLD_DROP;

    /// <summary>Won or lost; what comes next is already on its way.</summary>
    public bool END_GAME { get; private set; } = true;

    /// <summary>Off on the way into a dungeon: no tutorial may begin in the dark.</summary>
    public bool ENABLE_TUT { get; set; } = true;

    /// <summary>Attempts at this battle, the running one included.</summary>
    public int play_count { get; private set; }

    /// <summary>Another battle takes the place of the running one, at once. False, and nothing changes, when it has no room to play in.</summary>
    public bool SpawnBattle(BattleMode mode)
    {
        mode.Battle = this;
        if (mode.LoadRoom() is not { } room)
        {
            Log.Error($"There is no room to play {mode}");
            return false;
        }
        Mode?.BattleIsLeft();
        (Mode, roomModel, play_count) = (mode, room, 1);
        run.m_TimeStartRoom = (float)Clock.Now;
        GenMap();
        GenEnemy();
        Tell(listener => listener.BattleSpawned());
        StartBattle();
        return true;
    }

    /// <summary>The same battle from its first wave.</summary>
    public void StartBattle()
    {
        Begin(wave: 0);
        Mode.BattleStarts();
        Tell(listener => listener.BattleStarted());
        After(m_SpawnEnemyDelay, StartWave);
    }

    /// <summary>The player calls the boss that won before.</summary>
    public void DoAttackBoss()
    {
        play_count++;
        m_LoopNormalWave = false;
        Begin(wave: roomModel.m_ListWaveData.Count - 1);
        Tell(listener => listener.BattleStarted());
        StartBossWave(delay: 0);
    }

    /// <summary>A step of this battle, in game time and never at once; it does not come if another battle has begun by then.</summary>
    public void After(float seconds, Action step)
    {
        int mine = number;
        Stage.Timers.After(Math.Max(seconds, Clock.StepLength), () => { if (mine == number && !IsGone) step(); });
    }

    /// <summary>Nothing happens any more in this battle but what follows now.</summary>
    public void Close()
    {
        number++;
        END_GAME = true;
        StopClock();
    }

    /// <summary>It is given up for another, which begins in the dark.</summary>
    public void LeaveBattle(float seconds)
    {
        Close();
        Darken(seconds);
        Tell(listener => listener.BattleLeft());
    }

    /// <summary>Hides the rest of this battle until the next one begins.</summary>
    public void Darken(float seconds) => splash.DoFadeInBlackSplash(seconds);

    /// <summary>From 0 to 1; whatever tells of the fight fades along with it.</summary>
    public float Darkness => splash.Alpha;

    /// <summary>Dark at once, and clear again a moment later.</summary>
    public void Flash() => splash.DoBlackSplash();

    protected override void Created()
    {
        prefabs = GamePrefabManager.getInstance();
        EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, OnEnemyDie);
        NotificationCenter.AddObserver(this, NotificationKey.OnHeroDie, news => { if (news.sender == hero) DoBattleFail("die"); });
    }

    protected override void Destroyed() => Mode?.BattleIsLeft();

    protected override void PhysicsStep()
    {
        UpdateBossTimer();
        BringBackStrays();
    }

    /// <summary>Everyone who will come is made now, so that no wave stutters.</summary>
    void GenEnemy()
    {
        foreach (EnemyGroupModel group in roomModel.m_ListWaveData.SelectMany(wave => wave.m_ListSubwaveData).SelectMany(subwave => subwave.m_ListGroupData))
        {
            if (group.m_EnemyNamecode == EnemyNameCode.None) SimpleLog.LogError($"EnemyNamecodeNone: {roomModel.m_RoomId.Replace("_", " - ")}");
            prefabs.GetPrefabEnemy(group.m_EnemyNamecode);
        }
    }

    void Begin(int wave)
    {
        Close();
        ClearBattle();
        hero.ResetHero();
        hero.Node.Jump(Vector2.Zero);
        camera.StartFollow(hero.Node);
        (game.STAND_STILL, END_GAME, ENABLE_TUT) = (false, false, true);
        (current_wave_index, current_sub_wave_index, m_BossTime, m_CurrentBossTime) = (wave, 0, 0, 0);
        m_MapBGController.ShowBoss(false);
        splash.DoBlackSplash();
    }

    void ClearBattle()
    {
        foreach (EnemyController enemy in listAliveEnemy) enemy.DoDisappear();
        listAliveEnemy.Clear();
        prefabs.ClearEnemyBullets();
        Tell(listener => listener.BattleCleared());
    }

    /// <summary>The last one falls slowly, the land grows bright again, and the winner may walk out of the picture.</summary>
    void OnWinBattle()
    {
        Close();
        game.STAND_STILL = Mode.StandsAfterEnd;
        game.DoSlowMotionStart();
        Stage.Timers.AfterReal(LastFallSeconds, game.DoSlowMotionEnd);
        game.ShakeCamBig();
        m_MapBGController.ShowBoss(false);
        camera.StopFollow();
        SoundConfig.getInstance().PlaySoundVictory();
        Mode.Win();
        Tell(listener => listener.BattleWon());
    }

    /// <summary>The first of death and time counts.</summary>
    void DoBattleFail(string reason)
    {
        if (END_GAME) return;
        Close();
        game.STAND_STILL = Mode.StandsAfterEnd || reason == "time";
        camera.StopFollow();
        Mode.Lose(reason);
        Tell(listener => listener.BattleLost(reason));
    }

    /// <summary>One that fails keeps neither the others nor the battle from going on.</summary>
    void Tell(Action<IBattleListener> news)
    {
        foreach (IBattleListener listener in Listeners)
        {
            try { news(listener); }
            catch (Exception error) { Log.Error($"{listener} failed in a battle", error); }
        }
    }
}
