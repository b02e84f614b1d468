namespace Velduran;

/// <summary>The quests on the home screen, which come one after the other.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBQuestQueue, int> questQueue = new(row => row.index);

    public static List<DBQuestQueue> GetListDBQuestQueue() => GetList<DBQuestQueue>();
    public static DBQuestQueue? GetDBQuestQueueByIndex(int index) => questQueue.First(index);

    /// <summary>The quest under way; none once all are done. Quests that came with an update follow the last one.</summary>
    public static DBQuestQueue? GetCurrentDBQuestQueue()
    {
        if (GetGameData()?.data is not { } data) return null;
        QuestQueueData saved = data.quest_queue;
        if (saved.current_quest_index > 0 && saved.is_max_quest != 1) return GetDBQuestQueueByIndex(saved.current_quest_index);

        DBQuestQueue? next = GetDBQuestQueueByIndex(Math.Max(saved.current_quest_index, 0) + 1);
        if (next != null) data.SetNewQuestQueue(next.index);
        return next;
    }

    /// <summary>What the player has already done for a quest when it comes up.</summary>
    public static int LoadCurrentProgressQuestQueue(DBQuestQueue dbQuest)
    {
        if (GetGameData()?.data == null) return 0;
        return Word.Of<QuestQueueType>(dbQuest.quest_type) switch
        {
            QuestQueueType.TryNormal => Done(GameUtils.IsTryStoryModeChapter(Target(0), Target(1), Target(2))),
            QuestQueueType.ClearChapter => Done(GameUtils.IsClearStoryModeChapter(Target(0), Target(1), Target(2))),
            { } type when DungeonKind.AskedForBy(type) is { } dungeon => Done(dungeon.IsDone(Target(0))),
            { } type => Deed.Reached<QuestQueueType>().FirstOrDefault(reached => reached.Task == type).Total,
            _ => 0,
        };

        int Target(int part) => dbQuest.data.list_value.ElementAtOrDefault(part);
        static int Done(bool isDone) => isDone ? 1 : 0;
    }
}
