/*
 * Judges whether a goal is met by comparing a stored user property with the achievement's row, and
 * keeps apart from that, under the key plus "_rc", whether the reward was claimed.
 */
namespace Velduran;

/// <summary>Which achievements are reached, and whose reward was received.</summary>
static partial class AchievementUtils
{
    /// <summary>False for one that does not exist.</summary>
    public static bool CheckAchievementSuccess(string achievementId)
    {
        const int KeepsLowest = 2, NoLowestYet = 999;
        if (DBHelper.GetItemById<DBAchievement>(achievementId) is not { } row) return false;
        // Ids that start with "World" read the counter named in row.variable, the others one under
        // their own id. Where the lowest result counts, an unset one reads as 999, since 0 would
        // pass for the best.
        return achievementId.StartsWith("World") ? DBHelper.GetUserPropertyInt(row.variable, 0) >= row.value
            : ShopOfferUtils.Compare(DBHelper.GetUserPropertyInt(achievementId, row.rtype == KeepsLowest ? NoLowestYet : 0), row.value, row.comparison);
    }

    public static void SetAchievementComplete(string key) => DBHelper.SetUserProperty(key + "_rc", "1");
    public static void ResetAchievementComplete(string key) => DBHelper.ClearUserProperty(key + "_rc");
    public static bool GetAchievementComplete(string key) => DBHelper.GetUserPropertyInt(key + "_rc", 0) > 0;
}
