using Velduran.Engine;

namespace Velduran;

/// <summary>What can be done with a hero: send it into battle, raise or promote it, or bring it into the team.</summary>
sealed class HeroButtons : Row
{
    readonly Button btnEquip = NewButton("btnEquip", Style.Blue, "Common/equip");
    readonly Button btnUnlock = NewButton("btnUnlock", Style.Green, "Loadout/unlock"), btnFind = NewButton("btnFind", Style.Blue, "Loadout/find_hero");
    readonly HeroLevelButton btnUpgrade;
    readonly HeroPromotionButton btnEvolve;
    readonly PriceButton btnBuy = new("btnBuy", letters: 24) { Stretch = Stretch.Both };
    HeroModel hero = new();
    DBShopItem? shopItem;

    /// <param name="leave">The player goes elsewhere: into battle with the hero, or to where material is found.</param>
    /// <param name="risen">The hero has become stronger.</param>
    public HeroButtons(Action leave, Action risen) : base(gap: 11)
    {
        (Stretch, Height) = (Stretch.Width, 90);
        btnUpgrade = new("btnUpgrade", risen, leave) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(24) };
        btnEvolve = new("btnEvolve", risen, leave) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(24) };
        btnEquip.OnClick = () => OnClickEquip(leave).Forget();
        btnUnlock.OnClick = () => HeroUtils.Unlock(hero);
        btnFind.OnClick = UIShop.OpenHeroCrates;
        btnBuy.OnClick = OnClickBuyHero;
        Compose(btnEquip, btnUpgrade, btnEvolve, btnUnlock, btnFind, btnBuy);
    }

    /// <summary>Where the player reads how much hero material there is.</summary>
    public UiNode MaterialCounter => btnUpgrade.MaterialCounter;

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
        shopItem = hero.m_IsUnlock ? null : HomeOffer.Bringing(hero.m_NameCode) ?? DBHelper.GetShopItemByNameCode("Hero_" + hero.m_NameCode);
        btnBuy.Active = shopItem != null;
        if (shopItem != null) btnBuy.ShowPrice(shopItem, shopItem.data.price_unit, shopItem.data.price);

        btnUpgrade.Show(hero);
        btnEvolve.Show(hero);
        // Before the first material nobody knows yet what this is about.
        bool isKnown = hero.m_IsUnlock && (DBHelper.GetGameData()?.data?.hero_material > 0 || GameFeaturesUtils.IsUnlockedFeature(GameFeature.HeroLevelup));
        (btnUpgrade.Active, btnEvolve.Active) = (isKnown && btnUpgrade.Active, isKnown && btnEvolve.Active);
    }

    static Button NewButton(string name, Style style, string text) => new(name, style, text) { Stretch = Stretch.Both, Letters = Theme.Button.Sized(24) };

    void OnClickBuyHero()
    {
        if (shopItem != null) ShopHelper.ClickBuy(shopItem);
    }

    async Task OnClickEquip(Action leave)
    {
        if (!await HeroUtils.Equip(hero)) return;
        leave();
        SceneHome.instance?.panelBottom.ForceCloseTab();
    }
}
