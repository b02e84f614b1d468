using Velduran.Engine;

namespace Velduran;

// What is open, what waits there, and what opens by itself once the player has time for it.
sealed partial class SceneHome
{
    const float PauseAfterPopup = 0.5f;

    Routine? homeChecks;

    /// <summary>The player looks at the battle or the dungeons, and nothing else is open.</summary>
    public bool CanShowTut() =>
        PopupManager.getInstance().m_PopupShowCount == 0 && !PopupTutorialMask.m_IsShowing && m_CurHomeSubScreen is HomeSubScreen.None or HomeSubScreen.Dungeon
        && battle is { Mode: StoryBattle, ENABLE_TUT: true };

    /// <summary>The player was busy elsewhere when the first boss won.</summary>
    bool IsFirstDefeatUntold => battle.m_LoopNormalWave && !GameFeaturesUtils.IsUnlockedFeature(GameFeature.Defeat);

    /// <summary>What is counted by the day begins anew after midnight, also when nobody closes the game.</summary>
    public void CheckNewDay()
    {
        bool isNew = false;
        foreach (Func<bool> beginsAnew in HomeFeatures.NewDay) isNew |= beginsAnew();
        DailyQuestUtils.RecordLoginDailyQuest();
        if (isNew) CheckNotiFeatures();
    }

    /// <summary>Shows where something waits. Call it after any change that may matter.</summary>
    public void CheckNotiFeatures()
    {
        panelBottom.UpdateUI();
        for (int i = 0; i < buttons.Count; i++) buttons[i].ShowNoticeOn((UiNode)roundButtons.Children[i], buttons[i].IsOpen);
        if (!MyTimeManager.m_IsSyncTimeWithServer) CheckAgainWithServerTime();
    }

    /// <summary>Shows what is open to the player, and what waits there.</summary>
    public void CheckGameFeaturesUnlockStatus()
    {
        for (int i = 0; i < buttons.Count; i++)
            roundButtons.Children[i].Active = buttons[i].IsOpen;
        UIHeader.getInstance().btnX2.Active =
            GameFeaturesUtils.IsUnlockedFeature(GameFeature.X2Speed) || GameFeaturesUtils.CanUnlockFeature(GameFeature.X2Speed);
        skillController.UpdateUnlockSkill();
        CheckNotiFeatures();
    }

    /// <summary>Opens whatever the player has earned meanwhile. What a tutorial leads to waits for a calm moment, one at a time.</summary>
    public void CheckNewFeaturesUnlock()
    {
        if (CanShowTut()) TutorialMgr.Resume();
        foreach (GameFeature feature in GameFeaturesUtils.GetListNewFeatureUnlock())
        {
            if (!TutorialTrigger.HasTutorial(feature)) GameFeaturesUtils.Unlock(feature);
            else if (CanShowTut()) TutorialTrigger.TriggerGameFeatureTut(feature);
        }
    }

    /// <summary>Opens what opens by itself, if the player has time for it.</summary>
    public void CheckForceShowPopup()
    {
        foreach (Func<bool> opens in HomeFeatures.OpeningThemselves)
            if (!CanShowTut() || opens()) break;
    }

    public void OnUnlockFeature()
    {
        CheckGameFeaturesUnlockStatus();
        NotificationCenter.PostNotification(this, GameEvent.EVENT_UNLOCK_FEATURE);
    }

    /// <summary>The player has time again: what was earned opens, and after that what opens by itself.</summary>
    public void StartHomeChecks()
    {
        homeChecks?.Stop();
        homeChecks = Start(HomeChecks());
    }

    /// <summary>Deals and gifts go by the server's clock.</summary>
    async void CheckAgainWithServerTime()
    {
        if (await MyTimeManager.LoadServerTime() && !IsGone) CheckNotiFeatures();
    }

    void OnChangeHomeTab()
    {
        bool isInSight = m_CurHomeSubScreen == HomeSubScreen.None;
        overBattle.StopMotions();
        overBattle.FadeTo(isInSight ? 1 : 0, UIBottomHome.FadeSeconds).InRealTime();
        if (isInSight) StartHomeChecks();
    }

    void OnHidePopup(Popup popup)
    {
        CheckNotiFeatures();
        if (CanShowTut()) StartHomeChecks();
    }

    /// <summary>Meanwhile the player may have opened something, so each step looks first.</summary>
    IEnumerator<Wait> HomeChecks()
    {
        yield return Wait.RealSeconds(PauseAfterPopup);
        if (CanShowTut() && IsFirstDefeatUntold) TutorialTrigger.TriggerTutDefeat();
        if (CanShowTut()) CheckNewFeaturesUnlock();
        CheckForceShowPopup();
        uiQuestQueue.UpdateUI();
    }
}
