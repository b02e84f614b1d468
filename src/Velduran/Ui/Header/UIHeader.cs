using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The bar over the home screen and its pages: who the player is, what there is to spend, and the pace of the battle. What
/// its buttons open is up to the home screen.
/// </summary>
sealed class UIHeader : Canvas
{
    const float BarHeight = 92, Round = 66;

    /// <summary>Seconds in which paid rubies jump out of what paid them, before they fly here.</summary>
    const float UntilTheyFly = 1;

    readonly DoubleSpeed doubleSpeed = new();
    readonly Panel bar;
    readonly UiNode besideMoney;
    double? shownRubies;
    double rubies, paidAt;

    public UIHeader() : base(nameof(UIHeader), (int)PopupOrder.UIHeader)
    {
        btnX2.OnClick = ClickSpeedX2;
        btnX2Video.OnClick = () => GetX2SpeedAds().Forget();
        doubleSpeed.Updated = ShowSpeed;
        besideMoney = new() { Stretch = Stretch.Width, Content = [btnAvatar, btnX2, btnX2Video, btnSetting] };
        bar = new("ui/header_bar") { Stretch = Stretch.Width, Content = [btnGold, btnRuby, besideMoney] };
        Add(bar);
        Add(doubleSpeed);
    }

    public Avatar btnAvatar { get; } = new("btnAvatar") { Position = new(8, 6) };

    public CurrencyPill btnGold { get; } = new("btnGold", "icons/currency/gold") { Reach = new(190, BarHeight), Position = new(122, 22) };

    public CurrencyPill btnRuby { get; } = new("btnRuby", "icons/currency/ruby", 146) { Reach = new(180, BarHeight), Position = new(318, 22) };

    /// <summary>Says how long the battles will still run at double speed.</summary>
    public RoundButton btnX2 { get; } = new("btnX2", "ui/speed_x2", size: Round) { CostsNothing = false, Reach = new(74, BarHeight), Anchor = At.UpperRight, Position = new(-86, 10) };

    /// <summary>Stands where the time is while there is some: once the free uses are gone a video brings more, without a question.</summary>
    public Button btnX2Video { get; } = new("btnX2Video", Style.Green, icon: "ui/ad") { Size = new(62, 44), Letters = Theme.Amount.Sized(25), Anchor = At.UpperRight, Position = new(-88, 62), Active = false };

    public RoundButton btnSetting { get; } = new("btnSetting", "ui/gear", size: Round) { Reach = new(76, BarHeight), Anchor = At.UpperRight, Position = new(-10, 10) };

    /// <summary>A tap on the double speed when no free use is left.</summary>
    public Action? OnOfferDoubleSpeed { get; set; }

    public bool isShow => bar.Active;

    public bool isX2Speed => doubleSpeed.IsOn;

    public static UIHeader getInstance() => SingletonObject<UIHeader>.getInstance();

    public static void ForceHide() => SingletonObject<UIHeader>.Existing?.Hide();

    public void Show()
    {
        bar.Active = true;
        (besideMoney.Alpha, besideMoney.IsTouchable) = (1, true);
        UpdateUI();
        UpdateX2SpeedFeature();
        UpdateCountFx();
    }

    /// <summary>For a scene without a battle.</summary>
    public void ShowOnlyMoney()
    {
        Show();
        (besideMoney.Alpha, besideMoney.IsTouchable) = (0, false);
    }

    /// <summary>What is earned flies to this header from now on, also while another counter is in sight.</summary>
    public void UpdateCountFx()
    {
        CountFXManager flights = CountFXManager.getInstance();
        flights.SetTargetTransform(btnGold.Icon, CountType.Gold);
        flights.SetTargetTransform(btnRuby.Icon, CountType.Ruby);
        flights.m_AvaTransform = btnAvatar;
    }

    /// <summary>Its time goes on counting.</summary>
    public void Hide() => bar.Active = false;

    /// <summary>The upper left corner of the gold counter, in pixels of the window.</summary>
    public Vector2 GetGoldPosition() => btnGold.PointIn(this, At.UpperLeft) * PixelsPerPoint;

    /// <summary>Shows the player's record as it is now. It is called in the middle of payments, which must not fail for it.</summary>
    public void UpdateUI()
    {
        try
        {
            if (DBHelper.GetGameData() is { } player) ShowRecord(player);
        }
        catch (Exception error) { Log.Error("GetData UIHeader error", error); }
    }

    /// <summary>After somebody granted time at double speed.</summary>
    public void UpdateX2SpeedFeature() => doubleSpeed.Update();

    /// <summary>Time at double speed for a video, however many free uses are left.</summary>
    public async Task GetX2SpeedAds()
    {
        if (await QZAdUtils.ShowAdsAsync("x2_speed_claim") && DBHelper.GetGameData()?.data != null) doubleSpeed.Grant();
    }

    public void PauseX2Speed() => doubleSpeed.IsPaused = true;

    public void ResumeX2Speed() => doubleSpeed.IsPaused = false;

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, UpdateUI);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, UpdateUI);
    }

    protected override void EveryFrame()
    {
        if (rubies > shownRubies && !AreRubiesOnTheWay) WriteRubies();
    }

    /// <summary>Rewards are paid before they are seen, and those that fly count once they have landed.</summary>
    bool AreRubiesOnTheWay => Clock.RealNow < paidAt + UntilTheyFly || CountFXManager.getInstance().AreRewardsFlying || PopupChestOpen2.Existing is { IsShown: true };

    void ShowRubies(double now)
    {
        if (now > rubies) paidAt = Clock.RealNow;
        rubies = now;
        if (shownRubies == null || now <= shownRubies) WriteRubies();
    }

    void WriteRubies()
    {
        shownRubies = rubies;
        btnRuby.Write($"{rubies:N0}");
    }

    void ShowRecord(DBGameData player)
    {
        btnGold.Write($"{Readable.Gold(player.gold)}");
        ShowRubies(player.ruby - UntoldPrize.Rubies);
        btnAvatar.ShowLevel(player.level);
        btnAvatar.LoadAvatar(DBHelper.GetPlayer()?.avatar ?? "");
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_UI_HEADER_UPDATE);
    }

    void ClickSpeedX2()
    {
        if (DBHelper.IsX2Speeding()) return;
        if (GameFeaturesUtils.IsWaiting(GameFeature.X2Speed)) GameFeaturesUtils.Unlock(GameFeature.X2Speed); // its tutorial waits for a calm moment
        if (!doubleSpeed.UseFreeOne()) OnOfferDoubleSpeed?.Invoke();
    }

    void ShowSpeed()
    {
        btnX2.Face = isX2Speed ? "ui/btn_round_gold" : "ui/btn_round";
        btnX2.Write($"{(isX2Speed ? DBHelper.GetX2SpeedTime() : "")}");
        btnX2Video.Active = !isX2Speed && GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed) && !DoubleSpeed.HasFreeUse;
        btnX2Video.Icon = QZAdUtils.PriceIcon;
    }
}
