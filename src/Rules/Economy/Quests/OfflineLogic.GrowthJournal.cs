namespace Velduran;

/// <summary>The quests of the growth journal, which are claimed one after the other.</summary>
static partial class OfflineLogic
{
    public static BaseRewardResponse ClaimGrowthJournalQuest(DBGrowthJournal quest)
    {
        if (quest.quest_id != Player.claimed_growth_journal_quest + 1 || !DBHelper.IsGrowthJournalQuestComplete(quest.quest_id)) return Refuse<BaseRewardResponse>();
        Player.claimed_growth_journal_quest = quest.quest_id;
        return Pay(quest.rewards, "claim_daily_quest_reward", QuestOf($"{quest.quest_id}"));
    }
}
