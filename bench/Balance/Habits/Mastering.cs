namespace Velduran.Balance;

/// <summary>Spends every point of mastery, from the top of each tree.</summary>
sealed class Mastering() : Habit(GameFeature.Mastery, Turn.Spend)
{
    public override bool Look(Visit visit) => Repeat(static () => DBHelper.GetListDBMastery().Any(static node => OfflineLogic.DoLevelUpMastery(node).success > 0));
}
