/*
 * Shows the rubies a video would bring and pays them once it has been watched. Show fills the card
 * each time the popup opens, and the video button runs Claim, which closes the popup before the
 * reward appears.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Rubies for a video, from time to time.</summary>
sealed class PopupHomeAdsRuby : SingletonPopup<PopupHomeAdsRuby>
{
    static readonly ConfigFormula rubyForVideo = new("home_ads_ruby", "player_level*10", "player_level");

    readonly ItemReward reward = new(110) { Anchor = At.Middle };

    /// <summary>
    /// Worked out anew at each reading, for the card and again for the payment. By the formula
    /// above, level 37 gives 370; the cast drops any fraction, and without a player level 1 counts.
    /// </summary>
    static int Ruby => (int)rubyForVideo.Evaluate(DBHelper.GetGameData()?.level ?? 1);

    public override void Show()
    {
        base.Show();
        reward.SetData(new() { type = RewardType.ruby, count = Ruby });
        QZGameLog.LogEvent(QZGameLogCode.show_home_ads_ruby);
    }

    protected override UiNode Build() => new PopupFrame("Currency/ruby", width: 540)
    {
        new Showcase { Stretch = Stretch.Width, Height = 170, Content = [reward] },
        new Label("Shop/do_you_want_watch_ad", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
        new ButtonRewardedVideo("btnWatch", "home_ads", "Common/free")
        {
            Size = new(300, 80), OnAsked = static () => QZGameLog.LogEvent(QZGameLogCode.watch_home_ads_ruby), OnReward = () => Claim().Forget(),
        },
    };

    async Task Claim()
    {
        HomeUtils.TrackRubyAdsOpen();
        Hide();
        await RewardShower.ShowReward(OfflineLogic.WatchAdsRuby(Ruby).data);
        UIHeader.getInstance().UpdateUI();
        // Sent last, when the opening is already recorded and the header is up to date, so
        // observers see the new state.
        NotificationCenter.PostNotification(this, GameEvent.EVENT_UPDATE_RUBY_ADS_BTN);
    }
}
