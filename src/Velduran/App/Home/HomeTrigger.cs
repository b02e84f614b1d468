namespace Velduran;

/// <summary>Small occasions that the home screen can make something of.</summary>
static partial class HomeTrigger
{
    const string Login = "Login";

    public static DateTime GetNextDay() => GameTime.Now.AddDays(1);

    /// <summary>Coming back is an achievement once a day, by this device's clock.</summary>
    public static void DailyLoginCheck()
    {
        DateTime next = GetNextDay();
        if (DBHelper.GetGameData() is not { } record || next.Date <= record.daily_reset_time.Date) return;
        AchievementUtils.ResetAchievementComplete(Login);
        DBHelper.SetUserProperty(Login, "1");
        record.daily_reset_time = next;
    }

    /// <summary>Announces a world that the player has just come to, once. True when it did.</summary>
    public static bool CheckShowUnlockNewWorld()
    {
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.UNLOCK_NEW_WORLD) != UserData.GetCurWorldID()) return false;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.UNLOCK_NEW_WORLD, 0);
        if (DBHelper.GetWorldByIndex(UserData.GetCurWorldID()) is not { type: DBWorldConfig.Story } world) return false;
        PopupUnlockWorld.getInstance().Show(world);
        return true;
    }

    /// <summary>Tells whoever has beaten the last boss that he was it, once; also those who did so long ago.</summary>
    public static bool CheckShowStoryWon()
    {
        const string Told = "story_won_told";
        if (!DBHelper.CanPlayEndless() || UserData.GetDataInt(Told, 0) > 0) return false;
        UserData.SetDataInt(Told, 1);
        PopupUnlockWorld.getInstance().ShowEnd(DBHelper.GetListWorldStorys()[^1]);
        return true;
    }

    /// <summary>The first skin that is won shows the way to the outfits, once.</summary>
    public static bool TriggerTutSkin()
    {
        if (DBHelper.GetUserPropertyInt("got_reward_skin", 0) < 1 || DBHelper.GetUserPropertyInt("show_skin_button", 0) > 0) return false;
        DBHelper.SetUserProperty("show_skin_button", "1");
        QZGameLog.LogUnlockSkin(DBHelper.GetGameData()!);
        return TutorialTrigger.Trigger("trigger_skin");
    }
}
