namespace Velduran.Balance;

/// <summary>The first visit to each spirit, which is free.</summary>
sealed class Blessings() : Habit(GameFeature.Favour, Turn.Take)
{
    public override bool Look(Visit visit) => TryEach(FavourUtils.Blessings.Where(DBHelper.IsFirstTimeFavour), OfflineLogic.ClaimFavour);
}
