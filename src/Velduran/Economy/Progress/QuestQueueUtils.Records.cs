namespace Velduran;

/// <summary>The quest on the home screen: only what it asks for counts, and it counts beyond the goal.</summary>
static partial class QuestQueueUtils
{
    public static void RecordAddQuestQueue(QuestQueueType type, int addPoint) => Record(type, addPoint, progress => progress + addPoint);

    public static void RecordSetQuestQueue(QuestQueueType type, int point) => Record(type, point, _ => point);

    static void Record(QuestQueueType type, int score, Func<int, int> change)
    {
        if (DBHelper.GetGameData()?.data?.quest_queue is not { } quest || quest.type != type) return;
        quest.current_progress = change(quest.current_progress);
        QZGameLog.LogEvent(QZGameLogCode.quest_queue_add_score, ("quest_id", quest.current_quest_index), ("quest_type", type),
            ("score", score), ("current_score", quest.current_progress));
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_QUEST_QUEUE);
    }
}
