using Velduran.Engine;

namespace Velduran;

/// <summary>What fills the equipment scene below its heroes.</summary>
enum EquipmentPanel { Equipment, HeroUpgrade }

/// <summary>
/// A room of its own for heroes and single items: all heroes above, the selected one with what it wears, and the bag below.
/// The home screen has no way here.
/// </summary>
sealed class SceneEquipment : Canvas
{
    const float StageHeight = 460;

    readonly Row m_GridHeroesList = new(gap: 8) { Name = "GridHeroes", Padding = new(14, 12) };
    readonly Scroll m_PanelListHeroes = new(isVertical: false) { Stretch = Stretch.Width, Height = 184 };
    readonly EquipmentStage stage = new() { Stretch = Stretch.Width, Height = StageHeight };
    readonly PanelListEquipments panelListEquipments = new();
    readonly PanelHeroUpgrade panelHeroUpgrade = new() { Active = false };
    readonly Button btnBack = NewButton("btnBack", Style.Blue, "Common/back", isBack: true);
    readonly Button btnLevelUpInfo = NewButton("btnLevelUpInfo", Style.Orange, "Loadout/level_up");
    readonly Button btnOutfit = NewButton("btnOutfit", Style.Yellow, "Equipment/outfit");
    readonly UITest cheats;
    EquipmentPanel _currentEquipmentPanel;

    public SceneEquipment() : base(SceneConfig.SCENE_EQUIPMENT)
    {
        (btnBack.OnClick, btnLevelUpInfo.OnClick) = (OnBackPress, ClickUpgrade);
        btnOutfit.OnClick = static () => PopupOutfits.getInstance().Show();
        cheats = new(ReloadSelectedHero, ("Shards", TakeShard)) { Margin = new(220, 0), Anchor = At.Bottom, Position = new(0, -66) };
        stage.Add(cheats);
        m_PanelListHeroes.Add(m_GridHeroesList);
        Add(new EquipmentPage([m_PanelListHeroes, stage], [panelListEquipments, panelHeroUpgrade], [btnBack, btnLevelUpInfo, btnOutfit]));
    }

    /// <summary>A copy; it need not be the player's.</summary>
    public HeroModel m_CurHeroSelect { get; private set; } = new();

    public static void Open() => SceneConfig.LoadScene(SceneConfig.SCENE_EQUIPMENT, showLoading: true);

    /// <param name="selectedHeroId">Empty for the hero who fights.</param>
    public void LoadListHeroes(string selectedHeroId = "") =>
        OnSelectHero(DBHelper.GetListUnlockedHero().Find(hero => hero.m_PlayerHeroUId == selectedHeroId) ?? DBHelper.GetCurrentHero());

    /// <summary>A hero of the player's takes the field; any other is only shown.</summary>
    public void OnSelectHero(HeroModel? hero)
    {
        if (hero == null) return;
        m_CurHeroSelect = hero.CalcStats();
        if (hero.m_IsUnlock && hero.m_NameCode != DBHelper.GetCurrentHero()?.m_NameCode) HeroUtils.Equip(hero).Forget();
        stage.Show(m_CurHeroSelect);
        panelHeroUpgrade.UpdateHero(m_CurHeroSelect);
        UpdateListHeroUI();
        if (hero.m_IsUnlock) UpdateButtonStates();
        else ClickUpgrade();
    }

    public void UpdateListHeroUI() => ItemHero.FillRoster(m_GridHeroesList, m_CurHeroSelect.m_NameCode, OnClickHero);

    public void ClickUpgrade() => ShowPanel(EquipmentPanel.HeroUpgrade);

    public void UpdateButtonStates()
    {
        bool isAtBag = _currentEquipmentPanel != EquipmentPanel.HeroUpgrade;
        btnLevelUpInfo.Active = btnOutfit.Active = panelListEquipments.Active = isAtBag;
        panelHeroUpgrade.Active = !isAtBag;
        btnLevelUpInfo.ShowNotice(HeroUtils.CanGrow(m_CurHeroSelect));
        btnOutfit.ShowNotice(DBHelper.ShouldShowSkinNoti());
        stage.playerEquipmentUI.ShowSlots(isAtBag);
    }

    protected override void Created()
    {
        UIHeader header = UIHeader.getInstance();
        header.btnGold.OnClick = static () => UIShop.Open(ShopPackageCategory.Gold);
        header.btnRuby.OnClick = static () => UIShop.Open(ShopPackageCategory.Ruby);
        header.ShowOnlyMoney();
        foreach (string change in (string[])[GameEvent.EVENT_RELOAD_HERO, GameEvent.SKIN_UPDATE, GameEvent.EVENT_SHOP_CLOSE, GameEvent.EVENT_CHEST_CLOSE, GameEvent.EVENT_BUY_MORE_GOLD])
            NotificationCenter.AddObserver(this, change, ReloadSelectedHero);
    }

    protected override void FirstFrame()
    {
        cheats.UpdateUI();
        LoadListHeroes();
        foreach ((int place, ItemHero card) in m_GridHeroesList.Children.OfType<ItemHero>().Index()) card.PopIn(0.1f * place);
        if (GamePlayerPrefs.GetInt(GamePlayerPrefs.SHOULD_SHOW_TUT) > 0 && EquipmentUtils.CanEquipSome()) TutorialTrigger.Trigger("open_equipment");
    }

    protected override void Destroyed() => UIHeader.ForceHide();

    static Button NewButton(string name, Style style, string text, bool isBack = false) => new(name, style, text) { Stretch = Stretch.Both, IsBack = isBack };

    void OnClickHero(HeroModel hero)
    {
        if (hero.m_NameCode == m_CurHeroSelect.m_NameCode) return;
        OnSelectHero(hero);
        stage.Celebrate();
    }

    /// <summary>
    /// As the player's record has it now. Who has just joined the team takes the field by that; in place of any other of the
    /// player's stands the one who fights, whom another screen may have sent.
    /// </summary>
    void ReloadSelectedHero() => OnSelectHero(m_CurHeroSelect.m_IsUnlock
        ? DBHelper.GetCurrentHero()
        : DBHelper.GetAllPlayersHeroModels().Find(hero => hero.m_NameCode == m_CurHeroSelect.m_NameCode));

    void ShowPanel(EquipmentPanel panel)
    {
        _currentEquipmentPanel = panel;
        btnBack.ChangeMeaning(); // and it comes to lie where the others were
        UpdateButtonStates();
    }

    void OnBackPress()
    {
        if (_currentEquipmentPanel == EquipmentPanel.Equipment) SceneHome.Open(SceneConfig.SCENE_EQUIPMENT);
        else ShowPanel(EquipmentPanel.Equipment);
        if (!m_CurHeroSelect.m_IsUnlock) LoadListHeroes();
    }

    void TakeShard() => DBHelper.SetHeroShard(m_CurHeroSelect.m_NameCode, DBHelper.GetHeroShard(m_CurHeroSelect.m_NameCode) + 10);
}
