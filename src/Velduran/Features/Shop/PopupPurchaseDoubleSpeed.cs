using Velduran.Engine;

namespace Velduran;

/// <summary>More time at double speed: for a video, for money, or for ever.</summary>
sealed class PopupPurchaseDoubleSpeed : SingletonPopup<PopupPurchaseDoubleSpeed>
{
    const string LastShown = "last_show_x2_speed_offer";
    const int LongAgo = 100;

    /// <summary>For who cannot beat a boss at normal speed.</summary>
    public static bool TryShowAfterLostBoss() => InGameBase.instance is { m_BattleController.m_LoopNormalWave: true } && TryShow();

    /// <summary>Opens by itself over the battle alone, and not too often. True when it did.</summary>
    public static bool TryShow()
    {
        bool isWelcome = GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed) && !DBHelper.IsX2Speeding()
            && SceneHome.instance is { m_CurHomeSubScreen: HomeSubScreen.None } && PopupManager.getInstance().m_PopupShowCount == 0 && !PopupTutorialMask.m_IsShowing;
        if (!isWelcome || !IsDue(GameTime.Now)) return false;
        UserData.SetDate(LastShown, GameTime.Now);
        getInstance().Show();
        return true;
    }

    /// <summary>Who has it for ever needs no more.</summary>
    public override void Show()
    {
        if (!DBHelper.IsBuyUnlimitedX2Speed()) base.Show();
    }

    protected override UiNode Build()
    {
        var video = new ButtonRewardedVideo("btnWatchAd", "x2_speed", "Common/free") { OnReward = TakeForVideo };
        NotificationCenter.AddObserver(this, GameEvent.EVENT_SHOP_CLOSE, video.UpdateUI);
        var frame = new PopupFrame("GameFeatures/X2Speed")
        {
            Offer("Shop/double_speed_video", Readable.Time(GameConfigManager.CF_DOUBLE_SPEED_WATCH_AD_MINUTES * 60), video),
        };
        AddPack(frame, "DoubleSpeedPack", Readable.Time(GameConfigManager.CF_DOUBLE_SPEED_PURCHASE_MINUTES * 60), OfflineLogic.ClaimLimitedDoubleSpeed);
        AddPack(frame, "UnLimitedDoubleSpeedPack", "Shop/for_ever", OfflineLogic.ClaimUnLimitedDoubleSpeed);
        return frame;
    }

    internal static bool IsDue(DateTime now) =>
        (Elapsed.Since(LastShown, (true, now))?.TotalMinutes ?? LongAgo) >= GameConfigManager.CF_SHOW_DOUBLE_SPEED_OFFER_INTERVAL_MINUTES;

    /// <summary>A pack that the shop no longer has is not offered.</summary>
    void AddPack(PopupFrame frame, string pack, string duration, Func<BaseRewardResponse> claim)
    {
        if (DBHelper.GetShopItemByNameCode(pack) is not { } item) return;
        frame.Add(Offer("Shop/" + pack, duration, new Button("btn" + pack, Style.Blue, PurchaseStore.GetPriceText(item)) { OnClick = Buy }));

        void Buy() => ShopHelper.BuyForMoney(item, _ => claim(), onPaid: Finish, location: null).Forget(); // nothing but the claim follows from it
    }

    static ListRow Offer(string title, string duration, Button button)
    {
        button.Size = new(160, 74);
        var speed = new Row(gap: 6) { new Label("Common/speed_x2", Theme.Gain), new Label(duration, Theme.Gain) };
        return new(new Image("ui/speed_x2") { Size = new(60) }, title, height: 100) { Below = speed, Right = button };
    }

    void TakeForVideo()
    {
        OfflineLogic.ClaimWatchAdDoubleSpeed();
        Finish();
    }

    void Finish()
    {
        UIHeader.getInstance().UpdateX2SpeedFeature();
        Hide();
    }
}
