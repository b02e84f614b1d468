/*
 * Offers rubies for watching a video and keeps the time of the last claim, from which
 * CanShowBtnRuby decides whether the offer may appear again. The amount comes from a formula over
 * the player's level, with level 1 where there is no game data.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Rubies for a video, from time to time. The remote value "home_ads_ruby" says after how many minutes again; 0 is never.</summary>
sealed class PopupHomeAdsRuby : SingletonPopup<PopupHomeAdsRuby>
{
    static readonly ConfigFormula rubyForVideo = new("home_ads_ruby", "player_level*10", "player_level");

    readonly ItemReward reward = new(110) { Anchor = At.Middle };

    static int Ruby => (int)rubyForVideo.Evaluate(DBHelper.GetGameData()?.level ?? 1);

    public static bool CanShowBtnRuby()
    {
        int minutes = MyFirebase.GetRemoteConfigInt(MyFirebase.HOME_ADS_RUBY, 0), seconds = GamePlayerPrefs.CheckLastTime(GamePlayerPrefs.PREF_LAST_SHOW_ADS_RUBY);
        // With 30 minutes set, 1800 seconds must have passed; a negative number of seconds lets
        // the offer through at once.
        return minutes >= 1 && (seconds < 0 || seconds >= minutes * 60);
    }

    public override void Show()
    {
        base.Show();
        // Set at each opening, since the level may have risen since the last one.
        reward.SetData(new() { type = RewardType.ruby, count = Ruby });
        QZGameLog.LogEvent(QZGameLogCode.show_home_ads_ruby);
    }

    protected override UiNode Build() => new PopupFrame("Currency/ruby", width: 540)
    {
        new Showcase { Stretch = Stretch.Width, Height = 170, Content = [reward] },
        new Label("Shop/do_you_want_watch_ad", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
        new ButtonRewardedVideo("btnWatch", "home_ads", "Common/free") { Size = new(300, 80), OnReward = Claim },
    };

    async void Claim()
    {
        // Stored before the reward is awaited, so the pause counts from the claim and not from the
        // end of the reward display. The header and the unlocked features are refreshed only after
        // that display.
        GamePlayerPrefs.SetLastTimeNow(GamePlayerPrefs.PREF_LAST_SHOW_ADS_RUBY);
        Hide();
        await RewardShower.ShowReward(OfflineLogic.WatchAdsRuby(Ruby).data);
        UIHeader.getInstance().UpdateUI();
        SceneHome.instance?.CheckGameFeaturesUnlockStatus();
    }
}
