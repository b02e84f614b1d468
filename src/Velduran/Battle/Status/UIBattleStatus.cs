using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// How the battle stands: its chapter and waves; in their place, while he is there, the boss; once a boss has won, the button that calls
/// it back; and in a dungeon what counts there.
/// </summary>
sealed class UIBattleStatus : UiNode, IBattleListener
{
    const string ButtonWasSeen = "show_btn_boss_anim", ButtonWasPressed = "boss_attack_tutorial";
    const float Above = 106;

    /// <summary>Room for the chapter's name.</summary>
    const float WithWaves = 412, BesideButton = 256;

    const float BossFallsFor = 0.8f, ComesIn = 0.3f, PrizeFollowsAfter = 1.1f, HintsEvery = 5;

    /// <summary>Game seconds from the fall of the boss until the banner has gone: at double speed the next chapter comes sooner, too.</summary>
    public const float VictorySeconds = 3.8f;

    static readonly Vector2 behindHeader = new(0, -200);

    readonly BattleController battle;
    readonly BossStatus boss;
    readonly DungeonStatus dungeon;
    readonly Label chapter = new("", Theme.Title.Sized(24)) { Size = new(WithWaves, 40), Align = At.Middle };
    readonly WaveBar waves = new() { Position = new(0, 46) };
    readonly IconText prize = new("icons/currency/gold", "", Theme.Title.Sized(34).In(Theme.Gold), 42) { Anchor = At.Top, Position = new(0, 78) };
    readonly Label loopHint = new("Default/btn_boss_desc", Theme.Warm.Sized(17)) { Size = new(BesideButton, 46), Lines = 2, Position = new(0, 40), Align = At.Middle };
    readonly UiNode road, story;
    Routine? hint;
    int enemiesOfWave, fallen;

    public UIBattleStatus(BattleController battle)
    {
        this.battle = battle;
        boss = new(battle) { Position = new(12, Above - 6), Active = false };
        dungeon = new(battle) { Anchor = At.Top, Position = new(0, Above), Active = false };
        btnAttackBoss = new("Home_BtnAttackBoss", Style.Orange, "Ingame/fight_boss", "ui/boss_skull")
        {
            Size = new(170, 72), Letters = Theme.Button.Sized(19), Position = new(288, 110), OnClick = OnClickBtnBoss,
        };
        road = new UiNode { Position = new(24, Above), Content = [chapter, waves, loopHint] };
        story = new UiNode { Stretch = Stretch.Both, Content = [road, btnAttackBoss, boss] };
        Stretch = Stretch.Both;
        victory.Add(prize);
        Compose(story, dungeon, victory, new ResumeCountdown());
    }

    public Button btnAttackBoss { get; }

    /// <summary>Its crown stands between the home buttons, the ribbon below them.</summary>
    public Banner victory { get; } = new("Ingame/victory") { Anchor = At.Top, Position = new(0, 322), Active = false };

    static bool WasEverPressed => DBHelper.GetUserPropertyInt(ButtonWasPressed, 0) >= 1;

    bool IsChapter => battle.Mode is StoryBattle or TrialBattle;

    bool IsBossWave => IsChapter && battle.CurrentWave.m_WaveType == WaveType.Boss;

    /// <summary>The running battle as it is now.</summary>
    public void UpdateUI()
    {
        story.Active = IsChapter;
        if (!IsChapter) return;
        bool isLooping = battle.m_LoopNormalWave && !IsBossWave;
        ShowChapter();
        (waves.Active, loopHint.Active) = (!isLooping, isLooping);
        btnAttackBoss.Active = isLooping;
        chapter.Width = isLooping ? BesideButton : WithWaves;
        waves.Show(battle.roomModel.m_ListWaveData.Count, battle.current_wave_index);
        road.Active = !boss.Active;
        story.SlideTo(Vector2.Zero);
    }

    /// <summary>A hand points at the button as soon as both can be seen, for whoever has never pressed it.</summary>
    public void CheckNotiAttackBoss()
    {
        hint?.Stop();
        hint = Start(PointAtButton());
    }

    protected override void Created() => NotificationCenter.AddObserver(this, GameEvent.EVENT_LOCALIZE_CHANGE, ShowChapter);

    /// <summary>What tells of a fight goes with it into the dark.</summary>
    protected override void EveryFrame() => boss.Alpha = dungeon.Alpha = 1 - battle.Darkness;

    void IBattleListener.BattleLeft()
    {
        HideVictory();
        story.SlideTo(behindHeader);
    }

    void IBattleListener.BattleSpawned()
    {
        dungeon.Active = battle.Mode is DungeonBattle or DailyBattle;
        if (dungeon.Active) dungeon.InitUI(battle.m_GameMode, battle.Mode.Level);
    }

