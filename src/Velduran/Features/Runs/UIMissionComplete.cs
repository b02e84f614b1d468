/*
 * Shows how a run ended and then takes the player home. Show stores the result, UpdateUI decides
 * from it which lines are active and fills them, and PlayResultTween lets those lines grow in one
 * by one before it frees the buttons. From there the player can double the gold through a video,
 * or continue, which closes the summary, ends the run and may bring an advertisement. The popup is
 * a singleton that can be shown again, so each Show has to set the state of the lines anew.
 */
using Microsoft.Xna.Framework;
using Velduran.Engine;

namespace Velduran;

/// <summary>How a run has ended.</summary>
/// <param name="Reward">Is paid already.</param>
sealed record RunResult(string Title, GameMode Mode, bool IsWin, float Seconds, int Kills, OfferData Reward)
{
    /// <summary>Why it was lost.</summary>
    public string Defeat { get; init; } = "";

    /// <summary>Is still to be claimed.</summary>
    public ItemRewardData? Prize { get; init; }
}

/// <summary>The summary of a run, line by line; a tap shows all of it at once. Only the gold for a video is paid here.</summary>
sealed class UIMissionComplete : SingletonPopup<UIMissionComplete>
{
    /// <summary>
    /// A pause, then the time for each active line: eight lines take 0.5 + 8 × 0.3 = 2.9 seconds.
    /// </summary>
    const float AppearSeconds = 0.5f, LineSeconds = 0.3f;

    readonly Banner m_WinPanel = new("Ingame/time_victory"), m_LosePanel = new("Ingame/defeat", isVictory: false);
    readonly Label txtChapter = new("", Theme.Title.Sized(34).In(Theme.Gold)) { Size = new(560, 50), Align = At.Middle };
    readonly Label txtResult = Figure(), txtKillCount = Figure(), txtGoldCount = Figure();
    readonly Label txtBestTime = new("", Theme.Title.Sized(26)) { Size = new(560, 44), Align = At.Middle };
    readonly Label txtDefeat = new("", Theme.Warm.Sized(23)) { Size = new(560, 64), Lines = 2, Align = At.Middle };
    readonly OwnedPerks perks = new(slot: 74, showsStars: true);
    readonly ItemReward goldItem = new(128) { Anchor = At.Middle }, prizeItem = new(84);
    readonly UiNode timeRow, killRow, goldRow, prizeRow, rewardHolder, buttons;
    readonly ButtonRewardedVideo btnDoubleGold;
    /// <summary>
    /// Null until the first Show; the lambdas of the constructor read it only when they are called.
    /// </summary>
    RunResult result = null!;
    Motion intro;

    public UIMissionComplete()
    {
        timeRow = Line(Icon("ui/clock"), "Ingame/run_time", txtResult);
        killRow = Line(Icon("ui/boss_skull"), "Ingame/kills", txtKillCount);
        goldRow = Line(Icon("icons/currency/gold"), "Ingame/run_gold", txtGoldCount);
        rewardHolder = new Showcase { Size = new(520, 170), Content = [goldItem] };
        // The figure is left empty, since the prize item in the icon's place shows what was won;
        // its 84 pixels need the taller line.
        prizeRow = Line(prizeItem, "Ingame/run_prize", Figure(), height: 104);
        btnDoubleGold = new("btnDoubleGold", "clear_gold_x2", "Ingame/double_gold")
        {
            Size = new(250, 92), OnAsked = () => QZGameLog.LogEvent(QZGameLogCode.gold_mission_x2, ("bonus_gold", $"{result.Reward.gold}")), OnReward = DoubleGold,
        };
        buttons = new Row(gap: 20)
        {
            Content = [btnDoubleGold, new Button("btnContinue", Style.Yellow, "Ingame/run_receive") { Size = new(250, 92), IsBack = true, OnClick = OnClickReceiveReward }],
        };
    }

    protected internal override bool isPopupCount => false;

    bool IsRaid => result.Mode == GameMode.BossRaid;

    /// <summary>In the order of their coming.</summary>
    IEnumerable<UiNode> Lines => new[] { txtChapter, txtDefeat, timeRow, txtBestTime, killRow, goldRow, prizeRow, perks, rewardHolder, buttons }.Where(line => line.Active);

    public void Show(RunResult ended)
    {
        // Must be set before the rest, because PlayPopupSound, UpdateUI and IsRaid read it.
        result = ended;
        // Perk popups and toasts left from the fight are cleared away first, so that they do not
        // lie over the summary.
        PerkPopups.ForceHide();
        Toast.forceHideToast();
        Show();
        UpdateUI();
        // Follows UpdateUI, because only lines that are active by now are animated.
        PlayResultTween();
        QZGameLog.LogRunComplete(result.IsWin);
        GameTracking.ClearCurrentMission();
    }

    protected override void PlayPopupSound()
    {
        if (result.IsWin) SoundConfig.getInstance().PlaySoundVictory();
        else SoundConfig.getInstance().PlaySoundPopupDefeat();
    }

    protected override UiNode Build() => new Backdrop(Theme.Night, Theme.Night, rays: 1300, glow: (1100, Theme.Dusk), focus: new(320, 260), raysAlpha: 0.3f)
    {
        OnClick = () => intro.Finish(),
        Content =
        [
            new Column(gap: 14)
            {
                Anchor = At.Middle, Align = At.Middle,
                Content = [m_WinPanel, m_LosePanel, txtChapter, txtDefeat, timeRow, txtBestTime, killRow, goldRow, prizeRow, perks, rewardHolder, buttons],
            },
        ],
    };

