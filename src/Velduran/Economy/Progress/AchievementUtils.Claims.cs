/*
 * Keeps the claim of a reward as a user property under the key plus "_rc"; a missing one reads as
 * 0, not claimed.
 */
namespace Velduran;

/// <summary>Whose reward was received.</summary>
static partial class AchievementUtils
{
    public static void SetAchievementComplete(string key) => DBHelper.SetUserProperty(key + "_rc", "1");
    public static void ResetAchievementComplete(string key) => DBHelper.ClearUserProperty(key + "_rc");
    public static bool GetAchievementComplete(string key) => DBHelper.GetUserPropertyInt(key + "_rc", 0) > 0;
}
