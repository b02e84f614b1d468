using Velduran.Engine;

namespace Velduran;

/// <summary>The hidden treasure: a video, then the reel tells what it was. Who closes it before can come back.</summary>
sealed class PopupTreasure : SingletonPopup<PopupTreasure>
{
    readonly Reel reel = new() { Anchor = At.Middle, Scale = new(1.3f) };
    readonly ButtonRewardedVideo btnWatchAd;
    PopupFrame frame = null!;

    public PopupTreasure() =>
        btnWatchAd = new("btnWatchAd", "hidden_treasure", "AdRewards/open") { Size = new(300, 90), Letters = Theme.Button.Sized(27), OnReward = Open };

    public override void Show()
    {
        if (TreasureUtils.Waiting == null) return;
        base.Show();
        (frame.CanClose, btnWatchAd.IsOff) = (true, false);
        reel.ShowUnknown();
        QZGameLog.LogShowTreasure();
    }

    protected override UiNode Build() => frame = new("AdRewards/treasure_title", width: 560)
    {
        Gap = 14,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 370, Content = [reel] },
            new Label("AdRewards/treasure_desc", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
            btnWatchAd,
        ],
    };

    /// <summary>It is paid at once; the reel only keeps the secret a little longer.</summary>
    void Open()
    {
        BaseRewardResponse response = OfflineLogic.ClaimTreasure(out OfferData? found);
        if (found == null)
        {
            Hide();
            return;
        }
        (frame.CanClose, btnWatchAd.IsOff) = (false, true);
        reel.AnimSpin((cell, isFound) => OfferMgr.ShowOneItem(isFound ? found : TreasureUtils.GetRandomTreasure(), cell), () =>
        {
            RewardShower.ShowReward(Claiming.Tell(response)?.data).Forget();
            Hide();
        });
    }
}
