using Velduran.Engine;

namespace Velduran;

/// <summary>The home screen at the start of a tutorial: "--open tutorial/SummonPet". In an empty data folder the player has come just so far.</summary>
static class TutorialSample
{
    static readonly GameFeature[] path =
        [GameFeature.StoryMode, GameFeature.MainUpgrade, GameFeature.Defeat, GameFeature.Shop, GameFeature.SummonSkill, GameFeature.SummonPet];

    /// <param name="name">The feature that it is about; the shop if empty.</param>
    public static Node Open(string name)
    {
        GameFeature feature = Word.Of<GameFeature>(name) ?? GameFeature.Shop;
        if (DBHelper.GetGameData() == null) MakePlayer(feature);
        var home = new SceneHome();
        home.Add(new Beginning(feature));
        return home;
    }

    static void MakePlayer(GameFeature feature)
    {
        DBGameData record = OfflineMgr.InitData("");
        record.ruby = 640;
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        foreach (GameFeature earlier in path.TakeWhile(earlier => earlier != feature))
        {
            GameFeaturesUtils.Unlock(earlier);
            TutorialMgr.SetTutorialOpened(earlier.ToString());
        }
    }

    sealed class Beginning(GameFeature feature) : Component
    {
        protected override void FirstFrame() => CallFuncDelay.CallFunc(1, realtime: true, () => TutorialTrigger.TriggerGameFeatureTut(feature));
    }
}
