using static Velduran.GameFeaturesUtils;

namespace Velduran;

/// <summary>Opens features in front of the player, leads there, and says what is still to do.</summary>
static class FeatureWays
{
    extension(GameFeaturesUtils)
    {
        /// <summary>Opens it, and what comes with it, for good.</summary>
        public static void Unlock(GameFeature feature) =>
            OnFinishUnlockFeature([.. SetUnlockFeatures(feature).SelectMany(static each => HomeFeatures.All.Where(entry => entry.Feature == each))]);

        /// <summary>Opens these and all that they are the gates of, for someone who needs no tutorial.</summary>
        public static void UnlockUntaught(List<GameFeature> features)
        {
            for (; features.Count > 0; features = GetListNewFeatureUnlock()) features.ForEach(Unlock);
            foreach (GameFeature feature in Enum.GetValues<GameFeature>().Where(IsUnlockedFeature))
                if (TutorialTrigger.TutorialOf(feature) is { } tutorial) TutorialMgr.SetTutorialOpened(tutorial.name_code);
        }

        /// <summary>
        /// For a tap on something that is closed: what it takes to open it. What is earned already opens with its lesson, which was
        /// waiting for a calm moment; whoever taps has time.
        /// </summary>
        public static void ShowGameFeatureUnlockRequire(GameFeature feature)
        {
            if (WaitingOpenerOf(feature) is { } opener && TutorialTrigger.OpensWithTutorial(opener))
            {
                PopupManager.getInstance().HideAll();
                TutorialTrigger.TriggerGameFeatureTut(opener);
            }
            else if (GetRequirement(feature) is { Length: > 0 } text) Toast.showToast(text);
        }

        /// <summary>Takes the player there; false when he was told instead what is still to do.</summary>
        public static bool GoToFeature(GameFeature feature)
        {
            if (!IsUnlockedFeature(feature))
            {
                ShowGameFeatureUnlockRequire(feature);
                return false;
            }
            if (SceneHome.instance is { } home) return home.GoToFeature(feature);
            SceneHome.Reach(() => GoToFeature(feature));
            return true;
        }

        public static void ShowGameFeatureRequireQuest(int quest) => Toast.showToast(QuestGate.Requirement(quest));

        public static void ShowGameFeatureRequireChapter(int world, int level, int chapter) => Toast.showToast(ChapterGate.Requirement(world, level, chapter));

        public static void ShowGameFeatureRequire(GameFeature feature) => Toast.showToast(OwnGate.RequirementOf(feature));
    }

    /// <summary>In the order in which they have opened: what a feature begins with comes before what it opens.</summary>
    static void OnFinishUnlockFeature(List<HomeFeature> opened)
    {
        foreach (HomeFeature entry in opened)
        {
            entry.OnUnlock?.Invoke();
            entry.NewDay?.Invoke();
        }
        SceneHome.instance?.OnUnlockFeature(opened);
    }
}
