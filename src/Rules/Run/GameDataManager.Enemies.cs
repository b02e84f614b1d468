namespace Velduran;

// Whom the run is fought against.
sealed partial class GameDataManager
{
    readonly Dictionary<string, EnemyModel> m_CacheEnemyStats = [];

    /// <summary>Those that live.</summary>
    public int m_EnemiesCount { get; private set; }

    /// <summary>A copy for the caller to scale; nothing for a monster that the tables do not know.</summary>
    public static EnemyModel? GetEnemyData(string nameCode)
    {
        Dictionary<string, EnemyModel> known = getInstance().m_CacheEnemyStats;
        if (!known.TryGetValue(nameCode, out EnemyModel? stats) && (stats = DBHelper.GetZombieModelByNameCode(nameCode)) != null)
            known.Add(nameCode, stats);
        return stats?.Clone();
    }

    public void EnemyCreated() => m_EnemiesCount++;

    public void EnemyKilled() => m_EnemiesCount--;
}
