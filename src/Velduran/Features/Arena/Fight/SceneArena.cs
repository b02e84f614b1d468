using Velduran.Engine;

namespace Velduran;

/// <summary>How a visit to the sand ended. Who has left has lost and is paid nothing; a fight that has not started should cost no ticket.</summary>
enum ArenaOutcome { NotStarted, Left, Lost, Won }

/// <summary>The fight that the arena's scene is to play, and how it went.</summary>
sealed class ArenaBattleData(ArenaPlayerData player, ArenaPlayerData opponent)
{
    public ArenaPlayerData m_ArenaPlayer1 => player;
    public ArenaPlayerData m_ArenaPlayer2 => opponent;

    /// <summary>For testers: chance says how strong each side is.</summary>
    public bool TEST_MODE { get; init; }

    /// <summary>False when the server has not taken the result.</summary>
    public Task<bool> Report { get; set; } = Task.FromResult(true);

    /// <summary>Known when the scene has gone again.</summary>
    public TaskCompletionSource<ArenaOutcome> Outcome { get; } = new(TaskCreationOptions.RunContinuationsAsynchronously);
}

/// <summary>A fight in the arena from the first step onto the sand to the way home. The player only watches.</summary>
sealed class SceneArena : Node
{
    const float ResultAfter = 1.5f, HomeSettles = 0.25f;

    static readonly TimeSpan patienceAtEnd = TimeSpan.FromSeconds(2);

    public static readonly string[] Pages = ["ui", "effects", "arena", Colosseum.Page, "icons/currency", "icons/stats", "portraits/heroes"];

    readonly ArenaBattleData fight;
    readonly ArenaStatus status;
    ArenaOutcome outcome = ArenaOutcome.Left;

    public SceneArena(ArenaBattleData fight) : base(SceneConfig.SCENE_ARENA)
    {
        this.fight = fight;
        m_ArenaController = new(Player, Opponent, fight.TEST_MODE);
        m_ArenaController.Announcing += Announce;
        m_ArenaController.Ended += Settle;
        m_ArenaController.CalledOff += CallOff;
        status = new(m_ArenaController) { OnHome = () => AskToLeave().Forget() };
        Add(m_ArenaController);
        Add(new Canvas("status") { status });
    }

    public static SceneArena? instance => GameSession.Current.Stage.Scene as SceneArena;

    public ArenaController m_ArenaController { get; }

    /// <summary>Of the last fight; it may still be on its way when the player is home.</summary>
    public static Task<bool> Report => GameSession.Current.Get<Keeper>().Next?.Report ?? Task.FromResult(true);

    ArenaPlayerData Player => fight.m_ArenaPlayer1;

    ArenaPlayerData Opponent => fight.m_ArenaPlayer2;

    /// <summary>Leads there and back, and answers on the home screen again. The ticket is the caller's business; the prize is paid here.</summary>
    public static async Task<ArenaOutcome> Fight(ArenaPlayerData player, ArenaPlayerData opponent)
    {
        if (!player.HasHeroes || !opponent.HasHeroes || SceneConfig.IsLoading) return ArenaOutcome.NotStarted;
        ArenaBattleData fight = GameSession.Current.Get<Keeper>().Next = new(player, opponent);
        await Enter(SceneConfig.SCENE_ARENA);
        if (instance?.fight != fight) return ArenaOutcome.NotStarted;

        ArenaOutcome outcome = await fight.Outcome.Task;
        await CallFuncDelay.RealSeconds(HomeSettles);
        return outcome;
    }

    /// <summary>For the fight that was asked for last.</summary>
    public static SceneArena Build() => new(GameSession.Current.Get<Keeper>().Next ?? throw new InvalidOperationException("Null Arena Player"));

    public static void GoToMainBattle() => Enter(SceneConfig.SCENE_HOME).Forget();

    protected override void Created()
    {
        PopupManager.getInstance().HideAll();
        UIHeader.getInstance().PauseX2Speed();
        UIHeader.ForceHide();
        SoundConfig.getInstance().PlayMusicHome();
        QZGameLog.LogEvent(QZGameLogCode.arena_battle_start, Teams());
        NotificationCenter.AddObserver(this, GameEvent.APPLICATION_QUIT, LeaveWithWindow);
    }

