namespace Velduran.Balance;

/// <summary>Raises every set that has grown.</summary>
sealed class Book() : Habit(GameFeature.CollectionBook, Turn.Spend)
{
    public override bool Look(Visit visit) => TryEach(DBHelper.GetListDBCollectionBook(), static set => OfflineLogic.DoEnhanceCollectionBook(set.namecode));
}
