namespace Velduran;

/// <summary>How one quest of a list stands. What is done or paid once is never undone by an older copy.</summary>
abstract class QuestState
{
    public string questId = "";
    public int m_IsComplete;
    public int m_IsClaimed;

    public void Raise(QuestState other)
    {
        if (m_IsComplete == 0) m_IsComplete = other.m_IsComplete;
        if (m_IsClaimed == 0) m_IsClaimed = other.m_IsClaimed;
    }
}

sealed class PlayerDailyQuestModel : QuestState;
sealed class PlayerWeeklyQuestModel : QuestState;
sealed class PlayerGameAchievementModel : QuestState;

/// <summary>What a day's quests count, by the name of the counter; also used for the achievements, which never end.</summary>
sealed class DailyQuest
{
    public int daily_quest_token;
    public Dictionary<string, int> quests = [];
}

sealed class WeeklyQuest
{
    public int weekly_quest_token;
    public Dictionary<string, int> quests = [];
}

/// <summary>A season of the battle pass that another has taken the place of, as the player left it.</summary>
sealed class PassedSeason
{
    public int season;
    public bool purchase;
    public int token;
    public int current_level;
    public int current_day;
    public int current_week;
    public Dictionary<string, PlayerBattlePassRewardData> rewards = [];
    public Dictionary<string, PlayerBattlePassTaskData> daily_tasks = [];
    public Dictionary<string, PlayerBattlePassTaskData> weekly_task = [];
}

/// <summary>One level of the battle pass: reached and claimed, 1 or 0 each.</summary>
sealed class PlayerBattlePassRewardData
{
    public int RewardId;
    public int IsComplete;
    public int IsNormalClaimed;
    public int IsPremiumClaimed;
}

sealed class PlayerBattlePassTaskData
{
    public int QuestId;
    public int IsComplete;
    public int IsClaimed;
    public int Point;
}
