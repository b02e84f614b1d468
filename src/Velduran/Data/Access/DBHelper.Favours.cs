namespace Velduran;

/// <summary>The levels of the gods' buffs.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBFavour, string> favours = new(row => row.favour_type, StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyList<DBFavour> GetListFavourByType(FavourType type) => favours.All("FavourOf" + type);
    public static DBFavour? GetFavourByGoal(FavourType type, int goal) => GetListFavourByType(type).FirstOrDefault(row => row.goal == goal);

    /// <summary>None for a god without levels.</summary>
    public static int? GetFavourMaxLevelByType(FavourType type) => GetListFavourByType(type).MaxBy(row => row.level)?.level;
    public static int? GetFavourMaxGoalByType(FavourType type) => GetListFavourByType(type).MaxBy(row => row.goal)?.goal;

    /// <summary>The VIP level that so many videos are on the way to; the last one once all are reached.</summary>
    public static DBFavour? GetVipFavourByAdsCount(int adsCount)
    {
        IReadOnlyList<DBFavour> ladder = favours.All("VipFavour");
        return ladder.FirstOrDefault(row => row.goal > adsCount) ?? ladder.MaxBy(row => row.goal);
    }
}
