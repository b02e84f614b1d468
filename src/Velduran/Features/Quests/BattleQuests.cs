namespace Velduran;

/// <summary>Tells the quests what happens in battle. It only counts; the progress is saved with everything else.</summary>
sealed class BattleQuests(BattleController battle) : IBattleListener
{
    readonly Dictionary<string, object> killEnemyBundle = new() { ["quest_type"] = nameof(DailyQuestVariable.DefeatEnemy) };

    public void BattleStarted()
    {
        QuestQueueUtils.RecordReached();
        Challenge7DaysUtils.RecordClearChapterChallenge();
    }

    public void EnemyFell(EnemyController enemy)
    {
        if (battle.Mode is not StoryBattle) return;
        QuestQueueUtils.RecordAddQuestQueue(QuestQueueType.DefeatEnemy, 1);
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.DefeatEnemy, 1, killEnemyBundle);
        BattlePassUtils.RecordAddBattlePassQuest(BattlePassQuestVariable.DefeatEnemy, 1);
    }

    public void SubwaveBeaten()
    {
        DailyQuestUtils.RecordAddDailyQuest(DailyQuestVariable.ClearStage, 1);
        BattlePassUtils.RecordAddBattlePassQuest(BattlePassQuestVariable.ClearStage, 1);
    }

    public void BattleWon()
    {
        QuestQueueUtils.RecordReached();
        Challenge7DaysUtils.RecordClearChapterChallenge();
    }

    public void BattleLost(string reason) => QuestQueueUtils.RecordReached();
}
