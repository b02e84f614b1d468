/*
 * Checks what the run's shared state holds when a run begins, when an interrupted one is resumed
 * and when a saved one cannot be read. The tests fill the GameDataManager singleton or the saved
 * text first, then call InitRoom or LoadSavedMission and compare the fields. A temporary session
 * surrounds each test, as the state is reached through singletons and static helpers.
 */
namespace Velduran.Tests;

public sealed class RunStateTests : IDisposable
{
    /// <summary>
    /// Of the three perks only Crossbow can come back: Forgotten is no known perk, and the last has
    /// no name.
    /// </summary>
    const string Interrupted = """
        {"game_mode":2,"run_ID":"abc","is_daily_ruby":true,"cur_act":3,"level":7,"gold_collected":12,"kill_enemy":40,"speed_up_ad":1,
         "time_play_mission":61.5,"pending_popup":[2,3],"list_ActivePerk":[{"name":"Crossbow","level":3},{"name":"Forgotten"},{"level":1}]}
        """;

    /// <summary>
    /// Field initializers run in the order written, so the session exists before the singleton is
    /// asked for.
    /// </summary>
    readonly TemporarySession session = new();
    readonly GameDataManager run = GameDataManager.getInstance();

    public void Dispose() => session.Dispose();

    [Fact]
    public void A_new_run_keeps_nothing_of_the_last_but_what_may_be_paid_back()
    {
        DBUserProperty player = OfflineMgr.InitData("").data!;
        (run.m_Level, run.m_InGameEXP, run.m_KilledEnemiesTotal, run.m_HP50P, run.m_TotalTimeMission) = (9, 50, 30, false, 80);
        (run.m_ReviveRuby, run.m_ReviveCount, run.m_DBEvent) = (60, 2, DBHelper.GetListEvents()[0]);
        // A perk and 5 gold go in first, so that the zeros checked below prove a reset.
        run.m_ListPerks.Add(new());
        run.CollectOffer(new() { gold = 5 });

        run.InitRoom(isTest: false);

        Assert.Equal((1, 0, 0, true, 0), (run.m_Level, run.m_InGameEXP, run.m_KilledEnemiesTotal, run.m_HP50P, run.m_TotalTimeMission));
        // Levels are held within bounds: 0 becomes 2 and 99 becomes 60.
        Assert.Equal((DBHelper.GetEXPIngameOfLevel(2), 2, 60), (run.m_EXPToLevelUp, run.GetNormalizedIngameLevel(0), run.GetNormalizedIngameLevel(99)));
        Assert.Equal((0, 0, 10), (run.m_GameReward.gold, run.m_ListPerks.Count, run.Drops.m_YellowExpValue));
        // Revive costs and the event outlive the reset, because a refund is worked out from them.
        Assert.Equal((60, 2, run.m_DBEvent.stamina), run.GetRefundData());
        Assert.Equal((1, 1), (run.m_CurWorld, player.world_start!["1"]));
        Assert.Contains(run.m_ListAllPerks, perk => perk.m_PerkName == PerkType.Crossbow);
    }

    [Fact]
    public void An_interrupted_run_goes_on_with_the_perks_that_still_exist()
    {
        OfflineMgr.InitData("");
        GamePlayerPrefs.SaveCurMissionStats(Interrupted);
        Assert.True(GameDataManager.IsSavedMission());
        // Asking whether a run is saved loads nothing; the level becomes 7 only in InitRoom.
        Assert.Equal(1, run.m_Level);

        run.InitRoom(isTest: false);

        Assert.True(run is { IS_PLAY_SAVED_MISSION: true, m_IsDailyRubyRun: true, m_SpeedUpAdWatched: true, m_GameMode: GameMode.GoldRush });
        Assert.Equal((3, 7, 12, 40, 61.5f), (run.m_CurWorld, run.m_Level, run.m_CoinCollected, run.m_KilledEnemiesTotal, run.m_TotalTimeMission));
        Assert.Equal([(PerkType.Crossbow, 3)], run.m_ListPerks.Select(perk => (perk.m_PerkName, perk.currentStacking)));
        // The saved numbers 2 and 3 come back as popups in the same order.
        Assert.Equal([PopupPerkType.PerkLevelUp, PopupPerkType.PerkChest], run.m_PopupPerkOrder);
    }

    /// <summary>
    /// The last text breaks off after a valid act and level, so it shows that nothing is taken over
    /// by halves.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("""{"cur_act":0,"level":7}""")]
    [InlineData("""{"cur_act":3,"level":7,"kill_enemy":""")]
    public void What_is_no_whole_run_changes_nothing(string saved)
    {
        GamePlayerPrefs.SaveCurMissionStats(saved);
        Assert.False(run.LoadSavedMission());
        Assert.Equal((0, 1), (run.m_CurWorld, run.m_Level));
    }

    [Fact]
    public void A_skin_waits_for_a_hero_to_wear_it()
    {
        // No hero is loaded yet; the run keeps the three names and LoadHeroData puts them on the
        // hero.
        run.EquipedSkin("golden", "golden_sword", "Knight_golden");
        OfflineMgr.InitData("");
        HeroModel hero = run.LoadHeroData()!;
        Assert.Equal(("golden", "golden_sword", "Knight_golden"), (hero.m_SkinName, hero.m_SkinWeaponName, hero.m_SkinNameCode));
    }

    [Fact]
    public void Everyone_gets_a_monster_of_his_own_to_scale()
    {
        // GetEnemyData gives a separate object per call, so scaling one monster by 100 leaves the
        // next at its usual health.
        double usual = GameDataManager.GetEnemyData("orc1")!.m_HP;
        GameDataManager.GetEnemyData("orc1")!.m_HP *= 100;
        Assert.Equal(usual, GameDataManager.GetEnemyData("orc1")!.m_HP);
        Assert.Null(GameDataManager.GetEnemyData("nobody"));
    }
}
