namespace Velduran;

/// <summary>
/// One of the player's quest lists: the quests of the day, of the week, or those for life. Quests with the same counter
/// form a ladder of rising goals.
/// </summary>
sealed class QuestList<T>(Func<DBUserProperty, string, int> counterOf, Func<DBUserProperty, string, QuestState> stateOf)
    where T : class, QuestRow, new()
{
    readonly RowsBy<T, string> byType = new(row => row.type), byCounter = new(row => row.variable);

    public IReadOnlyList<T> OfType(string type) => byType.All(type);
    public IReadOnlyList<T> Ladder(string counter) => byCounter.All(counter);

    public bool IsClaimed(string questId) => Player is { } player && stateOf(player, questId).m_IsClaimed > 0;

    /// <summary>Whether the counter has reached the goal; the quest is then marked as done, too.</summary>
    public bool IsCompleted(string questId)
    {
        if (Player is not { } player || DBHelper.GetItemById<T>(questId) is not { } quest) return false;
        bool isReached = counterOf(player, quest.variable) >= quest.value;
        if (isReached) stateOf(player, questId).m_IsComplete = 1;
        return isReached;
    }

    public bool CanClaim(T quest) => IsCompleted(quest.questId) && !IsClaimed(quest.questId) && OfflineLogic.Pays(quest.rewards, quest.questId);
    public bool HasUnclaimed() => DBHelper.GetList<T>().Exists(CanClaim);

    /// <summary>The first goal that the counter has yet to reach, or the last one.</summary>
    public int NextGoal(string counter)
    {
        int count = Player is { } player ? counterOf(player, counter) : 0;
        IReadOnlyList<T> ladder = Ladder(counter);
        return (ladder.FirstOrDefault(quest => quest.value > count) ?? ladder.LastOrDefault())?.value ?? 0;
    }

    static DBUserProperty? Player => DBHelper.GetGameData()?.data;
}