    /// <summary>
    /// A raid swaps the lines for kills and gold for the sentence about bosses. The gold showcase
    /// depends on the amount alone, so a raid with gold has it too, but without the offer to double
    /// it.
    /// </summary>
    void UpdateUI()
    {
        (m_WinPanel.Active, m_LosePanel.Active) = (result.IsWin, !result.IsWin);
        (txtBestTime.Active, killRow.Active, goldRow.Active) = (IsRaid, !IsRaid, !IsRaid);
        (txtDefeat.Active, txtDefeat.Text) = (result.Defeat != "", result.Defeat);
        prizeRow.Active = result.Prize != null;
        rewardHolder.Active = result.Reward.gold > 0;
        btnDoubleGold.Active = rewardHolder.Active && !IsRaid;
        txtChapter.Text = result.Title;
        // The cast cuts fractions off: 60.9 seconds are shown as 60.
        txtResult.Text = MyUtils.ConvertSecondsToTime((int)result.Seconds);
        txtKillCount.Text = Readable.Number(result.Kills);
        // In a raid the kill count appears here, put in place of {value}, as the line for kills is
        // hidden.
        txtBestTime.Text = LanguageUtils.GetLocalizeShort("text_boss_killed", LanguageCategory.Ingame).Replace("{value}", $"{result.Kills}");
        ShowGold(result.Reward.gold);
        if (result.Prize is { } prize) prizeItem.SetData(prize);
    }

    void ShowGold(double gold)
    {
        // The label and the item are fed from one reward. The item keeps it as its data, which
        // OnClickReceiveReward later passes to the count effect, so a doubled amount is carried
        // along.
        ItemRewardData found = new() { type = RewardType.gold, count = gold };
        txtGoldCount.Text = gold > 0 ? RewardLook.CountOf(found) : "0";
        goldItem.SetData(found);
    }

    void PlayResultTween()
    {
        (result.IsWin ? m_WinPanel : m_LosePanel).PopIn(delay: 0);
        // An intro from an earlier Show could otherwise run on, and its last step would free the
        // buttons too soon.
        intro.Stop();
        // Locked until the last step of the intro, so that a tap meant to hurry the lines does not
        // press a button.
        buttons.IsTouchable = false;
        intro = this.Begin().Wait(AppearSeconds).InRealTime();
        foreach (UiNode line in Lines)
        {
            // The loop scales the lines to nothing right away, while their growing is queued one
            // behind the other. Keeping the newest link in intro lets the backdrop's tap finish
            // the chain.
            line.Scale = Vector2.Zero;
            intro = intro.Then.Count(0, 1, LineSeconds, size => line.Scale = new(size), Ease.OutBack);
        }
        intro = intro.Then.Call(() => buttons.IsTouchable = true);
    }

    void DoubleGold()
    {
        // The button's visibility doubles as the mark that the offer is still open. It is cleared
        // before the payment, so a second call ends here and pays nothing.
        if (!btnDoubleGold.Active) return;
        btnDoubleGold.Active = false;
        // Gets the single amount, because the run's own gold has been paid already; only the
        // display shows twice as much, such as 168,600 for 84,300.
        OfflineLogic.DoubleRunGold(result.Reward.gold);
        UIHeader.getInstance().UpdateUI();
        ShowGold(2 * result.Reward.gold);
        goldItem.PopIn(delay: 0);
        SoundConfig.getInstance().PlaySoundClaimReward();
    }

    void OnClickReceiveReward()
    {
        // A further tap once the popup is no longer shown would otherwise send the run home and
        // ask for the advertisement again.
        if (!IsShown) return;
        UIHeader.getInstance().UpdateCountFx();
        // Started before Hide, since the effect sets out from the gold item on this popup.
        if (rewardHolder.Active) CountFXManager.getInstance().ShowFXCountRewards(goldItem, goldItem.data);
        Hide();
        FinishAction();
    }

    void FinishAction()
    {
        // Without a current run there is nothing to leave, and the step is passed over.
        PerkRun.Current?.GoHome();
        if (result.IsWin) CheckShowInter();
    }

    /// <summary>Who has ever bought something is spared.</summary>
    static void CheckShowInter()
    {
        // A missing record compares as null with 0, which is false, so no advertisement comes when
        // the purchases are unknown. The call is not awaited, so the way home does not wait for
        // it.
        if (QZAdUtils.CheckShowAdEndGameWin() && DBHelper.GetGameData()?.data?.purchase_count == 0) QZAdUtils.ShowInterstitial("storymode_complete").Forget();
    }

    static Label Figure() => new("", Theme.Title.Sized(28));

    static Image Icon(string name) => new(name) { Size = new(46) };

    static Panel Line(UiNode icon, string name, Label figure, float height = 72) => new("ui/panel_dark")
    {
        Size = new(520, height), Blocks = false,
        Content =
        [
            new Row(Theme.IconGap)
            {
                Stretch = Stretch.Both, Padding = new(20, 0, 24, 2),
                Content = [icon, new Label(name, Theme.Warm.Sized(23)) { Stretch = Stretch.Width }, figure],
            },
        ],
    };
}
