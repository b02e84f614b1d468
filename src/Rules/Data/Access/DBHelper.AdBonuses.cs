namespace Velduran;

/// <summary>What a video adds to a battle, or to gold that was earned.</summary>
static partial class DBHelper
{
    static readonly RowsBy<DBWatchAdReward, string> adRewardsByPlace = new(row => row.location, StringComparer.OrdinalIgnoreCase);

    public static IReadOnlyList<DBAdBoost> GetListAdBoost() => GetList<DBAdBoost>();
    public static DBAdBoost? GetAdBoost(string name_code) => GetItemById<DBAdBoost>(name_code);

    public static DBWatchAdReward? GetWatchAdReward(string location) => adRewardsByPlace.First(location);
}
