/*
 * Runs the alchemy page: a header, the daily claim, and tab panels of which one is active at a
 * time. Show brings the shop's day and the hero posts up to date; ShowTab then picks the panel,
 * calls its Open and goes on to UpdateUI, which redraws header, claim, notice and the current
 * panel. The claim popup comes back to UpdateUI when its heroes change. From Show on,
 * WatchMidnight looks twice a second for a new day and redraws when it comes.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The order must be that of the panels and of the AddTab calls, which are reached by number. The
/// names also make up text keys and button names, so a rename has to change those too.
/// </summary>
enum AlchemyTab { Item, Hero, Fragment, Exchange }

/// <summary>The alchemist's workshop: the day's luminous above, and four tabs that turn it step by step into a new hero.</summary>
sealed class PopupCastleAlchemy : SingletonPopup<PopupCastleAlchemy>
{
    const float LooksEvery = 0.5f;

    /// <summary>Art that is seen as soon as it opens.</summary>
    public static readonly string[] Pages = ["alchemy", "parts/alchemy", "icons/essences", "banners/alchemy"];

    public static readonly HomeFeature Door = new(GameFeature.Alchemy)
    {
        Open = () => getInstance().Show(), Notice = () => Badges.NoticeIf(!Player.alchemy_receive_daily_luminous || CanCallHero),
    };

    readonly BuildingHeader header = new("", Style.Purple, "luminous") { OnInfo = () => PopupAlchemyItemInfo.getInstance().Show() };
    readonly LuminousButton claim = new("Alchemy_BtnLuminous") { Size = new(210, 62), Anchor = At.Right, Position = new(-12, -2) };
    readonly TabBar tabs = new();

    /// <summary>In the order of <see cref="AlchemyTab"/>.</summary>
    readonly AlchemyPanel[] panels = [new PanelAlchemyItem(), new PanelAlchemyHero(), new PanelAlchemyFragment(), new PanelAlchemyExchange()];

    readonly ButtonBottomHome heroTab;
    AlchemyTab cur_tab;
    /// <summary>
    /// The shop time for which the page was last drawn; WatchMidnight redraws when the player's
    /// differs.
    /// </summary>
    DateTime shownDay;

    public PopupCastleAlchemy()
    {
        AddTab(AlchemyTab.Item, "icons/currency/luminous");
        heroTab = AddTab(AlchemyTab.Hero, "alchemy/hat");
        AddTab(AlchemyTab.Fragment, "icons/features/alchemy");
        AddTab(AlchemyTab.Exchange, "alchemy/swap");
        claim.OnClick = claim.OnRefused = OnClickReceiveDailyLuminous;
    }

    static DBUserProperty Player => DBHelper.GetGameData()!.data!;

    static bool CanCallHero => DBHelper.GetListHeroAlchemy().Exists(DBHelper.CanCraftAlchemyHero);

    public override void Show()
    {
        base.Show();
        // This and the clearing of lost heroes come before ShowTab, so that the first drawing
        // already has the new day's goods and the right bonus.
        DBHelper.CheckAlchemyNewTime();
        DBHelper.AlchemyPosts.ClearLostHeroes();
        ShowTab(cur_tab);
        // Without this, a second Show would add another watch to the one still running.
        StopRoutines();
        StartEvery(LooksEvery, WatchMidnight);
    }

    public void ShowTab(AlchemyTab tab)
    {
        (cur_tab, tabs.Chosen) = (tab, (int)tab);
        header.Title = $"Alchemy/{tab}";
        foreach (AlchemyPanel panel in panels) panel.Active = panel == panels[(int)tab];
        // Open comes before UpdateUI, since a panel may forget there what it last drew, as the
        // item panel does.
        panels[(int)tab].Open();
        UpdateUI();
    }

    /// <summary>After anything that was claimed, bought or brewed.</summary>
    public void UpdateUI()
    {
        shownDay = Player.last_alchemy_shop_time;
        header.ShowAmount(Player.luminous);
        claim.UpdateUI();
        heroTab.Icon.ShowNotice(CanCallHero);
        panels[(int)cur_tab].UpdateUI();
    }

    /// <summary>Pays today's luminous and shows it; false when the player was told why not.</summary>
    public bool ReceiveDailyLuminous()
    {
        BaseRewardResponse answer = OfflineLogic.ReceiveDailyLuminous();
        if (AlchemyPanel.IsRefused(answer)) return false;
        UpdateUI();
        RewardShower.ShowReward(answer.data).Forget();
        return true;
    }

    protected override UiNode Build() => new()
    {
        Stretch = Stretch.Both, Blocks = true,
        Content =
        [
            new Cutout("alchemy/workshop") { Stretch = Stretch.Both },
            .. panels,
            new Panel("ui/panel_tooltip")
            {
                Size = new(616, 84), Anchor = At.Top, Position = new(0, 112),
                Content = [new IconText("icons/currency/luminous", "Alchemy/claim_luminous", Theme.Warm.Sized(22), iconSize: 56) { Anchor = At.Left, Position = new(18, -3) }, claim],
            },
            tabs, header,
        ],
    };

    ButtonBottomHome AddTab(AlchemyTab tab, string icon) => tabs.AddEntry($"TabNameAlchemy{tab}", icon, $"Alchemy/{tab}", () => OnClickTab(tab));

    void OnClickTab(AlchemyTab tab)
    {
        if (tab == cur_tab) return;
        SoundConfig.getInstance().PlaySoundHomeTab();
        Toast.ScreenChanged();
        ShowTab(tab);
    }

    /// <summary>The heroes can be changed also after the claim.</summary>
    void OnClickReceiveDailyLuminous()
    {
        // With helpers enabled the claim is made in their popup, which calls ReceiveDailyLuminous
        // itself; otherwise it is paid at once.
        if (GameConfigManager.ALCHEMY_ENABLE_ASSIGN_HERO) PopupAlchemyClaimLuminous.getInstance().Show();
        else ReceiveDailyLuminous();
    }

    void WatchMidnight()
    {
        DBHelper.CheckAlchemyNewTime();
        if (shownDay == Player.last_alchemy_shop_time) return;
        UpdateUI();
        // The claim popup may not exist yet, and if hidden it needs no update, as its own Show
        // does that.
        if (PopupAlchemyClaimLuminous.Existing is { IsShown: true } slots) slots.UpdateUI();
    }
}

sealed class PopupAlchemyItemInfo() : PopupGuide<PopupAlchemyItemInfo>("Alchemy/title",
    ("banners/alchemy_guide_1", "Alchemy/info_1"), ("banners/alchemy_guide_2", "Alchemy/info_2"));
