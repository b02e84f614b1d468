using Velduran.Engine;

namespace Velduran;

/// <summary>The home screen at the start of a tutorial: "--open tutorial/SummonPet". In an empty data folder the player has come just so far.</summary>
static class TutorialSample
{
    static readonly GameFeature[] path =
        [GameFeature.StoryMode, GameFeature.MainUpgrade, GameFeature.Defeat, GameFeature.Shop, GameFeature.SummonSkill, GameFeature.SummonPet];

    /// <summary>Other ways to show the player something.</summary>
    static readonly Dictionary<string, Action> guides = new()
    {
        ["Reveal"] = static () => PopupUnlockNewFeature.getInstance().Show(GameFeature.Shop),
        ["Dialog"] = static () => PopupTutorialDialog.getInstance().Show("Good morning, @player_name@! The monsters are up early today. Shall we?", canSkip: true),
        ["Highlight"] = static () => PopupTutorialMask2.getInstance().ShowDelay("btnLevelUpATK", canSkip: false),
        ["Language"] = static () => PopupLanguage.getInstance().Show(),
        ["Lock"] = LockNotices.ShowNoticeLock_Talent,
        ["Slot"] = static () => LockNotices.CheckNotiUnlockNotiMessenge(GameFeature.Skill3),
    };

    /// <param name="name">One of the guides, or the feature that it is about; the shop if empty.</param>
    public static Node Open(string name)
    {
        GameFeature feature = Word.Of<GameFeature>(name) ?? GameFeature.Shop;
        if (DBHelper.GetGameData() == null) MakePlayer(feature);
        var home = new SceneHome();
        home.Add(new Beginning(guides.GetValueOrDefault(name) ?? (() => TutorialTrigger.TriggerGameFeatureTut(feature))));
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

    sealed class Beginning(Action begin) : Component
    {
        protected override void FirstFrame() => CallFuncDelay.CallFunc(1, realtime: true, begin);
    }
}
