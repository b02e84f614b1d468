using System.Globalization;

namespace Velduran;

static partial class DailyQuestUtils
{
    const string ActiveDay = "daily_quest_active";

    static DBUserProperty? Player =>
        DBHelper.GetGameData()?.data is { } player && player.IsUnlockedFeature(GameFeature.DailyMission) ? player : null;

    /// <summary>Being there counts once, however often the player looks.</summary>
    public static void RecordLoginDailyQuest() => Player?.UpdateDailyQuestPoint(nameof(DailyQuestVariable.Login), 1);

    /// <summary>True when a new day has begun on this device: then all quests of the day begin anew.</summary>
    public static bool CheckAndResetDailyQuest() => CheckAndResetDailyQuest(DateTime.Today);

    internal static bool CheckAndResetDailyQuest(DateTime today)
    {
        string day = today.ToString(CultureInfo.InvariantCulture);
        if (Player is not { } player || UserData.GetDataString(ActiveDay, "") == day) return false;
        player.ClearDailyQuest();
        UserData.SetDataString(ActiveDay, day);
        return true;
    }
}
