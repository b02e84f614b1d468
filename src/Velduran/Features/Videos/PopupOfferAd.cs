/*
 * Offers a hero for a number of videos while OfferAdUtils has such an offer. Show loads the offer
 * into m_OfferAd and draws it. A click spends tokens or plays a video and hands the number to
 * Count, which either refreshes the progress or shows the reward and hides the popup. isAsking is
 * true for the whole of a click, across its waits, so that further taps are ignored and money
 * updates do not redraw the button meanwhile.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The audition: a hero shows what he can do, and joins for so many videos.</summary>
sealed class PopupOfferAd : SingletonPopup<PopupOfferAd>
{
    const int ShownLevel = 200, ShownPromotion = 5;

    readonly OfferStage stage = new();
    readonly Label txtGoal = new("", Theme.RowTitle) { Stretch = Stretch.Width, Align = At.Middle };
    readonly LoadoutHeroSkill talents = new();
    readonly FillBar progress = new(Style.Green) { Size = new(400, 34) };
    readonly IconText txtTimeLeft = new("ui/clock", "", Theme.Gain.In(Theme.Red), iconSize: 28);
    readonly Button btnWatchAd = new("btnWatchAd", Style.Yellow) { Size = new(340, 92), Letters = Theme.Button.Sized(29) };
    PopupFrame frame = null!;
    DBOfferAd m_OfferAd = new();
    bool isAsking;

    public static bool TriggerOffer()
    {
        // The caller learns whether the popup was opened. Being due matters only here; Show itself
        // asks just whether there is an offer.
        if (!OfferAdUtils.CanShowAdOffer() || !OfferAdUtils.IsDue()) return false;
        OfferAdUtils.MarkOpened();
        getInstance().Show();
        return true;
    }

    /// <summary>For a second it cannot be closed, so that a tap which was meant for the battle does not send the hero away.</summary>
    public override void Show()
    {
        if (!OfferAdUtils.CanShowAdOffer()) return;
        m_OfferAd = OfferAdUtils.GetCurrentAdOffer()!;
        base.Show();
        LoadHeroInfo();
        UpdateAdText();
        frame.Stay();
    }

    protected override UiNode Build()
    {
        btnWatchAd.OnClick = () => OnClickWatchAd().Forget();
        txtTimeLeft.Label.Add(new Countdown(static () => OfferAdUtils.GetSecondsLeft() ?? 0) { Text = "AdRewards/audition_time", OnEnd = Hide });
        return frame = new() { Gap = 10, RibbonStyle = Style.Purple, Content = [stage, talents, txtGoal, progress, txtTimeLeft, btnWatchAd] };
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, () =>
    {
        if (IsShown && !isAsking) UpdateAdText();
    });

    void LoadHeroInfo()
    {
        frame.Title = "Hero/" + m_OfferAd.reward_namecode;
        stage.Show(m_OfferAd.offer_asset, m_OfferAd.reward_namecode, "Common/free");
        txtGoal.Set(string.Format(LanguageUtils.GetLocalizeShort("audition_desc", LanguageCategory.AdRewards), m_OfferAd.ad_count));
        // No seconds left to tell, as null, means no clock; the countdown itself then reads 0.
        txtTimeLeft.Active = OfferAdUtils.GetSecondsLeft() != null;
        if (DBHelper.GetHeroConfigByNameCode(m_OfferAd.reward_namecode) is not { } config) return;
        // The talents are shown as at level 200 and promotion 5, whatever the player has reached.
        HeroModel hero = DBHelper.GetHeroFromConfig(config);
        (hero.m_IsUnlock, hero.m_Level, hero.m_Promotion) = (true, ShownLevel, ShownPromotion);
        talents.Show(hero);
    }

    void UpdateAdText()
    {
        progress.SetValue(OfferAdUtils.Watched, m_OfferAd.ad_count);
        (btnWatchAd.Icon, btnWatchAd.Text) = QZAdUtils.CheckCanUseSkipAdsToken()
            ? ("icons/currency/skip_ads_token", QZAdUtils.WriteSkipAdsToken(OfferAdUtils.VideosLeft))
            : ("ui/ad", "Shop/watch");
    }

    /// <summary>Tokens go first. Where they are too few, more are offered beside the next video.</summary>
    async Task OnClickWatchAd()
    {
        if (isAsking) return;
        isAsking = true;
        try
        {
            if (QZAdUtils.CheckCanUseSkipAdsToken())
            {
                Count(QZAdUtils.SkipVideos(OfflineLogic.AuditionPlace, OfferAdUtils.VideosLeft));
                // If the tokens were enough, Count has hidden the popup and the click ends here.
                // If 5 videos were left and 3 were skipped, the offer of tokens comes up, and a
                // video follows only if that returns true and this popup is still open.
                if (!IsShown || !await PopupShopSkipAds.ShowAsync("watch_ad_claim_s_equipment") || !IsShown) return;
            }
            if (await QZAdUtils.ShowAdsAsync(OfflineLogic.AuditionPlace, customLogData: ("item_id", m_OfferAd.name_code))) Count(1);
        }
        finally
        {
            // Runs after early returns and exceptions too; if isAsking stayed true, each later tap
            // would be ignored.
            isAsking = false;
            if (IsShown) UpdateAdText();
        }
    }

    void Count(int videos)
    {
        BaseRewardResponse? paid = Claiming.Tell(OfflineLogic.CountOfferAdVideos(m_OfferAd, videos));
        NotificationCenter.PostNotification(this, GameEvent.EVENT_UPDATE_OFFER_AD_HOME);
        // An answer without data means that the videos were counted but nothing is paid yet, so
        // the hero attacks and the popup stays. An answer with data, or none at all, closes it.
        if (paid is { data: null })
        {
            UpdateAdText();
            stage.Attack();
            return;
        }
        RewardShower.ShowReward(paid?.data).Forget();
        Hide();
    }
}
