/*
 * Asks whether the player wants double speed in return for a video, and hands the answer back as a
 * task. ShowAsync logs the offer and waits; the reward of the video answers true, while skipping
 * hides the popup and so gives the answer for closing.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>Offers a quicker battle for a video. One that is broken off leaves the offer standing.</summary>
sealed class PopupSpeedUp : AskingPopup<PopupSpeedUp, bool>
{
    const string Placement = "speed_up";

    protected internal override bool isPopupCount => false;

    /// <summary>
    /// The answer when the popup goes without a reward, so a caller cannot mistake skipping for a
    /// watched video.
    /// </summary>
    protected override bool WhenClosed => false;

    /// <summary>True when the video was watched.</summary>
    public static Task<bool> ShowAsync()
    {
        QZGameLog.LogEvent(QZGameLogCode.speed_up_show);
        return getInstance().Ask();
    }

    protected override void PlayPopupSound() { }

    protected override UiNode Build()
    {
        // Asking for the video is merely logged; the answer comes with OnReward, so a broken-off
        // video does not grant the speed.
        var watch = new ButtonRewardedVideo("btnWatchAd", Placement, "Common/free")
        {
            Size = new(220, 78), OnAsked = static () => QZGameLog.LogAdEvent(QZGameLogCode.speed_up_ad_click, Placement), OnReward = () => Answer(true),
        };
        return new PopupFrame("GameFeatures/X2Speed")
        {
            Gap = 14,
            Content =
            [
                new Image("ui/speed_x2") { Size = new(110) },
                new Label("Ingame/speed_up", Theme.RowTitle) { Stretch = Stretch.Width, Lines = 2, Align = At.Middle },
                new Row(gap: 12) { Content = [new Button("btnSkip", Style.Sand, "Ingame/speed_up_skip") { Size = new(220, 78), IsBack = true, OnClick = Hide }, watch] },
            ],
        };
    }
}
