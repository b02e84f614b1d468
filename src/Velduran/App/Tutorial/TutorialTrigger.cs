namespace Velduran;

/// <summary>Starts the tutorials when their moment has come. Each plays once.</summary>
static class TutorialTrigger
{
    const string FeatureOpens = "unlock_feature_";

    /// <summary>Whether there is something to say when the feature opens; it waits until the player has time for that.</summary>
    public static bool HasTutorial(GameFeature feature) =>
        !Constants.DISABLE_TUTORIAL && DBHelper.GetTutorialByTrigger(FeatureOpens + feature) != null;

    /// <summary>Opens the feature and leads the player through it.</summary>
    public static bool TriggerGameFeatureTut(GameFeature feature)
    {
        GameFeaturesUtils.Unlock(feature);
        return Trigger(FeatureOpens + feature);
    }

    /// <summary>False when there is nothing to show, or the player has seen it.</summary>
    public static bool Trigger(string triggerOrigin) =>
        Constants.DISABLE_TUTORIAL || DBHelper.GetTutorialByTrigger(triggerOrigin) is { } tutorial
        && !TutorialMgr.IsTutorialOpened(tutorial.name_code) && TutorialMgr.ShowTutorial(tutorial.name_code);
}
