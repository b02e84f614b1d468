using Velduran.Engine;

namespace Velduran;

/// <summary>
/// Leads a trial or daily event from its first room to its summary and back to the story, and keeps it on the disk meanwhile:
/// <c>if (SceneHome.DoStartChallenge(index)) PerkRun.Begin();</c>
/// </summary>
sealed partial class PerkRun(BattleController battle) : Component, IBattleListener
{
    /// <summary>Seconds of game time in which the end of a fight is seen.</summary>
    const float CheersFor = 1.6f, SummaryAfter = 2.2f, DarkensFor = 0.5f;

    readonly GameDataManager run = GameDataManager.getInstance();
    readonly InGameManager game = InGameManager.getInstance();

    /// <summary>The part of his health with which the hero comes back into a room; 0 when he has.</summary>
    float savedHealth;

    /// <summary>Those that the hero had when this room began.</summary>
    float coinsBefore;

    /// <summary>The first wave of a room is there: what is gained from now on is gained again if the room begins anew.</summary>
    bool isRoomUnderWay;

    /// <summary>From the start until the story goes on, so also during the summary.</summary>
    public static bool IsOn => Current != null;

    public static PerkRun? Current => SceneHome.instance?.perkRun is { Room: not null } running ? running : null;

    /// <summary>That is played, or about to be.</summary>
    public RunBattle? Room { get; private set; }

    InGameBase Owner => battle.inGameBase;

    /// <summary>Only trials know them: a daily event pays for what was reached.</summary>
    bool HasExtraLife => Room is TrialBattle && DBHelper.GetGameData()?.revive > 0 && run.m_CountSaveMe < run.GetMaxReviveCount();

    /// <summary>Plays what one of the home screen's DoStart… has just prepared.</summary>
    public static void Begin() => SceneHome.instance?.perkRun.Open();

    /// <summary>For what must wait until a run, or the march against the Ember Lord, is over; true when the player was told so.</summary>
    public static bool RefusesMeanwhile()
    {
        bool isBusy = IsOn || BalrogRun.IsOn;
        if (isBusy) Toast.showToast("Ingame/run_first");
        return isBusy;
    }

    /// <summary>The player leaves at once and gets nothing; too late once it is decided.</summary>
    public void Quit()
    {
        if (!game.IS_ON_GAME) return;
        QZGameLog.LogRunQuit();
        GameTracking.ClearCurrentMission();
        if (MyUtils.IsDailyEventMode(run.m_GameMode)) DailyEventUtils.LogTrackEndDailyEvent(run.m_GameMode, "quit");
        Close();
        ReturnToStory();
    }

    /// <summary>After the summary. The prize of a trial waits on its card, and the next daily event beside the last.</summary>
    public void GoHome()
    {
        battle.Close();
        battle.Darken(DarkensFor);
        battle.After(DarkensFor, () =>
        {
            if (Room is TrialBattle && TrialUtils.HasPrizeWaiting()) UITrials.getInstance().ShowAgain();
            else if (Room is DailyBattle && DailyEventUtils.HasFreePlay()) PopupDailyEvent.getInstance().ShowAgain();
            Close();
            ReturnToStory();
        });
    }

    public void Save()
    {
        if (!game.IS_ON_GAME) return;
        if (isRoomUnderWay) run.SaveMissionWithWhatIsUsed();
        else run.SaveMission(isClearData: false, (int)Owner.GetTimer());
    }

    protected override void Created()
    {
        PerkPopups.ForceDestroy();
        (run.m_OnLevelUp, run.m_OnPerkGained) = (OnLevelUp, OnPerkGained);
    }

    /// <summary>Whoever did not want to go on has said so at the start of the game. The story must be there first, to be left.</summary>
    protected override void FirstFrame()
    {
        if (GameDataManager.IsSavedMission()) StartAfter(0, Open);
    }

    /// <summary>What is saved stays for the next home screen.</summary>
    protected override void Destroyed()
    {
        if (Room == null) return;
        game.IS_ON_GAME = false;
        PerkPopups.ForceDestroy();
        run.ReturnToStory();
    }

    /// <summary>Something else has taken the field, such as the story in place of a room that cannot be played.</summary>
    void IBattleListener.BattleSpawned()
    {
        if (Room == null || battle.Mode == Room) return;
        Close();
        Owner.LoadHero();
    }

    void IBattleListener.BattleStarted()
    {
        if (Room == null) return;
        HeroModel hero = battle.hero.m_HeroDataCurrent;
        if (savedHealth > 0) hero.m_HP = hero.m_MaxHP * savedHealth;
        (savedHealth, mayChoose, isRoomUnderWay, coinsBefore) = (0, true, false, run.m_CoinCollected);
        battle.hero.UpdateHP(trails: false);
        QZGameLog.LogRoomStart(battle.hero);
        Save();
    }

    void IBattleListener.WaveStarted() => isRoomUnderWay = Room is { PaysOnce: false };

