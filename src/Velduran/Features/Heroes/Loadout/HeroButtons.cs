using Velduran.Engine;

namespace Velduran;

/// <summary>What can be done with a hero: send it into battle, raise or promote it, or bring it into the team.</summary>
sealed class HeroButtons : Row
{
    readonly Button btnEquip = NewButton("btnEquip", Style.Blue, "Common/equip"), btnEvolve = NewButton("btnEvolve", Style.Purple, "Loadout/promote");
    readonly Button btnUnlock = NewButton("btnUnlock", Style.Green, "Loadout/unlock"), btnFind = NewButton("btnFind", Style.Blue, "Loadout/find_hero");
    readonly HoldUpgradeButton btnUpgrade;
    readonly IconText material = new("icons/currency/hero_material", "", Theme.Amount.Sized(18), iconSize: 26);
    readonly PromotionPrice promotion = new();
    readonly PriceButton btnBuy = new("btnBuy", letters: 24) { Stretch = Stretch.Both };
    HeroModel hero = new();
    DBShopItem? shopItem;

    public HeroButtons() : base(gap: 11)
    {
        (Stretch, Height) = (Stretch.Width, 90);
        btnUpgrade = new("btnUpgrade", Style.Orange, "")
        {
            Stretch = Stretch.Both, Letters = Theme.Button.Sized(24), Text = "Loadout/enhance", Content = [material],
            OnClick = () => DoEnhance(1), OnHoldClicked = DoEnhance, OnRefused = () => HeroUtils.ShowWhereToGet(forPromotion: false, Leave),
        };
        btnEvolve.Add(promotion);
        btnEquip.OnClick = () => OnClickEquip().Forget();
        btnEvolve.OnClick = btnEvolve.OnRefused = OnClickEvolve;
        btnUnlock.OnClick = () => HeroUtils.Unlock(hero);
        btnFind.OnClick = UIShop.OpenHeroCrates;
        btnBuy.OnClick = OnClickBuyHero;
        Compose(btnEquip, btnUpgrade, btnEvolve, btnUnlock, btnFind, btnBuy);
    }

    /// <summary>Where the player reads how much hero material there is.</summary>
    public UiNode MaterialCounter => material;

    /// <summary>The player goes elsewhere: into battle with the hero, or to where material is found.</summary>
    public required Action Leave { get; init; }

    /// <summary>The hero has become stronger.</summary>
    public required Action Risen { get; init; }

    public void Show(HeroModel model)
    {
        hero = model;
        HeroLevelUpStatus status = OfflineLogic.CheckLevelUpStatus(hero);
        btnEquip.Active = hero.m_IsUnlock;
        btnEquip.IsOff = hero.m_NameCode == DBHelper.GetCurrentHero()?.m_NameCode;
        btnEquip.Text = btnEquip.IsOff ? "Common/equipped" : "Common/equip";
        btnUnlock.Active = !hero.m_IsUnlock && status.can_upgrade;
        btnUnlock.ShowNotice(status.can_upgrade);
        btnFind.Active = !hero.m_IsUnlock && !status.can_upgrade;
        shopItem = hero.m_IsUnlock ? null : DBHelper.GetShopItemByNameCode("Hero_" + hero.m_NameCode);
        btnBuy.Active = shopItem != null;
        if (shopItem != null) btnBuy.ShowPrice(shopItem, shopItem.data.price_unit, shopItem.data.price);

        // Before the first material nobody knows yet what this is about.
        int held = DBHelper.GetGameData()?.data?.hero_material ?? 0;
        bool isKnown = held > 0 || GameFeaturesUtils.IsUnlockedFeature(GameFeature.HeroLevelup);
        btnUpgrade.Active = isKnown && status.hero_status == HeroStatus.LevelUp;
        btnUpgrade.IsOff = !status.can_upgrade;
        btnUpgrade.ShowNotice(status.can_upgrade);
        material.Text = $"{Readable.Number(held)}/1";
        ShowPromotion(isKnown && status.hero_status == HeroStatus.Promotion);
    }

    /// <summary>The battle goes on earning the gold of a promotion.</summary>
    protected override void Created() => IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UI_HEADER_UPDATE, () =>
    {
        if (btnEvolve.IsAwake) ShowPromotion(isNext: true);
    });

    static Button NewButton(string name, Style style, string text) => new(name, style, text) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(24) };

    void ShowPromotion(bool isNext)
    {
        HeroEvolveStatus status = OfflineLogic.CheckEvolveStatus(hero);
        btnEvolve.Active = isNext && status.need_evolve_material > 0;
        btnEvolve.IsOff = !status.can_evolve;
        btnEvolve.ShowNotice(status.can_evolve);
        promotion.Show(status);
    }

    /// <summary>So much, or what is left or still of use; answers how much material was spent.</summary>
    int DoEnhance(int count)
    {
        int level = hero.m_Level;
        count = Math.Min(count, Math.Min(DBHelper.GetGameData()?.data?.hero_material ?? 0, HeroUtils.CountMaterialToTop(hero)));
        if (!HeroUtils.LevelUp(hero, count))
        {
            Toast.showToast("ErrorCode/33", 1);
            return 0;
        }
        if (hero.m_Level > level) Risen();
        return count;
    }

    void OnClickEvolve()
    {
        if (HeroUtils.Evolve(hero, Leave)) Risen();
    }

    void OnClickBuyHero()
    {
        if (shopItem != null) ShopHelper.ClickBuy(shopItem);
    }

    async Task OnClickEquip()
    {
        if (!await HeroUtils.Equip(hero)) return;
        Leave();
        SceneHome.instance?.panelBottom.ForceCloseTab();
    }
}
