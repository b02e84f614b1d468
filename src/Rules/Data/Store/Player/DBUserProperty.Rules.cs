namespace Velduran;

/// <summary>What needs the tables beside the record.</summary>
sealed partial class DBUserProperty
{
    /// <summary>"" when no gloves are worn. Those that are not here are remembered: another device may have them.</summary>
    public string GetEquippedGlovesUid() => DBHelper.GetDBPlayerGlovesByUid(equipped_gloves_uid ?? "")?.uid ?? "";

    /// <summary>"" when no helmet is worn. One that is not here is remembered, too.</summary>
    public string GetEquippedHelmetUid() => DBHelper.GetDBPlayerHelmetByUid(equipped_helmet_uid ?? "")?.uid ?? "";

    /// <summary>Begins a quest of the home screen, with what the player has already done for it.</summary>
    public void SetNewQuestQueue(int id)
    {
        DBQuestQueue quest = DBHelper.GetDBQuestQueueByIndex(id) ?? throw new ArgumentException($"There is no quest {id}.");
        quest_queue = new()
        {
            type = Word.Of<QuestQueueType>(quest.quest_type) ?? QuestQueueType.None,
            current_quest_index = id,
            current_progress = DBHelper.LoadCurrentProgressQuestQueue(quest),
            quest_goal = quest.goal,
        };
    }

    /// <summary>The levels of a mastery tree go; the points are there to be spent again.</summary>
    public void ResetMasteryPoint(int point, string mastery_type)
    {
        SetMasteryPoint(point, mastery_type);
        foreach (DBMastery node in DBHelper.GetListDBMasteryByType(mastery_type)) mastery_level.Remove(node.mastery_id);
    }

    /// <summary>The share by which all relics of the player together raise the hero.</summary>
    public double GetSumRelicOwnedEffect() => list_owned_relic.Sum(relic => RelicUtils.EffectOf(relic.Key, relic.Value));
}
