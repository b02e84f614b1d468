/*
 * Fills the board, lets the monsters strike and moves them on, in three routines that UpdatePhase
 * starts. SpawnEnemies leads to aiming, EnemiesAttack to EnemiesMove, and EnemiesMove raises Level
 * and leads back to spawning. Each changes phase as its last act, because UpdatePhase stops the
 * routines still running, the caller's included. Monsters come from one pool per row id and shots
 * from one per gunner.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;
using static Velduran.DizozevGameConstants;

namespace Velduran;

// The monsters' side of a round: they come, attack and step nearer.
sealed partial class DizozevGameController
{
    const int MobsMadeBefore = 8;
    const float AfterSpawn = 0.6f, BetweenAttacks = 0.06f, AfterAttacks = 0.4f, AfterMoves = 0.2f;

    static readonly Vector2 bossEntrance = new(0, 3);

    readonly Node enemyGroup = new(nameof(enemyGroup));
    readonly DizozevRows rows = new();
    readonly Dictionary<int, Pool> enemyPools = [];
    readonly Dictionary<string, Pool> shotPools = [];

    /// <summary>Lets one drop in, at the middle of a cell or for the boss between two.</summary>
    public DizozevEnemyController Spawn(DBDizozevEnemy row, Vector2 position)
    {
        if (!enemyPools.ContainsKey(row.id)) PrepareEnemies(row);
        var enemy = enemyPools[row.id].Take(position).Get<DizozevEnemyController>()!;
        Board.Add(enemy);
        enemy.Appear(position);
        return enemy;
    }

    /// <summary>
    /// The pool is made at the first request for a gunner's name and kept for later ones.
    /// </summary>
    public Pool ShotsOf(string gunner) =>
        shotPools.GetValueOrDefault(gunner) ?? (shotPools[gunner] = new(bulletGroup, () => new E_DizozevBulletController(gunner).Node));

    /// <summary>
    /// Replaces any pool already held under the same id, so Spawn asks for the key first.
    /// </summary>
    void PrepareEnemies(DBDizozevEnemy row)
    {
        ArtStore.Shared.PrepareFigure(row.name_code);
        enemyPools[row.id] = new(enemyGroup, () => new DizozevEnemyController(this, row).Node);
        enemyPools[row.id].Prepare(row.enemy_rank == nameof(EnemyRank.Mob) ? MobsMadeBefore : 1);
    }

    IEnumerator<Wait> SpawnEnemies()
    {
        SimpleLog.Log("Mini Event Dizozev: Spawn Enemy");
        // The boss comes in this one round only. While it lives, rounds from 21 on bring ordinary
        // rows again.
        if (Level == BOSS_ROUND)
        {
            DBDizozevEnemy boss = rows.DrawBoss();
            Spawn(boss, bossEntrance);
            SoundConfig.getInstance().PlayMusicBoss();
            UIDizozev.ShowBossWarning(boss);
            yield return Wait.Seconds(DizozevBossWarning.Seconds);
        }
        else
            foreach (var (cell, row) in rows.GenEnemy(Level, Board)) Spawn(row, DizozevBoard.GetBlockPositionByIndex(cell));
        yield return Wait.Seconds(AfterSpawn);
        UpdatePhase(DizozevGameState.AimPhase);
    }

    /// <summary>The mobs nearly at once, then the mini-boss, then the boss. Nobody waits for those who cannot reach the hero.</summary>
    IEnumerator<Wait> EnemiesAttack()
    {
        SimpleLog.Log("Mini Event Dizozev: EnemyAttacking");
        UIDizozev.ResetCombo();
        // Shots and leaps take the hero's place when they start, so he must have reached it first.
        yield return Wait.Until(() => !playerController.IsWalking);
        playerController.PutBasketAway();
        // The mobs are copied into the wave, so one that leaves the board after its blow does not
        // disturb the loop.
        DizozevEnemyController?[][] waves = [[.. Board.Mobs], [Board.dizozevMiniBoss], [Board.dizozevBoss]];
        foreach (DizozevEnemyController?[] wave in waves)
        {
            if (!wave.Any(static enemy => enemy is { CanAttack: true })) continue;
            foreach (DizozevEnemyController? enemy in wave)
            {
                if (enemy is not { CanAttack: true }) continue;
                enemy.Attack();
                yield return Wait.Seconds(BetweenAttacks);
            }
            // A mob that has vanished is no longer among the board's enemies and holds nobody up.
            yield return Wait.Until(() => !Board.Enemies.Any(static enemy => enemy.IsAttacking));
            // No next phase is set here: the hero's own fall ends the game when its animation is
            // over.
            if (playerController.isDead) yield break;
            yield return Wait.Seconds(AfterAttacks);
        }
        UpdatePhase(DizozevGameState.EnemyMovePhase);
    }

    /// <summary>The great ones go first and wherever they like; a mob stays behind whoever is in its way.</summary>
    IEnumerator<Wait> EnemiesMove()
    {
        SimpleLog.Log("Mini Event Pun Ball: Enemy Move Forward");
        // The great ones take their new places before the mobs ask what is free, so that no mob
        // steps into one of them.
        Board.dizozevBoss?.MoveForward();
        Board.dizozevMiniBoss?.MoveForward();
        // Cells are counted row by row, so adding the 6 columns gives the cell straight below: 14
        // for 8.
        foreach (DizozevEnemyController mob in Board.Mobs)
            if (Board.IsFree(DizozevBoard.GetBlockIndexByPosition(mob.realPosition) + MAX_COLLUMN)) mob.MoveForward();
        yield return Wait.Seconds(DizozevEnemyLooks.StepSeconds + AfterMoves);
        // The shown count has faded since the attack began; the number itself starts anew here,
        // for the next round.
        playerCurrentCombo = 0;
        UIDizozev.SetRound(++Level);
        UpdatePhase(DizozevGameState.SpawnPhase);
    }
}
