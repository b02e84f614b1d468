/*
 * Drives the home scene through its stage: Begin creates a new player, registers plain features
 * and loads the scene, and the tests then tap nodes by name, let time pass with Wait and read the
 * result from the scene, its popups or the toast. Two fields tie the tests to those features:
 * waiting is what their notices report, and opened counts how often Patrol was opened. Tests that
 * need a player further on build him with SamplePlayer and load the scene themselves.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The whole home scene without a window, tapped as a player would.</summary>
public sealed class SceneHomeTests : ScreenTest
{
    /// <summary>
    /// Read afresh whenever a feature is asked for its notice; null means that nothing waits.
    /// </summary>
    NoticeType? waiting;
    int opened;

    static BattleController Battle => InGameBase.instance!.m_BattleController;

    SceneHome Begin()
    {
        OfflineMgr.InitData("");
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        // Done before the scene is created. The tabs get a mere label as page and Patrol only
        // counts, so a tap can be checked without the real screens.
        HomeFeatures.Replace(
        [
            .. HomePlace.In(HomeArea.Tabs).Select(tab => new HomeFeature(tab) { Page = () => new Label($"page of {tab}", Theme.Title), Notice = () => waiting }),
            new(HomePlace.Patrol) { Open = () => opened++, Notice = () => waiting, NeedsServerTime = true },
        ]);
        var home = new SceneHome();
        SceneConfig.LoadScene(home);
        Wait(0.2f);
        return home;
    }

    bool Tap(string name) => Tap(stage.Root, name);

    /// <summary>
    /// Null both when no toast was ever made and when the last one has gone.
    /// </summary>
    static string? Toasted => SingletonObject<Toast>.Existing is { Active: true } toast ? toast.Below<Label>()!.Text : null;

    /// <summary>
    /// Looks at direct children only, and an icon that is there but inactive counts as no notice.
    /// </summary>
    static bool HasNotice(Node button) => button.Children.Any(child => child is { Name: "icon_notice", Active: true });

    [Fact]
    public void The_chapter_and_the_locks_change_their_language_at_once()
    {
        SceneHome home = Begin();
        Wait(2);
        // No Wait follows, so the labels must have changed within this call and not at some later
        // step.
        LocalizeText.ChangeTo("pt");
        Assert.Contains("Aurora 1 - 1", Texts(home));
        Assert.Contains("Abre com Ataque no nível 400", Texts(home));

        // Visits inactive nodes too, and goes no deeper once it has met a label.
        static IEnumerable<string> Texts(Node node) => node is Label label ? [label.Text] : node.Children.SelectMany(Texts);
    }

    [Fact]
    public void The_player_is_told_for_as_long_as_nothing_can_be_saved()
    {
        Begin();
        DBHelper.PersitGameData();
        ExpectError("could not be saved");
        session.FillDisk();
        DBHelper.PersitGameData();
        // Once the disk is free again the toast is gone within 5 seconds, so one that is seen
        // after 6 shows that the warning lasts as long as the trouble.
        Wait(6);
        Assert.Equal(Written.Of("Default/not_saved"), Toasted);

        session.FreeDisk();
        DBHelper.PersitGameData();
        Wait(5);
        Assert.Null(Toasted);
    }

    [Fact]
    public void Skills_cast_themselves_only_for_a_player_who_has_any()
    {
        SkillController skills = Begin().skillController;
        // The locked button still takes the tap and answers with a toast, so Tap is true here
        // although nothing is switched on.
        Assert.True(Tap("BtnAutoSkill"));
        Assert.Equal((false, "Unlocks at quest 25"), (skills.AUTO_SKILL, Toasted));

        GameFeaturesUtils.Unlock(GameFeature.SummonSkill);
        Wait(4);
        // Ends a lesson that the unlocking may have begun, before the button is tapped again.
        TutorialMgr.Skip();
        Assert.True(Tap("BtnAutoSkill"));
        Assert.True(skills.AUTO_SKILL);
    }

    [Fact]
    public void The_start_tells_no_change_of_power()
    {
        DBUserProperty player = SamplePlayer.At(1, 3, 5).data!;
        DBHelper.GetListPlayerHeroes()[0].level = 30;
        player.SetEquippedRelic(5, "ancient_necklace");
        // Index numbers the pets from 0, so up to four of them fill the slots 0 to 3. Like the
        // hero's level and the relic, this must be done before the scene loads, for it is the
        // start that has to stay silent.
        foreach (var (slot, pet) in DBHelper.GetListDBPet().Where(pet => pet.rarity > (int)ItemRarity.Legendary).Take(4).Index())
        {
            player.SetPetLevel(pet.namecode, 1);
            player.equiped_pet[slot] = pet.namecode;
        }
        SceneConfig.LoadScene(new SceneHome());
        Wait(1);
        Panel plate = SingletonObject<PopupPowerDelicate>.Existing!.Below<Panel>()!;
        Assert.False(plate.Active);

        // The counter-check: a gain after the start does show the plate, so its absence above was
        // not for want of a working one.
        player.SetMainUpgradeLevel(HeroMainStat.ATK, 500);
        GameDataManager.getInstance().m_HeroMainStat.UpdateStat(HeroMainStat.ATK);
        Wait(0.5f);
        Assert.True(plate.Active);
    }

    [Fact]
    public void Places_open_once_they_are_unlocked_and_lead_back_to_the_battle()
    {
        SceneHome home = Begin();
        Assert.True(Tap("Home_BtnShop"));
        Assert.Equal((HomeSubScreen.None, "Unlocks at quest 12"), (home.m_CurHomeSubScreen, Toasted));

        GameFeaturesUtils.Unlock(GameFeature.Shop);
        Assert.True(Tap("Home_BtnShop"));
        Assert.Equal(HomeSubScreen.Shop, home.m_CurHomeSubScreen);
        Wait(0.3f);
        // The open page hides the battle, and btnMenu can no longer be reached by a tap.
        Assert.False(stage.World.IsShown);
        Assert.False(Tap("btnMenu"));

        Assert.True(Tap("Home_BtnLoadout"));
        Assert.Equal(HomeSubScreen.Loadout, home.m_CurHomeSubScreen);
        // A tap on the tab that is already open closes its page and shows the battle again.
        Assert.True(Tap("Home_BtnLoadout"));
        Assert.Equal((HomeSubScreen.None, true), (home.m_CurHomeSubScreen, stage.World.IsShown));

        GameFeaturesUtils.GoToFeature(GameFeature.Shop);
        stage.Interface.GoBack();
        Assert.Equal(HomeSubScreen.None, home.m_CurHomeSubScreen);
    }

    [Fact]
    public void Buttons_appear_with_their_feature_and_say_when_something_waits()
    {
        SceneHome home = Begin();
        Node button = home.Find("Home_BtnPatrol")!;
        Assert.False(button.Active);
        GameFeaturesUtils.Unlock(GameFeature.Patrol);
        Assert.Equal((true, false), (button.Active, HasNotice(button)));

        waiting = NoticeType.Notice;
        home.CheckNotiFeatures();
        // The tabs report the same waiting notice as Patrol, but Shop is still locked and must
        // therefore show no icon.
        Assert.Equal((true, false), (HasNotice(button), HasNotice(home.Find("Home_BtnShop")!)));
        Assert.True(Tap("Home_BtnPatrol"));
        Assert.Equal(1, opened);
    }

    [Fact]
    public void What_was_earned_opens_when_the_last_popup_closes()
    {
        Begin();
        PopupSettings.getInstance().Show();
        // This progress earns X2Speed, which has to wait while the settings are open.
        DBHelper.GetGameData()!.data!.current_story_mode_chapter.SaveStoryModeChapter(1, 1, 6, false, false);
        Wait(1);
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed));
        PopupSettings.getInstance().Hide();
        // Closing the popup does not unlock at once: nothing yet after 0.4 seconds, but done after
        // 0.6.
        Wait(0.4f);
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed));
        Wait(0.2f);
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed));
    }

    [Theory]
    [InlineData(0, "whoever watches"), InlineData(12, "whoever goes on tapping is told when he rests")]
    public void A_lost_boss_leaves_a_word_and_a_button_that_calls_it_back(float tapsFor, string who)
    {
        SceneHome home = Begin();
        // Marks the lesson on defeats as already seen, so that it does not come in place of the
        // popup.
        TutorialMgr.SetTutorialOpened("Defeat");
        Button fightBoss = home.uiBattleStatus.btnAttackBoss;
        Assert.False(fightBoss.Active);
        Battle.DoAttackBoss();
        Wait(6);
        Assert.Equal(WaveType.Boss, Battle.CurrentWave.m_WaveType);
        // Leaves the fight a tenth of a second, so the boss is lost as soon as time passes.
        Battle.StartClock(0.1f);
        Wait(1);
        // The player goes on tapping near the corner for tapsFor seconds. The popup must stay away
        // during that time and come only within the 2 seconds of rest that follow.
        KeepTapping(new(5, 5), tapsFor);
        Assert.False(PopupDefeated.Existing is { IsShown: true });
        Wait(2);
        Assert.True(PopupDefeated.Existing is { IsShown: true }, who);
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.Defeat));
        Assert.True(fightBoss.Active);

        Assert.True(Tap("btnTryAgain"));
        Wait(0.1f);
        Assert.Equal((false, true), (PopupDefeated.Existing!.IsShown, Battle.IsLastWave));

        // Loses the boss once more, but this time the player calls him back before the popup has
        // come, which must then stay away.
        Wait(6);
        Battle.StartClock(0.1f);
        Wait(1);
        Battle.DoAttackBoss();
        Wait(2);
        Assert.False(PopupDefeated.Existing.IsShown); // over the next try
    }

    [Fact]
    public void The_buttons_stay_for_a_boss_and_those_that_leave_for_a_dungeon_take_no_tap_that_was_meant_for_another()
    {
        Begin();
        GameFeaturesUtils.Unlock(GameFeature.Patrol);
        Battle.DoAttackBoss();
        // Taps every half second until the boss's clock runs. Comparing opened with the number of
        // taps shows that not one of them was lost on the way.
        for (int taps = 1; !Battle.BOSS_TIMER; taps++)
        {
            Wait(0.5f);
            Assert.True(Tap("Home_BtnPatrol"));
            Assert.Equal(taps, opened);
        }
        opened = 0;
        Battle.LeaveBattle(1);
        // Only a moment after leaving, while the buttons are on their way out, the tap must
        // already find nothing.
        Wait(0.05f);
        Assert.False(Tap("Home_BtnPatrol"));
        Assert.Equal(0, opened);
    }

    [Fact]
    public void A_remark_leaves_the_banner_of_a_boss_free_which_goes_with_the_fight()
    {
        UIBossWarning banner = Begin().Below<UIBossWarning>()!;
        Assert.False(IsRemarkAtLowerEdge());
        AnnounceBoss();
        Assert.True(IsRemarkAtLowerEdge());
        Wait(6);
        Assert.False(IsRemarkAtLowerEdge());
        // Announces him again and leaves with the banner still up. No Wait follows, so the banner
        // must go together with the fight.
        AnnounceBoss();
        Battle.LeaveBattle(1);
        Assert.False(banner.Active);

        // Returns only when the banner is up, since it does not come in the same step as the call.
        void AnnounceBoss()
        {
            Battle.DoAttackBoss();
            while (!banner.Active) Wait(0.1f);
        }

        bool IsRemarkAtLowerEdge()
        {
            Toast.showToast("Too little gold");
            Wait(0.3f);
            Toast toast = SingletonObject<Toast>.Existing!;
            // The middle of the remark is measured within the toast, where Y grows downwards: at a
            // height of 1000 it must lie beyond 900.
            return toast.Below<Panel>()!.PointIn(toast, At.Middle).Y > toast.Height * 0.9f;
        }
    }

    [Fact]
    public void An_untouched_defeat_goes_by_itself_and_calls_no_boss()
    {
        Begin();
        Battle.m_LoopNormalWave = true;
        PopupDefeated popup = PopupDefeated.getInstance();
        popup.Show("Knight", "orc1", ArtStore.Shared.Maps[0], stepsBack: false);
        Wait(6);
        // A tap on the picture must neither close the popup nor call the boss. The popup is still
        // shown 6 seconds later and has gone by itself after 9.
        stage.Interface.Finger.Tap(popup.Below<DefeatScene>()!.Place.Apply(new(20)));
        Wait(6);
        Assert.True(popup.IsShown);
        Wait(3);
        Assert.Equal((false, true), (popup.IsShown, Battle.m_LoopNormalWave));
    }

    [Fact]
    public void A_first_defeat_that_the_player_missed_is_told_afterwards()
    {
        Begin();
        // The open popup hides the defeat. The feature may not be unlocked as long as it is open,
        // and comes with its lesson within 0.6 seconds of its closing.
        PopupUserInfo.getInstance().Show();
        Battle.DoAttackBoss();
        Wait(6);
        Battle.StartClock(0.1f);
        Wait(4);
        Assert.False(GameFeaturesUtils.CanUnlockFeature(GameFeature.Defeat));
        PopupUserInfo.getInstance().Hide();
        Wait(0.6f);
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.Defeat) && PopupTutorialMask.m_IsShowing);
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void What_goes_by_the_servers_clock_opens_only_once_that_is_known(bool answers)
    {
        // With null the server answers in its usual way; otherwise each request gets status 500
        // and an empty body.
        using var server = new LoopbackServer { Instead = answers ? null : _ => (500, "") };
        Begin();
        GameFeaturesUtils.Unlock(GameFeature.Patrol);
        GameFeaturesUtils.GoToFeature(GameFeature.Patrol);
        // Waits for either outcome, because without the server's time there is a message and
        // Patrol never opens.
        Answers.PlayUntil(() => opened > 0 || PopupMessage.Existing is { IsShown: true });
        Assert.Equal(answers ? 1 : 0, opened);
    }

    [Fact]
    public void The_way_to_a_feature_ends_on_its_own_screen()
    {
        Dictionary<GameFeature, Type> ways = new()
        {
            [GameFeature.Skill] = typeof(UILoadoutSkill), [GameFeature.Loadout] = typeof(UILoadoutHero), [GameFeature.Relic] = typeof(UILoadoutRelic),
            [GameFeature.HeroLevelup] = typeof(PopupChangeHero), [GameFeature.Gloves] = typeof(PopupGloves), [GameFeature.Pet] = typeof(UIPet),
            [GameFeature.SummonHelmet] = typeof(UIShopSummon), [GameFeature.GoldRush] = typeof(PopupDungeonEntry), [GameFeature.Alchemy] = typeof(PopupCastleAlchemy),
            [GameFeature.QuickPatrol] = typeof(PopupPatrol), [GameFeature.Achievement] = typeof(PopupDailyQuest), [GameFeature.Monopoly] = typeof(PopupMonopoly),
            [GameFeature.GrowthJournal] = typeof(PopupGrowthJournal), [GameFeature.Arena] = typeof(PopupArenaLeaderboard), [GameFeature.DailyEvent] = typeof(PopupDailyEvent),
        };
        // Unlocks all the features at once, so that no way ends at a lock.
        SamplePlayer.At(3, 4, 1, [.. ways.Keys]);
        SceneConfig.LoadScene(new SceneHome());
        foreach ((GameFeature feature, Type screen) in ways)
        {
            // Nothing is closed in between, so each way starts from the screen where the last one
            // ended.
            GameFeaturesUtils.GoToFeature(feature);
            Answers.PlayUntil(() => IsSeen(stage.Root, screen));
        }

        // The exact type is compared, and a node under an inactive parent does not count as seen.
        static bool IsSeen(Node node, Type screen) => node.Active && (node.GetType() == screen || node.Children.Any(child => IsSeen(child, screen)));
    }

    [Fact]
    public void A_double_click_on_a_tab_opens_its_page_and_the_next_one_closes_it()
    {
        SceneHome home = Begin();
        GameFeaturesUtils.Unlock(GameFeature.Shop);
        Wait(1);
        UiNode tab = home.panelBottom.listBtn[(int)HomeSubScreen.Shop];
        foreach (HomeSubScreen shown in (HomeSubScreen[])[HomeSubScreen.Shop, HomeSubScreen.None])
        {
            // Taps again after 0.15 seconds, which must not undo the first tap. The first round
            // therefore ends with the page open, and the second, half a second later, with it
            // closed.
            KeepTapping(tab.PointIn(tab.Canvas!, At.Middle), 0.3f, every: 0.15f);
            Wait(0.5f);
            Assert.Equal(shown, home.m_CurHomeSubScreen);
        }
    }

    [Fact]
    public void The_icon_of_a_new_feature_flies_to_its_button_once_it_was_seen()
    {
        SceneHome home = Begin();
        PopupUnlockNewFeature popup = PopupUnlockNewFeature.getInstance();
        popup.Show(GameFeature.SummonPet);
        Tap(popup, "btnContinue");
        Wait(2.5f);
        // The second tap sends the icon on its way. After 0.96 seconds it has nearly landed, and
        // 0.2 later the popup must be gone.
        Assert.True(popup.IsShown && Tap(popup, "btnContinue"));
        Wait(0.96f);
        var icon = (UiNode)popup.Find("icon")!;
        UiNode button = home.panelBottom.listBtn[(int)HomeSubScreen.Shop].Icon;
        // Both middles are taken in the popup's coordinates, as the icon and the tab have
        // different parents. SummonPet has its place under the Shop tab.
        Assert.InRange((icon.PointIn(popup, At.Middle) - button.PointIn(popup, At.Middle)).Length(), 0, 5);
        Wait(0.2f);
        Assert.False(popup.IsShown);
    }

    [Fact]
    public void Runs_get_their_world_and_are_counted()
    {
        DBUserProperty player = OfflineMgr.InitData("").data!;
        GameDataManager run = GameDataManager.getInstance();
        UserData.SetDataInt(UserData.BEST_WORLD, 5);

        Assert.True(SceneHome.DoStartGoldRush());
        // The world is one of 1 to 3 although the best is 5, which goes into the scale instead. As
        // the world can vary, the play count is looked up under the one that was chosen.
        Assert.True(run is { m_GameMode: GameMode.GoldRush, m_CurWorld: >= 1 and <= 3, m_WorldScale: 5 });
        Assert.Equal(1, player.GetGamePlayCount(GameMode.GoldRush, run.m_CurWorld).m_PlayCount);
        Assert.False(SceneHome.DoStartChallenge(-1));
        Assert.True(SceneHome.DoStartChallenge(2) && run is { m_GameMode: GameMode.StoryMode, m_WorldScale: 1, m_CurrentChallengeModel.m_MissionNumber: 2 });
        Assert.True(SceneHome.ClickStart().Result());
        // Gold rush, challenge and ClickStart make three starts; the refused challenge -1 is not
        // counted.
        Assert.Equal((true, 3, 3), (run.IsStory, player.play_story_mode_count, GamePlayerPrefs.GetInt(GamePlayerPrefs.CLICK_PLAY_COUNT)));
    }

    [Fact]
    public void Coming_back_is_an_achievement_once_a_day()
    {
        DBGameData record = OfflineMgr.InitData("");
        foreach ((int daysAgo, bool isDue) in new[] { (0, true), (0, false), (1, true) })
        {
            // Set as complete each time, because a due login shows by DailyLoginCheck clearing it
            // again. A new player is due at once, a second check on the same day is not, and a
            // reset time moved back by one day makes him due again.
            AchievementUtils.SetAchievementComplete("Login");
            record.daily_reset_time = record.daily_reset_time.AddDays(-daysAgo);
            HomeTrigger.DailyLoginCheck();
            Assert.Equal(isDue, !AchievementUtils.GetAchievementComplete("Login"));
        }
    }
}
