using Microsoft.Xna.Framework;
using static Velduran.DizozevGameConstants;

namespace Velduran;

/// <summary>Who stands where. It goes by the places that the monsters are bound for, never by where they are seen.</summary>
sealed class DizozevBoard
{
    /// <summary>The middle of the upper left cell.</summary>
    static readonly Vector2 baseCoordinate = new(-2.5f, 4);

    readonly List<DizozevEnemyController> enemies = [];

    public IReadOnlyList<DizozevEnemyController> Enemies => enemies;

    public DizozevEnemyController? dizozevMiniBoss => enemies.Find(static enemy => enemy.EnemyRank == EnemyRank.MiniBoss);

    public DizozevEnemyController? dizozevBoss => enemies.Find(static enemy => enemy.EnemyRank == EnemyRank.Boss);

    /// <summary>From the last cell to the first, so those nearest to the hero come first.</summary>
    public List<DizozevEnemyController> Mobs =>
        [.. enemies.Where(static enemy => enemy.EnemyRank == EnemyRank.Mob).OrderByDescending(static mob => GetBlockIndexByPosition(mob.realPosition))];

    public static (int Row, int Column) GetCoordinatesByPosition(Vector2 position) => ((int)(baseCoordinate.Y - position.Y), (int)(position.X - baseCoordinate.X));

    public static int GetBlockIndexByCoordinates(int row, int column) => column + MAX_COLLUMN * row;

    public static int GetBlockIndexByPosition(Vector2 position)
    {
        var (row, column) = GetCoordinatesByPosition(position);
        return GetBlockIndexByCoordinates(row, column);
    }

    public static Vector2 GetBlockPositionByCoordinates(int row, int column) => baseCoordinate + new Vector2(column, -row);

    public static Vector2 GetBlockPositionByIndex(int index) => GetBlockPositionByCoordinates(index / MAX_COLLUMN, index % MAX_COLLUMN);

    /// <summary>The indexes of these rows, both included.</summary>
    public static IEnumerable<int> CellsOfRows(int first, int last) => Enumerable.Range(first * MAX_COLLUMN, (last - first + 1) * MAX_COLLUMN);

    public void Add(DizozevEnemyController enemy) => enemies.Add(enemy);

    public void Remove(DizozevEnemyController enemy) => enemies.Remove(enemy);

    /// <summary>Mobs only.</summary>
    public int GetEnemyOnBoardCount() => enemies.Count(static enemy => enemy.EnemyRank == EnemyRank.Mob);

    /// <summary>Its own row, then the one above; none without a boss.</summary>
    public int[] GetBossOccupiedIndexes() => dizozevBoss is { } boss ? BossCellsFrom(GetBlockIndexByPosition(boss.realPosition)) : [];

    public bool IsFree(int cell) => !GetBossOccupiedIndexes().Contains(cell) && !IsStoodOn(cell);

    /// <summary>Where the mini-boss or the boss can come down after a jump.</summary>
    public List<Vector2> GetLandingPlaces(EnemyRank rank) => rank == EnemyRank.Boss
        ? [.. CellsOfRows(1, LastRow).Where(HasRoomForBoss).Select(static cell => GetBlockPositionByIndex(cell) + new Vector2(0.5f, 0))]
        : [.. CellsOfRows(2, LastRow).Where(IsFree).Select(GetBlockPositionByIndex)];

    static int[] BossCellsFrom(int lowerLeft) => [lowerLeft, lowerLeft + 1, lowerLeft - MAX_COLLUMN, lowerLeft - MAX_COLLUMN + 1];

    bool HasRoomForBoss(int lowerLeft) => lowerLeft % MAX_COLLUMN < MAX_COLLUMN - 1 && !BossCellsFrom(lowerLeft).Any(IsStoodOn);

    /// <summary>By anyone but the boss.</summary>
    bool IsStoodOn(int cell) => enemies.Exists(enemy => enemy.EnemyRank != EnemyRank.Boss && GetBlockIndexByPosition(enemy.realPosition) == cell);
}
