using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Sends the enemies of one group: all leave their pool at once, and each waits unseen in its place for its moment.</summary>
sealed class EnemyGroupController(EnemyGroupModel group, WaveType wave)
{
    /// <summary>Nobody of a crowd stands exactly in line.</summary>
    const float m_SpawnOffsetX = 0.1f, m_SpawnOffsetY = 0.2f;

    public EnemyGroupModel m_EnemyGroupData { get; } = group.Clone();

    /// <summary>Where its first one stands.</summary>
    public Vector2 m_EnemySpawnPos { get; init; }

    public required Action<EnemyController> m_OnSpawnEnemy { get; init; }

    /// <summary>Stats of the tables for all of the group to share; nothing for a monster that they do not know.</summary>
    public EnemyModel? LoadEnemy()
    {
        EnemyModel? stats = GameDataManager.GetEnemyData(m_EnemyGroupData.m_EnemyNamecode.ToString());
        if (stats == null) Log.Error($"Nothing is known of the monster {m_EnemyGroupData.m_EnemyNamecode}; it stays away");
        else stats.m_EnemyRank = wave == WaveType.Boss ? EnemyRank.Boss : EnemyRank.Mob;
        return stats;
    }

    public void StartSpawn(EnemyModel stats)
    {
        for (int index = 0; index < m_EnemyGroupData.m_NumberEnemy; index++)
            SpawnEnemy(stats, index, m_EnemyGroupData.m_DelayTime + index * m_EnemyGroupData.m_DeltaTime);
    }

    void SpawnEnemy(EnemyModel stats, int index, float delay)
    {
        Vector2 place = m_EnemySpawnPos + new Vector2(index * m_EnemyGroupData.m_DeltaPos, 0);
        if (wave == WaveType.Normal) place += Anywhere.Around(m_SpawnOffsetX, m_SpawnOffsetY);
        m_OnSpawnEnemy(GamePrefabManager.getInstance().SpawnEnemy(stats, place, delay));
    }
}
