namespace Velduran.Tests;

public sealed class WeeklyGiftVideoTests : ScreenTest
{
    [Fact]
    public void The_video_doubles_the_present_once_it_is_watched()
    {
        File.WriteAllText(Path.Combine(session.Folder, "remote_config.json"), """{"daily_gift_x2": 1}""");
        DBGameData record = SamplePlayer.At(1, 3, 5);
        double before = record.ruby;
        PopupWeeklyGift.getInstance().Show();
        Wait(0.5f);

        Assert.True(Tap(PopupWeeklyGift.getInstance(), "btnWatchAd"));
        Wait(1);
        Assert.Equal(before, record.ruby);
        Answers.PlayUntil(() => PopupChestOpen2.Existing is { IsShown: true });
        Assert.Equal((before + 80, null), (record.ruby, WeeklyGiftUtils.Waiting));
    }
}
