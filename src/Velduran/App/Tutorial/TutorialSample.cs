/*
 * Opens the home screen and, half a second later, starts the tutorial of a feature or one of the
 * other guides. Open turns the name into both a feature and an action, and lets MakePlayer build a
 * player only where no game data exists. MakePlayer first sets the general progress, then adds
 * what the chosen feature needs.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The home screen at the start of a tutorial: "--open tutorial/SummonPet". In an empty data folder the player has come just so far.</summary>
static class TutorialSample
{
    /// <summary>
    /// The order matters: MakePlayer takes the features before the chosen one, so SummonPet yields
    /// Shop and SummonSkill, Shop yields none, and a feature that is not listed yields all four.
    /// </summary>
    static readonly GameFeature[] path = [GameFeature.Shop, GameFeature.SummonSkill, GameFeature.SummonPet, GameFeature.BossRaid];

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

    public static readonly Sample Sample = new("tutorial", () => Taught.Select(feature => feature.ToString()).Concat(guides.Keys), Open);

    /// <summary>
    /// These names must be keys of guides, as the lookup throws on a missing one; only the shown
    /// name is in lower case.
    /// </summary>
    public static readonly BackRoom Room = new(Wing.Scenes, "Guides and language", () => ((string[])["Dialog", "Highlight", "Language"]).Select(name => (name.ToLowerInvariant(), guides[name])));

    static IEnumerable<GameFeature> Taught => Enum.GetValues<GameFeature>().Where(TutorialTrigger.OpensWithTutorial);

    /// <param name="name">One of the guides, or the feature that it is about; the shop if empty.</param>
    static Node Open(string name)
    {
        GameFeature feature = Word.Of<GameFeature>(name) ?? GameFeature.Shop;
        // With existing data the player stays as he is, and none of the materials below are given.
        if (DBHelper.GetGameData() == null) MakePlayer(feature);
        // A guide goes before a feature of the same name.
        Action begin = guides.GetValueOrDefault(name) ?? (() => TutorialTrigger.TriggerGameFeatureTut(feature));
        return Sample.Home(_ => CallFuncDelay.CallFunc(0.5f, realtime: true, begin));
    }

    static void MakePlayer(GameFeature feature)
    {
        SamplePlayer.At(1, 1, 1, [.. path.TakeWhile(earlier => earlier != feature)]).ruby = 640;
        // TutorialMgr.Resume passes over a tutorial that is marked as opened.
        TutorialMgr.SetTutorialOpened(feature.ToString(), false);
        if (feature is GameFeature.Research or GameFeature.Alchemy)
        {
            GameFeaturesUtils.Unlock(GameFeature.Graveyard);
            DBHelper.GetGameData()!.data!.research_material = 200;
        }
        if (feature == GameFeature.Relic) DBHelper.GetGameData()!.data!.relic_material = 40;
        if (feature == GameFeature.Mastery) DBHelper.GetGameData()!.data!.mastery_point_common = 1;
        // Level 1 keeps both training steps alive, because TutorialGoals drops TrainAttack above
        // level 1 and TrainAttackAgain above level 2.
        if (feature == GameFeature.MainUpgrade) DBHelper.GetGameData()!.data!.SetMainUpgradeLevel(HeroMainStat.ATK, 1);
        if (feature == GameFeature.Gloves) DBHelper.AddNewItem(GlovesUtils.CreatePlayerGloves(1, ItemRarity.Common, [])!);
        if (feature == GameFeature.HeroLevelup) OfflineLogic.Pay(GachaManager.OpenGachaBox("HeroBomber"), "sample"); // he brings the first sparks
        if (feature == GameFeature.Trait) DBHelper.GetGameData()!.data!.trait_material = 100;
    }
}
