/*
 * Shows the roster of heroes and, above it, the details, skill and buttons of the selected one.
 * The name code in "selected" ties both halves together: Show and OnClickHero set it, and
 * ReloadListHeroes then draws everything from it and the player's record. Events about heroes or
 * money lead to the same reload while the popup is shown. Hiding it tells the loadout page to
 * refresh and may lead on to the mastery tutorial.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>All heroes of the game. The chosen one can take the field, rise, be promoted, or join the team.</summary>
sealed class PopupChangeHero : SingletonPopup<PopupChangeHero>
{
    readonly HeroDetails details = new();
    readonly LoadoutHeroSkill heroSkill = new();
    readonly Label owned = new("", Theme.Note.Sized(20));
    readonly Grid cards = new(columns: 4, gapX: 8, gapY: 10) { Padding = new(8, 12) };
    readonly Scroll list = new() { Stretch = Stretch.Both, Margin = new(-8, 0) };
    readonly HeroButtons buttons;
    string selected = "";

    public PopupChangeHero()
    {
        list.Add(cards);
        // Created here because a field initializer cannot reach Hide or the details.
        buttons = new(leave: () => Hide(), risen: details.Celebrate);
    }

    /// <summary>Begins with the hero in battle, or with a stronger one who waits for his turn.</summary>
    public override void Show()
    {
        base.Show();
        UIHeader.getInstance().UpdateUI();
        // Has to be set before ReloadListHeroes, which marks the card and picks the hero by it.
        selected = HeroUtils.Strongest?.m_NameCode ?? "";
        list.Offset = 0;
        CountFXManager.getInstance().SetTargetTransform(buttons.MaterialCounter, CountType.HeroMaterial);
        ReloadListHeroes();
    }

    public override void Hide()
    {
        // A second call ends here, so the event is not posted twice and only one wait for the
        // mastery begins.
        if (!IsShown) return;
        base.Hide();
        UIHeader.getInstance().UpdateUI();
        // UILoadout looks for notices again on this event, and UILoadoutHero takes over the
        // current hero.
        IngameNotificationCenter.PostNotification(GameEvent.EVENT_HIDE_UI_CHANGE_HERO);
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.Mastery)) LeadToMastery().Forget();
    }

    /// <summary>Everything as the player's record says now.</summary>
    public void ReloadListHeroes()
    {
        List<HeroModel> heroes = DBHelper.GetAllPlayersHeroModels();
        ItemHero.FillRoster(cards, selected, OnClickHero);
        string yourLevel = $"{LanguageUtils.GetLocalizeShort("your_level", LanguageCategory.GrowthFund)} {DBHelper.GetGameData()?.level}";
        // Unlocked heroes out of all: 3 of 12 reads "3/12".
        owned.Write($"{yourLevel}    {heroes.Count(static hero => hero.m_IsUnlock)}/{heroes.Count}");
        // If no hero has the selected name code, the upper parts keep what they showed before.
        if (heroes.Find(hero => hero.m_NameCode == selected) is { } shown) ShowHero(shown.CalcStats());
    }

    protected override UiNode Build() => new PopupFrame("Home/player_heroes")
    {
        FrameHeight = 1076, Gap = 10,
        Content =
        [
            details, heroSkill, buttons,
            new SectionHead("Loadout/collection", owned),
            list,
        ],
    };

    protected override void Created()
    {
        NotificationCenter.AddObserver(this, GameEvent.EVENT_RELOAD_HERO, WhenShown);
        NotificationCenter.AddObserver(this, GameEvent.UPDATE_MONEY, WhenShown);

        void WhenShown()
        {
            // The observers stay registered while the popup is hidden; nothing is lost by ignoring
            // them then, because Show reloads.
            if (IsShown) ReloadListHeroes();
        }
    }

    /// <summary>The first point is spent at once. Whoever is on the way elsewhere hears of it later, on the home screen.</summary>
    static async Task LeadToMastery()
    {
        await CallFuncDelay.RealSeconds(ApplicationManager.HandIsBusyFor + 0.1f);
        // Judged only after the wait, since the player may have changed the screen or opened a
        // popup meanwhile. Without a home screen the comparison with null is false.
        bool hasTime = SceneHome.instance?.m_CurHomeSubScreen == HomeSubScreen.Loadout && PopupManager.getInstance().m_PopupShowCount == 0 && TutorialMgr.MayBegin;
        if (hasTime && GameFeaturesUtils.CanUnlockFeature(GameFeature.Mastery)) TutorialTrigger.TriggerGameFeatureTut(GameFeature.Mastery);
    }

    void OnClickHero(HeroModel hero)
    {
        selected = hero.m_NameCode;
        // The whole roster is filled again, because the cards take the selection from FillRoster.
        ReloadListHeroes();
    }

    void ShowHero(HeroModel hero)
    {
        details.Show(hero);
        heroSkill.Show(hero);
        buttons.Show(hero);
    }
}
