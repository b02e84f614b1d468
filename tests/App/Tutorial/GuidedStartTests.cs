/*
 * Plays the guided lessons and checks where the hand points, what the player ends up with, and how
 * the guide copes with detours, restarts and missing targets. Begin makes a fresh record, marks
 * the known lessons as over and opens home; a test then triggers a lesson, lets Follow tap what is
 * pointed at, and compares PointedAt or the record. Play advances the stage in fixed steps, so the
 * seconds here are game time. The helpers look up stage and record at each use and therefore still
 * work after session.Restart.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>A new player who does what the hand shows, and some who do not.</summary>
public sealed class GuidedStartTests : IDisposable
{
    /// <summary>
    /// A point near the corner, tapped to put words away while the hand has no target.
    /// </summary>
    static readonly Vector2 nowhere = new(3, 3);

    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    static Stage Stage => GameSession.Current.Stage;

    static DBGameData Record => DBHelper.GetGameData()!;

    static DBUserProperty Player => Record.data!;

    /// <summary>
    /// Null stands for three cases: no mask yet, a hidden mask, or a shown mask without a target. A
    /// test that must tell them apart asks m_IsShowing as well.
    /// </summary>
    static string? PointedAt => PopupTutorialMask.Existing is { IsShown: true } mask ? mask.Target?.Name : null;

    static void Play(float seconds)
    {
        // Runs whole steps, so a time that is no multiple of StepLength is rounded up to the next
        // step.
        for (float time = 0; time < seconds; time += Clock.StepLength) Stage.Advance(Clock.StepLength);
    }

    static void Begin(params GameFeature[] known)
    {
        // 640 is a known purse: the tests compare it at the end to prove that a lesson cost the
        // player no rubies.
        OfflineMgr.InitData("").ruby = 640;
        // Counts the welcome as shown, so that it does not come up among the lessons; the test of
        // the first kill sets it back to 0 to see it.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        // Done before home opens, so that home finds these features unlocked and their lessons
        // over.
        foreach (GameFeature feature in known)
        {
            GameFeaturesUtils.Unlock(feature);
            TutorialMgr.SetTutorialOpened(feature.ToString());
        }
        OpenHome();
    }

    static void OpenHome()
    {
        SceneConfig.LoadScene(new SceneHome());
        Play(0.3f);
    }

    /// <summary>Does what the hand shows until that is done, or the hand is at something.</summary>
    static void Follow(string? until = null)
    {
        // Stops at the target `until`, or when the lesson ends before reaching it. With null it
        // follows the lesson to its end.
        for (int touches = 0; PopupTutorialMask.m_IsShowing && (until == null || PointedAt != until); touches++)
        {
            Assert.True(touches < 200, $"The hand stays at {PointedAt}.");
            PopupTutorialMask mask = PopupTutorialMask.Existing!;
            // Words and target are both measured in the mask's own coordinates, before the tap can
            // move either of them.
            if (mask.Target is { } shown && mask.Below<TutorialText>() is { Active: true } words)
                Assert.False(words.Plate.AreaIn(mask).Intersects(shown.AreaIn(mask)), $"The words lie on {PointedAt}.");
            if (mask.Target is { } target) Stage.Interface.Finger.Tap(target);
            else if (mask.Below<TutorialText>()!.Active) Stage.Interface.Finger.Tap(nowhere);
            // Gives each tap 0.4 s to take effect. With 200 rounds allowed, a lesson has 80 s
            // before it counts as stuck.
            Play(0.4f);
        }
    }

    [Fact]
    public void The_hand_leads_to_the_first_summon_sword_and_armour()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        Assert.True(TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop));
        Follow();
        Assert.Equal(640, Record.ruby);
        Assert.True(ItemCollection.Weapons.IsWellEquipped() && ItemCollection.Armor.IsWellEquipped());
        Assert.True(ItemCollection.Weapons.Worn.Count + ItemCollection.Armor.Worn.Count > 0);
        Assert.Equal(HomeSubScreen.None, SceneHome.instance!.m_CurHomeSubScreen);
        // A lesson that was completed does not start a second time, so the same trigger now
        // returns false.
        Assert.False(TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void And_to_the_first_skill_and_pet(bool isPet)
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat, GameFeature.Shop);
        Player.list_owned_skill["magic_coin"] = Player.list_owned_pet["white_chicken"] = 1; // a quest has paid them
        TutorialTrigger.TriggerGameFeatureTut(isPet ? GameFeature.SummonPet : GameFeature.SummonSkill);
        Follow();
        Assert.Equal(640, Record.ruby);
        Assert.Single(isPet ? Player.equiped_pet : Player.equiped_skill);
        // The skill lesson ends with the automatic use of skills switched on; the pet lesson must
        // leave it off.
        Assert.Equal(!isPet, SceneHome.instance!.skillController.AUTO_SKILL);
    }

    /// <summary>
    /// Using the skill by hand leaves the automatic button to be shown, so the lesson goes on
    /// there. Pressing the automatic button itself leaves nothing to teach, and the lesson ends
    /// with no target and no mask.
    /// </summary>
    [Theory]
    [InlineData("skill_0", "BtnAutoSkill"), InlineData("BtnAutoSkill", null)]
    public void Whoever_uses_the_first_skill_before_the_hand_is_back_from_a_boss_is_not_asked_to(string tapped, string? next)
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat, GameFeature.Shop);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.SummonSkill);
        Follow(until: "skill_0");
        InGameBase.instance!.m_BattleController.DoAttackBoss();
        Play(1);
        // The hand withdraws during the boss fight, which leaves the player free to tap the button
        // before the lesson returns.
        Assert.Null(PointedAt);
        Stage.Interface.Finger.Tap((UiNode)Stage.Root.Find(tapped)!);
        Play(1);
        // Puts an ordinary battle in place of the boss fight; the guide then has 8 s to come back
        // and look at what is already done.
        InGameBase.instance.SetupBattle();
        Play(8);
        Assert.Equal((next, next != null), (PointedAt, PopupTutorialMask.m_IsShowing));
    }

    [Fact]
    public void Without_videos_the_hand_shows_the_way_for_rubies()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        // Uses up the day's videos for gear, so the hand must pass over Shop_BtnSummonGearAds and
        // point at the summon that costs rubies.
        DBHelper.SetSummonAdsTime(nameof(SummonType.Gear), GameConfigManager.CF_MAX_DAILY_SUMMON_ADS);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        Follow(until: "Shop_BtnSummonGear11");
        Assert.Equal("Shop_BtnSummonGear11", PointedAt);
    }

    [Fact]
    public void After_a_restart_it_goes_on_with_what_is_still_to_do()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        Follow(until: "btnClose");
        // The record is saved in the middle of the lesson, after the summon, so the restarted
        // session can tell which steps are done.
        DBHelper.ForceSaveGameData();
        session.Restart();
        OpenHome();
        Play(1);
        Assert.True(PopupTutorialMask.m_IsShowing);
        Follow(until: "Home_BtnLoadout");
        // Still 640 after the restart: the guide went on to the loadout and did not have the
        // player pay for another summon.
        Assert.Equal(640, Record.ruby);
        Follow();
        Assert.True(ItemCollection.Weapons.IsWellEquipped());
    }

    [Fact]
    public void In_another_scene_it_is_silent_and_back_home_it_goes_on()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        Follow(until: "Shop_BtnSummonGearAds");
        // A bare node with the arena's name is enough: the mask must hide at once, without any
        // time being played.
        SceneConfig.LoadScene(new Node(SceneConfig.SCENE_ARENA));
        Assert.False(PopupTutorialMask.m_IsShowing);
        OpenHome();
        Follow(until: "Shop_BtnSummonGearAds");
        Assert.Equal("Shop_BtnSummonGearAds", PointedAt);
    }

    [Fact]
    public void Who_goes_another_way_is_led_back_and_who_wants_no_help_is_left_alone()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        Follow(until: "Shop_BtnSummonGearAds");
        Stage.Interface.GoBack();
        Assert.Equal(HomeSubScreen.None, SceneHome.instance!.m_CurHomeSubScreen);
        // Within 4 s of leaving the shop the hand must start again from the way in, not from the
        // button that is out of reach.
        Play(4);
        Assert.Equal("Home_BtnShop", PointedAt);

        int level = Player.GetMainUpgradeLevel(HeroMainStat.ATK);
        var train = (UiNode)Stage.Root.Find("btnLevelUpATK")!;
        // Even rounds press and odd rounds release, so 20 rounds are 10 presses and raise ATK by
        // 10. The lesson must neither block this training nor end because of it.
        for (int i = 0; i < 20; i++)
        {
            Stage.Interface.Finger.See(train.PointIn(train.Canvas!, At.Middle), isDown: i % 2 == 0);
            Play(0.1f);
        }
        Assert.Equal((level + 10, true), (Player.GetMainUpgradeLevel(HeroMainStat.ATK), PopupTutorialMask.m_IsShowing));
        // Keeps ignoring the hand, one tap elsewhere every 4 s, until the guide gives up; it has
        // 20 such rounds, or 80 s.
        for (int i = 0; PopupTutorialMask.m_IsShowing; i++)
        {
            Assert.True(i < 20, "The hand never gives up.");
            Play(4);
            Stage.Interface.Finger.Tap(train);
        }
    }

    [Fact]
    public void Who_looks_at_another_page_of_the_shop_is_shown_the_way_back_to_the_summons()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        Follow(until: "Shop_BtnSummonGearAds");
        Stage.Interface.Finger.Tap(Stage.Scene.Below<UIShop>()!.Below<TabController>()!.listTabName[(int)ShopCategory.Package]);
        Play(20);
        // The summon button is on a page that is not open, so the hand must point at that page's
        // tab first; Follow then completes the lesson from there.
        Assert.Equal("TabNameItem_Shop/tab_summon", PointedAt);
        Follow();
        Assert.True(ItemCollection.Weapons.IsWellEquipped());
    }

    [Fact]
    public void Who_leaves_the_break_before_the_first_summon_is_not_praised_for_it()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        Follow(until: "Shop_BtnSummonGearAds");
        Stage.Interface.Finger.Tap(PopupTutorialMask.Existing!.Target!);
        Play(2);
        Stage.Interface.Finger.Tap((UiNode)PopupAdBreak.Existing!.Find("btnLeave")!);
        Play(5);
        // Leaving the break early brings no summon, so the hand must return to the same button
        // instead of going on to the next step.
        Assert.Equal("Shop_BtnSummonGearAds", PointedAt);
    }

    [Theory]
    [InlineData(null, "Home_BtnShop", "Shop_BtnSummonGearAds")]
    [InlineData("Weapon_BtnClose", "Loadout_BtnArmor", "Armor_BtnEquip")] // after these words the guide takes a breath
    public void Whoever_goes_where_the_words_lead_while_he_reads_them_is_not_sent_there_again(string? after, string tapped, string next)
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        // Gives the player one armour, so that the armour step of the second case has something to
        // equip.
        Player.SetEquipmentLevel(ItemCollection.Armor.Order.First(), 1);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.Shop);
        if (after != null)
        {
            Follow(until: after);
            Stage.Interface.Finger.Tap(PopupTutorialMask.Existing!.Target!);
        }
        // The tap has to fall while the words are still up: either the first words of the lesson,
        // or those that follow the closing of the weapon popup.
        Play(1.5f);
        var target = (UiNode)Stage.Root.Find(tapped)!;
        // Press and release are 0.1 s of play apart, so the guide runs between them and sees the
        // button held down.
        foreach (bool isDown in (bool[])[true, false])
        {
            Stage.Interface.Finger.See(target.PointIn(target.Canvas!, At.Middle), isDown);
            Play(0.1f);
        }
        Play(1);
        Assert.Equal(next, PointedAt);
    }

    [Theory]
    [InlineData("Shop", "Loadout_BtnWeapon", "Weapon_BtnEquip")] // the popup opens on the best
    [InlineData("SummonSkill", "Home_BtnLoadout", "SkillSlotItem0")] // the page remembers its tab
    public void A_step_that_is_done_is_passed_at_once(string tutorial, string tapped, string next)
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        Player.SetEquipmentLevel(ItemCollection.Weapons.Order.First(), 1);
        // Opens the skill page once and leaves it, so that it comes up on the skill tab next time.
        // Both features must be unlocked by hand first, because Begin left them locked.
        if (tutorial != "Shop")
        {
            GameFeaturesUtils.Unlock(GameFeature.Shop);
            GameFeaturesUtils.Unlock(GameFeature.SummonSkill);
            SceneHome.instance!.GoToFeature(GameFeature.Skill);
            Stage.Interface.GoBack();
        }
        TutorialTrigger.TriggerGameFeatureTut(Enum.Parse<GameFeature>(tutorial));
        Follow(until: tapped);
        Stage.Interface.Finger.Tap(PopupTutorialMask.Existing!.Target!);
        Play(1.2f);
        // The step between the tap and this target is already fulfilled, so after 1.2 s the hand
        // must be at the one after it.
        Assert.Equal(next, PointedAt);
    }

    [Fact]
    public void The_first_sword_lands_before_anyone_speaks_of_the_shop()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        // Quest 11 is one click from its reward. Home is opened again so that it starts from the
        // changed quest.
        Player.SetNewQuestQueue(11);
        Player.quest_queue.current_progress = 1;
        OpenHome();
        SceneHome.instance!.uiQuestQueue.Click();
        Assert.Equal(12, Player.quest_queue.current_quest_index);
        // The click moved the quest to 12, which opens the shop, yet the lesson must still be
        // silent after 2.5 s and have begun after 3.5 s.
        Play(2.5f);
        Assert.False(PopupTutorialMask.m_IsShowing);
        Play(1);
        Assert.True(PopupTutorialMask.m_IsShowing);
    }

    [Fact]
    public void Whoever_has_trained_already_only_hears_of_the_gold()
    {
        Begin();
        // The lesson trains ATK up to level 3, as the test of the gliding list shows, so here no
        // press is left to ask for and the hand stays away.
        Player.SetMainUpgradeLevel(HeroMainStat.ATK, 3);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.MainUpgrade);
        Play(1);
        Assert.False(PopupTutorialMask.Existing!.Below<HandTutorial>()!.Active);
        // Words without a target do not run out: 20 s later they are still there, and the tap
        // below is what ends the lesson.
        Play(20);
        Assert.True(PopupTutorialMask.m_IsShowing, "nobody has seen the words yet");
        Stage.Interface.Finger.Tap(nowhere);
        Play(0.5f);
        Assert.False(PopupTutorialMask.m_IsShowing);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void Sparks_go_to_the_strongest_hero_and_he_into_battle(bool isInBattle)
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Shop, GameFeature.Defeat);
        Player.hero_material = 3;
        // Ninja joins at level 1 beside Knight, and the 3 sparks are there to pay for a level.
        DBHelper.AddNewItem(new DBPlayerHero { uid = "n", hero_name_code = "Ninja", level = 1 });
        // With Ninja already in battle, the step of sending him there has nothing left to do.
        if (isInBattle) OfflineLogic.DoEquipHero(DBHelper.GetListUnlockedHero().Find(static hero => hero.m_NameCode == "Ninja")!);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.HeroLevelup);
        Follow(until: isInBattle ? "btnLevelUp" : "btnUpgrade");
        Follow();
        Assert.Equal("Ninja", Player.current_hero_name_code);
        // The sparks went to Ninja, now at level 2, while Knight stayed at 1.
        Assert.Equal([2, 1], new[] { "Ninja", "Knight" }.Select(static hero => DBHelper.GetDBPlayerHeroByNameCode(hero)!.level));
    }

    [Fact]
    public void Nobody_is_shown_the_double_speed_that_runs_already()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        Player.remain_x2_speed = TimeSpan.FromMinutes(9);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.X2Speed);
        Play(0.5f);
        // The lesson is counted as opened although it was never shown, so it will not come back
        // once the nine minutes are over.
        Assert.Equal((false, true), (PopupTutorialMask.m_IsShowing, TutorialMgr.IsTutorialOpened("X2Speed")));
    }

    [Fact]
    public void A_list_glides_to_what_the_hand_shows()
    {
        Begin();
        MainUpgradeController stats = SceneHome.instance!.mainUpgradeController;
        // Scrolls to the last stat, so that the ATK button is away from its usual place and the
        // guide has to bring the list back to it.
        stats.ScrollToItem(stats.listUpgradeItems[^1]);
        Play(2);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.MainUpgrade);
        Follow(until: "btnLevelUpATK");
        Follow();
        Assert.Equal(3, Player.GetMainUpgradeLevel(HeroMainStat.ATK));
    }

    [Fact]
    public void What_is_missing_is_left_out_and_the_steps_come_by_their_number()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        static DBTutorialAction Step(int id, string action, string target = "") =>
            new() { id = id, tutorialId = 5, action = action, target_name = target, data = new() { pause_game = id == 2 ? 1 : 0 } };
        // Saved as 9, 2, 5 but due as 2, 5, 9. Step 2 pauses the game and names a target that does
        // not exist, and step 5 has an unknown action.
        DBHelper.SaveConfigs<DBTutorialAction>([Step(9, "click", "btnMenu"), Step(2, "click", "btnNobodyKnows"), Step(5, "dance")]);
        TutorialTrigger.TriggerGameFeatureTut(GameFeature.X2Speed);
        Play(1);
        // After 1 s the guide is still waiting for the target of step 2, with the game paused.
        Assert.Equal((null, true), (PointedAt, Stage.Clock.IsPaused));
        Assert.False(TutorialTrigger.Trigger("UNLOCK_feature_shop")); // one at a time
        Play(7);
        // The wait for step 2 ran out even though the clock was paused, step 5 was passed over,
        // and the pause was lifted before step 9 pointed at its button.
        Assert.Equal(("btnMenu", false), (PointedAt, Stage.Clock.IsPaused));
    }

    [Fact]
    public void Two_new_features_are_shown_one_after_the_other_with_a_moment_of_play_between()
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        Player.quest_queue.current_quest_index = 12;
        SceneHome.instance!.CheckNewFeaturesUnlock();
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop));
        TutorialMgr.Skip();
        Play(9);
        Player.quest_queue.current_quest_index = 25;
        SceneHome.instance!.CheckNewFeaturesUnlock();
        // 9 s after the first lesson was skipped is too early for the next feature. After 2 s more
        // it unlocks without another call from the test.
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(GameFeature.SummonSkill));
        Play(2);
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.SummonSkill));
    }

    [Theory]
    [InlineData(true), InlineData(false)]
    public void A_third_lesson_waits_for_the_next_chapter_but_not_as_long_as_a_boss_can_hold_out(bool isBossBeaten)
    {
        Begin(GameFeature.MainUpgrade, GameFeature.Defeat);
        // At speed 0 the fight cannot reach a boss and win by itself. Play still moves the waits
        // between lessons on, which the 300 s below rely on.
        Stage.Clock.SetSpeed("no boss comes", 0);
        static bool Opens(GameFeature feature, int quest)
        {
            Player.quest_queue.current_quest_index = quest;
            SceneHome.instance!.CheckNewFeaturesUnlock();
            TutorialMgr.Skip();
            // 11 s are longer than the pause between two lessons, so a feature that is still
            // locked afterwards is held back by something else.
            Play(11);
            return GameFeaturesUtils.IsUnlockedFeature(feature);
        }
        Assert.True(Opens(GameFeature.Shop, 12) && Opens(GameFeature.SummonSkill, 25));
        Assert.False(Opens(GameFeature.SummonPet, 36));
        // A won battle ends the wait at once; without one, 300 s of play do the same.
        if (isBossBeaten) ((IBattleListener)SceneHome.instance!).BattleWon();
        else Play(300);
        Assert.True(Opens(GameFeature.SummonPet, 36));
    }

    [Fact]
    public void The_first_kill_is_seen_then_comes_a_welcome_and_with_the_next_gold_what_it_is_for()
    {
        Begin();
        // Undoes what Begin has set, so that the welcome is still to come.
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 0);
        double gold = Record.gold;
        Answers.PlayUntil(static () => PopupWelcome.Existing is { IsShown: true });
        // The gold has already grown when the welcome appears, so the kill came first, and no
        // lesson may be showing with it.
        Assert.True(Record.gold > gold && !PopupTutorialMask.m_IsShowing);
        Answers.PlayUntil(static () => PopupTutorialMask.m_IsShowing);
        Assert.Equal((nameof(GameFeature.MainUpgrade), false), (TutorialMgr.Running, PopupWelcome.Existing!.IsShown));
    }

    [Fact]
    public void Lessons_that_piled_up_while_the_game_played_alone_still_come_after_a_restart()
    {
        OfflineMgr.InitData("");
        // The first run handles the new record. The second meets it again with the quest at 44 and
        // must not unlock the features passed on the way, or their lessons would be lost.
        MigrationMgr.RunMigration();
        Player.quest_queue.current_quest_index = 44;
        MigrationMgr.RunMigration();
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop));
        // The skipped features are still reported as new, so home can present them one by one.
        Assert.True(GameFeaturesUtils.GetListNewFeatureUnlock().Count > 2);
    }
}
