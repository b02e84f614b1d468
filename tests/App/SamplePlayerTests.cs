/*
 * Opens the home screen for players at four points of their progress and checks after every second
 * that nothing has opened by itself. The player's state is checked beforehand, so that the calm is
 * not owed to a wrong sample.
 */
namespace Velduran.Tests;

public sealed class SamplePlayerTests : ScreenTest
{
    [Theory]
    [InlineData(1, 1, 1, false, 15)]
    [InlineData(1, 4, 5, true, 15)]
    [InlineData(2, 5, 1, true, 3)]
    [InlineData(6, 10, 10, true, 3)]
    public void The_home_screen_is_calm_however_far_the_player_has_come(int world, int level, int chapter, bool hasPets, int seconds)
    {
        Dice.Fix(1); // a lost fight would open something, too
        DBUserProperty player = SamplePlayer.At(world, level, chapter, GameFeature.DailyMission).data!;
        Assert.True(player.IsUnlockedFeature(GameFeature.DailyMission));
        Assert.Equal(hasPets, player.IsUnlockedFeature(GameFeature.Pet2));
        Assert.Equal(world, UserData.GetBestWorld());
        // A quest that is complete from the start is ruled out before the screen opens.
        Assert.False(DBHelper.GetCurrentDBQuestQueue() is { } quest && QuestQueueUtils.IsComplete(quest));

        Screens.Open(stage, "home");
        for (int second = 1; second <= seconds; second++)
        {
            // One second at a time, so that a failure names the second in which the calm ended.
            Wait(1);
            Assert.True(SceneHome.instance!.CanShowTut(), $"something opened in second {second}");
        }
    }
}
