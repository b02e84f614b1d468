/*
 * Sells one kind of summon and shows how its level grows. UpdateUI shows the player's record at
 * once, UpdateButton renews only prices, videos and switches, and CatchUp plays the bar from the
 * level last shown up to the present one. The price buttons run DoSummon and the video button
 * SummonAds; a draw from either goes to Reveal, which opens the result or, on failure, calls
 * OfferMore. Between a summon and CatchUp, shownLevel may lag behind Level, and that gap tells
 * Fill how many levels to play.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One kind of summon: its orb, how far the next level is, and the ways to pay for it.</summary>
sealed class ShopSummonItem : Card
{
    const float TextsFrom = 216, FillSeconds = 0.5f;

    readonly SummonType type;
    readonly Image orb;
    readonly Image padlock = new("ui/lock") { Size = new(56, 66), Position = new(78, 55) };
    readonly Label level = new("", Theme.Warm.Sized(21)) { Position = new(TextsFrom, 72), Size = new(240, 32) };
    readonly FillBar progress = new(Style.Yellow) { Position = new(TextsFrom, 114), Size = new(330, 34), Letters = Theme.Amount.Sized(19) };
    readonly IconText videosLeft = new("ui/ad", "", Theme.Button.Sized(22), 30);
    readonly Button video;
    readonly SummonPrice small, large;
    readonly Label requirement = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle, Margin = new(20, 0) };
    readonly Label forVideo = new("", Theme.Button.Sized(21).In(Theme.Cream));
    readonly IconText material = new("icons/currency/helmet_summon_material", "", Theme.Amount.Sized(19), 30) { Anchor = At.UpperRight, Position = new(-24, 72) };
    readonly HandGuide hand = new();
    /// <summary>
    /// The level on the label, not the player's. Change it through ShowLevel, which keeps the two
    /// together.
    /// </summary>
    int shownLevel;

    public ShopSummonItem(SummonType type)
    {
        this.type = type;
        (Name, Height, RaysAt) = ($"{nameof(ShopSummonItem)}_{type}", 306, new(0.185f, 0.5f));
        // Helmets are paid for with their own material and the other kinds with rubies; the
        // helmet's orb also borrows the picture of its currency.
        string name = type.ToString().ToLowerInvariant(), button = "Shop_BtnSummon" + type, currency = type == SummonType.Helmet ? "helmet_summon_material" : "ruby";
        orb = new("icons/currency/" + (type == SummonType.Helmet ? currency : "summon_" + name)) { Size = new(150), Position = new(31, 15) };
        // The 11 and 35 in the button names are fixed parts of the name: for helmets these buttons
        // draw 1 and 10.
        small = new(button + "11", Style.Blue, currency) { Size = new(176, 76), OnClick = () => DoSummon(SmallCount), OnRefused = SayOfNoUse };
        large = new(button + "35", Style.Purple, currency) { Size = new(192, 76), OnClick = () => DoSummon(LargeCount), OnRefused = SayOfNoUse };
        video = new(button + "Ads", Style.Green)
        {
            Size = new(184, 76), OnClick = () => SummonAds().Forget(), OnRefused = static () => Toast.showToast("Shop/no_more_videos"),
            Content = [new Row(gap: 7) { Content = [forVideo, videosLeft] }],
        };
        Content =
        [
            orb, padlock, level, progress, material,
            new Label("Shop/summon_" + name, Theme.Button.Sized(27)) { Position = new(TextsFrom, 24), Size = new(284, 38) },
            new InfoButton("btnRarityChance") { Anchor = At.UpperRight, Position = new(-14, 14), OnClick = OnClickShowRarityChance },
        ];
        // Either the three buttons or the requirement can be seen; ShowLock switches between them.
        Foot = [video, small, large, requirement];
        material.Active = type == SummonType.Helmet;
        Compose(hand);
    }

    int SmallCount => type == SummonType.Helmet ? 1 : 11;

    int LargeCount => type == SummonType.Helmet ? 10 : 35;

    /// <summary>
    /// Throws without game data, so the card can be updated only once a player exists.
    /// </summary>
    static DBGameData Player => DBHelper.GetGameData() ?? throw new InvalidOperationException("There is no player.");

    int Level => Player.data!.GetSummonLevel(type.ToString());

    int Point => Player.data!.GetSummonPoint(type.ToString());

    /// <summary>Shows the player's record as it is now.</summary>
    public void UpdateUI()
    {
        // A Fill still under way would go on changing the level and the bar after they are set
        // here.
        StopRoutines();
        ShowLevel(Level);
        ShowPoints();
        ShowLock(!SummonUtils.IsUnlocked(type));
        UpdateButton();
    }

    /// <summary>What the player can take and pay.</summary>
    public void UpdateButton()
    {
        int left = SummonUtils.GetVideosLeft(type);
        (video.IsOff, forVideo.Active) = (left == 0, left > 0);
        // A kind that is complete can still be drawn for a video, but no longer calls for
        // attention.
        video.ShowNotice(left > 0 && !SummonUtils.IsComplete(type));
        forVideo.Write($"×{SummonUtils.GetCountForVideo(type)}");
        videosLeft.Icon = left == 0 ? "ui/clock" : QZAdUtils.PriceIcon;
        // Rounded up to full minutes: 3601 seconds are shown as 3660, and the text does not reach
        // zero before the day is over.
        videosLeft.Text = left == 0
            ? Readable.Time(Math.Ceiling(GameUtils.GetTimeRemainToNextDay() / 60) * 60)
            : $"{left}/{GameConfigManager.CF_MAX_DAILY_SUMMON_ADS}";
        double held = type == SummonType.Helmet ? Player.data!.helmet_summon_material : Player.ruby;
        small.Show(SmallCount, PriceOf(SmallCount), held);
        large.Show(LargeCount, PriceOf(LargeCount), held);
        // Lack of money does not switch these off: the tap must get through, so that the failed
        // summon can lead to OfferMore.
        small.IsOff = large.IsOff = SummonUtils.IsComplete(type);
        material.Text = Readable.Number(held);
        // Measured against the larger price, so it also applies to a player who can pay for 11 but
        // not for 35. It runs at each update of the buttons, not once per visit.
        if (type != SummonType.Helmet && held < PriceOf(LargeCount)) OfflineLogic.OfferRubyBox();
    }

    /// <summary>Points at the cheapest way that is open.</summary>
    public void ShowHandGuide() => hand.ShowHand(video.IsOff ? small : video);

    /// <summary>Lets the player see how the summons since the last look have filled the bar.</summary>
    public void CatchUp()
    {
        UpdateButton();
        // Two Fill routines at once would both move the bar and raise shownLevel.
        StopRoutines();
        Start(Fill());
    }

    protected override void Created() =>
        orb.MoveTo(orb.Position - new Vector2(0, 8), 1.6f, Ease.InOutSine).InRealTime().Repeat(swings: true);

    /// <summary>
    /// Plays one full bar for each level gained, then glides to the present points. From shownLevel
    /// 3 to Level 5 the bar fills twice, half a second each, before the last glide.
    /// </summary>
    IEnumerator<Wait> Fill()
    {
        while (shownLevel < Level)
        {
            progress.GlideTo(1, FillSeconds);
            yield return Wait.RealSeconds(FillSeconds);
            ShowLevel(shownLevel + 1);
            progress.Part = 0;
            // A pulse left from the level before would work against the scale and colour set next.
            level.StopMotions();
            (level.Scale, level.Color) = (new(1.6f), Theme.Gold);
            level.ScaleTo(1, 0.4f, Ease.OutBack).TintTo(Color.White, 0.8f).InRealTime();
        }
        // ShowPoints writes the text but also moves the bar to its end at once. So the old part is
        // kept, the new one read as the goal, and the bar put back before it glides: from 0.2 to
        // 0.7, say, or from 0 after a new level.
        float from = progress.Part;
        ShowPoints();
        (float to, progress.Part) = (progress.Part, from);
        progress.GlideTo(to, FillSeconds);
    }

    void ShowLevel(int value)
    {
        shownLevel = value;
        level.Text = LanguageUtils.WriteLevel(value);
    }

    void ShowPoints()
    {
        // A glide under way would overwrite the value set below.
        progress.StopMotions();
        // Goes by the player's real level, so Fill calls this only after shownLevel has reached
        // it.
        int goal = SummonUtils.GetPointGoal(type, Level);
        progress.SetValue(Point, goal);
        // A goal of 0 leaves nothing to count towards; this comes after SetValue to replace the
        // text.
        if (goal == 0) progress.Write($"{LanguageUtils.GetLocalizeShort("max", LanguageCategory.Common)}");
    }

    void ShowLock(bool isLocked)
    {
        orb.Color = isLocked ? Theme.Locked : Color.White;
        (padlock.Active, requirement.Active) = (isLocked, isLocked);
        (video.Active, small.Active, large.Active) = (!isLocked, !isLocked, !isLocked);
        if (isLocked) requirement.Text = GameFeaturesUtils.GetRequirement(SummonUtils.FeatureOf(type));
    }

    /// <summary>
    /// Covers the counts of SmallCount and LargeCount. Any count without its own arm costs as much
    /// as 35, so a new count needs an arm here.
    /// </summary>
    static int PriceOf(int count) => count switch
    {
        1 => GameConfigManager.CF_PRICE_SUMMON_HELMET_1,
        10 => GameConfigManager.CF_PRICE_SUMMON_HELMET_10,
        11 => GameConfigManager.CF_PRICE_SUMMON_11,
        _ => GameConfigManager.CF_PRICE_SUMMON_35,
    };

    void OnClickShowRarityChance() => PopupRarityChance.getInstance().Show(Level);

    static void SayOfNoUse() => Toast.showToast("Shop/of_no_use");

    /// <summary>
    /// Also handed to PopupReward as its callback; the price is worked out from the count here, so
    /// a draw asked for there is priced by the same table.
    /// </summary>
    void DoSummon(int count) => Reveal(SummonUtils.Summon(type, count, PriceOf(count)));

    async Task SummonAds()
    {
        if (await QZAdUtils.ShowAdsAsync("shop_summon_ads_" + type.ToString().ToLowerInvariant())) Reveal(SummonUtils.SummonForVideo(type));
        // Needed after a video that was broken off, too, since the wait may have outdated what the
        // buttons show.
        UpdateButton();
    }

    /// <summary>The items are the player's already; now they are shown.</summary>
    void Reveal(BaseRewardResponse response)
    {
        if (response.success == 0)
        {
            OfferMore();
            return;
        }
        PopupReward.ShowAnimReveal(type, response.data!, DoSummon);
        // Lets listeners such as the shop page renew their prices now; the bar waits for CatchUp
        // when the result is closed.
        NotificationCenter.PostNotification(this, GameEvent.UPDATE_MONEY);
    }

    void OfferMore()
    {
        // Rubies have a shop page of their own, so the player is sent there; the helmet material
        // is offered through the popup below instead.
        if (type != SummonType.Helmet)
        {
            Toast.showToast($"ErrorCode/{ErrorCode.NOT_ENOUGH_RUBY}");
            UIShop.Open(ShopPackageCategory.Ruby);
            return;
        }
        // Leaving for the daily missions also closes the open home tab, if there is a home scene.
        // No callback is given for a reward received here.
        PopupNotEnoughResource2.getInstance().ShowNotEnoughResource(new()
        {
            resourceType = RewardType.helmet_summon_material,
            targetGameFeature = nameof(GameFeature.DailyMission),
            purchaseRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HELMET_SUMMON_MATERIAL,
            watchAdRewardCount = GameConfigManager.NOT_ENOUGH_RESOURCE_HELMET_SUMMON_MATERIAL_AD,
        }, onFinishGoto: static () => SceneHome.instance?.panelBottom.ForceCloseTab());
    }
}
