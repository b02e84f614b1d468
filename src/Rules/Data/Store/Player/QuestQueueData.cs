namespace Velduran;

/// <summary>The one quest of the home screen that is under way.</summary>
sealed class QuestQueueData
{
    public QuestQueueType type = QuestQueueType.DefeatEnemy;
    public int current_quest_index = 1;
    public int current_progress;
    public int quest_goal = 1;
    public int is_max_quest;
}
