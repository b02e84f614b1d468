/*
 * Puts together the battle page from sections that are small pages themselves: chapter, hero,
 * land, enemies and speed. Each section reads its starting state when it is built and writes
 * straight to the place that holds it, be it the player's record, Constants, the current
 * MapAssetPack or the stage's clock. The sections don't talk to one another. What touches a
 * running battle goes through InGameBase.instance, which may be null.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What is fought, by whom, where and how fast.</summary>
sealed class UITestBattle : TestPage
{
    public UITestBattle()
    {
        Compose(Heading("Chapter"), new UITestChapter());
        // The row exists only if there is a battle owner while the page is built, and its switch
        // keeps hold of that very owner.
        if (InGameBase.instance is { } owner) Add(Switch("Test map: play it again and again", owner.IS_TEST_MAP, isOn => owner.IS_TEST_MAP = isOn));
        Compose(Heading("Hero"), new UITestHeroLevel(), Heading("Land"), new UITestTheme(), Heading("Enemies and time"), new UITestEnemyCount(), new TestTimeScale());
    }
}

/// <summary>Starts any chapter of the story at once.</summary>
sealed class UITestChapter : TestPage
{
    readonly DropField world, level, chapter;

    public UITestChapter()
    {
        // The three lists get their lengths apart, each from the highest number in any row, so
        // they can offer a combination that no row has. If world 1 has 10 levels and world 2 only
        // 5, then 2 and 10 can still be picked; OnClickStart checks for that.
        var all = DBHelper.GetList<DBChapter>().ConvertAll(DBHelper.GetChapterIndexByDB);
        StoryModeChapterData now = Reached;
        world = Choice("world", all.Max(static place => place.world), now.world_id);
        level = Choice("level", all.Max(static place => place.level), now.level);
        chapter = Choice("chapter", all.Max(static place => place.chapter), now.chapter);
        Padding = 0;
        Add(new Row(gap: 6) { world, level, chapter, new Button("btnStart", Style.Orange, "Start") { Width = 142, OnClick = OnClickStart } });
    }

    static StoryModeChapterData Reached => DBHelper.GetGameData()!.data!.current_story_mode_chapter;

    /// <summary>
    /// Entries begin at "1" and indexes at 0, hence the minus one. The clamp keeps a saved number
    /// outside the list from giving a bad index: with five entries, 9 selects index 4 and 0 selects
    /// index 0.
    /// </summary>
    static DropField Choice(string name, int most, int now) =>
        new(name, [.. Enumerable.Range(1, most).Select(static number => $"{number}")]) { Width = 124, Chosen = Math.Clamp(now, 1, most) - 1 };

    void OnClickStart()
    {
        if (PerkRun.RefusesMeanwhile()) return;
        var wanted = (world: world.Chosen + 1, level: level.Chosen + 1, chapter: chapter.Chosen + 1);
        if (!DBHelper.GetList<DBChapter>().Exists(row => DBHelper.GetChapterIndexByDB(row) == wanted))
        {
            Toast.showToast("There is no such chapter");
            return;
        }
        // The record moves first, because neither the scene load nor SetupBattle below is told
        // which chapter to start.
        Reached.MoveTo(wanted.world, wanted.level, wanted.chapter);
        PopupManager.getInstance().HideAll();
        if (SceneHome.instance is not { } home) SceneConfig.LoadScene(SceneConfig.SCENE_HOME, showLoading: true);
        else
        {
            home.panelBottom.ForceCloseTab();
            // Cleared before the battle is set up anew, so that the looping of a normal wave
            // doesn't carry over into the chosen chapter.
            InGameBase.instance!.m_BattleController.m_LoopNormalWave = false;
            InGameBase.instance.SetupBattle();
        }
    }
}

/// <summary>Sets the level of one of the player's heroes.</summary>
sealed class UITestHeroLevel : TestPage
{
    readonly string[] list_hero = [.. DBHelper.GetListPlayerHeroes().Select(static hero => hero.hero_name_code)];
    ListRow? editor;

    public UITestHeroLevel()
    {
        // IndexOf gives -1 if there is no current hero or it isn't in the list; the first hero is
        // chosen then.
        int fighting = Math.Max(0, Array.IndexOf(list_hero, DBHelper.GetCurrentHero()?.m_NameCode));
        Padding = 0;
        Add(new DropField("hero", list_hero) { Width = 532, Chosen = fighting, OnChoose = ShowLevel });
        ShowLevel(fighting);
    }

    /// <summary>
    /// An editor is bound to the level of one hero, so each choice throws the old row away and adds
    /// a new one. On the first call there is none to destroy.
    /// </summary>
    void ShowLevel(int index)
    {
        editor?.Destroy();
        Add(editor = Editor(OfflineLogic.LevelOfHero(list_hero[index]), () => Refresh(list_hero[index])));
    }

    static void Refresh(string nameCode)
    {
        // The hero is built again from the player's record, which the editor has just changed, and
        // handed to TakeOver.
        HeroUtils.TakeOver(DBHelper.GetHeroFromPlayerHero(DBHelper.GetDBPlayerHeroByNameCode(nameCode))!);
        if (PopupChangeHero.Existing is { IsShown: true } list) list.ReloadListHeroes();
    }
}

/// <summary>Chooses the land of the running battle and, while its switch is on, of all that follow.</summary>
sealed class UITestTheme : TestPage
{
    public UITestTheme()
    {
        MapAssetPack lands = MapAssetPack.Current;
        // A choice is written to the pack at once; the Apply button is what brings it into the
        // battle that is already running.
        var dropdown = new DropField("theme", [.. lands.Units.Select(static unit => $"{unit.Theme.Name} {unit.Pack}")])
        {
            Width = 384, Chosen = lands.Chosen, OnChoose = index => lands.Chosen = index,
        };
        Padding = 0;
        Compose(
            new Row(gap: 6) { dropdown, new Button("btnApplyTheme", Style.Orange, "Apply") { Width = 142, OnClick = OnClickApplyTheme } },
            Switch("Keep it for the next battles", Constants.ENABLE_CHANGE_THEME, static isOn => Constants.ENABLE_CHANGE_THEME = isOn));
    }

    static void OnClickApplyTheme()
    {
        // Without a battle this does nothing, and the panel still collapses.
        InGameBase.instance?.m_BattleController.ApplyTestTheme();
        UITestGame.Collapse();
    }
}

/// <summary>Fixes how many enemies each group of a wave has.</summary>
sealed class UITestEnemyCount : TestPage
{
    const int MostEnemies = 200;

    public UITestEnemyCount()
    {
        ListRow amount = Editor(new("enemies", "Enemies", "ui/boss_skull", static () => Constants.EDIT_ENEMY_AMOUNT, static count => Constants.EDIT_ENEMY_AMOUNT = (int)count)
        {
            Least = 1, Most = MostEnemies,
        });
        Padding = 0;
        Compose(Switch("A fixed number of enemies", Constants.TEST_ENEMY_AMOUNT, Follow), amount);
        // Called once by hand, so that the amount's row starts dimmed and untouchable when the
        // flag is off.
        Follow(Constants.TEST_ENEMY_AMOUNT);

        void Follow(bool isOn) => (Constants.TEST_ENEMY_AMOUNT, amount.IsTouchable, amount.Alpha) = (isOn, isOn, isOn ? 1 : 0.5f);
    }
}

/// <summary>Slows or hastens the game, beside whatever pauses or doubles it.</summary>
sealed class TestTimeScale : TestPage
{
    static readonly float[] scales = [0.1f, 0.5f, 1, 2, 4, 8];

    public TestTimeScale()
    {
        var choice = new ButtonTabHolder("speed", [.. scales.Select(static scale => FormattableString.Invariant($"×{scale}"))]) { OnTabSelected = static index => SetupTimeScale(scales[index]) };
        // The tab is found by exact equality, which works because the tabs store values out of
        // this same array. Whoever calls SetupTimeScale from elsewhere should pass one of them
        // too, as TestCheats does with 1; for another, IndexOf gives -1.
        choice.SetTab(Array.IndexOf(scales, GameSession.Current.Get<Chosen>().m_TimeScale));
        Add(choice);
    }

    /// <summary>
    /// The speed is set under this class's own name. The assignment inside the call also remembers
    /// it for the tabs.
    /// </summary>
    public static void SetupTimeScale(float scale) =>
        GameSession.Current.Stage.Clock.SetSpeed(nameof(TestTimeScale), GameSession.Current.Get<Chosen>().m_TimeScale = scale);

    /// <summary>
    /// Kept by the session and not by the page, since the page is built anew whenever it is shown
    /// and would forget the choice.
    /// </summary>
    sealed class Chosen
    {
        public float m_TimeScale = 1;
    }
}
