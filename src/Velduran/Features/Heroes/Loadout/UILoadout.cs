using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>The page of the home screen with all that makes the hero strong, behind its tabs.</summary>
sealed class UILoadout : UiNode
{
    /// <param name="Title">Names its text.</param>
    /// <param name="Opener">What opens it; the first is always open.</param>
    /// <param name="Requirement">What a tap on the locked tab explains.</param>
    /// <param name="HasNotice">Something waits there.</param>
    sealed record Tab(string Title, GameFeature? Opener, GameFeature Requirement, Func<UiNode> Page, Func<bool> HasNotice)
    {
        public bool IsOpen => Opener is not { } feature || GameFeaturesUtils.IsUnlockedFeature(feature);
    }

    static readonly Tab[] tabs =
    [
        new("Hero", null, GameFeature.Loadout, static () => new UILoadoutHero(), static () => EquipmentUtils.ShouldShowNotiGear() || EquipmentUtils.ShouldShowNotiLevelUpHero()),
        new("Skill", GameFeature.SummonSkill, GameFeature.Skill, static () => new UILoadoutSkill(), EquipmentUtils.ShouldShowNotiSkill),
        new("Mastery", GameFeature.Mastery, GameFeature.Mastery, static () => new UILoadoutMastery(), EquipmentUtils.ShouldShowNotiMastery),
        new("Relic", GameFeature.Relic, GameFeature.Relic, static () => new UILoadoutRelic(), RelicUtils.ShouldShowNotiRelic),
        new("Trait", GameFeature.Trait, GameFeature.Trait, static () => new UILoadoutTrait(), static () => false),
    ];

    readonly TabController m_TabController;

    public UILoadout()
    {
        Stretch = Stretch.Both;
        m_TabController = new([.. tabs.Select(static tab => "Loadout/" + tab.Title)])
        {
            Margin = new(4, 114, 4, 124), PagePadding = new(4, 20, 4, 14),
            Pages = tabs.Select(static tab => tab.Page()),
            onClickTab = _ => CheckNoti(),
            onClickTabLock = static index => GameFeaturesUtils.ShowGameFeatureUnlockRequire(tabs[index].Requirement),
        };
        for (int i = 0; i < tabs.Length; i++) m_TabController.listTabName[i].Name = "TabNameLoadout" + tabs[i].Title;
        Compose(m_TabController);
    }

    /// <summary>The dark line above or below the scenery of a page.</summary>
    public static UiNode Edge(Vector2 anchor) => new Area(Theme.Plum) { Stretch = Stretch.Width, Height = 4, Anchor = anchor };

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_COLLECTION, CheckNoti);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_HERO, CheckNoti);
        IngameNotificationCenter.AddObserver(this, GameEvent.EVENT_HIDE_UI_CHANGE_HERO, CheckNoti);
        NotificationCenter.AddObserver(this, GameEvent.EVENT_UNLOCK_FEATURE, UpdateTab);
    }

    protected override void Enabled()
    {
        UpdateTab();
        CheckNoti();
    }

    /// <summary>What has no tab of its own is worn by the hero.</summary>
    public void ShowTab(GameFeature feature) => m_TabController.ShowTab(Math.Max(0, Array.FindIndex(tabs, tab => tab.Requirement == feature)));

    /// <summary>Which tabs are locked.</summary>
    public void UpdateTab()
    {
        for (int i = 0; i < tabs.Length; i++) m_TabController.SetLock(i, !tabs[i].IsOpen);
    }

    /// <summary>Where something waits; the player sees that of the chosen tab.</summary>
    public void CheckNoti()
    {
        if (!IsAwake) return;
        for (int i = 0; i < tabs.Length; i++) m_TabController.ShowNotice(i, i != m_TabController.current_tab && tabs[i].IsOpen && tabs[i].HasNotice());
    }
}
