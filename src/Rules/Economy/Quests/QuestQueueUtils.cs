namespace Velduran;

/// <summary>The quest on the home screen: only what it asks for counts, and it counts beyond the goal.</summary>
static class QuestQueueUtils
{
    public static void RecordAddQuestQueue(QuestQueueType type, int addPoint) => Record(type, addPoint, isAdded: true);

    public static void RecordSetQuestQueue(QuestQueueType type, int point) => Record(type, point, isAdded: false);

    /// <summary>
    /// Looks how far the player has come with what the quest asks for. What was reached once stays so, also when the story leads
    /// back a little.
    /// </summary>
    public static void RecordReached()
    {
        BeginAnewIfReplaced();
        if (DBHelper.GetCurrentDBQuestQueue() is not { } quest || DBHelper.GetGameData()?.data?.quest_queue is not { } state) return;
        int reached = DBHelper.LoadCurrentProgressQuestQueue(quest);
        if (reached > state.current_progress) RecordSetQuestQueue(state.type, reached);
    }

    public static bool IsComplete(DBQuestQueue quest) => DBHelper.GetGameData()?.data?.quest_queue.current_progress >= quest.goal;

    /// <summary>
    /// Pays for the quest under way and begins the next one, both in the same save. Answers what was paid; nothing while
    /// there is still something to do.
    /// </summary>
    public static BaseRewardData? GetQuestReward(DBQuestQueue quest)
    {
        if (DBHelper.GetGameData() is not { data: { } player } || quest != DBHelper.GetCurrentDBQuestQueue() || !IsComplete(quest)) return null;
        int progress = player.quest_queue.current_progress;
        if (DBHelper.GetDBQuestQueueByIndex(quest.index + 1) != null) player.SetNewQuestQueue(quest.index + 1);
        else player.SetMaxQuestQueue(1);
        BaseRewardData? reward = OfflineLogic.Pay(quest.reward, "quest_queue").data;
        QZGameLog.LogEvent("quest_claim", ("quest_number", quest.index), ("quest_type", quest.quest_type), ("current_score", progress));
        if (quest.reward is [{ item_type: nameof(RewardType.key) }, ..]) IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_UI_DUNGEON);
        return reward;
    }

    /// <summary>Where the player can do it; none for what happens on the home screen itself.</summary>
    public static GameFeature? GetFeature(DBQuestQueue quest) => Word.Of<QuestQueueType>(quest.quest_type) switch
    {
        QuestQueueType.SummonGear => GameFeature.SummonGear,
        QuestQueueType.SummonSkill => GameFeature.SummonSkill,
        QuestQueueType.SummonPet => GameFeature.SummonPet,
        QuestQueueType.MineTotalGraves => GameFeature.Graveyard,
        QuestQueueType.ResearchUpgrade => GameFeature.Research,
        { } type => DungeonKind.AskedForBy(type)?.Feature,
        null => null,
    };

    /// <summary>What the player has to do; how far it has come stands beside it.</summary>
    public static string GetQuestQueueDesc(DBQuestQueue quest)
    {
        List<int> target = quest.data.list_value;
        QuestQueueType type = Word.Of<QuestQueueType>(quest.quest_type) ?? QuestQueueType.None;
        return type switch
        {
            QuestQueueType.DefeatEnemy => Text("defeat_enemy", LanguageCategory.Home),
            QuestQueueType.TryNormal => $"{Text("Try")} {GameUtils.GetStoryModeChapterName(target[0], target[1], target[2])}",
            QuestQueueType.ClearChapter => $"{Text("Clear")} {GameUtils.GetStoryModeChapterName(target[0], target[1], target[2])}",
            QuestQueueType.SummonGear => Text("summon_gear", LanguageCategory.Shop),
            QuestQueueType.SummonSkill => Text("summon_skill", LanguageCategory.Shop),
            QuestQueueType.SummonPet => Text("summon_pet", LanguageCategory.Shop),
            QuestQueueType.MineTotalGraves => Text("mine_total_graves", LanguageCategory.Graveyard),
            QuestQueueType.ResearchUpgrade => Text("research_upgrade", LanguageCategory.Research),
            _ when DungeonKind.AskedForBy(type) is { } dungeon => dungeon.Record == null ? $"{Text("Clear")} {dungeon.Name} {target[0]}" : $"{Text("Try")} {dungeon.Name}",
            _ when Deed.StatOf(type) is { } stat => $"{Text("enhance")} {Text($"{stat}", LanguageCategory.Stats)}",
            _ => quest.quest_type,
        };

        static string Text(string name, LanguageCategory category = LanguageCategory.Common) => LanguageUtils.GetLocalizeShort(name, category);
    }

    /// <summary>An update has put a quest of another kind in the place of the one under way, which nothing could finish any more.</summary>
    static void BeginAnewIfReplaced()
    {
        if (DBHelper.GetCurrentDBQuestQueue() is not { } quest || DBHelper.GetGameData()?.data is not { } player) return;
        if (Word.Of<QuestQueueType>(quest.quest_type) is not { } type || type == player.quest_queue.type) return;
        player.SetNewQuestQueue(quest.index);
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_QUEST_QUEUE);
    }

    static void Record(QuestQueueType type, int score, bool isAdded)
    {
        if (DBHelper.GetGameData()?.data?.quest_queue is not { } quest || quest.type != type) return;
        quest.current_progress = isAdded ? quest.current_progress + score : score;
        QZGameLog.LogEvent(QZGameLogCode.quest_queue_add_score, ("quest_id", quest.current_quest_index), ("quest_type", type),
            ("score", score), ("current_score", quest.current_progress));
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_QUEST_QUEUE);
    }
}
