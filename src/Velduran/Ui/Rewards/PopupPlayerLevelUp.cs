/*
 * Fills the shared popup with the level and the rewards handed to OpenAsync, then opens it through
 * Ask and hands that task back. The button answers true, which ends the caller's wait. Nothing is
 * stored or paid here, so the amounts shown are only as right as the offer passed in.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The player has reached a new level, and this is what comes with it.</summary>
sealed class PopupPlayerLevelUp() : AskingPopup<PopupPlayerLevelUp, bool>(PopupOrder.TransparentInfo1)
{
    readonly Label txtLevelUp = new("", Theme.Title.Sized(52)) { Size = new(110, 70), Position = new(0, 6), Align = At.Middle };
    readonly GachaBoxItem listRewardHolder = new(columns: 4, cellSize: 100) { Align = At.Top, Margin = new(0, 0, 0, 10) };

    protected internal override bool isPopupCount => false;

    protected override bool WhenClosed => false;

    /// <param name="rewards">Only shown: whoever calls has paid them.</param>
    public static Task<bool> OpenAsync(int level, OfferData rewards)
    {
        PopupPlayerLevelUp card = getInstance();
        card.txtLevelUp.Write($"{level}");
        card.listRewardHolder.ShowOfferData(rewards);
        // Because the caller has paid already, an existing header is refreshed before the popup
        // asks; without a header this step is skipped.
        SingletonObject<UIHeader>.Existing?.UpdateUI();
        return card.Ask();
    }

    protected override UiNode Build() => new PopupFrame("Common/level_up", width: 540, hasClose: false)
    {
        Gap = 14,
        Content =
        [
            new Showcase { Stretch = Stretch.Width, Height = 220, Align = At.Middle, Content = [new Image("ui/star_on") { Size = new(190) }, txtLevelUp] },
            listRewardHolder,
            new Button("btnOk", Style.Green, "Default/OK") { Size = new(260, 80), IsBack = true, OnClick = () => Answer(true) },
        ],
    };

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundPowerUp();
}
