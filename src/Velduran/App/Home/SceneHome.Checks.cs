using Velduran.Engine;

namespace Velduran;

// What is open, what waits there, and what opens by itself once the player has time for it.
sealed partial class SceneHome
{
    const float PauseAfterPopup = 0.5f, ButtonsAreTrueWithin = 3;
    const double DefeatHurtsFor = 300, NewsSettleWithin = 300;

    /// <summary>Who gets a dozen features at once is not shown them all.</summary>
    const int MostReveals = 3;

    /// <summary>A third lesson is not taken in. It waits for the next chapter, a while where a boss is in the way, or until the player asks for it.</summary>
    const int MostNewsOfChapter = 2;

    readonly List<GameFeature> unrevealed = [];
    Routine? homeChecks;
    double lostAt = double.NegativeInfinity, newsAt;
    bool hasDisturbed;
    int newsOfChapter;

    /// <summary>
    /// The calm moment that everything waits for that comes by itself, be it a lesson, news, a question or an offer: the
    /// player watches and has a hand free, no boss comes or fights, no reward flies, and the last of its kind was a moment ago.
    /// </summary>
    public bool CanShowTut() => IsWatching && !IsInBigFight && !RewardBurst.IsSeen && TutorialMgr.MayBegin;

    /// <summary>The player looks at the story's battle or the dungeons, and nothing else is open.</summary>
    public bool IsWatching =>
        PopupManager.getInstance().m_PopupShowCount == 0 && !PopupTutorialMask.m_IsShowing && m_CurHomeSubScreen is HomeSubScreen.None or HomeSubScreen.Dungeon
        && battle is { Mode: StoryBattle, ENABLE_TUT: true } && PopupUnlockNewFeature.Existing is not { IsShown: true };

    /// <summary>A boss, a run or a dungeon before the player's eyes.</summary>
    public bool IsInBigFight => m_CurHomeSubScreen == HomeSubScreen.None && !(battle is { Mode: StoryBattle, ENABLE_TUT: true } && !battle.IsLastWave);

    /// <summary>Nobody buys in a temper: after a defeat offers wait for the next victory, or until it is forgotten.</summary>
    public bool HasJustLost => Clock.RealNow < lostAt + DefeatHurtsFor;

    bool HasRoomForNews => newsOfChapter < MostNewsOfChapter || Clock.RealNow > newsAt + NewsSettleWithin;

    /// <summary>The player was busy elsewhere when the first boss won.</summary>
    bool IsFirstDefeatUntold => battle.m_LoopNormalWave && !GameFeaturesUtils.IsUnlockedFeature(GameFeature.Defeat);

    /// <summary>What is counted by the day begins anew after midnight, also when nobody closes the game.</summary>
    public void CheckNewDay()
    {
        if (!HomeFeatures.CheckNewDay()) return;
        CheckNotiFeatures();
        StartHomeChecks();
    }

    /// <summary>Shows which buttons there are, and where something waits. Call it after any change that may matter.</summary>
    public void CheckNotiFeatures()
    {
        foreach (HomeFeature entry in HomeFeatures.All) ShowPlace(entry);
        if (!MyTimeManager.m_IsSyncTimeWithServer) CheckAgainWithServerTime().Forget();
    }

