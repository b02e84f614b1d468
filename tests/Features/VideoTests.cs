using Velduran.Engine;

namespace Velduran.Tests;

public sealed class VideoTests : ScreenTest
{
    readonly DBGameData record;

    public VideoTests() => record = OfflineMgr.InitData("");

    [Theory]
    [InlineData(6, true, "watched to the end")]
    [InlineData(4, false, "closed early")]
    public async Task A_break_is_rewarded_when_it_ends_by_itself(float seconds, bool isEarned, string why)
    {
        Wait(0.1f); // whoever asks does so in a frame
        Task<bool> answer = QZAdUtils.ShowAdsAsync("test");
        Wait(seconds);
        Assert.Equal(isEarned, answer.IsCompleted);
        PopupAdBreak.getInstance().Hide();
        Wait(0.2f);
        Assert.True(await answer == isEarned, why);
        Assert.Equal(isEarned ? 1 : 0, record.data!.ad_watched);
    }

    [Fact]
    public async Task Tokens_and_a_purchase_spare_the_video()
    {
        record.data!.skip_ads_token = 1;
        Assert.True(await QZAdUtils.ShowAdsAsync("test"));
        Assert.Equal(0, record.data.skip_ads_token);
        Assert.False(QZAdUtils.ShowAdsAsync("test").IsCompleted);

        QZAdUtils.SetRemoveAds(true);
        Assert.True(await QZAdUtils.ShowAdsAsync("test", use_skip_ads_token: false));
        Assert.Equal((0, 2), (record.data.skip_ads_token, record.data.GetAdRewards().ad_watched_today));
    }

    [Fact]
    public void Double_speed_is_offered_now_and_then_and_adds_up()
    {
        DateTime now = new(2030, 5, 4, 12, 0, 0);
        Assert.True(PopupPurchaseDoubleSpeed.IsDue(now));
        UserData.SetDataString("last_show_x2_speed_offer", "05/04/2030 11:00:00");
        Assert.True(PopupPurchaseDoubleSpeed.IsDue(now));
        UserData.SetDataString("last_show_x2_speed_offer", "05/04/2030 11:00:01");
        Assert.False(PopupPurchaseDoubleSpeed.IsDue(now));

        record.data!.skip_ads_token = 2;
        for (int i = 0; i < 2; i++)
        {
            PopupPurchaseDoubleSpeed.getInstance().Show();
            Wait(0.3f);
            Assert.True(Tap(PopupPurchaseDoubleSpeed.getInstance(), "btnWatchAd"));
            Wait(0.3f);
        }
        Assert.InRange(record.data.remain_x2_speed.TotalMinutes, 59, 60);
        Assert.False(PopupPurchaseDoubleSpeed.getInstance().IsShown);
    }
}
