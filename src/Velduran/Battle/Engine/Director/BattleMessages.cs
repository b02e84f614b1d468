namespace Velduran;

/// <summary>What the interface shows of a battle wherever it is fought: coins fly to their counter, and a defeat has a reason.</summary>
sealed class BattleMessages(BattleController battle) : IBattleListener
{
    public void EnemyFell(EnemyController enemy)
    {
        SingletonObject<UIHeader>.Existing?.UpdateUI();
        if (battle.m_GameMode == GameMode.StoryMode) SpawnGoldDrop(enemy);
    }

    public void BattleLost(string reason) => Toast.showToast(reason == "time" ? "Ingame/time_out" : "Ingame/hero_defeated");

    void SpawnGoldDrop(EnemyController enemy)
    {
        if (!battle.roomModel.m_DropGold || Constants.DISABLE_GOLD_DROP) return;
        int coins = battle.IsLastWave ? Random.Shared.Next(6, 11) : Random.Shared.Next(2, 6);
        CountFXManager.getInstance().DoCountFX(enemy.m_HitboxCollider.Centre, CountType.Gold, coins, ingame: true);
    }
}