    void IBattleListener.BattleStarted()
    {
        HideVictory();
        boss.Active = false;
        UpdateUI();
    }

    void IBattleListener.BossAnnounced(EnemyNameCode boss, float seconds) => UpdateUI();

    void IBattleListener.WaveStarted()
    {
        fallen = 0;
        enemiesOfWave = battle.CurrentWave.m_ListSubwaveData.Sum(RoomModel.GetEnemyCountInSubWave);
        boss.Active = IsBossWave;
        if (IsBossWave) boss.Show(battle.CurrentWave.Leader);
        UpdateUI();
        if (btnAttackBoss.Active && PopupManager.getInstance().m_PopupShowCount == 0 && !PopupTutorialMask.m_IsShowing) DoAnimTutBtnBoss();
    }

    void IBattleListener.EnemyFell(EnemyController enemy) => waves.Walk(battle.current_wave_index, (float)++fallen / Math.Max(fallen, enemiesOfWave));

    void IBattleListener.BattleWon() => PlayVictoryAnimation();

    void ShowChapter()
    {
        if (battle.Mode is StoryBattle place) chapter.Text = GameUtils.GetStoryModeChapterName(place.World, place.Level, place.Chapter);
        else if (battle.Mode is TrialBattle trial) chapter.Text = trial.RoomName;
    }

    static string CryOf(StoryBattle? story) => story switch
    {
        { IsRematch: true } => "Ingame/won_again",
        { IsLastOfStory: true } => "Ingame/story_won",
        { IsLastOfLevel: true } => string.Format(LanguageUtils.GetLocalizeShort("level_won", LanguageCategory.Ingame), GameUtils.GetStoryModeLevelName(story.World, story.Level)),
        _ => "Ingame/victory",
    };

    /// <summary>Once the boss lies on the ground. The last of ten chapters is a feast.</summary>
    void PlayVictoryAnimation()
    {
        var story = battle.Mode as StoryBattle;
        victory.Text = CryOf(story);
        prize.Active = false;
        victory.Active = true;
        victory.StopMotions();
        (victory.Scale, victory.Alpha) = (Vector2.Zero, 1);
        if (story is { IsLastOfLevel: true, IsRematch: false }) victory.Begin().Wait(BossFallsFor).Then.Call(ThrowConfetti);
        if (story is { GoldOfBoss: > 0 and var gold }) victory.Begin().Wait(BossFallsFor + ComesIn + PrizeFollowsAfter).Then.Call(() => ShowPrize(gold));
        victory.Begin().Wait(BossFallsFor).Then.ScaleTo(1, ComesIn, Ease.OutBack).Then.Wait(VictorySeconds - BossFallsFor - 2 * ComesIn).FadeTo(0, ComesIn).Then.Call(HideVictory);
    }

    void HideVictory()
    {
        victory.StopMotions();
        victory.Active = false;
    }

    /// <summary>On the ribbon in place of the words; around it the hero has something to say.</summary>
    void ShowPrize(double gold)
    {
        victory.Text = "";
        prize.Text = $"+{Readable.Coins(gold)}";
        prize.Active = true;
        prize.PopIn(delay: 0);
    }

    void ThrowConfetti()
    {
        foreach (float ahead in (ReadOnlySpan<float>)[-1.5f, 1, 3.5f]) GamePrefabManager.getInstance().Burst(Confetti.Sprays, battle.hero.Node.Position + new Vector2(ahead, 0.5f), size: 1.2f);
    }

    /// <summary>The first time that nothing covers it, it comes flying, so that nobody overlooks it.</summary>
    void DoAnimTutBtnBoss()
    {
        if (GamePlayerPrefs.GetInt(ButtonWasSeen) > 0) return;
        GamePlayerPrefs.SetInt(ButtonWasSeen, 1);
        Vector2 place = btnAttackBoss.Position;
        (btnAttackBoss.Position, btnAttackBoss.Scale) = (place + new Vector2(-50, 250), new(2));
        btnAttackBoss.MoveTo(place, 1, Ease.InCubic).ScaleTo(1, 1, Ease.InCubic).InRealTime();
    }

    IEnumerator<Wait> PointAtButton()
    {
        while (!btnAttackBoss.IsAwake || !PopupHandTutorial.CanShow())
        {
            if (WasEverPressed) yield break;
            yield return Wait.Seconds(HintsEvery);
        }
        if (!WasEverPressed) PopupHandTutorial.Show(btnAttackBoss, "bottom");
    }

    void OnClickBtnBoss()
    {
        btnAttackBoss.Active = false;
        DBHelper.SetUserProperty(ButtonWasPressed, "1");
        InGameBase.instance?.OnClickBossWave();
    }
}
