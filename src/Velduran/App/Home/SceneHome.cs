using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>What covers the battle; the numbers are the places of the tab bar.</summary>
enum HomeSubScreen { None = -1, Loadout, Pet, Dungeon, Castle, Shop }

/// <summary>
/// The scene that the player comes back to from everywhere: the battle, and around it everything that the game leads to.
/// Other features reach it by <see cref="instance"/>, which is absent in other scenes.
/// </summary>
sealed partial class SceneHome : Node, IBattleListener
{
    const float DefeatIsToldAfter = 2;

    /// <summary>Heights on the canvas; whatever is higher than the reference gives its room to the list of stats.</summary>
    const float BelowHeader = 200, SkillsTop = 700, StatsTop = 786, TabBarCovers = 80;

    /// <summary>Art that is seen from the first moment, or one tap later.</summary>
    public static readonly string[] Pages =
        ["ui", "effects", "icons/currency", "icons/features", "icons/stats", "icons/skills", "icons/gear", "portraits/heroes", "portraits/pets"];

    static readonly Vector2 outLeft = new(-320, 0), outRight = new(160, 0);

    readonly IReadOnlyList<HomeButton> buttons;
    readonly BattleController battle;
    readonly UIBossWarning bossWarning = new();
    readonly UiNode leftSide = new() { Stretch = Stretch.Both }, rightSide = new() { Stretch = Stretch.Both };
    readonly UiNode overBattle, skillBar;
    Action? showDefeat;
    readonly Column roundButtons = new(gap: 4) { Anchor = At.UpperRight, Position = new(-12, BelowHeader) };

    public SceneHome() : this(HomeFeatures.Tabs, HomeFeatures.Buttons) { }

    internal SceneHome(IReadOnlyList<HomeTab> tabs, IReadOnlyList<HomeButton> buttons) : base(SceneConfig.SCENE_HOME)
    {
        this.buttons = buttons;
        Node fight = BattleScene.Build();
        battle = fight.Below<BattleController>()!;
        uiBattleStatus = new(battle);
        panelBottom = new(tabs) { Changed = OnChangeHomeTab };

        skillController = fight.Below<SkillController>()!;
        uiQuestQueue = new(mainUpgradeController) { Position = new(Theme.Edge, BelowHeader) };

        foreach (HomeButton button in buttons) roundButtons.Add(new RoundButton(button.Name, button.Icon, button.Text) { OnClick = button.Click });
        leftSide.Add(uiQuestQueue);
        leftSide.Add(new RoundButton("btnMenu", "icons/features/menu", "Home/menu") { Position = new(Theme.Edge, BelowHeader + 100), OnClick = PopupMainMenu.Open });
        rightSide.Add(roundButtons);
        skillBar = new SkillBar(skillController) { Position = new(0, SkillsTop), OnEmpty = () => GameFeaturesUtils.GoToFeature(GameFeature.Skill) };
        overBattle = new UiNode
        {
            Stretch = Stretch.Both,
            Content = [uiBattleStatus, leftSide, rightSide, skillBar, mainUpgradeController, bossWarning],
        };
        Add(fight);
        var dungeonCover = new UIDungeonCover(battle) { Margin = new(0, StatsTop, 0, 0) };
        Add(new Canvas("home") { overBattle, panelBottom, dungeonCover });
        battle.Listeners.AddRange([new BattleQuests(battle), uiBattleStatus, dungeonCover, this]);
    }

    public static SceneHome? instance => GameSession.Current.Get<Keeper>().Home is { IsGone: false } home ? home : null;

    public UIBottomHome panelBottom { get; }

    public HomeSubScreen m_CurHomeSubScreen => panelBottom.Current;

    public UIBattleStatus uiBattleStatus { get; }

    public UIQuestQueue uiQuestQueue { get; }

    public SkillController skillController { get; }

    public MainUpgradeController mainUpgradeController { get; } = new() { Margin = new(0, StatsTop, 0, TabBarCovers) };

