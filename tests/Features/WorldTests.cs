using Velduran.Engine;

namespace Velduran.Tests;

public sealed class WorldTests : ScreenTest
{
    static DBGameData Record => DBHelper.GetGameData()!;

    static int ClaimAll()
    {
        int claimed = 0;
        while (WorldUtils.NextChest is { } chest && OfflineLogic.ReceiveAchievement(chest).success > 0) claimed++;
        return claimed;
    }

    void GoHome()
    {
        HomeFeatures.Replace(WorldsHome.Chests, WorldsHome.NewWorld);
        SceneConfig.LoadScene(new SceneHome());
        Answers.PlayUntil(() => SceneHome.instance != null);
    }

    [Fact]
    public void Chests_open_in_order_when_reached_and_pay_once_also_after_a_kill()
    {
        SamplePlayer.At(1, 3, 5);
        DBAchievement[] chests = [.. WorldUtils.Chests];
        double rubies = Record.ruby;
        WorldUtils.RecordSeconds(1, 599);
        Assert.Equal((false, 0), (WorldUtils.HasGiftButNotReceive(), ClaimAll()));
        WorldUtils.RecordSeconds(1, 1201);
        Assert.Equal((true, 0), (WorldUtils.HasGiftButNotReceive(), OfflineLogic.ReceiveAchievement(chests[1]).success));
        Assert.Equal((2, false), (ClaimAll(), WorldUtils.HasGiftButNotReceive()));
        Assert.Equal((rubies + 100, 0), AfterKill.See(session, () => (Record.ruby, OfflineLogic.ReceiveAchievement(chests[0]).success)));
    }

    [Theory]
    [InlineData(1, 1, 1, 0)]
    [InlineData(1, 5, 1, 2)]
    [InlineData(2, 1, 1, 5)]
    [InlineData(3, 2, 5, 11)]
    public void Who_came_far_before_there_were_chests_gets_credit_once(int world, int level, int chapter, int chests)
    {
        OfflineMgr.InitData("");
        DBHelper.SetBestNormal(world, level, chapter);
        for (int start = 0; start < 5; start++) WorldUtils.CreditChaptersBehind();
        Assert.Equal(chests, ClaimAll());
    }

    [Fact]
    public void Fighting_reaches_a_chest_which_is_named_once_and_claimed_from_the_menu()
    {
        SamplePlayer.At(1, 3, 5);
        WorldUtils.RecordSeconds(1, 595);
        GoHome();
        Answers.PlayUntil(WorldUtils.HasGiftButNotReceive);
        SceneHome.instance!.StartHomeChecks();
        Answers.PlayUntil(() => PopupAchievementComplete.Existing is { IsShown: true });
        Wait(5);
        Assert.False(PopupAchievementComplete.getInstance().IsShown);

        double rubies = Record.ruby;
        foreach (string button in (string[])["btnMenu", "btnChapterChest", "PopupWorldAchievement/btnClaim"]) Press(button);
        Assert.Equal(rubies + 100, Record.ruby);
    }

    [Fact]
    public void A_world_that_is_won_quickly_opens_all_its_chests_and_announces_the_next_once()
    {
        SamplePlayer.At(1, 10, 10);
        GoHome();
        BattleController battle = InGameBase.instance!.m_BattleController;
        for (int frames = 0; !UserData.IsWorldComplete(1) && frames < 9000; frames++, Wait(0.02f))
            foreach (EnemyController enemy in battle.listAliveEnemy.ToList()) enemy.DoDie();
        Assert.Equal((5, "World2"), (ClaimAll(), WorldUtils.NextChest!.type));
        PopupUnlockWorld popup = PopupUnlockWorld.getInstance();
        Answers.PlayUntil(() =>
        {
            if (PopupTutorialMask.m_IsShowing) TutorialMgr.Skip();
            return popup.IsShown;
        });
        stage.Interface.GoBack();
        Assert.True(popup.IsShown, "a tap that was meant for something else");
        Wait(1);
        stage.Interface.GoBack();
        WorldUtils.RecordWin(1, 10, 10);
        Wait(2);
        Assert.False(popup.IsShown);
        session.Restart();
        Assert.Equal((2, false), (UserData.GetCurWorldID(), HomeTrigger.CheckShowUnlockNewWorld()));
    }

    [Fact]
    public void The_last_boss_of_the_story_says_so_once_and_comes_back()
    {
        SamplePlayer.At(6, 10, 10);
        GoHome();
        BattleController battle = InGameBase.instance!.m_BattleController;
        PopupUnlockWorld popup = PopupUnlockWorld.getInstance();
        WinChapter();
        Assert.Equal(Written.Of("Ingame/story_won"), SceneHome.instance!.uiBattleStatus.victory.Below<Label>()!.Text);
        Answers.PlayUntil(() => popup.IsShown);
        Wait(1.1f);
        stage.Interface.GoBack();
        WinChapter();
        Assert.Equal(Written.Of("Ingame/won_again"), SceneHome.instance!.uiBattleStatus.victory.Below<Label>()!.Text);
        Wait(8);
        Assert.False(popup.IsShown);

        void WinChapter()
        {
            Answers.PlayUntil(() => !battle.END_GAME);
            while (!battle.END_GAME)
            {
                foreach (EnemyController enemy in battle.listAliveEnemy.ToList()) enemy.DoDie();
                Wait(0.02f);
            }
        }
    }

    [Theory]
    [InlineData(0, new[] { 3, 2 }, 5)]
    [InlineData(1, new[] { 3, 2, 5, 4 }, 5)]
    [InlineData(2, new[] { 500, 600, 400 }, 400)]
    [InlineData(2, new int[0], 999)]
    public void An_achievement_adds_its_reports_or_keeps_the_best(int rtype, int[] reports, int value)
    {
        SamplePlayer.At(1, 1, 1);
        var row = new DBAchievement { achieveId = "KillBoss", rtype = rtype };
        DBHelper.SaveConfigs<DBAchievement>([row]);
        AchievementUtils.RecordAchievement(reports.Select(report => new TaskModel("KillBoss", report)));
        Assert.Equal(value, AchievementUtils.GetAchivementValue(row));
    }
}
