/*
 * Holds the state of one game and passes it from phase to phase through UpdatePhase. A round runs
 * SpawnPhase, AimPhase, BattlePhase, EnemyAttackPhase, EnemyMovePhase and back to SpawnPhase.
 * Phases are ended by routines, by the balls reporting through AddBulletCollected, or by skills
 * through SetUseSkill. A win, the hero's death or a call from outside leads to EndGame, which pays
 * and then returns to Ready. IsPlaying guards the payment, so whichever way out comes first clears
 * it.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>
/// Leads a game with the balls from phase to phase. Whatever decides a hit or a death happens in physics steps, so the frame rate
/// changes nothing but how long the pauses between them take.
/// </summary>
sealed partial class DizozevGameController : Component
{
    public const int PlayerBulletCount = 15;

    const float AfterVolley = 0.5f, AfterSkill = 0.2f, CheerSeconds = 1.1f;

    readonly CameraControl cameraControl;
    int PlayerStartShootingBulletCount, BulletCollected;

    /// <summary>
    /// The hero is built before the interface and both receive this object half made: UIDizozev is
    /// still null while the hero's constructor runs, but bulletGroup is already set by its
    /// initialiser.
    /// </summary>
    public DizozevGameController(CameraControl cameraControl)
    {
        this.cameraControl = cameraControl;
        playerController = new(this);
        UIDizozev = new(this);
        _ = new Node(nameof(DizozevGameController)) { enemyGroup, bulletGroup, playerController.Node, playerController.collectingBallIcon, UIDizozev, this };
    }

    public DizozevBoard Board { get; } = new();

    public DizozevPlayerController playerController { get; }

    public UIDizozev UIDizozev { get; }

    /// <summary>Everything that flies.</summary>
    public Node bulletGroup { get; } = new(nameof(bulletGroup));

    public DizozevGameState CurrentState { get; private set; }

    public bool IsPlaying { get; private set; }

    /// <summary>The round.</summary>
    public int Level { get; set; }

    public int totalMobKills { get; private set; }

    /// <summary>How often the balls have hit in this round.</summary>
    public int playerCurrentCombo { get; private set; }

    /// <summary>Where the balls of this volley gather, once the first is back.</summary>
    public Vector2? collectBulletPosition { get; private set; }

    /// <summary>
    /// Before round 20 a missing boss means nothing; from then on it means that it has been beaten.
    /// </summary>
    bool IsWon => Level >= BOSS_ROUND && Board.dizozevBoss == null;

    /// <summary>Whatever the last phase still waited for is forgotten.</summary>
    public void UpdatePhase(DizozevGameState state)
    {
        // Asking for the current phase again does nothing, and EndGame relies on that when the
        // phase itself has called it.
        if (state == CurrentState) return;
        CurrentState = state;
        SimpleLog.Log($"Mini Event Dizozev: Update Phase {state}");
        // This also cancels a change of phase still waiting in GoOnAfter or EndVolley, so a
        // delayed one cannot override the new phase.
        StopRoutines();
        UIDizozev.ShowSkill();
        switch (state)
        {
            case DizozevGameState.Ready: GetReady(); break;
            case DizozevGameState.StartGame: Start(StartGame()); break;
            case DizozevGameState.SpawnPhase: Start(SpawnEnemies()); break;
            case DizozevGameState.AimPhase: LetAim(); break;
            case DizozevGameState.BattlePhase: SimpleLog.Log("Mini Event Dizozev: Battling"); break;
            case DizozevGameState.EnemyAttackPhase: Start(EnemiesAttack()); break;
            case DizozevGameState.EnemyMovePhase: Start(EnemiesMove()); break;
            case DizozevGameState.EndGame: EndGame(); break;
        }
    }

    /// <summary>Stops everything and pays, once for each game.</summary>
    /// <param name="onDone">When the prize has been looked at.</param>
    public void EndGame(Action? onDone = null)
    {
        // Without a running game nothing is paid and onDone is not called.
        if (!IsPlaying) return;
        // Has to be read before the phase changes: it is true only if the EndGame phase led here
        // and the hero lives, that is, after a win. Leaving early gives false.
        bool isCheered = CurrentState == DizozevGameState.EndGame && !playerController.isDead;
        // Cleared before UpdatePhase, which calls EndGame again when the game is ended from
        // outside; that inner call then returns at once and nothing is paid twice.
        IsPlaying = false;
        UpdatePhase(DizozevGameState.EndGame);
        playerController.Halt();
        foreach (DizozevEnemyController enemy in Board.Enemies) enemy.Halt();
        foreach (Node flying in bulletGroup.Children) flying.Recycle();
        PayAndShow(isCheered, onDone).Forget();
    }

    /// <summary>So many balls are about to fly.</summary>
    public void BeginVolley(int count)
    {
        PlayerStartShootingBulletCount = count;
        UpdatePhase(DizozevGameState.BattlePhase);
        // With no ball in the air none could report back, so the volley ends itself. This has to
        // follow UpdatePhase, which would stop the delay that EndVolley starts.
        if (count == 0) EndVolley();
    }

    /// <summary>The first ball that comes back says where all gather, and the hero goes there.</summary>
    public Vector2 GetCollectBulletPosition(Vector2 landing)
    {
        if (collectBulletPosition == null) collectBulletPosition = playerController.GatherNear(landing.X);
        return collectBulletPosition.Value;
    }

    public void AddBulletCollected()
    {
        // Each ball has to report exactly once: of 15 thrown the fifteenth ends the volley, and
        // with one missing the phase would go on waiting.
        if (++BulletCollected == PlayerStartShootingBulletCount) EndVolley();
    }

    /// <summary>A skill begins, or one of its projectiles is gone.</summary>
    public void SetUseSkill(bool isUsing)
    {
        // Once the volley has begun, a late report from a skill is ignored and cannot cut it
        // short.
        if (CurrentState != DizozevGameState.AimPhase) return;
        bool areMagicBallsOut = playerController.currentAliveMagicBallCount > 0;
        // Magic balls do not block the aim: while any are out the hero may still throw.
        playerController.isUsingSkill = isUsing && !areMagicBallsOut;
        UIDizozev.ShowSkill(isBusy: isUsing);
        if (isUsing) return;

        // The order decides: a win comes before an empty hand, and an empty hand before an empty
        // board. An emptied board is filled again without raising Level.
        if (IsWon) UpdatePhase(DizozevGameState.EndGame);
        else if (playerController.CurrentPlayerBullet == 0) GoOnAfter(AfterSkill, DizozevGameState.EnemyAttackPhase);
        else if (Board.Enemies.Count == 0) GoOnAfter(AfterSkill, DizozevGameState.SpawnPhase);
        else if (!areMagicBallsOut) Toast.showToast("MiniEvent/your_turn_to_shoot", 2.5f);
    }

    public void IncreasePlayerCombo(int count) => UIDizozev.SetCombo(playerCurrentCombo += count);

    public void AddMobKills(int count) => totalMobKills += count;

    public void ShakeCam(float intensity, int shakes, float speed) => cameraControl.Shake(intensity, shakes, speed);

    protected override void Created()
    {
        // The pools are filled before the first game, sparing the first spawns that work.
        foreach (DBDizozevEnemy row in DBHelper.GetListDizozevEnemy()) PrepareEnemies(row);
        NotificationCenter.AddObserver(this, GameEvent.APPLICATION_QUIT, LeaveWithWindow);
        UpdatePhase(DizozevGameState.Ready);
    }

    /// <summary>It pays as when the player leaves, and nobody is there to see it.</summary>
    void LeaveWithWindow()
    {
        if (IsPlaying) OfflineLogic.GetMiniEventDizozevReward(Level, totalMobKills);
        // Keeps a later EndGame from paying for the same game.
        IsPlaying = false;
    }

    void GoOnAfter(float seconds, DizozevGameState state) => StartAfter(seconds, () => UpdatePhase(state));

    void GetReady()
    {
        ResetGame();
        playerController.SetReadyUI();
        UIDizozev.UpdateUI();
        UIDizozev.SetReadyUI();
        SoundConfig.getInstance().PlayMusicGamemode();
    }

    /// <summary>
    /// Each Despawn takes its monster off the board, which is what brings this loop to its end.
    /// </summary>
    void ResetGame()
    {
        while (Board.Enemies.Count > 0) Board.Enemies[^1].Despawn();
        (Level, totalMobKills, playerCurrentCombo) = (1, 0, 0);
    }

    IEnumerator<Wait> StartGame()
    {
        SimpleLog.Log("Mini Event Dizozev: Start Game");
        // From here on leaving is paid for, even during the hero's entrance.
        IsPlaying = true;
        UIDizozev.FadeOutBanner();
        playerController.ResetPlayer();
        yield return Wait.Seconds(DizozevPlayerController.EntranceSeconds);
        playerController.SetBattleUI();
        UIDizozev.SetRound(Level);
        UIDizozev.SetBattleUI();
        UpdatePhase(DizozevGameState.SpawnPhase);
    }

    /// <summary>
    /// Clears what the last volley left, so that the next first ball chooses a new gathering place.
    /// </summary>
    void LetAim()
    {
        SimpleLog.Log("Mini Event Dizozev: Player Aiming");
        (BulletCollected, collectBulletPosition) = (0, null);
        playerController.ReloadPlayerBullet();
    }

    /// <summary>
    /// Whether the game is won is asked after the pause, not before. A boss struck by the last ball
    /// needs 0.2 s to die, and the 0.5 s leave time for that.
    /// </summary>
    void EndVolley() => StartAfter(AfterVolley, () => UpdatePhase(IsWon ? DizozevGameState.EndGame : DizozevGameState.EnemyAttackPhase));

    async Task PayAndShow(bool isCheered, Action? onDone)
    {
        int kills = totalMobKills;
        // The prize is asked for before the cheering, so the payment does not depend on the waits
        // that follow. On failure the error takes the place of the popup, and the game still goes
        // back to Ready.
        var (answer, prize) = OfflineLogic.GetMiniEventDizozevReward(Level, kills);
        if (isCheered)
        {
            playerController.Cheer();
            await CallFuncDelay.RealSeconds(CheerSeconds);
        }
        if (answer.success == 0) ErrorMgr.ShowError(answer);
        else await PopupMiniEventReward1.ShowRewardAsync(prize, "MiniEvent/dizozev_reward_title", UIDizozev.TellEnd(playerController.isDead ? Level : null, kills), playerController.isDead);
        // The game's node may have gone during the waits; then neither the caller nor the phases
        // are touched.
        if (IsGone) return;
        onDone?.Invoke();
        UpdatePhase(DizozevGameState.Ready);
    }
}
