/*
 * Decides whether a run may begin and, for story worlds, challenges and dungeons, writes its mode,
 * world, scale and challenge into the shared GameDataManager. Each start passes MayStart before
 * PrepareRun, so a refused one leaves that state as it was. A world of another type passes the
 * same gate, but DoStartMission prepares nothing for it.
 */
namespace Velduran;

// What comes before a run: each answers whether it may begin, and whoever asked then calls PerkRun.Begin.
sealed partial class SceneHome
{
    const string Story = "story", Endless = "endless";

    static GameDataManager Run => GameDataManager.getInstance();

    static DBWorldConfig? ChosenWorld => DBHelper.GetWorldByIndex(UserData.GetCurWorldID());

    /// <summary>In an endless world the player is asked for the internet first, where that is wanted.</summary>
    public static async Task<bool> ClickStart()
    {
        // With no chosen world the type is null, which differs from Endless: nobody is asked for
        // the internet, and DoStartMission then answers false.
        bool mayPlay = ChosenWorld?.type != Endless || await InternetHelper.CheckInternet(MyFirebase.GetRemoteConfigInt(MyFirebase.ENDLESS_REQUIRE_INTERNET, 1));
        return mayPlay && DoStartMission();
    }

    public static bool DoStartMission()
    {
        if (ChosenWorld is not { } world || !MayStart(needsInternet: world.type == Endless)) return false;
        if (world.type == Story) PrepareRun(GameMode.StoryMode, world.index, world.index);
        return true;
    }

    public static bool DoStartChallenge(int challengeIndex)
    {
        ChallengeMissionModel mission = DBHelper.GetChallengeMissionModelByIndex(challengeIndex);
        // A challenge whose world is not found ends before MayStart, so without a logged click or
        // a message.
        if (DBHelper.GetWorldByIndex(mission.m_ChapNumber) is not { } world || !MayStart(needsInternet: true)) return false;
        PrepareRun(GameMode.StoryMode, world.index, world.index, mission.Clone());
        return true;
    }

    public static bool DoStartGoldRush() => StartDungeon(GameMode.GoldRush, Dice.Between(1, Constants.MAX_WORLD_GOLD), UserData.GetBestWorld());

    public static bool DoStartBossRaid() => StartDungeon(GameMode.BossRaid, world: 1, worldScale: 1);

    static bool StartDungeon(GameMode mode, int world, int worldScale)
    {
        if (!MayStart(needsInternet: true)) return false;
        PrepareRun(mode, world, worldScale);
        return true;
    }

    static bool MayStart(bool needsInternet)
    {
        // Comes before the log, so a tap refused here is not counted as a click, while one refused
        // for want of internet is.
        if (PerkRun.RefusesMeanwhile()) return false;
        QZGameLog.LogClickHomeStart();
        if (!needsInternet || InternetHelper.CanPlayWithNoInternet(MyFirebase.ENDLESS_REQUIRE_INTERNET)) return true;
        PopupMessage.ShowNoInternet();
        return false;
    }

    /// <summary>
    /// Without a trial, null replaces the challenge of an earlier run; a story run has the same
    /// mode and would otherwise carry it along.
    /// </summary>
    static void PrepareRun(GameMode mode, int world, int worldScale, ChallengeMissionModel? trial = null)
    {
        (Run.m_GameMode, Run.m_CurWorld, Run.m_WorldScale, Run.m_CurrentChallengeModel) = (mode, world, worldScale, trial);
        Run.ClearMissionData();
        GamePlayerPrefs.CountUp(GamePlayerPrefs.CLICK_PLAY_COUNT);
        OfflineLogic.CountPlay(mode, world);
    }
}
