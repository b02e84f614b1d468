/*
 * Tests what the home screen shows around a battle: dungeon status, the hand at the boss button,
 * the offer of speed, the advice after a defeat and the boss's reward. The constructor sets up the
 * record before it opens SceneHome, which brings the running InGameBase. Tests change the record
 * or the battle, tap buttons by name and read the visible labels with TextsOf. The record is the
 * live one, so rubies and items set here count at the next popup.
 */
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>What stands over the battle on the home screen, tapped as a player would.</summary>
public sealed class BattleScreenTests : ScreenTest
{
    readonly DBGameData record;
    readonly SceneHome home;

    public BattleScreenTests()
    {
        record = OfflineMgr.InitData("");
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        // Features are unlocked and their tutorials marked as opened before the scene opens, so
        // that none of them begins during a test.
        foreach (GameFeature feature in new[] { GameFeature.StoryMode, GameFeature.MainUpgrade, GameFeature.Defeat })
        {
            GameFeaturesUtils.Unlock(feature);
            TutorialMgr.SetTutorialOpened(feature.ToString());
        }
        stage.Open(home = new());
        Wait(0.2f);
    }

    static InGameBase Run => InGameBase.instance!;

    [Fact]
    public void A_dungeon_shows_its_time_and_gold_and_can_be_left()
    {
        Run.StartBattleDungeon(new GoldRushBattle(1));
        Wait(3);
        EnemyController sleeper = Run.m_BattleController.listAliveEnemy[0];
        // Half of its health gone must show as half of the reward, shortened with the same
        // settings as on the screen.
        sleeper.DoHitted(new() { m_Dam = sleeper.m_HP / 2, m_InstanceID = -5 });
        Wait(0.05f);
        string half = AbbrevationUtils.AbbreviateNumber(DBHelper.GetGoldRushReward(1) / 2, 2, 4, 3);
        Assert.Equal(["Gold Rush 1", "00:28", half], TextsOf(home.Below<DungeonStatus>()!));

        Assert.True(Tap(home, "toggleAutoSweep"));
        Assert.True(DungeonUtils.IsAutoSweepOn());
        Assert.True(Tap(home, "btnRunAway"));
        Assert.Equal(GameMode.StoryMode, Run.m_BattleController.m_GameMode);
        Assert.False(home.Below<UIDungeonCover>()!.IsAwake || home.Below<DungeonStatus>()!.IsAwake);
    }

    [Fact]
    public void A_hand_waits_for_the_button_that_calls_the_boss_until_that_was_pressed_once()
    {
        home.uiBattleStatus.CheckNotiAttackBoss();
        // Nothing loops yet, so the check must not bring up the hand.
        Assert.Null(PopupHandTutorial.Existing);
        LoopWaves();
        Wait(5.1f);
        Assert.True(PopupHandTutorial.getInstance().IsShown);

        Assert.True(Tap(home, "Home_BtnAttackBoss"));
        Assert.True(Run.m_BattleController.IsLastWave);
        // The same situation as before, but the button has been pressed by now, so the hand stays
        // away.
        LoopWaves();
        home.uiBattleStatus.CheckNotiAttackBoss();
        Assert.False(PopupHandTutorial.getInstance().IsShown);
    }

    [Theory]
    [InlineData("btnWatchAd", 2)]
    [InlineData("btnSkip", 1)]
    public void The_battle_waits_for_the_offer_of_speed_which_is_taken_only_once(string button, float speed)
    {
        GameFeaturesUtils.Unlock(GameFeature.X2Speed);
        // One token, for the button that takes the offer.
        record.data!.skip_ads_token = 1;
        Run.OnClickSpeedUp();
        Wait(0.5f);
        Assert.True(stage.Clock.IsPaused);
        Assert.True(Tap(PopupSpeedUp.getInstance(), button));
        Wait(0.5f);
        Assert.Equal(speed, stage.Clock.Scale);
        Run.OnClickSpeedUp();
        // Once double speed was taken, a second click opens no offer and the battle runs on. After
        // a refusal the offer comes back and pauses it.
        Assert.Equal(speed == 1, stage.Clock.IsPaused);
    }

