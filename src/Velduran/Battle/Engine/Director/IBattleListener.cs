namespace Velduran;

/// <summary>
/// Whoever goes along with the battles without taking part: screens show them, quests count them, statistics report them.
/// See <see cref="BattleController.Listeners"/>.
/// </summary>
interface IBattleListener
{
    /// <summary>Another room than before, or one chosen anew, is about to begin.</summary>
    void BattleSpawned() { }

    /// <summary>A battle begins, a new one or the same again; its first wave is not there yet.</summary>
    void BattleStarted() { }

    /// <summary>The field is empty and everyone is fresh again: whatever still flies or burns ends, every skill is ready.</summary>
    void BattleCleared() { }

    /// <summary>A boss will be there in so many seconds of game time.</summary>
    void BossAnnounced(EnemyNameCode boss, float seconds) { }

    /// <summary>A wave begins, or the clock with it.</summary>
    void WaveStarted() { }

    /// <summary>An enemy has fallen and been paid for; it still stands in its place.</summary>
    void EnemyFell(EnemyController enemy) { }

    void SubwaveBeaten() { }

    void BattleWon() { }

    /// <param name="reason">"die" or "time".</param>
    void BattleLost(string reason) { }

    /// <summary>It grows dark on the way into another battle.</summary>
    void BattleLeft() { }
}