    /// <summary>From anywhere; after a run of the story there is time for a tip.</summary>
    public static void Open(string from_scene)
    {
        if (from_scene == SceneConfig.SCENE_STORY_MODE) SceneConfig.LoadSceneWithLoadingScreen(SceneConfig.SCENE_HOME);
        else SceneConfig.LoadScene(SceneConfig.SCENE_HOME, showLoading: true);
    }

    protected override void Created()
    {
        GameSession.Current.Get<Keeper>().Home = this;
        ApplicationManager.getInstance().CheckBatteryStatusChange();
        UserData.SaveIsFinishTut(true);
        SetUpHeader();
        PopupPowerDelicate.getInstance();
        CheckGameFeaturesUnlockStatus();
        PopupManager.getInstance().Closed += OnHidePopup;
        NotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_RUBY_ADS_BTN, CheckGameFeaturesUnlockStatus);
    }

    protected override void FirstFrame()
    {
        CheckNewDay();
        CheckNewFeaturesUnlock();
        CheckNotiFeatures();
        StartHomeChecks();
    }

    protected override void Destroyed()
    {
        PopupManager.getInstance().Closed -= OnHidePopup;
        UIHeader.ForceHide();
    }

    /// <summary>Everything but the fight makes room for a boss.</summary>
    void IBattleListener.BossAnnounced(EnemyNameCode boss, float seconds)
    {
        SetShowUIBattle(false);
        bossWarning.ShowWarning(boss, seconds);
        if (m_CurHomeSubScreen == HomeSubScreen.None) PopupPowerDelicate.getInstance().MakeWay(seconds);
    }

    void IBattleListener.BattleStarted()
    {
        bossWarning.ForceHide();
        ApplicationManager.getInstance().CheckBatteryStatusChange();
        SetShowUIBattle(battle.Mode is StoryBattle);
        CheckNewFeaturesUnlock();
    }

    void IBattleListener.EnemyFell(EnemyController enemy)
    {
        if (CanShowTut() && !GameFeaturesUtils.IsUnlockedFeature(GameFeature.MainUpgrade)) TutorialTrigger.TriggerFirstEnemyDie();
    }

    /// <summary>Told once the dust has settled, if the player is looking; the first time with more words.</summary>
    void IBattleListener.BattleLost(string reason)
    {
        if (battle.Mode is not StoryBattle) return;
        string? victor = battle.listAliveEnemy.FirstOrDefault()?.Looks.Skeleton.Anatomy.Name;
        MapTheme land = BattleController.LandOf(battle.roomModel);
        bool stepsBack = !battle.IsLastWave;
        showDefeat = () => PopupDefeated.getInstance().Show(battle.hero.Node.Name, victor, land, stepsBack);
        CallFuncDelay.CallFunc(DefeatIsToldAfter, realtime: true, () =>
        {
            if (instance != this || !CanShowTut() || m_CurHomeSubScreen != HomeSubScreen.None) return;
            TutorialTrigger.TriggerTutDefeat();
            if (!PopupTutorialMask.m_IsShowing) ShowDefeat();
        });
    }

    /// <summary>How the last fight was lost.</summary>
    public void ShowDefeat() => showDefeat?.Invoke();

    public void SetShowUISkill(bool is_show) => skillBar.Active = is_show;

    public void SetShowUIBattle(bool is_show)
    {
        leftSide.SlideTo(is_show ? Vector2.Zero : outLeft);
        rightSide.SlideTo(is_show ? Vector2.Zero : outRight);
    }

    void SetUpHeader()
    {
        UIHeader header = UIHeader.getInstance();
        header.btnGold.OnClick = static () => UIShop.Open(ShopPackageCategory.Gold);
        header.btnRuby.OnClick = static () => UIShop.Open(ShopPackageCategory.Ruby);
        header.btnAvatar.OnClick = () => PopupUserInfo.getInstance().Show();
        header.btnSetting.OnClick = () => PopupSettings.getInstance().ShowSettings(isInGame: true);
        header.OnOfferDoubleSpeed = () => PopupPurchaseDoubleSpeed.getInstance().Show();
        if (Constants.HIDE_BATTLE_UI) header.Hide();
        else header.Show();
    }

    sealed class Keeper
    {
        public SceneHome? Home;
    }
}
