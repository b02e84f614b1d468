/*
 * Turns the stored quests and milestones into Claimable entries for the popup's list and bar. The
 * sequences are lazy, so walking through one again reads the progress and claims afresh. OfDay
 * sorts by the share of the goal reached, capped at 1: 3 of 4 stands before 1 of 2.
 */
namespace Velduran;

/// <summary>The quests and the milestones of a new player's challenge, as they stand now.</summary>
static class RookieTasks
{
    public static IEnumerable<DBChallengePeriod> RowsOf(int day) => DBHelper.Get7DaysChallengeData().Where(quest => quest.day == day);

    /// <summary>The nearer its goal, the earlier.</summary>
    public static IEnumerable<Claimable> OfDay(int day) => RowsOf(day).Select(TaskOf).OrderByDescending(static task => Math.Min(1, task.Progress / task.Goal));

    /// <summary>
    /// The title is left empty when show_reward is above 0, and also when the milestone has no
    /// rewards; otherwise it is the text of the first reward.
    /// </summary>
    public static IEnumerable<Claimable> Milestones() => DBHelper.Get7DaysChallengeRewardData().Select(static milestone => new Claimable(
        $"milestone_{milestone.index}", milestone.show_reward > 0 ? "" : milestone.rewards.FirstOrDefault()?.Clone().GetInfo() ?? "",
        DBHelper.GetChallengeToken(), milestone.token_goal, milestone.rewards.Shown(), () => OfflineLogic.ClaimChallengeMilestone(milestone))
    {
        IsClaimed = DBHelper.IsChallengeRewardClaim(milestone.index),
    });

    /// <summary>
    /// A completed quest is shown with its full goal, whatever its counter says.
    /// </summary>
    static Claimable TaskOf(DBChallengePeriod quest) => new(
        $"quest_{quest.quest_id}", Describe(quest), DBHelper.IsChallengeQuestComplete(quest.Uid()) ? quest.quest_goal : DBHelper.GetChallengeQuestPoint(quest.Uid()),
        quest.quest_goal, quest.rewards.Shown(), () => OfflineLogic.ClaimChallengeQuests(quest))
    {
        IsClaimed = DBHelper.IsChallengeQuestClaim(quest.Uid()),
        LeastRewards = Challenge7DaysUtils.RewardsOfQuest,
        GoTo = Word.Of<ChallengeQuestType>(quest.quest_type) is { } counted ? Go.To(counted) : null,
    };

    static string Describe(DBChallengePeriod quest)
    {
        string text = string.Format(LanguageUtils.GetLocalizeShort("beginner_challenge_desc_" + quest.quest_type.ToLowerInvariant(), LanguageCategory.BeginnerChallenge), quest.quest_goal);
        // The chapter's name is added only when list_value holds at least the three numbers it is
        // made from.
        return quest is { quest_type: nameof(ChallengeQuestType.CLEAR_CHAPTER), data.list_value: [var world, var level, var chapter, ..] }
            ? $"{text} {GameUtils.GetStoryModeChapterName(world, level, chapter)}" : text;
    }
}