    /// <summary>Shows what is open to the player, and what waits there.</summary>
    public void CheckGameFeaturesUnlockStatus()
    {
        UIHeader.getInstance().btnX2.Active =
            GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed) || GameFeaturesUtils.CanUnlockFeature(GameFeature.X2Speed);
        skillController.UpdateUnlockSkill();
        CheckNotiFeatures();
    }

    /// <summary>Opens whatever the player has earned meanwhile. What a tutorial leads to waits for a calm moment, one at a time.</summary>
    public void CheckNewFeaturesUnlock()
    {
        if (CanShowTut()) TutorialMgr.Resume();
        foreach (GameFeature feature in GameFeaturesUtils.GetListNewFeatureUnlock().OrderBy(TutorialTrigger.OpensWithTutorial))
        {
            if (!TutorialTrigger.OpensWithTutorial(feature)) UnlockAndTell(feature);
            else if (CanShowTut() && HasRoomForNews)
            {
                TutorialTrigger.TriggerGameFeatureTut(feature);
                CountNews();
            }
        }
    }

    /// <summary>Opens what opens by itself, if the player has time for it.</summary>
    public void CheckForceShowPopup() => Disturb(static () =>
        HomeFeatures.OpeningThemselves.Where(static each => !HomeTrigger.IsOffer(each.Turn)).Any(static each => each.TryOpen()) || HomeTrigger.TriggerHomeScene());

    /// <summary>For one thing that comes by itself: after it the player is left alone for a moment.</summary>
    public void Disturb(Func<bool> tryOpen)
    {
        if (CanShowTut() && tryOpen() && PopupManager.getInstance().IsAnyOpen) hasDisturbed = true;
    }

    /// <param name="opened">The entries of what has just opened.</param>
    public void OnUnlockFeature(IEnumerable<HomeFeature> opened)
    {
        if (hasStarted)
            foreach (HomeFeature entry in opened) entry.OnStart?.Invoke();
        CheckGameFeaturesUnlockStatus();
        NotificationCenter.PostNotification(this, GameEvent.EVENT_UNLOCK_FEATURE);
    }

    /// <summary>The player has time again: what was earned opens, and after that what opens by itself.</summary>
    public void StartHomeChecks()
    {
        homeChecks?.Stop();
        homeChecks = Start(HomeChecks());
    }

    void ShowPlace(HomeFeature entry)
    {
        if (entry.Place is { } place) entry.Safely(() => Show(entry, place));
    }

    void Show(HomeFeature entry, HomePlace place)
    {
        if (place.Area == HomeArea.Tabs) panelBottom.Show(entry);
        else buttons.Show(entry);
        if (place.IsInMenu && PopupMainMenu.Existing is { IsShown: true } menu) menu.ShowTile(entry);
    }

    /// <summary>Time passes and the battle finishes quests, and neither tells. One place at a time, so that no frame asks them all.</summary>
    IEnumerator<Wait> KeepButtonsTrue()
    {
        HomeFeature[] placed = [.. HomeFeatures.All.Where(static entry => entry.Place != null)];
        for (int i = 0; i < placed.Length; i = (i + 1) % placed.Length)
        {
            yield return Wait.RealSeconds(ButtonsAreTrueWithin / placed.Length);
            ShowPlace(placed[i]);
        }
    }

    /// <summary>
    /// What is there from the start is no news, and a page shows its own. An offer is no gift: "Unlocked! No More Ads" would
    /// promise what is only for sale.
    /// </summary>
    public static bool IsNews(GameFeature feature) =>
        TutorialTrigger.OpensWithTutorial(feature) || HomePlace.Of(feature) is { Area: not (HomeArea.Tabs or HomeArea.Offers) } && GameFeaturesUtils.GetRequirement(feature) != "";

    /// <summary>No tutorial speaks for it.</summary>
    void UnlockAndTell(GameFeature feature)
    {
        GameFeaturesUtils.Unlock(feature);
        LockNotices.CheckNotiUnlockNotiMessenge(feature);
        if (!IsNews(feature) || ButtonOf(feature) == null || unrevealed.Count >= MostReveals) return;
        unrevealed.Add(feature);
        CountNews();
        StartHomeChecks();
    }

    void CountNews() => (newsOfChapter, newsAt) = (newsOfChapter + 1, Clock.RealNow);

    /// <summary>Whoever has been there needs no announcement.</summary>
    public void NoteVisit(GameFeature feature) => unrevealed.Remove(feature);

    /// <summary>Its icon flies to a button, which must be in sight: not behind a page, nor away for a dungeon.</summary>
    void RevealNext()
    {
        if (!CanShowTut() || m_CurHomeSubScreen != HomeSubScreen.None || !buttons.AreIn) return;
        if (unrevealed.Count == 0) return;
        GameFeature feature = unrevealed[0];
        unrevealed.RemoveAt(0);
        PopupUnlockNewFeature.getInstance().Show(feature);
        hasDisturbed = true;
    }

    /// <summary>Deals and gifts go by the server's clock.</summary>
    async Task CheckAgainWithServerTime()
    {
        if (await MyTimeManager.LoadServerTime() && !IsGone) CheckNotiFeatures();
    }

    void OnChangeHomeTab()
    {
        PopupManager.getInstance().ForgetWayBack();
        bool isInSight = m_CurHomeSubScreen == HomeSubScreen.None;
        // The header leads to the shop also from a dungeon or run, and a page needs the room and the tab bar.
        foreach (Panel cover in (ReadOnlySpan<Panel>)[dungeonCover, runCover]) (cover.Alpha, cover.IsTouchable) = (isInSight ? 1 : 0, isInSight);
        overBattle.StopMotions();
        overBattle.FadeTo(isInSight ? 1 : 0, UIBottomHome.FadeSeconds).InRealTime();
        if (isInSight) StartHomeChecks();
        else mainUpgradeController.SinkGrown();
    }

    void OnHidePopup(Popup popup)
    {
        if (PopupManager.getInstance().m_PopupShowCount == 0) HomeTrigger.Reset();
        if (hasDisturbed && !PopupManager.getInstance().IsAnyOpen)
        {
            TutorialMgr.BeginRest();
            hasDisturbed = false;
        }
        CheckNotiFeatures();
        if (IsWatching) StartHomeChecks();
    }

    /// <summary>After a tutorial the player plays for a moment first. Meanwhile he may have opened something, so each step looks.</summary>
    IEnumerator<Wait> HomeChecks()
    {
        yield return Wait.RealSeconds((float)TutorialMgr.RestLeft + PauseAfterPopup);
        yield return Wait.Until(static () => ApplicationManager.getInstance().HasAttention);
        if (CanShowTut() && IsFirstDefeatUntold) TutorialTrigger.TriggerTutDefeat();
        if (CanShowTut()) CheckNewFeaturesUnlock();
        if (CanShowTut()) OfferMgr.UpdateOfferList();
        RevealNext();
        CheckForceShowPopup();
        uiQuestQueue.UpdateUI();
    }
}
