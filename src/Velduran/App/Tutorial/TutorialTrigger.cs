namespace Velduran;

/// <summary>Starts the tutorials when their moment has come. Each plays once.</summary>
static class TutorialTrigger
{
    const string FeatureOpens = "unlock_feature_";

    /// <summary>Whether there is something to say when the feature opens; it waits until the player has time for that.</summary>
    public static bool HasTutorial(GameFeature feature) => !Constants.DISABLE_TUTORIAL && TutorialOf(feature) != null;

    /// <summary>The login gifts have theirs only when the first gift is there.</summary>
    public static bool OpensWithTutorial(GameFeature feature) => HasTutorial(feature) && feature != GameFeature.Login7Day;

    public static DBTutorial? TutorialOf(GameFeature feature) => DBHelper.GetTutorialByTrigger(FeatureOpens + feature);

    /// <summary>Opens the feature and leads the player through it.</summary>
    public static bool TriggerGameFeatureTut(GameFeature feature)
    {
        GameFeaturesUtils.Unlock(feature);
        return Trigger(feature);
    }

    public static bool Trigger(GameFeature feature) => Trigger(FeatureOpens + feature);

    public static bool TriggerFirstEnemyDie() => TriggerGameFeatureTut(GameFeature.MainUpgrade);

    public static bool TriggerTutResearch() => TriggerGameFeatureTut(GameFeature.Research);

    public static bool TriggerTutDefeat()
    {
        GamePlayerPrefs.SetInt(GamePlayerPrefs.PREF_FIRST_DEFEAT, 1);
        return TriggerGameFeatureTut(GameFeature.Defeat);
    }

    /// <summary>Its row has a trigger such as "SceneArena_to_home_5".</summary>
    public static bool TriggerSceneToHome(string sceneName, int playerLevel) => sceneName != "" && Trigger($"{sceneName}_to_home_{playerLevel}");

    /// <summary>Its row has a trigger such as "start_mission_2", for the second world.</summary>
    public static bool TriggerActionOnMission(string action, int world) => Trigger($"{action}_{world}");

    public static bool TriggerStartMission(int world) => TriggerActionOnMission("start_mission", world);
    public static bool TriggerEndMission(int world) => TriggerActionOnMission("end_mission", world);
    public static bool TriggerGetReward(int world) => TriggerActionOnMission("get_reward", world);
    public static bool TriggerToxicCloud(int world) => TriggerActionOnMission("toxic_cloud", world);
    public static bool TriggerFirstWave(int world) => TriggerActionOnMission("first_wave", world);
    public static bool TriggerMeetBoss(string boss, int world) => TriggerActionOnMission("meet_boss_" + boss, world);
    public static bool TriggerKillBoss(string boss, int world) => TriggerActionOnMission("kill_" + boss, world);
    public static bool TriggerZone(int zone, int world) => TriggerActionOnMission($"zone_{zone}", world);

    /// <summary>What follows a tutorial, also one that was taken up again after a restart.</summary>
    public static Action? SetupTutorialCallback(string tut_namecode) =>
        tut_namecode == nameof(GameFeature.Graveyard) ? static () => PopupCastleGraveyard.Existing?.ShowGuideSoon() : null;

    public static bool IsTutorialOpened(string triggerOrigin) =>
        DBHelper.GetTutorialByTrigger(triggerOrigin) is { } tutorial && TutorialMgr.IsTutorialOpened(tutorial.name_code);

    /// <summary>False when there is nothing to show, or the player has seen it.</summary>
    public static bool Trigger(string triggerOrigin) =>
        Constants.DISABLE_TUTORIAL || DBHelper.GetTutorialByTrigger(triggerOrigin) is { } tutorial
        && !TutorialMgr.IsTutorialOpened(tutorial.name_code) && TutorialMgr.ShowTutorial(tutorial.name_code);
}
