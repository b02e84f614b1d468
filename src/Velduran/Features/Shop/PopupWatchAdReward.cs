/*
 * Asks whether the player wants a bonus for a video, then pays and shows it. AskWatchAdReward is
 * the way in and waits for the private Ask, which fills and opens the popup. The video button
 * answers true; closing the popup counts as false. Only after a true answer is the bonus claimed
 * through WatchAdRewardUtils.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Offers some more of the gold that the player has just got, for a video.</summary>
sealed class PopupWatchAdReward : AskingPopup<PopupWatchAdReward, bool>
{
    public static readonly Sample Sample = Sample.OverHome("gold bonus", static () => SamplePlayer.At(1, 3, 5), new()
    {
        ["popup"] = static _ => AskWatchAdReward(WatchAdRewardUtils.WATCH_AD_REWARD_SHOP_LOCATION, new() { gold = 12_500 }).Forget(),
    });

    readonly IconText reward = new("icons/currency/gold", "", Theme.Title.Sized(38), iconSize: 52) { Anchor = At.Bottom, Position = new(0, -20) };
    /// <summary>
    /// Set in the constructor because its content uses the reward field and instance methods, which
    /// a field initializer may not refer to.
    /// </summary>
    readonly PopupFrame frame;
    /// <summary>
    /// The button is built once but reads this only when it reports, so it names the place of the
    /// latest question.
    /// </summary>
    string location = "";

    public PopupWatchAdReward() => frame = new("Shop/gold_bonus_title", width: 540)
    {
        Gap = 14,
        Content =
        [
            new Showcase
            {
                Stretch = Stretch.Width, Height = 290, RaysAt = new(0.5f, 0.42f), RaysColor = Rarity.Color((int)ItemRarity.Epic),
                Content = [new Image("Images/Shop/gold_2") { Height = 190, Anchor = At.Top, Position = new(0, 22) }, reward],
            },
            new Label("Shop/gold_bonus_desc", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
            new ButtonRewardedVideo("btnWatchAd", "watch_ad_reward", "Common/claim")
            {
                Size = new(300, 84), Style = Style.Yellow, LogData = () => [("location", location)], OnReward = () => Answer(true), OnMissed = Miss,
            },
        ],
    };

    /// <summary>
    /// The answer of a popup closed without one; AskWatchAdReward then logs a cancel.
    /// </summary>
    protected override bool WhenClosed => false;

    /// <summary>True once the bonus was paid and seen.</summary>
    public static async Task<bool> AskWatchAdReward(string location, OfferData bonus)
    {
        QZGameLog.LogAskWatchAdReward(location, bonus);
        if (!await getInstance().Ask(location, bonus))
        {
            QZGameLog.LogAskWatchAdCancel(location, bonus);
            return false;
        }
        QZGameLog.LogAskWatchAdOk(location, bonus);
        WatchAdRewardResponse response = WatchAdRewardUtils.CheckGetAdReward(location, bonus);
        if (response.success == 0) Toast.showToast("Shop/no_more_videos");
        await RewardShower.ShowReward(response.data);
        // False means either that the player declined or that the claim was refused; ShopHelper
        // updates the money shown only on true.
        return response.success > 0;
    }

    protected override UiNode Build() => frame;

    void Miss(bool hasTried)
    {
        // Without a try the popup stays open, so the player can tap again; after one it closes,
        // which answers false.
        if (hasTried) Hide();
    }

    /// <summary>It cannot be closed at first, or the tap that ends the gold's own reveal would end it too.</summary>
    Task<bool> Ask(string place, OfferData bonus)
    {
        // Kept and not awaited here: the task ends only with the player's answer, and the lines
        // below must fill the popup before that.
        Task<bool> answer = Ask();
        location = place;
        AdMediationMgr.CheckReloadRewardVideo();
        reward.Text = "+" + Readable.Coins(bonus.gold);
        reward.PopIn(0.1f);
        frame.Stay(MyFirebase.GetRemoteConfigFloat(MyFirebase.AD_CLOSE_WAIT, 1.5f));
        return answer;
    }
}
