/*
 * Offers a free reroll, a video or rubies, and counts what was used. Open sets the counts for an
 * offer, and UpdatePrice hides the buttons and lets ShowButtons choose among them a second later.
 * Each way ends in Roll, which mixes the run's offer, has the popup draw and deal again through
 * reRoll, and saves the run.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>
/// The ways to another offer: once a run for nothing with the talent; otherwise one video, and rubies at a rising price. They
/// come a moment after the offer, so that no tap meant for the battle spends anything.
/// </summary>
sealed class RerollButtons : Row
{
    const float ComeAfter = 1, ButtonWidth = 270, ButtonHeight = 98;
    const int RunsBeforeRerolls = 2;
    const string Words = "Default/REROLL";

    /// <summary>
    /// As written here, the price is 50 for count 0, 100 for 1 and 150 for 2.
    /// </summary>
    static readonly ConfigFormula price = new("ruby_reroll", "(count + 1) * 50", "count");

    readonly GameDataManager run = GameDataManager.getInstance();
    readonly IconText txtRuby = new("icons/currency/ruby", "", Theme.ButtonSmall, iconSize: 28);
    readonly Button btnFreeReroll, btnClaimAdRight, btnClaimRubyRight;
    readonly Action reRoll;
    /// <summary>
    /// Counts video and ruby rerolls alike; it sets the price and decides which paid buttons may
    /// show.
    /// </summary>
    int m_CountReRollNotFree;

    /// <param name="popupName">For the reports about the video.</param>
    public RerollButtons(string popupName, Action reRoll) : base(gap: 18)
    {
        (this.reRoll, Height) = (reRoll, ButtonHeight);
        btnFreeReroll = new("btnFreeReroll", Style.Yellow, Words) { OnClick = ClickFreeReroll, Content = [new Label("Common/free", Theme.ButtonSmall)] };
        btnClaimAdRight = new ButtonRewardedVideo("btnRerollAd", "reroll_ad_" + popupName, Words)
        {
            OnAsked = () => Report(QZGameLogCode.reroll_ad), OnReward = RollForPrice,
        };
        btnClaimRubyRight = new("btnRerollRuby", Style.Blue, Words) { OnClick = ClickRerollRuby, Content = [txtRuby] };
        foreach (Button button in All) (button.Size, button.Active) = (new(ButtonWidth, ButtonHeight), false);
        Compose(All);
    }

    /// <summary>Of any kind, since <see cref="Open"/>.</summary>
    public int m_CountReRoll { get; private set; }

    int ruby_require => (int)price.Evaluate(m_CountReRollNotFree);

    Button[] All => [btnFreeReroll, btnClaimAdRight, btnClaimRubyRight];

    /// <summary>Prices begin anew with every choice.</summary>
    public void Open()
    {
        // Both counts start from what the run has stored: with TimesMixed at 2 the video is out
        // and the formula gives 150.
        m_CountReRoll = m_CountReRollNotFree = run.TimesMixed;
        UpdatePrice();
    }

    public void Close()
    {
        this.StopMotions();
        foreach (Button button in All) button.Active = false;
    }

    void UpdatePrice()
    {
        // Also stops an earlier wait, so that ShowButtons does not come too soon for the new
        // offer.
        Close();
        txtRuby.Text = Readable.Number(ruby_require);
        if (IsAwake) this.Begin().Wait(ComeAfter).Then.Call(ShowButtons).InRealTime();
    }

    void ShowButtons()
    {
        btnFreeReroll.Active = run.m_CountFreeReroll < (UpgradeUtils.HasRerollPerk() ? 1 : 0);
        // While the free reroll is there, nothing is sold. Without game data the comparison is
        // false, which hides the paid buttons too.
        bool isSold = !btnFreeReroll.Active && DBHelper.GetGameData()?.data?.play_story_mode_count >= RunsBeforeRerolls;
        btnClaimAdRight.Active = isSold && m_CountReRollNotFree == 0;
        // With the default of 3, a video first leaves two ruby rerolls, for counts 1 and 2.
        btnClaimRubyRight.Active = isSold && m_CountReRollNotFree < MyFirebase.GetRemoteConfigInt(MyFirebase.MAX_RE_ROLL, 3);
        Scale = new(0.6f);
        this.ScaleTo(1, 0.2f, Ease.OutBack).InRealTime();
    }

    void ClickFreeReroll()
    {
        run.m_CountFreeReroll++;
        Roll();
    }

    void ClickRerollRuby()
    {
        Report(QZGameLogCode.reroll_ruby);
        // The price is worked out before the count rises, so the player pays what the button
        // showed; on failure the counts stay as they are.
        BaseResponse response = OfflineLogic.DoRerollRuby(m_CountReRoll, ruby_require);
        if (response.success == 0) ErrorMgr.ShowError(response, isIngame: true);
        else RollForPrice();
        SingletonObject<UIHeader>.Existing?.UpdateUI();
    }

    void RollForPrice()
    {
        m_CountReRollNotFree++;
        Roll();
    }

    void Roll()
    {
        m_CountReRoll++;
        // Must come before reRoll, which draws the next offer from the run. Saving comes last, so
        // that it follows the new draw.
        run.MixOffer(m_CountReRollNotFree);
        UpdatePrice();
        reRoll();
        PerkRun.Current?.Save();
    }

    void Report(string eventName) => QZGameLog.LogEvent(eventName, ("count_reroll", m_CountReRoll));
}
