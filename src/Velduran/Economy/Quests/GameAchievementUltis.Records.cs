namespace Velduran;

/// <summary>What the achievements count, once the player has quests.</summary>
static partial class GameAchievementUltis
{
    public static void RecordAddGameAchievement(GameAchievementVariable variable, int addPoint) => Record(variable, before => before + addPoint);

    /// <summary>The highest level that any piece ever had.</summary>
    public static void RecordLevelEquipment(int level) => Record(GameAchievementVariable.EquipmentLevel, before => Math.Max(before, level));

    static void Record(GameAchievementVariable variable, Func<int, int> change)
    {
        if (DBHelper.GetGameData()?.data is not { } player || !player.IsUnlockedFeature(GameFeature.DailyMission)) return;
        player.UpdateGameAchievementPoint(variable.ToString(), change(player.GetGameAchievementPoint(variable.ToString())));
    }
}
