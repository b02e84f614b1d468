using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Turns a sub-wave into enemies, group beside group. The director has it do so once; on a node of its own it keeps its
/// own time, and sends them as strong as the tables say.
/// </summary>
sealed class EnemySubwaveController(EnemySubwaveModel m_EnemySubwaveData, WaveType m_WaveType) : Component
{
    const float LastsSeconds = 1;

    readonly HashSet<EnemyController> standing = [];
    bool m_IsCompleted;

    public Vector2 m_EnemySpawnPos { get; init; }

    /// <summary>Everyone comes this many times, whatever the room says: for testers.</summary>
    public int? EnemyAmount { get; init; }

    /// <summary>Told at once, before the enemy can be seen.</summary>
    public Action<EnemyController>? m_OnSpawnEnemy { get; init; }

    public Action? m_OnFinish { get; init; }

    /// <param name="scale">Gives the stats of a group the strength of the battle.</param>
    public void GenarateListEnemies(Action<EnemyModel>? scale = null)
    {
        Vector2 place = m_EnemySpawnPos;
        foreach (EnemyGroupModel model in m_EnemySubwaveData.m_ListGroupData)
        {
            model.m_PositionSpawn = new(m_EnemySpawnPos.X, m_EnemySpawnPos.Y);
            var group = new EnemyGroupController(model, m_WaveType) { m_EnemySpawnPos = place, m_OnSpawnEnemy = OnSpawnEnemy };
            if (group.LoadEnemy() is not { } stats) continue;
            if (EnemyAmount is { } amount) group.m_EnemyGroupData.m_NumberEnemy = amount;
            scale?.Invoke(stats);
            group.StartSpawn(stats);
            place.X += model.m_NumberEnemy * model.m_DeltaPos + m_EnemySubwaveData.m_DeltaPos;
        }
    }

    /// <summary>After its delay it comes again and again for a second, unless it is finished before; then its node goes.</summary>
    public void StartSpawn() => Start(Repeat());

    /// <summary>After its delay a boss comes, once.</summary>
    public void StartSpawnNonMob()
    {
        if (m_WaveType == WaveType.Boss) StartAfter(m_EnemySubwaveData.m_DelayTime, () => GenarateListEnemies());
    }

    /// <summary>Everyone whom it sent has fallen.</summary>
    public bool CheckFinish() => standing.Count == 0;

    public void Finish()
    {
        m_IsCompleted = true;
        m_OnFinish?.Invoke();
    }

    protected override void Created() => EnemyObserverCenter.AddObserver(NotificationKey.OnEnemyDie, OnEnemyDie);

    IEnumerator<Wait> Repeat()
    {
        yield return Wait.Seconds(m_EnemySubwaveData.m_DelayTime);
        Stage.Timers.After(LastsSeconds, Node.Destroy);
        while (!m_IsCompleted)
        {
            GenarateListEnemies();
            yield return Wait.Seconds(m_EnemySubwaveData.m_DeltaTime);
        }
    }

    void OnSpawnEnemy(EnemyController enemy)
    {
        standing.Add(enemy);
        m_OnSpawnEnemy?.Invoke(enemy);
    }

    void OnEnemyDie(EnemyController enemy) => standing.Remove(enemy);
}
