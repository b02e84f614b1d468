/*
 * Offers a boost, picked by the caller, for watching a video. Show sets up the unknown reel, the
 * video's reward calls Spin, which grants the boost and lets the reel stop at it, and ClickClaim
 * closes the popup and shows a banner. The two buttons share one place, and their Active flags
 * also tell how far the offer has come. While it is shown, IS_SHOWING_POPUP_PERK is set on the
 * game manager.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Between two rooms of a trial: a video spins the reel for a boost.</summary>
sealed class PopupAdBoost : SingletonPopup<PopupAdBoost>, IPerkPopup
{
    const float BannerSeconds = 2;

    public static readonly Sample Sample = Sample.OverHome("ad boost", RunSample.MakeWinner, new()
    {
        ["popup"] = static _ => RunSample.InAnyRun(static () => getInstance().Show(1, AdBoostManager.RandomAdBoost()!)),
        ["banner"] = static _ => UIApplyAdBoost.Show(DBHelper.GetAdBoost("adboost_atk")!, 1, duration: 0),
    });

    public static readonly BackRoom Room = new(Wing.Battle, "Ad boost", Sample);

    readonly Reel reel = new() { Anchor = At.Top, Position = new(0, 14) };
    readonly Label txtName = new("", Theme.Button) { Anchor = At.Bottom, Position = new(0, -18) };
    readonly Row m_PanelListItems = new(Theme.Gap);
    readonly Button btnSpin, btnClaim;
    readonly PopupFrame frame;
    DBAdBoost? _adBoost;
    int _worldIndex;
    Action? m_OnHide;

    public PopupAdBoost()
    {
        // Spin hangs on OnReward, not on the click, so a video that brings no reward leaves the
        // offer as it was.
        btnSpin = new ButtonRewardedVideo("btnSpin", "ad_boost", "Ingame/ad_boost_spin")
        {
            Stretch = Stretch.Both, Style = Style.Yellow, OnAsked = static () => QZGameLog.LogEvent(QZGameLogCode.ad_boost), OnReward = Spin,
        };
        btnClaim = new("btnClaim", Style.Green, "Common/claim") { Stretch = Stretch.Both, OnClick = ClickClaim };
        frame = new("Ingame/ad_boost_title", width: 560)
        {
            Gap = 14,
            Content =
            [
                new Showcase { Stretch = Stretch.Width, Height = 324, RaysAt = new(0.5f, 0.43f), RaysColor = Theme.SkyBlue, Content = [reel, txtName] },
                new Label("Ingame/ad_boost_desc", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
                m_PanelListItems,
                new UiNode { Size = new(300, 84), Content = [btnSpin, btnClaim] },
            ],
        };
        Add(new BattlePause());
    }

    /// <summary>
    /// The boost is settled before the reel turns; the spin only reveals it. The callback onHide
    /// runs once the popup is hidden, whether or not a boost was taken.
    /// </summary>
    public void Show(int worldIndex, DBAdBoost adBoost, Action? onHide = null)
    {
        Show();
        InGameManager.getInstance().IS_SHOWING_POPUP_PERK = true;
        (_worldIndex, _adBoost, m_OnHide) = (worldIndex, adBoost, onHide);
        (frame.CanClose, btnSpin.Active, btnClaim.Active, txtName.Text) = (true, true, false, "Ingame/ad_boost_unknown");
        reel.ShowUnknown();
        m_PanelListItems.Fill(DBHelper.GetListAdBoost(), (ItemAdBoost item, DBAdBoost boost) => item.SetAdBoost(boost, worldIndex));
        GuideText.ForceHideGuideText();
        QZGameLog.LogEvent(QZGameLogCode.ad_boost_show);
    }

    public override void Hide()
    {
        // Keeps a second call from logging again and from running m_OnHide twice.
        if (!IsShown) return;
        // The spin button is still active only when no video has paid out, so closing then counts
        // as a cancel.
        if (btnSpin.Active) QZGameLog.LogEvent(QZGameLogCode.ad_boost_cancel);
        base.Hide();
        InGameManager.getInstance().IS_SHOWING_POPUP_PERK = false;
        // Comes last, so that the callback finds the popup hidden and the flag cleared.
        m_OnHide?.Invoke();
    }

    /// <summary>
    /// Closes without going on to what the caller had planned: the callback is dropped before
    /// hiding, so it cannot run from there.
    /// </summary>
    public void ForceHide()
    {
        m_OnHide = null;
        HideAtOnce();
    }

    protected override UiNode Build() => frame;

    /// <summary>It is granted with the video, so that nothing is lost while the reel turns.</summary>
    void Spin()
    {
        // A copy for the reel's callbacks, which run later and must show the boost that was
        // granted here.
        DBAdBoost won = _adBoost!;
        AdBoostManager.Claim(won, _worldIndex);
        // Saved right after the grant, so that a run left during the spin keeps the boost. The
        // frame then cannot be closed until the claim button appears.
        PerkRun.Current?.Save();
        (frame.CanClose, btnSpin.Active, txtName.Text) = (false, false, "");
        reel.AnimSpin(ShowCell, () =>
        {
            (txtName.Text, btnClaim.Active) = (ItemAdBoost.Describe(won, _worldIndex), true);
            txtName.PopIn(0);
        });

        // The winning cell gets the granted boost with its gain; the others get a random picture
        // without one.
        void ShowCell(ItemReward cell, bool isWon)
        {
            if (isWon) ItemAdBoost.Show(cell, won, _worldIndex);
            else cell.ShowItemOnly(GameDataManager.GetRandomAdBoostImg()!, (int)ItemRarity.Rare);
        }
    }

    void ClickClaim()
    {
        // Nothing is granted here, as Spin has done that; the button only closes the popup and
        // shows the boost on a banner for two seconds.
        SoundConfig.getInstance().PlaySoundBuy();
        Hide();
        UIApplyAdBoost.Show(_adBoost!, _worldIndex, BannerSeconds);
    }
}
