/*
 * Tracks daily quests, weekly quests and achievements in two layers: counters by variable name,
 * and states by quest id. The Get methods for a quest prefer the stored state and otherwise let
 * StateOf compare the counter with the goal in the quest's row. A state worked out this way is not
 * stored, so a claim marked on it lasts only if it is passed to the matching Update method, which
 * merges it through Raise. Claims of login rewards and the items of the daily shop are kept here
 * as well.
 */
namespace Velduran;

/// <summary>Quests, achievements and the rewards for coming back.</summary>
sealed partial class DBUserProperty
{
    public void SetQuestQueueProgress(int progress) => quest_queue.current_progress = progress;
    public void SetMaxQuestQueue(int isMaxQuest) => quest_queue.is_max_quest = isMaxQuest;

    public int GetDailyQuestPoint(string variable) => daily_quest_record.quests.GetValueOrDefault(variable);
    /// <summary>
    /// Replaces the counter, it does not add. A state that is already stored is not worked out
    /// again from it.
    /// </summary>
    public void UpdateDailyQuestPoint(string variable, int point) => daily_quest_record.quests[variable] = point;
    public void UpdatePlayerDailyQuest(PlayerDailyQuestModel quest) => Raise(daily_quests_st, quest);

    /// <summary>The stored state, or one worked out from the counters. The id must be that of a quest.</summary>
    public PlayerDailyQuestModel GetPlayerDailyQuest(string questId) =>
        daily_quests_st.GetValueOrDefault(questId) ?? StateOf<PlayerDailyQuestModel, DBDailyQuest>(questId, GetDailyQuestPoint);

    /// <summary>
    /// Both layers have to go together: a state left behind would win over the fresh counters and
    /// show the quest as done or claimed. The new record also sets the quest tokens back to 0.
    /// </summary>
    public void ClearDailyQuest()
    {
        daily_quests_st.Clear();
        daily_quest_record = new();
    }

    public int GetWeeklyQuestPoint(string variable) => weekly_quest_record.quests.GetValueOrDefault(variable);
    public void UpdateWeeklyQuestPoint(string variable, int point) => weekly_quest_record.quests[variable] = point;
    public void UpdatePlayerWeeklyQuest(PlayerWeeklyQuestModel quest) => Raise(weekly_quests_st, quest);

    public PlayerWeeklyQuestModel GetPlayerWeeklyQuest(string questId) =>
        weekly_quests_st.GetValueOrDefault(questId) ?? StateOf<PlayerWeeklyQuestModel, DBWeeklyQuest>(questId, GetWeeklyQuestPoint);

    public void ClearWeeklyQuest()
    {
        weekly_quests_st.Clear();
        weekly_quest_record = new();
    }

    /// <summary>Everyone starts with equipment of level 1.</summary>
    public int GetGameAchievementPoint(string variable) => game_achievement_record.quests.GetValueOrDefault(variable,
        variable == nameof(GameAchievementVariable.EquipmentLevel) ? 1 : 0);

    public void UpdateGameAchievementPoint(string variable, int point) => game_achievement_record.quests[variable] = point;
    public void UpdateGameAchievementModel(PlayerGameAchievementModel quest) => Raise(game_achievement_st, quest);

    /// <summary>
    /// An EquipmentLevel quest with a goal of 1 is complete before anything was counted, as its
    /// missing counter reads as 1.
    /// </summary>
    public PlayerGameAchievementModel GetPlayerGameAchievement(string questId) =>
        game_achievement_st.GetValueOrDefault(questId) ?? StateOf<PlayerGameAchievementModel, DBGameAchievement>(questId, GetGameAchievementPoint);

    public void SetLogin(int dayIndex, bool isLogin) => list_game_achievement_login[dayIndex] = isLogin;
    public void SetDailyReward(int index, bool is_claimed) => listRewardedDailyReward[index] = is_claimed;
    public void SetDailyRewardChest(int index, bool is_claimed) => listRewardedChest[index] = is_claimed;
    public void SetLogin7DaysReward(int index, bool is_claimed) => listRewardedLogin7Day[index] = is_claimed;
    /// <summary>
    /// Only the daily claims go; those of the chests and of the seven login days stay.
    /// </summary>
    public void ResetDailyReward() => listRewardedDailyReward.Clear();

    public void SaveShopDailyItem(string name_code, ShopDailyItem item) => shop_daily_item[name_code] = item;
    public void ClearShopDaily() => shop_daily_item.Clear();

    /// <summary>
    /// A stored state takes over flags that it still has at 0, so an update with 0 cannot take back
    /// a claim. For a new id the passed object itself is stored.
    /// </summary>
    static void Raise<TState>(Dictionary<string, TState> states, TState quest) where TState : QuestState
    {
        if (states.TryGetValue(quest.questId, out TState? stored)) stored.Raise(quest);
        else states[quest.questId] = quest;
    }

    static TState StateOf<TState, TRow>(string questId, Func<string, int> counterOf)
        where TState : QuestState, new() where TRow : class, QuestRow, new()
    {
        // Without the row there is neither counter name nor goal, so an unknown id throws.
        TRow row = DBHelper.GetItemById<TRow>(questId)
            ?? throw new ArgumentException($"{typeof(TRow).Name} has no quest \"{questId}\".");
        // With a goal of 10, a counter of 9 gives 0 and one of 10 gives 1; the claim flag starts
        // at 0.
        return new() { questId = questId, m_IsComplete = counterOf(row.variable) >= row.value ? 1 : 0 };
    }
}
