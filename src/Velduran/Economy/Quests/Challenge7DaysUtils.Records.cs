namespace Velduran;

/// <summary>The challenge of a new player's first weeks.</summary>
static partial class Challenge7DaysUtils
{
    static readonly RowsBy<DBChallengePeriod, string> questsByType = new(row => row.quest_type);

    /// <summary>How far the player has come in one thing; quests of days to come know it, too.</summary>
    public static void RecordChallengeQuest(ChallengeQuestType questType, int point) => Record(questType, daysToCome: true, _ => point);

    /// <summary>Something was done; it only counts for quests whose day has come.</summary>
    public static void RecordAddChallengeQuest(ChallengeQuestType questType, int addPoint) => Record(questType, daysToCome: false, point => point + addPoint);

    static void Record(ChallengeQuestType questType, bool daysToCome, Func<int, int> change)
    {
        if (DBHelper.GetGameData()?.data is not { } player || !player.IsUnlockedFeature(GameFeature.BeginnerChallenge)) return;
        Challenge7Days challenge = player.challenge_7days;
        int day = (GameTime.Today - challenge.active_time.Date).Days + 1;
        if (day > DBHelper.GetConfigInt("cf_beginner_challenge_days", 25)) return;

        foreach (DBChallengePeriod quest in questsByType.All(questType.ToString()))
        {
            if (quest.day > day && !daysToCome) continue;
            string uid = quest.quest_id.ToString();
            int point = change(challenge.GetChallengeQuestPoint(uid));
            if (point >= quest.quest_goal) challenge.SetChallengeQuestCompleted(uid, true);
            challenge.SetChallengePoint(uid, point);
        }
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_BEGINNER_CHALLENGE);
    }
}
