namespace Velduran.Balance;

/// <summary>Taps the quest on the home screen whenever it is done.</summary>
sealed class QuestChain() : Habit(GameFeature.None, Turn.Take)
{
    public override bool Look(Visit visit) => Repeat(() =>
    {
        if (DBHelper.GetCurrentDBQuestQueue() is not { } quest || !QuestQueueUtils.IsComplete(quest)) return false;
        SceneHome.instance!.uiQuestQueue.Click();
        visit.Diary.NoteQuest();
        return DBHelper.GetCurrentDBQuestQueue() != quest;
    });
}