    void Open()
    {
        run.InitRoom(isTest: false);
        if (RunBattle.Of(run) is not { } room)
        {
            run.ClearMissionData();
            run.ReturnToStory();
            return;
        }
        SceneHome.instance!.panelBottom.ForceCloseTab();
        ArtStore.Shared.Prepare("perks", "icons/perks");
        battle.hero.m_OnHitted += CountHit;
        Enter(room);
        if (run.isContinueGame) GoOn();
        else StartAnew();
        Owner.TrackNewPlaythrough();
        Owner.TrackMinute(60);
    }

    void StartAnew()
    {
        run.m_RunID = Guid.NewGuid().ToString();
        run.InitWeaponPerk(run.HeroWeapon);
        OweFirstChoices();
        Owner.OpenMission(secondsPlayed: 0);
        Save();
    }

    void GoOn()
    {
        run.m_CountResume++;
        run.SaveMissionWithResumeTime();
        savedHealth = Math.Min(run.m_HPRatio, 1);
        run.InitWeaponPerk(run.HeroWeapon);
        Owner.OpenMission(run.m_TimePlayed);
        if (run.m_PopupPerkOrder.Contains(PopupPerkType.PerkLevelUp)) run.isLevelingUp = true;
        else run.CheckLevelUp();
    }

    void Enter(RunBattle room)
    {
        (Room, room.OnDone, mayChoose) = (room, OnDone, false);
        Owner.StartBattleDungeon(room).Forget();
    }

    void CountHit(DamModel hit)
    {
        run.m_HeroHittedCount++;
        run.m_HP50P &= battle.hero.m_HeroDataCurrent.m_HP >= battle.hero.m_HeroDataCurrent.m_MaxHP / 2;
    }

    void OnDone(bool isWin)
    {
        isRoomUnderWay = false;
        run.CollectCoin(Math.Max(0, run.m_CoinsOfFallen - run.m_CoinCollected));
        if (isWin) QZGameLog.LogRoomClear(battle.hero, Owner.GetTimeRoom());
        else QZGameLog.LogRoomEnd(battle.hero, Owner.GetTimeRoom());
        if (isWin && !Room!.IsLastRoom) Start(GoToNextRoom());
        else if (!isWin && HasExtraLife) Start(TryAgain());
        else Finish(isWin);
    }

    /// <summary>The won room is behind the player at once, so that an interruption neither repeats it nor its chest.</summary>
    IEnumerator<Wait> GoToNextRoom()
    {
        int wonRound = run.m_CurRound++;
        battle.hero.HealHero(battle.hero.m_HeroDataCurrent.m_MaxHP, showText: false);
        run.m_PopupPerkOrder.Enqueue(PopupPerkType.PerkChest);
        if (DBHelper.GetDBRoom(run.m_CurWorld, wonRound) is { } room) OweVisits(room);
        Save();
        mayChoose = false;
        yield return Wait.Seconds(CheersFor);
        mayChoose = true;
        yield return Wait.Until(() => IsNothingOwed);
        Task advertisement = AdMoments.ShowAfterRoom(wonRound);
        advertisement.Forget();
        yield return Wait.Until(() => advertisement.IsCompleted);
        Enter(RunBattle.Of(run)!);
    }

    /// <summary>The hero gets up as he is and meets the same room from its first wave. It pays its coins again, so those of this attempt go.</summary>
    IEnumerator<Wait> TryAgain()
    {
        OfflineLogic.UsingRevive();
        run.m_CountSaveMe++;
        run.m_CountSaveByTicket++;
        run.m_CoinsOfFallen = run.m_CoinCollected;
        run.CollectCoin(coinsBefore - run.m_CoinsOfFallen);
        Save();
        mayChoose = false;
        yield return Wait.Seconds(CheersFor);
        Toast.showToast("Ingame/revived");
        savedHealth = GameConfigManager.CF_SAVE_ME_HP_RATIO;
        battle.StartBattle();
    }

    /// <summary>It is paid now; the summary only shows it.</summary>
    void Finish(bool isWin)
    {
        run.DropNotices();
        Owner.CancelTrackMinute();
        OfferData paid = isWin && Owner.DoRoomComplete() ? Owner.DoMissionComplete() : Owner.DoMissionFail() ?? new();
        var result = new RunResult(Room!.Title, Room.Mode, isWin, Owner.GetTimer(), run.m_KilledMobTotal + run.m_KilledEliteTotal + run.m_KilledBossTotal, paid)
        {
            Defeat = Room.Defeat, Prize = isWin ? (Room as TrialBattle)?.Prize : null,
        };
        battle.After(SummaryAfter, () => UIMissionComplete.getInstance().Show(result));
    }

    void Close()
    {
        StopRoutines();
        (Room, isChoosing) = (null, false);
        Owner.AbandonMission();
        Owner.CancelTrackMinute();
        PerkPopups.ForceHide();
        UIApplyPerkInGame.ForceHide();
        run.ReturnToStory();
    }

    /// <summary>With a hero who never had a perk.</summary>
    void ReturnToStory()
    {
        Owner.LoadHero();
        Owner.SetupBattle();
    }
}
