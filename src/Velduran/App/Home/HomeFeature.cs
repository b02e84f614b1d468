using Velduran.Engine;

namespace Velduran;

/// <summary>
/// A feature as the home screen shows it. Whoever builds one adds it to <see cref="HomeFeatures"/>; the screen asks for
/// nothing else.
/// </summary>
/// <param name="Feature">Decides whether it is open; <see cref="GameFeature.None"/> always is.</param>
/// <param name="Name">Of its button, for tutorials.</param>
/// <param name="Text">On its button.</param>
abstract record HomeFeature(GameFeature Feature, string Name, string Icon, string Text)
{
    /// <summary>What waits for the player there; asked whenever something may have changed.</summary>
    public Func<NoticeType?> Notice { get; init; } = static () => null;

    public void ShowNoticeOn(UiNode button, bool isOpen)
    {
        NoticeType? notice = isOpen ? Notice() : null;
        button.ShowNotice(notice != null, notice ?? NoticeType.Notice);
    }
}

/// <summary>A place of the game along the lower edge; one without a page is still being built.</summary>
sealed record HomeTab(GameFeature Feature, string Name, string Icon, string Text) : HomeFeature(Feature, Name, Icon, Text)
{
    /// <summary>Covers everything between header and tab bar.</summary>
    public Func<UiNode>? Page { get; init; }

    public bool IsOpen => Page != null && GameFeaturesUtils.IsUnlockedFeature(Feature);
}

/// <summary>A round button beside the battle, seen once its feature is open.</summary>
sealed record HomeButton(GameFeature Feature, string Name, string Icon, string Text, Action Open) : HomeFeature(Feature, Name, Icon, Text)
{
    /// <summary>False while it has nothing to offer, such as a pass between two seasons.</summary>
    public Func<bool> IsThere { get; init; } = static () => true;

    public bool IsOpen => (Feature == GameFeature.None || GameFeaturesUtils.IsUnlockedFeature(Feature)) && IsThere();

    /// <summary>What it shows goes by the server's clock.</summary>
    public bool NeedsServerTime { get; init; }

    public async void Click()
    {
        if (!NeedsServerTime || await WaitForServerTime()) Open();
        else PopupMessage.ShowNoInternet();
    }

    static async Task<bool> WaitForServerTime()
    {
        if (MyTimeManager.m_IsSyncTimeWithServer) return true;
        PopupLoading.Show();
        try { return await MyTimeManager.LoadServerTime(); }
        finally { PopupLoading.Hide(); }
    }
}

/// <summary>Everything that the home screen leads to.</summary>
static class HomeFeatures
{
    /// <summary>From left to right, as in <see cref="HomeSubScreen"/>.</summary>
    public static readonly HomeTab[] Tabs =
    [
        new(GameFeature.SummonGear, "Home_BtnLoadout", "icons/features/loadout", "Home/tab_loadout")
        {
            Page = static () => new UILoadout(), Notice = static () => EquipmentUtils.ShouldShowNotiLoadout() ? NoticeType.Notice : null,
        },
        new(GameFeature.SummonPet, "Home_BtnPet", "icons/features/pet", "Home/tab_pet")
        {
            Page = static () => new UIPet(), Notice = static () => EquipmentUtils.ShouldShowNotiPet() ? NoticeType.Notice : null,
        },
        new(GameFeature.BossRaid, "Home_BtnDungeon", "icons/features/dungeon", "Home/tab_dungeon"),
        new(GameFeature.Graveyard, "Home_BtnCastle", "icons/features/castle", "Home/tab_castle"),
        new(GameFeature.Shop, "Home_BtnShop", "icons/features/shop", "Home/tab_shop") { Page = static () => new UIShop(), Notice = ShopUtils.ShouldShowNotiShop },
    ];

    /// <summary>From the top down.</summary>
    public static readonly HomeButton[] Buttons =
    [
        new(GameFeature.None, "btnAdsRuby", "icons/currency/ruby", "Common/free", static () => PopupHomeAdsRuby.getInstance().Show())
        {
            IsThere = HomeUtils.CanShowBtnRuby,
        },
    ];

    /// <summary>What begins anew with a day, a line a feature. All are asked every few seconds; true when it did.</summary>
    public static readonly Func<bool>[] NewDay =
    [
        StartupCheck.CheckNewDay,
        GameUtils.CheckNewDay,
        ShopUtils.CheckShopDaily,
        DailyResourceUtils.CheckNewDay,
        DailyQuestUtils.CheckAndResetDailyQuest,
    ];

    /// <summary>What opens by itself when nothing else is open; the first that does so keeps the others waiting.</summary>
    public static readonly Func<bool>[] OpeningThemselves = [PopupWelcome.ShowOnce, PopupPurchaseDoubleSpeed.TryShow];
}
