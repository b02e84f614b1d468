using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One enemy of a sub-wave on its way: with which stats, where from the spawn point, and after how many seconds.</summary>
readonly record struct EnemyArrival(EnemyModel Stats, Vector2 Place, float Delay)
{
    /// <summary>Group stands beside group; within a group one comes after the other.</summary>
    /// <param name="scale">Gives the stats of a kind the strength of this battle; a group shares them.</param>
    public static IEnumerable<EnemyArrival> Of(EnemySubwaveModel subwave, WaveType wave, Action<EnemyModel> scale)
    {
        float left = 0;
        foreach (EnemyGroupModel group in subwave.m_ListGroupData)
        {
            if (GameDataManager.GetEnemyData(group.Enemy.ToString()) is not { } stats)
            {
                Log.Error($"Nothing is known of the monster {group.Enemy}; it stays away");
                continue;
            }
            stats.m_EnemyRank = wave == WaveType.Boss ? EnemyRank.Boss : EnemyRank.Mob;
            scale(stats);
            for (int k = 0; k < group.Count; k++)
            {
                Vector2 place = new(left + k * group.m_DeltaPos, 0);
                // Nobody of a crowd stands exactly in line.
                if (wave == WaveType.Normal) place += Anywhere.Around(0.1f, 0.2f);
                yield return new(stats, place, group.m_DelayTime + k * group.m_DeltaTime);
            }
            left += group.Count * group.m_DeltaPos + subwave.m_DeltaPos;
        }
    }
}
