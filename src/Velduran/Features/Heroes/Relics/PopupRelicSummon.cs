/*
 * Presents a newly found relic on a RelicCard and lets the caller wait until the popup is closed.
 * ShowAsync asks through the shared instance, fills the card, starts its entrance and returns the
 * task without awaiting it.
 */
using Velduran.Engine;

namespace Velduran;

/// <summary>The relic that a summon has brought.</summary>
sealed class PopupRelicSummon : AskingPopup<PopupRelicSummon, bool>
{
    readonly Label txtClass = new("", Theme.Warm.Sized(20)) { Anchor = At.LowerLeft, Position = new(24, -20) };
    readonly PopupFrame frame = new("Relic/found") { RibbonStyle = Style.Yellow, Gap = 14 };
    readonly RelicCard card;

    public PopupRelicSummon() => card = new(txtClass);

    /// <summary>
    /// There is just this one answer, so ShowAsync can hand out a plain Task: only the closing
    /// counts.
    /// </summary>
    protected override bool WhenClosed => true;

    /// <summary>Until the player has closed it.</summary>
    public static Task ShowAsync(RelicModel relic)
    {
        PopupRelicSummon popup = getInstance();
        Task closed = popup.Ask();
        popup.txtClass.Text = $"Relic/{relic.relic_class}";
        popup.card.Show(relic);
        popup.card.Reveal();
        return closed;
    }

    protected override UiNode Build()
    {
        frame.Add(card);
        frame.Add(new Button("RelicSummon_BtnOk", Style.Green, "Common/ok") { Size = new(240, 80), CostsNothing = true, OnClick = Hide });
        return frame;
    }

    protected override void PlayPopupSound() => SoundConfig.getInstance().PlaySoundRelicFound();
}
