namespace Velduran;

/// <summary>The challenge of a new player's first weeks: seven days of quests, and time to catch up with them.</summary>
static class Challenge7DaysUtils
{
    /// <summary>Rubies, and the tokens of the challenge.</summary>
    public const int RewardsOfQuest = 2;

    const string EndIsReported = "track_challenge7_end";

    static readonly RowsBy<DBChallengePeriod, string> questsByType = new(row => row.quest_type);

    /// <summary>None before it opens and after its end.</summary>
    public static Challenge7Days? Running =>
        DBHelper.GetGameData()?.data is { } player && player.IsUnlockedFeature(GameFeature.BeginnerChallenge) && DBHelper.IsInChallenge7Days() ? player.challenge_7days : null;

    /// <summary>How far the player has come in one thing; quests of days to come know it, too.</summary>
    public static void RecordChallengeQuest(ChallengeQuestType questType, int point) => Record(questType, daysToCome: true, (_, _) => point);

    /// <summary>Something was done; it only counts for quests whose day has come.</summary>
    public static void RecordAddChallengeQuest(ChallengeQuestType questType, int addPoint) => Record(questType, daysToCome: false, (_, point) => point + addPoint);

    public static void RecordLoginChallenge(int day) => RecordChallengeQuest(ChallengeQuestType.LOGIN, day);

    /// <summary>Looks which chapters are won.</summary>
    public static void RecordClearChapterChallenge() => Record(ChallengeQuestType.CLEAR_CHAPTER, daysToCome: false,
        (quest, point) => quest.data.list_value is [var world, var level, var chapter, ..] && GameUtils.IsClearStoryModeChapter(world, level, chapter) ? 1 : point);

    /// <summary>Tells the quests all that can be looked up: they also count what was done before their day.</summary>
    public static void RecordReached()
    {
        CheckNewDay();
        RecordClearChapterChallenge();
        foreach ((ChallengeQuestType quest, int total) in Deed.Reached<ChallengeQuestType>()) RecordChallengeQuest(quest, total);
    }

    /// <summary>True when the player's visit of today was not counted yet: then the quests of today learn what is done already.</summary>
    public static bool CheckNewDay()
    {
        ReportEnd();
        if (Running is not { } challenge) return false;
        int day = DBHelper.GetCurrentDayChallenge();
        if (challenge.active_time.Date > GameTime.Today) DBHelper.SetCurrentDayChallenge(day);
        if (questsByType.First(nameof(ChallengeQuestType.LOGIN)) is not { } visit || DBHelper.GetChallengeQuestPoint(visit.Uid()) >= day) return false;
        RecordLoginChallenge(day);
        RecordClearChapterChallenge();
        return true;
    }

    public static bool CanClaim(DBChallengePeriod quest) => Running != null && quest.day <= DBHelper.GetCurrentDayChallenge()
        && DBHelper.IsChallengeQuestComplete(quest.Uid()) && !DBHelper.IsChallengeQuestClaim(quest.Uid())
        && OfflineLogic.Pays(quest.rewards, "challenge quest " + quest.Uid(), expected: RewardsOfQuest);

    public static bool CanClaim(DBChallengePeriodReward milestone) => Running?.challenge_token >= milestone.token_goal
        && !DBHelper.IsChallengeRewardClaim(milestone.index) && OfflineLogic.Pays(milestone.rewards, $"challenge milestone {milestone.index}");

    /// <summary>The last quest and the last chest are claimed.</summary>
    public static bool HasNothingLeft => DBHelper.Get7DaysChallengeData().TrueForAll(static quest => DBHelper.IsChallengeQuestClaim(quest.Uid()))
        && DBHelper.Get7DaysChallengeRewardData().TrueForAll(static milestone => DBHelper.IsChallengeRewardClaim(milestone.index));

    /// <summary>Whether something waits to be claimed.</summary>
    public static bool ShowChallengeNoti() => DBHelper.Get7DaysChallengeRewardData().Exists(CanClaim) || DBHelper.Get7DaysChallengeData().Exists(CanClaim);

    /// <summary>Under which the player's record knows it.</summary>
    public static string Uid(this DBChallengePeriod quest) => quest.quest_id.ToString();

    /// <summary>How far the player has come, told once when the last day is over.</summary>
    static void ReportEnd()
    {
        if (!DBHelper.IsEndChallenge7Days() || UserData.GetDataInt(EndIsReported, 0) > 0) return;
        UserData.SetDataInt(EndIsReported, 1);
        QZGameLog.LogEvent(QZGameLogCode.challenge7_end, ("token", DBHelper.GetChallengeToken()),
            ("quests", DBHelper.Get7DaysChallengeData().Count(static quest => DBHelper.IsChallengeQuestComplete(quest.Uid()))),
            ("chests", DBHelper.Get7DaysChallengeRewardData().Count(DBHelper.IsChalllengeRewardComplete)));
    }

    static void Record(ChallengeQuestType questType, bool daysToCome, Func<DBChallengePeriod, int, int> change)
    {
        if (Running is not { } challenge) return;
        int day = DBHelper.GetCurrentDayChallenge();
        foreach (DBChallengePeriod quest in questsByType.All(questType.ToString()))
        {
            if (quest.day > day && !daysToCome) continue;
            string uid = quest.Uid();
            int point = change(quest, challenge.GetChallengeQuestPoint(uid));
            if (point >= quest.quest_goal) challenge.SetChallengeQuestCompleted(uid, true);
            challenge.SetChallengePoint(uid, point);
        }
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UPDATE_BEGINNER_CHALLENGE);
    }
}
