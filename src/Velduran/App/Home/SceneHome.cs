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
    const float DefeatIsToldAfter = 2, GoldLandsWithin = 1;

    /// <summary>Heights on the canvas; whatever is higher than the reference gives its room to the list of stats.</summary>
    const float SkillsTop = 700, StatsTop = 786, TabBarCovers = 80;

    /// <summary>Art that is seen from the first moment, or one tap later.</summary>
    public static readonly string[] Pages =
        ["ui", "effects", "icons/currency", "icons/features", "icons/stats", "icons/skills", "icons/gear", "portraits/heroes", "portraits/pets"];

    readonly HomeButtons buttons;
    readonly BattleController battle;
    readonly UIDungeonCover dungeonCover;
    readonly RunCover runCover;
    readonly UIBossWarning bossWarning = new();
    readonly UiNode overBattle, skillBar;
    Action? showDefeat;
    Routine? defeatNews;
    bool hasStarted, isDefeatDue;

    public SceneHome() : base(SceneConfig.SCENE_HOME)
    {
        Node fight = BattleScene.Build();
        battle = fight.Below<BattleController>()!;
        uiBattleStatus = new(battle);
        flyingBox = new(battle);
        panelBottom = new() { Changed = OnChangeHomeTab };

        skillController = fight.Below<SkillController>()!;
        uiQuestQueue = new(mainUpgradeController);
        buttons = new(uiQuestQueue);
        skillBar = new SkillBar(skillController) { Position = new(0, SkillsTop), OnEmpty = () => GameFeaturesUtils.GoToFeature(GameFeature.Skill) };
        overBattle = new UiNode
        {
            Stretch = Stretch.Both,
            Content = [flyingBox, uiBattleStatus, buttons, skillBar, mainUpgradeController, bossWarning], // the box flies behind what tells of the battle
        };
        Add(fight);
        dungeonCover = new UIDungeonCover(battle) { Margin = new(0, StatsTop, 0, 0) };
        runCover = new RunCover(battle) { Margin = new(0, StatsTop, 0, 0) };
        Add(new Canvas("home") { overBattle, panelBottom, dungeonCover, runCover });
        Add(perkRun = new(battle));
        battle.Listeners.Insert(0, perkRun); // after a run it brings another hero, to whom pets and companions are to come
        battle.Listeners.AddRange(
        [
            new BattleQuests(battle), new BattleWorlds(battle), uiBattleStatus, dungeonCover, runCover, flyingBox, this,
            new BattleTreasures(battle), new RatingMoment(battle), AdMoments.Current,
        ]);
    }

    public static SceneHome? instance => GameSession.Current.Get<Keeper>().Home is { IsGone: false } home ? home : null;

    public UIBottomHome panelBottom { get; }

    public HomeSubScreen m_CurHomeSubScreen => panelBottom.Current;

    public UIBattleStatus uiBattleStatus { get; }

    public UIQuestQueue uiQuestQueue { get; }

    public FlyingBoxObject flyingBox { get; }

    public PerkRun perkRun { get; }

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
        UserData.SaveIsFinishTut(true);
        HomeTrigger.Reset();
        OfferMgr.UpdateOfferList();
        SetUpHeader();
        FollowTestFlags();
        CheckGameFeaturesUnlockStatus();
        PopupManager.getInstance().Closed += OnHidePopup;
        NotificationCenter.AddObserver(this, GameEvent.EVENT_UPDATE_RUBY_ADS_BTN, CheckGameFeaturesUnlockStatus);
    }

    protected override void FirstFrame()
    {
        PopupPowerDelicate.getInstance(); // the power that the hero brings along is no news
        CheckNewDay();
        foreach (HomeFeature entry in HomeFeatures.Unlocked.ToList()) entry.Safely(() => entry.OnStart?.Invoke());
        hasStarted = true;
        CheckNewFeaturesUnlock();
        newsOfChapter = 0; // what is there at the start is none
        CheckNotiFeatures();
        StartHomeChecks();
        ATTUtils.CheckAndShowATT("home");
        Start(KeepButtonsTrue());
    }

    protected override void Destroyed()
    {
        PopupManager.getInstance().Closed -= OnHidePopup;
        UIHeader.ForceHide();
    }

    void IBattleListener.BattleLeft()
    {
        bossWarning.ForceHide();
        SetShowUIBattle(false);
    }

    void IBattleListener.BossAnnounced(EnemyNameCode boss, float seconds)
    {
        bossWarning.ShowWarning(boss, seconds);
        PopupHandTutorial.Existing?.Hide();
        if (m_CurHomeSubScreen != HomeSubScreen.None) return;
        PopupPowerDelicate.getInstance().MakeWay(seconds);
        Toast.MakeWayFor(bossWarning);
    }

    void IBattleListener.BattleWon()
    {
        lostAt = double.NegativeInfinity;
        if (battle.Mode is StoryBattle) newsOfChapter = 0;
        if (m_CurHomeSubScreen != HomeSubScreen.None) return;
        PopupPowerDelicate.getInstance().MakeWay(UIBattleStatus.VictorySeconds);
        Toast.MakeWayFor(uiBattleStatus.victory);
    }

    void IBattleListener.BattleStarted()
    {
        bossWarning.ForceHide();
        SetShowUIBattle(battle.Mode is StoryBattle);
        CheckNewFeaturesUnlock();
        if (!isDefeatDue) StartHomeChecks();
    }

    void IBattleListener.EnemyFell(EnemyController enemy)
    {
        if (!GameFeaturesUtils.IsUnlockedFeature(GameFeature.MainUpgrade)) CallFuncDelay.CallFunc(GoldLandsWithin, realtime: true, TellOfFirstGold);
    }

    /// <summary>A new player is welcomed, and learns at the next kill what gold is for.</summary>
    void TellOfFirstGold()
    {
        if (instance != this || !CanShowTut() || GameFeaturesUtils.IsUnlockedFeature(GameFeature.MainUpgrade) || PopupWelcome.ShowOnce()) return;
        TutorialTrigger.TriggerFirstEnemyDie();
    }

    /// <summary>Told once the dust has settled and the player has a hand free, if he is looking; the first time with more words.</summary>
    void IBattleListener.BattleLost(string reason)
    {
        if (battle.Mode is not (ChallengeBalrogBattle or TyrantDragonBattle)) lostAt = Clock.RealNow; // nobody wins those
        if (battle.Mode is not StoryBattle || battle.inGameBase.IS_TEST_MAP) return;
        string? victor = battle.listAliveEnemy.FirstOrDefault()?.Looks.Skeleton.Anatomy.Name;
        MapTheme land = BattleController.LandOf(battle.roomModel);
        bool stepsBack = !battle.IsLastWave;
        showDefeat = () => PopupDefeated.getInstance().Show(DBHelper.GetLookOf(battle.hero.m_HeroData.m_NameCode), victor, land, stepsBack);
        isDefeatDue = true;
        defeatNews?.Stop();
        defeatNews = Start(TellOfDefeat(stepsBack));
    }

    IEnumerator<Wait> TellOfDefeat(bool stepsBack)
    {
        yield return Wait.RealSeconds(DefeatIsToldAfter);
        yield return Wait.Until(static () => ApplicationManager.getInstance().HasAttention);
        isDefeatDue = false;
        bool isBossCalledBack = !stepsBack && !battle.m_LoopNormalWave;
        if (!HasJustLost || isBossCalledBack || !IsWatching || m_CurHomeSubScreen != HomeSubScreen.None)
        {
            StartHomeChecks(); // they have waited for this
            yield break;
        }
        TutorialTrigger.TriggerTutDefeat();
        if (PopupTutorialMask.m_IsShowing) yield break;
        ShowDefeat();
        hasDisturbed = true;
    }

    /// <summary>How the last fight was lost.</summary>
    public void ShowDefeat() => showDefeat?.Invoke();

    public void SetShowUISkill(bool is_show) => skillBar.Active = is_show;

    public void SetShowUIBattle(bool is_show) => buttons.SlideIn(is_show && !Constants.HIDE_BATTLE_UI);

    /// <summary>A tester may want to see the fight alone.</summary>
    public void FollowTestFlags()
    {
        bool isShown = !Constants.HIDE_BATTLE_UI;
        SetShowUISkill(Constants.SHOW_UI_SKILL_CONTROLLER);
        if (hasStarted) SetShowUIBattle(battle.Mode is StoryBattle);
        (uiBattleStatus.Alpha, uiBattleStatus.IsTouchable) = (isShown ? 1 : 0, isShown);
        if (isShown) UIHeader.getInstance().Show();
        else UIHeader.ForceHide();
    }

    void SetUpHeader()
    {
        UIHeader header = UIHeader.getInstance();
        header.btnGold.OnClick = static () => UIShop.Open(ShopPackageCategory.Gold);
        header.btnRuby.OnClick = static () => UIShop.Open(ShopPackageCategory.Ruby);
        header.btnAvatar.OnClick = () => PopupUserInfo.getInstance().Show();
        header.btnSetting.OnClick = OnClickSettings;
        header.OnOfferDoubleSpeed = () => PopupPurchaseDoubleSpeed.getInstance().Show();
    }

    static void OnClickSettings()
    {
        if (!PopupSettingInGame.IsForThisBattle) PopupSettings.getInstance().ShowSettings(isInGame: true);
        else if (PopupSettingInGame.CanShowSetting() && !InGameManager.getInstance().IS_SHOWING_POPUP_PERK) PopupSettingInGame.getInstance().Show();
    }

    sealed class Keeper
    {
        public SceneHome? Home;
    }
}
