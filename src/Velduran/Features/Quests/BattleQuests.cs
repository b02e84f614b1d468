namespace Velduran;

/// <summary>Tells the quests what happens in battle. It only counts; the progress is saved with everything else.</summary>
sealed class BattleQuests(BattleController battle) : IBattleListener
{
    /// <summary>Also now, for quests that an update or another save has brought.</summary>
    public void BattleStarted() => Deed.Fight.Count();

    public void EnemyFell(EnemyController enemy)
    {
        if (battle.Mode is StoryBattle) Deed.DefeatEnemy.Count();
    }

    public void SubwaveBeaten() => Deed.BeatSubwave.Count();

    public void BattleWon() => Deed.Fight.Count();

    public void BattleLost(string reason) => Deed.Fight.Count();
}