    protected override void Destroyed()
    {
        PopupArenaBattleStart.Existing?.Hide();
        SingletonObject<UIHeader>.Existing?.ResumeX2Speed();
        fight.Outcome.TrySetResult(outcome);
    }

    static Task Enter(string scene)
    {
        var entered = new TaskCompletionSource();
        PopupLoading.ShowWithMsg("", true);
        SceneConfig.LoadSceneAsync(scene, progress: null, finish: () =>
        {
            PopupLoading.Hide();
            entered.SetResult();
        });
        return entered.Task;
    }

    void Announce(bool isOn)
    {
        if (isOn) PopupArenaBattleStart.getInstance().Show(Player, Opponent);
        else PopupArenaBattleStart.Existing?.Hide();
    }

    void CallOff()
    {
        outcome = ArenaOutcome.NotStarted;
        GoToMainBattle();
    }

    /// <summary>The prize is the player's before anything shows it, and whatever the server answers.</summary>
    void Settle(bool isWin)
    {
        outcome = isWin ? ArenaOutcome.Won : ArenaOutcome.Lost;
        BaseRewardData reward = OfflineLogic.FinishArenaFight(isWin, Player.m_Power, Opponent.m_Power);
        float seconds = m_ArenaController.m_BattleTime - m_ArenaController.m_CurrentBattleTime;
        QZGameLog.LogEvent(QZGameLogCode.arena_battle_end, [.. Teams(), ("result", isWin ? "win" : "lose"), ("battle_time", $"{seconds:0.00}")]);
        fight.Report = PostMatch(new() { competitor_uid = Opponent.m_CompetitorUid, is_win = isWin ? 1 : 0, point = reward.arena_point });
        Start(ShowPopupResult(isWin, reward));
    }

    /// <summary>Only once: a server whose answer was lost might count it twice.</summary>
    static async Task<bool> PostMatch(SaveArenaMatchData match)
    {
        bool isTaken = (await APIHelper.SaveArenaMatch(match)).ok;
        if (isTaken) Log.Info("save arena match success");
        return isTaken;
    }

    IEnumerator<Wait> ShowPopupResult(bool isWin, BaseRewardData reward)
    {
        yield return Wait.RealSeconds(ResultAfter);
        PopupArenaResult.getInstance().Show(isWin, Player, Opponent, reward);
    }

    /// <summary>The fight waits for the answer.</summary>
    async Task AskToLeave()
    {
        InGameManager.getInstance().PauseGame();
        bool leaves = await PopupMessage.AskAsync("Arena/leave_fight", "Ingame/title_quit_level", "Ingame/exit_level", "Ingame/fight_on", isLoss: true);
        if (!leaves)
        {
            InGameManager.getInstance().ResumeGame();
            return;
        }
        GiveUp();
        GoToMainBattle();
    }

    /// <summary>Whoever leaves a fight has lost it, and wins neither prize nor points. False when it is over already.</summary>
    bool GiveUp()
    {
        if (!OfflineLogic.GiveUpGame()) return false;
        fight.Report = PostMatch(new() { competitor_uid = Opponent.m_CompetitorUid });
        return true;
    }

    void LeaveWithWindow()
    {
        if (GiveUp()) BackgroundWork.Finish(patienceAtEnd);
    }

    (string, object)[] Teams() =>
    [
        ("power", $"{Player.m_Power:00}"), ("list_heroes", Names(Player)), ("enough_power", Player.m_Power >= Opponent.m_Power ? 1 : 0),
        ("enemy_power", $"{Opponent.m_Power:00}"), ("enemy_list_heroes", Names(Opponent)),
    ];

    static string Names(ArenaPlayerData side) => string.Join('|', side.Heroes.Select(static hero => hero.m_NameCode));

    sealed class Keeper
    {
        public ArenaBattleData? Next;
    }
}
