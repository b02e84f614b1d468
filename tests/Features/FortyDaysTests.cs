/*
 * Plays forty calendar days on one open home screen and checks that quests, the daily calendar,
 * the battle pass task and the season renew. Each round claims what the day offers and then skips
 * a day. The test triggers no renewal itself, so the screen has to notice the new date during the
 * wait.
 */
namespace Velduran.Tests;

/// <summary>The whole home screen stays open while the days pass, and only its own checks notice them.</summary>
public sealed class FortyDaysTests : ScreenTest
{
    const float ChecksWithin = 6;

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static bool Pays(Claimable task) => task.Claim().success > 0;

    [Theory]
    [InlineData(2027)]
    [InlineData(2040)]
    public void Days_weeks_and_a_season_renew_and_pay_by_themselves(int year)
    {
        session.Calendar.Set(new DateTime(year, 2, 10, 12, 0, 0));
        SamplePlayer.At(1, 3, 5);
        SceneConfig.LoadScene(new SceneHome());
        Wait(ChecksWithin);
        int firstSeason = Player.bp_season;
        for (int day = 1; day <= 40; day++)
        {
            Assert.True(Pays(QuestTasks.Daily().First()), $"the quests of day {day}");
            // The weekly quest pays on days 1, 8, 15, 22, 29 and 36 and is refused on the others.
            Assert.Equal(day % 7 == 1, Pays(QuestTasks.Weekly().First()));
            Assert.Equal(1, OfflineLogic.ClaimDailyReward(day).success);
            Assert.Equal(day <= 25, RookieHome.Button.IsOpen);

            DBBattlePassTask task = BattlePassUtils.GetListPlayerBpTask(BPTaskType.Daily)[0];
            // Records the whole goal in one go, so the claim below finds a finished task.
            BattlePassUtils.RecordAddBattlePassQuest(BattlePassUtils.ActionOf(task)!.Value, task.goal);
            Assert.Equal(1, OfflineLogic.ClaimBPTask(task).success);

            session.Calendar.Skip(TimeSpan.FromDays(1));
            Wait(ChecksWithin);
        }
        Assert.Equal(firstSeason + 1, Player.bp_season);
    }
}
