/*
 * Pays out finished quests. Each claim method first asks whether the claim is allowed and refuses
 * if not, then marks the quest or chest as claimed on the player, and only then returns what Pay
 * answers. The mark is set before the payment, so the claimed state already stands while Pay runs.
 * Claimed builds the state that is stored, QuestOf the labels that go with a payment, and LogClaim
 * the report.
 */
namespace Velduran;

/// <summary>The rewards of quests: of the day, of the week, for life, and of a new player's challenge.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimDailyQuest(DBDailyQuest quest)
    {
        if (!DBHelper.CanClaim(quest)) return Refuse<BaseRewardResponse>();
        Player.UpdatePlayerDailyQuest(Claimed<PlayerDailyQuestModel>(quest));
        // A counter that is no DailyQuestVariable has no goal to look up, so the quest's own value
        // is reported instead.
        LogClaim(QZGameLogCode.daily_claim, quest, Player.GetDailyQuestPoint(quest.variable), Word.Of<DailyQuestVariable>(quest.variable) is { } kind ? DBHelper.GetDailyQuestGoalPoint(kind) : quest.value);
        Deed.ClaimDailyQuest.Count();
        return Pay(quest.rewards.ForToday(), "claim_daily_quest_reward", QuestOf(quest.questId));
    }

    /// <summary>A quest of the week, or one of the chests that its tokens open.</summary>
    public static BaseRewardResponse ClaimWeeklyQuest(DBWeeklyQuest quest)
    {
        if (!DBHelper.CanClaim(quest)) return Refuse<BaseRewardResponse>();
        Player.UpdatePlayerWeeklyQuest(Claimed<PlayerWeeklyQuestModel>(quest));
        // Chests run on WeeklyToken and are not logged here, nor is a quest whose counter is no
        // WeeklyQuestVariable; both are still paid.
        if (Word.Of<WeeklyQuestVariable>(quest.variable) is { } kind and not WeeklyQuestVariable.WeeklyToken)
            LogClaim(QZGameLogCode.weekly_claim, quest, Player.GetWeeklyQuestPoint(quest.variable), DBHelper.GetWeeklyQuestGoalPoint(kind));
        return Pay(quest.rewards.ForToday(), "claim_weekly_quest_reward", QuestOf(quest.questId));
    }

    public static BaseRewardResponse ClaimGameAchievement(DBGameAchievement tier)
    {
        // Code 0 goes with a tier that is known but cannot be claimed now, GIFT_UNKNOWN with one
        // that is not known at all.
        if (!DBHelper.CanClaim(tier)) return Refuse<BaseRewardResponse>(DBHelper.IsKnown(tier) ? 0 : ErrorCode.GIFT_UNKNOWN);
        Player.UpdateGameAchievementModel(Claimed<PlayerGameAchievementModel>(tier));
        LogClaim(QZGameLogCode.achievement_claim, tier, Player.GetGameAchievementPoint(tier.variable), Word.Of<GameAchievementVariable>(tier.variable) is { } kind ? DBHelper.GetGameAchievementGoalPoint(kind) : tier.value);
        return Pay(tier.rewards.ForToday(), "claim_game_achievement_reward", QuestOf(tier.questId));
    }

    /// <summary>Those of them that are done, in one payment.</summary>
    public static BaseRewardResponse ClaimChallengeQuests(params IEnumerable<DBChallengePeriod> quests)
    {
        // The list is fixed before anything is marked. A lazy query would ask CanClaim again for
        // the labels below, after the loop has set the claims.
        List<DBChallengePeriod> done = [.. quests.Where(Challenge7DaysUtils.CanClaim)];
        if (done.Count == 0) return Refuse<BaseRewardResponse>();
        var offer = new OfferData();
        foreach (DBChallengePeriod quest in done)
        {
            // Position decides here, not the type of the reward: the first entry is paid as ruby,
            // the second as challenge tokens, so each row needs both. The casts drop fractions.
            offer.ruby = offer.ruby.Plus((int)quest.rewards[0].amount);
            offer.challenge_token = offer.challenge_token.Plus((int)quest.rewards[1].amount);
            Player.challenge_7days.SetChallengeQuestClaim(quest.Uid(), true);
            QZGameLog.LogEvent(QZGameLogCode.challenge7_claim_quest, ("quest_id", quest.Uid()), ("day", quest.day), ("quest_type", quest.quest_type),
                ("quest_goal", quest.quest_goal), ("current_day", DBHelper.GetCurrentDayChallenge()));
        }
        // A single quest goes under "quest_id"; several get a key each, made from their Uid, which
        // must therefore differ, as ToDictionary throws on a repeated key.
        return Pay(offer, "claim_beginner_challenge_quest",
            done is [var only] ? QuestOf(only.Uid()) : done.ToDictionary(quest => "quest_id_" + quest.Uid(), quest => quest.Uid()));
    }

    public static BaseRewardResponse ClaimChallengeMilestone(DBChallengePeriodReward milestone)
    {
        if (!Challenge7DaysUtils.CanClaim(milestone)) return Refuse<BaseRewardResponse>();
        Player.challenge_7days.SetChallengeProgressClaim(milestone.index, true);
        QZGameLog.LogEvent(QZGameLogCode.challenge7_claim_chest, ("chest_id", milestone.index), ("current_day", DBHelper.GetCurrentDayChallenge()));
        return Pay(milestone.rewards, "claim_beginner_challenge_reward", new() { ["reward_index"] = milestone.index.ToString() });
    }

    /// <summary>
    /// Both flags are set together; QuestList takes a quest for claimed once m_IsClaimed is above
    /// 0.
    /// </summary>
    static TState Claimed<TState>(QuestRow quest) where TState : QuestState, new() => new() { questId = quest.questId, m_IsComplete = 1, m_IsClaimed = 1 };

    static Dictionary<string, string> QuestOf(string id) => new() { ["quest_id"] = id };

    /// <param name="nextGoal">Of the same counter, as in the reports of its progress.</param>
    static void LogClaim(string report, QuestRow quest, int score, int nextGoal) =>
        QZGameLog.LogEvent(report, ("quest_id", quest.questId), ("quest_type", quest.variable), ("current_score", score), ("quest_goal", nextGoal));
}
