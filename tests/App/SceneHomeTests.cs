using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The whole home scene without a window, tapped as a player would.</summary>
public sealed class SceneHomeTests : ScreenTest
{
    NoticeType? waiting;
    int opened;

    static BattleController Battle => InGameBase.instance!.m_BattleController;

    SceneHome Begin()
    {
        OfflineMgr.InitData("");
        GamePlayerPrefs.SetInt(GamePlayerPrefs.SHOW_WELCOME, 1);
        HomeTab Tab(GameFeature feature) => new(feature, $"tab{feature}", "icons/features/shop", "Home/tab_shop")
        {
            Page = () => new Label($"page of {feature}", Theme.Title), Notice = () => waiting,
        };
        var home = new SceneHome(
            [Tab(GameFeature.SummonGear), Tab(GameFeature.SummonPet), Tab(GameFeature.BossRaid), Tab(GameFeature.Graveyard), Tab(GameFeature.Shop)],
            [new(GameFeature.Patrol, "btnPatrol", "icons/features/patrol", "GameFeatures/Patrol", () => opened++) { Notice = () => waiting }]);
        SceneConfig.LoadScene(home);
        Wait(0.2f);
        return home;
    }

    bool Tap(string name) => Tap(stage.Root, name);

    static string? Toasted => SingletonObject<Toast>.Existing is { Active: true } toast ? toast.Below<Label>()!.Text : null;

    static bool HasNotice(Node button) => button.Children.Any(child => child is { Name: "icon_notice", Active: true });

    [Fact]
    public void Places_open_once_they_are_unlocked_and_lead_back_to_the_battle()
    {
        SceneHome home = Begin();
        Assert.True(Tap("tabShop"));
        Assert.Equal((HomeSubScreen.None, "Unlocks at quest 12"), (home.m_CurHomeSubScreen, Toasted));

        GameFeaturesUtils.Unlock(GameFeature.Shop);
        Assert.True(Tap("tabShop"));
        Assert.Equal(HomeSubScreen.Shop, home.m_CurHomeSubScreen);
        Wait(0.3f);
        Assert.False(stage.World.IsShown);
        Assert.False(Tap("btnMenu"));

        Assert.True(Tap("tabSummonGear"));
        Assert.Equal(HomeSubScreen.Loadout, home.m_CurHomeSubScreen);
        Assert.True(Tap("tabSummonGear"));
        Assert.Equal((HomeSubScreen.None, true), (home.m_CurHomeSubScreen, stage.World.IsShown));

        GameFeaturesUtils.GoToFeature(GameFeature.Shop);
        stage.Interface.GoBack();
        Assert.Equal(HomeSubScreen.None, home.m_CurHomeSubScreen);
    }

    [Fact]
    public void Buttons_appear_with_their_feature_and_say_when_something_waits()
    {
        SceneHome home = Begin();
        Node button = home.Find("btnPatrol")!;
        Assert.False(button.Active);
        GameFeaturesUtils.Unlock(GameFeature.Patrol);
        Assert.Equal((true, false), (button.Active, HasNotice(button)));

        waiting = NoticeType.Notice;
        home.CheckNotiFeatures();
        Assert.Equal((true, false), (HasNotice(button), HasNotice(home.Find("tabShop")!)));
        Assert.True(Tap("btnPatrol"));
        Assert.Equal(1, opened);
    }

    [Fact]
    public void What_was_earned_opens_when_the_last_popup_closes()
    {
        Begin();
        PopupSettings.getInstance().Show();
        DBHelper.GetGameData()!.data!.current_story_mode_chapter.SaveStoryModeChapter(1, 1, 6, false, false);
        Wait(1);
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed));
        PopupSettings.getInstance().Hide();
        Wait(0.4f);
        Assert.False(GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed));
        Wait(0.2f);
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed));
    }

    [Fact]
    public void A_lost_boss_leaves_a_word_and_a_button_that_calls_it_back()
    {
        SceneHome home = Begin();
        TutorialMgr.SetTutorialOpened("Defeat");
        Button fightBoss = home.uiBattleStatus.btnAttackBoss;
        Assert.False(fightBoss.Active);
        Battle.DoAttackBoss();
        Wait(6);
        Assert.Equal(WaveType.Boss, Battle.CurrentWave.m_WaveType);
        Battle.StartClock(0.1f);
        Wait(1);
        Assert.False(PopupDefeated.Existing is { IsShown: true });
        Wait(2);
        Assert.True(PopupDefeated.Existing is { IsShown: true });
        Assert.True(GameFeaturesUtils.IsUnlockedFeature(GameFeature.Defeat));
        Assert.True(fightBoss.Active);

        Assert.True(Tap("btnTryAgain"));
        Wait(0.1f);
        Assert.Equal((false, true), (PopupDefeated.Existing!.IsShown, Battle.IsLastWave));
    }
}
