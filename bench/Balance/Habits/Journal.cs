namespace Velduran.Balance;

/// <summary>The quests of the growth journal, each when its turn has come.</summary>
sealed class Journal() : Habit(GameFeature.GrowthJournal, Turn.Take)
{
    public override bool Look(Visit visit) => Repeat(static () => MiniEventUtils.HasGrowthJournalReward() && Claim(PopupGrowthJournal.Quests()));
}
