/*
 * Plays whole runs, trials, the daily raid and the gold mine, and checks what they pay, what they
 * save and what they leave behind in the story. WinUntil carries a battle to the moment of
 * interest, and the summary is closed with CollectAndGoHome. Interruptions come in two forms:
 * OpenHome loads the home scene again in the same session, while AfterKill continues from saved
 * data in another one, so what a test wants to find there must be saved first.
 */
namespace Velduran.Tests;

public sealed class PerkRunTests : RunScreenTest
{
    [Fact]
    public void A_won_trial_brings_about_seven_levels_pays_its_coins_once_and_leaves_the_story_as_it_was()
    {
        OpenHome();
        (double attack, double health) = (Battle.hero.m_HeroDataCurrent.m_Dmg, Battle.hero.m_HeroDataCurrent.m_MaxHP);
        // Another world than the trial's rooms, so the check at the end shows that the story
        // returns to its own place, 2_1_1.
        UserData.SaveCurWorldID(2);
        Begin(RunSample.Trial);
        double gold = Record.gold;
        List<string> rooms = [];
        WinUntil(() =>
        {
            // The condition is asked again and again during the battle, so a room is noted only
            // the first time, which keeps the order of visits.
            if (!rooms.Contains(Battle.roomModel.m_RoomId)) rooms.Add(Battle.roomModel.m_RoomId);
            return IsSummaryShown;
        });

        Assert.Equal(["1_8_6", "1_8_7", "1_8_8", "1_8_9", "1_8_10"], rooms);
        Assert.InRange(Run.m_Level, 7, 9);
        Assert.Equal((5, 1, false), (Run.m_KilledBossTotal, Record.data!.GetChallengeMission(1, 1)!.m_IsComplete, GameDataManager.IsSavedMission()));
        // Only whole coins are paid out.
        double coins = Math.Truncate(Run.m_CoinCollected);
        Assert.True(coins > 0);

        CollectAndGoHome();
        Assert.Equal(gold + coins, Record.gold, 0.01);
        Assert.Equal(("2_1_1", 2, true, 0), (Battle.roomModel.m_RoomId, UserData.GetCurWorldID(), Run.IsStory, OwnedNow.Length));
        // The perks gained in the trial must not stay in the hero's attack and health.
        Assert.Equal((attack, health), (Battle.hero.m_HeroDataCurrent.m_Dmg, Battle.hero.m_HeroDataCurrent.m_MaxHP));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_lost_run_pays_its_coins_and_a_video_doubles_them_once_also_after_a_fall_in_the_story(bool watchesVideo)
    {
        OpenHome();
        // The hero falls in the story first; the death handled there must not disturb the reward
        // of the run that follows.
        Battle.hero.DoDie();
        Begin(RunSample.Trial);
        (Record.gold, Record.data!.skip_ads_token) = (0, 5);
        WinUntil(() => Run.m_KilledMobTotal >= 3);
        Wait(1.5f);
        // Coins collected during the run do not reach the record before its end.
        Assert.Equal(0, Record.gold);
        Battle.hero.DoDie();
        double coins = Math.Truncate(Run.m_CoinCollected);
        // Killed right after the fall, before the summary, the player already has the coins and no
        // run to resume, so they are neither lost nor paid twice.
        Assert.Equal((coins, false), AfterKill.See(session, () => (Record.gold, GameDataManager.IsSavedMission())));

        Until(() => IsSummaryShown);
        Wait(3.5f);
        var video = (Button)UIMissionComplete.getInstance().Find("btnDoubleGold")!;
        // Two taps with five tokens in hand: the result must still be twice the coins, not more.
        for (int taps = watchesVideo ? 2 : 0; taps > 0; taps--) Finger.Tap(video);
        CollectAndGoHome();
        Assert.Equal((watchesVideo ? 2 * coins : coins, null), (Record.gold, Record.data.GetChallengeMission(1, 1)));
    }

    [Fact]
    public void Killed_during_a_choice_the_run_goes_on_in_that_room_with_its_perks_health_and_that_choice()
    {
        Begin(() => SceneHome.DoStartChallenge(2));
        // Waits for any level-up under way to finish, so that the choice opened next comes from
        // the experience given here.
        WinUntil(() => Battle.roomModel.m_RoomId == "1_9_7" && !Run.isLevelingUp);
        Run.CollectInGameEXP(Run.m_EXPToLevelUp);
        Battle.hero.m_HeroDataCurrent.m_HP /= 2;
        Until(() => Choice != null);
        // The coins are cut to whole ones here but not in the tuple read after the kill, so the
        // restored amount itself has to be whole.
        var before = (Run.m_RunID, Run.m_Level, Run.m_InGameEXP, Math.Truncate(Run.m_CoinCollected), Run.m_PerkSelectTimes, Record.gold);
        (PerkType, int)[] perks = OwnedNow;
        DBHelper.PersitGameData();

        var after = AfterKill.See(session, () =>
        {
            SceneConfig.LoadScene(new SceneHome());
            // The restored session has its own stage. It gets at most 200 steps of 0.02, or 4
            // seconds, to bring the choice back.
            for (int step = 0; step < 200 && Choice == null; step++) GameSession.Current.Stage.Advance(0.02f);
            HeroModel hero = Battle.hero.m_HeroDataCurrent;
            Assert.Equal(("1_9_7", 1, true), (Battle.roomModel.m_RoomId, Run.m_CountResume, Choice is PopupPerkLevelUp));
            Assert.Equal(0.5, hero.m_HP / hero.m_MaxHP, 0.1);
            Assert.Equal(perks, OwnedNow);
            return (Run.m_RunID, Run.m_Level, Run.m_InGameEXP, (double)Run.m_CoinCollected, Run.m_PerkSelectTimes, Record.gold);
        });
        Assert.Equal(before, after);
    }

    [Fact]
    public void A_room_that_is_cut_off_begins_anew_with_what_the_player_had_then_but_for_what_is_used_up()
    {
        Begin(RunSample.Trial);
        WinUntil(() => Battle.roomModel.m_RoomId == "1_8_7" && Battle.listAliveEnemy.Count > 0);
        // The state at the start of the room, to which the restart has to return.
        var before = Gained();
        WinUntil(() => Battle.IsLastWave && OwnedNow.Sum(perk => perk.Item2) > before.Perks && Choice == null);
        // Stands for a free mix used within the room. Unlike the levels and perks gained since, it
        // must not be undone, so 1 is expected next to the old state.
        Run.m_CountFreeReroll++;
        // Saved in the last wave, with more perks than before, yet the restart must still give the
        // state from the room's start.
        PerkRun.Current!.Save();
        DBHelper.PersitGameData();

        Assert.Equal((before, 1), AfterKill.See(session, () =>
        {
            GoOnWithRun();
            return (Gained(), Run.m_CountFreeReroll);
        }));

        static (string Room, int Level, float Exp, double Coins, int Perks) Gained() =>
            (Battle.roomModel.m_RoomId, Run.m_Level, Run.m_InGameEXP, Math.Truncate(Run.m_CoinCollected), OwnedNow.Sum(perk => perk.Item2));
    }

    [Fact]
    public void The_daily_raid_owes_three_choices_and_when_interrupted_meets_the_same_giants_who_pay_no_second_time()
    {
        Begin(SceneHome.DoStartBossRaid);
        Until(() => Choice != null);
        PickFirstCard();
        string giants = Run.m_BossRaidList;
        // Interrupts the raid with one of its three choices made, so two are still owed.
        OpenHome();
        for (int left = 2; left > 0; left--)
        {
            Until(() => Choice is PopupPerkInstant);
            // No giant may appear while choices are owed; the count goes from 2 to 1 as they are
            // made.
            Assert.Equal((left, 0), (Run.m_InstantPerkTimes, Battle.listAliveEnemy.Count));
            PickFirstCard();
        }
        WinUntil(() => Run.m_KilledBossTotal == 2);
        float coins = MathF.Truncate(Run.m_CoinCollected);
        PerkRun.Current!.Save();
        OpenHome();
        WinUntil(() => Battle is { Mode: DailyRaidBattle, current_wave_index: 1 });
        // After the restart the raid stands at wave index 1 with the same giants, and the two
        // already beaten have added neither coins nor kills again.
        Assert.Equal((giants, coins, 2), (Run.m_BossRaidList, Run.m_CoinCollected, Run.m_KilledBossTotal));

        WinUntil(() => IsSummaryShown);
        Assert.Equal((1, 5), (Record.data!.GetGamePlayCount(GameMode.BossRaid, 1).m_WinCount, DBHelper.GetDungeonBestLevel(GameMode.BossRaid)));
    }

    [Fact]
    public void The_gold_mine_pays_for_what_the_dragon_has_lost_when_the_time_is_up()
    {
        Begin(SceneHome.DoStartGoldRush);
        // Set to zero after the start, so the gold at the end is the mine's payment alone.
        Record.gold = 0;
        // Damage dealt before the dragon can be hit might not count, so the test waits for that.
        Until(() => Battle.listAliveEnemy is [var first] && first.CanHitted());
        EnemyController dragon = Battle.listAliveEnemy[0];
        // Takes 21% of its health, while the payment expected below is 0.2 of an hour's gold: the
        // odd hundredth brings nothing.
        dragon.DoHitted(new() { m_Dam = dragon.m_HP * 0.21, m_InstanceID = InGameManager.getInstance().GenDamInstanceID() });
        // Cuts the remaining time to 0.3 seconds, so the run ends by the clock with the dragon
        // alive.
        Battle.StartClock(0.3f);
        Until(() => IsSummaryShown);
        CollectAndGoHome();
        Assert.Equal(DBHelper.GetGoldOfMinutes(60) * 0.2, Record.gold, 1.0);
        Assert.Equal(GameMode.StoryMode, Run.m_GameMode);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_run_that_is_left_or_displaced_during_a_choice_pays_nothing_and_leaves_nothing_behind(bool quits)
    {
        // A pet in the story, to check at the end that it is there again.
        Record.data!.equiped_pet[0] = "fox";
        Begin(RunSample.Trial);
        WinUntil(() => Choice != null);
        double gold = Record.gold;
        // The run ends either by quitting or because a new battle is set up over it; both must
        // clear the saved run, close the choice and let the clock run again.
        if (quits) PerkRun.Current!.Quit();
        else InGameBase.instance!.SetupBattle();
        Wait(0.3f);
        Assert.Equal((gold, false, false, null, 1f), (Record.gold, PerkRun.IsOn, GameDataManager.IsSavedMission(), Choice, stage.Clock.Scale));
        Assert.True(Battle.Mode is StoryBattle && OwnedNow is []);
        Assert.False(Battle.Listeners.OfType<PetBattleManager>().Single().m_ListPets[0]!.IsGone);
    }

    [Fact]
    public void During_a_run_neither_another_run_nor_another_hero_nor_a_dungeon_can_be_had()
    {
        Begin(RunSample.Trial);
        HeroController hero = Battle.hero;
        HeroUtils.Equip(Run.m_CurHero!);
        SceneHome.instance!.panelBottom.OnClickTab(HomeSubScreen.Dungeon);
        PopupSettings.getInstance().Show();
        // The || goes on only while the results are false, so a passing test has tried all three
        // ways in.
        Assert.False(GameFeaturesUtils.GoToFeature(GameFeature.BossRaid) || SceneHome.DoStartGoldRush() || DungeonRun.Start(DungeonKind.All[0], level: 1).Result());
        // The settings stay open, since a refused start must not close what the player is looking
        // at.
        Assert.Equal((true, null), (PopupSettings.getInstance().IsShown, PopupDungeonEntry.Existing));
        Wait(2);
        Assert.Equal((hero, HomeSubScreen.None, true), (Battle.hero, SceneHome.instance.m_CurHomeSubScreen, GameDataManager.IsSavedMission()));
    }

    [Fact]
    public void Saving_again_adds_only_the_time_since_the_last_save()
    {
        Begin(SceneHome.DoStartGoldRush);
        float before = Run.m_TotalTimeMission;
        for (int saves = 0; saves < 3; saves++)
        {
            Wait(0.5f);
            PerkRun.Current!.Save();
        }
        // Three waits of 0.5 add 1.5. If each save added the whole time since the start, it would
        // be 0.5 + 1 + 1.5 = 3.
        Assert.Equal(before + 1.5f, Run.m_TotalTimeMission, 0.1f);
    }
}
