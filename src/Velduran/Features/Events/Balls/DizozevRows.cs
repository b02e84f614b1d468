/*
 * Draws the monsters of the ball game from the database rows, which the constructor sorts once by
 * rank and, for mobs, by attack type. GenEnemy picks free cells of the board and pairs each with a
 * row, and DrawBoss gives a boss without a cell. Nothing is placed here: the caller gets pairs to
 * spawn.
 */
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>Decides which monsters come in a round, and where.</summary>
sealed class DizozevRows
{
    readonly List<DBDizozevEnemy> dbMobsMelee, dbMobsGunner, dbMiniBosses, dbBosses;
    readonly float gunnerMobSpawnPercent = DBHelper.GetConfigFloat("dizozev_gunner_over_mele_spawn_rate", 0.2f);

    public DizozevRows()
    {
        List<DBDizozevEnemy> dbMobs = Of(EnemyRank.Mob);
        dbMobsMelee = dbMobs.FindAll(static row => row.atk_type == nameof(EnemyAttackType.Melee));
        dbMobsGunner = dbMobs.FindAll(static row => row.atk_type == nameof(EnemyAttackType.Gunner));
        (dbMiniBosses, dbBosses) = (Of(EnemyRank.MiniBoss), Of(EnemyRank.Boss));

        static List<DBDizozevEnemy> Of(EnemyRank rank) => DBHelper.GetListDizozevEnemy().FindAll(row => row.enemy_rank == rank.ToString());
    }

    public DBDizozevEnemy DrawBoss() => Dice.Pick(dbBosses);

    /// <summary>Four full rows for an empty board, otherwise one: the fuller the board, the more gaps it has.</summary>
    public List<(int Cell, DBDizozevEnemy Row)> GenEnemy(int round, DizozevBoard board)
    {
        int mobs = board.GetEnemyOnBoardCount();
        // The mini boss round is kept out even with an empty board, since only the path below
        // draws a mini boss.
        if (round == 1 || (mobs == 0 && round != MINI_BOSS_ROUND))
            return [.. DizozevBoard.CellsOfRows(1, 4).Where(board.IsFree).Select(cell => (cell, DrawMob()))];

        // With 10 mobs on the board 5 come, or 3 while a boss stands.
        int count = (mobs <= 6 ? 6 : mobs <= 24 ? 5 : 4) - (board.dizozevBoss != null ? 2 : 0);
        int[] cells = [.. DizozevBoard.CellsOfRows(1, 1).Where(board.IsFree)];
        Dice.Shuffle(cells.AsSpan());
        return [.. cells.Take(count).Select((cell, place) => (cell, round == MINI_BOSS_ROUND && place == 0 ? Dice.Pick(dbMiniBosses) : DrawMob()))];
    }

    /// <summary>
    /// A rate of 0.2 makes the bound 20: a roll of 19 gives a gunner, 20 a melee mob.
    /// </summary>
    DBDizozevEnemy DrawMob() => Dice.Pick(Dice.Between(1, 100) < (int)(gunnerMobSpawnPercent * 100) ? dbMobsGunner : dbMobsMelee);
}
