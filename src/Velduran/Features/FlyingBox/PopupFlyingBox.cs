/*
 * Shows what a box holds and hands it over for a video. ShowFlyingBox fills the popup and keeps
 * the box in offered; the video's reward calls Claim, which pays out, sends the box away from the
 * sky and hides the popup. The field offered is also the sign of an open offer: if it is still set
 * at Hide, the player left without claiming.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>What a flying box holds, for a video.</summary>
sealed class PopupFlyingBox : SingletonPopup<PopupFlyingBox>
{
    const int FlyingIcons = 30;

    readonly PopupFrame frame = new(width: 540) { Gap = 14 };
    readonly FlyingBoxFigure figure = new(pointsPerUnit: 150);
    readonly IconText rewardHolder = new("icons/currency/gold", "", Theme.Title.Sized(38), iconSize: 52) { Anchor = At.Bottom, Position = new(0, -20) };
    readonly Label txtDescription = new("", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle };
    readonly ButtonRewardedVideo[] buttonAds;
    FlyingBox? offered;

    /// <summary>
    /// One button for each kind, so that each has its own name and video id. ShowFlyingBox picks by
    /// index, which needs the values of FlyingBoxType to run from 0 without gaps.
    /// </summary>
    public PopupFlyingBox() => buttonAds = Array.ConvertAll(Enum.GetValues<FlyingBoxType>(), type =>
        new ButtonRewardedVideo($"btnWatchAd{type}", $"flying_box_{type}", "Common/claim") { Size = new(300, 84), Style = Style.Yellow, OnReward = Claim });

    public void ShowFlyingBox(FlyingBox box)
    {
        Show();
        offered = box;
        (frame.Title, txtDescription.Text) = ($"GameFeatures/FlyingBox{box.Type}", $"Home/flying_box_desc_{box.Type}");
        (rewardHolder.Icon, rewardHolder.Text) = (FlyingBoxFigure.IconOf(box.Type), FlyingBoxFigure.WriteAmount(box));
        for (int i = 0; i < buttonAds.Length; i++) buttonAds[i].Active = i == (int)box.Type;
        figure.Show(box.Type);
        rewardHolder.PopIn(0.2f);
    }

    public override void Hide()
    {
        base.Hide();
        // Reached with a box only when it wasn't claimed, since Claim empties offered before it
        // hides the popup.
        if (offered != null) FlyingBoxUtils.ClearFirstTime(offered.Type);
    }

    protected override UiNode Build()
    {
        frame.Add(new Showcase
        {
            Stretch = Stretch.Width, Height = 330, RaysAt = new(0.5f, 0.44f), RaysColor = Rarity.Color((int)ItemRarity.Epic),
            Content = [new UiNode { Stretch = Stretch.Width, Height = 300, Content = [figure] }, rewardHolder],
        });
        frame.Add(txtDescription);
        frame.Add(new UiNode { Content = buttonAds });
        return frame;
    }

    void Claim()
    {
        // A second reward for the same offer finds null here and pays nothing.
        if (offered is not { } box) return;
        // Emptied before the payout and before Hide, as both the check above and the one in Hide
        // depend on it.
        offered = null;
        FlyingBoxUtils.Claim(box);
        // A box that opened its popup by itself is still flying and must go now. Compared by
        // reference, so that another box which has come since then stays.
        if (SceneHome.instance?.flyingBox is { } sky && ReferenceEquals(sky.Flying, box)) sky.KillFlyingBox();
        // Before Hide, because the flying icons start from rewardHolder in this popup.
        Celebrate(box);
        UIHeader.getInstance().UpdateUI();
        Hide();
    }

    void Celebrate(FlyingBox box)
    {
        SoundConfig.getInstance().PlaySoundClaimReward();
        // Shorter cooldowns are no currency that could fly to the header, so a text tells of them
        // instead.
        if (box.Type == FlyingBoxType.Cooldown) GuideText.ShowGuide("GameFeatures/FlyingBoxCooldown", "Home/flying_box_desc_Cooldown", 3);
        else CountFXManager.getInstance().StartCountFX(rewardHolder, box.Type == FlyingBoxType.Ruby ? CountType.Ruby : CountType.Gold, FlyingIcons);
    }
}
