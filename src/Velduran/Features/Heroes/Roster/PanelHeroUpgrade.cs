using Velduran.Engine;

namespace Velduran;

/// <summary>How a hero grows, behind two tabs: by levels, and by promotions.</summary>
sealed class PanelHeroUpgrade : Column
{
    readonly HeroUpgradeInfo heroUpgradeInfo = new();
    readonly HeroEvolveInfo heroEvolveInfo = new();
    readonly IconPassiveSkill passiveSkill = new();
    readonly TabHolder tabs;
    HeroModel? _heroModel;

    public PanelHeroUpgrade() : base(gap: 6)
    {
        Stretch = Stretch.Both;
        tabs = new("TabHeroUpgrade", "Common/level", "Loadout/promotion") { Stretch = Stretch.Both, listTabs = [heroUpgradeInfo, heroEvolveInfo] };
        foreach (ButtonTab tab in tabs.listButtonTabs) (tab.Stretch, tab.Height) = (Stretch.Width, 62);
        Compose(new Row(gap: 10) { Stretch = Stretch.Width, Height = 62, Content = [tabs, passiveSkill] }, heroUpgradeInfo, heroEvolveInfo);
    }

    /// <summary>False where the skill is told in full beside it.</summary>
    public bool HasSkill { init => passiveSkill.Active = value; }

    public void UpdateHero(HeroModel hero)
    {
        if (!hero.m_IsUnlock && hero.m_NameCode != _heroModel?.m_NameCode) OnTabClick(0);
        _heroModel = hero;
        heroUpgradeInfo.LoadData(hero);
        heroEvolveInfo.LoadData(hero);
        passiveSkill.SetHero(hero);
        tabs.listButtonTabs[0].ShowNotice(OfflineLogic.CheckLevelUpStatus(hero).can_upgrade);
        tabs.listButtonTabs[1].ShowNotice(OfflineLogic.CheckEvolveStatus(hero).can_evolve);
    }

    public void OnTabClick(int tabIndex) => tabs.SetTab(tabIndex);

    /// <summary>A battle behind it goes on earning the gold of a promotion.</summary>
    protected override void Created() => IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_UI_HEADER_UPDATE, () =>
    {
        if (heroEvolveInfo.IsAwake && _heroModel != null) heroEvolveInfo.LoadData(_heroModel);
    });
}

/// <summary>A tab of the <see cref="PanelHeroUpgrade"/>: what there is to reach, and below it the next step.</summary>
abstract class HeroGrowthTab : Column
{
    protected HeroGrowthTab() : base(gap: 6)
    {
        Stretch = Stretch.Both;
        Compose(new Scroll { Stretch = Stretch.Both, Content = [Bonuses] }, NextStep);
    }

    protected Column Bonuses { get; } = new(gap: 2) { Stretch = Stretch.Width };

    protected Row NextStep { get; } = new(gap: 10) { Stretch = Stretch.Width, Height = 84 };

    protected HeroModel _heroModel = new();

    protected static void MakeWay() => PopupManager.getInstance().HideAll();

    /// <summary>It answers also while it is gray, with what is missing.</summary>
    protected Button AddButton(string name, Style style, string text, Action onClick)
    {
        var button = new Button(name, style, text) { Size = new(236, 84), Letters = Theme.Button.Sized(24), OnClick = onClick, OnRefused = onClick };
        NextStep.Add(button);
        return button;
    }
}