    /// <summary>
    /// 600 rubies are just enough for the first advice, which goes before the shards. With 599 the
    /// shards are named, and without them there is no button to go anywhere.
    /// </summary>
    [Theory]
    [InlineData(600, true, "You have rubies")]
    [InlineData(599, true, "Something in your bag")]
    [InlineData(599, false, null)]
    public void A_defeat_suggests_the_first_thing_that_would_help(int rubies, bool hasShards, string? suggested)
    {
        GameFeaturesUtils.Unlock(GameFeature.Summon);
        GameFeaturesUtils.Unlock(GameFeature.Loadout);
        record.ruby = rubies;
        if (hasShards) OfflineLogic.GetReward(new() { shards = { ["camp_axe"] = ("weapon", 50, 0) } }, record, "test");

        PopupDefeated popup = PopupDefeated.getInstance();
        popup.Show("Knight", "orc1", ArtStore.Shared.Maps[0], stepsBack: false);
        if (suggested == null) Assert.False(popup.Find("btnGo")!.IsAwake);
        else Assert.Contains(TextsOf(popup), text => text.StartsWith(suggested));
    }

    [Fact]
    public void Whoever_has_everything_is_not_sent_to_summon_more()
    {
        foreach (GameFeature feature in new[] { GameFeature.Summon, GameFeature.SummonGear, GameFeature.SummonSkill, GameFeature.SummonPet }) GameFeaturesUtils.Unlock(feature);
        record.ruby = 600;
        Complete(ItemCollection.Weapons, EquipmentType.weapon);
        Complete(ItemCollection.Armor, EquipmentType.armor);
        Complete(ItemCollection.Skills, EquipmentType.skill);
        // Pets are still missing, so summoning remains useful. The rubies stay at 600 throughout,
        // which leaves the collections to decide.
        Assert.True(IsAdvised());
        Complete(ItemCollection.Pets, EquipmentType.pet);
        Assert.False(IsAdvised());

        void Complete(ItemCollection items, EquipmentType kind)
        {
            // Owning an item is not enough here: it is put at the top level.
            foreach (string item in items.Order) OfflineLogic.CollectionOf(record.data!, kind).owned[item] = items.TopLevel;
        }

        static bool IsAdvised()
        {
            PopupDefeated.getInstance().Show("Knight", "orc1", ArtStore.Shared.Maps[0], stepsBack: false);
            return PopupDefeated.getInstance().Find("btnGo")!.IsAwake;
        }
    }

    [Fact]
    public void Nobody_is_told_to_spend_rubies_while_a_stronger_hero_sits_on_the_bench()
    {
        foreach (GameFeature feature in new[] { GameFeature.Summon, GameFeature.HeroLevelup }) GameFeaturesUtils.Unlock(feature);
        record.ruby = 600;
        DBHelper.AddNewItem(new DBPlayerHero { uid = "n", hero_name_code = "Ninja", level = 1 });
        // The bench goes before the rubies, though there are enough of them. Once the strongest
        // hero is equipped, the rubies are next.
        Assert.Contains(Advice(), static text => text.StartsWith("Somebody stronger"));
        OfflineLogic.DoEquipHero(HeroUtils.Strongest!);
        Assert.Contains(Advice(), static text => text.StartsWith("You have rubies"));

        static IEnumerable<string> Advice()
        {
            PopupDefeated.getInstance().Show("Knight", "orc1", ArtStore.Shared.Maps[0], stepsBack: false);
            return TextsOf(PopupDefeated.getInstance());
        }
    }

    [Theory]
    [InlineData(1), InlineData(2)]
    public void What_a_boss_has_paid_can_be_read_at_any_speed(float speed)
    {
        BattleController battle = Run.m_BattleController;
        battle.DoAttackBoss();
        while (battle.listAliveEnemy.Count == 0) Wait(0.1f);
        stage.Clock.SetSpeed("test", speed);
        // Killed after the speed was set, so that the whole message runs at that speed.
        battle.listAliveEnemy[0].DoDie();

        int frames = 0;
        for (int frame = 0; frame < 100; frame++)
        {
            Wait(0.05f);
            // Counts the frames in which the reward can be read. Of the five seconds watched, it
            // must stand for 0.6 to 2, and double speed may not push it below that.
            if (TextsOf(home.uiBattleStatus.victory).Any(static text => text.StartsWith('+'))) frames++;
        }
        Assert.InRange(frames * 0.05f, 0.6f, 2);
    }

    /// <summary>
    /// The flag has to be set before StartBattle, so that the battle starts out looping.
    /// </summary>
    static void LoopWaves()
    {
        Run.m_BattleController.m_LoopNormalWave = true;
        Run.m_BattleController.StartBattle();
    }

    /// <summary>
    /// A node that sleeps hides all below it. A label with text gives that text and is not searched
    /// further, while an empty one is searched like any other node.
    /// </summary>
    static IEnumerable<string> TextsOf(Node node) =>
        !node.IsAwake ? [] : node is Label { Text: not "" } label ? [label.Text] : node.Children.SelectMany(TextsOf);
}
