namespace Velduran;

/// <summary>What the interface shows of a battle wherever it is fought: coins fly to their counter, and a defeat has a reason.</summary>
sealed class BattleMessages(BattleController battle) : IBattleListener
{
    public void EnemyFell(EnemyController enemy)
    {
        SingletonObject<UIHeader>.Existing?.UpdateUI();
        if (battle is { DropsGold: true, Mode: not DungeonBattle }) SpawnGoldDrop(enemy); // dungeons pay at their end
    }

    /// <summary>Over a page that the player reads it would only disturb.</summary>
    public void BattleLost(string reason)
    {
        if (GameSession.Current.Stage.IsWorldInSight && !PopupManager.getInstance().IsAnyOpen) Toast.showToast(reason == "time" ? "Ingame/time_out" : "Ingame/hero_defeated");
    }

    void SpawnGoldDrop(EnemyController enemy)
    {
        int coins = battle.IsLastWave ? Dice.Between(6, 10) : Dice.Between(2, 5);
        CountFXManager.getInstance().DoCountFX(enemy.m_HitboxCollider.Centre, CountType.Gold, coins, ingame: true);
    }
}
