using static Velduran.CastleGraveyardItemType;
using static Velduran.GameConfigManager;

namespace Velduran;

// How a floor is laid out, and which graves lead to which.
sealed partial class CastleGraveyardData
{
    /// <summary>With all of its graves, and a gate.</summary>
    [Newtonsoft.Json.JsonIgnore]
    public bool IsWhole => (width, height, board_data.Count) == (Side, Side, Side * Side) && board_data.Exists(static cell => cell.reward_type == Gate);

    /// <summary>The way begins in the upper left corner and ends at the gate in the lower right.</summary>
    public void GenMap()
    {
        List<CastleGraveyardItemType> pool = FillPool();
        List<CastleGraveyardItemType> buried = level == 1 ? TakeFirstLesson(pool) : [];
        while (buried.Count < width * height - 1) buried.Add(Take(pool, Dice.Pick(pool)));
        buried.Add(Gate);

        board_data = [.. buried.Select(type => CastleGraveyardItemData.Create(type, is_double_grave: level > 1 && Dice.Happens(CF_GRAVEYARD_DOUBLE_GRAVE_CHANCE)))];
        board_data[0].is_connected = true;
        (enemyCount, enemyDefeatCount) = (level == 1 ? 0 : CountEnemies(), 0);
    }

    /// <summary>An open grave lets the player reach those above, below, left and right of it. Answers them.</summary>
    public List<int> UpdateNeighbor(int index)
    {
        if (!board_data[index].is_dig) return [];
        int column = index % width;
        int[] sides = [index - width, index + width, column > 0 ? index - 1 : -1, column < width - 1 ? index + 1 : -1];
        List<int> neighbours = [.. sides.Where(side => side >= 0 && side < board_data.Count)];
        foreach (int neighbour in neighbours) board_data[neighbour].is_connected = true;
        return neighbours;
    }

    /// <summary>The three by three graves around one, as far as they lie on the board: column by column.</summary>
    public IEnumerable<int> BlastAround(int index)
    {
        var (row, column) = Math.DivRem(index, width);
        for (int x = Math.Max(0, column - 1); x <= Math.Min(width - 1, column + 1); x++)
            for (int y = Math.Max(0, row - 1); y <= Math.Min(height - 1, row + 1); y++) yield return y * width + x;
    }

    /// <summary>Works out again what follows from the open graves, for a board that was stored.</summary>
    public void Normalize()
    {
        for (int i = 0; i < board_data.Count; i++)
        {
            board_data[i].is_connected |= i == 0 || board_data[i].is_dig;
            UpdateNeighbor(i);
        }
        int alive = CountEnemies();
        if (alive < enemyCount) enemyDefeatCount = enemyCount - alive;
    }

    /// <summary>Souls at once, and a sword just before the monster.</summary>
    static List<CastleGraveyardItemType> TakeFirstLesson(List<CastleGraveyardItemType> pool)
    {
        CastleGraveyardItemType Harmless() => Take(pool, Dice.Pick(pool.FindAll(static type => type is not (Enemy or HeroMaterial or Sword))));
        return [Take(pool, Soul1), Harmless(), Harmless(), Take(pool, Sword), Take(pool, Enemy)];
    }

    static CastleGraveyardItemType Take(List<CastleGraveyardItemType> pool, CastleGraveyardItemType type)
    {
        pool.Remove(type);
        return type;
    }

    /// <summary>Everything but the gate.</summary>
    List<CastleGraveyardItemType> FillPool()
    {
        static IEnumerable<CastleGraveyardItemType> Some(CastleGraveyardItemType type, int least, int most) =>
            Enumerable.Repeat(type, Math.Max(0, Dice.Between(least, Math.Max(least, most))));

        List<CastleGraveyardItemType> pool = level == 1 ? [Enemy, Sword]
            : [.. Some(Enemy, CF_GRAVEYARD_ENEMY_MIN, CF_GRAVEYARD_ENEMY_MAX), .. Some(Sword, CF_GRAVEYARD_SWORD_MIN, CF_GRAVEYARD_SWORD_MAX)];
        pool.AddRange([.. Some(Shovel, 1, 3), TNT, Soul1, Soul2, Soul3, Ruby1, Ruby2, HeroMaterial]);
        while (pool.Count < width * height - 1) pool.Add(Grave);
        return pool;
    }

    int CountEnemies() => board_data.Count(static cell => cell.reward_type == Enemy);
}
