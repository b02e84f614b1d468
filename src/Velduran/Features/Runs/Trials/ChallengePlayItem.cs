/*
 * Draws one trial as a card from which it can be started or its prize collected. SetChallengeMode
 * stores the trial, fills in difficulty and prize, and calls UpdateMissionStatus, which asks
 * TrialUtils for the state and shows the button or label that fits. Playing leads into a new run;
 * claiming pays the prize and refreshes the card by itself, without the list. The click handlers
 * read the stored trial, so SetChallengeMode must come before them.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>One trial: how hard it is, its prize, and the way into it or to the prize.</summary>
sealed class ChallengePlayItem : Panel
{
    static readonly Color[] colours = [Theme.Lime, Theme.Gold, Theme.Red];

    readonly Label txtDifficult = new("", Theme.Button.Sized(23)) { Size = new(144, 34), Anchor = At.Top, Position = new(0, 10), Align = At.Middle };
    readonly ItemReward itemReward = new(84) { Anchor = At.Top, Position = new(0, 46) };
    readonly Label txtStrength = new("", Theme.Amount.Sized(16)) { Size = new(156, 66), Anchor = At.Top, Position = new(0, 132), Align = At.Middle, Lines = 3 };
    readonly Label txtClaim = new("Common/claimed", Theme.ButtonSmall.In(Theme.Lime)) { Size = new(144, 64), Anchor = At.Bottom, Position = new(0, -14), Align = At.Middle };
    readonly Button btnPlay = Way("btnPlay", Style.Yellow, "Challenge/play"), btnClaim = Way("btnClaim", Style.Green, "Common/claim");
    /// <summary>
    /// Stays switched off for good, so that a tap lands in OnRefused and the player is told what to
    /// win first.
    /// </summary>
    readonly Button btnLock = Way("btnLock", Style.Gray, icon: "ui/lock");
    DBChallengeMode dataChallengeMode = null!;

    public ChallengePlayItem() : base("ui/panel_dark")
    {
        Size = new(164, 280);
        (btnPlay.OnClick, btnClaim.OnClick) = (() => OnClickPlay().Forget(), () => OnClickGetReward().Forget());
        (btnLock.IsOff, btnLock.OnRefused) = (true, ExplainLock);
        // The notice can be set once, because UpdateMissionStatus shows this button only while a
        // prize waits.
        btnClaim.ShowNotice();
        Compose(txtDifficult, itemReward, txtStrength, txtClaim, btnPlay, btnClaim, btnLock);
    }

    public void SetChallengeMode(DBChallengeMode trial)
    {
        (dataChallengeMode, Name) = (trial, $"trial_{trial.index}");
        txtDifficult.Text = NameOf(trial.number);
        // Trial numbers start at 1 and the array at 0: 1 gives lime and 3 gives red. The clamp
        // keeps other numbers inside the array, so 5 is red as well.
        txtDifficult.Style = txtDifficult.Style.In(colours[Math.Clamp(trial.number, 1, colours.Length) - 1]);
        // The assignment is also the test: a trial without rewards hides the slot, and the first
        // element is never taken from an empty list.
        if (itemReward.Active = trial.rewards.Count > 0) itemReward.SetData(trial.rewards.Shown(isClaimed: TrialUtils.StateOf(trial) == TrialState.Claimed)[0]);
        UpdateMissionStatus();
    }

    void UpdateMissionStatus()
    {
        TrialState state = TrialUtils.StateOf(dataChallengeMode);
        (btnLock.Active, btnPlay.Active) = (state == TrialState.Locked, state == TrialState.Open);
        (btnClaim.Active, txtClaim.Active) = (state == TrialState.Won, state == TrialState.Claimed);
        if (txtStrength.Active = state is TrialState.Locked or TrialState.Open) TellStrength();
        itemReward.Color = state == TrialState.Locked ? Theme.Locked : Color.White;
        itemReward.ShowChecked(state == TrialState.Claimed);
    }

    /// <summary>Told by the story, where the player knows how far he is; red for whoever is not there yet.</summary>
    void TellStrength()
    {
        if (TrialBattle.HardestBelow(dataChallengeMode) is not { } below) return;
        (int world, int level, int chapter) = DBHelper.GetChapterIndexByDB(below);
        // White once the story chapter that the trial is compared with has been cleared, red until
        // then.
        txtStrength.Style = txtStrength.Style.In(GameUtils.IsClearStoryModeChapter(world, level, chapter) ? Color.White : Theme.Red);
        txtStrength.Text = string.Format(LanguageUtils.GetLocalizeShort("stronger_than", LanguageCategory.Challenge), GameUtils.GetStoryModeChapterName(world, level, chapter));
    }

    async Task OnClickPlay()
    {
        // The order matters: the player must first agree to leave a fight, and only then is the
        // trial started. If either step says no, the popups stay open and no run begins.
        if (!await InGameBase.MayLeaveFight() || !SceneHome.DoStartChallenge(dataChallengeMode.index)) return;
        PopupManager.getInstance().HideAll();
        PerkRun.Begin();
    }

    async Task OnClickGetReward()
    {
        // Without a payment the card stays as it is. After one, the card is refreshed before the
        // shower is awaited, so the claim button does not linger during the animation.
        if (Claiming.Tell(OfflineLogic.ClaimTrial(dataChallengeMode)) is not { } paid) return;
        UpdateMissionStatus();
        await RewardShower.ShowReward(paid.data);
    }

    /// <summary>
    /// Names the difficulty one below this trial: a locked number 3 asks for a win at number 2.
    /// </summary>
    void ExplainLock() => Toast.showToast(string.Format(LanguageUtils.GetLocalizeShort("win_first", LanguageCategory.Challenge), NameOf(dataChallengeMode.number - 1)));

    static string NameOf(int number) => LanguageUtils.GetLocalizeShort(TrialUtils.DifficultyOf(number));

    /// <summary>
    /// The buttons share one size and place at the foot of the card, which works because
    /// UpdateMissionStatus shows at most one of them.
    /// </summary>
    static Button Way(string name, Style style, string text = "", string icon = "") =>
        new(name, style, text, icon) { Size = new(144, 66), Anchor = At.Bottom, Position = new(0, -12), Letters = Theme.Button.Sized(23) };
}
