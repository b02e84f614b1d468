/*
 * Checks the stamina row that is paid by a video: its button, its remaining tries and their return
 * on the next day. The calendar is set by hand, so the wait of 300 seconds is met or missed by
 * one.
 */
using Velduran.Engine;

namespace Velduran.Tests;

public sealed class StaminaTests : ScreenTest
{
    [Theory]
    [InlineData(0, 299, false, "TRIES LEFT: 3")]
    [InlineData(2, 300, true, "TRIES LEFT: 1")]
    [InlineData(3, 300, false, "TRIES LEFT: 0")]
    public void A_video_is_offered_after_its_wait_while_tries_are_left(int used, int secondsAgo, bool isOffered, string tries)
    {
        session.Calendar.Set(new(2027, 3, 10, 12, 0, 0));
        SamplePlayer.At(1, 3, 5);
        DBStaminaConfig pack = DBHelper.GetList<DBStaminaConfig>().Single(row => row.price_unit == "ad");
        DBPlayerStamina bought = DBHelper.GetPlayerStamina(pack.staminaId, StaminaUtils.GetTimeFrameNow());
        bought.count = used;
        DBHelper.AddNewItem(bought);
        GamePlayerPrefs.SetDate(GamePlayerPrefs.LAST_TIME_STAMINA_ADS, GameTime.Now.AddSeconds(-secondsAgo));

        int watched = 0;
        var row = new ItemStamina { WatchAdAction = _ => watched++ };
        stage.Scene.Add(new Canvas("rows") { row });
        row.SetConfig(pack);
        row.getButton("btnAd")!.Click();
        Assert.Equal((isOffered ? 1 : 0, tries), (watched, ((Label)row.Find("txtAdsRemain")!).Text));

        // The missing second turns 299 into 300, so now only the row with three tries used stays
        // off. The click above used up no try, as WatchAdAction merely counts.
        session.Calendar.Skip(TimeSpan.FromSeconds(1));
        Wait(1.1f);
        Assert.Equal(used == 3, row.getButton("btnAd")!.IsOff);
        session.Calendar.Skip(TimeSpan.FromDays(1));
        Assert.Equal(3, StaminaUtils.GetCount(pack));
    }
}
