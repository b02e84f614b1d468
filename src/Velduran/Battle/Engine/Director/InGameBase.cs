using Velduran.Engine;

namespace Velduran;

/// <summary>Owns the battle of the home scene: brings the hero, begins the story, and leads into the dungeons and back.</summary>
sealed class InGameBase(BattleController director, GameCameraController camera) : Component
{
    const float DarkenSeconds = 0.5f, EnterAfter = 1, ConsoledAfter = 2;

    readonly InGameManager game = InGameManager.getInstance();

    /// <summary>That of the running scene; none where nobody fights.</summary>
    public static InGameBase? instance => GameSession.Current.Get<Keeper>().Owner is { IsGone: false } owner ? owner : null;

    /// <summary>Won or lost: whatever fights by itself rests until the next battle.</summary>
    public static bool IsDecided => instance is { m_BattleController.END_GAME: true };

    public BattleController m_BattleController => director;

    public GameCameraController m_CameraController => camera;

    public HeroController m_Hero { get; private set; } = null!;

    /// <summary>The hero has fallen since this scene was opened.</summary>
    public bool IS_ENDED_GAME { get; private set; }

    /// <summary>The player's current hero takes the field; the battle must be set up anew then.</summary>
    public void LoadHero()
    {
        if (m_Hero != null) m_Hero.Node.Destroy();
        GameDataManager.getInstance().LoadHeroMainStat();
        m_Hero = director.hero = game.m_Hero = new(GameDataManager.getInstance().m_CurHero!);
        HeroSkillController.ApplyHeroUniqueSkills(m_Hero);
        Node.Add(m_Hero.Node);
    }

    /// <summary>Plays the chapter that the player has come to.</summary>
    public void SetupBattle() => director.SpawnBattle(new StoryBattle(DBHelper.GetGameData()!.data!.current_story_mode_chapter));

    /// <summary>Leaves the story for a while. Of several calls in a row the last one counts.</summary>
    public void StartBattleDungeon(BattleMode dungeon)
    {
        director.Close();
        director.m_LoopNormalWave = false;
        director.Darken(DarkenSeconds);
        director.After(EnterAfter, () => director.SpawnBattle(dungeon));
    }

    public void OnClickBossWave()
    {
        if (director.m_GameMode == GameMode.StoryMode) director.DoAttackBoss();
    }

    public void DoPause(bool isPause)
    {
        QZGameLog.LogEvent(isPause ? QZGameLogCode.session_pause : QZGameLogCode.session_resume);
        if (isPause) game.PauseGame();
        else game.ResumeGame();
    }

    protected override void Created()
    {
        GameSession.Current.Get<Keeper>().Owner = this;
        game.m_OnShakeCam = camera.ShakeCam;
        NotificationCenter.AddObserver(this, NotificationKey.OnHeroDie, () => Stage.Timers.After(ConsoledAfter, DoMissionFail));
        LoadHero();
    }

    /// <summary>Everyone in the scene is there now and hears of the first battle too.</summary>
    protected override void FirstFrame() => SetupBattle();

    /// <summary>Only the first defeat is consoled with some gold.</summary>
    void DoMissionFail()
    {
        if (IS_ENDED_GAME || IsGone) return;
        IS_ENDED_GAME = true;
        SoundConfig.getInstance().PlaySoundMissionFail();
        NotificationCenter.PostNotification(this, NotificationKey.OnMissionFail);

        DBGameData player = DBHelper.GetGameData()!;
        DBWorldConfig? world = DBHelper.GetWorldByIndex(player.data!.current_story_mode_chapter.world_id);
        double gold = world?.rewards.Find(reward => reward.item_type == "gold")?.amount ?? 0;
        DBHelper.IncreaseGold(player, GameUtils.CalcNoClearReward((int)gold), "finish_world_");
    }

    sealed class Keeper
    {
        public InGameBase? Owner;
    }
}
