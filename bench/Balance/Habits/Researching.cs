namespace Velduran.Balance;

/// <summary>The cheapest level that is open, as soon as the last is done.</summary>
sealed class Researching() : Habit(GameFeature.Research, Turn.Spend)
{
    public override bool Look(Visit visit)
    {
        OfflineLogic.DoCompleteResearch();
        return CastleResearchUtils.Running == null && CastleResearchUtils.OpenLevels.MinBy(static level => level.cost) is { } next
            && OfflineLogic.DoResearch(next.type, next.level).success > 0;
    }
}
