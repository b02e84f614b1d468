using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran.Tests;

/// <summary>The real game, played by taps as a new player would.</summary>
public sealed class FirstMinutesTests : IDisposable
{
    const float Glance = 0.5f;

    readonly TemporarySession session = new();

    public void Dispose() => session.Dispose();

    static Stage Stage => GameSession.Current.Stage;

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static int Quest => Player.quest_queue.current_quest_index;

    static int Upgrades => MainStat.All.Sum(stat => Player.GetMainUpgradeLevel(stat.Stat) - 1);

    [Fact]
    public void A_new_player_comes_to_the_shop_within_minutes_and_a_restart_loses_nothing()
    {
        OpenGame();
        PlayUntil(() => Quest >= 7, minutes: 4);
        var before = (Quest, Upgrades, DBHelper.GetGameData()!.ruby);
        session.Restart();
        OpenGame();
        Assert.Equal(before, (Quest, Upgrades, DBHelper.GetGameData()!.ruby));

        PlayUntil(() => Quest >= 12, minutes: 6);
        Assert.True(Upgrades >= 50, $"{Upgrades} upgrades");
        Assert.True(DBHelper.GetGameData()!.ruby >= 600, "the first summon can be paid");

        PlayUntil(() => GameFeaturesUtils.IsUnlockedFeature(GameFeature.Shop), minutes: 1);
        Wait(2);
        Stage.Interface.Finger.Tap(new Vector2(3, 3));
        Wait(1);
        Assert.Equal("Home_BtnShop", PopupTutorialMask.Existing?.Target?.Name);
    }

    static void OpenGame()
    {
        Stage.Open(new SceneHome());
        Wait(Glance);
    }

    static void Wait(float seconds)
    {
        for (float time = 0; time < seconds; time += Clock.StepLength)
        {
            Stage.Advance(Clock.StepLength);
            DBHelper.SaveWhatIsDue();
        }
    }

    static void PlayUntil(Func<bool> isReached, float minutes)
    {
        double end = Stage.Clock.Now + minutes * 60;
        while (!isReached())
        {
            Assert.True(Stage.Clock.Now < end, $"After {minutes} minutes the player stands at quest {Quest}, in chapter {QZGameLog.GetChapterTracking()}.");
            Wait(Glance);
            if (PopupManager.getInstance().m_PopupShowCount > 0) Stage.Interface.GoBack();
            else Act();
        }
    }

    /// <summary>Claims, raises what the quest asks for, and otherwise the attack.</summary>
    static void Act()
    {
        MainUpgradeController stats = SceneHome.instance!.mainUpgradeController;
        var widget = (UIQuestQueue)Stage.Scene.Find("btnQuestQueue")!;
        if (QuestQueueUtils.IsComplete(DBHelper.GetCurrentDBQuestQueue()!)) Stage.Interface.Finger.Tap(widget);
        MainUpgradeItem row = stats.listUpgradeItems.FirstOrDefault(item => item.Stat.Quest == Player.quest_queue.type) ?? stats.listUpgradeItems[0];
        stats.ScrollToItem(row);
        Stage.Interface.Finger.Tap(row.btnUpgrade);
    }
}
