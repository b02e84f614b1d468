using Velduran.Engine;

namespace Velduran;

/// <summary>Owns the battle of the home scene: brings the hero, begins the story, and leads into the dungeons and back.</summary>
sealed partial class InGameBase(BattleController director, GameCameraController camera) : Component
{
    const float DarkenSeconds = 0.5f, EnterAfter = 1;

    readonly InGameManager game = InGameManager.getInstance();
    readonly GameDataManager run = GameDataManager.getInstance();

    /// <summary>That of the running scene; none where nobody fights.</summary>
    public static InGameBase? instance => GameSession.Current.Get<Keeper>().Owner is { IsGone: false } owner ? owner : null;

    /// <summary>Won or lost: whatever fights by itself rests until the next battle.</summary>
    public static bool IsDecided => instance is { m_BattleController.END_GAME: true };

    /// <inheritdoc cref="BattleController.DropsGold"/>
    public static bool DropsGold => instance is { m_BattleController.DropsGold: true };

    /// <summary>It has won, and comes again when the player calls it.</summary>
    public static bool IsBossWaiting => instance is { m_BattleController.m_LoopNormalWave: true };

    public BattleController m_BattleController => director;

    public GameCameraController m_CameraController => camera;

    public HeroController m_Hero { get; private set; } = null!;

    /// <summary>For testers: the chapter is played again and again, and no defeat is told.</summary>
    public bool IS_TEST_MAP { get; set; }

    /// <summary>The chapter that the player has come to.</summary>
    static StoryModeChapterData Place => DBHelper.GetGameData()!.data!.current_story_mode_chapter;

    /// <summary>
    /// Asked before anything takes the place of the running fight, be it another battle, hero or scene. A run and the march
    /// against the Ember Lord go on, and the player is told so; a dungeon may be left by who is sure, but not its prize.
    /// </summary>
    public static async Task<bool> MayLeaveFight()
    {
        if (PerkRun.RefusesMeanwhile()) return false;
        if (instance?.m_BattleController is not { Mode: DungeonBattle dungeon } battle) return true;
        if (!battle.END_GAME) return await PopupSettingInGame.AskToLeave();
        if (dungeon.HasPrizeToShow) Toast.showToast("Ingame/prize_first");
        return !dungeon.HasPrizeToShow;
    }

    /// <summary>The player's current hero takes the field; the battle must be set up anew then.</summary>
    public void LoadHero()
    {
        m_Hero?.Node.Destroy();
        m_Hero = director.hero = game.m_Hero = new(run.LoadHeroData()!);
        HeroSkillController.ApplyHeroUniqueSkills(m_Hero);
        Node.Add(m_Hero.Node);
    }

    /// <summary>Plays the chapter that the player has come to.</summary>
    public void SetupBattle() => PlayMainChapter(Place);

    /// <summary>After the one that is being played: a win has moved the player's place already.</summary>
    public void PlayNextChapter() => PlayMainChapter((director.Mode as StoryBattle ?? new(Place)).NextChapter);

    public void PlayPrevChapter() => PlayMainChapter(DBHelper.GetPrevStoryChapter(Place.world_id, Place.level, Place.chapter));

    public void PlayMainChapter(StoryModeChapterData chapter) => director.SpawnBattle(new StoryBattle(chapter));

    /// <summary>
    /// Leaves the story for a while. Of several calls in a row the last one counts. A dungeon that cannot be played leads
    /// straight back.
    /// </summary>
    /// <returns>False when the running fight goes on: the player wanted it so, or was told why.</returns>
    public async Task<bool> StartBattleDungeon(BattleMode dungeon)
    {
        bool isNextOfRun = dungeon == PerkRun.Current?.Room;
        if (!isNextOfRun && !await MayLeaveFight()) return false;
        BattleController.PrepareLand(dungeon);
        director.LeaveBattle(DarkenSeconds);
        (director.m_LoopNormalWave, director.ENABLE_TUT) = (false, false);
        director.After(EnterAfter, () =>
        {
            if (director.SpawnBattle(dungeon)) return;
            Toast.showToast("Dungeon/cannot_enter", 2, ToastType.Warning);
            SetupBattle();
        });
        return true;
    }

    /// <summary>Neither in a dungeon nor in the dark on the way into one.</summary>
    public void OnClickBossWave()
    {
        if (director is { Mode: StoryBattle, ENABLE_TUT: true }) director.DoAttackBoss();
    }

    protected override void Created()
    {
        GameSession.Current.Get<Keeper>().Owner = director.inGameBase = this;
        NotificationCenter.AddObserver(this, NotificationKey.OnHeroDie, news => { if (news.sender == m_Hero) OnHeroDie(); });
        game.ResetColliderArrayCache();
        game.ResumeGame();
        run.LoadHeroMainStat();
        LoadHero();
    }

    /// <summary>Everyone in the scene is there now and hears of the first battle too.</summary>
    protected override void FirstFrame() => StartMission();

    protected override void EveryFrame()
    {
        UpdateTimer();
        TrackPause();
    }

    sealed class Keeper
    {
        public InGameBase? Owner;
    }
}
