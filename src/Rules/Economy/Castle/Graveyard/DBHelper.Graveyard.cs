/*
 * Looks up the graveyard's reward rows by category and resets the player's purchase counts when
 * the day stamp renews.
 */
namespace Velduran;

static partial class DBHelper
{
    static readonly RowsBy<DBGraveyardReward, string> graveyardRewards = new(row => row.category);
    static readonly DayStamp graveyardDay = new("graveyard_active");

    /// <summary>On a new day the top-ups of the tools are counted anew.</summary>
    public static bool CheckNewDayGraveyard()
    {
        if (!graveyardDay.Renew(MyTimeManager.GetToday())) return false;
        GetGameData()?.data?.ResetGraveyardPurchaseCount();
        return true;
    }

    public static IReadOnlyList<DBGraveyardReward> GetListGraveyardRewardByCategory(string category) => graveyardRewards.All(category);

    /// <summary>
    /// Compares the row's own index, not its place in the list; null when no row in the category
    /// has it.
    /// </summary>
    public static DBGraveyardReward? GetGraveyardRewardByIndex(string category, int index) => graveyardRewards.All(category).FirstOrDefault(row => row.index == index);
}
