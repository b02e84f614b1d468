using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>Sends one kind of enemy without end, each from somewhere on a ring around the player and inside the walls of the field.</summary>
/// <param name="mapController">Without one there are no walls.</param>
sealed class EnemySpawner(EnemyModel enemy, MapControllerGenerate? mapController) : Component
{
    const float FirstDelay = 0.1f, Quickening = 0.8f, ChecksEvery = 0.5f, RingSide = 1;

    /// <summary>A field may be too small to hold any point of the ring.</summary>
    const int MostDraws = 50;

    readonly List<EnemyController> enemyList = [];
    Vector2 minPos, maxPos;

    public required HeroController Player { get; set; }

    /// <summary>So many are tracked at most.</summary>
    public int limit { get; init; } = 10000;

    public float spawnRadius { get; init; } = 14;

    /// <summary>Seconds from one try to the next.</summary>
    public float spawnDelay { get; private set; } = FirstDelay;

    public int stage { get; private set; } = 1;
    public int killCount { get; private set; }

    /// <summary>Once the field stands.</summary>
    public void Initialize()
    {
        (spawnDelay, stage, killCount) = (FirstDelay, 1, 0);
        minPos = -new Vector2(RoomTo(-Vector2.UnitX), RoomTo(-Vector2.UnitY));
        maxPos = new(RoomTo(Vector2.UnitX), RoomTo(Vector2.UnitY));
        StopRoutines();
        Start(KeepSpawning());
        Start(KeepChecking());
    }

    /// <summary>None when the walls leave no room for one.</summary>
    public Vector2? RandomPosition()
    {
        for (int draw = 0; draw < MostDraws; draw++)
        {
            var away = new Vector2(spawnRadius + Anywhere.Between(-RingSide, RingSide), 0);
            Vector2 point = Player.Node.Position + Vector2.Rotate(away, Anywhere.Between(0, MathHelper.TwoPi));
            if (point.X > minPos.X && point.X < maxPos.X && point.Y > minPos.Y && point.Y < maxPos.Y) return point;
        }
        return null;
    }

    /// <summary>None while there is no enemy.</summary>
    public Vector2? GetNearestEnemyPosition() =>
        enemyList.MinBy(each => Vector2.DistanceSquared(each.Node.Position, Player.Node.Position))?.Node.Position;

    /// <inheritdoc cref="GetNearestEnemyPosition"/>
    public Vector2? GetRandomEnemyPosition() => enemyList.Count == 0 ? null : Dice.Pick(enemyList).Node.Position;

    /// <summary>The third and the fourth stage are quicker than the one before.</summary>
    public void IncreaseStage()
    {
        if (++stage is 3 or 4) spawnDelay *= Quickening;
    }

    public void IncreaseKillCount() => killCount++;

    public int GetListCount() => enemyList.Count;

    /// <summary>From the middle of the field to the inner edge of its wall on this side.</summary>
    float RoomTo(Vector2 side) =>
        mapController?.WallAt(side) is { } wall ? Vector2.Dot(wall.Position, side) - MapArea.Thickness / 2 : float.PositiveInfinity;

    IEnumerator<Wait> KeepSpawning()
    {
        while (true)
        {
            if (enemyList.Count < limit && RandomPosition() is { } place) Spawn(place);
            yield return Wait.Seconds(spawnDelay);
        }
    }

    void Spawn(Vector2 place)
    {
        EnemyController spawned = GamePrefabManager.getInstance().SpawnEnemy(enemy, place);
        spawned.Hunt(Player);
        enemyList.Remove(spawned); // it may be back from its pool before its last life was struck off
        enemyList.Add(spawned);
    }

    IEnumerator<Wait> KeepChecking()
    {
        while (true)
        {
            yield return Wait.Seconds(ChecksEvery);
            enemyList.RemoveAll(static each => !each.Node.Active);
        }
    }
}
