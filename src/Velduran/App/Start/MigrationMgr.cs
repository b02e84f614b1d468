namespace Velduran;

/// <summary>Brings what older versions of the game have stored up to date. A step that was cut short runs again at the next start.</summary>
static class MigrationMgr
{
    const int MostLessons = 2;

    public static void RunMigration()
    {
        MigratePlayerUpgrade();
        MigrateFirstDrop();
        MigrateBestWorld();
        OpenWhatIsBehind();
        SetMigrationComplete();
    }

    /// <summary>The server did not always hear of talents.</summary>
    static void MigratePlayerUpgrade()
    {
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.MIGRATED_PLAYER_UPGRADE) > 0) return;
        DBHelper.GetListPlayerUpgrades().ForEach(TaskCreator.AddTaskPlayerUpgrade);
        DBHelper.PersitGameData();
        GamePlayerPrefs.SetInt(GamePlayerPrefs.MIGRATED_PLAYER_UPGRADE, 1);
    }

    /// <summary>Once kept by the device, now by the player's record.</summary>
    static void MigrateFirstDrop()
    {
        if (UserData.GetDataInt(UserData.FIRST_DROP_FINISH, -1) < 0)
            UserData.SetDataInt(UserData.FIRST_DROP_FINISH, GamePlayerPrefs.GetInt(GamePlayerPrefs.PREF_FIRST_DROP_FINISH));
    }

    /// <summary>Once it stayed the first, however far the player came.</summary>
    static void MigrateBestWorld()
    {
        if (DBHelper.GetGameData()?.data?.best_story_mode_chapter is { } best) DBHelper.SetBestNormal(best.world_id, best.level, best.chapter);
    }

    /// <summary>
    /// Whoever came far before something was there gets it now, without a lesson for each. Only once: later, lessons pile up
    /// when the game plays alone for hours, and then they come one after the other.
    /// </summary>
    static void OpenWhatIsBehind()
    {
        if (UserData.GetDataInt(UserData.CAUGHT_UP, 0) > 0) return;
        if (WaitingLessons().Count > MostLessons) OpenWithoutLessons();
        UserData.SetDataInt(UserData.CAUGHT_UP, 1);
    }

    static void OpenWithoutLessons()
    {
        while (WaitingLessons() is { Count: > 0 } features)
            foreach (GameFeature feature in features)
            {
                GameFeaturesUtils.Unlock(feature);
                TutorialMgr.SetTutorialOpened(TutorialTrigger.TutorialOf(feature)!.name_code);
            }
    }

    static List<GameFeature> WaitingLessons() => GameFeaturesUtils.GetListNewFeatureUnlock().FindAll(TutorialTrigger.OpensWithTutorial);

    static void SetMigrationComplete() => GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_CLIENT_LAST_VERSION, Constants.CONFIG_VERSION);
}
